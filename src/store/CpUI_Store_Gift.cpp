/*
 * Shows an article as a present, in a window with two states. Show opens or closes it and swaps
 * the pairs of buttons, while SetGiftInfo fills in the friend, the article and its price. They are
 * separate calls, and neither does the other's part.
 */
#include "store/CpUI_Store_Gift.h"

#include "core/Utility.h"
#include "data/KW.h"
#include "store/Goods.h"
#include "ui/CpTweenCmd.h"

REGISTER(CpUI_Store_Gift)

void CpUI_Store_Gift::Show(bool bShow, eStoreUIState state) {
    if (!bShow) return Close();
    if (!Open()) return;
    // Every state but Confirm_UI counts as the choice, so CNT would show the buy and gift buttons
    // as well.
    bool bConfirm = state == eStoreUIState::Confirm_UI;
    m_This->m_UserName->SetActive(bConfirm);
    m_This->m_Question->SetActive(bConfirm);
    for (const Ref<Object>& button : {m_This->m_OkButton, m_This->m_CancelButton})
        button->SetActive(bConfirm);
    for (const Ref<Object>& button : {m_This->m_BuyButton, m_This->m_GiftButton})
        button->SetActive(!bConfirm);
}

void CpUI_Store_Gift::SetGiftInfo(std::string_view strFriend, Row<CStoreData> goods) {
    Utility::SetTextWithFont(m_UserName, strFriend);
    Utility::SetTextWithFont(m_Question, Format(KW::Get("STR_MESSAGE_27_33"), std::string(strFriend),
                                                Goods::PriceText(goods, goods->fCost)));
    Utility::SetTextWithFont(m_ItemName, goods->Name[CurLanguage]);
    Utility::SetTextWithFont(m_Desc, goods->Desc[CurLanguage]);
    m_Price->SetText(Goods::PriceTag(goods));
    m_MoneyType->SetPicture(Goods::MoneyPicture(goods->emoney));
    CpTweenCmd::Texture(m_ItemIcon, "UITexture_Icon_Store", goods->IconCode);
}
