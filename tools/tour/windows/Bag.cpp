/*
 * Leads into the bag and to a thing in it. Open turns a page into a tab, reached by button, and a
 * kind of work, reached by command; both forms of Tap go by the tab that is open at that moment,
 * so Open comes first.
 */
#include "tour/windows/Bag.h"

#include "inventory/CpUI_InvenItem.h"
#include "tour/Windows.h"

namespace Bag {

// By its tab, as long as the player only looks.
void Open(InvenItem::eUISubState page) {
    Press(eCmd::OpenInven_Item);
    const State state = StateOf(page);
    if (state.tab != eShowType::ITEM) Press(eCmd::OpenInven_Item, int(KindOf(state.tab).browse));
    if (state.work != eWork::Browse) Command(eCmd::OpenInven_Item, int(page));
}

void Tap(int nPlace) {
    const CpUI_InvenItem& window = *CpUI_InvenItem::m_This;
    // Cards and items are pressed by the index that their list gives for the place; kinds with
    // codes of their own take the place itself.
    if (OpenState().tab == eShowType::CARD)
        Press(eCmd::II_ClickCardSlot, window.m_CpUIList_Card->GetListIdx(nPlace));
    else if (KindOf(OpenState().tab).aCode.empty())
        Press(eCmd::ClickItemSlot, window.m_CpUIList_Item->GetListIdx(nPlace));
    else
        Press(eCmd::II_ClickEssenceSlot, nPlace);
}

void Tap(std::string_view strCode) {
    const Kind& kind = KindOf(OpenState().tab);
    int nPlace = 0;
    while (!kind.At(nPlace) || kind.At(nPlace).Tbl()->code != strCode) ++nPlace;
    Tap(nPlace);
}

}
