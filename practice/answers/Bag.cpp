/*
 * Keeps what the player owns and is the place through which rewards reach him. Win() turns a code
 * into a hero, money, a card or an item, stores it and returns its description for a reply; Give()
 * does the same and also tells the game about it. Things lie in separate lists by kind and are
 * known by serials, with which heroes, sockets and scrolls refer to them. Room is therefore
 * counted across these references, and heroes must exist before Begin() or Lend() equips them.
 */
#include "practice/answers/Bag.h"

#include "data/tables/ItemTbl.h"
#include "data/tables/Rewards.h"
#include "data/tables/UnitTbl.h"
#include "net/protocol/Card.h"
#include "net/protocol/Item.h"
#include "net/protocol/Unit.h"
#include "net/protocol/User.h"
#include "practice/Make.h"
#include "practice/Pages.h"
#include "practice/Server.h"
#include "practice/answers/Gifts.h"
#include "practice/answers/Heroes.h"
#include "practice/answers/Player.h"
#include "practice/answers/Quests.h"

namespace {

struct Goods {
    std::string_view code;
    int count = 1;
};

// Begin() starts with these, and Lend() with the longer list below.
constexpr Goods FirstItems[] = {{"SpPotion0", 3}, {"ItemUp000", 10}};

constexpr Goods Items[] = {
    {"WeapA0002"},      {"WeapD0002"},     {"WeapM0000"},     {"ArmoD0002"},    {"NeckB0005"},
    {"RingA0002"},      {"RingB0000"},     {"SpPotion0", 12}, {"ApPotion0", 7}, {"SpPot0050", 3},
    {"RaidTick0", 24},  {"ItemUp000", 86}, {"Item00007", 31}, {"Item00008", 9}, {"Arousal00", 24},
    {"Source001", 140}, {"Source002", 77}, {"Source003", 23}, {"Source004", 6}, {"UpStone00", 58},
    {"UpStone01", 17},  {"HeroSton0", 11}, {"HeroSton1", 2},  {"RandBox00", 5}, {"RandBox02"},
    {"Jewel0000"},      {"EvoFruit0", 9},  {"OptReset0", 2},  {"VipToken0", 2}, {"GiftTick0", 8},
    {"Design001"},      {"Design006"},
};
constexpr Goods Essences[] = {{"Essence00", 214}, {"Essence01", 187}, {"Essence02", 96}, {"Essence03", 45},
                              {"Essence04", 130}, {"Essence05", 22},  {"Essence06", 9},  {"Essence08", 60}};
constexpr Goods Pieces[] = {{"Piece0006", 37}, {"Piece0030", 64}, {"Piece0048", 26},
                            {"Piece0084", 12}, {"Piece0330", 28}, {"PieceAny0", 160}};
constexpr Goods Medals[] = {{"Medal0000", 18}, {"Medal0001", 25}, {"Medal0004", 7}, {"Medal0006", 2}};
// One for each place of the first scroll, and others.
constexpr Goods SoulStones[] = {{"SoulF0002"}, {"SoulW0002"}, {"SoulT0002"}, {"SoulI0000"}, {"SoulE0000"},
                                {"SoulF0000"}, {"SoulW0000"}, {"SoulT0004"}, {"SoulF0000"}, {"SoulF0000"}};
// The first one ends up in a socket, see Lend().
constexpr std::string_view Cards[] = {"CardHa002", "CardHb001", "CardMa000", "CardMa001",
                                      "CardMb000", "CardMa000", "CardMa000", "CardMb000"};

// Each line gets a serial of its own, so equal codes stay separate things, like the three
// SoulF0000 above.
List<ITEM_DATA_S> MakeAll(std::span<const Goods> wanted) {
    List<ITEM_DATA_S> items;
    for (const Goods& goods : wanted)
        items.push_back(MakeItem(Account::NextSerial(), goods.code, goods.count));
    return items;
}

void Equip(List<ITEM_DATA_S>& items, std::size_t heroCount) {
    // There must be at least heroCount heroes already, as first() doesn't check it.
    for (UNIT_DATA_S& unit : std::span(heroes->units).first(heroCount))
        std::ranges::copy(MakeEquipment(unit, Account::NextSerial), std::back_inserter(items));
}

Array<SOUL_SCROLL_DATA_S, 4> LockedScrolls() {
    Array<SOUL_SCROLL_DATA_S, 4> scrolls;
    for (int i = 0; i < std::ssize(scrolls); ++i) {
        scrolls[i].byIdx = i;
        scrolls[i].aLock = Each{1};
    }
    return scrolls;
}

}

