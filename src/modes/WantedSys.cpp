/*
 * Runs the board of wanted monsters from opening it to setting out, and sells further entries.
 * Opening asks the server first; its reply sets the clock, picks the posters of that weekday and
 * shows the window. A press on a poster stores the choice in m_WantedTbl, and EnterWanted later
 * starts the stage from it, checking again what may have changed meanwhile. The board is judged by
 * the time at which its posters were taken, whereas setting out is judged by the server time of
 * that moment.
 */
#include "modes/WantedSys.h"

#include "battle/Stage.h"
#include "battle/stage/Requests.h"
#include "core/Build.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "modes/CpUI_Wanted.h"
#include "modes/ModeEntry.h"
#include "net/Ask.h"
#include "party/Party.h"
#include "platform/base/Date.h"
#include "platform/base/Durations.h"
#include "player/User.h"
#include "scenes/SceneMgr.h"
#include "ui/MsgBox.h"
#include "ui/Remembers.h"
#include "ui/commands/Commands.h"

namespace {

// Server time at which TakePosters last ran. IsValidWanted goes by it, so the posters and their
// count agree with each other until the board is refreshed.
std::int64_t m_CurTime = 0;
// Set by a reply that the player waited for and cleared by Show(false). While it is set,
// Cmd_ToWanted sends no further request.
bool m_bReceivedWanted = false; // since the window was last closed
const Remembers remembers{WantedSys::m_WantedTbl};

// The clock on the wall of the town.
Date DateOf(std::int64_t tServer) {
    // The offset is fixed, one hour for EUROPE and nine for the other builds, so it knows no
    // summer time. Weekday and hours both come from this date, hence the posters change at
    // midnight of this clock.
    return DateAt(tServer, (Build::TYPE() == eClientBuildType::EUROPE ? 1 : 9) * Hour);
}

// Grows with the entries bought already: after none it is WANTED_RESET_COST, after two it is three
// times that.
int PriceOfNext() { return WantedSys::PriceOfEntries(User::data.byWantedResetCnt); }
// Agreeing runs Cmd_WT_InitRemainCnt, which finds the box still shown and takes that as consent to
// the price.
void OfferEntries() {
    MsgBox::Ask(Format(KW::Get("STR_MSG_BATTLEARENA_01"), PriceOfNext()), eCmd::WT_InitRemainCnt);
}

}

// One negative number among the four means that he has no hours and is there all day.
bool WantedSys::IsThere(const CWantedData& wanted, std::int64_t tServer) {
    if (std::ranges::min({wanted.nStartHour, wanted.nStartMinute, wanted.nEndHour, wanted.nEndMinute}) < 0)
        return true;
    auto minutes = [](int nHour, int nMinute) { return nHour * 60 + nMinute; };
    Date now = DateOf(tServer);
    int nNow = minutes(now.hour, now.minute);
    // Both ends belong to the hours: from 9:00 to 10:30 is 540 to 630, and he is still there
    // during the minute 10:30. The times are compared within one day, so the start must not be
    // later than the end.
    return nNow >= minutes(wanted.nStartHour, wanted.nStartMinute) &&
           nNow <= minutes(wanted.nEndHour, wanted.nEndMinute);
}
bool WantedSys::IsValidWanted(const CWantedData& wanted) { return IsThere(wanted, m_CurTime); }
// Before the first posters are taken there is no list, and the count is 0.
int WantedSys::GetValidWantedCount() {
    auto isValid = [](Row<CWantedData> wanted) { return IsValidWanted(*wanted); };
    return m_WantedList ? static_cast<int>(std::ranges::count_if(*m_WantedList, isValid)) : 0;
}

// The window

void Cmd_ToWanted() {
    // A revenge may come before the building is open, and its result has to lead somewhere.
    if (SceneMgr::CurScene() == eScene::Battle && !Stage::CheckContentsClear(eStageType::Wanted))
        return Cmd_ToLobby();
    // TellIfClosed comes first, so the player hears why nothing opens. A reply already received
    // for this opening needs no second request.
    if (Stage::TellIfClosed(eStageType::Wanted) || m_bReceivedWanted) return;
    Net::Ask(WANTEDINFO_REQ_C_TO_S());
}

// Takes the time once for both, so that the weekday of the list and the hours checked by
// IsValidWanted belong to the same moment.
static void TakePosters() {
    m_CurTime = User::ServerTime();
    WantedSys::m_WantedList = WantedTbl::GetDataList(DateOf(m_CurTime).weekday);
}
// The posters have to be taken before the window draws, since it may be another day or hour by
// now.
void WantedSys::UpdateUI() {
    if (!CpUI_Wanted::m_This) return;
    TakePosters();
    CpUI_Wanted::m_This->UpdateUI();
}

