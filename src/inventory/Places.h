#pragma once

#include "ui/slots/CpUI_CardSlot.h"
#include "ui/slots/CpUI_ItemSlot.h"

// Windows show the player's possessions in as many places as he has: first what he owns, then empty frames.
// A row of a recycled list is such a place, or is hidden beyond the last one. What lies in it is returned, so
// that the window can add its own marks:
//
//     m_list->onUpdateList = [this](int nListIdx, int nDataIdx) {
//         if (Shared<CItem> item = ShowPlace(m_aItem[nListIdx], User::Item, nPlaces, nDataIdx))
//             m_aItem[nListIdx]->m_Mask->SetActive(!CanBeChosen(*item));
//     };

Shared<CItem> ShowPlace(const Ref<CpUI_ItemSlot>& slot, const List<Shared<CItem>>& aItem, int nPlaces,
                        int nDataIdx);
Shared<CCard> ShowPlace(const Ref<CpUI_CardSlot>& slot, const List<Shared<CCard>>& aCard, int nPlaces,
                        int nDataIdx);
