/*
 * Plays out a player's day in town by sending requests and reading what heroes, parties, bag and
 * player hold afterwards. ChooseParty puts the strongest five into every party set; Best reads
 * them back from the raid set, and giving heroes away and handing out medals are judged by it, so
 * Grow calls ChooseParty before these. Many loops run over a copy, List(...), because an answered
 * request can change the list itself. What is allowed is largely left to the answers: the code
 * asks, and Does tells whether it went through.
 */
#include "Habits.h"

#include "Books.h"
#include "battles/Beginner.h"
#include "core/Def.h"
#include "crafting/Enhancing.h"
#include "data/tables/AreaTbl.h"
#include "data/tables/RefreshStoreTbl.h"
#include "data/tables/StoreTbl.h"
#include "heroes/UnitEvolution.h"
#include "heroes/UnitTranscendence.h"
#include "net/protocol/Arena.h"
#include "net/protocol/Bonus.h"
#include "net/protocol/Card.h"
#include "net/protocol/CharBoard.h"
#include "net/protocol/EndlessDungeon.h"
#include "net/protocol/Friend.h"
#include "net/protocol/Gift.h"
#include "net/protocol/Guild.h"
#include "net/protocol/Item.h"
#include "net/protocol/Quest.h"
#include "net/protocol/Raid.h"
#include "net/protocol/SoulStone.h"
#include "net/protocol/Store.h"
#include "net/protocol/Unit.h"
#include "practice/Enter.h"
#include "practice/answers/Bag.h"
#include "practice/answers/Friends.h"
#include "practice/answers/Guild.h"
#include "practice/answers/Heroes.h"
#include "practice/answers/Parties.h"
#include "practice/answers/Player.h"
#include "practice/answers/RefreshStore.h"

using Books::Entry;