// What is paid with goes to the player himself.
struct Money {
    std::string_view code;
    eRewardType type;
    I32 USER_DATA_S::*purse;
};
// Win() looks for the row in ItemTbl before it looks here, so a code needs a row there to be paid
// out.
static constexpr Money money[] = {
    {"IGold0000", eRewardType::Gold, &USER_DATA_S::nMoney},
    {"IHCoin000", eRewardType::HeroCoin, &USER_DATA_S::nHCoin},
    {"IGem00000", eRewardType::Gem, &USER_DATA_S::nGem},
    {"IGP000000", eRewardType::GP, &USER_DATA_S::nGp},
    {"IGCoin000", eRewardType::GCoin, &USER_DATA_S::nGuildCoin},
};

// Without a place for him he waits in the mailbox, and the reply that shows him has no serial.
static REWARD_S WinUnit(Row<CUnitData> row) {
    // Room is checked before a serial is drawn or a hero is made. Give() depends on the missing
    // serial in the reply: it announces a hero only if it finds him.
    if (bag->RoomFor(row->Code) != NET_RESULT::RES_SUCCESS) {
        Server::Tell(gifts->Add({eGiftType::Event, row->Code, 1, eRewardType::Unit, "Hearthmoor"}));
        return {.byType = U8(eRewardType::Unit), .wIdx = U16(row->wIdx), .nOverlapedCnt = I32(1)};
    }
    UNIT_DATA_S unit = MakeUnit(Account::NextSerial(), row->Code);
    (row->unitDataType == eUnitDataType::Pet ? heroes->pets : heroes->units).push_back(unit);
    return {.byType = U8(eRewardType::Unit),
            .wIdx = unit.wIdx,
            .Serial = unit.Serial,
            .nCnt = I32(1),
            .nOverlapedCnt = I32(1),
            .tDate = unit.tDate};
}

// Things that lie in one place grow there.
static const ITEM_DATA_S& Put(const CItemData& row, int count) {
    // A kind that can't be piled up, or isn't there yet, gets a new entry. Otherwise the old one
    // keeps its serial: 12 there and 3 won make 15. The result refers to the entry in the list, so
    // read it before the list changes.
    ITEM_DATA_S* same = bag->Find(row);
    if (row.nOverlap < 2 || !same)
        return bag->PlaceOf(row.itemType).emplace_back(MakeItem(Account::NextSerial(), row.code, count));
    same->nCount += count;
    return *same;
}

// What quests ask the player to find.
static constexpr std::pair<eItemType, eQuestGoal> finds[] = {
    {eItemType::Weapon, eQuestGoal::Gain_Weapon},
    {eItemType::Armor, eQuestGoal::Gain_Armor},
    {eItemType::Card, eQuestGoal::Gain_Card},
};

// Cards have a list of another type and would fall to the items here, so Win() deals with them
// before it comes to this.
List<ITEM_DATA_S>& Bag::PlaceOf(eItemType type) {
    switch (type) {
    case eItemType::Essence: return essences;
    case eItemType::Piece: return pieces;
    case eItemType::Medal: return medals;
    case eItemType::SoulStone: return soulStones;
    default: return items;
    }
}

// Holds what cards and items have in common; counts, value and lock are left to the caller.
static void Describe(REWARD_S& reward, const auto& thing) {
    reward.Serial = thing.Serial;
    reward.tDate = thing.tDate;
    reward.aOptionType = thing.aOptionType;
    reward.aOptionValue = thing.aOptionValue;
}

