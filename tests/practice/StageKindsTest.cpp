/*
 * Plays a stage of each kind in the table from its entry through the battle to the screen it leads
 * back to, then follows special cases such as revival, replay, missing stamina and the first
 * defeat. The entry functions fill the static state of their mode before they ask for the stage,
 * and the fight functions bring the battle to its end. The fixture's PlayUntil turns the frames
 * and answers requests between them, so a test can change the client's state or the practice
 * server's data from one wait to the next.
 */
#include "battle/ClientBattleSys.h"
#include "battle/RewardSys.h"
#include "battle/stage/Director.h"
#include "battle/stage/Flow.h"
#include "battle/stage/Requests.h"
#include "battle/stage/SetMatch.h"
#include "battle/units/UnitMgr.h"
#include "content/OpenContent.h"
#include "guild/Guild.h"
#include "modes/BattleRecord.h"
#include "modes/DefenseDungeon.h"
#include "modes/RealTimeRaid.h"
#include "modes/WantedSys.h"
#include "net/Handler.h"
#include "net/Net.h"
#include "net/protocol/BattleRoom.h"
#include "net/protocol/NetResult.h"
#include "party/CpUI_Party.h"
#include "party/EditParty.h"
#include "party/Party.h"
#include "platform/tasks/Clock.h"
#include "platform/ui/Tapping.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "player/model/CItem.h"
#include "practice/Answers.h"
#include "practice/Enter.h"
#include "practice/Fell.h"
#include "practice/Make.h"
#include "practice/People.h"
#include "practice/StagePlay.h"
#include "practice/answers/Arena.h"
#include "practice/answers/Guild.h"
#include "practice/answers/GuildWar.h"
#include "practice/answers/Heroes.h"
#include "practice/answers/Player.h"
#include "quests/Tutorial.h"
#include "rewards/CpUI_Reward.h"
#include "rewards/result/Endless.h"
#include "scenes/CpUI_Loading.h"
#include "scenes/SceneMgr.h"
#include "support/Packets.h"
#include "ui/MsgBox.h"
#include "ui/News.h"
#include "ui/commands/Commands.h"

