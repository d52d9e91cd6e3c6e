/*
 * Runs the walk between the fights of a stage. Update_Explore begins the state and then counts
 * time until it may ask the server what is there. RecvExploreEventRes takes the answer, which
 * leads to a fight, a find, the end of the stage or a refusal. A fight goes through the prologue
 * to MeetEnemy, while a find starts exploring anew. Two flags hold back the next question:
 * m_bWaitRecvStartExploreRes while an answer is due, and m_bExplore while the party walks.
 */
#include "battle/BattleMsg.h"
#include "battle/CpUI_Battle.h"
#include "battle/presentation/CpCameraCtrl.h"
#include "battle/stage/ActionReplies.h"
#include "battle/stage/BattleLines.h"
#include "battle/stage/Battlefield.h"
#include "battle/stage/Camera.h"
#include "battle/stage/Director.h"
#include "battle/stage/Flow.h"
#include "battle/stage/Opening.h"
#include "battle/stage/Replies.h"
#include "battle/stage/SetMatch.h"
#include "battle/stage/Speed.h"
#include "battle/stage/Stamina.h"
#include "battle/stage/Team.h"
#include "battle/units/CpActCtrl.h"
#include "battle/units/UnitMgr.h"
#include "core/resources/SoundMgr.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "modes/EndlessDungeon.h"
#include "net/Net.h"
#include "platform/tasks/Clock.h"
#include "player/DB.h"
#include "player/User.h"
#include "player/model/CArea.h"
#include "quests/CpUI_QuestMent.h"
#include "quests/Tutorial.h"
#include "ui/MsgBox.h"
#include "world/CpUI_ExploreEvent_AddSpApExpLvUp.h"

// The party walks through the stage, and the server says what it finds.

