/*
 * Sends the player's requests about boss rooms and takes the server's answers into the windows and
 * the battle. A button asks for the list or for one room, and the answer fills
 * User::BattleRoomList or m_BattleRecordInfo before a window opens. GoToRoom reads its room from
 * m_BattleRecordInfo, so the room has to be stored there first. Several handlers ask
 * Net::IsAwaited: an answer that nobody waits for may still bring stored rooms up to date, but
 * they then leave the player where he is.
 */
#include "modes/BattleRecord.h"

#include "battle/BattleMsg.h"
#include "battle/RewardSys.h"
#include "battle/stage/Flow.h"
#include "battle/stage/Replies.h"
#include "battle/stage/Speed.h"
#include "battle/stage/Stamina.h"
#include "battle/units/CUnit.h"
#include "battle/units/UnitMgr.h"
#include "core/Game.h"
#include "core/debug/CpDebug.h"
#include "modes/BRMsg.h"
#include "modes/CpUI_HallOfHeroes.h"
#include "modes/CpUI_HallOfHeroes_Reward.h"
#include "modes/CpUI_HallOfHeroes_Summon.h"
#include "modes/ModeEntry.h"
#include "net/Ask.h"
#include "net/protocol/NetResult.h"
#include "party/Party.h"
#include "platform/tasks/Clock.h"
#include "player/Possessions.h"
#include "player/Replies.h"
#include "player/User.h"
#include "scenes/SceneMgr.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

// The rooms in which summoned bosses are fought. What leads to one, summoning, stands in SummonHero.cpp.

namespace {

using namespace BattleRecord;
using enum NET_RESULT;
using eUIState = CpUI_HallOfHeroes::eUIState;

// Goes by the state from the server alone; RemainingTime also looks at the clock.
bool IsOpen(const BATTLE_ROOM_DATA& room) { return room.byState == static_cast<int>(eBRState::Battle); }

// The first room that passes the test, or null. The test sees the plain data, not the shared
// object around it.
template <class Test> Shared<CBattleRoomData> FindRoom(const Test& isIt) {
    auto room = std::ranges::find_if(User::BattleRoomList,
                                     [&](const auto& each) { return isIt(each->m_BattleRoomData); });
    return room == User::BattleRoomList.end() ? nullptr : *room;
}
Shared<CBattleRoomData> RoomOf(std::int64_t Serial) {
    return FindRoom([=](const BATTLE_ROOM_DATA& room) { return room.RoomSerial == Serial; });
}

void AskForRoom(std::int64_t Serial, const Text<14>& szOwnerName = {}) {
    BATTLE_ROOM_INFO_REQ_C_TO_S req;
    req.RoomSerial = Serial;
    req.szOwnerName = szOwnerName;
    Net::Ask(req);
}

constexpr int ForTheList = 1;
// Raised by AskForRooms, and lowered by the first page of the answer or by a refusal.
bool m_bNewList = false; // the old one is shown until the first page of it comes

void AskForRooms() {
    m_bNewList = true;
    BATTLE_ROOM_REQ_C_TO_S req;
    req.byType = ForTheList;
    Net::Ask(req);
}

// Replaces the whole list, so fighters of the room shown before do not linger.
void TakeFighters(std::span<const BATTLE_RECORD_INFO> fighters) {
    m_BattleRecordInfo.m_aBRInfo.clear();
    for (const BATTLE_RECORD_INFO& fighter : fighters)
        m_BattleRecordInfo.m_aBRInfo.push_back({fighter, UnitTbl::GetData(fighter.wUnitIdx)});
}

void GoToRoom() {
    const BATTLE_ROOM_DATA& room = m_BattleRecordInfo.m_BRData;
    Row<CStageData> stage = StageTbl::GetData(room.wStageIdx);
    // A room whose stage is not in the table leads nowhere, and Party keeps its old serial.
    if (!stage) return;
    Party::m_BattleRoomSerial = room.RoomSerial;
    ModeEntry::Choose(eStageType::HallOfHeroes, ModeEntry::NewStage(stage), stage->wIdx);
}

// Until the box is closed, in whatever way.
Task StandStill(Ref<MsgBox> box) {
    // The loop below waits frame by frame. It ends when the box is gone or when another one has
    // taken its place in m_This.
    Clock::SetScale(0);
    while (box && box == MsgBox::m_This) co_await NextFrame();
    Stage::ApplyGameSpeed();
}
Task standStill;

// Somebody else has felled the boss, or the time is over.
void EndRunningBattle() {
    MsgBox::Open(eMsgBoxType::OneButton, KW::Get("STR_MESSAGE_27_34"), "default", eCmd::Opt_ToArea);
    // An older wait would find its own box replaced and give the battle its speed back under the
    // new box, so it is stopped first.
    standStill.Stop();
    standStill = Game::m_Lasting->Start(StandStill(MsgBox::m_This));
}

// A reward brings up to two of a kind.
struct Bag {
    // Counts the free places of one kind; strFull is the key of the notice for too few of them.
    int (*free)();
    std::string_view strFull;
};
constexpr int PlacesForReward = 2;
// Looked through from the top: if several bags are full, the player is told of the first one only.
constexpr Bag bags[] = {{User::GetEmptyUnitSlotCnt, "HT_STORE_12_3"},
                        {User::GetEmptyItemSlotCnt, "HT_STORE_12_1"},
                        {User::GetEmptySlotCnt, "HT_STORE_12_2"}};

void AskForReward(int nRow, bool bAdditional) {
    Shared<CBattleRoomData> room = CpUI_HallOfHeroes::RoomAt(nRow);
    if (!room) return;
    // One free place is too few and two are enough, whatever the reward turns out to be. Nothing
    // is sent while a bag is full.
    auto full = std::ranges::find_if(bags, [](const Bag& bag) { return bag.free() < PlacesForReward; });
    if (full != std::end(bags)) return MsgBox::Notice(KW::Get(full->strFull));
    BATTLE_RECORD_REWARD_REQ_C_TO_S req;
    req.RoomSerial = room->m_BattleRoomData.RoomSerial;
    req.byAdditionalReward = bAdditional;
    Net::SendOnce(req);
}

}

