/*
 * Draws the special events from two sources: the table tells which event belongs to an entry, and
 * the player's quest list tells whether he has it and how far he is. A click stores the entry in
 * m_nSlotIdx, and UpdateUI then redraws the entries, the marker and the details from it. Entry 0,
 * the hot times, has neither a table row nor a quest and is treated apart throughout.
 */
#include "quests/CpUI_EventQuest.h"

#include "core/Def.h"
#include "core/Utility.h"
#include "data/KW.h"
#include "player/User.h"
#include "quests/CpUI_Quest.h"
#include "quests/Quest.h"
#include "ui/CpTweenCmd.h"
#include "ui/commands/CpCmd.h"

REGISTER(CpUI_EventQuest)

namespace {

constexpr int HotTimeEntry = 0;
constexpr std::string_view HotTimeIcon = "Icon_Quest0027";

// None for an entry without an event.
Row<CQuestData> EventOf(int nEntry) {
    // Entry 1 looks for slot type 76, entry 4 for 79.
    constexpr int ChainBeforeEvents = 75;
    auto isIt = [&](Row<CQuestData> row) { return row->nType_Slot == ChainBeforeEvents + nEntry; };
    auto row = std::ranges::find_if(QuestTbl::m_aEventQuest, isIt);
    return row == QuestTbl::m_aEventQuest.end() ? nullptr : *row;
}

// Its place among the player's special events, whose order changes; -1 when he hasn't got it.
int FindQuest(int nEntry) {
    // A missing event matches nothing and so ends in -1. The result is a place in a list that gets
    // reordered, so it is looked up anew on each redraw and not kept.
    Row<CQuestData> event = EventOf(nEntry);
    const auto& quests = User::QuestInfo[eQuestType::SpecialEvent];
    auto quest = std::ranges::find_if(quests, [&](auto& each) {
        return event && each->m_Tbl && each->m_Tbl->nType_Slot == event->nType_Slot;
    });
    return quest == quests.end() ? -1 : static_cast<int>(quest - quests.begin());
}

// The look of an icon when its entry is chosen; the same where it has none.
std::string_view ChosenIcon(std::string_view strIcon) {
    constexpr std::pair<std::string_view, std::string_view> icons[] = {
        {"Icon_Quest0023", "Icon_Quest0019"}, {"Icon_Quest0024", "Icon_Quest0010"},
        {"Icon_Quest0025", "Icon_Quest0014"}, {"Icon_Quest0027", "Icon_Quest0026"},
        {"Icon_Quest0029", "Icon_Quest0028"}, {"Icon_Quest0031", "Icon_Quest0030"},
    };
    auto icon = std::ranges::find(icons, strIcon, &std::pair<std::string_view, std::string_view>::first);
    return icon == std::end(icons) ? strIcon : icon->second;
}

// Any entry but the hot times must have an event, since its row is read unchecked here and in
// IconOf. One that FindQuest has found does.
std::string_view TitleOf(int nEntry) {
    return nEntry == HotTimeEntry ? KW::Get("STR_HOTTIME_00") : EventOf(nEntry)->aTip[CurLanguage];
}
std::string_view IconOf(int nEntry) {
    return nEntry == HotTimeEntry ? HotTimeIcon : EventOf(nEntry)->strEventQuestIcon;
}

}

void CpUI_EventQuest::Show(bool bShow) {
    if (!bShow) return Close(true);
    if (Open()) UpdateUI();
}

void CpUI_EventQuest::ClickEventSlot(int nIndx) {
    // Entries that the player hasn't got are refused, so m_nSlotIdx names one whose title and icon
    // can be read.
    bool bThere = nIndx == HotTimeEntry || FindQuest(nIndx) >= 0;
    if (!m_This || !bThere) return;
    m_This->m_nSlotIdx = nIndx;
    UpdateUI();
}

void CpUI_EventQuest::UpdateUI() {
    if (!IsShow()) return;
    m_This->UpdateUI_Slots();
    m_This->UpdateUI_Select();
    m_This->UpdateUI_Detail();
}

void CpUI_EventQuest::UpdateUI_Slots() {
    for (int i = 0; i < std::ssize(m_LeftSlot); ++i) {
        const Slot& slot = m_LeftSlot[i];
        int nQuest = FindQuest(i);
        slot.m_goRoot->SetActive(i == HotTimeEntry || nQuest >= 0);
        // Must come before the texts below, because a hidden entry may have no event to read them
        // from.
        if (!slot.m_goRoot->IsActiveSelf()) continue;
        slot.m_goRoot->Get<CpCmd>()->Value[0] = i;
        Utility::SetTextWithFont(slot.m_ulName, TitleOf(i));
        slot.m_Icon->SetPicture(IconOf(i));
        // The test for -1 comes first and guards the access to the list.
        bool bReward = nQuest >= 0 && Quest::StateOf(*User::QuestInfo[eQuestType::SpecialEvent][nQuest]) ==
                                          eQuestState::Reward;
        slot.m_goAlarm->SetActive(bReward);
    }
}

void CpUI_EventQuest::UpdateUI_Select() {
    m_SelectSlot.m_goRoot->SetPosition(m_LeftSlot[m_nSlotIdx].m_goRoot->Position());
    Utility::SetTextWithFont(m_SelectSlot.m_ulName, TitleOf(m_nSlotIdx));
    m_SelectSlot.m_Icon->SetPicture(ChosenIcon(IconOf(m_nSlotIdx)));
}

// The hot times need no room for a quest below their picture.
void CpUI_EventQuest::UpdateUI_Detail() {
    constexpr float BannerWidth = 970, FullHeight = 664, HeightOverQuest = 560, Lift = 53;
    bool bEvent = m_nSlotIdx != HotTimeEntry;
    int nQuest = bEvent ? FindQuest(m_nSlotIdx) : -1;
    // If the chosen quest has left the list, the details stay as they were.
    if (bEvent && nQuest < 0) return;
    m_goEvent->SetActive(bEvent);
    m_goHotTime->SetActive(!bEvent);

    Object& banner = m_utBanner->Owner();
    // An event's banner is 104 lower than the full one and sits 53 higher, which leaves the room
    // for the quest underneath.
    banner.SetPosition({banner.Position().x, bEvent ? Lift : 0, banner.Position().z});
    m_utBanner->SetWidth(BannerWidth);
    m_utBanner->SetHeight(bEvent ? HeightOverQuest : FullHeight);
    std::string_view strBanner = bEvent ? EventOf(m_nSlotIdx)->strEventQuestBanner : "Img_EventBanner005";
    CpTweenCmd::Texture(m_utBanner, "UITexture_Etc", fmt::format("{}{}", strBanner, Def::GetNationCode()));
    if (!bEvent) return;

    Utility::SetTextWithFont(m_ulTime, KW::Get(EventOf(m_nSlotIdx)->strEventQuestTime));
    // CpUI_Quest::GetQuest goes by this state. For SpecialEvent it takes an index straight into
    // the player's list, which is why the item gets nQuest and not the number of the entry.
    CpUI_Quest::m_UIState = CpUI_Quest::SpecialEvent;
    m_QuestItem->UpdateUI(User::QuestInfo[eQuestType::SpecialEvent][nQuest]);
    m_QuestItem->SetIdx(nQuest);
}
