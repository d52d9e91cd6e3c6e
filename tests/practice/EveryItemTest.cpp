/*
 * Keeps two books, one of what the game believes the player owns and one of what the server has,
 * and compares them after each button pressed. ForEach wins a row of the tables on both sides and
 * hands its serial to the test, which presses the buttons of the item's panel. Press and
 * PressSocket send the command and end in Agree, which confirms the questions, carries requests
 * and replies across and compares the books. The target of a command is whatever panel is open on
 * the other side, so that has to be shown first.
 */
#include "inventory/SellBox.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "practice/Enter.h"
#include "practice/answers/Bag.h"
#include "practice/answers/Player.h"
#include "support/AnsweredTest.h"
#include "tooltips/TooltipItem.h"
#include "tooltips/TooltipSoulScroll.h"
#include "tooltips/TooltipUnit.h"

namespace {

using enum eTTSide;
using State = TooltipItem::eUIState;

// The player wins one of everything in the tables, and puts it on, sets it in, uses and sells it by the
// buttons of its panel. After each of them he must own the same as the server says, wherever it lies.
class EveryItemTest : public AnsweredTest {
protected:
    // The server's record is filled before the player enters, so that the game starts with the
    // same amounts. TakeRest then throws away the requests made while entering, which would
    // otherwise be answered with the first button.
    EveryItemTest() {
        OpenAllPlaces();
        USER_DATA_S& data = player->data;
        data.nMoney = 100'000'000;
        data.nGem = 100'000;
        // Empties the first soul scroll, so that there is room for the stones.
        bag->soulScrolls[0].aEquip = {};
        EnterAsPlayer();
        server.TakeRest();
        UIMgr::Show(eUI::Inven_Item);
    }

    // By serial, how many there are and what they do. Money stands at the beginning.
    using Books = std::map<std::int64_t, std::string>;
    // -1 and -2 are no serials of things but stand for money and gems.
    static Books Money(const USER_DATA& data) { return {{-1, ToText(data.nMoney)}, {-2, ToText(data.nGem)}}; }
    // The server's items are written by this function too, so equal things give equal text, and a
    // failed comparison can be read.
    static std::string Describe(const ITEM_DATA& item) {
        return fmt::format("{} {} {} {}", int(item.wIdx), int(item.nCount), int(item.nValue), Options(item));
    }
    static std::string Describe(const CARD_DATA& card) {
        return fmt::format("{} {}", int(card.wIdx), Options(card));
    }
    static std::string Options(const auto& thing) {
        std::string strOptions;
        for (int i = 0; i < std::ssize(thing.aOptionType); ++i)
            strOptions += fmt::format("{}:{} ", int(thing.aOptionType[i]), float(thing.aOptionValue[i]));
        return strOptions;
    }
    static Books OfTheGame() {
        Books books = Money(User::data);
        auto add = [&](const auto& thing) {
            if (thing->IsValid()) books[thing->m_Data.Serial] = Describe(thing->m_Data);
        };
        // A card set into an item is no longer among the loose cards, but the server still lists
        // it, so it has to be collected from its socket.
        auto addWithCards = [&](const Shared<CItem>& item) {
            add(item);
            std::ranges::for_each(item->m_aCard, add);
        };
        for (const auto* place : {&User::Item, &User::Essence, &User::Piece, &User::Medal, &User::SoulStone})
            std::ranges::for_each(*place, addWithCards);
        // What heroes wear and what lies in the scrolls also belongs in the books; without it,
        // each Equip would look like a loss.
        for (const Shared<CUnitInfo>& hero : User::m_aUnit) std::ranges::for_each(hero->equip, addWithCards);
        for (const Shared<CSoulScroll>& scroll : User::aSoulScroll)
            std::ranges::for_each(scroll->m_aEquip, add);
        std::ranges::for_each(User::Card, add);
        return books;
    }
    static Books OfTheServer() {
        Books books = Money(player->data);
        for (const List<ITEM_DATA_S>* place : bag->Places())
            for (const ITEM_DATA_S& item : *place) books[item.Serial] = Describe(item);
        for (const CARD_DATA_S& card : bag->cards) books[card.Serial] = Describe(card);
        return books;
    }

    // Runs the action on each row of some kinds, with the serial of one that the player has just won.
    void ForEach(eItemType first, eItemType last, int nCnt,
                 const std::function<void(std::int64_t Serial)>& act) {
        for (Row<CItemData> row : ItemTbl::Data()) {
            // Relies on the order of eItemType: the kinds from first to last are taken, both
            // included.
            if (row->itemType < first || row->itemType > last) continue;
            SCOPED_TRACE(row->code);
            // The server wins the thing first, and the game is given that same reward, so both
            // know it by one serial.
            REWARD_S won = bag->Win(row->code, nCnt);
            User::AddReward(won);
            // Without a serial there is nothing the action could look up, so such rows are won but
            // not pressed.
            if (won.Serial != 0) act(won.Serial);
        }
    }
    // A button of the panel, and yes to whatever the game asks.
    void Press(TooltipItem::eBtn button, const Ref<TooltipItem>& panel) {
        ASSERT_TRUE(panel && panel->m_goMenu[button]->IsActive());
        // The command is read from the button itself, so a button tied to the wrong command shows
        // up in the books.
        CpCmd::ProcessCmd(panel->m_goMenu[button]->Get<CpCmd>()->Cmd(), {}, {}, panel);
        Agree();
    }
    void PressSocket(int nIdx, const Ref<TooltipItem>& panel) {
        CpCmd::ProcessCmd(eCmd::TI_UnlockCardSlot, std::array{nIdx}, {}, panel);
        Agree();
    }
    void Agree() {
        // A loop, since one yes may bring up the next question, or a sale its own window.
        while (MsgBox::bShow() || SellBox::IsShow())
            SellBox::IsShow() ? SellBox::m_This->Confirm() : SayYes();
        // Nothing travels by itself here: the waiting requests are answered at once and the
        // replies given to the game. The books can agree only after that.
        for (const PACKET& request : server.TakeRest())
            for (const PACKET& reply : Answers::To(request)) Net::Handle(LINE::GAME, reply);
        MsgBox::Close(true);
        EXPECT_EQ(OfTheGame(), OfTheServer());
    }
    template <class Thing> static Ref<TooltipItem> Show(const Shared<Thing>& thing) {
        return TooltipItem::Show(thing, State::Default, Right);
    }
    using enum TooltipItem::eBtn;
};

}

