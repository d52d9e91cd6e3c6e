/*
 * Checks the hall of heroes: summoning a foe for a hero stone, the wait between summons, the list
 * of battle rooms and the news about them. OpenSummons stores the summon data in User and then
 * opens that page, because the page is built from it. Packets are delivered by hand, some twice or
 * unasked, to see that the lists in User and the open window stay in step. The last case runs
 * inside a battle, where news of the room stops the clock.
 */
#include "lobby/CpUI_Lobby.h"
#include "modes/BattleRecord.h"
#include "modes/CpUI_HallOfHeroes.h"
#include "modes/CpUI_HallOfHeroes_Summon.h"
#include "platform/tasks/Clock.h"
#include "player/User.h"
#include "support/AnsweredTest.h"
#include "support/StageTest.h"
#include "ui/Connecting.h"
#include "ui/UIMgr.h"

namespace {

class HallOfHeroesTest : public AnsweredTest {
protected:
    void OpenSummons(const HERO_STONE_DATA& summons) {
        User::m_HeroStone = summons;
        UIMgr::Show(eUI::BattleRecord, 2);
    }
};

}

TEST_F(HallOfHeroesTest, WhatStandsInTheWayOfASummonIsSaidOneByOne) {
    auto own = Shared<CBattleRoomData>::Make();
    // The creator's name is what makes a room the player's own.
    own->m_BattleRoomData.szCreater = User::data.chName;
    const I64 tSoon(User::ServerTime() + 30), tNow(User::ServerTime());
    // The rows pin down the order of the checks, each getting further than the one before or
    // changing its reason. First comes gold, with 299 of 300 in the first row, where everything
    // else is wrong as well. Then come the summons left, with one question while the wait runs and
    // another when it is over. Then comes a room of his own, which stops him without a word, and
    // last the missing stone. Only the final row sends a request.
    struct {
        int nMoney;
        HERO_STONE_DATA summons;
        bool bOwnRoom, bStone;
        std::string_view strTold;
        bool bSent = false;
    } cases[] = {
        {299,
         {U16(3), {}, U16(0), {}, tSoon},
         true,
         false,
         "Not enough gold. Battles and the store bring more."},
        {300, {U16(3), {}, U16(0), {}, tSoon}, true, false, "End the wait for 10 gems?"},
        {300, {U16(3), {}, U16(0), {}, tNow}, true, false, "Get new summons for 10 gems?"},
        {300, {U16(3), {}, U16(1), {}, {}}, true, false, ""},
        {300, {U16(3), {}, U16(1), {}, {}}, false, false, "Choose a hero stone first."},
        {300, {U16(3), {}, U16(1), {}, {}}, false, true, "", true},
    };
    for (auto& [nMoney, summons, bOwnRoom, bStone, strTold, bSent] : cases) {
        OpenSummons(summons);
        User::SetMoney(eMoneyType::Gold, nMoney);
        User::BattleRoomList.clear();
        if (bOwnRoom) User::BattleRoomList.push_back(own);
        AdvanceFor(0.5f);                         // or the next press isn't heard
        if (bStone) Press(eCmd::BR_ClickHero, 2); // the first in view
        // The command is run directly, so its own checks are tested whatever the window has on
        // offer.
        CpCmd::ProcessCmd(eCmd::BR_SummonHero);
        EXPECT_EQ(Told(), strTold);
        // Taking the requests also empties the list for the next row.
        EXPECT_EQ(server.TakeRest().size(), bSent ? 1u : 0u) << strTold;
    }
    // Only the last row has sent something, and nobody answers it here, so the sign of waiting
    // must outlast these 20 seconds.
    AdvanceFor(20);
    EXPECT_TRUE(CpUI_Connecting::IsShow()) << "he has paid, and the battle hasn't come yet";
}

