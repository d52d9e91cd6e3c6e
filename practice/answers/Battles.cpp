#include "arena/BattleArena.h"
#include "battle/Stage.h"
#include "battle/stage/Flow.h"
#include "battle/units/CUnit.h"
#include "core/Def.h"
#include "core/Game.h"
#include "data/tables/DefeatGuideTbl.h"
#include "data/tables/EndlessDungeonTbl.h"
#include "data/tables/ExpTbl.h"
#include "lobby/CpUI_Lobby.h"
#include "net/protocol/Arena.h"
#include "net/protocol/BattleAction.h"
#include "net/protocol/BattleResult.h"
#include "net/protocol/BattleRoom.h"
#include "net/protocol/NetResult.h"
#include "practice/Enter.h"
#include "practice/Make.h"
#include "practice/Pages.h"
#include "practice/People.h"
#include "practice/Server.h"
#include "practice/answers/Arena.h"
#include "practice/answers/Bag.h"
#include "practice/answers/Friends.h"
#include "practice/answers/HallOfHeroes.h"
#include "practice/answers/HappyHours.h"
#include "practice/answers/Heroes.h"
#include "practice/answers/Modes.h"
#include "practice/answers/Parties.h"
#include "practice/answers/Player.h"
#include "practice/answers/Quests.h"
#include "practice/answers/Stages.h"

// From the entry of a stage to its reward. Each stage has as many fights as its row says, and after the first
// the party finds some gold.

namespace {

struct Battle {
    Row<CStageData> stage;
    eParty kind = eParty::Normal;
    int party = 0;
    Array<I64, 6> fighters{}; // also when the player changes the party before the result
    int fights = 0;           // met so far
    bool foundGold = false;
    int wonSets = 0, lostSets = 0; // of a match
    std::string friendName;
    bool isPerfect = false; // the stage's own wish was met
    bool isJudged = false;  // the last fight
    bool isComforted = false;
    BATTLE_REWARD_RES_S_TO_C result;
    // What the row is found by again.
    eStageType type = eStageType::Normal;
    int wStageIdx = 0;
    FIELDS(kind, party, fighters, fights, foundGold, wonSets, lostSets, friendName, isJudged, isComforted,
           result, type, wStageIdx)

