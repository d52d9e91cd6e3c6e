/*
 * Checks that each kind of crafting either happens once as a whole or not at all when the game
 * ends before the answers arrive. A first program notes what is owned and sends its requests
 * twice, a second does the same for the essence exchange, and then the test itself logs in and
 * counts. The server runs through all three. The table of works joins the sending to the checking:
 * each row says what is used up, what it costs and how its result is measured.
 */
#include "crafting/CardMix.h"
#include "crafting/CpResetItemOption.h"
#include "crafting/CpUI_Exchange_Essence.h"
#include "crafting/CpUI_ItemMake_Popup.h"
#include "crafting/ItemUpgrade.h"
#include "crafting/SoulStoneMix.h"
#include "practice/Trip.h"
#include "tooltips/TooltipItem.h"
#include "ui/commands/Commands.h"

#include <sys/mman.h>

namespace {

using KilledGameTest = TripTest;

// What is used up for each kind of work, and what comes of it.
struct Work {
    // The price is for the whole work and not for one piece: three whetstones cost 3 * 1050 =
    // 3150. What made returns may be a count, an experience or a state, as it is compared only
    // with its own earlier value.
    std::string_view material;
    int nTaken, nGold;
    int (*made)();
};
// Items, stones and essences count by the size of their stacks, while a card counts as one.
int CountOf(std::string_view code) {
    int nCount = 0;
    for (const auto* place : {&User::Item, &User::SoulStone, &User::Essence})
        for (const Shared<CItem>& item : *place)
            if (item->IsValid() && item->m_Tbl->code == code) nCount += item->m_Data.nCount;
    for (const Shared<CCard>& card : User::Card) nCount += card->IsValid() && card->m_Tbl->code == code;
    return nCount;
}
Shared<CItem> Find(std::string_view code) {
    return *std::ranges::find_if(User::Item,
                                 [&](auto& item) { return item->IsValid() && item->m_Tbl->code == code; });
}
constexpr Work works[] = {
    {"UpStone01", 3, 3 * 1050, [] { return int(Find("WeapA0002")->m_Data.nExp); }},
    {"OptReset0", 1, 0, [] { return int(Find("WeapA0002")->m_Data.byState); }},
    {"RingB0000", 1, 0, [] { return CountOf("Source001"); }},
    {"Design006", 1, 50'000, [] { return User::GetUnitCnt(); }},
    {"CardMa000", 3, 300, [] { return CountOf("CardMa001"); }},
    {"SoulF0000", 3, 300, [] { return CountOf("SoulF0001"); }},
    {"Essence06", 3, 0, [] { return CountOf("Essence09"); }},
};

// Written by one process and read by another, so it must hold plain values and no pointers to
// memory of its own.
struct Owned {
    Array<int, std::size(works)> aMaterial, aMade;
    int nMoney;
};
Owned Count() {
    Owned owned{.nMoney = User::data.nMoney};
    for (int i = 0; i < std::ssize(works); ++i) {
        owned.aMaterial[i] = CountOf(works[i].material);
        owned.aMade[i] = works[i].made();
    }
    return owned;
}

void SendEverythingTwice() {
    auto panel = [](std::string_view code) {
        return TooltipItem::Show(Find(code), TooltipItem::eUIState::Default, eTTSide::Right);
    };
    ItemUpgrade::Begin(Find("WeapA0002"));
    CardMix::Show(true);
    SoulStoneMix::Show(true);
    // Three stones are laid in, to match nTaken in the table. Were a different number used here,
    // the check at the end would fail.
    for (int i = 0; i < 3; ++i) ItemUpgrade::ProcSelectItemInInvenItemPopUp(Find("UpStone01"));
    for (const Shared<CCard>& card : User::Card)
        if (card->IsValid() && card->m_Tbl->code == "CardMa000")
            CardMix::ProcSelectCardInInvenCardPopUp(card);
    for (const Shared<CItem>& stone : User::SoulStone)
        if (stone->IsValid() && stone->m_Tbl->code == "SoulF0000")
            SoulStoneMix::ProcSelectSoulStoneInInvenItemPopUp(stone);
    panel("Design006");
    CpUI_ItemMake_Popup::Show(true);
    // The second round repeats the requests without waiting for the answers to the first. A server
    // that carried out both would take 6 cards instead of 3.
    for (int i = 0; i < 2; ++i) {
        ItemUpgrade::SendUpgradeItem();
        CardMix::SendCardMix();
        SoulStoneMix::SendSoulStoneMix();
        CpUI_ItemMake_Popup::CheckUnit();
    }
    Ref<TooltipItem> ring = panel("RingB0000");
    // Set directly, without its window, before the requests below that reset the item's options.
    CpResetItemOption::m_ResetOptionItem = Find("WeapA0002");
    for (int i = 0; i < 2; ++i) {
        Cmd_ItemResetOp(1);
        Cmd_ResetItemOp();
        Cmd_TI_ItemDismantle(ring);
    }
}

// Its answer is that of making something.
void ExchangeTwice() {
    using Box = CpUI_Exchange_Essence;
    Box::m_SelectEssence = User::GetEssence("Essence06");
    // Just a shell with a table entry, enough to name the wanted essence; it is not something the
    // player owns.
    Box::m_ChageEssence = Shared<CItem>::Make();
    Box::m_ChageEssence->m_Tbl = ItemTbl::GetData("Essence09");
    for (int i = 0; i < 2; ++i) Box::SendExchangeEssenceReq();
}

}

// It dies before it hears what has become of its requests.
TEST_F(KilledGameTest, NothingIsLostOrDoubledWhenTheGameDiesInTheMiddle) {
    Program server(Serve);
    // Shared memory, because the count is made in the first program and compared here. An ordinary
    // variable would be changed in that program's copy alone.
    auto* shared = mmap(nullptr, sizeof(Owned), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0);
    Owned& before = *static_cast<Owned*>(shared);
    ASSERT_TRUE(Program([&] {
                    Start(Way::NewPlayer);
                    before = Count();
                    SendEverythingTwice();
                    WaitForOthers();
                }).HasSucceeded());
    ASSERT_TRUE(Program([&] {
                    Start(Way::SecondStart);
                    ExchangeTwice();
                    WaitForOthers();
                }).HasSucceeded());

    // Not as a new player: the account must be the one that the two programs have used.
    Start(Way::SecondStart);
    Owned after = Count();
    int nMoney = before.nMoney;
    for (int i = 0; i < std::ssize(works); ++i) {
        int nTaken = before.aMaterial[i] - after.aMaterial[i];
        // If the result has not changed, nothing may be missing; if it has, exactly one work's
        // material must be. Three cards gone with no new one fails, and so do six gone.
        EXPECT_EQ(nTaken, after.aMade[i] == before.aMade[i] ? 0 : works[i].nTaken) << works[i].material;
        // Gold is expected to be gone just for works that took place. If the upgrade and the cards
        // alone went through, that is 3150 + 300 = 3450 less.
        if (nTaken != 0) nMoney -= works[i].nGold;
    }
    EXPECT_EQ(after.nMoney, nMoney);
}
