/*
 * Takes a hero through enchanting against a practice server: the press, the question, the request,
 * the reply and the result on the screen. The fixture connects the server, chooses the hero and
 * opens the window, so each test starts ready to press. Pieces come from two stacks, the hero's
 * own and one that serves anybody, and the tests check what is taken from each and what is said
 * when something lacks.
 */
#include "heroes/CpUI_UnitEnchant.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "player/model/CItem.h"
#include "practice/Answers.h"
#include "support/Packets.h"
#include "support/Peer.h"
#include "support/SampleTest.h"
#include "ui/MsgBox.h"

namespace {

// Falgrove, whose memories the sample player can wake.
class EnchantTest : public SampleTest {
protected:
    EnchantTest() {
        server.Connect(LINE::GAME);
        server.TakeRest();
        Growth::Choose(hero->data.Serial);
        UIMgr::Show(eUI::UnitEnchant);
    }
    static Shared<CItem> Piece(std::string_view strCode) {
        // The result is dereferenced unchecked, so a valid stack with this code must exist.
        return *std::ranges::find_if(
            User::Piece, [&](auto& piece) { return piece->IsValid() && piece->m_Tbl->code == strCode; });
    }
    // What the player is told; empty when the request is sent.
    std::string Try() {
        MsgBox::Close(true);
        UnitEnchant::SendUnitEnchantReq();
        return MsgBox::bShow() ? MsgBox::m_This->m_Msg->Text() : "";
    }

    Peer server;
    Shared<CUnitInfo> hero = User::m_aUnit[5];
};

}

TEST_F(EnchantTest, TakesTheHerosOwnPiecesFirst) {
    int nHealth = int(hero->aAbility[eAbility::Health_Max]), nMoney = User::data.nMoney;
    // 35 pieces are needed and 26 are his own, so the question names the 9 that the common stack
    // must add.
    EXPECT_EQ(Try(), Format(KW::Get("STR_ENHANCE02"), 35 - 26));
    UnitEnchant::SendUnitEnchantReq(); // "yes"
    PACKET request(server.Expect<UNIT_ENCHANT_REQ_C_TO_S>());
    auto recv = Answers::To(request).front().As<UNIT_ENCHANT_RES_S_TO_C>();
    // Both stacks are looked up before the reply, since Piece finds only valid ones and his own is
    // used up by it.
    Shared<CItem> own = Piece("Piece0048"), forAll = Piece("PieceAny0");
    Come(recv);
    EXPECT_EQ(hero->data.byEnchant, 3);
    EXPECT_GT(hero->aAbility[eAbility::Health_Max], nHealth);
    EXPECT_EQ(User::data.nMoney, nMoney - 35'000);
    EXPECT_FALSE(own->IsValid());
    EXPECT_EQ(forAll->m_Data.nCount, 160 - 9);
    AdvanceFor(0.2f);
    EXPECT_TRUE(CpUI_UnitEnchant::m_This->m_Result->m_UIResult->IsActive());

    UIMgr::Show(eUI::Lobby);
    Come(recv); // comes late
    AdvanceFor(0.2f);
    EXPECT_EQ(UIMgr::CurUIState(), eUI::Lobby);
}

TEST_F(EnchantTest, SaysWhatIsMissing) {
    User::SetMoney(eMoneyType::Gold, 34'999);
    EXPECT_EQ(Try(), KW::Get("STR_ENHANCE04"));
    User::SetMoney(eMoneyType::Gold, 35'000);
    // 26 + 8 = 34 pieces, one too few.
    Piece("PieceAny0")->m_Data.nCount = 8;
    EXPECT_EQ(Try(), KW::Get("STR_ENHANCE03"));
    // Now his own 35 suffice, and the question no longer speaks of the common stack.
    Piece("Piece0048")->m_Data.nCount = 35;
    EXPECT_EQ(Try(), KW::Get("STR_ENHANCE01"));
    // At 10 the press does nothing: no message and no request.
    hero->data.byEnchant = 10;
    EXPECT_EQ(Try(), "");
    EXPECT_TRUE(server.TakeRest().empty());
}
