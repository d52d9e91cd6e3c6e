/*
 * Takes a card into a socket of a weapon and out again through the commands of the tooltip, with a
 * server that answers when the test says so. The weapon stands at the right until its socket is
 * pressed; then it is at the left, and the right side is free for the card to put in. The last
 * test sends answers that nobody asked for and checks that they move no card.
 */
#include "inventory/CpUI_InvenCardPopUp.h"
#include "inventory/CpUI_InvenItemPopUp.h"
#include "net/protocol/Card.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "support/AnsweredTest.h"
#include "tooltips/TooltipItem.h"

namespace {

using enum eTTSide;

// A weapon whose first socket is empty and whose second one is closed.
class CardSocketsTest : public AnsweredTest {
protected:
    CardSocketsTest() {
        UIMgr::Show(eUI::Inven_Item);
        // Entries without a table row are passed over before their code is read. The sample player
        // has to own this weapon.
        item = *std::ranges::find_if(User::Item,
                                     [](auto& it) { return it->m_Tbl && it->m_Tbl->code == "WeapA0002"; });
        TooltipItem::Show(item, TooltipItem::eUIState::Default, Right);
    }
    // The command works on the tooltip of the given side, so that must be the side where the
    // weapon stands: Right at first, Left once a socket has opened the list of cards.
    void PressSocket(int nIdx, eTTSide side = Right) {
        CpCmd::ProcessCmd(eCmd::TI_UnlockCardSlot, std::array{nIdx}, {}, TooltipItem::GetThis(side));
    }
    void PutIn(const Shared<CCard>& card) {
        TooltipItem::Show(card, TooltipItem::eUIState::Default, Right);
        CpCmd::ProcessCmd(eCmd::TI_EquipItem, {}, {}, TooltipItem::GetThis(Right));
    }
    Shared<CItem> item;
};

}

TEST_F(CardSocketsTest, ClosedSocketOpensForGemsWhenTheServerSaysSo) {
    // The price is 10 gems. With 9 a box comes up that is just closed; with 1870 the question is
    // asked, and 1860 are left after the answer.
    User::SetMoney(eMoneyType::Gem, 9);
    PressSocket(1);
    EXPECT_TRUE(MsgBox::bShow());
    MsgBox::Close(true);
    User::SetMoney(eMoneyType::Gem, 1870);
    PressSocket(1);
    EXPECT_EQ(MsgBox::m_This->m_Msg->Text(), "Open this card slot for 10 gems?");
    SayYes();
    // Saying yes only sends the request; the lock stays until the answer is there.
    EXPECT_EQ(item->m_Data.bLock[1], 1);
    EXPECT_EQ(Answer<ADD_ITEM_CARDSLOT_REQ_C_TO_S>().byEquipSlot, 1);
    EXPECT_EQ(item->m_Data.bLock[1], 0);
    EXPECT_EQ(User::data.nGem, 1860);
}

TEST_F(CardSocketsTest, CardGoesInAndOutAgain) {
    PressSocket(0);
    EXPECT_TRUE(TooltipItem::IsShow(Left, item->m_Data.Serial));
    EXPECT_TRUE(CpUI_InvenCardPopUp::IsShow());
    Shared<CCard> card = User::Card[0];
    // Serial, price and money are noted while the card is still among the player's own, since
    // GetCard no longer finds it once it is in the socket.
    std::int64_t nSerial = card->m_Data.Serial;
    int nPrice = CCard::CalcUnEquipCardCost(int(card->m_Tbl->nGrade)), nMoney = User::data.nMoney;
    PutIn(card);
    PutIn(card); // before the answer
    Answer<EQUIP_CARD_REQ_C_TO_S>();
    // The second press has sent no request of its own.
    EXPECT_TRUE(server.Rest().empty());
    EXPECT_EQ(item->m_aCard[0]->m_Data.Serial, nSerial);
    EXPECT_FALSE(User::GetCard(nSerial));
    EXPECT_FALSE(TooltipItem::IsShow(Right)); // the next card can be chosen

    // The first place of User::Card may be empty now that its card is in the weapon. Socket 0 is
    // taken and socket 1 closed, so this card is turned away.
    PutIn(User::Card[0]->IsValid() ? User::Card[0] : User::Card[1]);
    EXPECT_EQ(Told(), "There is no free card slot in this equipment. Open one or take a card out first.");

    PressSocket(0, Left);
    SayYes();
    Answer<UNEQUIP_CARD_REQ_C_TO_S>();
    EXPECT_TRUE(User::GetCard(nSerial));
    EXPECT_FALSE(item->m_aCard[0]->IsValid());
    EXPECT_EQ(User::data.nMoney, nMoney - nPrice);
}

TEST_F(CardSocketsTest, ListBelowTheItemIsThereAfterTheCards) {
    using Picker = CpUI_InvenItemPopUp;
    TooltipItem::Close(Right);
    // The list of weapons is open before the list of cards comes, and must still count as shown
    // afterwards.
    Picker::Show(Picker::eUIState::Default, Picker::eTab::Weapon, Left);
    TooltipItem::Show(item, TooltipItem::eUIState::Default, Left);
    PressSocket(0, Left);
    EXPECT_TRUE(CpUI_InvenCardPopUp::IsShow());
    EXPECT_TRUE(Picker::IsShow());
}

TEST_F(CardSocketsTest, RefusalsAndWrongSocketsChangeNothing) {
    const CARD_DATA before = User::Card[0]->m_Data;
    // Slot and serials are right here, so the result of 1 alone keeps the card out. The next two
    // answers have no such result, but name the sockets 2 and 255.
    Come(EQUIP_CARD_RES_S_TO_C{{I32(1)}, item->m_Data.Serial, U8(0), before.Serial});
    MsgBox::Close(true);
    Come(EQUIP_CARD_RES_S_TO_C{
        .ItemSerial = item->m_Data.Serial, .byEquipSlot = U8(2), .EquipCardSerial = before.Serial});
    Come(UNEQUIP_CARD_RES_S_TO_C{
        .ItemSerial = item->m_Data.Serial, .byUnequipSlot = U8(255), .nMoney = I32(7)});
    EXPECT_EQ(User::Card[0]->m_Data.Serial, before.Serial);
    EXPECT_EQ(item->m_Data.CardSerial[0], 0);
    EXPECT_EQ(User::data.nMoney, 7); // the balance is right all the same
}