void WantedSys::RecvWantedInfoRes(const WANTEDINFO_RES_S_TO_C& recv) {
    // The clock comes before TakePosters, which reads it, and it is also set when the player has
    // turned elsewhere. In that case the rest is skipped and no window opens on him.
    User::SetServerTime(recv.tTime);
    if (!Net::IsAwaited()) return;
    m_bReceivedWanted = true;
    TakePosters();
    UIMgr::Show(eUI::Wanted);
}

void WantedSys::Show(bool bShow) {
    // Closing lets the next Cmd_ToWanted ask the server anew.
    if (!bShow) m_bReceivedWanted = false;
    CpUI_Wanted::Show(bShow);
}

// Hunting

// He may have gone since the board was opened, with his hours or with his day.
static bool TellIfGone(const CWantedData& wanted) {
    // Asks for the time now instead of m_CurTime, which may be old if the board has been open for
    // long.
    std::int64_t tNow = User::ServerTime();
    if (wanted.nDayOfWeek == DateOf(tNow).weekday && WantedSys::IsThere(wanted, tNow)) return false;
    MsgBox::Notice(KW::Get("STR_MESSAGE_88"));
    return true;
}

// Out of entries, it offers new ones before it looks at the poster, so the choice stays as it was.
void Cmd_WT_EnterWanted(int nListIdx) {
    if (User::data.byWantedCnt == 0) return OfferEntries();
    if (!CpUI_Wanted::m_This || !WantedSys::m_WantedList) return;
    auto* wanted = EntryOf(CpUI_Wanted::m_This->m_CpUIList, nListIdx, *WantedSys::m_WantedList);
    if (!wanted) return;
    // The choice is stored before the check, so even a poster that has gone remains the chosen
    // one. EntryOf gives a pointer to a row of the list, hence the two stars below.
    WantedSys::m_WantedTbl = *wanted;
    if (TellIfGone(**wanted)) return;
    if (Row<CStageData> stage = StageTbl::GetData((*wanted)->strStage))
        ModeEntry::Choose(eStageType::Wanted, ModeEntry::NewStage(stage), stage->wIdx);
}

// Repeats the checks of Cmd_WT_EnterWanted, because entries, hours and day may have run out since
// the poster was pressed.
void WantedSys::EnterWanted() {
    if (User::data.byWantedCnt == 0) return OfferEntries();
    // The order matters for what the player reads: TellIfGone gives its own notice, and the room
    // in his inventory is looked at only for a monster that is still there.
    if (!m_WantedTbl || TellIfGone(*m_WantedTbl) || !Party::CheckInvenForEnterStage()) return;
    Row<CStageData> stage = StageTbl::GetData(m_WantedTbl->strStage);
    if (!stage) return;
    // SendEnterStage is given nothing, so the new stage must be in place before it is called.
    Stage::m_Stage = ModeEntry::NewStage(stage);
    Stage::SendEnterStage();
}

// More entries

void Cmd_WT_InitRemainCnt() {
    if (MsgBox::bShow() && User::data.byWantedCnt != 0) return; // a new day has brought some
    // Checked on both passes, before the offer and again before the request, as the gems may have
    // changed while the box was open.
    if (User::data.nGem < PriceOfNext()) return MsgBox::Notice(KW::Get("STR_MESSAGE_27_6"));
    // With no box open he hasn't agreed to a price yet. The box from OfferEntries leads back to
    // this command, which then goes on to the request.
    if (!MsgBox::bShow()) return OfferEntries();
    Net::SendOnce(WANTED_COUNT_RESET_REQ_C_TO_S());
}

// The counts and gems are taken over as the server gives them, not worked out from the price. The
// window is refreshed directly and not through WantedSys::UpdateUI, so the posters stay those
// taken before.
void WantedSys::RecvWantedCntResetRes(const WANTED_COUNT_RESET_RES_S_TO_C& recv) {
    User::data.byWantedCnt = recv.byWantedCnt;
    User::data.byWantedResetCnt = recv.byWantedResetCnt;
    User::SetMoney(eMoneyType::Gem, recv.nGem);
    if (CpUI_Wanted::m_This) CpUI_Wanted::m_This->UpdateUI();
    CpUI_TrayUserInfo::UpdateUI_UserInfo();
}

void WantedSys::RecvWantedArrestedRes(const WANTED_ARRESTED_RES_S_TO_C& recv) {
    // The record is found by the player's name. A name that isn't in the list changes nothing.
    auto hunted = std::ranges::find(User::Wanted, recv.szUserName, &WANTED_DATA::szUserName);
    if (hunted != User::Wanted.end()) hunted->byArrestCount += 1;
}