namespace BattleRecord {

// Summoning has a window of its own, so at most one of the two is open for a state. Hiding closes
// both, lets go of the chosen hero stone and leaves m_UIState as it was.
void Show(bool bShow, int nState) {
    auto state = static_cast<eUIState>(nState);
    if (!bShow) {
        m_CurSelectedHeroStone = nullptr;
        CpUI_HallOfHeroes_Reward::Show(false);
    }
    if (bShow) CpUI_HallOfHeroes::m_UIState = state;
    CpUI_HallOfHeroes::Show(bShow && state != eUIState::Summon, state);
    CpUI_HallOfHeroes_Summon::Show(bShow && state == eUIState::Summon);
}

void UpdateUI() {
    // Showing the window again in its present state is what redraws it.
    if (CpUI_HallOfHeroes::IsShow()) CpUI_HallOfHeroes::Show(true, CpUI_HallOfHeroes::m_UIState);
    if (CpUI_HallOfHeroes_Summon::IsShow()) CpUI_HallOfHeroes_Summon::UpdateUI();
}

void ProcOpenBattleRecord() {
    if (SceneMgr::CurScene() != eScene::Battle) return AskForRooms();
    // In a battle without a room, or in a room that the list does not hold, nothing is asked.
    if (Shared<CBattleRoomData> room = Stage::m_RoomSerial != 0 ? RoomOf(Stage::m_RoomSerial) : nullptr)
        AskForRoom(room->m_BattleRoomData.RoomSerial, room->m_BattleRoomData.szCreater);
}

// Closed rooms of the player can still stand in the list, so his name alone is not enough.
Shared<CBattleRoomData> FindOwnRoom() {
    return FindRoom(
        [](const BATTLE_ROOM_DATA& room) { return room.szCreater == User::data.chName && IsOpen(room); });
}

std::int64_t RemainingTime(const BATTLE_ROOM_DATA& room) {
    constexpr std::int64_t OpenFor = 3 * 3600;
    if (!IsOpen(room)) return 0;
    // The time since the room was made counts as negative: after one hour, -3600 + 10800 leaves
    // 7200 seconds. After three hours the result stays at 0, even if the state still says that the
    // battle goes on.
    return std::max<std::int64_t>(User::SecondsBetween(User::ServerTime(), room.tCreate) + OpenFor, 0);
}

void TakeRoom(const BATTLE_ROOM_DATA& news) {
    // The list and the page hold separate copies, so each is compared by serial. The shared object
    // stays the same and only its data is replaced, so whoever holds it sees the news.
    if (Shared<CBattleRoomData> room = RoomOf(news.RoomSerial)) room->m_BattleRoomData = news;
    if (m_BattleRecordInfo.m_BRData.RoomSerial == news.RoomSerial) m_BattleRecordInfo.m_BRData = news;
}

void SendJoinBattleReq(std::int64_t RoomSerial) {
    ENTER_BATTLE_ROOM_REQ_C_TO_S req;
    req.RoomSerial = RoomSerial;
    // If the request does not go out, no entry begins and no answer is awaited.
    if (!Net::SendOnce(req)) return;
    Party::BeginEntry();
    Stage::Await(Stage::eAnswer::Fight, MessageOf<ENTER_BATTLE_ROOM_RES_S_TO_C>());
}

void AddBattleRecordDamage(int nEnemyIndex, int nDamage) {
    Ref<CUnit> enemy = UnitMgr::GetEnemy(static_cast<ePartyPos>(nEnemyIndex));
    // Blows against a fallen boss do not count. The last blow therefore counts only if it is
    // reported before his health is taken off. If no enemy is found at that place, the damage is
    // still added.
    if (enemy && enemy->m_nCurHealth <= 0) return;
    if (m_BattleRecordInfo.m_aBRInfo.empty()) return CpDebug::Log(" (AddBattleRecordDamage)");
    m_nAccumDmg = SumOf<int>(m_nAccumDmg, nDamage);
}

// Replies

void RecvRooms(const BATTLE_ROOM_RES_S_TO_C& recv) {
    if (recv.nResult != 0) {
        // The flag is down once the first page has come, so a refusal after that passes without a
        // word.
        if (!std::exchange(m_bNewList, false)) return; // nobody waits for it
        if (Net::IsAwaited()) Connecting::Show(false);
        return MsgBox::Notice(KW::Get("STR_REFUSED"));
    }
    bool bAskedFor = recv.byType == ForTheList; // by the player, who waits for it
    // Only the first page empties the list. With two pages, the first clears and fills it and the
    // second adds to it; rooms of another type are added without clearing anything.
    if (bAskedFor && std::exchange(m_bNewList, false)) User::BattleRoomList.clear();
    User::RecvBattleRoomInfo(recv);
    // Earlier pages are only stored. The last one redraws an open window, or opens the screen if
    // the player still waits for it.
    if (recv.byEnd != 1) return;
    if (!bAskedFor || !Net::IsAwaited()) return UpdateUI();
    Connecting::Show(false);
    UIMgr::Show(eUI::BattleRecord);
}

void RecvCreateBattleRoomRes(const CREATE_BATTLE_ROOM_RES_S_TO_C& recv) {
    // The room is kept even if nobody waits. The steps after the check go in order: GoToRoom reads
    // m_BRData, which must be filled by then.
    User::KeepBattleRoom(recv.RoomData);
    if (!Net::IsAwaited()) return UpdateUI();
    m_BattleRecordInfo.m_BRData = recv.RoomData;
    TakeFighters(Valid(recv.aBattleRecord, recv.byCnt));
    Stage::TakeBattleRoom(recv.RoomData.RoomSerial);
    GoToRoom();
}

void RecvEnterBattleRoomRes(const ENTER_BATTLE_ROOM_RES_S_TO_C& recv) {
    auto result = static_cast<NET_RESULT>(int(recv.nResult));
    if (result == RES_SUCCESS) return Stage::RecvEnterBattleRoomRes(recv);
    // The stage has to learn of the refusal even if the player no longer waits; only the notices
    // below depend on that.
    Stage::TakeRefusal();
    if (!Net::IsAwaited()) return;
    // The room he tried to enter. If its stage is unknown, a lack of stamina ends in the lobby
    // like the other refusals.
    Row<CStageData> stage = StageTbl::GetData(m_BattleRecordInfo.m_BRData.wStageIdx);
    if (result == RES_INVALID_BATTLE_ROOM)
        MsgBox::Notice(KW::Get("STR_MESSAGE_27_34"));
    else if ((result == RES_NEED_MORE_SP || result == RES_NEED_MORE_AP) && stage)
        Stage::OfferStaminaFor(*stage);
    else
        Cmd_ToLobby();
}

void RecvBattleRoomMsgRes(const BATTLE_ROOM_MSG_RES_S_TO_C& recv) {
    CpDebug::Log("RecvBattleRoomMsgRes");
    BRMsg::RecvBattleRoomMsg(recv);
}

void RecvBRUserDataRes(const BATTLE_ROOM_UPDATE_RES_S_TO_C& recv) {
    std::int64_t Serial = recv.RoomData.RoomSerial;
    TakeRoom(recv.RoomData);
    BattleRecord::UpdateUI();
    // Only the battle in this very room is stopped; news of other rooms merely changes the
    // windows.
    bool bFightsThere = SceneMgr::CurScene() == eScene::Battle && Stage::m_BattleRoom &&
                        Stage::m_BattleRoom->m_BattleRoomData.RoomSerial == Serial;
    if (bFightsThere && recv.byOwner == 0) EndRunningBattle();
}

void RecvBRInfoRes(const BATTLE_ROOM_INFO_RES_S_TO_C& recv) {
    if (!Net::IsAwaited()) return;
    m_BattleRecordInfo.m_BRData = recv.BRData;
    TakeRoom(recv.BRData);
    // The server sends one array for each property; here they become one record for each place in
    // the boss's party.
    for (int i = 0; i < std::ssize(m_BattleRecordInfo.m_aMobGenInfo); ++i)
        m_BattleRecordInfo.m_aMobGenInfo[i] = {.m_byLv = recv.aLv[i],
                                               .m_wIdx = recv.aIdx[i],
                                               .m_nHp = recv.aHp[i],
                                               .m_nHp_Max = recv.aHp_Max[i],
                                               .m_byLeader = recv.aLeader[i]};
    TakeFighters(Valid(recv.aBRInfo, recv.byCnt));
    // Asked before UIMgr::Show, which can change the page. On a refresh the room is already in
    // sight, and the last argument is false.
    bool bSeesRoom = CpUI_HallOfHeroes::IsShow() && CpUI_HallOfHeroes::m_UIState == eUIState::Info;
    UIMgr::Show(eUI::BattleRecord, eUIState::Info, !bSeesRoom);
}

void RecvBattleRecordRewardRes(const BATTLE_RECORD_REWARD_RES_S_TO_C& recv) {
    RewardSys::Take(recv.aReward);
    UpdateUI();
}

void RecvBattleRecordAllRewardRes(const BATTLE_RECORD_ALL_REWARD_RES_S_TO_C&) {
    CpDebug::Log("RecvBattleRecordAllRewardRes");
}

}