namespace {

constexpr int Members = 5;

// One of the ways of every beginner
void Take(std::string_view way) {
    // The way must be one of Beginner::Ways(), since what the search finds is used at once.
    EnterAsPlayer();
    std::ranges::find(Beginner::Ways(), way, &Beginner::Way::name)->go();
}

// His party

Row<CUnitData> RowOf(const UNIT_DATA_S& unit) { return UnitTbl::GetData(unit.wIdx); }
bool IsSlime(const UNIT_DATA_S& unit) { return RowOf(unit)->classType == eClassType::Etc; }
bool IsMirror(const UNIT_DATA_S& unit) { return RowOf(unit)->Code == "EventCh04"; }

auto& Party() { return parties->sets[eParty::Normal].aParty[0]; }
// The best five, also while somebody learns in the place of one of them.
std::span<I64> Best() { return std::span(parties->sets[eParty::Raid].aParty[0]).first(Members); }
// Looks among the first five places only; the sixth place of a party is the pet's.
bool IsBest(const UNIT_DATA_S& unit) { return std::ranges::find(Best(), unit.Serial) != Best().end(); }

int Worth(const UNIT_DATA_S& unit) {
    // One grade weighs as much as 12 levels, 6 enchantments or 3 upgrades. Level 30 with 2
    // enchantments and 1 upgrade adds 30 + 4 + 4 = 38 to the grade's share.
    return 12 * int(RowOf(unit)->grade) + unit.byLevel + 2 * unit.byEnchant + 4 * unit.byUpgrade;
}

void ChooseParty() {
    List<UNIT_DATA_S> all = heroes->units, five;
    std::erase_if(all, IsSlime);
    // From the strongest down, so that the first of each strPartyBaseCode to be taken below is the
    // best of its kind. Equals keep the order in which he owns them.
    std::ranges::stable_sort(all, std::greater(), Worth);
    for (const UNIT_DATA_S& unit : all) {
        auto isOfHisKind = [&](const UNIT_DATA_S& other) {
            return RowOf(other)->strPartyBaseCode == RowOf(unit)->strPartyBaseCode;
        };
        if (five.size() < Members && std::ranges::none_of(five, isOfHisKind)) five.push_back(unit);
    }
    // Defenders and attackers stand in front.
    std::ranges::stable_sort(five, {}, [](const UNIT_DATA_S& unit) { return RowOf(unit)->classType; });
    // Places that nobody fills stay 0, which is why those who read a party check what heroes->Find
    // gives them.
    Array<I64, 6> party{};
    std::ranges::transform(five, party.begin(), &UNIT_DATA_S::Serial);
    // The pet goes to index 5, behind the five heroes.
    if (!heroes->pets.empty()) party[Members] = std::ranges::max(heroes->pets, {}, Worth).Serial;
    // Every set gets the same party in its first place and loses its others. This also ends what
    // TakeTwinAlong has changed in the normal set.
    for (auto& set : parties->sets) {
        for (auto& other : set.aParty) other = {};
        set.aParty[0] = party;
        set.aLeader[0] = party[0];
        set.byCurPartyIdx = 0;
    }
    heroes->face = party[0];
}

// Whom one of the best needs to transcend
UNIT_DATA_S* TwinOf(const UNIT_DATA_S& unit) {
    // A twin is another hero of the same strBaseCode among the best five who hasn't reached the
    // last upgrade. Null means that none of them has a use for this one.
    for (I64 serial : Best())
        if (UNIT_DATA_S* hero = heroes->Find(serial); hero && hero->Serial != unit.Serial &&
                                                      hero->byUpgrade < UnitTranscendence::Most &&
                                                      RowOf(*hero)->strBaseCode == RowOf(unit)->strBaseCode)
            return hero;
    return nullptr;
}

bool Transcends(const UNIT_DATA_S& with) {
    // Below Legend nobody is asked. Otherwise the best are asked in turn, and any_of stops at the
    // first who takes the hero, as he can be used up only once.
    if (RowOf(with)->grade < eGrade::Legend) return false;
    return std::ranges::any_of(Best(), [&](I64 serial) {
        return Does<TRANSCENDENCE_UNIT_RES_S_TO_C>(
            TRANSCENDENCE_UNIT_REQ_C_TO_S{.TransUnit = serial, .MaterialUnit = with.Serial});
    });
}

void Sell(const UNIT_DATA_S& unit) {
    SELL_UNIT_REQ_C_TO_S req{.wCount = U16(1)};
    req.aSerial[0] = unit.Serial;
    Say(req);
}

// Nobody is kept whom the best don't need.
void GiveSpareAway() {
    constexpr int Enough = 3, Many = 45;
    // Goes over a copy, as units leave the list while they are eaten, extracted or sold.
    for (const UNIT_DATA_S& unit : List(heroes->units)) {
        if (IsBest(unit) || unit.Serial == heroes->face) continue;
        // Heroes and mirrors are offered for transcendence first; the other slimes go straight on
        // to being eaten or sold.
        if (!IsSlime(unit) || IsMirror(unit)) {
            if (Transcends(unit)) {
                Books::Count("a hero has transcended");
                continue;
            }
            // A mirror that finds no use now is kept for later. So is a hero with a twin among the
            // best, but only while he owns fewer than 45 units.
            if (IsMirror(unit) || (TwinOf(unit) && std::ssize(heroes->units) < Many)) continue;
        }
        bool isCrown = UnitEvolution::SlimePrice(*RowOf(unit)) > 0;
        // Three of each kind of crown are kept. They are counted anew each time: of five, two are
        // sold, and then the count of 3 stops it.
        if (isCrown && std::ranges::count(heroes->units, unit.wIdx, &UNIT_DATA_S::wIdx) <= Enough) continue;
        auto eats = [&](I64 serial) {
            return Does<UPGRADE_UNIT_RES_S_TO_C>(
                UPGRADE_UNIT_REQ_C_TO_S{.UnitSerial = serial, .aMaterial = {unit.Serial}});
        };
        // Nobody eats himself, and slimes don't eat.
        auto learnsAndEats = [&](const UNIT_DATA_S& other) {
            return other.Serial != unit.Serial && !IsSlime(other) && eats(other.Serial);
        };
        // The best are fed first, and the others only when none of the best takes it. Crowns are
        // never fed to anybody.
        bool isEaten = !isCrown && (std::ranges::any_of(Best(), eats) ||
                                    std::ranges::any_of(List(heroes->units), learnsAndEats));
        if (isEaten) continue;
        // What is left over: crowns and slimes are sold, heroes are extracted, and sold only when
        // that is refused.
        if (isCrown || IsSlime(unit) ||
            !Does<EXTRACT_UNIT_RES_S_TO_C>(
                EXTRACT_UNIT_REQ_C_TO_S{.wCount = U16(1), .aSerial = {unit.Serial}}))
            Sell(unit);
    }
}

// What he wears, and what is set in it

bool IsWellDressed() {
    // Four pieces for each of five heroes, so 20 worn pieces of grade Legend.
    constexpr int Pieces = 4 * Members;
    return std::ranges::count_if(bag->items, [](const ITEM_DATA_S& item) {
               return heroes->Wear(item.Serial) && RowOf(&item)->nGrade == eGrade::Legend;
           }) == Pieces;
}

void MakeRoom() {
    constexpr int Enough = 12, EnoughForCards = 5;
    // Takes one piece apart at a time, the lowest grade first, and looks again. Worn pieces are
    // left out, so the loop ends early when there are no others.
    while (bag->FreePlaces() < Enough) {
        List<ITEM_DATA_S> spare;
        for (const ITEM_DATA_S& item : bag->items)
            if (IsEquipment(*RowOf(&item)) && !heroes->Wear(item.Serial)) spare.push_back(item);
        if (spare.empty()) break;
        auto worst =
            std::ranges::min(spare, {}, [](const ITEM_DATA_S& item) { return RowOf(&item)->nGrade; });
        Say(DISMANTLE_ITEM_REQ_C_TO_S{.wCnt = U16(1), .aSerial = {worst.Serial}});
    }
    // Reached with too little room only when nothing is left to dismantle; then he asks for more
    // places.
    if (bag->FreePlaces() < Enough) Say(ADD_ITEMSLOT_REQ_C_TO_S());
    for (const CARD_DATA_S& card : List(bag->cards))
        if (bag->FreePlacesForCards() < EnoughForCards)
            Say(SELL_CARD_REQ_C_TO_S{.wCount = U16(1), .aSerial = {card.Serial}});
}

void SetCards() {
    List<I64> spare;
    for (const CARD_DATA_S& card : List(bag->cards)) {
        bool isSet = bag->IsInSocket(card.Serial);
        // The items are copied anew for each card, so that a socket filled by the card before
        // shows as taken. Once the card is set, isSet keeps it from being offered to further
        // items.
        for (const ITEM_DATA_S& item : List(bag->items))
            isSet = isSet || (heroes->Wear(item.Serial) && item.CardSerial[0] == 0 &&
                              Does<EQUIP_CARD_RES_S_TO_C>(EQUIP_CARD_REQ_C_TO_S{.ItemSerial = item.Serial,
                                                                                .CardSerial = card.Serial}));
        if (!isSet) spare.push_back(card.Serial);
    }
    // Three cards make one mix. Of 8 spare ones, 6 go into two mixes and 2 wait for the next time.
    for (std::size_t i = 0; i + 2 < spare.size(); i += 3)
        Say(CARD_MIX_REQ_C_TO_S{.aCardSerial = {spare[i], spare[i + 1], spare[i + 2]}});
}

void SetSoulStones() {
    // A reference, so that the comparisons below see the stones set by earlier rounds of the loop.
    auto& scroll = bag->soulScrolls[0].aEquip;
    Say(SOULSCROLL_STAGE_REQ_C_TO_S{.byType = U8(eStageType::Normal)});
    for (const ITEM_DATA_S& stone : List(bag->soulStones)) {
        int slot = RowOf(&stone)->nSubType;
        const ITEM_DATA_S* own = bag->Find(scroll[slot]);
        // Only a higher grade keeps its place; a stone of equal grade is exchanged.
        if (own && RowOf(own)->nGrade > RowOf(&stone)->nGrade) continue;
        EQUIP_SOULSTONE_REQ_C_TO_S req;
        req.aItemSerial[slot] = stone.Serial;
        Say(req);
    }
    // Stones are mixed in threes of the same wIdx, so they are sorted by it first. Those set in
    // the scroll are left out, and one or two over stay in the bag.
    std::map<int, List<I64>> alike;
    for (const ITEM_DATA_S& stone : bag->soulStones)
        if (std::ranges::find(scroll, stone.Serial) == scroll.end())
            alike[stone.wIdx].push_back(stone.Serial);
    for (const auto& [kind, stones] : alike)
        for (std::size_t i = 0; i + 2 < stones.size(); i += 3)
            Say(SOUL_STONE_MIX_REQ_C_TO_S{.aSoulStoneSerial = {stones[i], stones[i + 1], stones[i + 2]}});
}

// When all that he wears is as good as can be, he still enhances and makes something now and then, for the
// quests.
void Practise() {
    // Gives the serial of the first thing in the bag that nobody wears and that fits the rule, or
    // 0 when there is none.
    auto is = [](auto rule) {
        auto found = std::ranges::find_if(
            bag->items, [&](const ITEM_DATA_S& item) { return !heroes->Wear(item.Serial) && rule(item); });
        return found == bag->items.end() ? I64() : found->Serial;
    };
    I64 stone = is([](const ITEM_DATA_S& item) { return RowOf(&item)->code == "UpStone00"; });
    I64 spare = is([](const ITEM_DATA_S& item) { return IsEquipment(*RowOf(&item)); });
    Say(ITEM_UPGRADE_REQ_C_TO_S{.UpgradeItemSerial = spare, .aMaterialSerial = {stone}});
    constexpr int Essence = 2;
    // Both places name the same stack, so two pieces of one kind are asked for. The first success
    // ends it: one thing made is enough for a visit.
    for (const ITEM_DATA_S& dust : List(bag->essences))
        if (Does<ITEM_MAKE_RES_S_TO_C>(
                ITEM_MAKE_REQ_C_TO_S{.byMakeIdx = U8(Essence), .aSerial = {dust.Serial, dust.Serial}}))
            return;
}

void HandOutMedals() {
    for (const ITEM_DATA_S& medal : List(bag->medals)) {
        MEDAL_UPGRADE_REQ_C_TO_S req;
        // The remainder ties a kind of medal to a place in the party: wIdx 12 goes to place 2,
        // each time. The whole stack goes at once.
        req.aItem[0] = {Best()[medal.wIdx % Members], I32(1)};
        req.aItem[1] = {medal.Serial, medal.nCount};
        Say(req);
    }
}

// The best that has something left to learn
void FeedPets() {
    List<UNIT_DATA_S> pets = heroes->pets;
    std::ranges::stable_sort(pets, std::greater(), Worth);
    for (const ITEM_DATA_S& food : List(bag->items)) {
        if (RowOf(&food)->itemType != eItemType::UnitUpgrade) continue;
        // Serves as a loop that stops at the first pet to accept the food. The pets are sorted
        // from the strongest down, so a weaker one gets it only when those before it are refused.
        std::ranges::any_of(pets, [&](const UNIT_DATA_S& pet) {
            UPGRADE_UNIT_REQ_C_TO_S req{.UnitSerial = pet.Serial};
            req.aItem[0] = {food.Serial, food.nCount};
            return Does<UPGRADE_UNIT_RES_S_TO_C>(req);
        });
    }
}

// The changing store: whatever gold and coins buy; of gems he spends what he has beyond a draw.
void Shop() {
    Say(REFRESH_STORE_GACHA_REQ_C_TO_S{.aIdx = {I32(0), I32(1), I32(2), I32(3), I32(4)}});
    constexpr int GemsForADraw = 3000;
    for (int tab = 0; tab < std::ssize(refreshStore->info.refreshInfo); ++tab) {
        auto index = static_cast<std::uint16_t>(int(refreshStore->info.refreshInfo[tab].nIdx));
        Row<CRefreshStoreData> shelf = RefreshStoreTbl::GetData(index);
        // A tab whose row isn't found has no shelf, and the loop doesn't run.
        for (int place = 0; shelf && place < std::ssize(shelf->strCode); ++place) {
            Row<CStoreData> goods = StoreTbl::GetData(shelf->strCode[place]);
            if (!goods) continue;
            int price = static_cast<int>(goods->fCost);
            // Gems for a draw are held back: goods for 200 gems are bought only from 3200 on.
            if (goods->emoney == eMoneyType::Gem && player->data.nGem < GemsForADraw + price) continue;
            // Gold is spent only on goods that cost at most a fifth of it: a price of 10000 needs
            // 50000. For other kinds of money the answer decides.
            if (goods->emoney == eMoneyType::Gold && player->data.nMoney < 5 * price) continue;
            Say(USE_STORE_REQ_C_TO_S{.wStoreIdx = U16(goods->nIdx),
                                     .nRefreshStoreTabIdx = I32(tab),
                                     .nRefreshStoreItemIdx = I32(place)});
        }
    }
}

}

