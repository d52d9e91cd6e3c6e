/*
 * Runs the rooms where summoned bosses are fought: opens them for the player and for others,
 * closes them as won or lost, and gives out rewards and new heroes. All state lives in the shared
 * hall. In a fight the bosses lose health first, through Hurt or Hall::Leave; then Count credits
 * the fighter and closes the room when no health is left, so that order must stay. The others'
 * fights are caught up by Renew when the list of rooms is asked for. Between Hall::Enter and
 * Hall::Leave, timed visits join in as well.
 */
#include "practice/answers/HallOfHeroes.h"

#include "battle/stage/Team.h"
#include "data/tables/StageTbl.h"
#include "data/tables/VipTbl.h"
#include "net/protocol/NetResult.h"
#include "net/protocol/User.h"
#include "player/User.h"
#include "practice/Pages.h"
#include "practice/People.h"
#include "practice/Server.h"
#include "practice/answers/Bag.h"
#include "practice/answers/Friends.h"
#include "practice/answers/Heroes.h"
#include "practice/answers/Player.h"
#include "practice/answers/Quests.h"

namespace {

using Room = Hall::Room;
using Fighter = BATTLE_RECORD_INFO_S;

constexpr int OpenFor = 3 * Hour, CoolTime = 10 * Minute;
// SummonsForHero is also the cap of wHeroStoneExp: summons beyond the tenth count for nothing
// until TakeHero sets it back to 0.
constexpr int SummonsForHero = 10, Refreshes = 3;

// Gives end() when no room has the serial, so callers compare before they use it.
List<Room>::iterator FindRoom(I64 serial) {
    return std::ranges::find(hall->rooms, serial, [](Room& each) { return each.data.RoomSerial; });
}
bool Is(const Room& room, eBRState state) { return room.data.byState == static_cast<int>(state); }
bool IsOwn(const Room& room) { return room.data.szCreater == player->data.chName; }

// The bosses

// Each level of summoning calls stronger ones.
int LevelOf(const CStageData& stage, int summonLevel) {
    // The first summoning level adds nothing. With a base level of 40, summoning level 12 gives 40
    // + 3 * 11 = 73.
    constexpr int More = 3, Highest = 250;
    return std::min(stage.aMobInfo[0].nBaseLv + More * (summonLevel - 1), Highest);
}

// An unknown unit gives an empty record with no health, which Hurt and HealthOf pass over without
// harm. The abilities have to be updated before Health_Max is read.
MOB_GEN_INFO_S MakeBoss(Row<CUnitData> row, int level, bool isLeader) {
    Shared<CUnitInfo> boss = Stage::MakeInfo(row, level);
    if (!boss) return {};
    CUnitInfo::UpdateAbility(*boss);
    I32 health(ToWhole<int>(boss->aAbility[eAbility::Health_Max]));
    return {U8(level), U16(row->wIdx), health, health, U8(isLeader)};
}

// Sums the present health unless told to take another field; FightAs asks for the full health. The
// sum has 64 bits because six bosses together may exceed what one I32 holds.
std::int64_t HealthOf(const Room& room, I32 MOB_GEN_INFO_S::*part = &MOB_GEN_INFO_S::m_nHp) {
    std::int64_t sum = 0;
    for (const MOB_GEN_INFO_S& boss : room.bosses) sum += boss.*part;
    return sum;
}

// The leader is the last to fall.
void Hurt(Room& room, std::int64_t damage) {
    // Two passes: first all the followers in their order, then the leader. With a follower at 300
    // and the leader at 400, a damage of 500 fells the follower and leaves the leader 200. What
    // exceeds the health of all is dropped.
    for (bool isLeader : {false, true})
        for (MOB_GEN_INFO_S& boss : room.bosses) {
            if ((boss.m_byLeader == 1) != isLeader) continue;
            auto part = static_cast<int>(std::min<std::int64_t>(damage, boss.m_nHp));
            boss.m_nHp -= part;
            damage -= part;
        }
}

// Who fights there

Fighter RecordOf(std::string_view name) {
    // A name that People does not know is taken for the player's own, and gets his level and the
    // hero who is his face.
    const Person* person = People::Find(name);
    UNIT_DATA_S hero = person ? person->Leader() : heroes->Face();
    return {.szName = Text<14>(name),
            .byLv = person ? U8(person->level) : player->data.byLevel,
            .wUnitIdx = hero.wIdx,
            .byUnitLv = hero.byLevel};
}

Fighter* Find(Room& room, std::string_view name) {
    auto fighter = std::ranges::find_if(room.fighters, [=](auto& each) { return each.szName == name; });
    return fighter == room.fighters.end() ? nullptr : &*fighter;
}

// None when the room is full.
Fighter* Join(Room& room, std::string_view name) {
    // Someone who has fought here before keeps his record, so his damage and battles add up over
    // several visits. An empty name marks a free place, and the first one is taken; the named
    // records therefore stay together at the front.
    if (Fighter* known = Find(room, name)) return known;
    Fighter* place = Find(room, "");
    if (!place) return nullptr;
    *place = RecordOf(name);
    place->RoomSerial = room.data.RoomSerial;
    return place;
}

int CountFighters(const Room& room) {
    return static_cast<int>(
        std::ranges::count_if(room.fighters, [](auto& each) { return !each.szName.Empty(); }));
}

// The others

// Those who are about as good as the player, friends first.
List<const Person*> Companions() {
    constexpr std::size_t Most = 8;
    List<const Person*> all;
    for (const Person& person : People::All()) all.push_back(&person);
    // The pair is compared from the left, and false comes before true. For a player of level 50, a
    // friend of level 20 has (false, 30) and a stranger of level 51 has (true, 1), so the friend
    // comes first. Equals keep the order of People::All().
    std::ranges::stable_sort(all, {}, [](const Person* person) {
        return std::pair(!friends->Has(person->name), std::abs(person->level - player->data.byLevel));
    });
    all.resize(std::min(all.size(), Most));
    return all;
}

void TellRoom(const Room& room, bool isHis) {
    Server::Tell(BATTLE_ROOM_UPDATE_RES_S_TO_C{.byOwner = U8(isHis),
                                               .byType = U8(BATTLE_ROOM_UPDATE_RES_S_TO_C::eType::Update),
                                               .RoomData = room.data});
}

USER_HERO_SUMMON_UPDATE_RES_S_TO_C Summons() {
    const HERO_STONE_DATA_S& summons = hall->summons;
    return {summons.wHeroStoneLevel, summons.wHeroStoneExp, summons.wHeroStoneRemainingvalue,
            summons.tHeroStoneCoolTime, I64(Now())};
}

// Somebody has fought there. The last blow closes the room.
void Count(Room& room, std::string_view name, std::int64_t damage) {
    // Expects that the damage has already been taken off the bosses. Someone who finds the room
    // full gets no record, but his blow can still win it. It must not be called for a room that is
    // closed already: with no health left it would count the victory, and raise the summoning
    // level, once more.
    if (Fighter* fighter = Join(room, name))
        fighter->nAccumDmg = SumOf<int>(fighter->nAccumDmg, ToWhole<int>(static_cast<double>(damage)));
    // With equal damage, the one who joined earlier stays the best.
    room.data.szMvp =
        std::ranges::max(room.fighters, {}, [](auto& each) { return int(each.nAccumDmg); }).szName;
    if (HealthOf(room) > 0) return;
    room.data.byState = eBRState::Win;
    // Only victories in the player's own rooms raise his summoning level, whoever struck the last
    // blow.
    if (!IsOwn(room)) return;
    hall->summons.wHeroStoneLevel += 1;
    Happened(eQuestGoal::HallOfHero_Lv);
    Server::Tell(Summons());
}

void FightAs(Room& room, const Person& person) {
    constexpr int Share = 12;
    // Takes between a twelfth and a twenty-third of the full health, not of what is left, so the
    // blows don't shrink as the bosses weaken. With 230000 in all, that is 19166 at most and 10000
    // at least.
    std::int64_t damage = HealthOf(room, &MOB_GEN_INFO_S::m_nHp_Max) / (Share + Roll(Share));
    // Limited to what is left, so that nobody is credited with more than he took.
    damage = std::min(damage, HealthOf(room));
    if (Fighter* fighter = Join(room, person.name)) fighter->wBattleCnt += 1;
    Hurt(room, damage);
    Count(room, person.name, damage);
    room.tFought = Now();
}

Room Open(const CStageData& stage, std::string_view creator, int summonLevel, std::int64_t time) {
    int level = LevelOf(stage, summonLevel);
    // tFought starts at the opening time, and GoOn reckons the first visit from there. byState
    // keeps its initial value, which has to equal eBRState::Battle for the room to count as open.
    Room room{.tFought = I64(time)};
    room.data = {.RoomSerial = I64(Account::NextSerial()),
                 .tCreate = I64(time),
                 .szCreater = Text<14>(creator),
                 .wStageIdx = U16(stage.wIdx),
                 .wBaseLv = U16(level)};
    // The room shows the stone that summons this stage. Summon goes the other way and finds the
    // stage by the stone's makeCode.
    for (Row<CItemData> stone :
         {ItemTbl::GetData("HeroSton0"), ItemTbl::GetData("HeroSton1"), ItemTbl::GetData("HeroSton2")})
        if (stone->makeCode == stage.Code) room.data.wItemIdx = stone->wIdx;
    const CMobGenInfo& group = stage.aMobInfo[0];
    // Places without a code stay empty, so a boss has the same index here as in the stage.
    // nBossCode is compared with that index: it is the leader's place in the group.
    for (int i = 0; i < std::ssize(group.aMobCode); ++i)
        if (IsCode(group.aMobCode[i]))
            room.bosses[i] = MakeBoss(UnitTbl::GetData(group.aMobCode[i]), level, i == group.nBossCode);
    // The creator joins first and so has fighters[0], on which Summon relies.
    Join(room, creator);
    return room;
}

// What has happened since the player was last here.
void GoOn(Room& room) {
    constexpr int Between = 12 * Minute;
    if (!Is(room, eBRState::Battle)) return;
    List<const Person*> companions = Companions();
    // Visits come every 12 minutes and only before the room's time is up. A room of three hours
    // that nobody has visited since its opening gets them at minutes 12 to 168, which makes 14. As
    // each takes 1/23 to 1/12 of the health, the room may be won or lost without the player.
    std::int64_t end = std::min<std::int64_t>(Now(), room.data.tCreate + OpenFor);
    for (std::int64_t time = room.tFought + Between; time < end && Is(room, eBRState::Battle);
         time += Between) {
        FightAs(room, *companions[Roll(static_cast<int>(companions.size()))]);
        // FightAs has just set the present time. The moment of the simulated visit replaces it, so
        // the part of a pause that has already passed still counts at the next call.
        room.tFought = time;
    }
    // Checked after the visits, so that a room won in time isn't counted as lost, however late the
    // player looks.
    if (Is(room, eBRState::Battle) && Now() >= room.data.tCreate + OpenFor)
        room.data.byState = eBRState::Lose;
}

// Two of the others always have a battle going.
void Renew() {
    constexpr int Others = 2, KeptFor = 2 * Day;
    List<Room>& rooms = hall->rooms;
    // All rooms are brought up to date first, as the next step drops those that have closed.
    std::ranges::for_each(rooms, GoOn);
    // Closed rooms of others vanish at once, unless the player has fought there. His stay until
    // two days after their opening, so that he can fetch the reward.
    std::erase_if(rooms, [](Room& room) {
        bool isHis = IsOwn(room) || Find(room, ToText(player->data.chName));
        return !Is(room, eBRState::Battle) && (!isHis || Now() > room.data.tCreate + KeptFor);
    });
    auto hasRoom = [&](const Person* person) {
        return std::ranges::any_of(rooms, [&](const Room& room) {
            return Is(room, eBRState::Battle) && room.data.szCreater == person->name;
        });
    };
    // At least two companions are needed: with a single one who already has a room, the search
    // below for someone without one would not end.
    List<const Person*> companions = Companions();
    for (auto open = std::ranges::count_if(companions, hasRoom); open < Others; ++open) {
        const Person* person = companions[Roll(static_cast<int>(companions.size()))];
        while (hasRoom(person)) person = companions[Roll(static_cast<int>(companions.size()))];
        // The number of battles already going picks the stage: with none, HeroHall0 and HeroHall1
        // are opened; with one, only HeroHall1.
        Row<CStageData> stage = StageTbl::GetData(fmt::format("HeroHall{}", open));
        Room& room = rooms.emplace_back(
            Open(*stage, person->name, hall->summons.wHeroStoneLevel, Now() - 20 * Minute));
        // The creator has fought already, so the room doesn't look untouched. This also sets
        // tFought to the present, and the next visit comes 12 minutes from now.
        FightAs(room, *person);
    }
}

// After the login the town only tells of his own battles, and of rewards.
constexpr int ForTheList = 1;
// Lost rooms, and won ones whose reward has been fetched, are left out. The player joins his own
// rooms when they are opened, so they are found here too.
bool WaitsForHim(Room& room) {
    return Find(room, ToText(player->data.chName)) && (Is(room, eBRState::Battle) || Is(room, eBRState::Win));
}

// While the player fights, one of the others comes and goes.
void Visit(I64 serial, const Person& person) {
    using namespace std::chrono_literals;
    // The player may have left, entered another room or seen this one closed by the time a visitor
    // comes. Hence it is asked both on arrival and nine seconds later.
    auto isThere = [=] { return hall->playing == serial && hall->FindOpen(serial); };
    bool isFriend = friends->Has(person.name);
    BRMSG_DATA data{.szName = Text<14>(person.name), .wUnitIdx = person.Leader().wIdx};
    data.byType = isFriend ? eBRMsg::EnterFriend : eBRMsg::EnterOther;
    if (!isThere()) return;
    Server::Tell(BATTLE_ROOM_MSG_RES_S_TO_C{.data = data});
    Server::Later(9s, [=, &person]() mutable {
        if (!isThere()) return;
        // Looked up again by its serial, since the list of rooms may have changed during the nine
        // seconds.
        Room& room = *hall->FindOpen(serial);
        // FightAs doesn't return its damage, so it is reckoned from the health before and after.
        std::int64_t before = HealthOf(room);
        FightAs(room, person);
        data.byType = eBRMsg::LeaveFriend;
        data.nDmg = ToWhole<int>(static_cast<double>(before - HealthOf(room)));
        if (isFriend) Server::Tell(BATTLE_ROOM_MSG_RES_S_TO_C{.data = data});
        // If the visitor has struck the last blow, the player learns here that the room is closed.
        // Hall::Leave will then find no open room and count nothing.
        if (!Is(room, eBRState::Battle)) TellRoom(room, false);
    });
}

// Summoning

int MostSummons() {
    return User::MostEntries(5, eVipContentsType::eVCT_HallOfHeroes, player->data.nVipGrade);
}

void RenewSummons() {
    // The old time is read and replaced in one step. On a new day the summons are set to the full
    // number, not added to those left over.
    if (DayOf(std::exchange(hall->tRenewed, I64(Now()))) == DayOf(Now())) return;
    hall->summons.wHeroStoneRemainingvalue = MostSummons();
}

SUMMON_HERO_RES_S_TO_C Refuse(NET_RESULT result) { return Refused<SUMMON_HERO_RES_S_TO_C>(result); }

Replies Summon(I64 serial) {
    constexpr int GoldALevel = 100;
    // Comes before the checks, so that the first summoning of a day isn't refused for yesterday's
    // used-up summons.
    RenewSummons();
    HERO_STONE_DATA_S& summons = hall->summons;
    Row<CItemData> row = RowOf(bag->Find(serial));
    if (!row || row->itemType != eItemType::HeroStone) return Refuse(NET_RESULT::RES_INVALID_ITEM_SERIAL);
    if (std::ranges::any_of(hall->rooms,
                            [](Room& room) { return IsOwn(room) && Is(room, eBRState::Battle); }))
        return Refuse(NET_RESULT::RES_ALREADY_HAS_ROOM);
    if (summons.wHeroStoneRemainingvalue == 0 || summons.tHeroStoneCoolTime > Now())
        return Refuse(NET_RESULT::RES_FAILED);
    // Payment is the last check: a summoning refused for any other reason costs neither gold nor
    // stone. At summoning level 12 the price is 1200.
    if (!player->Pay(&USER_DATA_S::nMoney, summons.wHeroStoneLevel * GoldALevel))
        return Refuse(NET_RESULT::RES_NEED_MORE_MONEY);

    ITEM_S_S left = bag->Use(serial, 1);
    const Room& room = hall->rooms.emplace_back(
        Open(*StageTbl::GetData(row->makeCode), ToText(player->data.chName), summons.wHeroStoneLevel, Now()));
    summons.wHeroStoneRemainingvalue -= 1;
    // Every tenth summoning makes an offer of heroes possible, whether or not its battle is won.
    summons.wHeroStoneExp = std::min(summons.wHeroStoneExp + 1, SummonsForHero);
    summons.tHeroStoneCoolTime = Now() + CoolTime;
    player->TellMoney();
    Happened(eQuestGoal::Summon_HeroStone);
    return {SUMMON_HERO_RES_S_TO_C{.HeroStone = left},
            CREATE_BATTLE_ROOM_RES_S_TO_C{
                .byCnt = U8(1), .RoomData = room.data, .aBattleRecord = {room.fighters[0]}},
            Summons()};
}

// What shortens the way.
template <class Reply> Replies Buy(int gems, const std::function<void(HERO_STONE_DATA_S& summons)>& change) {
    // The change is made only once the gems are paid; the reply then carries the new state of the
    // summons.
    if (!player->Pay(&USER_DATA_S::nGem, gems)) return Refused<Reply>(NET_RESULT::RES_NEED_MORE_GEM);
    change(hall->summons);
    player->TellMoney();
    return {Reply(), Summons()};
}

// The heroes who join

constexpr std::string_view joining[] = {
    "Keld0000", "Mordet00", "Corvane0", "Sivra000", "Dunho000", "Hestrid0", "Veyra000",
    "Isaura00", "Ilmarin0", "Lunelle0", "Falgrove", "Tavoch00", "Nimmet00", "Yaskel00",
    "Pettrel0", "Orlenna0", "Brannoc0", "Wickett0", "Quillon0", "Maristan", "Morwyth0"};

// Three different ones, at one of the middle grades.
void Offer() {
    constexpr int Count = std::size(joining), Apart = Count / 3, Grade = 2;
    // The places lie a third of the list apart and wrap around at its end, so they differ. With 21
    // names and a start at 18 they are 18, 4 and 11. Each name with the grade behind it has to be
    // a code in UnitTbl.
    int first = Roll(Count);
    for (int i = 0; i < std::ssize(hall->offered); ++i)
        hall->offered[i] =
            UnitTbl::GetData(fmt::format("{}{}", joining[(first + i * Apart) % Count], Grade))->wIdx;
}

SHOW_SUMMON_REWARD_RES_S_TO_C ShowOffer(bool others) {
    HERO_STONE_DATA_S& summons = hall->summons;
    if (summons.wHeroStoneExp < SummonsForHero)
        return Refused<SHOW_SUMMON_REWARD_RES_S_TO_C>(NET_RESULT::RES_NEED_MORE_HEROSUMMON_EXP);
    // A zero in the first place means that nothing is on offer yet. A standing offer is shown
    // again unchanged, so asking twice brings no other heroes. New ones cost one of the three
    // refreshes; when these are used up, the old offer simply remains.
    if (hall->offered[0] == 0) {
        summons.byHeroStoneRewardCount = Refreshes;
        Offer();
    } else if (others && summons.byHeroStoneRewardCount > 0) {
        summons.byHeroStoneRewardCount -= 1;
        Offer();
    }
    return {.nRewardUnitIndex = hall->offered, .byHeroStoneRewardCount = summons.byHeroStoneRewardCount};
}

Replies TakeHero(int place) {
    using Reply = RECEIVE_SUMMON_REWARD_RES_S_TO_C;
    bool isOffered = place < std::ssize(hall->offered) && hall->offered[place] != 0;
    if (!isOffered) return Refused<Reply>(NET_RESULT::RES_INVALID_REWARD_CODE);
    // Checked before the offer is cleared, so a player without a free slot keeps it and can come
    // back.
    if (std::ssize(heroes->units) >= player->data.byUnitSlotCnt)
        return Refused<Reply>(NET_RESULT::RES_ITEM_INVEN_NEED_EMPTY_SLOT);
    // The cast chooses the lookup by index, where Offer looks up by code. The row has to be
    // fetched before the offer is emptied.
    Row<CUnitData> hero = UnitTbl::GetData(static_cast<std::uint16_t>(hall->offered[place]));
    hall->offered = {};
    hall->summons.wHeroStoneExp = 0;
    return {Reply{.Gacha = bag->Win(hero->Code, 1)}, Summons()};
}

// Rewards

BATTLE_RECORD_REWARD_RES_S_TO_C Reward(Room& room) {
    const CStageData& stage = *StageTbl::GetData(room.data.wStageIdx);
    BATTLE_RECORD_REWARD_RES_S_TO_C res{.RoomSerial = room.data.RoomSerial};
    // The best fighter gets twice of everything: 20 instead of 10 for IHCoin000, 4 instead of 2
    // for other items, and twice the stage's nPower in gold. Rewards are packed without gaps,
    // though the stage's list may have some.
    int more = room.data.szMvp == player->data.chName ? 2 : 1, place = 0;
    for (std::string_view code : stage.aItemIcon) {
        if (!IsCode(code)) continue;
        int count = code == "IGold0000" ? stage.nPower : code == "IHCoin000" ? 10 : 2;
        res.aReward[place++] = bag->Win(code, count * more);
    }
    return res;
}

// The best one's is twice as large, and there is no other for him.
Replies FetchReward(const BATTLE_RECORD_REWARD_REQ_C_TO_S& req) {
    auto room = FindRoom(req.RoomSerial);
    // The player must have a record in a won room. Unknown, unfinished and already emptied rooms
    // are all refused with the same result.
    if (req.byAdditionalReward == 1 || room == hall->rooms.end() || !Is(*room, eBRState::Win) ||
        !Find(*room, ToText(player->data.chName)))
        return BATTLE_RECORD_REWARD_RES_S_TO_C{{I32(NET_RESULT::RES_ALREADY_RECEIVED_REWARD)}};
    // Set before the reply is built, so the game sees the closed state, and a second request no
    // longer finds a won room.
    room->data.byState = eBRState::Fail; // nothing is left to be had there
    return {BATTLE_ROOM_UPDATE_RES_S_TO_C{.byOwner = U8(1), .RoomData = room->data}, Reward(*room)};
}

BATTLE_ROOM_INFO_RES_S_TO_C InfoOf(const Room& room) {
    BATTLE_ROOM_INFO_RES_S_TO_C res{.byCnt = U8(CountFighters(room)), .BRData = room.data};
    // The bosses are spread over parallel arrays under the same index, empty places included.
    for (int i = 0; i < std::ssize(room.bosses); ++i) {
        const MOB_GEN_INFO_S& boss = room.bosses[i];
        res.aLv[i] = boss.m_byLv;
        res.aIdx[i] = boss.m_wIdx;
        res.aHp[i] = boss.m_nHp;
        res.aHp_Max[i] = boss.m_nHp_Max;
        res.aLeader[i] = boss.m_byLeader;
    }
    std::ranges::copy(room.fighters, res.aBRInfo.begin());
    return res;
}

}

