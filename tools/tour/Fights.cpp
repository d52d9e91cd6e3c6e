/*
 * Fights one battle after another from a table and takes pictures of each at fixed moments.
 * LookAtFights picks the wanted entries, and Watch enters each by its own way, plays it through
 * PlayUntil, and names the pictures after the entry, the moment and the camera. The state of a
 * battle is read from the game's own statics, such as Stage, UnitMgr and RewardSys. Every way in
 * begins in the lobby, so Watch leaves the stage and waits for the lobby before the next entry has
 * its turn.
 */
#include "tour/Fights.h"
#include "player/model/CArea.h"

#include "arena/CpUI_BattleArena.h"
#include "battle/BattleMsg.h"
#include "battle/RewardSys.h"
#include "battle/Stage.h"
#include "battle/stage/Camera.h"
#include "battle/stage/Director.h"
#include "battle/stage/Flow.h"
#include "battle/stage/Opening.h"
#include "battle/stage/Requests.h"
#include "battle/units/UnitMgr.h"
#include "data/tables/StageTbl.h"
#include "modes/BattleRecord.h"
#include "modes/CpUI_HallOfHeroes.h"
#include "party/CpUI_Party.h"
#include "platform/tasks/Clock.h"
#include "player/User.h"
#include "scenes/CpUI_Loading.h"
#include "tour/Lessons.h"
#include "tour/Playing.h"
#include "tour/windows/GuildHall.h"

