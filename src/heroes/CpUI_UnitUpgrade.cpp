/*
 * Runs the feeding window and plays the outcome of a feeding. The chosen target and food live in
 * UnitUpgrade and are read from there on each redraw, and UnitUpgrade::m_eUpGradeUnit decides
 * whether the hero or the pet half of the widgets is in use. Celebrate starts a task that moves
 * the gauge from the old state to the new one and opens the result page after a level gain. While
 * that task runs, UpdateUI does nothing, touches are blocked and ShowResult won't close the page.
 */
#include "heroes/CpUI_UnitUpgrade.h"

#include "core/resources/SoundMgr.h"
#include "data/KW.h"
#include "heroes/LevelFromExp.h"
#include "heroes/Sparks.h"
#include "heroes/UnitUpgrade.h"
#include "inventory/SortMenu.h"
#include "party/Party.h"
#include "platform/tasks/Clock.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "player/model/CItem.h"
#include "quests/Tutorial.h"
#include "ui/CpTweenCmd.h"
#include "ui/Figures.h"
#include "ui/Rows.h"
#include "ui/Tabs.h"

REGISTER(CpUI_UnitUpgrade_Result)
REGISTER(CpUI_UnitUpgrade)

using enum eTutorial_0;

static bool IsPet() { return UnitUpgrade::m_eUpGradeUnit == UnitUpgrade::eUpGradeUnit::Pet; }

// What has become of him

void CpUI_UnitUpgrade_Result::Fill(const Array<Ref<Label>, 7>& labels, const CUnitInfo& info) {
    using enum eAbility;
    // Level and power take labels 0 and 1, so these five fill 2 to 6 of the seven; another ability
    // needs longer arrays of labels.
    constexpr eAbility abilities[] = {AD, ADDef, AP, APReg, Health_Max};
    labels[0]->SetText(ToText(info.data.byLevel));
    labels[1]->SetText(ToText(CUnitInfo::Calc_Power(info), "n0"));
    for (int i = 0; i < std::ssize(abilities); ++i)
        labels[i + 2]->SetText(ToText(CUnitInfo::Calc_Ability(info, abilities[i]), "n0"));
}
void CpUI_UnitUpgrade_Result::ShowBefore(const CUnitInfo& before) {
    Fill(m_aPrev, before);
    // The right column starts with the old numbers too, until ShowAfter replaces them.
    Fill(m_aNext, before);
}
void CpUI_UnitUpgrade_Result::ShowAfter(const CUnitInfo& after) {
    Fill(m_aNext, after);
    for (const Ref<Label>& value : m_aNext) {
        value->Owner().SetScale(1.5f);
        CpTweenCmd::Scale(value, 0.25f, Vec3(1));
    }
}

// The window

void CpUI_UnitUpgrade::Show(bool bShow, bool bDestroyImmediately) {
    if (!bShow) return Close(bDestroyImmediately);
    if (!Open()) return;
    m_This->UpdateUI();
    m_This->UpdateUI_CpUIList();
    Tutorial::StartTutorialAfter(Upgrade_Unit_0, Upgrade_Unit_2, Upgrade_Unit_3);
}

void CpUI_UnitUpgrade::OnCreated() {
    constexpr float SlotWidth = 101;
    MakeRows<CpUI_UnitIcon>(m_Material_Root, "pf_UnitUpgrade_UpSlot", m_UnitIcon);
    MakeRows<CpUI_ItemSlot>(m_Material_Root, "pf_UnitUpgrade_UpItem", m_ItemIcon);
    // Hero and item slots share their positions, since one kind is shown at a time: slot 3 of both
    // stands at x = 303.
    for (int i = 0; i < std::ssize(m_UnitIcon); ++i)
        for (Object* slot : {&m_UnitIcon[i]->Owner(), &m_ItemIcon[i]->Owner()})
            slot->SetX(SlotWidth * static_cast<float>(i));
    // Set before the first FillWithRows, because the lists draw their rows through these.
    m_CpUIList_Unit->onUpdateList = [this](int nList, int nData) { UpdateUI_Slot_Unit(nList, nData); };
    m_CpUIList_Item->onUpdateList = [this](int nList, int nData) { UpdateUI_Slot_Item(nList, nData); };
}

// Who has just been fed is shown when he has learned all of it.
void CpUI_UnitUpgrade::UpdateUI() {
    if (!m_Celebration) Redraw();
}

