/*
 * Shows a player's profile from one of three sources: the player's own data, the reply to a visit,
 * or an arena opponent. Show picks the source by eType, and a Fill function copies it into the
 * shared fields of UserProfile, which the panel and the window are then opened on. A visit starts
 * with SendVisitUserReq, and the profile opens when the reply arrives. Clicks, the choice of a
 * leader and the comment work on the same fields, and replies that concern the player himself
 * touch them only while his own profile is the one loaded.
 */
#include "lobby/UserProfile.h"

#include "arena/BattleArena.h"
#include "data/tables/ExpTbl.h"
#include "data/tables/SlangTbl.h"
#include "inventory/CpUI_InvenUnitPopUp.h"
#include "lobby/CpUI_UserProfile.h"
#include "net/Ask.h"
#include "player/Forgets.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "social/Note.h"
#include "tooltips/TooltipItem.h"
#include "tooltips/TooltipUnit.h"
#include "ui/CSBox.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

namespace {

using namespace UserProfile;

void ShowInPanel(const Shared<CUnitInfo>& unit) {
    TooltipUnit::Show(true, unit, TooltipUnit::eState::UserProfile);
}

// The profile shows the player himself.
bool IsOwn() { return m_strUserName == ToText(User::data.chName); }

// Servers name places that don't exist when there is no leader.
int PlaceOr(int nIdx) { return nIdx >= 0 && nIdx < Nobody ? nIdx : Nobody; }

// The leader of the party stands for who has chosen nobody.
void SetLeaderUnit(const Shared<CUnitInfo>& chosen) {
    // The record is blanked first, so nothing of the last profile remains when there is neither a
    // chosen hero nor a leader. The fallback reads the party and m_nLeaderIdx, so both must be
    // filled before this is called.
    m_LeaderUnitInfo->Init();
    if (chosen && chosen->IsValid())
        m_LeaderUnitInfo->Copy(chosen);
    else if (m_nLeaderIdx != Nobody)
        m_LeaderUnitInfo->Copy(m_aUnitInfo[m_nLeaderIdx]);
    // Taken from the finished record, so the serial fits whichever case applied above.
    m_nLeaderUnitSerial = m_LeaderUnitInfo->data.Serial;
}

// Every place is blanked before it is filled, and a null party therefore leaves six empty places.
void SetParty(const Shared<CPartyInfo::CParty>& party) {
    for (int i = 0; i < std::ssize(m_aUnitInfo); ++i) {
        m_aUnitInfo[i]->Init();
        if (party) m_aUnitInfo[i]->Copy(party->m_aMember[i]->unit());
    }
}

void FillFromUser() {
    const USER_DATA& data = User::data;
    m_strUserName = ToText(data.chName);
    m_byUserLv = data.byLevel;
    m_nUserExp = data.nExp;
    m_eUserClass = BattleArena::GetArenaClass(User::BattleArenaData.nRanking);
    m_strGuildName = ToText(User::m_GuildInfo.m_szGuildName);
    m_strUserComment = ToText(data.chComment);
    // An empty comment is replaced for display alone; User keeps the empty one.
    if (m_strUserComment.empty()) m_strUserComment = KW::Get("STR_COMMENT_17_1");

    const Shared<CPartyInfo>& parties = User::aParty[eParty::Normal];
    SetParty(parties ? parties->CurParty() : nullptr);
    Shared<CUnitInfo> leader = User::GetCurPartyLeader(eParty::Normal);
    // The leader is found by serial, and blank places are left out so that they can't match.
    auto place = std::ranges::find_if(m_aUnitInfo, [&](const Own<CUnitInfo>& unit) {
        return leader && unit->IsValid() && unit->data.Serial == leader->data.Serial;
    });
    // Without a match the search ends behind the last of the six places, which gives 6, the value
    // of Nobody.
    m_nLeaderIdx = static_cast<int>(place - m_aUnitInfo.begin());
    m_nCurSelectIdx = 0;
    // The chosen hero may no longer be found, and SetLeaderUnit then falls back to the party's
    // leader set above.
    SetLeaderUnit(User::GetUnit(User::m_GuildInfo.m_nLeaderUnitSerial));
}

void FillFromArena() {
    const CBAUserInfo& info = BattleArena::m_BAUserInfo;
    m_strUserName = info.strName;
    m_byUserLv = static_cast<std::uint8_t>(info.nLv);
    m_nUserExp = info.nExp;
    // An experience below 1 is replaced by the total from the table row of the level. If the level
    // has no row, the sent value stays.
    if (Row<CUserExpData> level = UserExpTbl::GetData(info.nLv); level && info.nExp < 1)
        m_nUserExp = level->nNeedTotalExp; // servers don't always know
    m_eUserClass = BattleArena::GetArenaClass(info.nRank);
    m_strUserComment = info.strComment;
    m_strGuildName = info.strGuildName;
    SetParty(info.CurParty());
    // PlaceOr comes before SetLeaderUnit because the index is used on the array there. An index of
    // -1 or 9 becomes Nobody, and no place is read.
    m_nLeaderIdx = m_nCurSelectIdx = PlaceOr(info.LeaderIdx());
    SetLeaderUnit(Shared<CUnitInfo>::Make(info.m_BAUserLeaderUnit));
}

// An index of 0 marks an empty place. The unit is then left blank, and its equipment is not looked
// at.
void Fill(CUnitInfo& unit, const UNIT_DATA& data, const UNIT_ITEM_DATA& equip) {
    unit.Init();
    if (data.wIdx == 0) return;
    unit.UpdateEquipData(equip);
    unit.UpdateData(data, false);
}

// Kept whole, because the shared fields are overwritten by the next profile while the way back may
// need this visit again.
VISIT_USER_RES_S_TO_C m_Visited; // the last one

const Forgets forgets{[] {
    for (std::string* strOf : {&m_strUserName, &m_strUserComment, &m_strGuildName}) strOf->clear();
    m_Visited = {};
}};

void FillFromVisit() {
    m_strUserName = ToText(m_Visited.szUserName);
    m_byUserLv = static_cast<std::uint8_t>(m_Visited.nLevel);
    m_nUserExp = m_Visited.nExp;
    // A ranking above 0 decides the class by the same rule as for the player himself. With 0 or
    // less there is no rank to go by, and the class sent by the server is used.
    m_eUserClass = m_Visited.nRanking > 0 ? BattleArena::GetArenaClass(m_Visited.nRanking)
                                          : eBA_Class(int(m_Visited.Arena_Class));
    m_strUserComment = ToText(m_Visited.szComment);
    if (m_strUserComment.empty()) m_strUserComment = KW::Get("STR_COMMENT_17_1");
    m_strGuildName = ToText(m_Visited.szGuildName);
    for (int i = 0; i < std::ssize(m_aUnitInfo); ++i)
        Fill(*m_aUnitInfo[i], m_Visited.UnitData[i], m_Visited.UnitItemData[i]);
    m_nLeaderIdx = m_nCurSelectIdx = PlaceOr(m_Visited.PartyLeaderUnitIndex);
    auto leader = Shared<CUnitInfo>::Make();
    Fill(*leader, m_Visited.LeaderUnitData, m_Visited.LeaderUnitItemData);
    SetLeaderUnit(leader);
}

}