// A reward waits for him, and a hero is about to join.
void Hall::Lend() {
    summons = {.wHeroStoneLevel = U16(12), .wHeroStoneExp = U16(SummonsForHero - 1)};
    // Opened five hours ago, but won below, so GoOn leaves it alone. As the player has a record in
    // it, Renew keeps it for its two days.
    Room room = Open(*StageTbl::GetData("HeroHall0"), "Anselm", 1, Now() - 5 * Hour);
    std::int64_t all = HealthOf(room);
    const std::pair<std::string, int> shares[] = {{"Anselm", 45}, {"Mirela", 21}, {player->data.chName, 34}};
    for (auto& [name, share] : shares) {
        Join(room, name)->wBattleCnt = share / 10;
        // The extra point makes up for rounding down. With 1001 in all, the shares are 450, 210
        // and 340, one short of the whole; three more points make sure that the last blow wins the
        // room.
        Hurt(room, all * share / 100 + 1);
        Count(room, name, all * share / 100);
    }
    rooms = {room};
}

Hall::Room* Hall::FindOpen(I64 serial) {
    auto room = FindRoom(serial);
    return room != rooms.end() && Is(*room, eBRState::Battle) ? &*room : nullptr;
}

void Hall::Enter(Room& room) {
    using namespace std::chrono_literals;
    playing = room.data.RoomSerial;
    // Remembers the health at the start. Visitors may lower the room's health during the battle,
    // and Leave needs the old numbers to tell the player's part from theirs.
    std::ranges::transform(room.bosses, found.begin(), &MOB_GEN_INFO_S::m_nHp);
    if (Fighter* fighter = Join(room, ToText(player->data.chName))) fighter->wBattleCnt += 1;
    List<const Person*> companions = Companions();
    std::chrono::seconds comes = 10s; // he has to arrive first
    for (const Person* person : {companions.front(), companions.back()}) {
        // The serial is copied now, so a visit meant for this battle notices when playing has
        // changed. The visitors come after 10 and 16 seconds.
        Server::Later(comes, [serial = playing, person] { Visit(serial, *person); });
        comes += 6s;
    }
}