void Habits::MeetOthers() {
    Entry entry("friends and guild");
    constexpr int ManyFriends = 15, WaysToGive = 3;
    if (friends->Count(FRIEND_FLAG::NORMAL) < ManyFriends)
        for (const auto& other : Ask<FIND_EXPLORER_RES_S_TO_C>(FIND_EXPLORER_REQ_C_TO_S()).aExplorerData) {
            INVITE_FRIEND_REQ_C_TO_S req;
            req.szFriendName = other.szUserName;
            Say(req);
        }
    // Both requests go to everybody he knows, whether already a friend or still waiting for a yes.
    for (const Friendship& other : List(friends->known)) {
        HCOIN_TO_FRIEND_REQ_C_TO_S present;
        present.szFriendName = other.szName;
        Say(present);
        ACCEPT_FRIEND_REQ_C_TO_S yes;
        yes.szFriendName = other.szName;
        Say(yes);
    }
    CHARBOARD_WRITE_REQ_C_TO_S praise;
    praise.szUnitBaseCode = "Keld0000";
    praise.szContents = "Well done!";
    Say(praise);
    membership->Live();
    for (const GUILD_DATA_S& guild : Guilds::All()) {
        // Looked at before each guild, so the asking stops as soon as he is a member or a request
        // is pending. Guilds that turn him down are passed over.
        if (membership->Player() || !membership->asked.Empty()) break;
        GUILD_JOIN_REQ_C_TO_S req;
        req.nLv = player->data.byLevel;
        req.szGuildName = guild.szName;
        Say(req);
    }
    if (!membership->Player()) return;
    Say(GUILD_ATTEND_REQ_C_TO_S());
    Say(GUILD_ATTEND_REWARD_REQ_C_TO_S());
    // The remainder takes the three ways to give in turn, another one each day.
    Say(GUILD_CONTRIBUTE_REQ_C_TO_S{.byContributeGrade = U8(DayOf(Now()) % WaysToGive)});
    Say(GUILD_RAID_REWARD_REQ_C_TO_S());
}

