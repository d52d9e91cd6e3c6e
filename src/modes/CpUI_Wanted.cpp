/*
 * Shows the board of wanted monsters and fills its posters. Show opens the window and calls
 * UpdateUI, which starts the list with the count of valid entries; the callback set in OnCreated
 * then ties a data index to a poster and fills it. The callback reads WantedSys::m_WantedList
 * without a check of its own, so UpdateUI starts the list only when there is something in it.
 */
#include "modes/CpUI_Wanted.h"

#include "core/Utility.h"
#include "data/KW.h"
#include "data/tables/StageTbl.h"
#include "data/tables/VipTbl.h"
#include "modes/WantedSys.h"
#include "player/User.h"
#include "quests/Tutorial.h"
#include "ui/CpTweenCmd.h"
#include "ui/PlaceInRow.h"
#include "ui/Rows.h"
#include "world/StageContents.h"

REGISTER(CpUI_Wanted_Item)
REGISTER(CpUI_Wanted)

void CpUI_Wanted_Item::UpdateUI(const CWantedData& wanted) {
    // Grade is the index: grade 3 puts "[e5d85c]" before the name. Place 0 is empty, and a grade
    // outside 1 to 5 gets no colour.
    constexpr std::string_view colours[] = {"", "[74d36d]", "[5cd1e5]", "[e5d85c]", "[b677ff]", "[ff7700]"};
    bool bKnown = wanted.nGrade > 0 && wanted.nGrade < std::ssize(colours);
    std::string_view strColour = bKnown ? colours[wanted.nGrade] : "";
    Utility::SetTextWithFont(m_Title, fmt::format("{}{}", strColour, wanted.aName[CurLanguage]));
    Utility::SetTextWithFont(m_Desc, Format(KW::Get("STR_MSG_WANTED02"), ToText(wanted.nPower, "n0")));
    if (Row<CStageData> stage = StageTbl::GetData(wanted.strStage))
        StageContents::ShowFoes(m_aUnitIcon, *stage);
    else
        for (const Ref<CpUI_UnitIcon>& icon : m_aUnitIcon) icon->SetActive(false);
    // Has to follow the choice of icons above, because it counts those that are active.
    PlaceHelpers();
    CpTweenCmd::Texture(m_RewardIcon, "UITexture_Icon_Item", wanted.strIcon);
    Utility::SetTextWithFont(m_Reward, fmt::format("X {}{}", wanted.strDesc, KW::Get("STR_MSG_PIECE")));
}

// His helpers, as many as there are. He himself hangs above them.
void CpUI_Wanted_Item::PlaceHelpers() {
    constexpr float Pitch = 76;
    std::span helpers = std::span(m_aUnitIcon).subspan(1);
    auto isThere = [](const Ref<CpUI_UnitIcon>& icon) { return icon->Owner().IsActiveSelf(); };
    auto nCount = static_cast<int>(std::ranges::count_if(helpers, isThere));
    // Only a visible icon uses up a place, so the row has no gaps: if just the first and third
    // helper are there, they get places 0 and 1 of 2.
    for (int nth = 0; const Ref<CpUI_UnitIcon>& icon : helpers)
        if (isThere(icon)) icon->Owner().SetX(PlaceInRow(nth++, nCount, Pitch));
}

void CpUI_Wanted::Show(bool bShow) {
    if (!bShow) return Close(true);
    if (!Open()) return;
    m_This->UpdateUI();
    using enum eTutorial_1;
    Tutorial::StartTutorialAfter(Wanted_Area_0, Wanted_Area_0, Wanted_Area_1);
}

void CpUI_Wanted::OnCreated() {
    MakeRows<CpUI_Wanted_Item>(&m_CpUIList->Owner(), "WantedPoster", m_aItem);
    m_CpUIList->onUpdateList = [this](int nListIdx, int nDataIdx) {
        // As many places as there are to be seen: one who hides takes the place of the last.
        std::span places(WantedSys::m_WantedList->data(), WantedSys::GetValidWantedCount());
        const Ref<CpUI_Wanted_Item>& poster = m_aItem[nListIdx];
        // Null means that this row has no entry, and the poster is left as it is.
        auto* wanted = EntryFor(poster, places, nDataIdx);
        if (!wanted) return;
        poster->SetActive(WantedSys::IsValidWanted(**wanted));
        poster->UpdateUI(**wanted);
    };
    m_ArousalSlot->UpdateData(ItemTbl::GetData("Arousal00"));
}

void CpUI_Wanted::UpdateUI() {
    bool bAny = WantedSys::m_WantedList && !WantedSys::m_WantedList->empty();
    m_CpUIList->SetActive(bAny);
    if (!bAny) return;
    m_CpUIList->ShowFromStart(WantedSys::GetValidWantedCount());
    // The count turns red once nothing is left, so with a maximum of 3 the last state reads 0/3 in
    // red.
    int nLeft = User::data.byWantedCnt;
    int nMost = User::MostEntries(WantedSys::Entries, eVipContentsType::eVCT_Wanted);
    m_ulWantedCount->SetText(fmt::format("{}{} {}/{}", nLeft > 0 ? "[ffffff]" : "[ff0000]",
                                         KW::Get("STR_MSG_WANTED00"), nLeft, nMost));
}
