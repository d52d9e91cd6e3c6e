#pragma once

#include "data/tables/StoreTbl.h"
#include "platform/ui/Label.h"
#include "platform/ui/Picture.h"
#include "platform/ui/Sprite.h"
#include "ui/Window.h"

// An article with all that there is to say of it: first whether the player wants it for himself or for a
// friend, then whether this friend shall have it. No button opens it yet.

class CpUI_Store_Gift : public Window<CpUI_Store_Gift> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "Store_Gift",
                                     .vPos{0, 0, -60},
                                     .strMissing = "CpUI_Store_Gift 없음 Prefabs/UI/Store_Gift"};

    enum class eStoreUIState { Choice_UI, Confirm_UI, CNT };
    static void Show(bool bShow, eStoreUIState state = eStoreUIState::Choice_UI);
    void SetGiftInfo(std::string_view strFriend, Row<CStoreData> goods);

    Ref<Label> m_UserName, m_ItemName, m_Desc, m_Price, m_Question;
    Ref<Sprite> m_MoneyType;
    Ref<Picture> m_ItemIcon;
    Ref<Object> m_BuyButton, m_GiftButton, m_OkButton, m_CancelButton;
    FIELDS(m_UserName, m_ItemName, m_Desc, m_Price, m_Question, m_MoneyType, m_ItemIcon, m_BuyButton,
           m_GiftButton, m_OkButton, m_CancelButton)
};
