/*
 * Leads from a chosen stage through the party window into the battle. SendExplorerInfoReq asks the
 * server first, and its answer brings the friend list up to date and opens the window in the state
 * that fits the stage's type. EnterBattle later goes by that state to find the way in, and
 * EnterStage turns back when a bag is full. Repeating takes the same way after a countdown, with
 * User::bAutoReplay telling that it is on.
 */
#include "battle/Stage.h"
#include "battle/stage/Requests.h"
#include "battle/stage/Speed.h"
#include "core/Game.h"
#include "core/debug/CpDebug.h"
#include "data/tables/ItemTbl.h"
#include "modes/BattleRecord.h"
#include "modes/WantedSys.h"
#include "net/Ask.h"
#include "net/protocol/NetResult.h"
#include "party/CpUI_Party.h"
#include "party/EditParty.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "quests/Tutorial.h"
#include "scenes/CpUI_Loading.h"
#include "ui/Countdown.h"
#include "ui/MsgBox.h"
#include "ui/Remembers.h"
#include "ui/commands/Commands.h"

// From the choice of a stage through the party window into the battle, and there again by itself.

namespace {

using eState = CpUI_Party::eState;

const Remembers remembers{User::CurArea, Stage::m_Stage, Party::m_nCurrentStageIndex,
                          Party::m_BattleRoomSerial};

struct Entry {
    eStageType type;
    eState state;
};
constexpr Entry Entries[] = {
    {eStageType::Normal, eState::SelectFriend},
    {eStageType::Labyrinth, eState::EnterLabyrinth},
    {eStageType::Raid, eState::EnterRaid},
    {eStageType::Wanted, eState::EnterWanted},
    {eStageType::TrialTower, eState::EnterTrialTower},
    {eStageType::GuildRaid, eState::EnterGuildRaid},
    {eStageType::Tutorial, eState::SelectFriend},
    {eStageType::GuildWar, eState::SelectFriend},
    {eStageType::HallOfHeroes, eState::EnterHallOfHeroes},
    {eStageType::EndlessDungeon, eState::SelectFriend},
    {eStageType::EventDungeon, eState::EnterEventDungeon},
    {eStageType::DefenseDungeon, eState::EnterDefenseDungeon},
    {eStageType::RealTimeRaid, eState::EnterRealTimeRaid},
};

void OpenForStage() {
    if (Stage::StageType() == eStageType::BattleArena)
        return CpDebug::Log("Next Stage Is BattleArena - Call by DC");
    // A type that has no entry opens no window.
    auto entry = std::ranges::find(Entries, Stage::StageType(), &Entry::type);
    if (entry != std::end(Entries)) Party::OpenForBattleReady(int(entry->state));
}

// Bags. The first full one is told.

struct Bag {
    // A function and no number, so the room is counted afresh at each check although the bags are
    // constants.
    int (*free)();
    std::string_view strFull;
};
constexpr Bag Items{User::GetEmptyItemSlotCnt, "STR_MESSAGE_27_30"},
    Units{User::GetEmptyUnitSlotCnt, "STR_MESSAGE_27_12"}, Cards{User::GetEmptySlotCnt, "STR_MESSAGE_27_31"},
    Pieces{User::GetEmptyPieceSlotCnt, "STR_PIECE_03"};

// The order of the list matters: when items and cards are both full, {Items, Cards} tells only of
// the items. Empty text means that there is room everywhere.
std::string_view FullOf(std::initializer_list<Bag> bags) {
    auto full = std::ranges::find_if(bags, [](const Bag& bag) { return bag.free() <= 0; });
    return full == bags.end() ? "" : full->strFull;
}

// Etc and Essence are let through without any check, while a piece needs room in two bags.
std::string_view FullFor(const CItemData& item) {
    switch (item.itemType) {
    case eItemType::Etc:
    case eItemType::Essence: return "";
    case eItemType::Card: return FullOf({Cards});
    case eItemType::Piece: return FullOf({Items, Pieces});
    default: return FullOf({Items});
    }
}

// Again by itself

Task ReEnterBattle() {
    co_await Countdown(3); // the player can still stop it
    // The handle is emptied before the repeat, so a StopReEnter on the way gets an empty one and
    // not that of this very task.
    Party::m_ReEnter = {};
    Party::RepeatBattle();
}

}