namespace {

using namespace Stage;
using enum eExploreEvent;

// Beginning

constexpr float AskAfter = 2; // seconds

// How each kind of stage begins.
struct Beginning {
    eStageType type;
    CpUI_Battle::eUIState screen = CpUI_Battle::eUIState::Default;
    bool bAskAtOnce = false; // what is there; else after two seconds
    float fFar = 100;        // how far the camera sees
    // CNT stands for no banner, and Show passes over it.
    BattleMsg::eType banner = BattleMsg::eType::CNT;
};
constexpr Beginning beginnings[] = {
    {eStageType::Raid, CpUI_Battle::eUIState::BattleStart, false, 300},
    {eStageType::BattleArena, CpUI_Battle::eUIState::BattleStart, true, 500},
    {eStageType::GuildWar, CpUI_Battle::eUIState::BattleStart, true, 500},
    {eStageType::EndlessDungeon, CpUI_Battle::eUIState::Default, false, 200},
    {eStageType::TrialTower, CpUI_Battle::eUIState::Default, true},
    {eStageType::GuildRaid, CpUI_Battle::eUIState::BattleStart, true, 100, BattleMsg::eType::MeetBoss},
    {eStageType::DefenseDungeon, CpUI_Battle::eUIState::Default, false, 100, BattleMsg::eType::MeetEnemy},
    {eStageType::RealTimeRaid, CpUI_Battle::eUIState::Default, true},
};
// A kind without a row, such as Normal, gets the defaults: the plain screen, a question after two
// seconds, a view of 100 and no banner.
Beginning BeginningOf(eStageType type) {
    auto found = std::ranges::find(beginnings, type, &Beginning::type);
    return found == std::end(beginnings) ? Beginning{type} : *found;
}

void Show(BattleMsg::eType banner) {
    if (banner != BattleMsg::eType::CNT) BattleMsg::Show(true, banner);
}

void RestParty() {
    for (const Ref<CUnit>& ally : List(UnitMgr::Allies())) {
        ally->ClearBuff(false);
        // In a match the cooldowns stay as they are. Elsewhere the skills with a nonzero
        // nCooltimeReset are ready again, and the others keep what is left.
        if (IsMatch()) continue;
        for (SKILL& skill : ally->Skill())
            if (skill.tbl && skill.tbl->nCooltimeReset != 0) skill.fCooltime = 0;
    }
}

// In a room of the hall of heroes the boss is already known.
bool HasRoom() {
    constexpr eStageType with[] = {eStageType::Normal, eStageType::Labyrinth, eStageType::HallOfHeroes,
                                   eStageType::EventDungeon};
    return m_RoomSerial != 0 && std::ranges::find(with, StageType()) != std::end(with);
}
void MeetBossOfRoom() {
    // Skips the prologue and the question to the server, and sets the meeting for three seconds
    // from now.
    m_EnemyMeetDelay = Clock::Time() + 3;
    ProcChangeState(eState::MeetEnemy);
    Show(BattleMsg::eType::MeetRandomBoss);
}

void StartTalk() {
    using enum eTutorial_1;
    Tutorial::StartTutorialAfter(Endless_Dungeon_0, Endless_Dungeon_5, Endless_Dungeon_6);
    // Once the stage has given experience or its boss is beaten, the opening talk isn't started
    // again.
    bool bNew = m_Stage->Exp() == 0 && m_Stage->BossClear() == 0;
    if (bNew && StageType() != eStageType::EndlessDungeon && !IsHeard(m_Stage->tbl->strStartEvent))
        Tutorial::StartStageTutorial(m_Stage->tbl->strStartEvent);
}

void BeginExploring() {
    if (User::CurArea && User::CurArea->tbl) SoundMgr::PlayBGM(User::CurArea->tbl->BGM);
    ApplyGameSpeed();
    m_CurAttacker = nullptr;
    RestParty();
    ShowTspObject(true);
    // Must come before MeetBossOfRoom, whose ProcChangeState sets the step to Exit. Written after
    // it, Idle would swallow the change of state.
    m_eStep = eStep::Idle;
    m_EnemyMeetDelay = 0;
    // WalkOn adds 10 to the distance, so a party that has walked doesn't repeat the line when it
    // comes back here after a find or a fight.
    if (m_fCurExploreDist == 0) SayEntryLine();
    if (HasRoom()) return MeetBossOfRoom();

    Beginning beginning = BeginningOf(StageType());
    // A timer that starts at the full two seconds lets AskWhatIsThere send at its first chance.
    // From 0 it has to fill up first.
    m_fAutoTimer = beginning.bAskAtOnce ? AskAfter : 0;
    if (IsMatch() && m_goDirectCam && m_SetMatch.nCurSet == 0) m_goDirectCam->SetActive(true);
    UIMgr::Show(eUI::Battle, beginning.screen);
    Show(beginning.banner);
    if (m_ActorCamera.cam) m_ActorCamera.cam->SetFar(beginning.fFar);
    StartTalk();
}

// On the way

void SendStartExploreReq() {
    Net::SendKept(PACKET(START_EXPLORE_REQ_C_TO_S()), MessageOf<EXPLORE_EVENT_RES_S_TO_C>());
    // Stays set until RecvExploreEventRes clears it, and no other question goes out before that.
    m_bWaitRecvStartExploreRes = true;
    m_fAutoTimer = m_fReStartTimer = 0;
}

bool IsRefusal(eExploreEvent event) { return event == NoAp || event == NoSp || event == WrongStage; }

// He can't go on like this, and is deciding what to do, perhaps in the store.
bool IsHalted() {
    // The refusal stays in m_eExploreEvent until the next answer. When the box is closed and the
    // battle screen is back, he is no longer halted, and the question goes out again as soon as
    // the timer is full.
    return IsRefusal(m_eExploreEvent) && (MsgBox::bShow() || UIMgr::CurUIState() != eUI::Battle);
}
void Halt() {
    if (m_eExploreEvent != WrongStage) return OfferStaminaOrLeave(m_eExploreEvent == NoSp ? 0 : 1);
    MsgBox::Open(eMsgBoxType::OneButton, KW::Get("STR_REFUSED"), "default", eCmd::ToLobby);
}

void AskWhatIsThere() {
    if (CpUI_QuestMent::IsShow() || CpUI_Battle::IsShowDefenceInfo() || IsHalted()) return;
    // Time doesn't count while somebody talks, the defence info is open or the walk is halted. It
    // does count while the party walks or an answer is due, so the next question may follow at
    // once when both are over.
    m_fAutoTimer += Clock::Delta();
    if (m_fAutoTimer + m_fReStartTimer >= AskAfter && !m_bWaitRecvStartExploreRes && !m_bExplore)
        SendStartExploreReq();
}

// Until everybody has arrived.
void WatchArrival() {
    // The fallen count as arrived, or else one of them would hold the party back for good. The
    // first ally still on his way ends the check for this frame, and m_bExplore stays set.
    for (const Ref<CUnit>& ally : UnitMgr::Allies()) {
        if (ally->m_RunEffect && ally->m_eUnitState != eUnitState::Run) ally->m_RunEffect->SetActive(false);
        if (ally->m_eUnitState != eUnitState::Stand && ally->m_eUnitState != eUnitState::Die) return;
    }
    CarryFallen();
    m_bExplore = false;
}

void ExploreOn() {
    // State and step are set directly here, so the prologue begins at the next update without an
    // Exit step between.
    if (Tutorial::m_bStoryTutorial) {
        m_eState = eState::Prologue;
        m_eStep = eStep::Enter;
        User::bAutoSkill = User::bAutoReplay = false;
        return;
    }
    AskWhatIsThere();
    Update_MapSector();
    if (m_bExplore) WatchArrival();
}

// What the server has said

// The server's totals have 16 bits here. What is more than that grows by the gain.
int TotalOf(int nOld, int nGain, int nTotal) {
    // The limit is 65535. With 60000 and a gain of 1000 the sum is 61000, so the server's total
    // counts. With 65000 and 1000 it is 66000, which 16 bits can't hold, so the sum is taken
    // instead.
    int nNew = SumOf(nOld, nGain);
    return nNew <= std::numeric_limits<std::uint16_t>::max() ? nTotal : nNew;
}

// What the player has found is his, even when he has left.
void TakePlayersNumbers(const EXPLORE_EVENT_RES_S_TO_C& recv, eExploreEvent event) {
    User::data.nSp = recv.nCostSp;
    // Overwrites the value from the line above: a find brings its own new total in aValue[1].
    if (event == Sp) User::data.nSp = recv.aValue[1];
    if (event == Ap) User::data.nAp = recv.aValue[1];
    if (event != ExpGold) return;
    // For ExpGold the four values are the gold gained, the gold in total, the experience gained
    // and the experience in total.
    User::SetMoney(eMoneyType::Gold, TotalOf(User::data.nMoney, recv.aValue[0], recv.aValue[1]));
    User::data.nExp = TotalOf(User::data.nExp, recv.aValue[2], recv.aValue[3]);
    if (recv.byLvUp != 1) return;
    User::LevelUp();
    CpUI_TrayUserInfo::UpdateUI_UserInfo();
}

void TakeStagesNumbers(const EXPLORE_EVENT_RES_S_TO_C& recv) {
    // Needs a stage with its table, which RecvExploreEventRes has made sure of.
    m_Stage->SetCurProcCnt(recv.byProcCnt);
    if (m_Stage->tbl->nStepCnt >= 1) CpUI_Battle::ProcUpdateStageStep(1.5f);
    TakeBattleRoom(recv.RoomSerial);
    m_aMobGenInfo = recv.aMobGenInfo;
    if (StageType() == eStageType::RealTimeRaid) return;
    // The index in aAllyInfo is the place in the party. Places without a known unit are passed
    // over.
    for (int i = 0; i < std::ssize(recv.aAllyInfo); ++i)
        if (Ref<CUnit> ally = UnitMgr::GetAlly(static_cast<ePartyPos>(i)); IsKnown(ally))
            TakeServersNumbers(*ally, recv.aAllyInfo[i]);
}

struct Encounter {
    eExploreEvent event;
    float fMeetAfter; // seconds
    int nMobIdx = -1; // -1: the same as before
};
// Boss has the same mob index as Mob_3, but is met after 2 seconds instead of half a second.
constexpr Encounter encounters[] = {
    {Mob_0, 0.5f, 0}, {Mob_1, 0.5f, 1}, {Mob_2, 0.5f, 2}, {Mob_3, 0.5f, 3}, {Boss, 2, 3},
    {Arena, 0},       {GuildWar, 0},    {Wanted, 0.5f},   {Raid, 0.5f},     {RandomBoss, 3},
};

bool MeetSomebody() {
    auto found = std::ranges::find(encounters, m_eExploreEvent, &Encounter::event);
    if (found == std::end(encounters)) return false;
    // A point on the clock, not a length of time: a Boss found at 100 is met at 102.
    m_EnemyMeetDelay = Clock::Time() + found->fMeetAfter;
    m_fStepDelay = Clock::Time() + (StageType() == eStageType::EndlessDungeon ? 1.0f : 0.0f);
    if (found->nMobIdx >= 0) m_nMobIdx = found->nMobIdx;
    ProcChangeState(eState::Prologue);
    return true;
}

void ShowFind(const EXPLORE_EVENT_RES_S_TO_C& recv) {
    using Popup = CpUI_ExploreEvent_AddSpApExpLvUp;
    int nGain = recv.aValue[0];
    switch (m_eExploreEvent) {
    case Sp:
        Popup::nTargetSp = nGain;
        Popup::Show(true, Popup::eType::Sp);
        break;
    case Ap:
        Popup::nTargetAp = nGain;
        Popup::Show(true, Popup::eType::Ap);
        break;
    case ExpGold:
        Popup::nTargetMoney = nGain;
        Popup::nTargetExp = recv.aValue[2];
        Popup::Show(true, recv.byLvUp == 1 ? Popup::eType::ExpGoldLevelUp : Popup::eType::ExpGold);
        break;
    // An answer that has nothing to show keeps the state. ExploreOn then runs on, and WatchArrival
    // frees the next question when the party has arrived.
    default: return;
    }
    // Entering Explore once more runs BeginExploring again, which rests the party and sets the
    // timer anew.
    ProcChangeState(eState::Explore);
}

bool IsWalkedThrough(eStageType type) {
    constexpr eStageType walked[] = {
        eStageType::Normal,       eStageType::Labyrinth,      eStageType::Wanted,      eStageType::TrialTower,
        eStageType::HallOfHeroes, eStageType::EndlessDungeon, eStageType::EventDungeon};
    return std::ranges::find(walked, type) != std::end(walked);
}

void WalkOn() {
    constexpr float Step = 10;
    ChangeToExploreCamera();
    m_fCurExploreDist += Step;
    if (m_ActorCamera.ctrl)
        m_ActorCamera.ctrl->MoveToPos(
            StageType() == eStageType::EndlessDungeon ? GetCamPos(eBattleCameraStyle::EndlessDungeon_Explore)
            : StageType() == eStageType::TrialTower   ? GetCamPos(eBattleCameraStyle::TrialTower_Start)
                                                      : GetCamPos(),
            5);
    SoundMgr::PlayUIEffectSound("move");
    ProcWalkMyTeam();
}

// Before they meet

void LookAtMatch() {
    CpUI_Battle::UpdateArenaBattleInfo(false);
    // Read before the next line overwrites it. It tells whether the camera already had the
    // fighting style from before.
    bool bThere = m_eBCamStyle_BattleArena == eBattleCameraStyle::BattleArena_Battle1;
    m_eBCamStyle_BattleArena = eBattleCameraStyle::BattleArena_Battle1;
    if (!m_ActorCamera.ctrl) return;
    CpCameraCtrl& camera = *m_ActorCamera.ctrl;
    camera.StopMove();
    // The first set has its own slower approach. Later on, a camera that is already there moves to
    // 1.2 times the normal field of view. Otherwise it is placed at once with 1.5 times and then
    // goes to 15.3. With a normal value of 20 that would be 24 and 30.
    if (m_SetMatch.nCurSet == 0) return camera.Animate(GetCamPos(), GetCamRotate(), GetCamFOV(), 30, 3, 15);
    if (bThere) return camera.Animate(GetCamPos(), GetCamRotate(), GetCamFOV() * 1.2f, 5, 3, 5);
    camera.Place(GetCamPos(), GetCamRotate(), GetCamFOV() * 1.5f);
    camera.Fov(15.3f, 5);
}

void BeginPrologue() {
    eStageType type = StageType();
    if (type == eStageType::RealTimeRaid) SoundMgr::PlayBGM("gorzan_1");
    if (type == eStageType::BattleArena) SoundMgr::PlayBGM("BArena");
    if (type == eStageType::Raid || type == eStageType::RealTimeRaid) StartOpening();
    if (IsMatch()) LookAtMatch();
    // Idle has to be set first, because ProcChangeState sets Exit. In the endless dungeon the
    // state doesn't change yet, so the next update finds Idle and calls SummonFloor.
    m_eStep = eStep::Idle;
    if (type != eStageType::EndlessDungeon) return ProcChangeState(eState::MeetEnemy);
    EndlessDungeon::ActiveObject(eObjectAniType::Attack);
    SoundMgr::PlayUIEffectSound("EndSummon_1");
}

// The floor's summoner has struck the ground.
void SummonFloor() {
    bool bBoss = m_Stage->tbl->bossType == eBossType::Boss;
    SoundMgr::PlayUIEffectSound(bBoss ? "EndSummon_3" : "EndSummon_2");
    m_fStepDelay = Clock::Time();
    ProcChangeState(eState::MeetEnemy);
}

}

