#pragma once

#include "data/tables/StoreTbl.h"
#include "platform/ui/Label.h"
#include "platform/ui/Picture.h"
#include "platform/ui/Sprite.h"

// An article on the shelf of the store, with what it costs. Draws have two buttons: one for a single draw,
// which is free now and then, and one for eleven.

class CpUI_Store_Item : public Component {
public:
    void UpdateUI(Row<CStoreData> goods);

    struct PriceButton {
        Ref<Sprite> m_usBtn, m_usIcon;
        Ref<Label> m_ulCost;
        FIELDS(m_usBtn, m_usIcon, m_ulCost)
    } m_Top, m_Bottom;
    Ref<Label> m_ulItemName, m_Desc;
    Ref<Picture> m_utTexIocn;
    Ref<Sprite> m_usEleven; // on the lower button
    Ref<Object> m_goBtnFree, m_goGift, m_goHelp;
    Ref<Label> m_ulTimeText; // until the next free draw
    FIELDS(m_Top, m_Bottom, m_ulItemName, m_Desc, m_utTexIocn, m_usEleven, m_goBtnFree, m_goGift, m_goHelp,
           m_ulTimeText)

private:
    // Until the next free draw or advert, in seconds; not above 0 when there is nothing to wait for.
    std::int64_t Wait() const;
    void ShowButtons();
    void ShowUpperButton();
    void ShowLowerButton();
    Task CoUpdate();

    Row<CStoreData> m_Goods;
    Task m_CoUpdate;
};