// Closing does nothing unless the window exists, and it clears the guild name and the leader's
// serial but leaves the other fields until the next profile. Opening ignores any kind outside the
// three, such as CNT. The fields must be filled before the panel and the window are shown.
void UserProfile::Show(bool bShow, int nState, bool bDestroyImmediately) {
    if (!bShow) {
        if (!CpUI_UserProfile::m_This) return;
        CloseInvenUnitPopUp();
        TooltipUnit::Show(false, {}, TooltipUnit::eState::Default);
        CpUI_UserProfile::Show(false, nState, bDestroyImmediately);
        m_strGuildName.clear();
        m_nLeaderUnitSerial = 0;
        return;
    }
    auto type = static_cast<eType>(nState);
    if (type != eType::User && type != eType::Friend && type != eType::BattleArena) return;
    if (type == eType::User) FillFromUser();
    if (type == eType::Friend) FillFromVisit();
    if (type == eType::BattleArena) FillFromArena();
    ShowInPanel(m_LeaderUnitInfo);
    CpUI_UserProfile::Show(true, nState, false);
}

void UserProfile::SendVisitUserReq(std::string_view strName) {
    VISIT_USER_REQ_C_TO_S req;
    req.szUserName = strName;
    Net::Ask(req);
}

void UserProfile::RecvVisitUserRes(const VISIT_USER_RES_S_TO_C& recv) {
    // A reply that nobody waits for any more is dropped, so it can't open a profile over what the
    // player is doing by then.
    if (!Net::IsAwaited()) return;
    // Stored before the screen opens, since a profile of the kind Friend is filled from it.
    m_Visited = recv;
    UIMgr::Show(eUI::UserProfile, eType::Friend);
}

// The function holds its own copy, so later visits don't change what it brings back. Running it
// restores the data and opens nothing.
std::function<void()> UserProfile::KeepVisit() {
    return [visited = m_Visited] { m_Visited = visited; };
}

// Heroes

void UserProfile::ClickUnitIcon(int nValue) {
    const Ref<CpUI_UserProfile>& window = CpUI_UserProfile::m_This;
    // The range is tested before the array is read, and a click on an empty place changes nothing.
    if (!window || nValue < 0 || nValue >= Nobody || !m_aUnitInfo[nValue]->IsValid()) return;
    m_nCurSelectIdx = nValue;
    ShowInPanel(m_aUnitInfo[nValue]);
    window->UpdateUI_SelectUnit(true);
}

// The slot belongs to the hero in the panel, who may be the leader and not a member of the party.
// Clicking an empty slot closes the item's tooltip, so the one of another slot doesn't stay open.
void UserProfile::ProcClickToolTipUnitEquipSlot(int nIdx) {
    const Shared<CUnitInfo>& shown = TooltipUnit::m_UnitInfo;
    if (!shown || nIdx < 0 || nIdx >= std::ssize(shown->equip)) return;
    if (shown->equip[nIdx]->IsValid()) {
        TooltipItem::Show(shown->equip[nIdx], TooltipItem::eUIState::UserProfile, eTTSide::Right);
    } else {
        TooltipItem::Close();
    }
}

