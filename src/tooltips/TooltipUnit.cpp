/*
 * Shows one hero or pet beside other screens and passes presses on his equipment to whichever
 * panel answers there. Show stores where it was opened from, then UpdateUI fills the panel for the
 * unit; the layout, the book's parts and the list all depend on that state, so it has to be set
 * first. m_UnitInfo is the unit shown, and m_lShown and m_nPower remember whose power was written
 * last and how much it was. OnUpdate compares the two serials and closes the panel when they
 * differ. The commands at the end choose another unit, open equipment or close the panel.
 */
#include "tooltips/TooltipUnit.h"

#include "core/debug/CheatFlags.h"
#include "data/tables/ExpTbl.h"
#include "heroes/AbilitySources.h"
#include "heroes/CpUI_UnitProfile.h"
#include "heroes/CpUI_UnitSlot.h"
#include "heroes/MedalUpgrade.h"
#include "heroes/UnitProfile.h"
#include "inventory/CpUI_InvenItemPopUp.h"
#include "inventory/CpUI_RecommendItem.h"
#include "inventory/InvenItem.h"
#include "inventory/SortMenu.h"
#include "lobby/Book.h"
#include "lobby/UserProfile.h"
#include "party/CpUI_Party.h"
#include "party/Party.h"
#include "player/DB.h"
#include "player/Possessions.h"
#include "quests/Tutorial.h"
#include "ui/CpTweenCmd.h"
#include "ui/Figures.h"
#include "ui/Rows.h"
#include "ui/commands/Commands.h"

REGISTER(TooltipUnit)

namespace {

// What the panel looks like, by where it was opened from.
struct Layout {
    Vec3 vPos;     // of the hero
    Vec3 vFrameAt; // from there
    Vec2 vFrame;   // how large it is
    bool bShade;   // covers what lies beside it
    bool bList;    // with the other heroes, and the ways to grow
    // Hides his experience, equipment and medal, in InFuture as well as in InBook.
    bool bBook;    // he is nobody's
};
constexpr Layout BesideItems{{-410, 0, 0}, {95, -35, 0}, {600, 610}, true, true, false};
constexpr Layout InFuture{{-315, -90, 0}, {0, 62, 0}, {600, 416}, true, false, true};
constexpr Layout InBook{{-315, 0, 0}, {0, -35, 0}, {600, 610}, false, false, true};
// The same as BesideItems but without the shade, so what lies beside it stays uncovered.
constexpr Layout BesideHisProfile{{-410, 0, 0}, {95, -35, 0}, {600, 610}, false, true, false};
constexpr Layout BesideAPlayer{{-430, -46, 0}, {0, 0, 0}, {400, 610}, false, false, false};
// Indexed by eState, so the order must match: Default and Inventory share the first layout,
// UnitInven takes InFuture, and Book and Chatting share InBook. A new state needs its entry at the
// same position.
constexpr Array<Layout, 7> layouts{BesideItems,   BesideItems, InFuture, BesideHisProfile,
                                   BesideAPlayer, InBook,      InBook};

// The pets when the profile beside it shows one.
const List<Shared<CUnitInfo>>& Listed() {
    const Shared<CUnitInfo>& beside = UnitProfile::m_UnitInfo;
    // In the other states the heroes are listed, even when a pet is shown. Row numbers have a
    // meaning only within the list this returns, so counting, drawing and touching all go through
    // it.
    bool bPets = TooltipUnit::m_eState == TooltipUnit::eState::UnitProfile && beside && beside->IsPet();
    return bPets ? User::m_aPet : User::m_aUnit;
}

}

void TooltipUnit::OnCreated() {
    // The eight rows are used again as the list moves: the callback says which row is to show
    // which entry.
    MakeRows<CpUI_UnitSlot>(&m_CpUIList_Unit->Owner(), "pf_Tooltip_Unit_UnitSlot", m_aUnit);
    m_CpUIList_Unit->onUpdateList = [this](int nRow, int nData) { UpdateUI_Slot_Unit(nRow, nData); };
}

