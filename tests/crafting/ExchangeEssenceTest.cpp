/*
 * Takes an exchange of essences from the choice to the result: the amounts, the confirmation, the
 * request and its answer. Nothing travels by itself: the Peer takes what the client sends, Answers
 * works out the reply and Come delivers it.
 */
#include "crafting/CpUI_Exchange_Essence.h"
#include "inventory/InvenItem.h"
#include "player/Possessions.h"
#include "practice/Answers.h"
#include "support/Packets.h"
#include "support/Peer.h"
#include "support/SampleTest.h"

using Box = CpUI_Exchange_Essence;

// Nine of one kind, all that there are, for another that the player has never had.
TEST_F(SampleTest, EssencesAreExchangedThreeForTwo) {
    Peer server;
    server.Connect(LINE::GAME);
    Shared<CItem> mine = User::GetEssence("Essence06");
    // The player has no such item to point to, so an empty one with just its table row takes its
    // place.
    auto wanted = Shared<CItem>::Make();
    wanted->m_Tbl = ItemTbl::GetData("Essence07");
    int nOwned = mine->m_Data.nCount;
    EXPECT_EQ(nOwned, 9);
    Box::m_SelectEssence = mine;
    Box::m_aEssence = {wanted, wanted, wanted, wanted};
    Box::Show(true, 0);
    Press(eCmd::II_ExEssenceSelect, 1);
    auto Amounts = [] {
        return Box::m_This->m_aGivenNum[0]->Text() + Box::m_This->m_aReceivedNum[0]->Text();
    };
    const struct {
        int nStep;
        std::string_view strAmounts;
    } steps[] = {{1, "32"}, {0, "64"}, {0, "96"}, {0, "96"}, {3, "32"}, {2, "96"}};
    // The texts are the given and the received number side by side, "32" being 3 for 2. Step 0
    // adds one exchange until the 9 owned are used up, 3 goes back to the least and 2 jumps to the
    // greatest amount.
    for (const auto& [nStep, strAmounts] : steps) {
        Box::EssenceCountChange(nStep);
        EXPECT_EQ(Amounts(), strAmounts);
    }

    Press(eCmd::II_ExEssenceChange);
    // Clears what was sent so far, so that the request read next comes from the confirmation.
    server.TakeRest();
    Press(eCmd::II_ExEssenceChangeCheck);
    auto req = server.Expect<EXCHANGE_ESSENCE_REQ_C_TO_S>();
    EXPECT_EQ(req.ChangeEssence.nCnt, 9);
    EXPECT_EQ(req.wChangedEssenceCount, 6);
    // The answer has the message type that is also used for making items.
    Come(Answers::To(PACKET(req)).front().As<ITEM_MAKE_RES_S_TO_C>());
    EXPECT_EQ(User::GetEssenceCnt("Essence06"), 0);
    EXPECT_EQ(User::GetEssenceCnt("Essence07"), 6);
    EXPECT_TRUE(Box::m_This->m_aPage[Box::eExChageType::ECT_RESULT]->IsActive());
    AdvanceFor(0.5f);
    Press(eCmd::II_ExEssenceClose);
    EXPECT_FALSE(Box::IsShow());
}