REWARD_S Bag::Win(std::string_view code, int count) {
    // Heroes are looked up first, and one call makes one hero whatever the count; Give() repeats
    // the call for more. A code found in neither table gives an empty reward.
    if (Row<CUnitData> unit = UnitTbl::GetData(code)) {
        Happened(eQuestGoal::Gain_Unit);
        return WinUnit(unit);
    }
    Row<CItemData> row = ItemTbl::GetData(code);
    if (!row) return {};
    for (auto [type, goal] : finds)
        if (row->itemType == type) Happened(goal, count);
    // nOverlapedCnt is what has been won now, nCnt what he has after it: 200 gold on top of 500
    // give 200 and 700.
    REWARD_S reward{.byType = U8(eRewardType::Item), .wIdx = U16(row->wIdx), .nOverlapedCnt = I32(count)};
    if (auto found = std::ranges::find(money, code, &Money::code); found != std::end(money)) {
        reward.byType = U8(found->type);
        reward.nCnt = player->data.*found->purse += count;
        if (found->type == eRewardType::Gold) Happened(eQuestGoal::Gain_Gold, count);
    } else if (row->itemType == eItemType::Card) {
        reward.byType = U8(eRewardType::Card);
        // One card per call, whatever the count.
        Describe(reward, cards.emplace_back(MakeCard(Account::NextSerial(), code)));
    } else {
        const ITEM_DATA_S& item = Put(*row, count);
        Describe(reward, item);
        reward.nCnt = item.nCount;
        reward.nValue = item.nValue;
        reward.byLock = item.bLock;
    }
    return reward;
}

// won needs at least as many places as the tier has rewards.
void Bag::Win(const CRankRewData& tier, std::span<REWARD_S> won) {
    for (int i = 0; i < std::ssize(tier.aReward); ++i)
        won[i] = Win(tier.aReward[i].Code, tier.aReward[i].nValue);
}

// Has to follow PlaceOf(): a kind with a list of its own also needs its own message.
static void TellItem(eItemType type, const ITEM_DATA_S& item) {
    switch (type) {
    case eItemType::Essence: return Server::Tell(ADD_ESSENCE_RES_S_TO_C{item});
    case eItemType::Piece: return Server::Tell(ADD_PIECE_RES_S_TO_C{item});
    case eItemType::Medal: return Server::Tell(ADD_MEDAL_RES_S_TO_C{item});
    case eItemType::SoulStone: return Server::Tell(ADD_SOUL_STONE_RES_S_TO_C{item});
    default: return Server::Tell(ADD_ITEM_RES_S_TO_C{item});
    }
}

REWARD_S Bag::Give(std::string_view code, int count) {
    REWARD_S reward = Win(code, count);
    if (UnitTbl::GetData(code)) {
        // A hero who waits in the mailbox has no serial in the reward and isn't announced here,
        // since WinUnit() has already told of the gift.
        if (const UNIT_DATA_S* unit = heroes->Find(reward.Serial))
            Server::Tell(ADD_UNIT_RES_S_TO_C{.Unit = *unit});
        // One hero a round: a count of 3 runs with 3, 2 and 1, and the reward returned is that of
        // the last.
        return count > 1 ? Give(code, count - 1) : reward;
    }
    Row<CItemData> row = ItemTbl::GetData(code);
    // What to tell depends on where Win() has just put it: money in the purse, a card at the end
    // of its list, and other things under the serial in the reward.
    if (std::ranges::find(money, code, &Money::code) != std::end(money))
        player->TellMoney();
    else if (row && row->itemType == eItemType::Card)
        Server::Tell(ADD_CARD_RES_S_TO_C{cards.back()});
    else if (row)
        TellItem(row->itemType, *Find(reward.Serial));
    return reward;
}

// Cards aren't searched. The pointer leads into the list itself, so it holds just until entries
// are added or removed.
ITEM_DATA_S* Bag::Find(I64 serial) {
    for (List<ITEM_DATA_S>* place : Places())
        if (auto item = std::ranges::find(*place, serial, &ITEM_DATA_S::Serial); item != place->end())
            return &*item;
    return nullptr;
}