void TooltipUnit::Show(bool bShow, const Shared<CUnitInfo>& unitInfo, eState state) {
    // A missing or invalid unit closes the panel just as bShow = false does.
    if (!bShow || !unitInfo || !unitInfo->IsValid()) {
        if (!IsShow()) return;
        CpUI_RecommendItem::Show(false);
        MedalUpgrade::Show(false); // it is about who stands here
        // Stops the rising lines and their effects, so that they don't belong to whoever is shown
        // next.
        for (const Ref<Object>& effect : m_This->m_goEquipEffect) effect->SetActive(false);
        for (const Ref<Label>& line : m_This->m_ulAbilEffect) line->SetActive(false);
        m_This->m_Hero->Init();
        m_UnitInfo = nullptr;
        m_UnitCam = nullptr;
        return Hide();
    }
    // Asked before Open, after which the answer would be yes in either case.
    bool bWasOpen = IsShow();
    if (!Open()) return;
    m_UnitCam = &m_This->m_Hero->m_Model->m_camUnit->Owner();
    InvenSort::PutPartyFirst();
    // Must be set before UpdateUI and Listed, which both go by it.
    m_eState = state;
    UpdateUI(unitInfo);
    // Invalid entries aren't counted, so the list is only as long as there are units to show.
    m_This->m_CpUIList_Unit->ShowFromStart(
        static_cast<int>(std::ranges::count_if(Listed(), [](auto& unit) { return unit->IsValid(); })));
    TutorialCheck();
    // If the panel was open already, another panel may have hidden the hero through
    // ShowActorAndTopLayer, and he is left as he is.
    if (!bWasOpen) ShowActorAndTopLayer(true);
}

void TooltipUnit::ShowActorAndTopLayer(bool bShow) {
    if (!m_This) return;
    m_This->m_Hero->m_Model->SetActive(bShow);
    m_This->m_upTop->SetActive(bShow);
}

void TooltipUnit::TutorialCheck() {
    using enum eTutorial_0;
    // The second lesson is tried only if the first one didn't start.
    Tutorial::StartTutorialAfter(Equip_Item_0, Equip_Item_1, Equip_Item_2) ||
        Tutorial::StartTutorialAfter(Equip_Item_0, Equip_Item_5, Equip_Item_6);
}

// Who is shown

void TooltipUnit::UpdateUI(const Shared<CUnitInfo>& unitInfo) {
    if (!IsShow() || !unitInfo || !unitInfo->IsValid()) return;
    m_UnitInfo = unitInfo;
    Strengthen(*unitInfo); // what is said about his skills follows from his strength
    const CUnitInfo& info = *unitInfo;
    m_This->UpdateUI_Layout(info);
    m_This->UpdateUI_UnitButton(info);
    // Comes before UpdateUI_Level, which writes over the level text only for units at their
    // highest level and leaves it alone for the others.
    m_This->m_Hero->UpdateUI(unitInfo);
    m_This->UpdateUI_Level(info);
    m_This->UpdateUI_Power(info);
    m_This->UpdateUI_Equip(info);
    m_This->UpdateUI_MedalGrade(info);

    // The player has seen him now.
    std::string strSerial = std::to_string(info.data.Serial);
    // Ends here for a unit that isn't new. For a new one the key is deleted first, so that the
    // party and the profile are drawn without it.
    if (!DB::IsNew(strSerial)) return;
    DB::Delete_NewKey(strSerial);
    if (CpUI_Party::m_This) CpUI_Party::m_This->UpdateUI();
    CpUI_UnitProfile::UpdateUI();
}

void TooltipUnit::UpdateUI_Layout(const CUnitInfo& info) {
    const Layout& layout = layouts[m_eState];
    bool bHero = !info.IsPet();
    m_BG->SetActive(layout.bShade);
    m_goPosRoot->SetPosition(layout.vPos);
    m_usFrame->Owner().SetPosition(layout.vFrameAt);
    m_usFrame->SetWidth(layout.vFrame.x);
    m_usFrame->SetHeight(layout.vFrame.y);
    m_goList->SetActive(layout.bList);
    m_goMenu->SetActive(layout.bList);
    m_goExp->SetActive(!layout.bBook);
    m_goAutoEquip->SetActive(bHero);
    m_goEquip->SetActive(bHero && !layout.bBook);
    m_goMedal->SetActive(bHero && !layout.bBook);
    UpdateUI_Book(info);
}

// Heroes have one button, which leads to all their ways to grow; pets have two.
void TooltipUnit::UpdateUI_UnitButton(const CUnitInfo& info) {
    // A pet shows one of three buttons: upgrade below the highest level, then fusion for a legend
    // and promotion for the other grades. Transcendence stands beside it in each case.
    bool bPet = info.IsPet(), bMax = CUnitInfo::CheckLvMax(info), bLegend = info.tbl->grade == eGrade::Legend;
    m_goUpgradeBtn_Hero->SetActive(!bPet);
    m_goUpgradeBtn_Pet->SetActive(bPet && !bMax);
    m_goPromotionButton->SetActive(bPet && bMax && !bLegend);
    m_goFusionButton->SetActive(bPet && bMax && bLegend);
    m_goTranscendenceButton->SetActive(bPet);
}