void Habits::TakePresents() {
    {
        // The block ends this Entry before the next begins, so that the same present isn't booked
        // under two names.
        Entry entry("places in rankings");
        Say(RECEIVE_BATTLE_ARENA_REWARD_REQ_C_TO_S());
        Say(ARENA_BATTLE_SEASON_GIFT_REQ_C_TO_S());
        Say(RECEIVE_ENDLESS_DUNGEON_REWARD_REQ_C_TO_S());
        for (int raid : {0, 1}) Say(RECEIVE_RAID_REWARD_REQ_C_TO_S{.byType = U8(raid)});
    }
    {
        Entry entry("gifts");
        Say(GOLDTREE_TAKE_REQ_C_TO_S());
        Say(CONNECTREWARD_TAKE_REQ_C_TO_S());
        for (Row<CAreaData> area : AreaTbl::Data())
            if (area->areaType == eAreaType::Explore) {
                AREA_GIFT_REQ_C_TO_S req;
                req.areaIdnx = area->nIdx;
                Say(req);
            }
        for (int grade = 2; grade <= player->data.nVipGrade; ++grade)
            Say(VIP_REWARD_REQ_C_TO_S{.nIdx = I32(grade)});
        Say(MILEAGE_GIFT_REQ_C_TO_S());
        Say(GIFTINFO_REQ_C_TO_S());
        Say(RECEIVE_ALL_GIFTS_REQ_C_TO_S());
        constexpr int Chosen = 2;
        // The bag is copied after the gifts have been taken, so that what they bring is used in
        // the same visit.
        for (const ITEM_DATA_S& item : List(bag->items)) {
            if (RowOf(&item)->itemType == eItemType::VipExp)
                Say(ITEM_USE_VIPEXP_REQ_C_TO_S{.ItemSerial = item.Serial});
            if (RowOf(&item)->itemType != eItemType::MagicJewel) continue;
            // One request opens one piece, so a stack of 4 needs four.
            for (int i = 0; i < item.nCount; ++i)
                Say(ITEM_USE_SELECTMBOX_REQ_C_TO_S{.nNum = I32(Chosen), .ItemSerial = item.Serial});
        }
    }
    Entry entry("quests and last levels");
    Take("collect");
}