// Gives the first entry of that kind, which Put() uses to pile things up.
ITEM_DATA_S* Bag::Find(const CItemData& kind) {
    List<ITEM_DATA_S>& place = PlaceOf(kind.itemType);
    auto item = std::ranges::find(place, kind.wIdx, &ITEM_DATA_S::wIdx);
    return item == place.end() ? nullptr : &*item;
}

bool Bag::Spend(I64 serial, int count) {
    ITEM_DATA_S* item = serial != 0 ? Find(serial) : nullptr;
    // Serial 0, an unknown thing, a count below 1 or more than there is change nothing.
    if (!item || count < 1 || item->nCount < count) return false;
    item->nCount -= count;
    // An entry with nothing left is removed, after which item must not be used.
    if (item->nCount == 0) Remove(serial);
    return true;
}

ITEM_S_S Bag::Use(I64 serial, int count) {
    const ITEM_DATA_S* item = Find(serial);
    // Worked out before Spend(), which may remove the entry. Using 5 of 5 thus still reports the
    // serial with 0 left; a failure gives an empty result.
    ITEM_S_S left{serial, item ? I32(item->nCount - count) : I32()};
    return Spend(serial, count) ? left : ITEM_S_S{};
}

NET_RESULT Bag::RoomFor(std::string_view code, int count) {
    using enum NET_RESULT;
    const USER_DATA_S& data = player->data;
    if (Row<CUnitData> unit = UnitTbl::GetData(code)) {
        // Pets and heroes have separate limits. With 58 heroes and 60 places, 2 more fit but 3
        // don't.
        if (unit->unitDataType == eUnitDataType::Pet)
            return std::ssize(heroes->pets) + count <= data.byPetSlotCnt ? RES_SUCCESS
                                                                         : RES_PET_INVEN_NEED_EMPTY_SLOT;
        return std::ssize(heroes->units) + count <= data.byUnitSlotCnt ? RES_SUCCESS
                                                                       : RES_UNIT_INVEN_NEED_EMPTY_SLOT;
    }
    Row<CItemData> item = ItemTbl::GetData(code);
    if (item && item->itemType == eItemType::Card)
        return FreePlacesForCards() >= count ? RES_SUCCESS : RES_CARD_INVEN_NEED_EMPTY_SLOT;
    if (item && item->itemType == eItemType::SoulStone)
        return FreePlacesForSoulStones() >= count ? RES_SUCCESS : RES_SOULSTONE_INVEN_NEED_EMPTY_SLOT;
    // Other codes are measured by the places for items, even if the thing would pile up on one
    // that he has.
    return FreePlaces() >= count ? RES_SUCCESS : RES_ITEM_INVEN_NEED_EMPTY_SLOT;
}

UNIT_ITEM_DATA_S Bag::WornBy(const UNIT_DATA_S& hero) {
    UNIT_ITEM_DATA_S equip{.EquipUnitSerial = hero.Serial};
    for (int slot = 0; slot < std::ssize(hero.Equip); ++slot) {
        auto item = std::ranges::find(items, hero.Equip[slot], &ITEM_DATA_S::Serial);
        // 0 stands for an empty slot, which stays blank in the result.
        if (hero.Equip[slot] == 0 || item == items.end()) continue;
        equip.ItemData[slot] = *item;
        for (int socket = 0; socket < std::ssize(item->CardSerial); ++socket) {
            auto card = std::ranges::find(cards, item->CardSerial[socket], &CARD_DATA_S::Serial);
            // Cards lie in one row, two to a slot: slot 3, socket 1 is place 7.
            if (item->CardSerial[socket] != 0 && card != cards.end())
                equip.CardData[slot * 2 + socket] = *card;
        }
    }
    return equip;
}

// Ask with a real serial, as 0 marks an empty socket and would be found there.
bool Bag::IsInSocket(I64 card) {
    return std::ranges::any_of(items, [&](const ITEM_DATA_S& item) {
        return std::ranges::find(item.CardSerial, card) != item.CardSerial.end();
    });
}

void Bag::Remove(I64 serial) {
    const ITEM_DATA_S* item = serial != 0 ? Find(serial) : nullptr;
    if (!item) return;
    // Cards in its sockets go with it. They have to go first, because item points into a list from
    // which the next step erases.
    std::erase_if(cards, [&](const CARD_DATA_S& card) {
        return std::ranges::find(item->CardSerial, card.Serial) != item->CardSerial.end();
    });
    for (List<ITEM_DATA_S>* place : Places())
        std::erase_if(*place, [&](auto& it) { return it.Serial == serial; });
}