TEST_F(EveryItemTest, EquipmentIsPutOnGetsSocketsAndIsSold) {
    ForEach(eItemType::Weapon, eItemType::Ring, 1, [&](std::int64_t Serial) {
        Row<CItemData> row = User::GetItem(Serial)->m_Tbl;
        Shared<CUnitInfo> hero = *std::ranges::find_if(User::m_aUnit, [&](auto& unit) {
            return unit->IsValid() && CUnitInfo::CanEquip(unit->tbl, row);
        });
        // Equip is not told whom to dress; it takes the hero whose panel is open, so this one must
        // be shown first.
        TooltipUnit::Show(true, hero, TooltipUnit::eState::Inventory);
        Press(Equip, Show(User::GetItem(Serial)));
        // Found by its serial among the worn things, which proves that it has changed its place
        // and not just its look.
        Shared<CItem> worn = User::GetItem(Serial, eFromType::UnitEquip);
        ASSERT_TRUE(worn);
        Press(Unequip, TooltipItem::Show(worn, State::UnitEquip, Left));
        Shared<CItem> item = User::GetItem(Serial, eFromType::Inven);
        ASSERT_TRUE(item);
        // Either socket may be locked or absent from the start, and just the locked ones are
        // opened. Afterwards neither lock may be set.
        for (int nIdx : {0, 1})
            if (item->m_Data.bLock[nIdx] != 0) PressSocket(nIdx, Show(item));
        EXPECT_EQ(item->m_Data.bLock, (Array<U8, 2>{}));
        Press(Sell, Show(item));
        EXPECT_FALSE(User::GetItem(Serial));
    });
}

TEST_F(EveryItemTest, CardsGoInAndOutAndAreSold) {
    Shared<CItem> sabre = *std::ranges::find_if(
        User::Item, [](auto& item) { return item->IsValid() && item->m_Tbl->code == "WeapA0002"; });
    ForEach(eItemType::Card, eItemType::Card, 1, [&](std::int64_t Serial) {
        // The sabre's panel on the left is the target of the card. It is shown again in each
        // round, because the panels have changed since.
        TooltipItem::Show(sabre, State::Default, Left);
        Press(Equip, Show(User::GetCard(Serial)));
        EXPECT_EQ(sabre->m_Data.CardSerial[0], Serial);
        // On a filled socket the same command takes the card out again. That also leaves the
        // socket free for the next card of the loop.
        PressSocket(0, Show(sabre));
        ASSERT_TRUE(User::GetCard(Serial));
        Press(Sell, Show(User::GetCard(Serial)));
        EXPECT_FALSE(User::GetCard(Serial));
    });
}

TEST_F(EveryItemTest, SoulStonesGoInAndOutAndAreSold) {
    TooltipSoulScroll::Show(true);
    ForEach(eItemType::SoulStone, eItemType::SoulStone, 1, [&](std::int64_t Serial) {
        Press(Equip, Show(User::GetSoulStone(Serial)));
        // A stone in the scroll is still the player's, but must no longer be found in the
        // inventory.
        EXPECT_FALSE(User::GetSoulStone(Serial, eFromType::Inven));
        Press(Unequip, TooltipItem::Show(User::GetSoulStone(Serial), State::Default, Left));
        ASSERT_TRUE(User::GetSoulStone(Serial, eFromType::Inven));
        Press(Sell, Show(User::GetSoulStone(Serial)));
        EXPECT_FALSE(User::GetSoulStone(Serial));
    });
}

TEST_F(EveryItemTest, EverythingElseIsUsedAndSold) {
    constexpr int Enough = 100; // for whatever can be made of it
    ForEach(eItemType::Design, eItemType::VipExp, Enough, [&](std::int64_t Serial) {
        // Looked up anew for each button, since the last one may have used up the item or changed
        // it. The three searches cover the lists where such things lie.
        auto own = [=] {
            for (auto find : {User::GetItem, User::GetPiece})
                if (Shared<CItem> item = find(Serial)) return item;
            return User::GetEssence(Serial);
        };
        // Sell comes last, because it takes away what the other two need.
        for (TooltipItem::eBtn button : {Use, MakePiece, Sell}) {
            Ref<TooltipItem> panel = Show(own());
            if (!panel || !panel->m_goMenu[button]->IsActive()) continue;
            // Asked before the press, while the item is certainly still there.
            bool bChooses = button == Use && own()->m_Tbl->itemType == eItemType::MagicJewel;
            Books before = OfTheServer();
            Press(button, panel);
            // Using a jewel merely opens a choice, so the server's books stay as they were. Any
            // other button that could be pressed must change them.
            EXPECT_EQ(before == OfTheServer(), bChooses) << int(button);
        }
    });
}