void Habits::Draw() {
    Entry entry("draws");
    constexpr int Free = 1, Hero = 2, Heroes11 = 3, Item = 5, Items11 = 6, Card = 8, Tavern11 = 14;
    auto draw = [](int article, int how = 0) {
        return Does<USE_STORE_RES_S_TO_C>(
            USE_STORE_REQ_C_TO_S{.wStoreIdx = U16(article), .nTimeType = I32(how)});
    };
    // What is drawn needs places in the bag, so room is made before the first draw and again after
    // each eleven.
    MakeRoom();
    for (int article : {Hero, Item, Card}) draw(article, Free);
    // Draws until it is refused. The choice is made anew each round: equipment until all five wear
    // Legend, then heroes.
    while (draw(IsWellDressed() ? Heroes11 : Items11)) {
        Books::Count("eleven drawn");
        // The party is chosen before anybody is given away, so that a strong newcomer isn't fed to
        // the others. Dressing comes before MakeRoom, which would dismantle new pieces that nobody
        // wears yet.
        ChooseParty();
        GiveSpareAway();
        Take("dress");
        MakeRoom();
    }
    while (draw(Tavern11)) GiveSpareAway();
}

void Habits::Grow() {
    // Whoever has come along learns on.
    Take("evolve");
    Take("feed");
    {
        // Purchases have an Entry of their own, which ends with the block, before the one for
        // growing begins.
        Entry entry("stores");
        MakeRoom();
        Shop();
    }
    Entry entry("growing");
    // Evolving and feeding have changed what the heroes are worth, and GiveSpareAway spares only
    // those whom Best names.
    ChooseParty();
    GiveSpareAway();
    SetCards();
    SetSoulStones();
    Practise();
    HandOutMedals();
    FeedPets();
    for (std::string_view way : {"make", "dress", "evolve", "awaken", "feed", "enchant", "enhance", "teach"})
        Take(way);
    // The ways above have made heroes stronger, so another five may be the best now.
    ChooseParty();
    EnterAsPlayer();
}

void Habits::TakeTwinAlong() {
    const UNIT_DATA_S* pupil = nullptr;
    // Looks for the strongest hero outside the best five who has a twin among them.
    for (const UNIT_DATA_S& unit : heroes->units)
        if (!IsSlime(unit) && !IsBest(unit) && TwinOf(unit) && (!pupil || Worth(unit) > Worth(*pupil)))
            pupil = &unit;
    // Changes only the normal party. Best reads the raid party, so the twin still counts as one of
    // the best until ChooseParty sets both again. When the twin isn't in the party, nothing is
    // replaced.
    if (pupil) std::ranges::replace(Party(), TwinOf(*pupil)->Serial, pupil->Serial);
}
