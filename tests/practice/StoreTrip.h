#pragma once

#include "practice/Trip.h"
#include "store/CpUI_Store.h"
#include "store/Goods.h"
#include "ui/commands/Commands.h"
#include "ui/commands/CpCmd.h"

// Shopping against the practice server, by touch alone.
class StoreTripTest : public TripTest {
protected:
    using TripTest::Press;
    // One of the buttons of an article on the open tab.
    void Press(std::string_view strCode, eUseStore how, eCmd command = eCmd::SelectStore) {
        for (Collider* collider : Collider::All()) {
            Ref<CpCmd> button = collider->Owner().Get<CpCmd>();
            if (!button || button->Cmd() != command) continue;
            bool bGift = command == eCmd::OpenStoreFriendList;
            Row<CStoreData> goods = CpUI_Store::m_This->GoodsAt(button->Value[bGift ? 1 : 0]);
            if (!goods || goods->Code != strCode || (!bGift && button->Value[1] != int(how))) continue;
            Tap(&collider->Owner());
            return AdvanceFor(1);
        }
        FAIL() << "no button for " << strCode;
    }
    void PressGiveAway(std::string_view strCode) {
        Press(strCode, eUseStore::Top, eCmd::OpenStoreFriendList);
    }

    // The open box says this, and is closed.
    void ExpectTold(std::string_view strKey) {
        ASSERT_TRUE(AdvanceUntil([] { return MsgBox::bShow(); })) << strKey;
        AdvanceFor(0.5f);
        EXPECT_TRUE(MsgBox::m_This->m_Msg->Text().starts_with(KW::Get(strKey)))
            << MsgBox::m_This->m_Msg->Text();
        Press(eCmd::CloseMsgBox);
    }
    // Who has less than it costs is told what he lacks.
    void ExpectTooPoor(eMoneyType money, int nCost, const std::function<void()>& press,
                       std::string_view strKey = "") {
        int nMoney = *User::GetMoney(money);
        User::SetMoney(money, nCost - 1);
        press();
        ExpectTold(strKey.empty() ? Goods::ShortageText(money) : strKey);
        User::SetMoney(money, nMoney);
    }
};