void TooltipUnit::UpdateUI_Level(const CUnitInfo& info) {
    if (!CUnitInfo::CheckLvMax(info)) return;
    std::string strMax = AtLevel("[efad00]MAX");
    // In the book the highest level follows, so a unit that ends at 60 gets "/60" behind the MAX.
    if (layouts[m_eState].bBook) strMax += fmt::format("[-]/{}", CUnitInfo::GetMaxLevel(info));
    m_Hero->m_Lv->SetText(strMax);
}

void TooltipUnit::UpdateUI_Power(const CUnitInfo& info) {
    int nPower = CUnitInfo::Calc_Power(info);
    m_Hero->m_ulPower->SetText(ToText(nPower, "n0"));
    // Who has become stronger before the player's eyes is glad about it.
    bool bSame = info.data.Serial != 0 && info.data.Serial == m_lShown;
    if (bSame && nPower > m_nPower) m_Hero->m_Model->Celebrate();
    m_lShown = info.data.Serial;
    m_nPower = nPower;
}

// Pass the unit that is shown. UpdateUI_Power stores his Serial in m_lShown while m_UnitInfo
// stays, so with somebody else OnUpdate would close the panel.
void TooltipUnit::UpdateUI_Status(const Shared<CUnitInfo>& unitInfo) {
    if (IsShow() && unitInfo && unitInfo->IsValid()) m_This->UpdateUI_Power(*unitInfo);
}

void TooltipUnit::UpdateUI_Lv(const Shared<CUnitInfo>& unitInfo) {
    if (!IsShow()) return;
    UpdateUI(unitInfo);
    CpUI_UnitProfile::UpdateUI_Panel();
}

void TooltipUnit::UpdateUI_Equip(const CUnitInfo& info) {
    for (int nSlot = 0; nSlot < std::ssize(m_aEquip); ++nSlot) {
        m_aEquip[nSlot]->SetActive(info.equip[nSlot]->IsValid());
        m_aEquip[nSlot]->UpdateData(info.equip[nSlot]);
        // The plus is lit if the player owns something for this place. On another user's profile
        // it stays dim, whatever the player owns.
        bool bOwned = m_eState != eState::UserProfile && User::HasEquipmentFor(eEquipSlot(nSlot));
        m_aEquipEnable[nSlot]->SetPicture(bOwned ? "Img_plus" : "Img_plus_Disable");
    }
}

void TooltipUnit::UpdateUI_MedalGrade(const CUnitInfo& info) {
    // A medal level without a row in the table gives nothing, and the picture is hidden.
    Row<CUnitMedalExpData> medal = UnitMedalExpTbl::GetData(info.data.wMedalLevel);
    m_utMedal->SetActive(static_cast<bool>(medal));
    if (medal) CpTweenCmd::Texture(m_utMedal, "UITexture_Icon_Rank", medal->strIcon);
}

void TooltipUnit::UpdateUI_Book(const CUnitInfo& info) {
    bool bBook = m_eState == eState::Book;
    // Goods are looked up in the book alone. Chatting has the same layout and the board button,
    // but no price and nothing to buy.
    Row<CUnitData> goods = bBook ? Book::GoodsOf(info.tbl) : nullptr;
    m_goBook->SetActive(bBook);
    m_goCharBoardButton->SetActive(bBook || m_eState == eState::Chatting);
    m_goUnitBuy->SetActive(static_cast<bool>(goods));
    if (goods) m_ulHCoin->SetText(std::to_string(goods->nHeroBuy));
}

void TooltipUnit::OnUpdate() {
    // He has been given away, and somebody else may have his place.
    if (!m_UnitInfo || m_UnitInfo->data.Serial != m_lShown) return Show(false, {}, eState::Default);
    if (Cheat::m_bUpdateUnit && m_Hero->m_Model->Unit()) m_Hero->m_Model->Face();
    UpdateUI_Changes();
}

// The list

void TooltipUnit::Update_EquipUnequipItem() {
    if (IsShow()) m_This->m_CpUIList_Unit->UpdateListAll();
}