namespace {

// Replaces the current stage by a fresh one with just its row and code set, so nothing from an
// earlier stage stays in it. The entries below build on this.
void Choose(std::string_view strStage) {
    Stage::m_Stage = Shared<CStage>::Make();
    Stage::m_Stage->tbl = StageTbl::GetData(strStage);
    Stage::m_Stage->code = strStage;
}

// How the player gets into each kind of stage.

void EnterStage(std::string_view strStage) {
    Choose(strStage);
    Stage::SendEnterStage();
}

// The argument is unused because the bounty names its own stage: the first one listed for the
// weekday is taken. DateAt gets the same nine hours here as in EnterGuildRaid.
void EnterBounty(std::string_view) {
    WantedSys::m_WantedTbl = WantedTbl::GetDataList(DateAt(Now(), 9 * Hour).weekday)->front();
    EnterStage(WantedSys::m_WantedTbl->strStage);
}

// Fills the enemy before the stage is asked for. The name must belong to one of the practice
// people, since the result of Find is dereferenced at once. Units, leader and equipment are all
// taken for the same party index.
void EnterMatch(std::string_view strStage, std::string_view strEnemy) {
    const Person& person = *People::Find(strEnemy);
    Shared<CBAUserInfo>& enemy = Stage::m_SetMatch.Enemy = Shared<CBAUserInfo>::Make();
    enemy->strName = person.name;
    for (int i = 0; i < std::ssize(enemy->m_Party.m_aParty); ++i) {
        Person::Party party = person.GetParty(i);
        enemy->TakeParty(i, party.units, party.leader);
        enemy->TakeEquip(i, party.equip, {});
    }
    EnterStage(strStage);
}
// Sets the same opponent on both sides: Annika is the one entry in the practice arena's list and
// the enemy in the client's match.
void EnterArena(std::string_view strStage) {
    arena->opponents = {Text<14>("Annika")};
    EnterMatch(strStage, "Annika");
}
// Hands the client the guild that the practice membership holds, without waiting for an answer to
// bring it.
void EnterWar(std::string_view strStage) {
    BeginWar();
    Guild::m_Guild = membership->guild;
    EnterMatch(strStage, "Tamsin");
}

// Enters the player in the member list under his GameID and makes the stage code from the weekday:
// 3 gives GuildRai3. That is why the table leaves the code empty.
void EnterGuildRaid(std::string_view) {
    auto member = Shared<GUILD_MEMBER_DATA>::Make();
    member->szName = Text<14>(User::GameID);
    Guild::m_MemberList.push_back(member);
    EnterStage(fmt::format("GuildRai{}", DateAt(Now(), 9 * Hour).weekday));
}

// Gets the rooms without the fixture's server: the request goes straight to the answers and each
// reply is handled on the spot, before the loop reads the list. It joins the first room in battle.
// If there is none, nothing is sent, and the test's wait for a battle runs out.
void EnterRoom(std::string_view) {
    BATTLE_ROOM_REQ_C_TO_S all;
    all.byType = 1;
    for (const PACKET& rooms : Answers::To(PACKET(all))) Net::Handle(LINE::GAME, rooms);
    for (const Shared<CBattleRoomData>& room : User::BattleRoomList)
        if (room->m_BattleRoomData.byState == eBRState::Battle)
            return BattleRecord::SendJoinBattleReq(room->m_BattleRoomData.RoomSerial);
}

// Makes the player master of a raid whose single member is he himself, with the leader of his
// normal party. All this stands before the raid is entered directly, without SendEnterStage.
void EnterRealTimeRaid(std::string_view strStage) {
    CRaidMember member;
    member.m_Data.szName = Text<14>(User::data.chName);
    member.m_Unit = User::GetCurPartyLeader(eParty::Normal);
    RealTimeRaid::m_aMember = {member};
    RealTimeRaid::m_nIndunIdx = 1;
    RealTimeRaid::m_bMaster = RealTimeRaid::m_bBattleStart = true;
    Choose(strStage);
    Stage::EnterRealTimeRaid();
}

// The floor decides about the stage, so the argument is unused.
void EnterFloor(std::string_view) { Stage::EnterEndlessDungeon(1); }

// Changes to the battle scene itself instead of sending a request for the stage.
void EnterStory(std::string_view strStage) {
    Choose(strStage);
    Tutorial::m_bStoryTutorial = true;
    SceneMgr::ChangeScene(eScene::Battle, eUI::Battle, false, 0);
}

// How the battle comes to its end.

void FellEnemies() { Fell(eUnitType::Enemy); }
void FellAllies() { Fell(eUnitType::Ally); }
// Cuts the remaining time to 3 at most: 120 becomes 3, while 2.5 stays. It is called again in each
// frame, so setting 3 outright would hold the clock there and the time would never run out.
void LetTimePass() {
    if (Stage::m_eTimeOverState == Stage::eTimeOverState::Battle)
        Stage::m_fTimeOverCount = std::min(Stage::m_fTimeOverCount, 3.0f);
}

// Fight is called before each look at the result, often many times in one battle, so it has to
// bear repetition.
struct Kind {
    eStageType type;
    std::string_view strStage;
    void (*Enter)(std::string_view strStage);
    void (*Fight)();
    RewardSys::eType result; // CNT: none is shown
    // What he touches there, and where it leads.
    eCmd button;
    // Tells buttons with the same command apart: SC_ButtonCombine leads to the world with 3, but
    // to the guild raid with 7.
    int nValue;
    eUI home;
};
using enum RewardSys::eType;
// The code is empty where the entry finds the stage itself. Rows that fell the allies expect what
// follows a defeat, which is a result of its own for the guild raid and the endless dungeon. The
// guild war is won by letting the time run out.
const Kind kinds[] = {
    {eStageType::Normal, "Stage1000", EnterStage, FellEnemies, Win, eCmd::SC_ButtonCombine, 3, eUI::World},
    {eStageType::Labyrinth, "LabyrF001", EnterStage, FellEnemies, Win, eCmd::ToLabyrinth, 0, eUI::Labyrinth},
    {eStageType::Raid, "StageRai0", EnterStage, FellAllies, Lose, eCmd::OpenRaidInfo, 0, eUI::BattleInfo},
    {eStageType::Wanted, "", EnterBounty, FellEnemies, Win, eCmd::ToWanted, 0, eUI::Wanted},
    {eStageType::BattleArena, "StageBa00", EnterArena, FellEnemies, BattleArena_Win, eCmd::ToBattleArena, 0,
     eUI::BattleArena},
    {eStageType::TrialTower, "TowerH000", EnterStage, FellEnemies, Win, eCmd::ToTrialTower, 0,
     eUI::TrialTower},
    {eStageType::GuildRaid, "", EnterGuildRaid, FellAllies, GuildRaid, eCmd::SC_ButtonCombine, 7,
     eUI::GuildRaid},
    {eStageType::Tutorial, "Tuto00001", EnterStory, FellEnemies, CNT, eCmd::CNT, 0, eUI::Lobby},
    {eStageType::GuildWar, "GuildWar0", EnterWar, LetTimePass, GuildWar_Win, eCmd::GD_Enter_War, 0,
     eUI::GuildWarInfo},
    {eStageType::HallOfHeroes, "HeroHall0", EnterRoom, FellEnemies, HallOfHeros_Win, eCmd::SC_ButtonCombine,
     4, eUI::BattleRecord},
    {eStageType::EndlessDungeon, "", EnterFloor, FellAllies, EndlessLose, eCmd::SC_ButtonCombine, 2,
     eUI::Lobby},
    {eStageType::EventDungeon, "EventD101", EnterStage, FellEnemies, Win, eCmd::ToEventDungeon, 0,
     eUI::EventDungeon},
    {eStageType::DefenseDungeon, "DefDg0000", EnterStage, FellEnemies, Win, eCmd::SC_ButtonCombine, 8,
     eUI::DefenseDungeon},
    {eStageType::RealTimeRaid, "RealRai00", EnterRealTimeRaid, FellEnemies, Win, eCmd::OpenRaidInfo, 11,
     eUI::BattleInfo},
};

// GoogleTest builds the fixture anew for each row, so each kind starts from a fresh login.
class StageKindsTest : public StagePlayTest, public ::testing::WithParamInterface<Kind> {};

}