// What heroes wear stays in the list.
int Bag::FreePlaces() {
    auto isWorn = [](const ITEM_DATA_S& item) {
        return std::ranges::any_of(heroes->units, [&](const UNIT_DATA_S& hero) {
            return std::ranges::find(hero.Equip, item.Serial) != hero.Equip.end();
        });
    };
    // Of 40 items with 12 worn, 28 take a place, so 100 places leave 72.
    return player->data.byItemSlotCnt - static_cast<int>(std::ranges::count_if(items, std::not_fn(isWorn)));
}

// Those in sockets need none.
// Those that lie in something else take none.
static int CountTaken(const auto& places) {
    return static_cast<int>(std::ranges::count_if(places, [](I64 serial) { return serial != 0; }));
}
int Bag::FreePlacesForCards() {
    // Starts as if each card took a place, then gives back those in sockets: 50 places, 20 cards
    // and 3 in sockets leave 33.
    auto nFree = player->data.byCardSlotCnt - std::ssize(cards);
    for (const ITEM_DATA_S& item : items) nFree += CountTaken(item.CardSerial);
    return static_cast<int>(nFree);
}
int Bag::FreePlacesForSoulStones() {
    // Counts like the cards, with the scrolls in place of sockets.
    auto nFree = player->data.bySoulStoneSlotCnt - std::ssize(soulStones);
    for (const SOUL_SCROLL_DATA_S& scroll : soulScrolls) nFree += CountTaken(scroll.aEquip);
    return static_cast<int>(nFree);
}

void Bag::Begin() {
    items = MakeAll(FirstItems);
    // Dresses all heroes, so they have to be there before the bag begins.
    Equip(items, heroes->units.size());
    soulScrolls = LockedScrolls();
}

void Bag::Lend() {
    items = MakeAll(Items);
    essences = MakeAll(Essences);
    pieces = MakeAll(Pieces);
    medals = MakeAll(Medals);
    soulStones = MakeAll(SoulStones);
    for (std::string_view code : Cards) cards.push_back(MakeCard(Account::NextSerial(), code));

    constexpr int Equipped = 10;
    Equip(items, Equipped);
    // The last item is one that Equip() has just added, so the card goes into a piece of equipment
    // and not into something from the list above.
    items.back().CardSerial[0] = cards.front().Serial;
    soulScrolls = LockedScrolls();
    // Just the first scroll is opened. Its places take the stones from the head of the list, which
    // must hold at least as many.
    soulScrolls[0].aLock = {};
    for (int slot = 0; slot < std::ssize(soulScrolls[0].aEquip); ++slot)
        soulScrolls[0].aEquip[slot] = soulStones[slot].Serial;
}

static const Answers answers{
    // The game doesn't ask for these.
    [](const USERINFO_REQ_C_TO_S&) {
        ESSENCEINVEN_RES_S_TO_C essences;
        essences.wCnt = Fill(essences.aEssence, bag->essences);
        MEDALINVEN_RES_S_TO_C medals;
        medals.wCnt = Fill(medals.aMedal, bag->medals);
        return Replies{essences, medals};
    },
    [](const ITEMINVEN_REQ_C_TO_S& req) {
        return Step(req.byStep, &ITEMINVEN_RES_S_TO_C::aItem, bag->items);
    },
    [](const CARDINVEN_REQ_C_TO_S& req) {
        return Step(req.byStep, &CARDINVEN_RES_S_TO_C::aCard, bag->cards);
    },
    [](const PIECEINVEN_REQ_C_TO_S& req) {
        return Step(req.byStep, &PIECEINVEN_RES_S_TO_C::aPiece, bag->pieces);
    },
    [](const SOULSTONEINVEN_REQ_C_TO_S& req) {
        return Step(req.byStep, &SOULSTONEINVEN_RES_S_TO_C::aSoulStone, bag->soulStones);
    },
};
