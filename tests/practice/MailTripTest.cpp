/*
 * The mailbox is worked through by touch and judged by what the player owns before and after. One
 * test takes gifts from the top until none is left, including a box that lets him choose. The
 * other takes all gifts at once, answers and deletes a note, and follows a bounty note into a
 * battle. Touches on list entries go through RowOf, which turns the place in the player's data
 * into the row of the list.
 */
#include "player/model/CArea.h"
#include "practice/StageTrip.h"
#include "social/CpUI_GiftNoteBox.h"
#include "social/Gift.h"
#include "social/GiftMsgBox.h"
#include "store/CpUI_SelectGacha.h"
#include "ui/MsgBox.h"

namespace {

// The mailbox against the practice server, by touch alone.
class MailTripTest : public StageTripTest {
protected:
    static int Owned(const ShownReward& reward) {
        constexpr std::pair<std::string_view, eMoneyType> money[] = {{"IGold0000", eMoneyType::Gold},
                                                                     {"IGem00000", eMoneyType::Gem},
                                                                     {"IHCoin000", eMoneyType::HeroCoin},
                                                                     {"IGCoin000", eMoneyType::GuildCoin}};
        // Heroes are counted among units and pets together, as the reward alone doesn't tell where
        // one ends up. Money arrives as an item too, so its code is matched first: IGem00000 gives
        // the gems, not a number of items. Without a hero, the reward must have an item.
        if (reward.hero) return User::GetUnitCnt(reward.hero->tbl) + User::GetPetCnt(reward.hero->tbl);
        for (auto [strCode, type] : money)
            if (reward.item->m_Tbl->code == strCode) return *User::GetMoney(type);
        return User::GetOwnedCnt(reward.item->m_Tbl);
    }
    static int RowOf(const Ref<CpUIList>& list, std::size_t nEntry) {
        return list->GetListIdx(static_cast<int>(nEntry));
    }
};

}

TEST_F(MailTripTest, WhateverTheBoxHoldsCanBeTaken) {
    Program server(Serve);
    Start(Way::NewPlayer);
    Touch(eCmd::GN_Open);
    while (!User::GiftList.empty()) {
        Shared<CGift> gift = User::GiftList.front();
        ShownReward reward = Gift::RewardOf(*gift);
        bool bChoice = reward.item && reward.item->m_Tbl->itemType == eItemType::QuadRuple;
        if (bChoice) {
            // A box with a choice is not itself the gain. The test will choose row 1, so the
            // reward becomes entry 1 of the box, and this must happen before anything is counted.
            const sRewardInfo& second = RandBoxTbl::GetData(reward.item->m_Tbl->makeCode)->aReward[1];
            reward = ShownReward::Of(second.rewardType, second.Code, second.nCnt);
        }
        // Counted before the touch. For an item the number comes from the reward, so a chosen one
        // brings its own; for a hero it comes from the gift.
        int nOwned = Owned(reward), nCount = reward.item ? reward.item->m_Data.nCount : gift->nCount;

        Touch(eCmd::GI_ReceiveGift, RowOf(CpUI_GiftNoteBox::m_This->m_ulGiftList, 0));
        if (bChoice) {
            Touch(eCmd::SelectGacha, RowOf(CpUI_SelectGacha::m_This->m_CpUIList, 1));
            Touch(eCmd::SelectGachaRequest);
        } else {
            ASSERT_TRUE(AdvanceUntil([] { return MsgBox::bShow(); })) << reward.Name();
            Press(eCmd::CloseMsgBox);
        }
        EXPECT_TRUE(AdvanceUntil([&] { return Owned(reward) == nOwned + nCount; })) << reward.Name();
        EXPECT_TRUE(AdvanceUntil([&] { return !User::GiftList.Contains(gift); })) << reward.Name();
        // Each pass takes the first gift. If one can't be taken it stays in front, and without
        // this return the loop would never end.
        if (HasFailure()) return;
    }
    EXPECT_FALSE(Logged("CItemData 정보 없음")) << "a hero is no item";
}

TEST_F(MailTripTest, FriendsAnswerAndWhoeverAsksForRevengeGetsIt) {
    Program server(ServeQuickly);
    Start(Way::NewPlayer);
    Touch(eCmd::GN_Open);
    int nGem = User::data.nGem;
    Touch(eCmd::GI_ReceiveAllGifts);
    Touch(eCmd::GI_GiftMsgBoxClose);
    EXPECT_TRUE(AdvanceUntil([&] { return User::data.nGem > nGem; }));
    EXPECT_EQ(User::GiftList.size(), 2u); // the box with a choice, and the arena's reward

    Touch(eCmd::GN_Open, 1);
    Shared<CNote> note = User::NoteList.front();
    const Ref<CpUIList>& list = CpUI_GiftNoteBox::m_This->m_ulNoteList;
    Touch(eCmd::NO_ReplyNote, RowOf(list, 0));
    Press(eCmd::CT_OpenNote, 0, "How is Keld?");
    // The answer arrives at the front of the list and pushes the old note to place 1, where it is
    // then deleted.
    ASSERT_TRUE(AdvanceUntil([&] { return User::NoteList.front() != note; }));
    EXPECT_EQ(User::NoteList.front()->strSender, note->strSender);
    Touch(eCmd::NO_DeleteNote, RowOf(list, 1));
    EXPECT_TRUE(AdvanceUntil([&] { return !User::NoteList.Contains(note); }));

    auto bounty =
        std::ranges::find(User::NoteList, eNoteType::Wanted, [](auto& each) { return each->etype; });
    // Held on its own, since the note leaves the list when the battle begins and has to be looked
    // for afterwards. The list must hold a bounty note here.
    note = *bounty;
    Touch(eCmd::NO_CounterAttack, RowOf(list, bounty - User::NoteList.begin()));
    ASSERT_TRUE(ArriveAt(Stage::eState::Battle));
    EXPECT_FALSE(User::NoteList.Contains(note));
    EXPECT_EQ(Finish(eUnitType::Enemy), RewardSys::eType::Win);

    // For a beginner, the bounties are still closed.
    for (const Shared<CArea>& area : User::aArea)
        for (const Shared<CStage>& stage : area->aStage) stage->m_Data = {};
    // Touched on the battle's result. With the record of each stage emptied, it has to lead to the
    // lobby instead of the bounties, and without a message.
    Touch(eCmd::ToWanted);
    EXPECT_TRUE(ArriveAt(eUI::Lobby));
    EXPECT_FALSE(MsgBox::bShow());
}