    bool IsMatch() const {
        return stage->StageType == eStageType::BattleArena || stage->StageType == eStageType::GuildWar;
    }
};
Battle battle; // the one that the player is in

Row<CStageData> FindStage(eStageType type, int wIdx) {
    return type == eStageType::EndlessDungeon ? EndlessDungeonTbl::GetData(static_cast<std::uint16_t>(wIdx))
                                              : StageTbl::GetData(static_cast<std::uint16_t>(wIdx));
}

// It goes on when the server has been away.
class KeptBattle final : public KeptPart {
    void Begin(bool) override {}
    void Forget() override { battle = {}; }
    void Read(const SavedFields& fields) override {
        if (Recall(battle, fields)) battle.stage = FindStage(battle.type, battle.wStageIdx);
    }
    void Write(SavedFields& fields) override {
        if (!battle.stage) return;
        battle.type = battle.stage->StageType;
        battle.wStageIdx = battle.stage->wIdx;
        Save(battle, fields);
    }
};
KeptBattle keptBattle;

eParty PartyFor(eStageType type) {
    if (type == eStageType::EndlessDungeon) return eParty::EndlessDungeon;
    if (type == eStageType::BattleArena || type == eStageType::GuildWar) return eParty::BattleArena;
    return type == eStageType::Raid ? eParty::Raid : eParty::Normal;
}

// What quests count: taking part, and winning.
struct Deed {
    eStageType type;
    eQuestGoal play, win;
};
constexpr Deed deeds[] = {
    {eStageType::Normal, eQuestGoal::CNT, eQuestGoal::Stage_Clear},
    {eStageType::Labyrinth, eQuestGoal::Play_Labyrinth, eQuestGoal::Win_Labyrinth},
    {eStageType::Raid, eQuestGoal::Play_Raid, eQuestGoal::Win_Raid},
    {eStageType::Wanted, eQuestGoal::Play_Wanted, eQuestGoal::Win_Wanted},
    {eStageType::BattleArena, eQuestGoal::Play_BattleArena, eQuestGoal::Win_BattleArena},
    {eStageType::TrialTower, eQuestGoal::Play_Trialtower, eQuestGoal::CNT},
    {eStageType::GuildRaid, eQuestGoal::Play_GuildRaid, eQuestGoal::CNT},
    {eStageType::GuildWar, eQuestGoal::Play_GuildWar, eQuestGoal::Win_GuildWar},
    {eStageType::HallOfHeroes, eQuestGoal::CNT, eQuestGoal::Win_HallOfHero},
    {eStageType::EndlessDungeon, eQuestGoal::Play_EndlessDungeon, eQuestGoal::Win_EndlessDungeon},
    {eStageType::DefenseDungeon, eQuestGoal::Play_DefenseDungeon, eQuestGoal::CNT},
    {eStageType::RealTimeRaid, eQuestGoal::Play_RealRaid, eQuestGoal::CNT},
};
void Report(eQuestGoal Deed::*part) {
    auto deed = std::ranges::find(deeds, battle.stage->StageType, &Deed::type);
    if (deed != std::end(deeds) && (*deed).*part != eQuestGoal::CNT) Happened((*deed).*part);
}

// The party

// The server reckons like the game. In a program of its own it needs the player for that.
void ReckonLikeTheGame() {
    if (Game::m_Lasting) return;
    // Unlike at a login, whoever has made room for a friend stays away.
    auto away = std::exchange(parties->away, {});
    EnterAsPlayer();
    parties->away = away;
    Stage::m_Stage = Shared<CStage>::Make();
    Stage::m_Stage->tbl = battle.stage;
}

struct Fighter {
    MOB_GEN_INFO_S gen;
    SERVER_UNIT_INFO_S info;
};
Fighter Reckon(const UNIT_DATA_S& hero, const UNIT_ITEM_DATA_S& equip, ePartyPos pos, bool isLeader,
               bool isHelped) {
    CUnit unit;
    unit.m_UnitInfo = Shared<CUnitInfo>::Make();
    unit.m_UnitInfo->UpdateData(hero, false);
    unit.m_UnitInfo->UpdateEquipData(equip);
    unit.m_eUnitType = eUnitType::Ally;
    unit.m_ePartyPos = pos;
    unit.m_bLeader = isLeader;
    unit.m_bApplyChain = isHelped;                           // by the other heroes that he owns
    if (unit.Tbl()) unit.m_strResCode = unit.Tbl()->ResCode; // nobody sees it, so it needs no body
    unit.UpdateAbility();
    Fighter fighter{.info = {.unit = hero, .item = equip}};
    std::ranges::copy(unit.m_UnitInfo->aAbility, fighter.info.aAbility.begin());
    fighter.gen = {.m_byLv = hero.byLevel,
                   .m_wIdx = hero.wIdx,
                   .m_nHp = I32(unit.MaxHealth()),
                   .m_nHp_Max = I32(unit.MaxHealth()),
                   .m_byLeader = U8(isLeader)};
    return fighter;
}

Fighter Member(int place) {
    const auto& set = parties->sets[battle.kind];
    I64 serial = set.aParty[battle.party][place];
    auto pos = static_cast<ePartyPos>(place);
    for (const List<UNIT_DATA_S>* units : {&heroes->units, &heroes->pets})
        for (const UNIT_DATA_S& unit : *units)
            if (serial != 0 && unit.Serial == serial)
                return Reckon(unit, bag->WornBy(unit), pos, set.aLeader[battle.party] == serial,
                              !battle.IsMatch());
    const Person* person = People::Find(battle.friendName);
    if (!person || set.aFriendPos[battle.party] != place) return {};
    Person::Party party = person->GetParty();
    return Reckon(party.units[party.leader], party.equip[party.leader], pos, false, false);
}

template <class Reply> Reply WithParty(Reply reply) {
    ReckonLikeTheGame();
    battle.fighters = parties->sets[battle.kind].aParty[battle.party];
    for (int place = 0; place < std::ssize(reply.aAllyInfo); ++place) {
        Fighter fighter = Member(place);
        reply.aAllyInfo[place] = fighter.info;
        if constexpr (requires { reply.aAllyGenInfo; }) reply.aAllyGenInfo[place] = fighter.gen;
    }
    return reply;
}

int PartiesThatFight() {
    constexpr int All = 5, OfWar = 3;
    if (battle.stage->StageType == eStageType::GuildWar) return OfWar;
    return battle.IsMatch() ? BattleArena::CalcBattleArenaPartyCnt(arena->data.nRanking) : All;
}

// The first one with a hero, from this one on. False when there is none.
bool TakeParty(int from) {
    const auto& all = parties->sets[battle.kind].aParty;
    for (int i = from; i < PartiesThatFight(); ++i)
        for (I64 serial : std::span(all[i]).first(int(ePartyPos::Pet)))
            if (serial != 0) {
                battle.party = i;
                return true;
            }
    return false;
}

// The way

// None for what costs nothing.
I32* PurseFor(const CStageData& stage) {
    player->Recover();
    if (stage.nCostType == 0) return &player->data.nSp;
    return stage.nCostType == 1 ? &player->data.nAp : nullptr;
}
bool CanPay(const CStageData& stage) {
    const I32* purse = PurseFor(stage);
    return !purse || *purse >= stage.nCostSP;
}
// False when the player hasn't got that much.
bool Pay(const CStageData& stage) {
    if (!CanPay(stage)) return false;
    if (I32* purse = PurseFor(stage)) *purse -= stage.nCostSP;
    return true;
}

// The game shows what is left as it is told, and counts nothing itself.
bool PayEntry(const CStageData& stage) {
    if (!Pay(stage)) return false;
    Server::Tell(SP_UPDATE_RES_S_TO_C{player->data.nSp});
    Server::Tell(AP_UPDATE_RES_S_TO_C{player->data.nAp});
    return true;
}

NET_RESULT Refusal(const CStageData& stage) {
    return stage.nCostType == 0 ? NET_RESULT::RES_NEED_MORE_SP : NET_RESULT::RES_NEED_MORE_AP;
}

bool IsLastFight() { return battle.fights >= battle.stage->nStepCnt; }

eExploreEvent NextEvent() {
    switch (battle.stage->StageType) {
    case eStageType::BattleArena: return eExploreEvent::Arena;
    case eStageType::GuildWar: return eExploreEvent::GuildWar;
    case eStageType::Raid: return eExploreEvent::Raid;
    default: break;
    }
    constexpr int BossGroup = 3;
    int group = std::clamp(battle.fights - 1, 0, BossGroup);
    bool isBoss = group == BossGroup && battle.stage->bossType == eBossType::Boss;
    return isBoss ? eExploreEvent::Boss : eExploreEvent(int(eExploreEvent::Mob_0) + group);
}

// What a victory is worth to the player.
int GoldFor(const CStageData& stage) {
    HappyHours happy = HappyHoursNow();
    bool isDouble = (happy.isGoldOnMapDouble && stage.StageType == eStageType::Normal) ||
                    (happy.isGoldInDungeonDouble && stage.StageType == eStageType::EndlessDungeon);
    return (100 + stage.nPower + stage.nPower * stage.nPower / 4000) * (isDouble ? 2 : 1);
}
int ExpFor(const CStageData& stage) { return 10 + stage.nPower / 20; }

// What lies on the way to it.
struct Find {
    int gold, exp;
};
Find FindOnTheWay(const CStageData& stage) {
    constexpr int Share = 4;
    return {GoldFor(stage) / Share, ExpFor(stage) / Share};
}

EXPLORE_EVENT_RES_S_TO_C FindGold() {
    auto [gold, exp] = FindOnTheWay(*battle.stage);
    battle.foundGold = true;
    player->Earn(gold);
    bool hasRisen = player->Learn(exp);
    EXPLORE_EVENT_RES_S_TO_C res{{I32(eExploreEvent::ExpGold)}};
    res.aValue = {U16(gold), U16(player->data.nMoney), U16(exp), U16(player->data.nExp)};
    res.byLvUp = hasRisen;
    return res;
}

// The end

int ExpOfLastFight() {
    int last = std::clamp<int>(battle.fights - 1, 0, std::ssize(battle.stage->aMobInfo) - 1);
    return battle.stage->aMobInfo[last].nExp;
}
int ExpOfAllFights() {
    int exp = 0;
    for (const CMobGenInfo& group : battle.stage->aMobInfo) exp += group.nExp;
    return exp;
}

Array<I32, 6> TeachParty(int exp) {
    if (HappyHoursNow().isExpOfHeroesDouble) exp *= 2;
    Array<I32, 6> earned{}; // also by whoever can't learn any more
    for (int place = 0; place < 5; ++place) {
        UNIT_DATA_S* hero = heroes->Find(battle.fighters[place]);
        if (!hero) continue;
        CUnitInfo info;
        info.UpdateData(*hero, false);
        earned[place] = exp;
        if (CUnitInfo::CheckLvMax(info)) continue;
        info.data.nExp += exp;
        CUnitInfo::UnitLevelUp(info);
        *hero = info.data;
    }
    return earned;
}

// Whoever comes often finds stronger monsters, and at the last level a reward. Another one takes as many
// victories as all levels together.
void RaiseStage(STAGE_DATA_S& rPlayed, const CStageData& stage) {
    constexpr int ExpForClearing = 20;
    int exp = rPlayed.byLvMaxReward ? ExpForClearing / stage.nLimitLv : ExpForClearing;
    rPlayed.wExp = std::min<int>(rPlayed.wExp + exp, stage.nDungeonExp);
    if (rPlayed.wExp < stage.nDungeonExp || rPlayed.byLevel >= stage.nLimitLv) return;
    rPlayed.byLevel += 1;
    rPlayed.wExp = 0;
}

// What is only found the first time; the lesson after the stage is about it.
constexpr std::pair<std::string_view, std::string_view> gifts[] = {
    {"Stage1002", "WeapD0002"}, {"Stage1002", "CardHa000"}, {"Stage1005", "TSlime000"},
    {"Stage1005", "FSlime000"}, {"Stage2002", "UpStone00"},
};

// On the world map; none for the stage of a game mode, which may have the number of another one.
STAGE_DATA_S* Played() {
    return StageTbl::GetData(battle.stage->wIdx) == battle.stage ? stages->Find(battle.stage->wIdx) : nullptr;
}

// For a victory two, and one more for a perfect one.
int Stars() { return battle.isPerfect ? 3 : 2; }

// The next stage of the map opens when the last one has been cleared. True for the first victory there.
bool ClearStage() {
    STAGE_DATA_S* played = Played();
    if (!played) return false;
    played->byState = 1;
    played->wCurProcCnt = battle.stage->nStepCnt;
    played->byRank = std::max<int>(played->byRank, Stars());
    RaiseStage(*played, *battle.stage);
    bool isFirstTime = !std::exchange(played->byBossClear, U8(1));
    if (!isFirstTime) return false;
    for (auto [stage, gift] : gifts)
        if (battle.stage->Code == stage) bag->Give(gift, 1);
    if (played == &stages->open.back())
        if (std::optional<STAGE_DATA_S> next = stages->OpenNext())
            Server::Tell(ADD_STAGE_RES_S_TO_C{.Stage = *next});
    return true;
}

// What is needed by the dozen comes in handfuls, the bigger the harder the stage is. The tower says how many
// there are.
int CountOf(std::string_view code, const CStageData& stage) {
    constexpr int PowerEach = 150, TowerCount = 6;
    if (stage.StageType == eStageType::TrialTower) return stage.aEventRate[TowerCount];
    Row<CItemData> row = ItemTbl::GetData(code);
    bool isMaterial = row->itemType == eItemType::Essence || row->itemType == eItemType::Source ||
                      row->itemType == eItemType::UnitUpgrade;
    return isMaterial ? std::max(3, stage.nPower / PowerEach / (1 + 2 * int(row->nGrade))) : 1;
}

// Food for heroes comes along now and then: of the stage's element, and the better the harder the stage is.
std::string Slime(const CStageData& stage) {
    constexpr int OneOf = 3;
    constexpr int powers[] = {1000, 2500, 5000};                                             // for each grade
    constexpr std::string_view kinds[] = {"TSlime", "FSlime", "ESlime", "MSlime", "WSlime"}; // by eAttribute
    auto grade = std::ranges::count_if(powers, [&](int power) { return stage.nPower >= power; }) - 1;
    if (grade < 0 || stage.attribute >= eAttribute::CNT) return std::string(NoCode);
    std::string slime = fmt::format("{}00{}", kinds[int(stage.attribute)], grade);
    bool isThere = bag->RoomFor(slime) == NET_RESULT::RES_SUCCESS && Roll(OneOf) == 0;
    return isThere ? slime : std::string(NoCode);
}

// Entries to the raids that have them can be bought, for a thirtieth of what such a stone costs.
bool IsFound(std::string_view code) {
    constexpr int OneOf = 30;
    return code != "Arousal00" || Roll(OneOf) == 0;
}

void GiveRewards(BATTLE_REWARD_RES_S_TO_C& res) {
    eStageType type = battle.stage->StageType;
    if (type == eStageType::GuildRaid || type == eStageType::BattleArena) return; // rewarded day by day
    res.nRewardMoney += GoldFor(*battle.stage);
    res.nRewardExp += ExpFor(*battle.stage);
    player->Earn(res.nRewardMoney);
    res.byLvUp = player->Learn(res.nRewardExp);
    if (battle.stage->StageType == eStageType::HallOfHeroes) return; // the rest waits in the list of rooms
    int place = 0;
    for (std::string_view code : battle.stage->aItemIcon)
        if (code != "IGold0000" && IsCode(code) && IsFound(code))
            res.aReward[place++] = bag->Win(code, CountOf(code, *battle.stage));
    if (std::string slime = Slime(*battle.stage); IsCode(slime)) res.aReward[place] = bag->Win(slime, 1);
}

void ReportVictory() {
    int monsters = 0, bosses = 0;
    for (int i = 0; i < std::min<int>(battle.fights, std::ssize(battle.stage->aMobInfo)); ++i) {
        const CMobGenInfo& group = battle.stage->aMobInfo[i];
        monsters += static_cast<int>(std::ranges::count_if(group.aMobCode, IsCode));
        bosses += group.nBossCode != -1;
    }
    Happened(eQuestGoal::Kill_Mob, monsters);
    if (bosses > 0) Happened(eQuestGoal::Kill_Boss, bosses);
    Report(&Deed::win);
    Happened(eQuestGoal::Stage_Clear_Code);
    if (battle.stage->StageType == eStageType::RealTimeRaid)
        Happened(eQuestGoal::Win_RealRaid_Code, 1, battle.stage->Code);
}

// The heroes have learnt from earlier fights already.
BATTLE_REWARD_RES_S_TO_C ResultOf(bool hasWon, int expOfHeroes = ExpOfLastFight(),
                                  BATTLE_REWARD_RES_S_TO_C res = {}) {
    res.byWin = hasWon;
    const USER_DATA_S& data = player->data;
    res.byBattleArenaClass = data.byBattleArena_Class;
    res.byRaidCnt = data.byRaidCnt;
    res.byRealRaidCnt = data.byRealRaidCnt;
    res.byEventDungeon = data.byEventDungeon;
    res.nDefenseClear = data.nDefenseClear;
    if (hasWon) {
        res.aRewardUnitExp = TeachParty(expOfHeroes);
        GiveRewards(res);
        // He is to hear what the town has to say about it before he goes on.
        res.byLobbyEvent = ClearStage() && CpUI_Lobby::TeachesAfter(battle.stage->Code);
        ReportVictory();
    }
    const STAGE_DATA_S* played = Played();
    const STAGE_DATA_S stage = played ? *played : STAGE_DATA_S(); // other modes stay at their first level
    res.wStageExp = stage.wExp;
    res.byStageLevel = stage.byLevel;
    res.byStageRank = stage.byRank;
    res.byStageClearRank = played && hasWon ? Stars() : 0;
    Row<CUserExpData> level = UserExpTbl::GetData(data.byLevel);
    res.nUserSp = data.nSp;
    res.nUserSpMax = level->nSp;
    res.nUserAp = data.nAp;
    res.nUserApMax = level->nAp;
    res.byUserFriendMax = level->nFriend;
    Mode::End(*battle.stage, hasWon, res);
    return res;
}

// More than half of them; in the arena there are as many as parties fight in the player's class.
int SetsToWin() {
    constexpr int SetsOfWar = 5;
    bool isWar = battle.stage->StageType == eStageType::GuildWar;
    return (isWar ? SetsOfWar : PartiesThatFight()) / 2 + 1;
}

// Whoever loses sends his next party, as long as he has one.
BATTLE_REWARD_RES_S_TO_C ResultOfSet(bool hasWon) {
    int setsToWin = SetsToWin();
    ++(hasWon ? battle.wonSets : battle.lostSets);
    bool isOver =
        std::max(battle.wonSets, battle.lostSets) >= setsToWin || (!hasWon && !TakeParty(battle.party + 1));
    BATTLE_REWARD_RES_S_TO_C res{.byWin = U8(hasWon)};
    res.byWinNeedSetCnt = setsToWin;
    res.byCurSet = battle.wonSets + battle.lostSets;
    res.byAllyWinSetCnt = res.byEnemyPartyIdx = battle.wonSets;
    res.byEnemyWinSetCnt = battle.lostSets;
    res.byAllyPartyIdx = battle.party;
    if (isOver) return ResultOf(hasWon, ExpOfLastFight(), res);
    res.nResult = NET_RESULT::RES_BATTLE_ARENA_NEXT_SET;
    return res;
}

BATTLE_REWARD_RES_S_TO_C Judge(bool hasWon) {
    if (battle.IsMatch()) return ResultOfSet(hasWon);
    if (hasWon && !IsLastFight()) {
        BATTLE_REWARD_RES_S_TO_C res{.byWin = U8(1), .nResult = I32(NET_RESULT::RES_EXPLORE_CONTINUE)};
        res.aRewardUnitExp = TeachParty(ExpOfLastFight());
        return res;
    }
    bool isLong = battle.kind == eParty::EndlessDungeon || battle.kind == eParty::Raid;
    if (!hasWon && isLong && TakeParty(battle.party + 1))
        return {.nResult = I32(battle.kind == eParty::Raid ? NET_RESULT::RES_SELECT_RAID_PARTY
                                                           : NET_RESULT::RES_SELECT_ENDLESS_DUNGEON_PARTY)};
    return ResultOf(hasWon);
}

// The others may have helped to victory meanwhile.
BATTLE_REWARD_RES_S_TO_C ResultOfRoom(const BATTLE_ROOM_REWARD_REQ_C_TO_S& report) {
    std::optional<bool> hasWon = hall->Leave(report);
    return hasWon ? ResultOf(*hasWon)
                  : BATTLE_REWARD_RES_S_TO_C{.nResult = I32(NET_RESULT::RES_INVALID_BATTLE_ROOM)};
}

// The game reports a fight again when the line was lost before it heard of the result. Nobody is paid twice.
Replies TakeReport(bool hasWon, BATTLE_REWARD_RES_S_TO_C (*judge)(bool hasWon)) {
    if (!battle.stage || battle.fights == 0) return {};
    if (!battle.isJudged || (battle.result.byWin == 1) != hasWon) {
        battle.result = judge(hasWon);
        battle.isJudged = true;
    } else if (hasWon && stages->HasCleared(battle.stage->Code)) {
        Server::Tell(ADD_STAGE_RES_S_TO_C{.Stage = stages->open.back()});
    }
    return battle.result;
}

// A quick battle: all fights of a stage at once, for a ticket, where the player has won with all stars. The
// party fights without a friend, and brings along what lies on the way.

BATTLE_REWARD_RES_S_TO_C FightQuickly(const QUICKBATTLE_REQ_C_TO_S& req) {
    constexpr int AllStars = 3;
    const STAGE_DATA_S* played = stages->Find(req.wStageIdx);
    if (!played || played->byRank < AllStars) return {.nResult = I32(NET_RESULT::RES_FAILED)};
    Row<CStageData> stage = FindStage(eStageType::Normal, req.wStageIdx);
    if (!CanPay(*stage)) return {.nResult = I32(Refusal(*stage))};
    const ITEM_DATA_S* ticket = bag->Find(*ItemTbl::GetData("RaidTick0"));
    ITEM_S_S tickets = ticket ? bag->Use(ticket->Serial, stage->nBattleTicket) : ITEM_S_S();
    if (tickets.Serial == 0) return {.nResult = I32(NET_RESULT::RES_FAILED)};
    Pay(*stage);
    parties->BringBack();
    const auto& set = parties->sets[eParty::Normal];
    battle = {.stage = stage,
              .party = int(set.byCurPartyIdx),
              .fighters = set.aParty[set.byCurPartyIdx],
              .fights = stage->nStepCnt,
              .isPerfect = true};
    auto [gold, exp] = FindOnTheWay(*stage);
    BATTLE_REWARD_RES_S_TO_C res =
        ResultOf(true, ExpOfAllFights(), {.nRewardMoney = I32(gold), .nRewardExp = I32(exp)});
    res.QuickBattleTicket = tickets;
    return res;
}

// A present with the advice, one for each lost stage. The first defeat of all is comforted only once.
DEFEATGUIDE_RES_S_TO_C Comfort(eDefeat advice) {
    DEFEATGUIDE_RES_S_TO_C res;
    Row<CDefeatData> row = DefeatGuideTbl::GetData(static_cast<std::uint16_t>(advice));
    bool isFirst = player->data.byFirstDefeat == 0;
    if (!row || isFirst != (advice == eDefeat::eFirstDefeat) || std::exchange(battle.isComforted, true))
        return res;
    int places = 0;
    if (row->nGoldReward > 0) res.aGacha[places++] = bag->Win("IGold0000", row->nGoldReward);
    for (std::size_t i = 0; i < row->AddReward.size() && places < std::ssize(res.aGacha); ++i)
        if (ItemTbl::GetData(row->AddReward[i]) && Roll(100) < row->nProbability[i])
            res.aGacha[places++] = bag->Win(row->AddReward[i], 1);
    player->data.byFirstDefeat = 1;
    if (isFirst) player->TellMoney();
    return res;
}

template <class Reply> Reply SendNextParty() {
    battle.isJudged = false;
    Reply res;
    res.byPartyIdx = battle.party;
    return WithParty(res);
}

}

