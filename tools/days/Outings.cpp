/*
 * Sends the player into battles on the world map and in the other modes. Fight enters a stage,
 * takes the outcome from memories where his power settles it and otherwise fights it through, then
 * lets the time pass. Descend keeps the same memories for the lower floors itself, while matches,
 * raids with others and battles in the hall are decided by level or power alone. GoOnMap goes on
 * until the time is up, stamina is short or entry is refused; VisitModes goes once through a table
 * of modes.
 */
#include "Outings.h"

#include "Books.h"
#include "Habits.h"
#include "battle/stage/Director.h"
#include "battles/Beginner.h"
#include "battles/Fights.h"
#include "core/Def.h"
#include "data/tables/EndlessDungeonTbl.h"
#include "data/tables/WantedTbl.h"
#include "modes/TrialTower.h"
#include "modes/WantedSys.h"
#include "net/protocol/Arena.h"
#include "net/protocol/BattleResult.h"
#include "net/protocol/BattleRoom.h"
#include "net/protocol/EndlessDungeon.h"
#include "net/protocol/Explore.h"
#include "net/protocol/Guild.h"
#include "net/protocol/Item.h"
#include "player/ServerDate.h"
#include "practice/Enter.h"
#include "practice/Make.h"
#include "practice/People.h"
#include "practice/Server.h"
#include "practice/answers/Arena.h"
#include "practice/answers/Bag.h"
#include "practice/answers/Friends.h"
#include "practice/answers/HallOfHeroes.h"
#include "practice/answers/Heroes.h"
#include "practice/answers/Parties.h"
#include "practice/answers/Player.h"
#include "practice/answers/Stages.h"

