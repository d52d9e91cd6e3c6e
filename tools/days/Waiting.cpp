/*
 * Follows the quests and the foremost open stage of the map from evening to evening and remembers
 * the day on which each last moved, so that a standstill can be told in days. Look asks the server
 * side for the quests and compares them with what it stored before; Print works from that store
 * and from the party as it stands. Both take the same count of days, so Print belongs after the
 * last Look.
 */
#include "Waiting.h"
#include "player/model/CPartyInfo.h"

#include "battles/Fights.h"
#include "data/tables/QuestTbl.h"
#include "heroes/UnitEnchant.h"
#include "heroes/UnitEvolution.h"
#include "heroes/UnitTranscendence.h"
#include "net/protocol/Quest.h"
#include "net/protocol/User.h"
#include "player/User.h"
#include "practice/Answers.h"
#include "practice/answers/Player.h"
#include "practice/answers/Stages.h"

namespace {

// The first three say how far the chain has come; since is the day on which any of them last
// changed, and isn't compared itself.
struct Standing {
    int step = 0, count = 0, state = 0;
    int since = 0; // the day
};
std::map<int, Standing> quests; // by their chains

// A stage of the map that has kept him for days
struct Wall {
    int stage = 0, since = 0;
};
Wall wall;
constexpr int LongForAStage = 5;

void PrintWall(int today) {
    Row<CStageData> stage = StageTbl::GetData(static_cast<std::uint16_t>(wall.stage));
    if (today - wall.since >= LongForAStage)
        fmt::print("      {} has kept him for {} days; it asks for the power {}, and he has {}\n",
                   stage->Code, today - wall.since, stage->nPower, Fights::OwnPower());
}

// An unchanged quest keeps its old day: a count of 3 first seen on day 5 and still 3 on day 9
// leaves since at 5. Assigning without the test would set it to today each evening, and no quest
// would ever look stuck.
void Note(Standing& rKnown, Standing now) {
    if (std::tie(rKnown.step, rKnown.count, rKnown.state) != std::tie(now.step, now.count, now.state))
        rKnown = now;
}

// Presents that were bought with money
bool IsForPayingPlayers(const CQuestData& quest) {
    return quest.eType == eQuestType::LvUpPack_0 || quest.eType == eQuestType::LvUpPack_1;
}

void PrintQuests(int today) {
    constexpr int Long = 14;
    for (const auto& [chain, quest] : quests) {
        Row<CQuestData> row = QuestTbl::GetData(chain, quest.step);
        // A step without a row counts as done. The row is tested first because the last test reads
        // through it.
        bool isDone = !row || quest.state == int(eQuestState::Clear) || IsForPayingPlayers(*row);
        if (!isDone && today - quest.since >= Long)
            fmt::print("since day {:2}  {} of {}: {} ({})\n", quest.since, quest.count, row->nTargetValue,
                       row->Purpose[eLanguage::EN], row->Code);
    }
}

// Each part starts with a comma and a space; Print cuts off the first character, so that the list
// follows "lacks" with one space.
std::string WhatHeLacks(const CUnitInfo& hero) {
    UnitEnchant::Need need = UnitEnchant::NeedOf(hero);
    std::string missing;
    if (need.piece && !need.HasPieces()) missing += fmt::format(", {} keepsakes", need.Missing());
    if (need.piece && need.nGold > player->data.nMoney) missing += ", gold for the next enchantment";
    if (UnitEvolution::RecipeOf(hero, UnitEvolution::eKind::Awaken)) missing += ", awakening stones";
    if (hero.data.byUpgrade < UnitTranscendence::Most) missing += ", a twin";
    return missing.empty() ? ", nothing" : missing;
}

}

void Waiting::Look(int today) {
    for (const PACKET& reply : Answers::To(PACKET(USERINFO_REQ_C_TO_S())))
        if (reply.What() == MessageOf<QUESTINFO_RES_S_TO_C>())
            for (const QUEST_DATA_S& quest : reply.As<QUESTINFO_RES_S_TO_C>().aQuest)
                Note(quests[quest.byType], {quest.byStep, quest.nGoalCnt, quest.byState, today});
    const STAGE_DATA_S& next = stages->open.back();
    if (next.wIdx == wall.stage) return;
    // Has to come before the new wall is stored, as it prints the old one. A stage reached on day
    // 3 and left by day 9 held him for 6 days, which is enough for a line. Stage 0 means that none
    // has been noted yet.
    if (wall.stage != 0) PrintWall(today);
    wall = {next.wIdx, today};
}

void Waiting::Print(int today) {
    // Once the boss of the last open stage is beaten, that stage no longer holds him.
    if (!stages->open.back().byBossClear) PrintWall(today);
    PrintQuests(today);
    fmt::print("\n");
    for (const auto& member : User::aParty[eParty::Normal]->CurParty()->m_aMember)
        if (Shared<CUnitInfo> hero = member->unit(); hero && !hero->IsPet())
            fmt::print("{:10} level {}, enchanted {}, transcended {}; lacks{}\n", hero->tbl->Code,
                       int(hero->data.byLevel), int(hero->data.byEnchant), int(hero->data.byUpgrade),
                       WhatHeLacks(*hero).substr(1));
}
