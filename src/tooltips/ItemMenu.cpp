/*
 * Decides which buttons an item's panel shows and carries out selling, exploring, enhancing and
 * closing. UpdateMenu looks up the first fitting line of a table by item kind, panel state and
 * side, drops buttons that would lead nowhere, and spreads the rest over the width. The commands
 * get the panel as a component and read the item through the panel's side, from arrays that the
 * panels share. Those arrays can change while a question is open, so a sale checks the serial
 * again before it is sent.
 */
#include "tooltips/TooltipItem.h"

#include "core/Code.h"
#include "crafting/ItemUpgrade.h"
#include "data/KW.h"
#include "heroes/UnitEvolution.h"
#include "heroes/UnitProfile.h"
#include "inventory/GivingAway.h"
#include "inventory/InvenItem.h"
#include "quests/Tutorial.h"
#include "tooltips/TooltipExplore.h"
#include "tooltips/TooltipUnit.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

// The buttons of an item's panel: which ones there are, and what those do that lead elsewhere.

namespace {

using enum eItemType;
using State = TooltipItem::eUIState;
using Btn = TooltipItem::eBtn;

// Gives each kind one bit, so that a set of kinds is one number and belonging to it is a single
// AND. Kinds with the values 0 and 3 make 9. The values must stay below the number of bits in an
// unsigned.
constexpr unsigned Kinds(auto... type) { return ((1u << static_cast<int>(type)) | ...); }
constexpr unsigned Equipment = Kinds(Weapon, Armor, Necklace, Ring), All = ~0u;
constexpr unsigned Ingredients = Kinds(HeroStone, Source, EvolutionFruit);

// CNT is no real state, so it can stand for any of them; in a row of buttons the same name marks
// an empty place.
constexpr auto AnyState = State::CNT;
enum eWhere { Both, OnLeft };

// Whose place in the row it is, from left to right
using Places = std::array<Btn, 4>;
constexpr Places Row(Btn a = Btn::CNT, Btn b = Btn::CNT, Btn c = Btn::CNT, Btn d = Btn::CNT) {
    return {a, b, c, d};
}

// The first line that fits decides.
struct Menu {
    unsigned kinds;
    State state;
    eWhere where;
    Places buttons;
};
// Order matters. A line for one state has to come before the AnyState line for the same kinds, and
// OnLeft before Both, or it would never be reached. The last line fits everything and must stay
// last.
constexpr Menu menus[] = {
    {All, State::Store, Both, Row()},
    {All, State::UnitEvolution_Material, Both, Row(Btn::Explore)}, // the player may have none yet
    {Equipment | Kinds(Design, Etc), State::UserProfile, Both, Row()},
    {Equipment, State::UnitEquip, Both, Row(Btn::Upgrade, Btn::Unequip, Btn::ResetOption)},
    {Equipment, AnyState, OnLeft, Row(Btn::Sell, Btn::ResetOption, Btn::Upgrade)},
    {Equipment, AnyState, Both, Row(Btn::Sell, Btn::ResetOption, Btn::Upgrade, Btn::Equip)},
    {Kinds(RandomBox, MagicJewel, VipExp), AnyState, Both, Row(Btn::Sell, Btn::Use)},
    {Ingredients, State::UserProfile, Both, Row(Btn::Store, Btn::Explore)},
    {Ingredients | Kinds(UpgradeStone), AnyState, Both, Row(Btn::Sell, Btn::Explore)},
    {Kinds(SpPotion, ApPotion), AnyState, Both, Row(Btn::Sell, Btn::Store, Btn::Use)},
    {Kinds(Card), AnyState, Both, Row(Btn::Sell, Btn::Use, Btn::Equip)},
    {Kinds(Essence), AnyState, Both, Row(Btn::Explore, Btn::Use)},
    {Kinds(UnitUpgrade), State::UserProfile, Both, Row(Btn::Store)},
    {Kinds(UnitUpgrade), AnyState, Both, Row(Btn::Sell, Btn::Store)},
    {Kinds(Piece), AnyState, Both, Row(Btn::Sell, Btn::MakePiece)},
    {Kinds(Medal), AnyState, Both, Row()},
    {Kinds(SoulStone), AnyState, OnLeft, Row(Btn::CNT, Btn::Unequip)},
    {Kinds(SoulStone), AnyState, Both, Row(Btn::Sell, Btn::Equip, Btn::Use)},
    {All, AnyState, Both, Row(Btn::Sell)},
};

const Menu& MenuFor(eItemType type, State state, eTTSide side) {
    // The result is used without a test for the end, which holds as long as the table closes with
    // a line that fits every kind, state and side.
    return *std::ranges::find_if(menus, [&](const Menu& menu) {
        return (menu.kinds & Kinds(type)) && (menu.state == AnyState || menu.state == state) &&
               (menu.where == Both || side == eTTSide::Left);
    });
}

}

// They share the width of the panel; one alone stands in the middle.
static void ShowRow(const List<Ref<Object>>& buttons) {
    constexpr float Width = 569, Gap = 3, Border = 16;
    auto nButtons = static_cast<float>(buttons.size());
    // Counting at least two keeps a single button at half the width and avoids dividing by zero
    // for an empty row. Four buttons are 572 / 4 - 3 = 140 wide, with centers at -214.5, -71.5,
    // 71.5 and 214.5; a single one is 283 wide at 0.
    float fWidth = (Width + Gap) / std::max(nButtons, 2.0f) - Gap;
    float fX = -(fWidth + Gap) * (nButtons - 1) / 2;
    for (const Ref<Object>& button : buttons) {
        button->SetActive(true);
        button->SetX(std::exchange(fX, fX + fWidth + Gap));
        button->Get<Sprite>()->SetWidth(fWidth);
        button->GetBelow<Label>()->SetWidth(fWidth - Border);
    }
}

