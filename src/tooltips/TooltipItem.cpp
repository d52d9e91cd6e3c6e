/*
 * Runs the two panels that show an item or a card on the left and right of the screen. What a side
 * shows is kept in static arrays and the open panel in m_aThis, so the content is set before a
 * panel exists and outlasts it. Show copies the thing into its side, opens or reuses the panel and
 * draws it; the drawing methods find their content through m_eSide. A change on the left also
 * renews the lines on the right. Panels of owned things watch whether the player still has them
 * and close when he doesn't.
 */
#include "tooltips/TooltipItem.h"

#include "crafting/CpResetItemOption.h"
#include "crafting/CpUI_ItemMake_Popup.h"
#include "data/tables/ItemMakeDataTbl.h"
#include "heroes/AbilitySources.h"
#include "inventory/CpUI_InvenItem.h"
#include "inventory/CpUI_InvenItemPopUp.h"
#include "inventory/Kinds.h"
#include "player/DB.h"
#include "player/Possessions.h"
#include "quests/Tutorial.h"
#include "social/Chatting.h"
#include "tooltips/CpUI_ItemLines.h"
#include "tooltips/TooltipUnit.h"
#include "ui/MsgBox.h"
#include "ui/commands/CpCmd.h"
#include "ui/slots/Icon.h"

REGISTER(TooltipItem)

using enum eTTSide;

// The two panels

static Array<Ref<TooltipItem>, 2> m_aThis;

Ref<TooltipItem> TooltipItem::GetThis(eTTSide side) { return m_aThis[side]; }
bool TooltipItem::IsShow(eTTSide side) { return static_cast<bool>(m_aThis[side]); }
// aTTType keeps its value after the panel has closed, so it counts only while the side is open.
bool TooltipItem::IsShow(eTTSide side, eTTType type) { return IsShow(side) && aTTType[side] == type; }
bool TooltipItem::IsShow(eTTSide side, std::int64_t Serial) {
    return IsShow(side, eTTType::Item) && aItem[side]->m_Data.Serial == Serial;
}

// In the collection book the panel is wider, stands in the middle and has no buttons.
static Ref<TooltipItem> Open(eTTSide side, bool bBook) {
    // The book has a template of its own, so an open panel is reused only if both or neither are
    // for the book. m_eMenu still holds the former state here, because Show sets the new one after
    // this call.
    if (Ref<TooltipItem> open = m_aThis[side]) {
        if ((open->m_eMenu == TooltipItem::eUIState::Book) == bBook) return open;
        Destroy(&open->Owner());
    }
    constexpr float WayLeft = -630;
    WindowPlan plan{.strTemplate = bBook ? "pf_Tooltip_Item_Book" : "pf_Tooltip_Item", .vPos{0, 0, -60}};
    if (side == Left) plan.vPos = {WayLeft, 0, -55};
    // If the panel can't be made, the side stays empty and counts as closed, and Show returns
    // none.
    m_aThis[side] = As<TooltipItem>(WindowSteps::Make(plan, ComponentType::Of<TooltipItem>()));
    if (m_aThis[side]) WindowSteps::FadeIn(&m_aThis[side]->Owner());
    return m_aThis[side];
}

// Each button gets this panel as its component, from which a command learns the side and so the
// thing that it is about.
void TooltipItem::OnCreated() {
    for (const Ref<CpCmd>& button : Owner().GetAllBelow<CpCmd>()) button->component = this;
}

Ref<TooltipItem> TooltipItem::Show(eTTType type, eUIState state, eTTSide side) {
    // Type and row come first, as all that follows reads them. The caller has already filled aCard
    // or aItem for this side.
    aTTType[side] = type;
    aItemTbl[side] = type == eTTType::Card ? aCard[side]->m_Tbl : aItem[side]->m_Tbl;
    Ref<TooltipItem> panel = Open(side, state == eUIState::Book);
    if (!panel) return {};
    panel->m_eSide = side;
    panel->m_eMenu = state;
    // IsOwned reads both m_eSide and m_eMenu, so it may be asked only after they are set.
    panel->m_bWasOwned = panel->IsOwned();
    panel->ForgetNew();
    panel->UpdateUI(true);
    // What lies on the right is compared with what is worn.
    if (side == Left && IsShow(Right)) m_aThis[Right]->UpdateLines(false);
    CheckTutorial();
    return panel;
}

Ref<TooltipItem> TooltipItem::Show(const Shared<CItem>& item, eUIState state, eTTSide side) {
    if (!item || !item->IsValid()) return {};
    // The panel works on a copy, so a later change of the item shows only after UpdateItem has
    // copied it again.
    aItem[side]->Copy(item);
    return Show(eTTType::Item, state, side);
}
Ref<TooltipItem> TooltipItem::Show(const Shared<CCard>& card, eUIState state, eTTSide side) {
    if (!card || !card->IsValid()) return {};
    aCard[side]->Copy(card);
    return Show(eTTType::Card, state, side);
}

