/*
 * Stands before CpUI_Notice::Show; without m_bNoticePermit, calls that hide are dropped, too.
 */
#include "ui/NoticeMgr.h"

void NoticeMgr::Show(bool bShow, std::string_view strDesc, int nMinitue, CpUI_Notice::eNoticeType eType) {
    if (m_bNoticePermit) CpUI_Notice::Show(bShow, strDesc, nMinitue, eType);
}
