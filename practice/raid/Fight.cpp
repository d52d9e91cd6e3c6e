/*
 * Fights a raid with the game's own battle code and tells the player what happens. Begin sets up
 * stage, units and master, Advance moves them on by a frame, and End clears them away. Each unit
 * is played either here or by the player's phone. News of the battle here goes through
 * ClientBattleSys::m_Tell to TellPlayer; what the phone does comes in as requests, which are
 * carried out or judged if the unit is the phone's. The state lies in the game's own globals, so
 * there is one fight at a time.
 */
#include "practice/raid/Fight.h"

#include "battle/ClientBattleSys.h"
#include "battle/presentation/CpBullet.h"
#include "battle/stage/Director.h"
#include "battle/stage/Flow.h"
#include "battle/stage/Opening.h"
#include "battle/units/SendAction.h"
#include "battle/units/UnitMgr.h"
#include "core/Game.h"
#include "modes/RealTimeRaid.h"
#include "net/Net.h"
#include "platform/app/Frame.h"
#include "platform/tasks/Clock.h"
#include "player/User.h"
#include "practice/Answers.h"
#include "practice/Enter.h"
#include "practice/Server.h"
#include "ui/UIMgr.h"

namespace {

float begin = 0; // game time

// What the player hears

// Of what units do: the request, without who has sent it.
template <class News, class Request> News ToNews(const Request& req) {
    // Compares sizes alone. That the fields after PlayerRequest stand in the same order as those
    // of the news has to be kept by whoever changes either.
    static_assert(sizeof(Request) == sizeof(PlayerRequest) + sizeof(News));
    News news;
    std::memcpy(&news, reinterpret_cast<const char*>(&req) + sizeof(PlayerRequest), sizeof news);
    return news;
}
// False when the news is of another kind, so that TellPlayer goes on to the next.
template <class News, class Request> bool TellAction(const PACKET& news) {
    if (news.What() != MessageOf<Request>()) return false;
    auto res = ToNews<News>(news.As<Request>());
    res.nIndunIdx = RealTimeRaid::m_nIndunIdx;
    Server::Tell(res);
    return true;
}

// Of what it comes to. All phones agree on who still stands.
void Complete(DMG_INFO& hit, int actor) {
    // The health comes from the units as they stand here, after the hit. For a unit that is gone,
    // the hit keeps the number it had.
    if (Ref<CUnit> unit = GetActor(hit.byTargetIdx)) hit.nTargetHP = unit->m_nCurHealth;
    if (Ref<CUnit> unit = GetActor(actor)) hit.nActorHP = unit->m_nCurHealth;
}
void Complete(ACT_ATTACK_HIT_RES_S_TO_C& res) { Complete(res.DmgInfo, res.byActorIdx); }
void Complete(ACT_SKILL_HIT_RES_S_TO_C& res) { Complete(res.DmgInfo, res.byActorIdx); }
void Complete(ACT_SKILL_HIT_LIST_RES_S_TO_C& res) {
    for (DMG_INFO& hit : res.aDmgInfo) Complete(hit, res.byActorIdx);
}
// The phone gets the time a thousandfold: 1.5 here is 1500 there.
void Complete(ACT_BUFF_ADD_RES_S_TO_C& res) { res.fTime = 1000 * res.fTime; }
void Complete(ACT_BUFF_REMOVE_RES_S_TO_C&) {}

// Fills in a copy, as the news itself is const. Which Complete is called depends on the type, so
// another kind of result needs one of its own.
template <class Result> bool TellResult(const PACKET& news) {
    if (news.What() != MessageOf<Result>()) return false;
    auto res = news.As<Result>();
    Complete(res);
    Server::Tell(res);
    return true;
}

// Stops at the first kind that fits. News of a kind not listed here doesn't reach the player.
void TellPlayer(const PACKET& news) {
    TellAction<ACT_MOVE_RES_S_TO_C, ACT_MOVE_REQ_C_TO_S>(news) ||
        TellAction<ACT_ACTION_RES_S_TO_C, ACT_ACTION_REQ_C_TO_S>(news) ||
        TellAction<ACT_FIRE_BULLET_RES_S_TO_C, ACT_FIRE_BULLET_REQ_C_TO_S>(news) ||
        TellResult<ACT_ATTACK_HIT_RES_S_TO_C>(news) || TellResult<ACT_SKILL_HIT_RES_S_TO_C>(news) ||
        TellResult<ACT_SKILL_HIT_LIST_RES_S_TO_C>(news) || TellResult<ACT_BUFF_ADD_RES_S_TO_C>(news) ||
        TellResult<ACT_BUFF_REMOVE_RES_S_TO_C>(news);
}

// Who plays whom

// The game's rule says whom the player's phone plays.
void ShareUnits() {
    // The rule marks the phone's units with m_bAI, and the next line turns that round: a unit
    // marked true gets false for both flags, and the phone plays it; one marked false is played
    // and reported here. The rule must be asked anew before each turn, or a second turn would undo
    // the first.
    RealTimeRaid::UpdateAISet(true);
    for (const Ref<CUnit>& unit : UnitMgr::Units()) unit->m_bAI = unit->m_bSendPacket = !unit->m_bAI;
}

// The phone speaks for living units that aren't played here, and for the room of this fight.
// Requests that come late from an earlier room fall away.
bool IsPlayersUnit(int room, int actor) {
    Ref<CUnit> unit = GetActor(actor);
    return room == RealTimeRaid::m_nIndunIdx && IsLive(unit) && !unit->m_bSendPacket;
}

template <class Request> void Judge(const Request& req) {
    if (IsPlayersUnit(req.nIndunIdx, req.byActorIdx)) ClientBattleSys::Judge(req);
}

}

