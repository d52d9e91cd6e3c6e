#pragma once

#include "data/tables/StoreTbl.h"

// The store.

namespace Store {

void Init();

inline Row<CStoreData> m_StoreData; // what the player is about to buy
// Of the goods whose help is open: the key of its text, and its title.
inline std::string m_strHelp, m_strTitle;

void Show(bool bShow, int nState);
void ProcSkipStoreResult();

}
