/*
 * Shows the draws that belong to the article in Store::m_StoreData, with price and possible stars.
 * That article must be chosen before Show(true), or nothing opens. The draws aren't linked to it
 * by a field: they are the rows that follow it in the store's table.
 */
#include "store/CpUI_Store_Gacha.h"

#include "core/Utility.h"
#include "data/tables/GachaTbl.h"
#include "rewards/ShownReward.h"
#include "store/Goods.h"
#include "store/Store.h"
#include "ui/CpTweenCmd.h"
#include "ui/commands/Commands.h"

REGISTER(CpUI_Store_Gacha)
REGISTER(CpUI_Store_Gacha_Draw)

void CpUI_Store_Gacha::Show(bool bShow) {
    // Closing may be asked for when the window was never made, and ShrinkBox below needs its
    // m_goPopUp.
    if (!m_This && !bShow) return;
    if (!bShow) {
        WindowSteps::ShrinkBox(m_This->m_goPopUp);
        return Close();
    }
    if (!Store::m_StoreData || !Open()) return;
    WindowSteps::GrowBox(m_This->m_goPopUp);
    // If the chosen article is number 40, the panels show 41, 42 and so on. A number missing from
    // the table leaves its panel unchanged.
    for (int i = 0; i < std::ssize(m_This->m_aDraw); ++i)
        if (Row<CStoreData> draw = StoreTbl::GetData(Store::m_StoreData->nIdx + 1 + i))
            m_This->m_aDraw[i]->UpdateUI(*draw);
}

// The stars of the least and of the best that may come.
static std::string GradesOf(const CStoreData& draw) {
    // The start values are the wrong way round on purpose, so that the first prize sets both.
    // Prizes of 3 to 5 stars give "3~5", and prizes of 4 alone give "4". If no prize is found, 6 <
    // 1 fails and the text is "1".
    int nLeast = 6, nBest = 1;
    if (Row<CGachaData> table = GachaTbl::GetData(draw.GachaCode))
        for (const sGachaInfo& part : table->aGacha)
            if (Row<CRandBoxData> box = RandBoxTbl::GetData(part.Code))
                for (const sRewardInfo& prize : box->aReward)
                    if (ShownReward shown = ShownReward::Of(prize.rewardType, prize.Code, prize.nCnt)) {
                        // Grades count from 0 and stars from 1.
                        int nStars = static_cast<int>(shown.Grade()) + 1;
                        nLeast = std::min(nLeast, nStars);
                        nBest = std::max(nBest, nStars);
                    }
    return nLeast < nBest ? fmt::format("{}~{}", nLeast, nBest) : std::to_string(nBest);
}

void CpUI_Store_Gacha_Draw::UpdateUI(const CStoreData& draw) {
    CpTweenCmd::Texture(m_utIcon, "UITexture_Icon_Store", draw.IconCode);
    Utility::SetTextWithFont(m_ulName, draw.Name[CurLanguage]);
    Utility::SetTextWithFont(m_ulDesc, draw.Desc[CurLanguage]);
    m_ulGrade->SetText("[ffaa00]" + GradesOf(draw));
    m_ulPrice->SetText(Goods::PriceTag(&draw));
    m_usMoney->SetPicture(Goods::MoneyPicture(draw.emoney));
}

void Cmd_CloseStorePopUp() { CpUI_Store_Gacha::Show(false); }