TEST_F(HallOfHeroesTest, WaitingEndsForGemsThatTheQuestionNames) {
    // 125 seconds are 2 minutes and 5 seconds, hence "02:05" below.
    OpenSummons({.wHeroStoneLevel = U16(1),
                 .wHeroStoneRemainingvalue = U16(1),
                 .tHeroStoneCoolTime = I64(User::ServerTime() + 125)});
    EXPECT_EQ(CpUI_HallOfHeroes_Summon::m_This->m_ulSummonCooltime->Text(), "02:05");
    int nGems = User::data.nGem;
    Press(eCmd::BR_ShowResetSummonCooldown);
    EXPECT_FALSE(MsgBox::m_This->m_SlotItem->Owner().IsActive()) << "he gets no gems";
    SayYes();
    Answer<RESET_SUMMON_COOL_DOWN_REQ_C_TO_S>();
    EXPECT_EQ(BattleRecord::SummonCoolTime(), 0);
    // This only demands that the gems don't grow; the price itself isn't checked.
    EXPECT_LE(User::data.nGem, nGems);
    EXPECT_TRUE(CpUI_HallOfHeroes_Summon::m_This->m_usSummonBtn->Owner().IsActive());
}

TEST_F(HallOfHeroesTest, AllWhoWouldComeAreShown) {
    // The stone is chosen before the page opens, since the foes in view depend on it.
    BattleRecord::m_CurSelectedHeroStone = Shared<CItem>::Make();
    BattleRecord::m_CurSelectedHeroStone->m_Tbl = ItemTbl::GetData("HeroSton2");
    OpenSummons({});
    List<std::string_view> foes;
    for (const Ref<CpUI_UnitIcon>& icon : CpUI_HallOfHeroes_Summon::m_This->m_aEnemyUnit)
        if (icon->Owner().IsActive()) foes.push_back(icon->m_UnitInfo->tbl->Code);
    // Two foes of the same kind keep an icon each, and the order counts.
    EXPECT_EQ(foes, (List<std::string_view>{"BossFire0", "Knight010", "Acolyte10", "Acolyte10"}));
}

TEST_F(HallOfHeroesTest, WayBackLeadsFromItsPagesToTheListAndHome) {
    for (int nPage : {1, 2}) {
        UIMgr::Show(eUI::Lobby);
        UIMgr::Show(eUI::BattleRecord);
        UIMgr::Show(eUI::BattleRecord, nPage);
        // A fresh reply while the page is open must not add a step to the way back, or the first
        // return would not reach the list.
        if (nPage == 1) Come(BATTLE_ROOM_INFO_RES_S_TO_C()); // he has looked again
        UIMgr::Return();
        EXPECT_EQ(CpUI_HallOfHeroes::m_UIState, CpUI_HallOfHeroes::eUIState::Default);
        UIMgr::Return();
        // The lobby may take some frames to come, so the state is awaited.
        EXPECT_TRUE(AdvanceUntil([] { return UIMgr::CurUIState() == eUI::Lobby; }));
    }
}

TEST_F(HallOfHeroesTest, BattleThatIsOverCantBeJoinedAnyMore) {
    BATTLE_ROOM_DATA_S room{.RoomSerial = I64(12),
                            .tCreate = I64(User::ServerTime()),
                            .wStageIdx = U16(StageTbl::GetData("HeroHall0")->wIdx)};
    // The room begins as one that can be joined; the update below has the same serial and changes
    // only its state.
    ComeAwaited(BATTLE_ROOM_INFO_RES_S_TO_C{.BRData = room});
    ASSERT_TRUE(CpUI_HallOfHeroes::m_This->m_goInfoBattleStart->IsActive());
    room.byState = eBRState::Win; // others have won it while he looks at it
    Come(BATTLE_ROOM_UPDATE_RES_S_TO_C{.RoomData = room});
    EXPECT_FALSE(CpUI_HallOfHeroes::m_This->m_goInfoBattleStart->IsActive());
    // The button is gone by now, so the command is called directly: it has to refuse by itself, as
    // a press may come just before the news.
    CpCmd::ProcessCmd(eCmd::BR_JoinBattle);
    EXPECT_EQ(Told(), KW::Get("STR_MESSAGE_27_34"));
}