void TooltipItem::UpdateMenu() {
    if (!m_goDefaultMenu) return;
    const CItemData& tbl = *aItemTbl[m_eSide];
    // ShowRow only switches buttons on, so those from the previous item have to go first.
    for (const Ref<Object>& button : m_goMenu) button->SetActive(false);
    List<Ref<Object>> row;
    for (Btn button : MenuFor(tbl.itemType, m_eMenu, m_eSide).buttons) {
        // Not every essence and piece can be made into something.
        bool bMakes = button == Btn::MakePiece || (button == Btn::Use && tbl.itemType == Essence);
        // Empty places and dropped buttons are left out of the row altogether, so the others close
        // up: an essence without a make code shows Explore alone in the middle.
        if (button != Btn::CNT && (!bMakes || IsCode(tbl.makeCode))) row.push_back(m_goMenu[button]);
    }
    ShowRow(row);
    bool bMixes = (Kinds(Card, Essence, SoulStone) & Kinds(tbl.itemType)) != 0;
    m_ulUse->SetText(KW::Get(bMixes ? "STR_CARDMIX_15_2" : "STR_USE_00"));
    // In a profile or the store the item isn't at the player's disposal, so there is nothing to
    // extract.
    bool bOwned = m_eMenu != State::UserProfile && m_eMenu != State::Store;
    m_goExtract->SetActive(bOwned && (Equipment & Kinds(tbl.itemType)));
}

void Cmd_TI_SellItem_Direct(Ref<Component> component) {
    Ref<TooltipItem> panel = As<TooltipItem>(component);
    if (!panel) return;
    eTTSide side = panel->m_eSide;
    const CItemData& tbl = *TooltipItem::aItemTbl[side];
    bool bCard = TooltipItem::aTTType[side] == eTTType::Card;
    std::int64_t nSerial =
        bCard ? TooltipItem::aCard[side]->m_Data.Serial : TooltipItem::aItem[side]->m_Data.Serial;
    // SubjectOr falls back on the serial passed in, so with no subject noted the test lets the
    // sale through.
    if (MsgBox::SubjectOr(nSerial) != nSerial) return; // the panel shows something else by now
    // Anything above Normal is asked about first. The box gets this same command and component, so
    // a yes leads back here; with the box open the question is passed over and the sale goes out.
    // The price covers the whole stack, or one card.
    if (tbl.nGrade > eGrade::Normal && !MsgBox::bShow()) {
        int nPrice = PriceOf(tbl, bCard ? 1 : int(TooltipItem::aItem[side]->m_Data.nCount));
        PreciousThings precious;
        bCard ? precious.Consider(*TooltipItem::aCard[side]) : precious.Consider(*TooltipItem::aItem[side]);
        MsgBox::Ask(SaleQuestion(precious.Warning(), nPrice), eCmd::TI_SellItem_Direct, {}, component);
        return MsgBox::SetSubject(nSerial);
    }
    bCard ? InvenItem::SendSellCard(TooltipItem::aCard[side], component)
          : InvenItem::SendSellItem(TooltipItem::aItem[side], component);
}

void Cmd_TI_OpenExploreInfo(Ref<Component> component) {
    // Takes the table row and not an owned item, so it also works for a material the player has
    // none of.
    if (Ref<TooltipItem> panel = As<TooltipItem>(component))
        TooltipExplore::Show(true, TooltipItem::aItemTbl[panel->m_eSide]);
}

void Cmd_TI_ItemUpgrade(Ref<Component> component) {
    // These two screens have their own way into enhancing. Elsewhere it starts directly, provided
    // the player owns the item shown.
    if (UIMgr::CurUIState() == eUI::Inven_Item || UIMgr::CurUIState() == eUI::UnitProfile)
        return InvenItem::ProcShowItemUpgrade(component);
    if (Shared<CItem> item = TooltipItem::GetOwnItem(component)) ItemUpgrade::Begin(item);
}

void Cmd_TI_TutoItemUpgrade() {
    // The tutorial has no button to pass on, so the right panel stands in for it.
    if (Ref<TooltipItem> panel = TooltipItem::GetThis(eTTSide::Right)) Cmd_TI_ItemUpgrade(panel);
}

void Cmd_TI_CloseTooltip_Item(Ref<Component> component) {
    Ref<TooltipItem> panel = As<TooltipItem>(component);
    // Each screen undoes its own state when the panel closes. The named cases return from within
    // the switch; only the default one goes on to redraw the hero's status below.
    switch (UIMgr::CurUIState()) {
    case eUI::Inven_Item: return InvenItem::ProcCloseTooltipItem(component);
    case eUI::UnitProfile: return UnitProfile::ProcCloseTooltipItem(panel);
    case eUI::SoulScroll: return TooltipItem::Close(panel->m_eSide);
    case eUI::UnitEvolution: TooltipItem::Close(eTTSide::Right); return UnitEvolution::UpdateUI();
    default: TooltipItem::Close(eTTSide::Right);
    }
    if (TooltipUnit::IsShow()) TooltipUnit::UpdateUI_Status(TooltipUnit::m_UnitInfo);
}
