#include "social/Gift.h"
#include "core/Language.h"
#include "data/KW.h"
#include "player/User.h"
#include "support/AnsweredTest.h"

using GiftTest = AnsweredTest;

TEST_F(GiftTest, SenderIsToldAndReceiverFindsItInHisBox) {
    constexpr int Sent = -1;
    std::size_t nGifts = User::GiftList.size();
    SEND_GIFT_RES_S_TO_C recv{.nCount = I32(1)};
    recv.data[0] = {.nSerial = I64(Sent),
                    .szName = Text<14>("Anselm"),
                    .szSender = User::data.chName,
                    .nCount = I32(Sent)};
    Come(recv);
    EXPECT_EQ(Told(), Format(KW::Get("STR_MESSAGE_1"), "Anselm"));
    EXPECT_EQ(User::GiftList.size(), nGifts);

    recv.data[0] = {.nSerial = I64(9001),
                    .szSender = Text<14>("Anselm"),
                    .nCount = I32(2),
                    .tDate = I64(User::ServerTime())};
    Come(recv);
    EXPECT_EQ(User::GiftList.front()->Serial, 9001); // the newest one

    recv.nResult = NET_RESULT::RES_WANT_FOR_GEM;
    Come(recv);
    EXPECT_EQ(Told(), KW::Get("STR_MESSAGE_27_6"));
    EXPECT_EQ(User::GiftList.size(), nGifts + 1);
}

TEST_F(GiftTest, PresentGoesToTheFriendWhoWasNamed) {
    Gift::SendGiftReq("Mirela", StoreTbl::GetData("Potion003"));
    auto req = server.Expect<SEND_GIFT_REQ_C_TO_S>();
    EXPECT_EQ(std::tuple(ToText(req.szFriendName), int(req.nCount)), std::tuple("Mirela", 10));
    Gift::SendGiftReq("Mirela", StoreTbl::GetData("GemStor00")); // the app market sells it to the buyer alone
    EXPECT_TRUE(server.TakeRest().empty());
}