static const Answers answers{
    [](const ENTER_STAGE_REQ_C_TO_S& req) {
        ENTER_STAGE_RES_S_TO_C res{.wStageIdx = req.wStageIdx, .byStageType = req.byStageType};
        auto type = static_cast<eStageType>(int(req.byStageType));
        Row<CStageData> stage = FindStage(type, req.wStageIdx);
        res.byWantedCnt = player->data.byWantedCnt;
        res.byRaidCnt = player->data.byRaidCnt;
        bool isOpen = stage && (stage->StageType != eStageType::Normal || stages->Find(stage->wIdx));
        if (!isOpen || !CanPay(*stage)) {
            res.nResult = isOpen ? Refusal(*stage) : NET_RESULT::RES_FAILED;
            return res;
        }
        if (NET_RESULT result = Mode::Enter(*stage, req, res); result != NET_RESULT::RES_SUCCESS) {
            res.nResult = result;
            return res;
        }
        PayEntry(*stage);
        battle = {.stage = stage, .kind = PartyFor(type), .friendName = std::string(req.szFriendName)};
        if (battle.kind == eParty::Normal)
            battle.party = parties->sets[battle.kind].byCurPartyIdx;
        else
            TakeParty(0);
        Report(&Deed::play);
        if (!battle.friendName.empty()) {
            Happened(eQuestGoal::Summon_Friend);
            friends->LetRest(battle.friendName);
        }
        res.UnitSerial = req.UnitSerial;
        return WithParty(res);
    },
    [](const ENTER_BATTLE_ROOM_REQ_C_TO_S& req) {
        using Reply = ENTER_BATTLE_ROOM_RES_S_TO_C;
        Hall::Room* room = hall->FindOpen(req.RoomSerial);
        if (!room) return Refused<Reply>(NET_RESULT::RES_INVALID_BATTLE_ROOM);
        Row<CStageData> stage = StageTbl::GetData(room->data.wStageIdx);
        if (!PayEntry(*stage)) return Refused<Reply>(Refusal(*stage));
        hall->Enter(*room);
        battle = {.stage = stage, .party = int(parties->sets[eParty::Normal].byCurPartyIdx), .fights = 1};
        Reply res{.Serial = req.RoomSerial,
                  .wStageIdx = room->data.wStageIdx,
                  .wCurrStepCnt = U16(battle.fights),
                  .byStageLv = STAGE_DATA_S().byLevel,
                  .aMobGenInfo = room->bosses};
        return WithParty(res);
    },
    [](const START_EXPLORE_REQ_C_TO_S&) -> Replies {
        if (!battle.stage) return EXPLORE_EVENT_RES_S_TO_C{{I32(eExploreEvent::WrongStage)}};
        EXPLORE_EVENT_RES_S_TO_C res;
        // Asked again when the line was lost: whom the party meets has still to be beaten.
        bool isMet = battle.fights > 0 && !battle.isJudged;
        if (!isMet && battle.fights == 1 && !battle.foundGold && !battle.IsMatch()) {
            res = FindGold();
        } else {
            battle.fights += !isMet;
            battle.isJudged = false;
            res.nResult = NextEvent();
        }
        res.nCostSp = player->data.nSp;
        res.byProcCnt = battle.IsMatch() ? 1 : battle.fights; // sets are no steps
        return WithParty(res);
    },
    [](const BATTLE_REWARD_REQ_C_TO_S& req) {
        battle.isPerfect = req.byPerfectClear == 1;
        Mode::report = req;
        if (!req.byGiveUpEndless) return TakeReport(req.byWin == 1, Judge);
        battle.isJudged = false; // the next party isn't wanted
        return TakeReport(req.byWin == 1, [](bool hasWon) { return ResultOf(hasWon); });
    },
    [](const QUICKBATTLE_REQ_C_TO_S& req) { return FightQuickly(req); },
    [](const BATTLE_ROOM_REWARD_REQ_C_TO_S& req) -> Replies {
        if (!battle.stage) return {};
        if (!std::exchange(battle.isJudged, true)) battle.result = ResultOfRoom(req);
        return battle.result;
    },
    [](const LEAVE_STAGE_REQ_C_TO_S& req) {
        return LEAVE_STAGE_RES_S_TO_C{
            .wStageIdx = req.wStageIdx, .wLeaveType = req.wLeaveType, .RoomSerial = req.RoomSerial};
    },
    [](const ENTER_NEXT_FLOOR_REQ_C_TO_S&) -> Replies {
        // Asked again when the line was lost: he is there already.
        bool isThere = battle.stage && battle.fights == 0;
        int wIdx = battle.stage ? battle.stage->wIdx + !isThere : 0;
        Row<CStageData> floor = FindStage(eStageType::EndlessDungeon, wIdx),
                        below = FindStage(eStageType::EndlessDungeon, wIdx - 1);
        ENTER_NEXT_FLOOR_RES_S_TO_C res;
        if (!floor || !below || (!isThere && !PayEntry(*floor))) {
            res.nResult = floor && below ? Refusal(*floor) : NET_RESULT::RES_FAILED;
            return res;
        }
        if (floor->ResCode != below->ResCode) res.nResult = NET_RESULT::RES_ENTER_NEXT_FLOOR;
        battle.stage = floor;
        battle.fights = 0;
        battle.foundGold = true;
        res.wStageIdx = floor->wIdx;
        return WithParty(res);
    },
    [](const RETRY_ENDLESS_DUNGEON_REQ_C_TO_S&) { return SendNextParty<RETRY_ENDLESS_DUNGEON_RES_S_TO_C>(); },
    [](const RETRY_RAID_REQ_C_TO_S&) { return SendNextParty<RETRY_RAID_RES_S_TO_C>(); },
    [](const CONTINUE_STAGE_REQ_C_TO_S&) {
        battle.isJudged = false;
        CONTINUE_STAGE_RES_S_TO_C res;
        if (!player->Pay(&USER_DATA_S::nGem, Def::EXPLORER_CONTINUE_COST))
            res.nResult = NET_RESULT::RES_NEED_MORE_GEM;
        res.nGem = player->data.nGem;
        return res;
    },
    [](const STAGE_LV_MAX_REWARD_REQ_C_TO_S& req) {
        STAGE_LV_MAX_REWARD_RES_S_TO_C res{.wStageIdx = req.wStageIdx};
        STAGE_DATA_S* played = stages->Find(req.wStageIdx);
        Row<CStageData> stage = StageTbl::GetData(req.wStageIdx);
        if (!played || played->byLevel < stage->nLimitLv || played->wExp < stage->nDungeonExp) {
            res.nResult = NET_RESULT::RES_FAILED;
            return res;
        }
        played->byLvMaxReward = 1;
        played->wExp = 0;
        res.Reward = bag->Win(stage->Maxlv_Code, stage->nMaxlv_Count);
        return res;
    },
    [](const DEFEATGUIDE_REQ_C_TO_S& req) { return Comfort(static_cast<eDefeat>(int(req.nDefeatType))); },
    [](const ACT_DMG_CHECK_REQ_C_TO_S&) {},
    [](const ACT_COOLTIME_CHECK_REQ_C_TO_S&) {},
    [](const BATTLE_SPEED_INFO_C_TO_S&) {},
};
