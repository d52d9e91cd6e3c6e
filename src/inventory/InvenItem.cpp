/*
 * Keeps the one state that says which tab of the inventory is open and for what work. Open alone
 * changes it: Show leads there, and the menu commands get there through GoTo once the present
 * state allows the step. Closing leaves openState as it was, so whoever reads it has to ask IsShow
 * too.
 */
#include "inventory/InvenItem.h"

#include "battle/BattleMsg.h"
#include "battle/Stage.h"
#include "crafting/CardMix.h"
#include "crafting/ItemUpgrade.h"
#include "inventory/CpUI_InvenItem.h"
#include "inventory/Kinds.h"
#include "inventory/SellBox.h"
#include "inventory/SortMenu.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "net/Net.h"
#include "player/DB.h"
#include "player/Possessions.h"
#include "tooltips/TooltipExplore.h"
#include "tooltips/TooltipItem.h"
#include "ui/commands/Commands.h"

// Opening the inventory, and going from one state to another.

namespace {

InvenItem::eUISubState openState{};

// The player has seen what was new in a tab, even what the server has given him beyond his places.
void ForgetNews(const Kind& kind) {
    auto forget = [](const auto& owned) {
        for (const auto& it : owned)
            if (it->IsValid()) DB::Delete_NewKey(std::to_string(it->m_Data.Serial));
    };
    // Cards are the kind without aItem. Their list has another type, which is why the lambda is
    // generic.
    kind.aItem ? forget(*kind.aItem) : forget(User::Card);
}

void Open(InvenItem::eUISubState state) {
    // Read before openState is exchanged below, because OpenState() follows it.
    eShowType from = OpenState().tab, to = StateOf(state).tab;
    if (from != to && InvenItem::IsShow()) ForgetNews(KindOf(from));
    // m_CurInven still names the list of the previous opening here. Pieces keep their direction
    // only if they were that list, and this must be settled before the sorting.
    if (InvenSort::m_CurInven != eInven::ePiece) InvenSort::m_Sort_Piece_HighLow = eHighLow::Low;
    for (eInven kind : {eInven::eItem, eInven::eCard, eInven::ePiece, eInven::eSoulStone})
        InvenSort::Sort(kind);
    // Nothing is sold or taken apart that was picked for something else.
    if (std::exchange(openState, state) != state || !InvenItem::IsShow()) m_SelectList.clear();
    InvenItem::m_tTempEquipItemSerial = 0;
    SellBox::Close();
    CardMix::Show(false);
    // Enhancing may stay open beside a tab that is only looked through; any other work closes it.
    if (StateOf(state).work != eWork::Browse) ItemUpgrade::Show(false);
    eInven order = KindOf(to).order;
    // Essences and medals have no order of their own, so cards stand in for them.
    InvenSort::m_CurInven = order == eInven::CNT ? eInven::eCard : order;
    CpUI_InvenItem::Show(true);
}

// The potions differ only in the type of the request. A potion that is null or no longer valid
// sends nothing.
template <class Request> void Drink(const Shared<CItem>& potion) {
    if (!potion || !potion->IsValid()) return;
    Request req;
    req.Serial = potion->m_Data.Serial;
    Net::SendOnce(req);
}

}

namespace InvenItem {

eUISubState UISubState() { return openState; }

void Show(bool bShow, eUISubState nUIState) {
    if (bShow) return Open(nUIState);
    // Asked before the window closes, since afterwards IsShow would no longer tell that the tab
    // had been seen.
    if (IsShow()) ForgetNews(KindOf(OpenState().tab));
    CloseCompanions();
    CpUI_InvenItem::Show(false);
}

bool IsShow() { return CpUI_InvenItem::IsShow(); }

eInven GetLeftUIState() { return IsShow() ? KindOf(OpenState().tab).order : eInven::CNT; }

void SendUseSpPotion(const Shared<CItem>& item) { Drink<USE_SP_POTION_REQ_C_TO_S>(item); }
void SendUseApPotion(const Shared<CItem>& item) { Drink<USE_AP_POTION_REQ_C_TO_S>(item); }

}

void Cmd_OpenInven_Item(int nState) {
    if (BattleMsg::IsBattling()) return;
    UIMgr::Show(eUI::Inven_Item, nState);
}

// Its menus

static void GoTo(InvenItem::eUISubState state) {
    TooltipExplore::Show(false, nullptr);
    TooltipItem::Close(eTTSide::Right);
    InvenItem::Show(true, state);
    CpUI_TrayUserInfo::UpdateUI_UserInfo();
}

void Cmd_II_ShowSellMenu() {
    // Making pieces leads to their sale as well: from Make_Piece the tab is PIECE, whose sell
    // state is Sell_Piece.
    if (OpenState().work == eWork::Browse || OpenState().work == eWork::Make)
        GoTo(KindOf(OpenState().tab).sell);
}
void Cmd_II_CancleSellItem() {
    if (OpenState().work == eWork::Sell) GoTo(KindOf(OpenState().tab).browse);
}
void Cmd_II_ChangeEsence() {
    if (openState == InvenItem::eUISubState::Essence) GoTo(InvenItem::eUISubState::Exchange_Essence);
}
void Cmd_II_ShowMakePieceMenu() {
    if (openState == InvenItem::eUISubState::Piece) GoTo(InvenItem::eUISubState::Make_Piece);
}
