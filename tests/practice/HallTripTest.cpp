/*
 * Plays the hall of heroes against the practice server. One test summons a boss, loses to him,
 * comes back and wins; the other joins a room where a battle is already on and collects its
 * reward. The helpers build on each other: OpenHall brings up the list, Look picks a room from it,
 * and Enter follows a press that summons or joins. Results are read from User, BattleRecord and
 * UnitMgr rather than from the screen.
 */
#include "lobby/CpUI_Lobby.h"
#include "modes/BattleRecord.h"
#include "modes/CpUI_HallOfHeroes.h"
#include "modes/CpUI_HallOfHeroes_Reward.h"
#include "modes/CpUI_HallOfHeroes_Summon.h"
#include "practice/StageTrip.h"

// The hall of heroes, by touch alone.

namespace {

using eUIState = CpUI_HallOfHeroes::eUIState;

class HallTripTest : public StageTripTest {
protected:
    // Added to a room's index to get its row: room 0 is pressed at row 2, room 3 at row 5.
    static constexpr int FirstRow = 2; // of a list; those before it wait above
    static const BATTLE_ROOM_DATA& Room(int nRoom) { return User::BattleRoomList[nRoom]->m_BattleRoomData; }
    // The first that is like this.
    static int Find(const std::function<bool(const BATTLE_ROOM_DATA& room)>& isIt) {
        // The search has no end of its own, so a room that fits must be in the list already.
        int nRoom = 0;
        while (!isIt(Room(nRoom))) ++nRoom;
        return nRoom;
    }
    static std::int64_t HealthOfBosses() {
        std::int64_t nSum = 0;
        for (const MOB_GEN_INFO& boss : BattleRecord::m_BattleRecordInfo.m_aMobGenInfo) nSum += boss.m_nHp;
        return nSum;
    }
    // A name that is not in the record gives 0, so a check for more than 0 also proves that the
    // fighter is listed.
    static int DamageOf(std::string_view strName) {
        for (const auto& fighter : BattleRecord::m_BattleRecordInfo.m_aBRInfo)
            if (fighter.m_Data.szName == strName) return fighter.m_Data.nAccumDmg;
        return 0;
    }

    void OpenHall() {
        CpUI_Lobby::UpdatePanel_Pos(CpUI_Lobby::eOpenIcon::Hero); // he walks there
        AdvanceFor(1);
        Press(eCmd::BR_OpenBattleRecord);
        ASSERT_TRUE(AdvanceUntil([] { return CpUI_HallOfHeroes::IsShow(); }));
    }
    void Look(int nRoom) {
        Press(eCmd::BR_ShowRecordInfo, FirstRow + nRoom);
        ASSERT_TRUE(AdvanceUntil([] { return CpUI_HallOfHeroes::m_UIState == eUIState::Info; }));
    }
    // The button is waited for because the party's window comes up some time after the room or the
    // summon was pressed. The way to the stage and the start of the battle are waited for as well,
    // so a caller may count enemies at once.
    void Enter() {
        ASSERT_TRUE(AdvanceUntil([] { return bool(Windows::Find(eCmd::PT_EnterBattle)); }));
        Windows::Press(eCmd::PT_EnterBattle);
        ASSERT_TRUE(ComeThereInSpiteOfBack());
        ASSERT_TRUE(PlayUntil([] { return Stage::m_bBattle; }));
    }
};

}

TEST_F(HallTripTest, SummonedBossKeepsHisWoundsUntilHeFalls) {
    Program server(Serve);
    Start(Way::NewPlayer);
    OpenHall();
    int nStones = User::GetItemCnt(ItemTbl::GetData("HeroSton0")), nGold = User::data.nMoney;
    // Read before the summon, since the price depends on this level and the victory raises it. At
    // level 3 the summon must cost 300 gold and one stone.
    int nLevel = User::m_HeroStone.wHeroStoneLevel;
    Press(eCmd::BR_OpenSummonInfo);
    Press(eCmd::BR_ClickHero, FirstRow);
    Press(eCmd::BR_SummonHero);
    Enter();
    EXPECT_EQ(User::GetItemCnt(ItemTbl::GetData("HeroSton0")), nStones - 1);
    EXPECT_EQ(User::data.nMoney, nGold - 100 * nLevel);

    // The party falls, but not before it has felled one of them.
    int nAll = UnitMgr::GetEnemyCnt();
    // Damage equal to the health that is left fells exactly this one. That makes the enemy count
    // on the second visit differ from nAll.
    Ref<CUnit> enemy = UnitMgr::GetEnemyAt(nAll - 1);
    enemy->ApplyDamage(eDmgType::Dmg, enemy->m_nCurHealth);
    EXPECT_EQ(Finish(eUnitType::Ally), RewardSys::eType::HallOfHeros_Lose);
    Press(eCmd::SC_ButtonCombine, 4);
    ASSERT_TRUE(AdvanceUntil([] { return CpUI_HallOfHeroes::m_UIState == eUIState::Info; }));
    EXPECT_GT(DamageOf("Mira"), 0);

    // The same room is joined again, without a new summon, so those felled before must still be
    // missing.
    Press(eCmd::BR_JoinBattle);
    Enter();
    EXPECT_LT(UnitMgr::GetEnemyCnt(), nAll);
    EXPECT_EQ(Finish(eUnitType::Enemy), RewardSys::eType::HallOfHeros_Win);
    EXPECT_EQ(User::m_HeroStone.wHeroStoneLevel, nLevel + 1);

    // That was the tenth summon.
    Press(eCmd::SC_ButtonCombine, 4);
    Press(eCmd::Return);
    ASSERT_TRUE(ArriveAt(eUI::BattleRecord));
    int nHeroes = User::GetUnitCnt();
    Press(eCmd::BR_ShowSummonHeroReward);
    Press(eCmd::BR_ReceiveReward, 1);
    EXPECT_TRUE(AdvanceUntil([&] { return User::GetUnitCnt() == nHeroes + 1; }));
    EXPECT_FALSE(CpUI_HallOfHeroes_Reward::IsShow());
}

TEST_F(HallTripTest, PlayerFightsInSomebodyElsesRoomAndIsRewarded) {
    Program server(Serve);
    Start(Way::NewPlayer);
    OpenHall();
    Look(Find([](auto& room) { return room.byState == eBRState::Battle; }));
    std::int64_t nHealth = HealthOfBosses();
    EXPECT_GT(nHealth, 0);
    Press(eCmd::BR_JoinBattle);
    Enter();
    EXPECT_EQ(Finish(eUnitType::Enemy), RewardSys::eType::HallOfHeros_Win);

    Press(eCmd::SC_ButtonCombine, 4);
    Press(eCmd::Return);
    ASSERT_TRUE(ArriveAt(eUI::BattleRecord));
    // The coins are noted before the reward is asked for. The room is searched by its state, as
    // its place in the list need not be the one it had before the battle.
    int nRoom = Find([](auto&room) { return room.byState == eBRState::Win; }), nCoins = User::data.nHCoin;
    Press(eCmd::BR_Reward, FirstRow + nRoom);
    EXPECT_TRUE(AdvanceUntil([&] { return User::data.nHCoin > nCoins; }));
    EXPECT_EQ(Room(nRoom).byState, eBRState::Fail);
}
