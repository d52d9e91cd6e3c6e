/*
 * Draws one place of the player's possessions into a reused row and returns what lies there, with
 * Fill doing the part common to items and cards.
 */
#include "inventory/Places.h"

#include "player/model/CItem.h"
#include "ui/slots/Icon.h"

// Null for an empty place.
template <class Slot, class T>
static Shared<T> Fill(const Ref<Slot>& slot, const List<Shared<T>>& owned, int nPlaces, int nDataIdx) {
    // With 30 places and 4 things, indexes 0 to 3 are filled, 4 to 29 are empty frames and 30 is
    // hidden. Negative indexes are hidden too and never reach the list below.
    slot->SetActive(nDataIdx >= 0 && nDataIdx < nPlaces);
    if (!slot->Owner().IsActiveSelf()) return {};
    bool bThere = nDataIdx < std::ssize(owned) && owned[nDataIdx] && owned[nDataIdx]->IsValid();
    Shared<T> there = bThere ? owned[nDataIdx] : nullptr;
    slot->UpdateData(there);
    return there;
}

Shared<CItem> ShowPlace(const Ref<CpUI_ItemSlot>& slot, const List<Shared<CItem>>& aItem, int nPlaces,
                        int nDataIdx) {
    Shared<CItem> item = Fill(slot, aItem, nPlaces, nDataIdx);
    slot->m_Bg->SetPicture(item ? "Slot" : "SlotEmpty");
    // Marks left from the row's last use go out here, so the caller sets his own afterwards.
    for (const Ref<Sprite>& mark : {slot->m_Select, slot->m_Mask, slot->m_usGauge, slot->m_usGaugeBG})
        Icon::Show(mark, false);
    return item;
}

Shared<CCard> ShowPlace(const Ref<CpUI_CardSlot>& slot, const List<Shared<CCard>>& aCard, int nPlaces,
                        int nDataIdx) {
    Shared<CCard> card = Fill(slot, aCard, nPlaces, nDataIdx);
    if (!card) slot->m_grade->SetPicture("Img_CardEmpty");
    slot->m_select->SetActive(false);
    return card;
}
