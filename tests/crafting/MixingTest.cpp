/*
 * Checks how cards and soul stones are mixed: first the calculated chances alone, then both mixing
 * screens from the choice of pieces to the server's reply. The tests play the server through a
 * connected peer. A screen sends its request, Answer takes it from the peer and lets Answers make
 * the reply, and Come hands that back to the client, which then changes the lists in User. Those
 * lists, the money, the screens and the message box are shared state, so the order of picks, sends
 * and answers matters in each test.
 */
#include "crafting/Mixing.h"
#include "crafting/CardMix.h"
#include "crafting/SoulStoneMix.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "practice/Answers.h"
#include "support/Packets.h"
#include "support/Peer.h"
#include "support/SampleTest.h"
#include "ui/MsgBox.h"

namespace {

// The sample player's cards and soul stones.
class MixingTest : public SampleTest {
protected:
    MixingTest() {
        server.Connect(LINE::GAME);
        server.TakeRest();
    }
    // Copies the matching handles at the moment of the call. A list taken before a mix therefore
    // doesn't change with the reply, and the tests call this again to see what the player owns
    // afterwards. IsValid is asked first, so the table row is read for valid pieces alone.
    template <class T> static List<Shared<T>> All(const List<Shared<T>>& owned, std::string_view strCode) {
        List<Shared<T>> found;
        std::ranges::copy_if(owned, std::back_inserter(found),
                             [&](auto& it) { return it->IsValid() && it->m_Tbl->code == strCode; });
        return found;
    }
    // Returns the text of the open message box, or an empty text when none is open. The text is
    // copied before the box is closed, and closing it means that the next call can't report the
    // same message again.
    static std::string Told() {
        std::string strText = MsgBox::bShow() ? MsgBox::m_This->m_Msg->Text() : "";
        MsgBox::Close(true);
        return strText;
    }
    // Completes one exchange: it needs a request of this type already sent by the client, and uses
    // the first of the packets that Answers gives for it. Nothing the reply changes can be checked
    // before this has run.
    template <class Request, class Reply> void Answer() {
        Come(Answers::To(PACKET(server.Expect<Request>())).front().template As<Reply>());
    }

    Peer server;
};

// Writes each outcome as code and rate with a comma after it, also after the last. An outcome
// without a fixed result is written as "any", so two alike cards give "CardMa001 60, any 40, ".
std::string Describe(const List<Mixing::Outcome>& outcomes) {
    std::string strText;
    for (const Mixing::Outcome& outcome : outcomes)
        strText += fmt::format("{} {}, ", outcome.result ? outcome.result->code : "any", outcome.nRate);
    return strText;
}

}

// Two alike cards give 60 for their better card and leave 40 open, wherever the odd card stands;
// three alike give 100. Being alike isn't enough, though: three of CardMa005 still give "any 100".
// No cards give no outcomes at all.
TEST_F(MixingTest, CardsThatAreAlikeMakeTheResultSure) {
    const struct {
        List<std::string_view> cards;
        std::string_view outcomes;
    } cases[] = {
        {{}, ""},
        {{"CardMa000"}, "any 100, "},
        {{"CardMa000", "CardMa000"}, "CardMa001 60, any 40, "},
        {{"CardMb000", "CardMa000", "CardMa000"}, "CardMa001 60, any 40, "},
        {{"CardMa000", "CardMa000", "CardMa000"}, "CardMa001 100, "},
        {{"CardMa000", "CardMb000", "CardMa001"}, "any 100, "},
        {{"CardMa005", "CardMa005", "CardMa005"}, "any 100, "},
    };
    for (const auto& [cards, outcomes] : cases) {
        List<Row<CItemData>> rows;
        for (std::string_view strCode : cards) rows.push_back(ItemTbl::GetData(strCode));
        EXPECT_EQ(Describe(Mixing::OutcomesOf(rows)), outcomes);
    }
}

TEST_F(MixingTest, ThreeCardsBecomeOne) {
    List<Shared<CCard>> wolves = All(User::Card, "CardMa000");
    CardMix::Show(true);
    // The second pick of wolves[0] doesn't count, so two cards are chosen and the mix is refused.
    // It doesn't take the card out either: in the end all CardMa000 are spent, wolves[0] among
    // them.
    for (auto& card : {wolves[0], wolves[0], wolves[1]}) CardMix::ProcSelectCardInInvenCardPopUp(card);
    CardMix::SendCardMix();
    EXPECT_EQ(Told(), KW::Get("STR_MSG_CARDMIX_01"));
    CardMix::ProcSelectCardInInvenCardPopUp(wolves[2]);
    CardMix::ProcSelectCardInInvenCardPopUp(All(User::Card, "CardMb000")[0]); // one too many
    // The price of this mix is 300 Gold: one less is refused with a message, and the same choice
    // goes through once the money is there.
    User::SetMoney(eMoneyType::Gold, 299);
    CardMix::SendCardMix();
    EXPECT_EQ(Told(), KW::Get("HT_FRIEND_7_24"));
    User::SetMoney(eMoneyType::Gold, 300);
    CardMix::SendCardMix();
    // Counted before the reply is handed over, because the reply is what adds the new card.
    auto nBetter = All(User::Card, "CardMa001").size();
    Answer<CARD_MIX_REQ_C_TO_S, CARD_MIX_RES_S_TO_C>();
    EXPECT_TRUE(All(User::Card, "CardMa000").empty());
    EXPECT_EQ(All(User::Card, "CardMa001").size(), nBetter + 1);
    // The reply also empties the choice, so a spent card's serial doesn't stay selected.
    EXPECT_FALSE(CardMix::IsInSelectedCards(wolves[0]->m_Data.Serial));
}

// The SoulW0000 stone between the embers must not end up in the mix. Since all SoulF0000 are gone
// at the end, embers[1] was still chosen from the first round, and the two picks after the click
// completed the three.
TEST_F(MixingTest, SoulStonesMustBeOfOneKind) {
    List<Shared<CItem>> embers = All(User::SoulStone, "SoulF0000");
    SoulStoneMix::Show(true);
    for (auto& stone : {embers[0], All(User::SoulStone, "SoulW0000")[0], embers[1]})
        SoulStoneMix::ProcSelectSoulStoneInInvenItemPopUp(stone);
    SoulStoneMix::SendSoulStoneMix();
    EXPECT_EQ(Told(), KW::Get("STR_SOUL_STONE_03"));
    // Frees a place first; without it there would be no room for both of the following stones.
    SoulStoneMix::ClickSoulStoneSlot(0);
    for (auto& stone : {embers[0], embers[2]}) SoulStoneMix::ProcSelectSoulStoneInInvenItemPopUp(stone);
    SoulStoneMix::SendSoulStoneMix();
    Answer<SOUL_STONE_MIX_REQ_C_TO_S, SOUL_STONE_MIX_RES_S_TO_C>();
    EXPECT_TRUE(All(User::SoulStone, "SoulF0000").empty());
    EXPECT_EQ(All(User::SoulStone, "SoulF0001").size(), 1);
}