TEST_P(StageKindsTest, LeadsFromItsEntryToItsHome) {
    auto [type, strStage, Enter, Fight, result, button, nValue, home] = GetParam();
    Enter(strStage);
    ASSERT_TRUE(PlayUntil([] { return Stage::m_bBattle; }));
    EXPECT_EQ(Stage::StageType(), type);
    EXPECT_GT(UnitMgr::GetAllyCnt(), 0);
    // Enemies may come some frames after the battle has begun, so they are waited for, while the
    // allies must be there at once.
    EXPECT_TRUE(PlayUntil([] { return UnitMgr::GetEnemyCnt() > 0; }));

    // Felling once may not be enough, as more enemies can follow the first. Where no result is
    // expected, the return to exploring counts as the end; waiting for a result would run into the
    // time limit.
    EXPECT_TRUE(PlayUntil([&] {
        Fight();
        return result == CNT ? Stage::m_eState == Stage::eState::Explore : RewardSys::m_eType != CNT;
    }));
    EXPECT_EQ(RewardSys::m_eType, result);
    EXPECT_GT(Stage::m_Stage->Level(), 0) << "or the next ones would be weaker";
    EXPECT_EQ(Tapping::IsLeftOver(), result != CNT); // he may still be using skills
    // Without a result there is no button to touch, so the command ends the battle.
    if (result == CNT)
        Cmd_EndBattle();
    else
        Touch(button, nValue);
    EXPECT_TRUE(PlayUntil([&] { return UIMgr::CurUIState() == home; })) << NameOf(UIMgr::CurUIState());
    EXPECT_FALSE(Logged("The practice server has no answer"));
}

// Tests are named after the stage type, and GoogleTest refuses duplicate names, so a type can
// stand in the table just once.
INSTANTIATE_TEST_SUITE_P(, StageKindsTest, ::testing::ValuesIn(kinds),
                         [](const auto& test) { return std::string(NameOf(test.param.type)); });