void CpUI_UnitUpgrade::Redraw() {
    m_Tabs->UpdateUI(eGrowthTab::Upgrade, IsPet() ? eUnitDataType::Pet : eUnitDataType::Human);
    m_ulHero->SetText(KW::Get(IsPet() ? "STR_PET03" : "STR_MSG_UNITUPGRADE_00"));
    m_ulDefault->SetText(KW::Get(IsPet() ? "STR_PET04" : "STR_MSG_EVOLUTION_00"));
    UpdateUI_UnitUpgradeInfo();
    UpdateUI_MaterialUnitInfo();
}

// What there is to choose from

const Ref<CpUIList>& CpUI_UnitUpgrade::CurList() const { return IsPet() ? m_CpUIList_Item : m_CpUIList_Unit; }

template <class Row>
static void FillWithRows(const Ref<CpUIList>& list, std::string_view strRow, std::span<Ref<Row>> aRow) {
    // The first row tells whether the list has been built already, so rows are made once, and just
    // for the kind that is needed. Init comes after them.
    if (aRow[0]) return;
    MakeRows<Row>(&list->Owner(), strRow, aRow);
    list->Init();
}

void CpUI_UnitUpgrade::UpdateUI_CpUIList() {
    if (IsPet())
        FillWithRows<CpUI_ItemSlot>(m_CpUIList_Item, "pf_UnitUpgrade_DownItem", m_aItem);
    else
        FillWithRows<CpUI_UnitSlot>(m_CpUIList_Unit, "pf_UnitUpgrade_DownSlot", m_aUnit);
    m_CpUIList_Unit->SetActive(!IsPet());
    m_CpUIList_Item->SetActive(IsPet());
    CurList()->Refresh(
        static_cast<int>(IsPet() ? UnitUpgrade::m_InvenItem.size() : UnitUpgrade::m_InvenUnit.size()));
    for (const Ref<Sprite>& button : m_aSortBg) button->SetActive(IsPet());
    InvenSort::ShowOrder(eInven::eUnitUpgrade, m_aSortBg,
                         InvenSort::m_Sort_Item == eSortItem::PetUpgradeGrade ? 1 : 0);
}

void CpUI_UnitUpgrade::UpdateUI_Slot_Unit(int nListIdx, int nDataIdx) {
    const Ref<CpUI_UnitSlot>& row = m_aUnit[nListIdx];
    const Shared<CUnitInfo>* unit = EntryFor(row, UnitUpgrade::m_InvenUnit, nDataIdx);
    if (!unit) return;
    row->UpdateUI(*unit, true);
    row->m_party->SetActive(!Party::NameOfPartyOf(*unit).empty());
    row->m_select->SetActive((*unit)->data.Serial == UnitUpgrade::m_lBaseUnit);
}

void CpUI_UnitUpgrade::UpdateUI_Slot_Item(int nListIdx, int nDataIdx) {
    const Ref<CpUI_ItemSlot>& row = m_aItem[nListIdx];
    const Shared<CItem>* item = EntryFor(row, UnitUpgrade::m_InvenItem, nDataIdx);
    if (!item) return;
    row->UpdateData(*item);
    row->UpdateCount(UnitUpgrade::FreeCount(**item));
}

// Nothing is to be touched while he learns.
void CpUI_UnitUpgrade::OnUpdate() { m_MsgBlock->SetActive(static_cast<bool>(m_Celebration)); }

// What he gets

void CpUI_UnitUpgrade::UpdateUI_MaterialUnitInfo() {
    for (int i = 0; i < std::ssize(m_UnitIcon); ++i) {
        Shared<CUnitInfo> unit = User::GetUnit(UnitUpgrade::m_MaterialUnitList[i].Serial);
        // Both kinds are looked up for each place, and the current kind decides which icon is
        // visible; a serial that finds nothing leaves its icon hidden.
        m_UnitIcon[i]->SetActive(!IsPet() && unit);
        if (unit) m_UnitIcon[i]->UpdateUI(unit, true, true, true);

        ChosenSlot chosen = UnitUpgrade::m_MaterialItemList[i];
        Shared<CItem> item = User::GetItem(chosen.Serial);
        m_ItemIcon[i]->SetActive(IsPet() && item);
        if (!item) continue;
        m_ItemIcon[i]->UpdateData(item);
        m_ItemIcon[i]->UpdateCount(chosen.nCnt);
    }
    m_Cost->SetText(Growth::PriceText(UnitUpgrade::AllFood().nGold));
}

// Who is fed, as he would be then

void CpUI_UnitUpgrade::UpdateUI_UnitUpgradeInfo() {
    Shared<CUnitInfo> target = UnitUpgrade::Target();
    m_ulDefault->SetActive(!target);
    m_Unit->UpdateUI(IsResult() ? nullptr : target); // there he stands already
    if (!target || IsResult()) return;
    // A preview: the experience of all the chosen food is counted for him without changing his
    // data.
    LevelReached reached = LevelFromExp(*target, UnitUpgrade::AllFood().nExp);
    ShowLevel(*target, reached.nLevel, reached.fShare);
}