namespace {

constexpr int Members = 5, OnTheWay = 20; // seconds between town and battlefield

// Where he has won he wins again, and where he has lost he doesn't go before he is stronger: most fights
// needn't be reckoned a second time.
struct Memory {
    // The first values stand for no experience: no power reaches the highest int, so a win is
    // never assumed, and none is below 0, so no stage is hopeless.
    int wonWith = std::numeric_limits<int>::max(), lostWith = 0; // his power then
    float seconds = 0;
};
std::map<std::string_view, Memory> memories;

bool IsHopeless(const CStageData& stage) {
    // Half a percent more is needed: after a loss with 10000 a stage is hopeless below 10050.
    constexpr float Stronger = 1.005f;
    return static_cast<float>(Fights::OwnPower()) <
           Stronger * static_cast<float>(memories[stage.Code].lostWith);
}

enum class eEnd { Refused, Lost, Won };
eEnd Fight(Row<CStageData> stage, ENTER_STAGE_REQ_C_TO_S req = {}) {
    req.wStageIdx = U16(stage->wIdx);
    req.byStageType = U8(stage->StageType);
    auto res = Ask<ENTER_STAGE_RES_S_TO_C>(req);
    if (res.nResult != 0) return eEnd::Refused;
    Memory& memory = memories[stage->Code];
    // A stage is won when all its steps are. The count starts at that, so it stands unchanged when
    // his power has been enough before.
    int power = Fights::OwnPower(), won = stage->nStepCnt;
    // He has entered by now, so a hopeless stage counts as lost without being reckoned. Callers
    // who want to spare the entry ask IsHopeless first.
    if (IsHopeless(*stage)) {
        won = 0;
    } else if (power < memory.wonWith) {
        Stage::TakeAllyInfo(res);
        // The time is measured anew with the fight. A win from memory takes as long as the fight
        // that was reckoned last.
        memory.seconds = 0;
        won = Fights::FightThrough(stage, memory.seconds);
    }
    bool hasWon = won == stage->nStepCnt;
    (hasWon ? memory.wonWith : memory.lostWith) = power;
    Fights::Report(stage, won, hasWon);
    // Moves the clock on by the fight and the way there, so that GoOnMap comes to its end.
    Server::Pass(static_cast<std::int64_t>(memory.seconds) + OnTheWay);
    return hasWon ? eEnd::Won : eEnd::Lost;
}

// The map

// A friend who isn't tired
ENTER_STAGE_REQ_C_TO_S WithFriend() {
    ENTER_STAGE_REQ_C_TO_S req;
    // Goes through all of them, so the last friend who fits is taken. Without one the name stays
    // as it was, and he goes alone.
    for (const Friendship& other : friends->known)
        if (other.byFlag == U8(FRIEND_FLAG::NORMAL) && other.tExplore < Now())
            req.szFriendName = other.szName;
    return req;
}

const List<Row<CStageData>>& AllStages() {
    static const List<Row<CStageData>> all = Fights::WorldMap();
    return all;
}

bool HasStaminaFor(const CStageData& stage) {
    player->Recover();
    // His stamina is looked at again before each potion, so he stops drinking once it is enough.
    for (const ITEM_DATA_S& item : List(bag->items))
        if (player->data.nSp < stage.nCostSP && RowOf(&item)->itemType == eItemType::SpPotion)
            Say(USE_SP_POTION_REQ_C_TO_S{.Serial = item.Serial});
    return player->data.nSp >= stage.nCostSP;
}

bool NeedsKeepsakes(std::string_view keepsake) {
    return std::ranges::any_of(std::span(parties->sets[eParty::Raid].aParty[0]).first(Members),
                               [&](I64 serial) {
                                   const UNIT_DATA_S* hero = heroes->Find(serial);
                                   // An empty place in the party gives no hero. One who is fully
                                   // enchanted needs no more keepsakes.
                                   return hero && hero->byEnchant < Def::UNIT_ENCHANT_MAX &&
                                          UnitTbl::GetData(hero->wIdx)->strEnchantMaterial == keepsake;
                               });
}

// For keepsakes of his heroes, when their last level brings some; otherwise one of the latest, for what lies
// there.
Row<CStageData> KnownStage() {
    static int turn = 0;
    constexpr std::size_t Latest = 6;
    // At least 1, so that the remainder below isn't taken by 0 and the index doesn't fall below 0
    // before the first win.
    std::size_t won = std::max(Outings::WonStages(), 1);
    // Two of three calls look for keepsakes, from the latest won stage back to the first. The
    // third skips this, so that the other stages get their turn as well.
    if (++turn % 3 != 0)
        for (std::size_t i = won; i-- > 0;)
            if (NeedsKeepsakes(AllStages()[i]->Maxlv_Code)) return AllStages()[i];
    // Walks back through the latest six: with 10 won, turn 3 gives index 10 - 1 - 3 = 6 and turn 6
    // gives index 9. With fewer than six won, the remainder is taken by their number.
    return AllStages()[won - 1 - static_cast<std::size_t>(turn) % std::min(won, Latest)];
}

// Everything else

template <eStageType type> void Climb() {
    constexpr std::uint16_t Most = 2999;
    // Begins at the highest number and goes down, so he tries the later floors before the earlier
    // ones.
    for (std::uint16_t i = Most; i > 0; --i) {
        Row<CStageData> stage = StageTbl::GetData(i);
        if (!stage || stage->StageType != type || IsHopeless(*stage)) continue;
        eEnd end = Fight(stage);
        // Repeats a floor as long as he wins. A loss or a refusal leads on to the next lower one.
        for (; end == eEnd::Won; end = Fight(stage)) Books::Count("floor of a dungeon");
        if (end == eEnd::Lost) Books::Count("lost elsewhere");
    }
}

// What his parties have done to the boss counts, also when they lose.
void FightRaids() {
    // The second boss changes with the weekday: on weekday 3 it is GuildRai3. Only a refused entry
    // ends the fights, so hopeless ones are entered as well.
    for (const std::string& boss :
         {std::string("StageRai0"), fmt::format("GuildRai{}", ServerDate(Now()).weekday)})
        while (Fight(StageTbl::GetData(boss)) != eEnd::Refused) Books::Count("raid");
}

// Whom a floor refuses stays at home.
void ClimbTower() {
    // A copy of his own party, since the set itself is overwritten for each floor.
    auto own = parties->sets[eParty::Normal].aParty[0];
    for (std::string_view first : {"TowerN000", "TowerH000", "TowerE000"})
        for (int floor = 0; floor < TrialTower::Floors; ++floor) {
            // Relies on the floors of a tower having consecutive wIdx, beginning with the first.
            Row<CStageData> stage =
                StageTbl::GetData(static_cast<std::uint16_t>(StageTbl::GetData(first)->wIdx + floor));
            auto& party = parties->sets[eParty::Normal].aParty[0];
            party = {};
            // The stage's first aEventRate limits how many may go in; a negative one leaves it at
            // five.
            int place = 0, most = stage->aEventRate[0] < 0 ? Members : stage->aEventRate[0];
            List<std::string_view> kinds;
            for (const UNIT_DATA_S& unit : heroes->units) {
                Row<CUnitData> row = UnitTbl::GetData(unit.wIdx);
                // Slimes, a second hero of the same kind and those whom the floor doesn't admit
                // are passed over. The others go in the order in which he owns them, until the
                // places are full.
                if (place == most || row->classType == eClassType::Etc ||
                    kinds.Contains(row->strPartyBaseCode) || !TrialTower::Admits(*stage, *row))
                    continue;
                party[place++] = unit.Serial;
                kinds.push_back(row->strPartyBaseCode);
            }
            if (place > 0) {
                // Comes after the party has been filled and before his power is compared with what
                // the floor has seen.
                EnterAsPlayer();
                if (!IsHopeless(*stage) && Fight(stage) == eEnd::Won) Books::Count("floor of the tower");
            }
            // Put back after each floor, so that his own party is there when the loops end,
            // whichever floor was the last.
            party = own;
        }
    EnterAsPlayer();
}

void Descend() {
    // Kept from visit to visit, so that only floors deeper than ever before are counted.
    static int reached = 0;
    int number = 1;
    Row<CStageData> floor = EndlessDungeonTbl::GetData(static_cast<std::uint16_t>(number));
    // Only the first floor is entered through Fight; the next ones have a request of their own.
    bool hasWon = !IsHopeless(*floor) && Fight(floor) == eEnd::Won;
    while (hasWon) {
        floor = EndlessDungeonTbl::GetData(static_cast<std::uint16_t>(++number));
        auto res = Ask<ENTER_NEXT_FLOOR_RES_S_TO_C>(ENTER_NEXT_FLOOR_REQ_C_TO_S());
        // Both 0 and RES_ENTER_NEXT_FLOOR mean that he may go on. The way ends when the table has
        // no further floor.
        if (!floor || (res.nResult != 0 && res.nResult != I32(NET_RESULT::RES_ENTER_NEXT_FLOOR))) return;
        Memory& memory = memories[floor->Code];
        int power = Fights::OwnPower();
        // The same rule as in Fight: enough power for an earlier win settles it, a hopeless floor
        // is lost, and only otherwise is it fought through.
        hasWon = power >= memory.wonWith ||
                 (!IsHopeless(*floor) && Fights::FightThrough(floor, memory.seconds) == floor->nStepCnt);
        (hasWon ? memory.wonWith : memory.lostWith) = power;
        Fights::Report(floor, hasWon ? floor->nStepCnt : 0);
        if (hasWon && number > reached)
            reached = number, Books::Count("floor of the endless dungeon, for the first time");
    }
}

void Hunt() {
    for (Row<CWantedData> wanted : *WantedTbl::GetDataList(ServerDate(Now()).weekday)) {
        Row<CStageData> stage = StageTbl::GetData(wanted->strStage);
        // Leaves out bounties that aren't there at this hour and those he has no hope of winning.
        if (!WantedSys::IsThere(*wanted, Now()) || IsHopeless(*stage)) continue;
        ENTER_STAGE_REQ_C_TO_S req;
        req.wWantedIdx = wanted->nIdx;
        if (Fight(stage, req) == eEnd::Won) Books::Count("bounty");
    }
}

// In a match the better player wins. False when he may not enter.
bool FightMatch(eStageType type, const Text<14>& name) {
    Row<CStageData> stage;
    // Takes the first stage of the type. There has to be one, as only finding it ends the search.
    for (std::uint16_t i = 1; !stage || stage->StageType != type; ++i) stage = StageTbl::GetData(i);
    ENTER_STAGE_REQ_C_TO_S req{.wStageIdx = U16(stage->wIdx), .byStageType = U8(type)};
    req.szTargetUserName = name;
    if (Ask<ENTER_STAGE_RES_S_TO_C>(req).nResult != 0) return false;
    // At the same level he wins.
    bool hasWon = People::Find(ToText(name))->level <= player->data.byLevel;
    BATTLE_REWARD_RES_S_TO_C res;
    // A match can have several sets. As long as the answer asks for the next one, it is begun and
    // reported with the same outcome.
    do {
        Say(START_EXPLORE_REQ_C_TO_S());
        res = Ask<BATTLE_REWARD_RES_S_TO_C>(BATTLE_REWARD_REQ_C_TO_S{.byWin = U8(hasWon)});
    } while (res.nResult == NET_RESULT::RES_BATTLE_ARENA_NEXT_SET);
    Books::Count(hasWon ? "match won" : "match lost");
    return true;
}

void FightInArena() {
    // The cool time passes between two matches, not before the first. Having no opponents or being
    // refused ends the visit.
    for (;; Server::Pass(Def::BATTLE_ARENA_COOL_TIME)) {
        Say(ARENA_USER_RANK_REQ_C_TO_S());
        if (arena->opponents.empty()) return Books::Count("nobody to fight in the arena");
        if (!FightMatch(eStageType::BattleArena, arena->opponents.back())) return;
    }
}

void FightForGuild() {
    auto war = Ask<GUILD_WAR_BATTLEROOM_RES_S_TO_C>(GUILD_WAR_BATTLEROOM_REQ_C_TO_S());
    // Places without a name are empty. A refused match doesn't stop him from trying the next
    // rival.
    for (const auto& rival : war.WarBattleRoom.aUserData)
        if (!rival.szUser.Empty()) FightMatch(eStageType::GuildWar, rival.szUser);
    Say(GUILD_WAR_REWARD_REQ_C_TO_S());
}

// Others fight there as well, so those win who have the power that it asks for. He takes the levels in turn.
void FightWithOthers() {
    constexpr int First = 2000, Levels = 6;
    static int turn = 0;
    for (int tries = 0; tries < Levels; ++tries) {
        // Six tries give each level once: 2001 to 2005, then 2000.
        Row<CStageData> stage = StageTbl::GetData(static_cast<std::uint16_t>(First + ++turn % Levels));
        ENTER_STAGE_REQ_C_TO_S req{.wStageIdx = U16(stage->wIdx), .byStageType = U8(stage->StageType)};
        // His power is compared first, so he doesn't ask to enter where it falls short.
        if (stage->nPower > Fights::OwnPower() || Ask<ENTER_STAGE_RES_S_TO_C>(req).nResult != 0) continue;
        Fights::Report(stage, stage->nStepCnt);
        Books::Count("raid with others");
    }
}

// Whoever has the power that is asked for wins there; the others may have begun.
void FightInHall(I64 room) {
    auto res = Ask<ENTER_BATTLE_ROOM_RES_S_TO_C>(ENTER_BATTLE_ROOM_REQ_C_TO_S{.RoomSerial = room});
    if (res.nResult != 0) return;
    // The bosses go back in the report without any health left, which fits the win that it claims.
    for (auto& boss : res.aMobGenInfo) boss.m_nHp = 0;
    Say(BATTLE_ROOM_REWARD_REQ_C_TO_S{.byWin = U8(1), .aMobGenInfo = res.aMobGenInfo});
    Books::Count("battle in the hall of heroes");
}

void VisitHall() {
    // Heroes are summoned before the rooms are asked for, so that new rooms can already be among
    // them.
    for (const ITEM_DATA_S& item : List(bag->items))
        if (RowOf(&item)->itemType == eItemType::HeroStone)
            Say(SUMMON_HERO_REQ_C_TO_S{.HeroStoneSerial = item.Serial});
    Say(BATTLE_ROOM_REQ_C_TO_S());
    for (const Hall::Room& room : List(hall->rooms)) {
        if (StageTbl::GetData(room.data.wStageIdx)->nPower <= Fights::OwnPower())
            FightInHall(room.data.RoomSerial);
        // Asked for every room, also for those he was too weak to fight in.
        Say(BATTLE_RECORD_REWARD_REQ_C_TO_S{.RoomSerial = room.data.RoomSerial});
    }
    Say(SHOW_SUMMON_REWARD_REQ_C_TO_S());
    if (Does<RECEIVE_SUMMON_REWARD_RES_S_TO_C>(RECEIVE_SUMMON_REWARD_REQ_C_TO_S()))
        Books::Count("hero from the hall of heroes");
}

struct Mode {
    eStageType type;
    std::string_view name;
    void (*visit)();
};
// They are visited in this order. Both kinds of raids have the same name and so share one account.
constexpr Mode modes[] = {
    {eStageType::EndlessDungeon, "endless dungeon", Descend},
    {eStageType::Wanted, "bounties", Hunt},
    {eStageType::BattleArena, "arena", FightInArena},
    {eStageType::GuildWar, "guild war", FightForGuild},
    {eStageType::TrialTower, "tower", ClimbTower},
    {eStageType::HallOfHeroes, "hall of heroes", VisitHall},
    {eStageType::Raid, "raids", FightRaids},
    {eStageType::Raid, "raids", FightWithOthers},
    {eStageType::Labyrinth, "labyrinth", Climb<eStageType::Labyrinth>},
    {eStageType::DefenseDungeon, "defence", Climb<eStageType::DefenseDungeon>},
};

}