TEST_F(StagePlayTest, WhoeverIsWantedComesAfterHisMen) {
    Stage::m_nMobIdx = 3; // from another stage
    WantedSys::m_WantedTbl = WantedTbl::GetDataList(DateAt(Now(), 9 * Hour).weekday)->at(1);
    EnterStage("Wanted010");
    auto isThere = [] { return Stage::Boss() && Stage::Boss()->Tbl()->Code == "BossImp10"; };
    // The felling stops once the boss stands there, or he would fall with his men and the check
    // below would miss him. A result without him ends the wait too, and then that check fails.
    EXPECT_TRUE(PlayUntil([&] {
        if (!isThere()) FellEnemies();
        return isThere() || RewardSys::m_eType != CNT;
    }));
    EXPECT_TRUE(isThere());
}

TEST_F(StagePlayTest, WhoeverIsExpelledWhileHeFightsForHisGuildGoesHomeFromTheResult) {
    EnterWar("GuildWar0");
    ASSERT_TRUE(PlayUntil([] { return Stage::m_bBattle; }));
    // The notice comes in the middle of the battle, which must still be won. The button that
    // otherwise leads to the guild war's screen must then lead to the lobby.
    Come(GUILD_SERVER_NOTICE_RES_S_TO_C{{I32(NET_RESULT::RES_GUILD_SERVER_MEMBER_KICK)}});
    Play(LetTimePass, GuildWar_Win);
    Touch(eCmd::GD_Enter_War, 0);
    EXPECT_TRUE(PlayUntil([] { return UIMgr::CurUIState() == eUI::Lobby; }));
}

// No button is touched between the two battles, so the second one begins only if the dungeon goes
// on by itself. The defeat must show the new record although the recorded floor has been raised to
// 5 before it.
TEST_F(StagePlayTest, EndlessDungeonGoesOnByItselfAfterABoss) {
    User::EndlessDungeon.nTotal_Record_Floor = 4;
    Stage::EnterEndlessDungeon(1);
    Play(FellEnemies, EndlessWin);
    User::EndlessDungeon.nTotal_Record_Floor = 5; // the server knows already
    Play(FellAllies, EndlessLose);
    EXPECT_EQ(Stage::m_Stage->tbl->wIdx, 6);
    EXPECT_TRUE(CpUI_Reward::m_This->m_goEndlessLose_Root->m_usNewRecord->IsActive());
}

TEST_F(StagePlayTest, ExperienceRisesAlsoFromWhoeverCanLearnNoMore) {
    // The level is raised in a temporary CUnitInfo and the data written back to the practice
    // server's heroes. The fixture has logged in already, so the player has to enter again
    // afterwards to bring them along.
    for (UNIT_DATA_S& hero : heroes->units) {
        CUnitInfo info;
        info.UpdateData(hero, false);
        info.SetLevel(CUnitInfo::GetMaxLevel(info));
        hero = info.data;
    }
    EnterAsPlayer();
    EnterStage("Stage1000");
    ASSERT_TRUE(PlayUntil([] { return Stage::m_bBattle && UnitMgr::GetEnemyCnt() > 0; }));
    // Looks at the labels in each frame, because a number that rises may be gone by the time the
    // battle is over.
    EXPECT_TRUE(PlayUntil([] {
        FellEnemies();
        return std::ranges::any_of(UIMgr::UICamera()->GetAllBelow<Label>(),
                                   [](const Ref<Label>& number) { return number->Text().ends_with("exp"); });
    }));
}

TEST_F(StagePlayTest, StageIsPlayedAgainByATouchAndByItself) {
    User::CurArea = User::GetArea(1);
    CpUI_Party::UIState = CpUI_Party::eState::SelectFriend;
    Party::m_nCurrentStageIndex = 0;
    EnterStage("Stage1000");
    Play(FellEnemies, Win);
    Touch(eCmd::SC_ButtonCombine, 0);
    Play(FellAllies, Lose);
    User::bAutoReplay = true;
    // The result of this defeat began before the flag was set, so it is begun once more with the
    // flag on. The third battle must then come without a touch.
    RewardSys::Begin(Lose);
    Play(FellEnemies, Win);
}