namespace Stage {

void CastAreaBuff() {
    // The caller must have a stage with its table. A code without a skill row means that there is
    // no buff.
    Row<CSkillData> skill = SkillTbl::GetData(m_Stage->tbl->areaBuffCode);
    if (!skill) return;
    // With type 1, allies who share the stage's attribute go without the buff. With another value
    // all who live and can fight get it. Each ally is both caster and target.
    bool bSparesOwn = m_Stage->tbl->nBuffApplyType == 1;
    for (const Ref<CUnit>& ally : List(UnitMgr::Allies())) {
        if (!IsLive(ally) || !ally->CanBattle()) continue;
        if (!bSparesOwn || ally->m_UnitInfo->attribute != m_Stage->tbl->attribute)
            CUnit::ProcSendActSkillHit(ally, ally, NoSlot, skill);
    }
}

void Update_Explore() {
    // The state may be left while the party still counts as walking. If the flag stayed set, it
    // would hold back the first question when exploring starts again.
    if (m_eStep == eStep::Exit) m_bExplore = false;
    // ProcLeaveState returns true after it has switched the state, and the new state takes its
    // first step at the next update.
    if (!m_Stage || !m_Stage->tbl || ProcLeaveState()) return;
    m_eStep == eStep::Enter ? BeginExploring() : ExploreOn();
}

void Update_Prologue() {
    if (!m_Stage || !m_Stage->tbl || ProcLeaveState()) return;
    m_eStep == eStep::Enter ? BeginPrologue() : SummonFloor();
}

void RecvExploreEventRes(const EXPLORE_EVENT_RES_S_TO_C& recv) {
    // An answer that nobody waits for is dropped whole, so a gain isn't booked twice.
    if (!std::exchange(m_bWaitRecvStartExploreRes, false)) return;
    auto event = static_cast<eExploreEvent>(int(recv.nResult));
    if (!IsRefusal(event)) TakePlayersNumbers(recv, event);
    // From here on the answer is about the walk. It no longer matters if the stage is gone,
    // another state is running or this one is already being left.
    if (!m_Stage || !m_Stage->tbl || m_eState != eState::Explore || m_eStep == eStep::Exit) return;
    m_eExploreEvent = event;
    // The state stays Explore after a refusal, so the walk can go on when the player has dealt
    // with it.
    if (IsRefusal(event)) return Halt();
    TakeStagesNumbers(recv);
    if (event == eExploreEvent::StageClear) {
        ProcChangeState(eState::End);
        // No reply is named here, so Update_Answer counts the ten seconds for leaving on the
        // battlefield alone and then gives up the stage.
        Await(eAnswer::WayOut);
    } else if (!MeetSomebody()) {
        ShowFind(recv);
    }
    m_bExplore = true;
    // Must stand before WalkOn, which makes the distance 10. After that the buff of the area would
    // no longer be cast.
    if (m_fCurExploreDist == 0) CastAreaBuff();
    if (IsWalkedThrough(StageType())) WalkOn();
}

void ShowBattleMsg() {
    switch (m_eExploreEvent) {
    case Mob_0:
    case Mob_1:
    case Mob_2:
    case Mob_3:
    case Arena:
    case GuildWar: return Show(BattleMsg::eType::MeetEnemy);
    case eExploreEvent::Boss:
    case Wanted:
    case Raid: return Show(BattleMsg::eType::MeetBoss);
    case RandomBoss: return Show(BattleMsg::eType::MeetRandomBoss);
    default: return;
    }
}

void ProcMissionClear() {
    m_Stage->SetCurProcCnt(0);
    // An area is open exactly when one of its stages is, so an area without stages becomes locked.
    // All areas are worked out before the one save.
    for (const Shared<CArea>& area : User::aArea)
        area->bUnlock =
            std::ranges::any_of(area->aStage, [](const Shared<CStage>& stage) { return stage->bUnlock; });
    DB::Save_Area();
}

}