// Counts all open stages except the last when its boss still stands: 12 open with the last one not
// cleared make 11. At least one stage must be open.
int Outings::WonStages() { return int(stages->open.size()) - !stages->open.back().byBossClear; }

void Outings::GoOnMap(std::int64_t until) {
    Books::Entry entry("world map");
    constexpr int Often = 4;
    for (int battles = 1; Now() < until; ++battles) {
        // Stages are counted from 0, so the number of won ones is the index of the first that
        // isn't won yet.
        auto next = static_cast<std::size_t>(WonStages());
        Row<CStageData> stage =
            next < AllStages().size() && !IsHopeless(*AllStages()[next]) ? AllStages()[next] : KnownStage();
        if (!HasStaminaFor(*stage)) return;
        // Noted before the fight, because a win changes it.
        bool isNew = !stages->Find(stage->wIdx)->byBossClear;
        // Only known stages are used for teaching and for a friend's help; on a new one his five
        // best go alone.
        if (!isNew) Habits::TakeTwinAlong();
        eEnd end = Fight(stage, isNew ? ENTER_STAGE_REQ_C_TO_S() : WithFriend());
        if (end == eEnd::Refused) return;
        Books::Count(end == eEnd::Lost ? "lost on the map"
                     : isNew           ? "new stage of the map"
                                       : "known stage of the map");
        // After every fourth battle he grows, and at once after a loss, since only more power
        // makes the lost stage worth another try.
        if (battles % Often == 0 || end == eEnd::Lost) Habits::Grow();
    }
}

void Outings::VisitModes() {
    for (const Mode& mode : modes) {
        EnterAsPlayer();
        // An empty text means that the mode is open to him. Closed ones are left out before an
        // Entry is made for them.
        if (!Stage::WhyClosed(mode.type).empty()) continue;
        Books::Entry entry(mode.name);
        mode.visit();
    }
}