TEST_F(HallOfHeroesTest, NobodyIsThereTwiceWhenTheServerSaysItTwice) {
    BATTLE_ROOM_RES_S_TO_C rooms{.wCount = U16(1), .byEnd = U8(1), .byType = U8(1)};
    // The serials, 12 for the room and 4,711 for the hero, show that the second delivery is the
    // same thing again. Adding without looking them up would give two rooms and two heroes.
    rooms.aBattleRecord[0].RoomSerial = 12;
    RECEIVE_SUMMON_REWARD_RES_S_TO_C hero;
    hero.Gacha = {.byType = U8(eRewardType::Unit),
                  .wIdx = U16(UnitTbl::GetData("Keld00002")->wIdx),
                  .Serial = I64(4'711),
                  .nCnt = I32(1)};
    int nHeroes = User::GetUnitCnt();
    for (int i = 0; i < 2; ++i) {
        Come(rooms);
        Come(hero);
    }
    EXPECT_EQ(User::BattleRoomList.size(), 1u);
    EXPECT_EQ(User::GetUnitCnt(), nHeroes + 1);
}

TEST_F(HallOfHeroesTest, RoomThatComesUnaskedIsShown) {
    User::BattleRoomList.clear();
    UIMgr::Show(eUI::BattleRecord);
    BATTLE_ROOM_RES_S_TO_C rooms{.wCount = U16(1), .byEnd = U8(1)};
    rooms.aBattleRecord[0] = {.RoomSerial = I64(12), .wStageIdx = U16(StageTbl::GetData("HeroHall0")->wIdx)};
    Come(rooms);
    EXPECT_FALSE(CpUI_HallOfHeroes::m_This->m_goEmptyList->IsActive());

    // The list is emptied so that the same room counts as new once more, this time with the lobby
    // open, where it lights the alarm.
    User::BattleRoomList.clear();
    UIMgr::Show(eUI::Lobby);
    EXPECT_FALSE(CpUI_Lobby::m_This->m_usAlramHeroes->Owner().IsActive());
    Come(rooms);
    EXPECT_TRUE(CpUI_Lobby::m_This->m_usAlramHeroes->Owner().IsActive());
}

TEST_F(HallOfHeroesTest, RefusedSummonSaysWhy) {
    Come(SUMMON_HERO_RES_S_TO_C{{I32(NET_RESULT::RES_ALREADY_HAS_ROOM)}});
    EXPECT_EQ(Told(), KW::Get("STR_MESSAGE_68"));
}

// The battle in the player's room is over before he has ended it.
using LostRoomTest = StageTest;

TEST_F(LostRoomTest, TimeStandsStillUntilTheNewsIsClosed) {
    Enter(eStageType::HallOfHeroes);
    Stage::m_BattleRoom = Shared<CBattleRoomData>::Make();
    // The serial ties the news to the battle being fought; both have 12.
    Stage::m_BattleRoom->m_BattleRoomData.RoomSerial = 12;
    // With byOwner set the same news opens no box.
    BATTLE_ROOM_UPDATE_RES_S_TO_C news{.byOwner = U8(1), .RoomData = {.RoomSerial = I64(12)}};
    Come(news);
    EXPECT_FALSE(MsgBox::bShow());
    news.byOwner = 0;
    // The clock must not take the 0 it finds at the second box for the speed to go back to, or
    // closing would leave the battle frozen. One Close ends both and the scale is 1 again.
    for (int i = 0; i < 2; ++i) { // the second box takes the place of the first
        Come(news);
        Advance();
        EXPECT_EQ(Clock::Scale(), 0);
    }
    MsgBox::Close();
    Advance();
    EXPECT_EQ(Clock::Scale(), 1);
}