void TooltipItem::Close(eTTSide side) {
    CpUI_ItemMake_Popup::Show(false);
    // The side is emptied before the panel fades out. IsShow then says at once that it is closed,
    // and a new panel can open there while the old one is still fading.
    Ref<TooltipItem> panel = std::exchange(m_aThis[side], {});
    using eRunes = CpResetItemOption::eUIType;
    if (CpResetItemOption::m_eUIType == eRunes::ResetOption) // opened from either, it lies over both sides
        CpResetItemOption::Show(false, eRunes::ResetOption, {});
    // The popups above are closed even when this side has no panel.
    if (!panel) return;
    WindowSteps::FadeOutAndDestroy(&panel->Owner());
    if (side == Left && IsShow(Right)) m_aThis[Right]->UpdateLines(false);
}

void TooltipItem::Close() {
    Close(Left); // the hero stands behind it
    Close(Right);
}

Shared<CItem> TooltipItem::GetOwnItem(const Ref<Component>& panel) {
    Ref<TooltipItem> shown = As<TooltipItem>(panel);
    // A card's serial mustn't be sought among the items, so a panel with a card counts as having
    // none and gives 0.
    bool bItem = shown && aTTType[shown->m_eSide] == eTTType::Item;
    return User::GetItem(MsgBox::SubjectOr(bItem ? std::int64_t(aItem[shown->m_eSide]->m_Data.Serial) : 0));
}

void TooltipItem::UpdateUI(eTTSide side) {
    if (IsShow(side)) m_aThis[side]->UpdateUI(false);
}

void TooltipItem::UpdateItem(const Shared<CItem>& item) {
    if (Shared<CUnitInfo> wearer = User::GetWearer(item->m_Data.Serial).unit) Strengthen(*wearer);
    // Both sides are checked, since the same item may lie on both.
    for (eTTSide side : {Left, Right})
        if (IsShow(side, item->m_Data.Serial)) {
            aItem[side]->Copy(item);
            UpdateUI(side);
        }
}

void TooltipItem::UpdateUI_EquipType_Value() {
    if (IsShow(Right)) m_aThis[Right]->UpdateLines(false);
}

void TooltipItem::CheckTutorial() {
    using enum eTutorial_0;
    using Second = eTutorial_1;
    // The calls are tried in order, and the first that returns true keeps the later ones from
    // being made.
    Tutorial::StartTutorialAfter(Equip_Item_0, Equip_Item_3, Equip_Item_4) ||
        Tutorial::StartTutorialAfter(Equip_Item_0, Equip_Item_8, Equip_Item_9) ||
        Tutorial::StartTutorialAfter(Second::Upgrade_Item_0, Second::Upgrade_Item_1, Second::Upgrade_Item_2);
}

// One panel

bool TooltipItem::IsOwned() const {
    // In these states the panel doesn't stand for something of the player's, so it isn't closed
    // for lack of an owner.
    if (m_eMenu == eUIState::Store || m_eMenu == eUIState::UserProfile || m_eMenu == eUIState::Book)
        return false;
    if (aTTType[m_eSide] == eTTType::Card) return User::GetCard(aCard[m_eSide]->m_Data.Serial) != nullptr;
    std::int64_t Serial = aItem[m_eSide]->m_Data.Serial;
    if (Serial == 0) return false;
    // What GetItem doesn't find is sought by its serial among the kind to which the type of the
    // item belongs.
    return User::GetItem(Serial) || KindOf(TabOf(aItemTbl[m_eSide]->itemType)).Find(Serial);
}

void TooltipItem::OnUpdate() {
    // A thing that wasn't owned when it was shown can't be lost, so its panel stays. The
    // comparison with this stops a panel that is already fading from closing its successor on the
    // same side.
    if (!m_bWasOwned || m_aThis[m_eSide] != this || IsOwned()) return;
    if (m_eSide == Left) TooltipUnit::ShowActorAndTopLayer(true); // who wore it stands behind
    Close(m_eSide);
}

// What the player has looked at isn't new any more.
void TooltipItem::ForgetNew() const {
    bool bCard = aTTType[m_eSide] == eTTType::Card;
    std::int64_t Serial = bCard ? aCard[m_eSide]->m_Data.Serial : aItem[m_eSide]->m_Data.Serial;
    // For what isn't new the method ends here, which spares the inventory windows a redraw at each
    // look.
    if (!DB::IsNew(std::to_string(Serial))) return;
    DB::Delete_NewKey(std::to_string(Serial));
    if (CpUI_InvenItem::IsShow()) CpUI_InvenItem::m_This->UpdateUI();
    if (!bCard) CpUI_InvenItemPopUp::UpdateUI_ItemList(false);
}