// The game reports those whom the player has met alive, in their order.
std::optional<bool> Hall::Leave(const BATTLE_ROOM_REWARD_REQ_C_TO_S& report) {
    // Emptying playing makes each battle count once and turns away visitors who are still on their
    // way.
    Room* room = FindOpen(std::exchange(playing, I64(0)));
    if (!room) return {};
    std::int64_t damage = 0;
    auto reported = report.aMobGenInfo.begin();
    for (int i = 0; i < std::ssize(found); ++i) {
        // Bosses already fallen at the start are not in the report, so its position must not move
        // on for them. With found at 0, 500, 300 and a report of 200, 0, the 200 belongs to the
        // second boss.
        if (found[i] <= 0) continue;
        // The player's part is the difference to what he met, kept between nothing and all of it:
        // a boss reported healthier than before counts as untouched.
        int dealt = std::clamp<int>(found[i] - std::max<int>((reported++)->m_nHp, 0), 0, found[i]);
        // The part is subtracted, not the reported health stored, so visitors' damage isn't
        // undone. Met at 500, brought to 450 by a visitor and reported at 200, the boss has lost
        // 300 to the player and keeps 150.
        room->bosses[i].m_nHp = std::max(room->bosses[i].m_nHp - dealt, 0);
        damage += dealt;
    }
    Count(*room, ToText(player->data.chName), damage);
    return Is(*room, eBRState::Win);
}

