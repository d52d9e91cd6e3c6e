/*
 * Fills the labels of a post, shows its delete button only to those who may use it, and checks a
 * text against the table of banned words.
 */
#include "social/CpUI_Post.h"

#include "core/Utility.h"
#include "data/tables/SlangTbl.h"
#include "ui/Figures.h"
#include "ui/MsgBox.h"

REGISTER(CpUI_Post)

void CpUI_Post::UpdateUI(std::string_view strWriter, int nLevel, std::string_view strContents,
                         bool bMayDelete) {
    Utility::SetTextWithFont(m_ulWriter, strWriter, false);
    m_ulLevel->SetText(AtLevel(nLevel));
    Utility::SetTextWithFont(m_ulContents, strContents, false);
    m_goDeleteBtn->SetActive(bMayDelete);
}

bool CpUI_Post::IsRefused(std::string_view strText) {
    bool bBanned = SlangTbl::IsBanned(strText);
    // The check brings its own notice, so a caller only has to stop when it gets true.
    if (bBanned) MsgBox::Notice(KW::Get("STR_MSG_GUILD38"));
    return bBanned;
}