void TooltipItem::UpdateUI(bool bOther) {
    const CItemData& tbl = *aItemTbl[m_eSide];
    bool bCard = aTTType[m_eSide] == eTTType::Card;
    m_usItemType->SetPicture(GetItemTypeSprite(tbl.itemType));
    m_usItemType->SetNaturalSize();
    // Cards have no upgrade level here, so their name is written with 0.
    _UpdateUI_Tooltip_Name(m_ulName, aItemTbl[m_eSide], bCard ? 0 : int(aItem[m_eSide]->m_Data.byUpgrade));
    m_Card->SetActive(bCard);
    m_Item->SetActive(!bCard);
    // Only the slot that is shown gets data; the array for the other type may still hold what the
    // side showed earlier.
    bCard ? m_Card->UpdateData(aCard[m_eSide]) : m_Item->UpdateData(aItem[m_eSide]);
    bool bKeepsake = tbl.itemType == eItemType::Piece; // the gauge below counts them
    m_Item->m_Grade->SetActive(!bKeepsake);
    m_Item->m_Count->SetActive(!bKeepsake);
    UpdateSockets();
    UpdateGauge();
    UpdateMade();
    UpdateMenu();
    UpdateLines(bOther);
    if (m_goNextCard) m_goNextCard->SetActive(!Chatting::IsShow());
}

void TooltipItem::UpdateLines(bool bFromTop) {
    bool bCard = aTTType[m_eSide] == eTTType::Card;
    m_Lines->UpdateUI(bCard ? LinesOf(*aCard[m_eSide]) : LinesOf(*aItem[m_eSide], m_eSide), bFromTop);
}

void TooltipItem::UpdateSockets() {
    if (!m_goSockets) return;
    bool bSockets = IsEquipment(*aItemTbl[m_eSide]);
    m_goSockets->SetActive(bSockets);
    if (!bSockets) return;
    const CItem& item = *aItem[m_eSide];
    for (int i = 0; i < std::ssize(item.m_aCard); ++i) {
        // A socket is closed, full or empty, and the lock is looked at first: a closed one shows
        // the lock and never a card. An empty one shows a plus, which is dimmed while the player
        // has no card to put in.
        bool bLocked = item.m_Data.bLock[i] != 0, bCard = !bLocked && item.m_aCard[i]->IsValid();
        m_aSocketCard[i]->SetActive(bCard);
        if (bCard) m_aSocketCard[i]->UpdateData(item.m_aCard[i]->m_Tbl);
        m_usCardInfo[i]->SetActive(!bCard);
        m_usCardInfo[i]->SetPicture(bLocked            ? "Img_Lock"
                                    : User::HaveCard() ? "Img_plus"
                                                       : "Img_plus_Disable");
        m_usCardInfo[i]->SetNaturalSize();
    }
}

// How many pieces there are of those that it takes.
void TooltipItem::UpdateGauge() {
    if (!m_goPieces) return;
    Row<CItemData> tbl = aItemTbl[m_eSide];
    Row<CItemMakeData> recipe =
        tbl->itemType == eItemType::Piece ? ItemMakeDataTbl::GetData(tbl->makeCode) : nullptr;
    m_goPieces->SetActive(static_cast<bool>(recipe));
    if (!recipe) return;
    // The first material of the recipe gives the number that is needed.
    int nOwned = User::GetPieceCnt(tbl), nNeeded = recipe->aInfo.material.aItem[0].nCnt;
    // With 30 of 40 pieces the gauge gets 0.75, with 50 of 40 it gets 1.25. A need of 0 gives 0
    // instead of a division by zero.
    m_usPieceGauge->SetFillAmount(nNeeded > 0 ? static_cast<float>(nOwned) / static_cast<float>(nNeeded) : 0);
    m_ulPieceCnt->SetText(fmt::format("{} / {}", nOwned, nNeeded));
}

// Below a design stands what it makes.
void TooltipItem::UpdateMade() {
    if (!m_goMakeInfo) return;
    const CItemData& tbl = *aItemTbl[m_eSide];
    Row<CItemMakeData> recipe =
        tbl.itemType == eItemType::Design ? ItemMakeDataTbl::GetData(tbl.makeCode) : nullptr;
    m_goMakeInfo->SetActive(static_cast<bool>(recipe));
    if (!recipe) return;
    // The hero stays none both when the recipe makes an item and when its unit has no row; in
    // either case the item slot is shown and filled.
    Row<CUnitData> hero =
        recipe->aInfo.nResultType == eMakeType::Unit ? UnitTbl::GetData(recipe->aInfo.resultItem) : nullptr;
    m_cpMakeSlot->SetActive(!hero);
    m_cpMakeUnit->SetActive(static_cast<bool>(hero));
    if (!hero) return m_cpMakeSlot->UpdateData(ItemTbl::GetData(recipe->aInfo.resultItem));
    m_cpMakeUnit->UpdateUI(hero, false);
    Icon::SetStars(m_cpMakeUnit->m_Grade, hero->grade);
    Icon::Show(m_cpMakeUnit->m_Grade, true);
}