static const Answers answers{
    [](const USERINFO_REQ_C_TO_S&) {
        RenewSummons();
        return HERO_STONE_INFO_RES_S_TO_C{.heroStone = hall->summons};
    },
    [](const BATTLE_ROOM_REQ_C_TO_S& req) {
        // The others' battles move on here, so it has to run before the rooms are gathered.
        Renew();
        List<BATTLE_ROOM_DATA_S> rooms;
        for (Room& room : hall->rooms)
            if (req.byType == ForTheList || WaitsForHim(room)) rooms.push_back(room.data);
        Replies pages;
        // At least one page goes out, even without rooms, so the game gets its answer. The last
        // one is marked by byEnd.
        for (std::size_t from = 0; pages.empty() || from < rooms.size();) {
            BATTLE_ROOM_RES_S_TO_C page{.byType = req.byType};
            page.wCount = Fill(page.aBattleRecord, rooms, from);
            from += page.aBattleRecord.size();
            page.byEnd = from >= rooms.size();
            pages.emplace_back(page);
        }
        return pages;
    },
    [](const BATTLE_ROOM_INFO_REQ_C_TO_S& req) {
        auto room = FindRoom(req.RoomSerial);
        return room == hall->rooms.end()
                   ? Refused<BATTLE_ROOM_INFO_RES_S_TO_C>(NET_RESULT::RES_INVALID_BATTLE_ROOM)
                   : InfoOf(*room);
    },
    [](const BATTLE_RECORD_REWARD_REQ_C_TO_S& req) { return FetchReward(req); },
    [](const SUMMON_HERO_REQ_C_TO_S& req) { return Summon(req.HeroStoneSerial); },
    [](const RESET_SUMMON_COUNT_REQ_C_TO_S&) {
        return Buy<RESET_SUMMON_COUNT_RES_S_TO_C>(
            10, [](auto& summons) { summons.wHeroStoneRemainingvalue = MostSummons(); });
    },
    [](const RESET_SUMMON_COOL_DOWN_REQ_C_TO_S&) {
        // Zero lies before any present time, so Summon finds the pause over.
        return Buy<RESET_SUMMON_COOL_DOWN_RES_S_TO_C>(10,
                                                      [](auto& summons) { summons.tHeroStoneCoolTime = 0; });
    },
    [](const RESET_SUMMON_LEVEL_REQ_C_TO_S&) {
        return Buy<RESET_SUMMON_LEVEL_RES_S_TO_C>(100, [](auto& summons) { summons.wHeroStoneLevel = 1; });
    },
    [](const SHOW_SUMMON_REWARD_REQ_C_TO_S& req) { return ShowOffer(req.byRefresh == 1); },
    [](const RECEIVE_SUMMON_REWARD_REQ_C_TO_S& req) { return TakeHero(req.bySelectHeroIndex); },
};
