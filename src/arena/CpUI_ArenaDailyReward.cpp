/*
 * Shows one class's daily gift in a list row, or blanks the row when there is no data.
 */
#include "arena/CpUI_ArenaDailyReward.h"

#include "core/Utility.h"
#include "ui/CpTweenCmd.h"

REGISTER(CpUI_ArenaDailyReward)

void CpUI_ArenaDailyReward::UpdateUI(Row<CBArenaGiftData> data) {
    m_usSprite->SetActive(static_cast<bool>(data));
    // Every other row has a frame: those with an odd nIdx.
    m_usFrame->SetActive(data && data->nIdx % 2 == 1);
    if (!data) {
        m_ulRank->SetText("");
        m_ulReward->SetText("");
        return m_usGrade->SetActive(false);
    }
    // Gifts count from 1, the class table from 0.
    Row<CBArenaData> row = BArenaTbl::GetData(data->nIdx - 1);
    if (!row) return;
    Utility::SetTextWithFont(m_ulRank, row->Name[CurLanguage]);
    m_ulReward->SetText(ToText(data->nValue, "n0"));
    CpTweenCmd::Texture(m_usGrade, "UITexture_Icon_Rank", row->Icon);
}
