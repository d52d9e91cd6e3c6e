#pragma once

#include "ui/CpUI_Notice.h"

// What the servers have to say to everybody. It waits for no one: before the player's data is there, it is
// dropped.

namespace NoticeMgr {

inline bool m_bNoticePermit = false; // the player's data is there

// See CpUI_Notice.
void Show(bool bShow, std::string_view strDesc, int nMinitue, CpUI_Notice::eNoticeType eType);

}
