#pragma once

#include "heroes/CpUI_UnitIcon.h"
#include "lobby/Book.h"
#include "ui/slots/CpUI_CardSlot.h"
#include "ui/slots/CpUI_ItemSlot.h"

// Somebody or something in the collection book. The first one of a chapter carries its title, which stands
// above the line.

class CpUI_BookSlot : public Component {
public:
    virtual void UpdateUI(const Book::Entry& entry) = 0;
    // None: the chapter begins elsewhere.
    void ShowChapter(const Book::Chapter* chapter);

    Ref<Label> m_name, m_ulChapter;
    Ref<Object> m_goChapter;
    FIELDS(m_name, m_ulChapter, m_goChapter)
};

class CpUI_BookUnitSlot : public CpUI_BookSlot {
public:
    void UpdateUI(const Book::Entry& entry) override;

    Ref<CpUI_UnitIcon> m_CpUI_UnitIcon;
    Ref<Label> m_ulCost, m_ulNoCost;
    Ref<Sprite> m_usHCoin;
    FIELDS(Inherited<CpUI_BookSlot>(this), m_CpUI_UnitIcon, m_ulCost, m_ulNoCost, m_usHCoin)
};

class CpUI_BookItemSlot : public CpUI_BookSlot {
public:
    void UpdateUI(const Book::Entry& entry) override;

    Ref<CpUI_ItemSlot> m_Slot;
    FIELDS(Inherited<CpUI_BookSlot>(this), m_Slot)
};

class CpUI_BookCardSlot : public CpUI_BookSlot {
public:
    void UpdateUI(const Book::Entry& entry) override;

    Ref<CpUI_CardSlot> m_Slot;
    FIELDS(Inherited<CpUI_BookSlot>(this), m_Slot)
};