// He thinks about it, and the server is late.
TEST_F(StagePlayTest, WhoeverPaysToFightOnDoesSoAlsoWhenTheStageIsPlayedAgainByItself) {
    User::CurArea = User::GetArea(1);
    CpUI_Party::UIState = CpUI_Party::eState::SelectFriend;
    Party::m_nCurrentStageIndex = 0;
    EnterStage("Stage1000");
    User::bAutoReplay = true;
    Play(FellAllies, Lose);
    // The checks at the end ask for this very unit, so a stage begun anew with other units would
    // not pass for a revival.
    Ref<CUnit> hero = UnitMgr::GetAllyAt(0);
    Touch(eCmd::SC_ButtonCombine, 6);
    // Requests are answered in PlayUntil, not during these two waits. The first delays the
    // confirmation and the second the answer, and the replay must not begin in either.
    AdvanceFor(5);
    Tap(MsgBox::Getbutton(MsgBox::eButton::Left));
    AdvanceFor(15);
    EXPECT_TRUE(PlayUntil([] { return Stage::m_bBattle; }));
    EXPECT_TRUE(IsLive(hero) && hero->CanBattle());
    EXPECT_FALSE(CpUI_Reward::IsPlay());
}

// Also when the stage is played again by itself, which is not to begin now.
TEST_F(StagePlayTest, WhoeverRunsOutOfStaminaOnTheWayDrinksOrGoesShoppingAndWalksOn) {
    User::CurArea = User::GetArea(1);
    // The case without a potion has to stay last, because the potions it uses up are not given
    // back.
    struct {
        std::string_view strStage;
        eExploreEvent event;
        bool bHasPotion;
        eUI home;
    } cases[] = {{"LabyrF001", eExploreEvent::NoAp, true, eUI::Labyrinth},
                 {"Stage1000", eExploreEvent::NoSp, true, eUI::World},
                 {"Stage1000", eExploreEvent::NoSp, false, eUI::World}};
    Party::OpenForBattleReady(int(CpUI_Party::eState::EnterLabyrinth));
    for (auto [strStage, event, bHasPotion, home] : cases) {
        EnterStage(strStage);
        User::bAutoReplay = true;
        ASSERT_TRUE(PlayUntil([] { return Stage::m_bWaitRecvStartExploreRes; }));
        // Takes the request to walk on away unanswered, so that the event sent below is the reply
        // to it. PlayUntil tests its condition before it serves again, which is why the request is
        // still there.
        m_Server.TakeRest();
        if (!bHasPotion)
            while (Shared<CItem> potion = User::GetWeakestPotion(eItemType::SpPotion)) potion->SetCount(0);
        m_Server.Send(EXPLORE_EVENT_RES_S_TO_C{{I32(event)}});
        m_Server.AdvanceUntilHandled();
        ASSERT_TRUE(MsgBox::bShow());
        AdvanceFor(0.5f);
        Tap(MsgBox::Getbutton(MsgBox::eButton::Left));
        if (bHasPotion) {
            EXPECT_TRUE(PlayUntil([] { return !News::IsAsked() && MsgBox::bShow(); })); // how much it was
            MsgBox::Close(true);
        } else {
            EXPECT_EQ(UIMgr::CurUIState(), eUI::Store);
        }
        AdvanceFor(5);
        // Nothing has been answered since the message was closed, so an entry request from the
        // replay would still lie here.
        EXPECT_FALSE(m_Server.Rest().Contains("ENTER_STAGE_REQ_C_TO_S"));
        if (!bHasPotion) UIMgr::Return();
        EXPECT_TRUE(PlayUntil([] { return Stage::m_bBattle; }));
        EXPECT_EQ(UIMgr::CurUIState(), eUI::Battle);
        Cmd_SC_Option_ToWorld();
        ASSERT_TRUE(PlayUntil([&] { return UIMgr::CurUIState() == home; }));
    }
}
TEST_F(StagePlayTest, EveryDefenceSkillIsUsedByDraggingItOntoTheBattlefield) {
    // The practice player and the client's skills are both set from the same stage, so the two
    // sides agree on what he has cleared.
    player->data.nDefenseClear = StageTbl::GetData("DefDg0014")->wIdx;
    DefenseDungeon::TakeSkillsOf(*StageTbl::GetData("DefDg0014"));
    EnterStage("DefDg0014");
    ASSERT_TRUE(PlayUntil([] { return Stage::m_bBattle && UnitMgr::GetEnemyCnt() > 0; }));
    List<Ref<CUnit>> heroes = UnitMgr::Allies();
    std::erase_if(heroes, [](const Ref<CUnit>& ally) { return ally->IsPet(); });
    for (std::size_t i = 0; i < heroes.size(); ++i) { // as far apart as they can be
        // Halved so that healing can be seen: the share starts at about 0.5 and must pass 0.55.
        // Heroes with an even index stand at -12 and the others at 12, so a skill has to reach
        // both corners.
        heroes[i]->m_nCurHealth /= 2;
        heroes[i]->SetPosition({i % 2 ? 12 : -12, 0, i % 2 ? 12 : -12});
    }
    const auto& skills = DefenseDungeon::m_aDefenseSkill;
    for (int i = 0; i < std::ssize(skills); ++i) {
        ASSERT_TRUE(skills[i].IsValid());
        Drag(&Windows::Find(eCmd::UseDefenseSkill, i)->Owner(), {0, 250});
        const CSkillData& skill = *skills[i].tbl;
        EXPECT_GT(skills[i].fCooltime, 0) << skill.code;
        // Lets the skill take effect before the heroes are looked at, without playing whole frames
        // in between.
        ClientBattleSys::Update();
        if (skill.targeting != eSkillTarget::Ally) continue;
        for (const Ref<CUnit>& hero : heroes) {
            // A skill without a lasting effect is judged by the health it restores, the others by
            // the buff they leave on each hero.
            bool bHeals = skill.fContEffectTime == 0;
            EXPECT_TRUE(bHeals ? hero->HealthShare() > 0.55f : bool(hero->m_BuffCtrl.GetBuff(skills[i].tbl)))
                << skill.code;
        }
    }
}