void TooltipUnit::UpdateUI_Slot_Unit(int nListIdx, int nDataIdx) {
    const Ref<CpUI_UnitSlot>& slot = m_aUnit[nListIdx];
    // nListIdx is the row on the screen, nDataIdx the entry in Listed(). Without an entry, or with
    // an invalid one, the row is hidden.
    const Shared<CUnitInfo>* unit = EntryFor(slot, Listed(), nDataIdx);
    if (!unit || !(*unit)->IsValid()) return slot->SetActive(false);
    slot->UpdateUI(*unit, true);
    slot->m_party->SetActive(Party::IsPartyMember(*unit));
    slot->m_select->SetActive(m_UnitInfo && m_UnitInfo->data.Serial == (*unit)->data.Serial);
}

void Cmd_TU_ClickUnitSlot(int nIdx) {
    if (!TooltipUnit::IsShow()) return;
    const Ref<CpUIList>& list = TooltipUnit::m_This->m_CpUIList_Unit;
    const Shared<CUnitInfo>* touched = EntryOf(list, nIdx, Listed());
    if (!touched || !(*touched)->IsValid()) return;
    // touched points into the user's list; the copy keeps hold of the unit whatever the calls
    // below do to that list.
    Shared<CUnitInfo> unit = *touched;
    TooltipUnit::UpdateUI(unit);
    // After UpdateUI, because the rows compare themselves with m_UnitInfo to find the one
    // selected.
    list->UpdateListAll();
    if (CpUI_UnitProfile::IsShow()) {
        // Set before the profile is drawn, which otherwise would still be about the unit before.
        UnitProfile::m_UnitInfo = unit;
        CpUI_UnitProfile::UpdateUI();
    }
    // What lies beside it is about him now.
    if (CpUI_RecommendItem::m_This) CpUI_RecommendItem::Show(true);
    CpUI_InvenItemPopUp::UpdateUI_ItemList(true);
    TooltipItem::UpdateUI_EquipType_Value();
}

// Equipment

// On these screens more than one panel answers.
struct EquipScreen {
    eUI screen;
    void (*click)(int nIdx);
};
// Screens that aren't named here go on to the general handling in Cmd_TU_ClickEquipSlot.
static constexpr EquipScreen equipScreens[] = {
    {eUI::Inven_Item, InvenItem::ProcClickToolTipUnitEquipSlot},
    {eUI::UserProfile, UserProfile::ProcClickToolTipUnitEquipSlot},
    {eUI::UnitProfile, UnitProfile::ProcClickToolTipUnitEquipSlot},
};

void Cmd_TU_ClickEquipSlot(int nSlot) {
    TooltipUnit::TutorialCheck();
    CpUI_RecommendItem::Show(false); // it would lie over what opens
    for (const EquipScreen& own : equipScreens)
        if (own.screen == UIMgr::CurUIState()) return own.click(nSlot);
    const Shared<CUnitInfo>& hero = TooltipUnit::m_UnitInfo;
    // The slot is checked before it is used as an index. Without a hero, or with a slot he doesn't
    // have, the lesson about equipment is told instead.
    if (!hero || nSlot < 0 || nSlot >= std::ssize(hero->equip))
        return Tutorial::Tutorial_Exception(eTutorial_0::Equip_Item_0);
    using Picker = CpUI_InvenItemPopUp;
    // A piece he wears is shown; for an empty place the picker offers some. The slot number serves
    // as the tab, so the first tabs must follow the order of the equipment slots.
    if (hero->equip[nSlot]->IsValid())
        TooltipItem::Show(hero->equip[nSlot], TooltipItem::eUIState::UnitEquip, eTTSide::Right);
    else
        Picker::Show(Picker::eUIState::Default, Picker::eTab(nSlot), eTTSide::Right);
}

void Cmd_TU_AutoEquip(int nValue) {
    constexpr int Best = 0;
    // 0 opens the recommendation; other values send an unequip request that names no item.
    if (nValue == Best)
        CpUI_RecommendItem::Show(true);
    else
        TooltipItem::SendUnequipItem({}, true);
}

bool TooltipUnit::IsShowRecommend() { return IsShow() && CpUI_RecommendItem::m_This; }

void Cmd_TU_CloseTooltipUnit() {
    // In the inventory the screen itself is shown anew instead of closing the panel directly.
    if (UIMgr::CurUIState() == eUI::Inven_Item)
        UIMgr::Show(eUI::Inven_Item);
    else
        TooltipUnit::Show(false, {}, TooltipUnit::eState::Default);
    // Comes last, so that an item still open on the right is drawn after the change of the hero's
    // panel.
    if (TooltipItem::IsShow(eTTSide::Right)) TooltipItem::UpdateUI(eTTSide::Right);
}