// Buttons

void Cmd_BR_OpenBattleRecord(int) {
    if (!Stage::TellIfClosed(eStageType::HallOfHeroes)) ProcOpenBattleRecord();
}
void Cmd_BR_RefreshBattleRecord() {
    // The page in sight decides: a room is asked for again by its serial, otherwise the whole list
    // is.
    if (CpUI_HallOfHeroes::m_UIState == eUIState::Info)
        AskForRoom(m_BattleRecordInfo.m_BRData.RoomSerial);
    else
        AskForRooms();
}
void Cmd_BR_OpenSummonInfo() { UIMgr::Show(eUI::BattleRecord, eUIState::Summon); }

// The player's own room, or a row of the list.
void Cmd_BR_ShowRecordInfo(int nRow, const std::string& strWho) {
    if (BattleMsg::IsBattling()) return;
    if (!CpUI_HallOfHeroes::IsShow()) return;
    bool bOwn = strWho == "MyInfo";
    Shared<CBattleRoomData> room = bOwn ? FindOwnRoom() : CpUI_HallOfHeroes::RoomAt(nRow);
    // Without a room of his own the player still asks, with serial 0; an empty row of the list
    // asks for nothing.
    if (room || bOwn) AskForRoom(room ? std::int64_t(room->m_BattleRoomData.RoomSerial) : 0);
}

void Cmd_BR_JoinBattle() {
    // The time is worked out again at the touch, since the room may have run out while its page
    // stood open.
    bool bOpen = RemainingTime(m_BattleRecordInfo.m_BRData) > 0;
    bOpen ? GoToRoom() : MsgBox::Notice(KW::Get("STR_MESSAGE_27_34"));
}

void Cmd_BR_Reward(int nRow) { AskForReward(nRow, false); }
void Cmd_BR_AdditionalReward(int nRow) { AskForReward(nRow, true); }
void Cmd_BR_RewardAll() { CpDebug::Log("Nobody can fetch all rewards at once yet"); }
