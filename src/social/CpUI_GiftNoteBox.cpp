/*
 * Shows the player's gifts and notes on two tabs, straight from User::GiftList and User::NoteList.
 * Show sorts the gifts, sets the tab, opens the window and goes to the top; UpdateUI draws the
 * open tab anew and does nothing while the window is closed. The lists fill their rows through
 * onUpdateList. A gift's row then keeps its gift and goes on updating the time left, while a
 * note's row changes only when it is filled again. GiftAt and NoteAt lead from a row back to its
 * entry.
 */
#include "social/CpUI_GiftNoteBox.h"

#include "battle/stage/Requests.h"
#include "battle/stage/Stamina.h"
#include "core/Utility.h"
#include "data/KW.h"
#include "lobby/NewAlram.h"
#include "platform/base/Durations.h"
#include "player/User.h"
#include "quests/Tutorial.h"
#include "social/Gift.h"
#include "social/GiftNote.h"
#include "ui/Figures.h"
#include "ui/Rows.h"
#include "ui/Tabs.h"
#include "ui/TimeLeft.h"

REGISTER(CpUI_GiftNoteBox)
REGISTER(CpUI_Gift_Item)
REGISTER(CpUI_Note_Item)

namespace {

std::string_view ColorOf(std::int64_t nSecondsLeft) {
    if (nSecondsLeft >= Day) return "[00FF00]";
    if (nSecondsLeft >= Hour) return "[FFFFFF]";
    return nSecondsLeft >= 10 * Minute ? "[00FF00]" : "[FF0000]";
}

// What the button for an answer does, which a bounty gets in person.
struct NoteKind {
    std::string_view strIcon, strReply;
    eCmd reply;
};
const NoteKind& KindOf(const CNote& note) {
    // By eNoteType
    static constexpr NoteKind kinds[] = {{"Img_Note_Icon1", "STR_MESSAGE_3", eCmd::NO_ReplyNote},
                                         {"Img_Note_Icon2", "STR_WANTED_CHALLENGE", eCmd::NO_CounterAttack},
                                         {"Img_Note_Icon3", "STR_MESSAGE_3", eCmd::NO_ReplyNote}};
    // The cast turns a negative type into a huge number, so one comparison catches both ends: 1
    // stays 1, while 3 or -1 falls back to the first kind.
    auto nType = static_cast<std::size_t>(note.etype);
    return kinds[nType < std::size(kinds) ? nType : 0];
}

}

// Rows

void CpUI_Gift_Item::UpdateUI(const Shared<CGift>& gift) {
    ShownReward reward = Gift::RewardOf(*gift);
    // A gift whose reward can't be shown hides its row; nothing below may run then, as it needs
    // either a hero or an item.
    if (!reward) return SetActive(false);
    // Shared with the list, so OnUpdate can go on reading the gift even after the list has dropped
    // it.
    m_Gift = gift;
    if (reward.hero)
        m_CpUI_ItemSlot->UpdateData(reward.hero->tbl);
    else
        m_CpUI_ItemSlot->UpdateData(reward.item->m_Tbl);
    m_CpUI_ItemSlot->m_Count->SetText(ShortCount(gift->nCount));
    Utility::SetTextWithFont(m_UserName, Gift::SourceOf(*gift));
    Utility::SetTextWithFont(m_Message, Gift::MessageOf(*gift));
    m_Time->SetText(DayAndTime(gift->date));
    // Sets button and time at once; otherwise a row that is used again would still show those of
    // its former gift until the next update.
    OnUpdate();
}

void CpUI_Gift_Item::OnUpdate() {
    // A row has no gift until it is filled for the first time.
    if (!m_Gift) return;
    std::optional<std::int64_t> tLeft = Gift::TimeLeft(*m_Gift);
    // A gift without an end has no value and counts as 0 here, so it gets the same caption as one
    // with time left. Only a time below 0, such as -1, brings the other caption.
    m_GetBtn->SetText(KW::Get(tLeft.value_or(0) < 0 ? "HT_MESSAGE_8_7" : "HT_PRESENT_8_12"));
    m_TimeLift->SetText(tLeft ? std::string(ColorOf(*tLeft)) + TimeLeft(*tLeft)
                              : std::string(KW::Get("STR_TIMEGIFT01")));
}

void CpUI_Note_Item::UpdateUI(const CNote& note) {
    const NoteKind& kind = KindOf(note);
    Utility::SetTextWithFont(m_UserName, note.strSender, false);
    // The text of a bounty is put together here from the sender and the price of the revenge
    // stage; its strMessage isn't shown.
    if (note.etype == eNoteType::Wanted)
        Utility::SetTextWithFont(
            m_Message,
            Format(KW::Get("STR_WANTED_34_1"), note.strSender) + "\n" +
                Format(KW::Get("STR_WANTED_34_2"), Stage::PriceOf(StageTbl::GetData(Stage::RevengeStage))));
    else
        Utility::SetTextWithFont(m_Message, note.strMessage, false);
    m_Time->SetText(DayAndTime(note.date));
    m_MessageIcon->SetPicture(kind.strIcon);
    m_ReplyBtn->SetText(KW::Get(kind.strReply));
    // The kind decides the command with each filling, while the row's number in Value[0] is set
    // once, in OnCreated.
    m_goReplyBtn->Get<CpCmd>()->SetCmd(kind.reply);
}

