#pragma once

#include "platform/ui/InputField.h"
#include "player/model/CItem.h"
#include "ui/Window.h"

// Asks how many of a stack are to be sold, and says what they bring.

class SellBox : public Window<SellBox> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "SellBox", .vPos{0, 0, -90}};

    // Passes on a count from 1 to the whole stack, once.
    using TakeCount = std::function<void(const Shared<CItem>& item, int nCount)>;
    static void Open(const Shared<CItem>& item, TakeCount take);
    static void Close();

    void OnCreated() override;
    void OnUpdate() override;
    void Confirm();

    Ref<Object> m_goBox;
    Ref<InputField> m_uiSellInput;
    Ref<Label> m_ulSellMoney;
    FIELDS(m_goBox, m_uiSellInput, m_ulSellMoney)

private:
    int CountThere() const;
    void OnTyped();

    Shared<CItem> m_Item;
    std::int64_t m_nSerial = 0; // another item may lie in its place by now
    int m_nThere = 0;
    TakeCount m_Take;
};