void CpUI_UnitUpgrade::ShowLevel(const CUnitInfo& unit, int nLevel, float fShare) {
    int nMax = CUnitInfo::GetMaxLevel(unit);
    // At the highest level MAX replaces the numbers; level 12 of 30 appears as 12 / 30 with the 12
    // in green.
    m_Unit->m_Lv->SetText(nLevel >= nMax ? AtLevel("MAX")
                                         : AtLevel(fmt::format("[00ff00]{}[ffffff] / {}", nLevel, nMax)));
    m_Unit->m_ExpGage->SetFillAmount(fShare);
    m_Unit->m_ExpRate->SetText(fmt::format("{}%", ToWhole<int>(fShare * 100)));
}

// What the server says has become of him

void CpUI_UnitUpgrade::Celebrate(const CUnitInfo& before, const Shared<CUnitInfo>& target) {
    m_Celebration.Stop();
    m_Celebration = Start(Play(before, target));
}

// Takes before by value, as a coroutine outlives the call that started it and a reference to the
// caller's copy could dangle after the first wait.
Task CpUI_UnitUpgrade::Play(CUnitInfo before, Shared<CUnitInfo> target) {
    LevelReached now = LevelFromExp(before);
    // The target has the new numbers already, so the gauge is set back to the old ones first.
    ShowLevel(before, now.nLevel, now.fShare);
    List<Ref<Object>> food;
    for (int i = 0; i < std::ssize(m_UnitIcon); ++i)
        for (Object* slot : {&m_UnitIcon[i]->Owner(), &m_ItemIcon[i]->Owner()})
            if (slot->IsActiveSelf()) food.push_back(slot);
    Sparks::FlyTogether(food, &m_Unit->Owner());
    co_await Seconds(2.5f);
    co_await FillGauge(before, target);
    if (target->data.byLevel > before.data.byLevel) {
        m_UIResult->ShowBefore(before);
        ShowResult(true);
        m_Unit->UpdateUI({});
        m_Result->Show(target->tbl, eCmd::UU_CloseResult);
        co_await Seconds(1.3f);
        m_UIResult->ShowAfter(*target);
    }
    // Redraw and not UpdateUI, since this task is still running and UpdateUI would do nothing.
    Redraw();
    Tutorial::StartTutorialAfter(Upgrade_Unit_0, Upgrade_Unit_4, Upgrade_Unit_5);
}

Task CpUI_UnitUpgrade::FillGauge(CUnitInfo before, Shared<CUnitInfo> target) {
    LevelReached now = LevelFromExp(before), then = LevelFromExp(*target);
    constexpr float LevelsASecond = 3;
    while (now.nLevel < then.nLevel) {
        // A whole level takes a third of a second. What goes past 1 is dropped, so at most one
        // level is gained in a frame and the next one starts from 0.
        now.fShare += LevelsASecond * Clock::Delta();
        if (now.fShare >= 1) {
            now = {now.nLevel + 1, 0};
            SoundMgr::PlayUIEffectSound("CharUpgrade_LevelUp");
        }
        ShowLevel(*target, now.nLevel, now.fShare);
        co_await NextFrame();
    }
    while (now.fShare < then.fShare) {
        // Slows down towards the end: with 0.6 left the speed is 0.65 * 2.8 = 1.82 a second, close
        // to the goal it is 0.05 * 2.8 = 0.14. Without the 0.05 the gauge would creep towards the
        // goal and the loop would hardly end. With it the last step may go past, which std::min
        // hides.
        now.fShare += Clock::Delta() * (then.fShare + 0.05f - now.fShare) * 2.8f;
        ShowLevel(*target, now.nLevel, std::min(now.fShare, then.fShare));
        co_await NextFrame();
    }
}

bool CpUI_UnitUpgrade::IsResult() { return m_This && m_This->m_UIResult->Owner().IsActiveSelf(); }

void CpUI_UnitUpgrade::ShowResult(bool bShow) {
    // Opening is let through during the celebration because Play itself opens the page.
    if (!m_This || (!bShow && m_This->m_Celebration)) return; // there is still something to see
    m_This->m_UIResult->SetActive(bShow);
    if (bShow) return;
    m_This->m_Result->Hide();
    // The page is hidden by now, so IsResult is false and the target appears in m_Unit again.
    m_This->UpdateUI();
    Tutorial::StartTutorialAfter(Upgrade_Unit_0, Upgrade_Unit_5, Upgrade_Unit_6);
}