TEST_F(StagePlayTest, OnlyTheFirstDefeatIsTheFirst) {
    // Cleared on both sides, since no login follows that would carry the value across.
    player->data.byFirstDefeat = 0;
    User::data.byFirstDefeat = 0;
    User::CurArea = User::GetArea(1);
    CpUI_Party::UIState = CpUI_Party::eState::SelectFriend;
    Party::m_nCurrentStageIndex = 0;
    EnterStage("Stage1000");
    for (bool bFirst : {true, false}) {
        Play(FellAllies, Lose);
        int nGold = User::data.nMoney;
        EXPECT_EQ(CpUI_Reward::m_eDefeat[0] == eDefeat::eFirstDefeat, bFirst);
        // The lambda counts its own calls and is first true at the ninth, so eight frames are
        // played whatever happens in them. The gold was noted before, so the 1000 for the first
        // defeat shows as a difference, and the second defeat must add nothing.
        PlayUntil([nFrame = 0]() mutable { return ++nFrame > 8; }); // the answer comes
        EXPECT_EQ(User::data.nMoney - nGold, bFirst ? 1000 : 0);
        User::data.byFirstDefeat = player->data.byFirstDefeat; // nobody brings unasked news here
        if (bFirst) Touch(eCmd::SC_ButtonCombine, 0);
    }
}

TEST_F(StagePlayTest, DefeatedHeroesGetUpForGemsAndGoOnToTheNextStage) {
    User::CurArea = User::GetArea(1);
    EnterStage("Stage1000");
    Play(FellAllies, Lose);
    Touch(eCmd::SC_ButtonCombine, 6);
    Tap(MsgBox::Getbutton(MsgBox::eButton::Left));
    // No stage is entered in between: after the payment the battle with the fallen heroes must go
    // on until it is won.
    Play(FellEnemies, Win);
    Touch(eCmd::SC_ButtonCombine, 1);
    EXPECT_TRUE(PlayUntil([] { return UIMgr::CurUIState() == eUI::Party; }));
}
