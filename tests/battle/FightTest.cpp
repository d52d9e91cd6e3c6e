/*
 * Fights whole battles between two randomly drawn parties and puts the outcome of each into one
 * line of text that can be compared. FightOf seeds the chance, lets AddParty fill both sides,
 * fights and writes the line. Apart runs such work in a forked process, so that nothing a battle
 * leaves in global state reaches the next one. Two tests compare lines from separate processes;
 * EveryFight fights in its own process and looks only at whether battles end.
 */
#include "battle/ClientBattleSys.h"
#include "battle/stage/Director.h"
#include "core/resources/ResourceMgr.h"
#include "platform/anim/Clips.h"
#include "platform/base/Random.h"
#include "platform/settings/Settings.h"
#include "support/BattleTest.h"

#include <sys/wait.h>

namespace {

class FightTest : public BattleTest {
protected:
    FightTest() {
        LoadSampleTables();
        // Numbers without a row are skipped, so gaps in the table do no harm.
        for (int i = 1; i < 2000; ++i)
            if (Row<CUnitData> row = UnitTbl::GetData(static_cast<std::uint16_t>(i)))
                (row->unitDataType == eUnitDataType::Pet ? pets : fighters).push_back(row);
    }

    // Five of any kind with any skills, and a pet.
    void AddParty(eUnitType side) {
        for (int place = 0; place < 6; ++place) {
            const List<Row<CUnitData>>& rows = place == 5 ? pets : fighters;
            Row<CUnitData> row = rows[Random::Below(static_cast<int>(rows.size()))];
            Ref<CUnit> unit = Add(side, static_cast<ePartyPos>(place), row->Code, Random::Between(20, 70));
            for (int i = 0; i < 7; ++i) unit->m_UnitInfo->data.aSkillLevel[i] = Random::Between(1, 40);
            unit->UpdateAbility();
        }
    }

    // How it went, in one line. Every other one is fought with close-ups.
    std::string FightOf(int seed, eStageType type) {
        Settings::Set("OPT_SPECIAL", seed % 2);
        // Seeding comes before AddParty, as units, levels and skills are drawn from the same
        // chance as the battle itself.
        Random::Seed(static_cast<std::uint64_t>(seed));
        for (eUnitType side : {eUnitType::Ally, eUnitType::Enemy}) AddParty(side);
        std::optional<bool> won = Fight(600, type);
        std::string line = won ? (*won ? "won" : "lost") : "went on";
        for (const Ref<CUnit>& unit : UnitMgr::Units())
            line += fmt::format(" {}:{}/{}", unit->Tbl()->Code, unit->m_nCurHealth,
                                unit->m_aStatistic[eStatistic::TotalDmg]);
        // The line has been read from the units by now; the next call in the same process must
        // start with none.
        UnitMgr::ClearAll();
        return line;
    }

    List<Row<CUnitData>> fighters, pets;
};

// Text that a copy of this process gives back.
std::string Apart(const std::function<std::string()>& work) {
    int ends[2];
    if (pipe(ends) != 0) return "no pipe";
    if (pid_t child = fork(); child == 0) {
        std::string text = work();
        bool bWritten = write(ends[1], text.data(), text.size()) == std::ssize(text);
        // _exit skips the exit handlers and buffered output that the child has inherited from the
        // test program.
        _exit(bWritten ? 0 : 1);
    } else {
        // The parent must give up its own writing end, or read would never report the end of the
        // data.
        close(ends[1]);
        std::string text;
        char part[4096];
        for (ssize_t size; (size = read(ends[0], part, sizeof part)) > 0;)
            text.append(part, static_cast<std::size_t>(size));
        close(ends[0]);
        // Waiting comes after reading: a child with more text than the pipe holds would block
        // until somebody reads it.
        waitpid(child, nullptr, 0);
        return text;
    }
}

}

TEST_F(FightTest, SameChanceGivesTheSameBattle) {
    auto fight = [&](int seed) { return Apart([&] { return FightOf(seed, eStageType::BattleArena); }); };
    std::string first = fight(3);
    EXPECT_NE(first, "");
    EXPECT_EQ(fight(3), first);
    // Seed 4 also turns OPT_SPECIAL off, so the two battles differ in more than their chance.
    EXPECT_NE(fight(4), first);
}

// Shots leave the same hands, though hardly anything else of a body moves.
TEST_F(FightTest, WhatNobodySeesGoesAsWhatIsSeen) {
    std::filesystem::path bodies = std::filesystem::path(BUILT_CONTENT) / "bundles/unit.archive";
    ResourceMgr::AddBundle("unit", OpenBundleFile("unit", bodies));
    std::string seen = Apart([&] { return FightOf(3, eStageType::BattleArena); });
    EXPECT_NE(seen, "");
    EXPECT_EQ(Apart([&] {
                  ClipTime::MoveOnlyMeasured();
                  return FightOf(3, eStageType::BattleArena);
              }),
              seen);
}

// In rows, as they take long. BATTLES=1000 makes each row a quarter of a thousand.
class EveryFight : public FightTest, public ::testing::WithParamInterface<int> {};
constexpr int Rows = 4;
INSTANTIATE_TEST_SUITE_P(Battles, EveryFight, ::testing::Range(1, Rows + 1));

TEST_P(EveryFight, Ends) {
    const char* count = std::getenv("BATTLES");
    // Each row takes every fourth seed, so no battle is fought twice: row 1 fights 1, 5 and 9 by
    // default, row 3 fights 3, 7 and 11.
    for (int seed = GetParam(); seed <= (count ? std::atoi(count) : 12); seed += Rows) {
        eStageType type = seed % 3 == 0 ? eStageType::Normal : eStageType::BattleArena;
        std::string line = FightOf(seed, type);
        EXPECT_FALSE(line.starts_with("went on")) << seed << ": " << line;
        if (count) fmt::print("{}: {}\n", seed, line);
    }
}