// The window

void GiftNote::Show(bool bShow, int nSubstate) { CpUI_GiftNoteBox::Show(bShow, nSubstate); }

void CpUI_GiftNoteBox::OnCreated() {
    MakeRows<CpUI_Gift_Item>(&m_ulGiftList->Owner(), "pf_GiftNoteBox_GiftItem", m_aGiftItem);
    MakeRows<CpUI_Note_Item>(&m_ulNoteList->Owner(), "pf_GiftNoteBox_NoteItem", m_aNoteItem);
    // One loop serves both arrays, so there must be at least as many rows for notes as for gifts.
    for (int i = 0; i < std::ssize(m_aGiftItem); ++i) {
        m_aGiftItem[i]->m_goGetBtn->Get<CpCmd>()->Value[0] = i;
        m_aNoteItem[i]->m_goDelBtn->Get<CpCmd>()->Value[0] = i;
        m_aNoteItem[i]->m_goReplyBtn->Get<CpCmd>()->Value[0] = i;
    }
    m_ulGiftList->onUpdateList = [this](int nListIdx, int nDataIdx) {
        const Ref<CpUI_Gift_Item>& row = m_aGiftItem[nListIdx];
        if (auto* gift = EntryFor(row, User::GiftList, nDataIdx)) row->UpdateUI(*gift);
    };
    m_ulNoteList->onUpdateList = [this](int nListIdx, int nDataIdx) {
        const Ref<CpUI_Note_Item>& row = m_aNoteItem[nListIdx];
        if (auto* note = EntryFor(row, User::NoteList, nDataIdx)) row->UpdateUI(**note);
    };
}

void CpUI_GiftNoteBox::Show(bool bShow, SubState nSubState) {
    if (!bShow) return Hide();
    User::SortingGift(); // those that have come meanwhile lie behind the others
    m_eState = nSubState;
    if (!Open()) return;
    UpdateUI();
    // Comes after UpdateUI, which may shorten the list and gives it the count that is read back
    // here. UpdateUI alone would leave the list where it was scrolled to.
    m_This->ListShown()->ShowFromStart(m_This->ListShown()->m_nItemCnt);
    Tutorial::StartTutorialAfter(eTutorial_0::Beginner_Package1, eTutorial_0::Beginner_Package1,
                                 eTutorial_0::Beginner_Package2);
}

const Ref<CpUIList>& CpUI_GiftNoteBox::ListShown() const {
    return m_eState == eStateGiftNote::Gift ? m_ulGiftList : m_ulNoteList;
}

void CpUI_GiftNoteBox::UpdateUI() {
    if (!IsShow()) return;
    // Stands before the count is taken, so that number, empty sign and rows all go by what this
    // check leaves in the list.
    Gift::GiftTimeCheckRemove();
    bool bGifts = m_eState == eStateGiftNote::Gift;
    // Noted before the marks on the tabs are asked for below, so that they can already take this
    // visit into account.
    if (!bGifts) NewAlram::Set_NoteLastCheckTime();
    int nThere = static_cast<int>(bGifts ? User::GiftList.size() : User::NoteList.size());

    CpUI_GiftNoteBox& box = *m_This;
    ShowTabs(box.m_aTap, m_eState);
    for (int i = 0; i < std::ssize(box.m_aPage); ++i)
        box.m_aPage[i]->SetActive(i == static_cast<int>(m_eState));
    box.m_aAlram[0]->SetActive(NewAlram::Get_TabGiftAlram());
    box.m_aAlram[1]->SetActive(NewAlram::Get_TabNoteAlram());
    box.m_ulCountValue->SetText(fmt::format("{}/100", nThere));
    Utility::SetTextWithFont(box.m_ulHelpMsg, KW::Get(bGifts ? "HT_PRESENT_8_10" : "HT_MESSAGE_8_4"));
    box.m_goEmpty->SetActive(nThere == 0);
    box.m_usTakeAll->SetPicture(User::GiftList.empty() ? "ButtonGray" : "Button");

    const Ref<CpUIList>& list = box.ListShown();
    list->Refresh(nThere);
}

// The caller shares the gift, so it stays valid even if the list loses it meanwhile. Null for an
// empty row and while the window is closed.
Shared<CGift> CpUI_GiftNoteBox::GiftAt(int nRow) {
    auto* gift = IsShow() ? EntryOf(m_This->m_ulGiftList, nRow, User::GiftList) : nullptr;
    return gift ? *gift : nullptr;
}

Shared<CNote> CpUI_GiftNoteBox::NoteAt(int nRow) {
    // A row's number isn't an index into NoteList: once the list is scrolled, row 0 can hold a
    // later note, so the way leads through EntryOf.
    auto* note = IsShow() ? EntryOf(m_This->m_ulNoteList, nRow, User::NoteList) : nullptr;
    return note ? *note : nullptr;
}

void Cmd_GN_Open(int nTab) { UIMgr::Show(eUI::GiftNote, nTab); }