void Fight::Begin(Row<CStageData> stage, int room, const Members& members,
                  const INDUN_MASTER_INFO_RES_S_TO_C& master) {
    if (Game::m_Lasting) throw std::logic_error("a raid is fought by a server that is a program of its own");
    // Clears what an earlier raid has left, before the new room and units are set.
    End();
    EnterAsPlayer();
    User::bAutoSkill = true;
    if (UIMgr::CurUIState() != eUI::Battle) UIMgr::Show(eUI::Battle); // in the lobby no action ends
    Stage::m_Stage = Shared<CStage>::Make();
    Stage::m_Stage->tbl = stage;
    Stage::m_Stage->code = stage->Code;
    Stage::m_Stage->m_Data.wCurProcCnt = stage->nStepCnt;
    Stage::m_nMobIdx = 0;
    RealTimeRaid::m_nIndunIdx = room;
    RealTimeRaid::m_aMember = {members.begin(), members.end()};
    Stage::ProcCreateRealRaidTeam();
    Stage::ProcCreateEnemy();

    // Everybody has seen the opening.
    RealTimeRaid::m_bBattleStart = true;
    Stage::StartOpening();
    Stage::ProcSkipOpening_Raid();
    Stage::Update_MeetEnemy_Opening();
    // After the units are made, since ShareUnits goes through those that are there.
    SetMaster(master);

    // Set this late so that nothing of the preparations is told, and before Update_Battle so that
    // its first step is.
    ClientBattleSys::m_Tell = TellPlayer;
    Stage::m_eState = Stage::eState::Battle;
    Stage::m_eStep = eStep::Enter;
    Stage::Update_Battle();
    // Last, so that Seconds doesn't count the preparations.
    begin = Clock::Time();
}

bool Fight::Advance(float seconds) {
    constexpr float Longest = 0.1f; // of a frame that anything is made for
    ClientBattleSys::Update();
    UnitMgr::Update();
    // After a delay of 0.25 seconds the battle moves on by 0.1: it falls behind rather than
    // leaping.
    Frame::AdvanceUnseen(std::min(seconds, Longest));
    return !Stage::CheckUnitCondition();
}

float Fight::Seconds() { return Clock::Time() - begin; }

void Fight::End() {
    // First, so that clearing bullets and units tells the player nothing. End may be called with
    // no fight going on, as Begin does.
    ClientBattleSys::m_Tell = nullptr;
    RealTimeRaid::m_nIndunIdx = RealTimeRaid::NoRoom;
    CpBullet::ClearAll();
    UnitMgr::ClearAll();
    Net::Clear(LINE::GAME); // nobody waits for what units report
}

void Fight::SetMaster(const INDUN_MASTER_INFO_RES_S_TO_C& master) {
    // The new master must be known before the units are shared out by the rule.
    RealTimeRaid::RecvMasterInfo(master);
    ShareUnits();
}

static const Answers answers{
    [](const ACT_MOVE_REQ_C_TO_S& req) {
        // The request becomes the news that a phone would get of somebody else's move, and the
        // game's own receiver carries it out.
        if (IsPlayersUnit(req.nIndunIdx, req.byUnitIdx))
            RealTimeRaid::RecvActMoveToPosRes(ToNews<ACT_MOVE_RES_S_TO_C>(req));
    },
    [](const ACT_ACTION_REQ_C_TO_S& req) {
        if (IsPlayersUnit(req.nIndunIdx, req.byActorIdx))
            RealTimeRaid::RecvActActionRes(ToNews<ACT_ACTION_RES_S_TO_C>(req));
    },
    [](const ACT_FIRE_BULLET_REQ_C_TO_S&) {}, // its hits are what matters
    [](const ACT_ATTACK_HIT_REQ_C_TO_S& req) { Judge(req); },
    [](const ACT_SKILL_HIT_REQ_C_TO_S& req) { Judge(req); },
    [](const ACT_SKILL_HIT_LIST_REQ_C_TO_S& req) { Judge(req); },
    [](const ACT_BUFF_EFFECT_REQ_C_TO_S& req) { Judge(req); },
    [](const ACT_BUFF_REMOVE_REQ_C_TO_S& req) { Judge(req); },
};
