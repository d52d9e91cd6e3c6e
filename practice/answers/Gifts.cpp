/*
 * Fills the gift box, shows it and empties it. Gifts come from the lent account, from rewards that
 * were kept and from friends; Wrap turns each into the record the game knows, and it waits in
 * gifts->waiting. Taking one or all goes through Open, which checks the time limit, finds the
 * content and gives it if the bag has room. The arena's daily reward is shown in the same list but
 * taken on its own path. Friends answer presents, and think of the player themselves, through
 * timers.
 */
#include "practice/answers/Gifts.h"

#include "data/tables/ItemTbl.h"
#include "data/tables/StoreTbl.h"
#include "data/tables/UnitTbl.h"
#include "practice/Make.h"
#include "practice/Pages.h"
#include "practice/People.h"
#include "practice/Server.h"
#include "practice/answers/Arena.h"
#include "practice/answers/Bag.h"
#include "practice/answers/Draws.h"
#include "practice/answers/Friends.h"
#include "practice/answers/Notes.h"
#include "practice/answers/Player.h"

// What waits in the gift box, what comes out of it, and presents to friends.

using namespace std::chrono_literals;
using enum NET_RESULT;

namespace {

constexpr int Ago = 5 * Hour; // when the lent account's came
// The limits are written as Ago plus what is left, since these gifts are dated Ago in the past:
// Ago + 50 * Minute runs out 50 minutes after lending.
constexpr Present Lent[] = {
    // clang-format off
    {eGiftType::StoreGift, "GiftBox00", 1, eRewardType::Item, "Anselm"},
    {eGiftType::GMTool, "PetOtter2", 1, eRewardType::Unit, "Hearthmoor",
     {"One year of Hearthmoor!", "하스무어 1주년!", "Ein Jahr Hearthmoor!"}, Ago + 7 * Day},
    {eGiftType::Attendance, "Source003", 5, eRewardType::Item},
    {eGiftType::Friend, "SpPotion0", 1, eRewardType::Item, "Mirela"},
    {eGiftType::Mission, "IGCoin000", 40, eRewardType::GCoin},
    {eGiftType::Event, "IGold0000", 12'500, eRewardType::Gold, "Hearthmoor", {}, Ago + 50 * Minute},
    {eGiftType::BattleArenaClassUpReward, "IHCoin000", 12, eRewardType::HeroCoin},
    {eGiftType::Mileage, "MileBox00", 1, eRewardType::Item, "", {}, Ago + 9 * Hour},
    // clang-format on
};

int IndexOf(const Present& present) {
    // Units and items have tables of their own, so an index means something only together with the
    // reward type. The code has to exist in its table.
    if (present.reward == eRewardType::Unit) return UnitTbl::GetData(present.code)->wIdx;
    return ItemTbl::GetData(present.code)->wIdx;
}

GIFT_DATA_S Wrap(std::int64_t serial, const Present& present, std::int64_t date) {
    People::WasHere(present.sender, date);
    return {.nSerial = I64(serial),
            .szName = Text<14>(Account::Name()),
            .szSender = Text<14>(present.sender),
            .wIndex = U16(IndexOf(present)),
            .nCount = I32(present.count),
            .tDate = I64(date),
            .byGiftType = U8(present.type),
            .nRewardType = I32(static_cast<int>(present.reward)),
            .tTimeLift = I64(present.lasts),
            .szTitle = Text<50>(present.title)};
}

}

void Gifts::Lend() {
    for (const Present& present : Lent) waiting.push_back(Wrap(Account::NextSerial(), present, Now() - Ago));
}

ADD_GIFT_RES_S_TO_C Gifts::Add(const Present& present, std::int64_t date) {
    return {.GiftData = waiting.emplace_back(Wrap(Account::NextSerial(), present, date))};
}

ADD_GIFT_RES_S_TO_C Gifts::Keep(Present reward, const Line& title) {
    // Type, sender and title are overwritten whatever the caller has set; code, count and reward
    // stay.
    reward.type = eGiftType::GMTool;
    reward.sender = "Hearthmoor";
    reward.title = title;
    return Add(reward);
}
void Gifts::Keep(const CRankRewData& tier, const Line& title) {
    for (const sRankRewardInfo& reward : tier.aReward)
        if (IsCode(reward.Code))
            Keep({.type = {}, .code = reward.Code, .count = reward.nValue, .reward = reward.nType}, title);
}

SEND_GIFT_RES_S_TO_C Gifts::AddFromFriend(const Present& present) {
    SEND_GIFT_RES_S_TO_C res{.tCurServerTime = I64(Now()), .nCount = I32(1)};
    res.data[0] = Add(present).GiftData;
    return res;
}

namespace {

// The reward of the arena's day lies among the gifts without being one: it has no serial, and whoever takes
// everything doesn't take it.
List<GIFT_DATA_S> AllToSee() {
    KeepRewardOfDay();
    List<GIFT_DATA_S> all = gifts->waiting;
    // Made for this list alone and not added to waiting, so it can't be found there by its serial.
    if (Row<CBArenaGiftData> day = RewardOfDay())
        all.push_back(Wrap(0, {eGiftType::Dummy_ArenaDaily, day->RewardCode, day->nValue, day->RewardType},
                           BeginOf(DayOf(Now()))));
    return all;
}

Replies Tell(NET_RESULT result) {
    GIFTINFO_RES_S_TO_C res{{I32(result)}};
    res.tCurServerTime = Now();
    return Pages(res, &GIFTINFO_RES_S_TO_C::aGift, AllToSee());
}

// Taking them

struct Goods {
    std::string_view code;
    int count = 1;
};
// Of boxes, what the player chooses.
std::optional<Goods> ContentOf(const GIFT_DATA_S& gift, int choice) {
    if (gift.nRewardType == I32(static_cast<int>(eRewardType::Unit)))
        return Goods{UnitTbl::GetData(gift.wIndex)->Code, gift.nCount};
    Row<CItemData> item = ItemTbl::GetData(gift.wIndex);
    // Anything but a box is its own content, with the gift's count. For a box, code and count both
    // come from the chosen entry.
    if (item->itemType != eItemType::QuadRuple) return Goods{item->code, gift.nCount};
    const sRewardInfo* chosen = Choose(*item, choice);
    // Without a valid choice there is no content; Open then fails and the gift stays.
    return chosen ? std::optional(Goods{chosen->Code, chosen->nCnt}) : std::nullopt;
}

NET_RESULT Give(const Goods& goods) {
    Row<CItemData> item = UnitTbl::GetData(goods.code) ? nullptr : ItemTbl::GetData(goods.code);
    bool isMoney = item && item->itemType == eItemType::Etc;
    // Items ask for one place whatever their count, units for one each: 5 potions need 1, 3 units
    // need 3. Money takes no place.
    NET_RESULT room = isMoney ? RES_SUCCESS : bag->RoomFor(goods.code, item ? 1 : goods.count);
    if (room == RES_SUCCESS) bag->Give(goods.code, goods.count);
    return room;
}

NET_RESULT Open(const GIFT_DATA_S& gift, int choice) {
    // A negative limit means none. At the very second the limit ends, the gift can still be
    // opened.
    if (gift.tTimeLift >= 0 && gift.tDate + gift.tTimeLift < Now()) return RES_GIFT_TIME_OVER;
    std::optional<Goods> content = ContentOf(gift, choice);
    return content ? Give(*content) : RES_FAILED;
}
// Gifts past their time leave the box as well, though nothing is given; after any other result
// they stay for another try.
bool IsGone(NET_RESULT result) { return result == RES_SUCCESS || result == RES_GIFT_TIME_OVER; }

NET_RESULT TakeRewardOfArena() {
    Row<CBArenaGiftData> day = RewardOfDay();
    if (!day) return RES_INVALID_BATTLE_ARENA_REWARD;
    NET_RESULT result = Give({day->RewardCode, day->nValue});
    // Marked as taken only once it has been given, so a full bag doesn't lose it.
    if (result == RES_SUCCESS) TakeRewardOfDay();
    return result;
}

RECEIVE_GIFT_RES_S_TO_C TakeOne(const RECEIVE_GIFT_REQ_C_TO_S& req) {
    RECEIVE_GIFT_RES_S_TO_C res{.Serial = req.Serial, .byDummy = req.byDummy};
    // The arena's reward has to be handled before the search, as it isn't among the waiting gifts.
    if (req.byDummy) {
        res.nResult = TakeRewardOfArena();
        return res;
    }
    auto gift = std::ranges::find(gifts->waiting, req.Serial, &GIFT_DATA_S::nSerial);
    if (gift == gifts->waiting.end()) return Refused<RECEIVE_GIFT_RES_S_TO_C>(RES_FAILED);
    NET_RESULT result = Open(*gift, req.nNum);
    // The gift is opened before this, since erasing it ends the use of the iterator.
    if (IsGone(result)) gifts->waiting.erase(gift);
    res.nResult = result;
    return res;
}

// What the game hears of places that were full: the sum of their numbers.
int WarningOf(const List<NET_RESULT>& results) {
    bool isFullOfUnits =
        results.Contains(RES_UNIT_INVEN_NEED_EMPTY_SLOT) || results.Contains(RES_PET_INVEN_NEED_EMPTY_SLOT);
    // Each kind counts once however many gifts failed: items and cards full give 1 + 5 = 6, and
    // all three give 9. The sums of 1, 3 and 5 are all different, so the game can tell the kinds
    // apart.
    return results.Contains(RES_ITEM_INVEN_NEED_EMPTY_SLOT) + 3 * isFullOfUnits +
           5 * results.Contains(RES_CARD_INVEN_NEED_EMPTY_SLOT);
}

// Boxes wait until the player has chosen.
Replies TakeAll() {
    List<NET_RESULT> results;
    List<I64> taken;
    // The gifts are opened while the list is being filtered, so each one given leaves less room
    // for those still to come.
    std::erase_if(gifts->waiting, [&](const GIFT_DATA_S& gift) {
        constexpr int NoChoice = -1;
        NET_RESULT result = results.emplace_back(Open(gift, NoChoice));
        if (IsGone(result)) taken.push_back(gift.nSerial);
        return IsGone(result);
    });
    Replies replies;
    std::size_t told = 0;
    // Runs at least once, so the game gets an end and the warning even if nothing was taken. Were
    // there 30 places in a reply, 70 serials would go out as 30, 30 and 10, with byEnd set on the
    // last.
    do {
        RECEIVE_ALL_GIFTS_RES_S_TO_C res{.byWarning = U8(WarningOf(results)), .tCurServerTime = I64(Now())};
        told += static_cast<std::size_t>(Fill(res.aGift, taken, told));
        res.byEnd = told == taken.size();
        replies.emplace_back(res);
    } while (told < taken.size());
    return replies;
}

// Friends

// An article of the store. Whoever gets it says thank you, and sends something back.
SEND_GIFT_RES_S_TO_C SendToFriend(const SEND_GIFT_REQ_C_TO_S& req) {
    constexpr int Sent = -1;
    Row<CStoreData> goods = StoreTbl::GetData(req.wStoreIdx);
    // The count asked for has to be the one the article is sold in, so nobody gets more than he
    // pays for.
    bool isPresent = goods && goods->bPresent && req.nCount == static_cast<int>(goods->fValue);
    if (!isPresent || !friends->Has(ToText(req.szFriendName)))
        return Refused<SEND_GIFT_RES_S_TO_C>(RES_INVALID_STORE_INDEX);
    NET_RESULT paid = player->Pay(goods->emoney, static_cast<int>(goods->fCost));
    if (paid != RES_SUCCESS) return Refused<SEND_GIFT_RES_S_TO_C>(paid);
    player->TellMoney();
    // The name is copied into the timer, because the request is gone when it runs.
    Server::Later(20s, [name = ToText(req.szFriendName)] {
        Server::Tell(
            notes->Add(name, Line{"For me? Thank you!", "저한테요? 고마워요!", "Für mich? Danke schön!"}));
        Server::Tell(gifts->AddFromFriend({eGiftType::Friend, "ItemUp000", 5, eRewardType::Item, name}));
    });
    SEND_GIFT_RES_S_TO_C res{.tCurServerTime = I64(Now()), .nCount = I32(1)};
    // This record only confirms the sending: with -1 as serial and count it stands for no gift in
    // the player's own box.
    res.data[0] = {.nSerial = I64(Sent),
                   .szName = req.szFriendName,
                   .szSender = player->data.chName,
                   .nCount = I32(Sent)};
    return res;
}

// Once a day, another friend each time.
void ThinkOfThePlayer() {
    constexpr Present Finds[] = {{eGiftType::Friend, "RaidTick0", 3},
                                 {eGiftType::Friend, "ItemUp000", 8},
                                 {eGiftType::Friend, "ApPotion0"},
                                 {eGiftType::Friend, "UpStone00", 2}};
    std::int64_t day = DayOf(Now());
    List<std::string> known;
    for (const Friendship& friendship : friends->known)
        if (friends->Has(ToText(friendship.szName))) known.push_back(ToText(friendship.szName));
    // Without friends the day isn't marked, so a later look into the box can still bring something
    // that day.
    if (known.empty() || DayOf(gifts->tFromFriend) == day) return;
    gifts->tFromFriend = Now();
    // The day's number picks both: with 5 friends, day 20'001 takes friend 1 and present 1, the
    // next day friend 2 and present 2. With a single friend it is the same one daily.
    const std::string& name = known[static_cast<std::size_t>(day) % known.size()];
    Present present = Finds[day % std::ssize(Finds)];
    present.sender = name;
    Server::Tell(
        notes->Add(name, Line{"I found something for you.", "드릴 게 있어요.", "Das hier ist für dich!"}));
    Server::Tell(gifts->AddFromFriend(present));
}

}

static const Answers answers{
    [](const GIFTINFO_REQ_C_TO_S&) {
        // Each look into the box starts a timer; tFromFriend lets only the first of the day bring
        // a present.
        Server::Later(4min, ThinkOfThePlayer);
        return Tell(RES_SUCCESS);
    },
    [](const REFRESH_GIFT_REQ_C_TO_S&) { return Tell(RES_REFRESH_GIFT); },
    [](const SEND_GIFT_REQ_C_TO_S& req) { return SendToFriend(req); },
    [](const RECEIVE_GIFT_REQ_C_TO_S& req) { return TakeOne(req); },
    [](const RECEIVE_ALL_GIFTS_REQ_C_TO_S&) { return TakeAll(); },
};