void UserProfile::ClickLeaderUnitButton() {
    if (!CpUI_UserProfile::m_This) return;
    ShowInPanel(m_LeaderUnitInfo);
    CpUI_UserProfile::m_This->UpdateUI_SelectUnit(false);
    // On the profile of somebody else the click just shows his hero; the list to choose from opens
    // for the player's own.
    if (IsOwn()) CpUI_InvenUnitPopUp::Show(true, CpUI_InvenUnitPopUp::eUIState::LeaderUnitSelect);
}

void UserProfile::CloseInvenUnitPopUp() {
    CpUI_InvenUnitPopUp::Show(false, CpUI_InvenUnitPopUp::eUIState::Default);
}

void UserProfile::ProcClickInvenUnitPopUpSlot(int nUIIdx) {
    Shared<CUnitInfo> unit = CpUI_InvenUnitPopUp::GetUnitByUIIdx(nUIIdx);
    if (!unit || !CpUI_UserProfile::m_This) return;
    LEADER_UNIT_UPDATE_REQ_C_TO_S req;
    req.nLeaderUnitSerial = unit->data.Serial;
    Connecting::Show(true);
    // This puts the panel back to the leader on record. By the time it runs another profile may be
    // open, hence the test that the player's own is still shown.
    Net::SendShown(req, [] {
        if (CpUI_UserProfile::IsShow() && IsOwn()) ShowInPanel(m_LeaderUnitInfo);
    });
    // The choice is seen at once, before the server has answered. m_LeaderUnitInfo keeps the old
    // hero until RecvUpdateLeaderUnitRes.
    ShowInPanel(unit);
    CloseInvenUnitPopUp();
}

// The player's own choice is recorded in any case. The fields of the profile follow only if they
// hold his own, or the hero would appear on somebody else's.
void UserProfile::RecvUpdateLeaderUnitRes(const LEADER_UNIT_UPDATE_RES_S_TO_C& recv) {
    User::m_GuildInfo.m_nLeaderUnitSerial = recv.nLeaderUnitSerial;
    if (!IsOwn()) return;
    m_nLeaderUnitSerial = recv.nLeaderUnitSerial;
    m_LeaderUnitInfo->Copy(User::GetUnit(recv.nLeaderUnitSerial));
}

// The result can still be null, when there is neither a chosen hero nor a leader in the normal
// party.
Shared<CUnitInfo> UserProfile::OwnFace() {
    Shared<CUnitInfo> chosen = User::GetUnit(User::m_GuildInfo.m_nLeaderUnitSerial);
    return chosen ? chosen : User::GetCurPartyLeader(eParty::Normal);
}
// The order is turned round here: the leader of the given party comes first, and the chosen hero
// is the fallback.
Shared<CUnitInfo> UserProfile::OwnFace(eParty party) {
    Shared<CUnitInfo> leader = User::GetCurPartyLeader(party);
    return leader ? leader : OwnFace();
}

// Texts for other players. Each asks first, and the box runs it again.

void UserProfile::ProcEditComment() {
    constexpr int Longest = 30;
    // Whether the box is open tells the two runs apart. The first run opens it with the present
    // comment and a limit of 30; the second finds it open and reads the text.
    if (!MsgBox::bShow())
        return MsgBox::AskForText(KW::Get("HT_MESSAGE_8_1"), eCmd::UP_EditComment, Longest,
                                  ToText(User::data.chComment));
    std::string strComment = MsgBox::GetStringLabel();
    // A banned text ends the matter here, and no request goes out.
    if (SlangTbl::IsBannedHere(strComment)) return;
    UPDATE_COMMENT_REQ_C_TO_S req;
    req.szComment = strComment;
    Net::SendOnce(req);
}

// What the server sends back is stored, not what was typed, so the display agrees with the server.
void UserProfile::RecvUpdateComment(const UPDATE_COMMENT_RES_S_TO_C& recv) {
    User::data.chComment = recv.szComment;
    if (!IsOwn()) return;
    m_strUserComment = ToText(recv.szComment);
    if (CpUI_UserProfile::m_This) CpUI_UserProfile::m_This->UpdateUI_Comment();
}

// The second run sends to whoever the profile fields name at that moment.
void UserProfile::ProcSendNote() {
    if (!MsgBox::bShow()) return Note::AskForText(eCmd::UP_SendNote);
    Note::Send(m_strUserName);
}

void Cmd_OpenStrongHold() { UIMgr::Show(eUI::UserProfile, UserProfile::eType::User); }
void Cmd_UP_OpenUserProfile() { CSBox::Open(""); }
void Cmd_UP_ClickUnitIcon(int nValue) { UserProfile::ClickUnitIcon(nValue); }
void Cmd_UP_EditComment() { UserProfile::ProcEditComment(); }
void Cmd_UP_SendNote() { UserProfile::ProcSendNote(); }
void Cmd_UP_ClickLeaderUnitButton() { UserProfile::ClickLeaderUnitButton(); }