namespace Party {

void SendExplorerInfoReq(int wStageIdx) {
    // While the window for this answer is up, a second request isn't sent.
    if (CpUI_Connecting::IsFor(MessageOf<EXPLORER_INFO_RES_S_TO_C>())) return;
    EXPLORER_INFO_REQ_C_TO_S req;
    req.wStageIdx = static_cast<std::uint16_t>(wStageIdx);
    Net::Ask(req);
}

void RecvExplorerInfoRes(const EXPLORER_INFO_RES_S_TO_C& recv) {
    if (!Net::IsAwaited()) return;
    CpUI_Loading::Show(false);
    Connecting::Show(false);
    using enum eTutorial_1;
    Tutorial::StartTutorialAfter(Random_Boss_0, Random_Boss_3, Random_Boss_6);
    if (recv.nResult != NET_RESULT::RES_SUCCESS) {
        bool bRoom = recv.nResult == NET_RESULT::RES_HAVE_BATTLE_ROOM_ALREADY;
        // In a battle the button of the box leads to the lobby; elsewhere it only closes the box.
        // Either way the friend list stays as it was and no party window opens.
        bool bInBattle = UIMgr::CurUIState() == eUI::Battle;
        return MsgBox::Open(eMsgBoxType::OneButton, KW::Get(bRoom ? "STR_MESSAGE_68" : "STR_REFUSED"),
                            "default", bInBattle ? eCmd::ToLobby : eCmd::CloseMsgBox);
    }
    m_FriendList = User::FriendList;
    OpenForStage();
}

void EnterBattle() {
    // When leaving is refused, nothing is entered.
    if (!ProcLeaveUI(true)) return;
    switch (CpUI_Party::UIState) {
    case eState::SelectFriend:
    case eState::EnterTrialTower:
    case eState::EnterHallOfHeroes:
    case eState::EnterLabyrinth:
    case eState::EnterGuildRaid:
    case eState::EnterDefenseDungeon:
    case eState::EnterRealTimeRaid:
    case eState::EnterEventDungeon: return EnterStage(m_nCurrentStageIndex);
    case eState::EnterWanted: return WantedSys::EnterWanted();
    case eState::EnterRaid: return Cmd_EnterRaid("Area00010");
    case eState::EnterEndlessDungeon: return Stage::EnterEndlessDungeon(1);
    // States for editing, selling and the like have no battle behind them.
    default: return;
    }
}

void RepeatBattle() {
    User::bAutoReplay = true;
    EnterBattle();
    // EnterBattle doesn't say whether it got through, so the request itself is looked for. After a
    // full bag, for example, none is on its way, and the replay ends instead of waiting for a
    // battle that won't come.
    if (!Net::IsOnItsWay(LINE::GAME, MessageOf<ENTER_STAGE_RES_S_TO_C>())) Stage::SetAutoReplayFalse();
    UpdateUI();
}

void EnterStage(int nIndex) {
    if (!CheckInvenForEnterStage()) return;
    // The Hall of Heroes is joined by the serial of its room, any other stage by its index, where
    // a negative one counts as 0.
    if (Stage::StageType() == eStageType::HallOfHeroes)
        BattleRecord::SendJoinBattleReq(m_BattleRoomSerial);
    else
        Stage::SendEnterStage(std::max(nIndex, 0));
}

bool CheckInvenForEnterStage() {
    // All four bags need a free place, whatever the stage may give.
    std::string_view strFull = FullOf({Items, Units, Cards, Pieces});
    if (strFull.empty()) return true;
    // A box that is already open isn't replaced, but entry is refused and the replay ends all the
    // same.
    if (!MsgBox::bShow()) MsgBox::Notice(KW::Get(strFull));
    Stage::SetAutoReplayFalse();
    return false;
}

// Behind an open box the reward may be taken all the same.
bool CheckInvenForStageMaxReward(Row<CStageData> tbl) {
    if (!tbl) return false;
    std::string_view strFull;
    // Maxlv_Code is looked up among units or among items, depending on the kind. A code that isn't
    // found gives false without a message.
    if (tbl->nMaxlv_Kind == eRewardType::Unit) {
        if (!UnitTbl::GetData(tbl->Maxlv_Code)) return false;
        strFull = FullOf({Units});
    } else {
        Row<CItemData> item = ItemTbl::GetData(tbl->Maxlv_Code);
        if (!item) return false;
        strFull = FullFor(*item);
    }
    if (strFull.empty() || MsgBox::bShow()) return true;
    MsgBox::Notice(KW::Get(strFull));
    return false;
}

void StartReEnter() {
    // A countdown that still runs is stopped first, so that two never lead into the same battle.
    m_ReEnter.Stop();
    User::bAutoReplay = true;
    if (!CpUI_Party::m_This) return;
    // Runs on Game::m_Lasting and not on the window.
    m_ReEnter = Game::m_Lasting->Start(ReEnterBattle());
    CpUI_Party::m_This->UpdateUI(); // where nothing is repeated, it stops this
}

bool CanReEnter() {
    constexpr eState again[] = {eState::EnterEndlessDungeon, eState::EnterLabyrinth,
                                eState::EnterEventDungeon};
    return std::ranges::find(again, CpUI_Party::UIState) != std::end(again);
}

void StopReEnter() {
    // In the states of CanReEnter only the countdown stops and the replay stays switched on; in
    // all others it is switched off, too.
    if (!CanReEnter()) User::bAutoReplay = false;
    // m_ReEnter is already empty when Stop runs, so a call that comes back here meanwhile finds
    // nothing left to stop.
    std::exchange(m_ReEnter, {}).Stop();
}

}