namespace {

using Look = std::function<void(std::string_view screen)>;

// Fills in by hand what the request and Watch rely on. The area, the row of the table and the code
// have to be set before the request goes out, and Watch later reads the number of steps from the
// same row.
void EnterStage(std::string_view strStage) {
    User::CurArea = User::GetArea(6);
    Stage::m_Stage = Shared<CStage>::Make();
    Stage::m_Stage->tbl = StageTbl::GetData(strStage);
    Stage::m_Stage->code = strStage;
    Stage::SendEnterStage();
}

void EnterArena(std::string_view) {
    Playing::AdvanceFor(2); // nobody can go in twice in two seconds
    Press(eCmd::ToBattleArena);
    Await(CpUI_BattleArena::IsShow);
    Press(eCmd::BA_Show_Preview);
    Press(eCmd::EnterBattleArena);
}

void EnterGuildRaid(std::string_view) {
    EnterGuildHall(eCmd::GD_Request_RaidRank);
    Press(eCmd::GD_Enter_Raid);
    Await([] { return CpUI_Party::IsShow(); });
    Press(eCmd::PT_EnterBattle);
}

void EnterRaid(std::string_view) {
    Press(eCmd::RD_SelectRaid);
    Press(eCmd::OpenRaidInfo, 0);
    Press(eCmd::RD_OpenPartyRaid);
    Press(eCmd::PT_EnterBattle);
}

void EnterRealTimeRaid(std::string_view) {
    Press(eCmd::RD_SelectRaid);
    Press(eCmd::OpenRaidInfo, 11);
    Press(eCmd::RD_OpenPartyRaid);
    Press(eCmd::RD_EnterWait);
}

void EnterHall(std::string_view) {
    Press(eCmd::BR_OpenBattleRecord);
    Await(CpUI_HallOfHeroes::IsShow);
    // Joins the first room that is in battle. When there is none, nothing is sent, and Watch gives
    // up once the battle screen has failed to appear.
    for (const Shared<CBattleRoomData>& room : User::BattleRoomList)
        if (room->m_BattleRoomData.byState == eBRState::Battle)
            return BattleRecord::SendJoinBattleReq(room->m_BattleRoomData.RoomSerial);
}

void EnterFloor(std::string_view) { Stage::EnterEndlessDungeon(1); }

// One entry of the table. Only EnterStage reads strStage. An entry that stops early keeps the
// defaults, so "fight-raid" has one camera and its middle after 4 seconds.
struct Kind {
    std::string_view name; // of its pictures
    void (*Enter)(std::string_view strStage);
    std::string_view strStage = "";
    int nCameras = 1;
    float fMiddle = 4; // seconds from the meeting
};
constexpr Kind kinds[] = {
    {"fight-map", EnterStage, "Stage6009", 5},
    {"fight-dungeon", EnterStage, "LabyrF001", 5},
    {"fight-event", EnterStage, "EventD101", 5},
    {"fight-tower", EnterStage, "TowerH000", 3},
    {"fight-defence", EnterStage, "DefDg0000"},
    {"fight-endless", EnterFloor, "", 5, 25}, // its first floors are won at once
    {"fight-arena", EnterArena, "", 3},
    {"fight-hall", EnterHall, "", 2},
    {"fight-raid", EnterRaid},
    {"fight-guild-raid", EnterGuildRaid},
    {"fight-guild-war", [](std::string_view) { EnterGuildWar(); }, "", 3},
    {"fight-real-time-raid", EnterRealTimeRaid},
};

// False between two groups of enemies as well, and while a message or the loading screen covers
// the field, so no picture is taken then.
bool IsFighting() {
    return Stage::IsBattleState() && !BattleMsg::IsPlay() && !CpUI_Loading::IsShow() &&
           std::ranges::any_of(UnitMgr::Enemies(),
                               [](const Ref<CUnit>& enemy) { return enemy->CanBattle(); });
}

// Before the first blow nobody can tell who hits whom.
bool IsInTheThickOfIt() {
    return IsFighting() && std::ranges::any_of(UnitMgr::Enemies(), [](const Ref<CUnit>& enemy) {
               // Only damage to enemies counts; a blow that lands on the player's side doesn't.
               return enemy->m_aStatistic[eStatistic::TakenDmg] > 0;
           });
}

// As a player waits who answers whatever the game asks.
bool PlayUntil(const std::function<bool()>& condition) {
    constexpr float Longest = 200;
    for (float fEnd = Clock::RealTime() + Longest; Clock::RealTime() < fEnd && !condition();) {
        Lessons::Listen();
        // Returns at once unless an answer from the server is awaited; then the game's clock
        // doesn't run far ahead of it.
        Playing::AdvanceUntil(
            [] { return !Stage::m_bWaitRecvStartExploreRes && !Stage::m_bWaitRecvBattleRewardRes; });
        Playing::AdvanceFor(Playing::FrameLength);
        // The others are on a clock of their own.
        if (Stage::StageType() == eStageType::RealTimeRaid)
            std::this_thread::sleep_for(std::chrono::duration<float>(Playing::FrameLength));
    }
    // Asked once more, since the last frame may have brought it about. A condition that does
    // something, as the one in GoToBoss, does it again here.
    return condition();
}
void PlayFor(float fSeconds) {
    PlayUntil([fEnd = Clock::RealTime() + fSeconds] { return Clock::RealTime() > fEnd; });
}

// Each picture is named by the camera in use before the button is pressed. The button is pressed
// after the last one too, so the battle goes on one camera further.
void LookFromAll(const Kind& kind, std::string_view moment, const Look& look) {
    constexpr float UntilItStands = 0.4f;
    for (int i = 0; i < kind.nCameras && IsFighting(); ++i) {
        look(fmt::format("{}-{}-{}", kind.name, moment, NameOf(Stage::CurBCamStyle())));
        if (kind.nCameras == 1) return;
        Press(eCmd::BT_ChangeCamera);
        PlayFor(UntilItStands);
    }
}

// Goes through a copy, so the loop holds even if a blow changes the list. Whether the battle still
// runs is asked before each blow, as the last one may have ended it. Who survives is hit again at
// the next call.
void FellEnemies() {
    for (const Ref<CUnit>& enemy : List(UnitMgr::Enemies()))
        if (enemy->CanBattle() && Stage::IsBattleState())
            enemy->ApplyDamage(eDmgType::Dmg, enemy->m_nCurHealth);
}

// What is announced, and how he is shown. False where there is none.
bool GoToBoss(const Kind& kind, const Look& look) {
    auto isThere = [] {
        return Stage::Boss() && Stage::IsLastStep() && Stage::m_eState == Stage::eState::MeetEnemy;
    };
    // The condition does the work: each time it is asked, it fells whoever can fight, which brings
    // on the next step. It ends with the boss's arrival, or with a reward when the battle is over
    // without him.
    PlayUntil([&] {
        FellEnemies();
        return isThere() || RewardSys::m_eType != RewardSys::eType::CNT;
    });
    if (!isThere()) return false;
    // At most three pictures, a second apart, while he can't be fought yet. If the fight begins
    // after 1.5 seconds, there are two, numbered 0 and 1.
    for (int i = 0; i < 3 && !IsFighting(); ++i) {
        PlayFor(1);
        look(fmt::format("{}-boss-coming-{}", kind.name, i));
    }
    return PlayUntil(IsFighting);
}

bool Watch(const Kind& kind, const Look& look) {
    constexpr float Met = 1;
    kind.Enter(kind.strStage);
    if (!Playing::AdvanceUntil([] { return UIMgr::CurUIState() == eUI::Battle && !CpUI_Loading::IsShow(); }))
        return false;
    // Some stages have an opening and some start at once; either ends the wait.
    PlayUntil([] { return Stage::m_bOpening || IsFighting(); });
    for (int i = 0; Stage::m_bOpening; ++i) {
        PlayFor(1.5f);
        look(fmt::format("{}-opening-{}", kind.name, i));
    }
    if (!PlayUntil(IsInTheThickOfIt)) return false;
    PlayFor(Met);
    LookFromAll(kind, "meeting", look);
    // Counted from the end of the meeting's pictures. With five cameras these take 5 × 0.4 = 2
    // seconds, so a middle of 4 comes about 1 + 2 + 4 = 7 seconds after the first blow was seen.
    PlayFor(kind.fMiddle);
    if (PlayUntil([] { return IsInTheThickOfIt() || RewardSys::m_eType != RewardSys::eType::CNT; }))
        LookFromAll(kind, "middle", look);
    if (Stage::m_Stage->tbl->nStepCnt > 1 && GoToBoss(kind, look)) {
        PlayFor(Met);
        LookFromAll(kind, "boss", look);
    }
    Stage::SendLeaveStage(eStageLeaveType::ToLobby);
    return Playing::AdvanceUntil([] { return UIMgr::CurUIState() == eUI::Lobby && !CpUI_Loading::IsShow(); });
}

}

bool LookAtFights(const Look& look, const std::function<bool(std::string_view name)>& isWanted) {
    bool bAll = true;
    for (const Kind& kind : kinds) {
        if (!isWanted(kind.name)) continue;
        bool bSeen = false;
        // bSeen stays false unless Watch comes to its end and returns true, so a fight that breaks
        // off counts as not fought. The remaining kinds still get their turn.
        Guard(kind.name, [&] { bSeen = Watch(kind, look); });
        if (!bSeen) Log::Error(fmt::format("{} can't be fought", kind.name));
        bAll &= bSeen;
    }
    return bAll;
}
