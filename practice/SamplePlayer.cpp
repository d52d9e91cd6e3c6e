/*
 * Builds a player in the middle of the game from the constant lists below and the rows of the
 * game's tables. Small makers turn each entry into a record with a serial number from one shared
 * counter, and MakeSamplePlayer joins the records by those numbers: gear to heroes, heroes to
 * parties, stones to a scroll. Later steps read what earlier ones have put into the player, so
 * their order matters. The tables have to be loaded before, as the makers use the rows of their
 * codes without checking that they exist.
 */
#include "core/Def.h"
#include "core/resources/ResourceMgr.h"
#include "data/Tables.h"
#include "data/tables/AreaTbl.h"
#include "data/tables/ExpTbl.h"
#include "data/tables/ItemOptionTbl.h"
#include "data/tables/ItemTbl.h"
#include "data/tables/QuestTbl.h"
#include "data/tables/StageTbl.h"
#include "practice/Player.h"

namespace {

constexpr int Minute = 60, Hour = 60 * Minute, Day = 24 * Hour;

// Heroes, pets and the leaders of friends all go through MakeUnit, so the code has to be in
// UnitTbl and the level in UnitExpTbl.
struct Hero {
    std::string_view code;
    int level = 1, enchant = 0, upgrade = 0;
};

// Each five of the first fifteen make a party.
constexpr Hero Heroes[] = {
    {"Keld00005", 70, 8, 1}, {"Mordet005", 72, 10, 2},
    {"Sivra0005", 70, 7},    {"Dunho0005", 66, 4},
    {"Lunelle05", 61, 3},    {"Falgrove4", 60, 2},
    {"Veyra0004", 57, 1},    {"Yaskel004", 55},
    {"Isaura004", 52},       {"Pettrel04", 48},
    {"Hestrid03", 50},       {"Tavoch003", 44},
    {"Morwyth03", 41},       {"Nimmet003", 37},
    {"Quillon03", 30},       {"Corvane02", 40},
    {"Brannoc02", 22},       {"Orlenna01", 30},
    {"Ilmarin01", 14},       {"Wickett00", 20},
    {"Maristan0", 8},        {"TSlime000"},
    {"FSlime000"},           {"WSlime001"},
    {"MSlime002"},           {"Upslime00"},
};
constexpr Hero Pets[] = {{"PetOwl004", 43}, {"PetFox002", 25}, {"PetTurt01", 12}, {"PetFawn00", 3}};

// MakeItem and MakeCard both look the code up in ItemTbl, so cards and soul stones have to be
// there, too.
struct Goods {
    std::string_view code;
    int count = 1;
};

constexpr Goods Bag[] = {
    {"WeapA0002"},     {"WeapM0000"},     {"ArmoD0002"},    {"NeckB0005"},     {"RingA0002"},
    {"RingB0000"},     {"SpPotion0", 12}, {"ApPotion0", 7}, {"SpPot0050", 3},  {"RaidTick0", 24},
    {"ItemUp000", 86}, {"Item00007", 31}, {"Item00008", 9}, {"Arousal00", 4},  {"Source001", 140},
    {"Source002", 77}, {"Source003", 23}, {"Source004", 6}, {"UpStone00", 58}, {"UpStone01", 17},
    {"HeroSton0", 11}, {"HeroSton1", 2},  {"RandBox00", 5}, {"RandBox02"},     {"Jewel0000"},
    {"EvoFruit0", 3},  {"OptReset0", 2},  {"VipToken0", 2}, {"GiftTick0", 8},  {"Design001"},
};
constexpr Goods Essences[] = {{"Essence00", 214}, {"Essence01", 187}, {"Essence02", 96}, {"Essence03", 45},
                              {"Essence04", 130}, {"Essence05", 22},  {"Essence06", 9}};
constexpr Goods Pieces[] = {{"Piece0006", 37}, {"Piece0030", 64}, {"Piece0084", 12}, {"Piece0330", 28}};
constexpr Goods Medals[] = {{"Medal0000", 18}, {"Medal0001", 25}, {"Medal0004", 7}, {"Medal0006", 2}};
// One for each place of the first scroll, and others.
constexpr Goods SoulStones[] = {{"SoulF0002"}, {"SoulW0002"}, {"SoulT0002"}, {"SoulI0000"},
                                {"SoulE0000"}, {"SoulF0000"}, {"SoulW0000"}, {"SoulT0004"}};
constexpr Goods Cards[] = {{"CardHa002"}, {"CardHb001"}, {"CardMa000"}, {"CardMa001"}, {"CardMb000"}};

constexpr int ClearedStages = 36; // of the first difficulty

// Chains of quests of which some steps are done; others are at their first one, and the story is where the
// stages are.
constexpr std::pair<int, int> QuestSteps[] = {{13, 16}, {14, 3}, {15, 6}, {16, 1}};

struct Friend {
    std::string_view name;
    int level;
    std::string_view leader;
    int hoursAway;
    FRIEND_FLAG flag = FRIEND_FLAG::NORMAL;
};
constexpr Friend Friends[] = {
    {"Anselm", 71, "Corvane05", 1},
    {"Mirela", 58, "Isaura005", 3},
    {"새벽별", 49, "Sivra0004", 9},
    {"Jorund", 44, "Hestrid04", 26},
    {"Pilvi", 37, "Yaskel003", 80},
    {"Oswin", 52, "Bexa000005", 2, FRIEND_FLAG::ACCEPT_WAIT},
    {"달토끼", 33, "Nimmet003", 5, FRIEND_FLAG::REQUEST_WAIT},
};

// Even gems and coins need a code of ItemTbl, as MakeGift takes the record's index from its row.
struct Gift {
    std::string_view title, sender, code;
    int count;
    eGiftType type;
    eRewardType reward;
};
constexpr Gift Gifts[] = {
    {"Thank you for playing today!", "", "IGem00000", 30, eGiftType::Attendance, eRewardType::Gem},
    {"Mirela sends you a present.", "Mirela", "SpPotion0", 1, eGiftType::Friend, eRewardType::Item},
    {"Season reward of the arena", "", "IHCoin000", 12, eGiftType::BattleArenaSeasonmReward,
     eRewardType::HeroCoin},
};

constexpr std::pair<std::string_view, std::string_view> Notes[] = {
    {"Anselm", "Thanks for lending me Keld!"},
    {"새벽별", "오늘 밤 레이드 같이 가요."},
};

// Everything that a player owns has a number of its own.
std::int64_t NextSerial() {
    // Units, items, cards and gifts draw from the same count, so no two of them share a number
    // while the program runs. The first hero gets 7'000'001 and, after 26 heroes and four pets,
    // the bag begins with 7'000'031. GiveOptions chooses by this number, so a new entry in a list
    // shifts the options of what is made after it.
    static std::int64_t serial = 7'000'000;
    return ++serial;
}

UNIT_DATA_S MakeUnit(const Hero& hero) {
    Row<CUnitData> row = UnitTbl::GetData(hero.code);
    UNIT_DATA_S unit;
    unit.wIdx = row->wIdx;
    unit.Serial = NextSerial();
    unit.byLevel = hero.level;
    unit.nExp = UnitExpTbl::GetData(hero.level)->aNeedTotalExp[row->grade];
    unit.byEnchant = hero.enchant;
    unit.byUpgrade = hero.upgrade;
    // The same level for each skill, one more for every twenty of the hero's: 1 at level 14, 3 at
    // 55, 4 at 72.
    unit.aSkillLevel = Each{1 + hero.level / 20};
    unit.tDate = Now() - Day;
    return unit;
}

// One of the possible ones in each place.
void GiveOptions(auto& owned, const CItemData& row) {
    // 255 marks a place without an option. It is set everywhere first, since the loop passes over
    // places for which the table has no row.
    owned.aOptionType = Each{255};
    for (int i = 0; i < std::ssize(row.aItemOpt); ++i) {
        Row<CItemOptionData> possible = ItemOptionTbl::GetData(row.aItemOpt[i].option);
        if (!possible) continue;
        // An option with a rate of 0 can't come up. The number of the others bounds an index into
        // the row, so they have to stand at its front, and there has to be at least one.
        auto count = std::ranges::count_if(possible->aOption, [](auto& option) { return option.nRate > 0; });
        // The serial number takes the place of chance, so it has to be set before this is called.
        // Of four possible options, 7'000'031 gets the one at index 3.
        const CItemOptionRateInfo& option = possible->aOption[owned.Serial % count];
        owned.aOptionType[i] = option.nOption;
        owned.aOptionValue[i] = (option.fMin + option.fMax) / 2;
    }
}

ITEM_DATA_S MakeItem(const Goods& goods) {
    Row<CItemData> row = ItemTbl::GetData(goods.code);
    ITEM_DATA_S item;
    item.wIdx = row->wIdx;
    item.Serial = NextSerial();
    item.nCount = goods.count;
    item.nValue = (row->nValueMin + row->nValueMax) / 2;
    item.tDate = Now() - Day;
    item.bLock[1] = 1; // the second socket is for sale
    item.aUpExOptionType = Each{255};
    GiveOptions(item, *row);
    return item;
}

CARD_DATA_S MakeCard(const Goods& goods) {
    Row<CItemData> row = ItemTbl::GetData(goods.code);
    CARD_DATA_S card;
    card.wIdx = row->wIdx;
    card.Serial = NextSerial();
    card.tDate = Now() - Day;
    GiveOptions(card, *row);
    return card;
}

// Both types come from the maker and the list together, so a pair that doesn't fit won't compile.
// The records keep the order of the list, which FormParties and the scroll count on.
template <class Made, class Wanted, std::size_t N>
List<Made> MakeAll(Made (*make)(const Wanted&), const Wanted (&wanted)[N]) {
    List<Made> all;
    for (const Wanted& each : wanted) all.push_back(make(each));
    return all;
}

// Weapons and armour are for one class each, and all equipment comes in three qualities.
Array<std::string, 4> GearFor(const CUnitData& hero) {
    // Indexed by eClassType, so the letters have to stand in the order of its values.
    constexpr std::string_view classes = "DASM";
    bool fightsInFront = hero.classType == eClassType::Defencer || hero.classType == eClassType::Attacker;
    char forClass = classes[static_cast<std::size_t>(hero.classType)], variant = fightsInFront ? 'A' : 'B';
    // The last digit of each code: 5 from Legend on, 2 from Rare on, otherwise 0. A legendary
    // attacker wears NeckA0005 and RingA0005.
    int quality = hero.grade >= eGrade::Legend ? 5 : hero.grade >= eGrade::Rare ? 2 : 0;
    return {fmt::format("Weap{}000{}", forClass, quality), fmt::format("Armo{}000{}", forClass, quality),
            fmt::format("Neck{}000{}", variant, quality), fmt::format("Ring{}000{}", variant, quality)};
}

// Makes new pieces for each hero, even where the codes repeat. They stay in the player's list, and
// the unit names them by serial number and table index. The unit may be one of sample.units, as
// only sample.items grows here.
void Equip(Player& sample, UNIT_DATA_S& unit) {
    Array<std::string, 4> gear = GearFor(*UnitTbl::GetData(unit.wIdx));
    for (int slot = 0; slot < std::ssize(gear); ++slot) {
        ITEM_DATA_S item = MakeItem({gear[slot]});
        unit.Equip[slot] = item.Serial;
        unit.EquipIndex[slot] = item.wIdx;
        sample.items.push_back(item);
    }
}

// Each set gets the same three parties. Party i takes the five heroes from place 5 * i on, so the
// second has those at 5 to 9, and the pet at place i. That needs fifteen heroes and three pets.
void FormParties(Player& sample) {
    constexpr int Members = 5, Filled = 3;
    for (auto& set : sample.parties) {
        set.aFriendPos = Each{255};
        for (int i = 0; i < Filled; ++i) {
            for (int m = 0; m < Members; ++m) set.aParty[i][m] = sample.units[i * Members + m].Serial;
            set.aParty[i][ePartyPos::Pet] = sample.pets[i].Serial;
            set.aLeader[i] = set.aParty[i][ePartyPos::FrontLeft];
        }
    }
}

// Goes through the areas in the order of their table. The first 36 stages are cleared, the next
// one is added without any progress, and those after it stay out of the list.
void PlayStages(Player& sample) {
    for (Row<CAreaData> area : AreaTbl::Data())
        for (std::string_view code : area->StageCode) {
            int cleared = static_cast<int>(sample.stages.size());
            if (!IsCode(code) || cleared > ClearedStages) continue;
            Row<CStageData> row = StageTbl::GetData(code);
            STAGE_DATA_S stage;
            stage.wIdx = row->wIdx;
            if (cleared < ClearedStages) {
                stage.byState = 1; // entered before
                // Falls with the place of the stage: place 0 gives 1 + 36 / 10 = 4, place 20 gives
                // 2 and place 35 gives 1.
                stage.byLevel = 1 + (ClearedStages - cleared) / 10;
                stage.wCurProcCnt = row->nStepCnt;
                stage.byBossClear = 1;
                stage.wExp = row->nDungeonExp / 2;
                // Rank 3, but for the even places among the last eight: 28, 30, 32 and 34 get 2.
                stage.byRank = cleared < ClearedStages - 8 || cleared % 2 ? 3 : 2;
            }
            sample.stages.push_back(stage);
        }
}

bool HasCleared(const Player& sample, std::string_view code) {
    Row<CStageData> row = StageTbl::GetData(code);
    auto stage = std::ranges::find(sample.stages, row->wIdx, [](auto& played) { return played.wIdx; });
    return stage != sample.stages.end() && stage->byBossClear;
}

// Gives the first step whose stage isn't cleared: 5 when those of steps 0 to 4 are. The chain has
// to reach beyond the cleared stages, since that is what ends the loop.
int StoryStep(const Player& sample, int chain) {
    int step = 0;
    while (HasCleared(sample, QuestTbl::GetData(chain, step)->strClearCode)) ++step;
    return step;
}

// Reads the stages and the player's level, so PlayStages and MakeUser come before it. A chain
// without a first step in the table keeps its default record.
void BeginQuests(Player& sample) {
    for (int chain = 0; chain < std::ssize(sample.quests); ++chain) {
        Row<CQuestData> first = QuestTbl::GetData(chain, 0);
        if (!first) continue;
        QUEST_DATA_S& quest = sample.quests[chain];
        quest.byType = chain;
        if (first->eType == eQuestType::Story) quest.byStep = StoryStep(sample, chain);
        for (auto [other, step] : QuestSteps)
            if (chain == other) quest.byStep = step;
        Row<CQuestData> row = QuestTbl::GetData(chain, quest.byStep);
        // Every third quest is done, but for the reward.
        int done =
            row->ePurpose == eQuestGoal::Lv ? sample.data.byLevel : row->nTargetValue / (1 + chain % 3);
        // A target of 10 gives 10, 5 or 3, by chain % 3. A level can exceed its target and is
        // capped: 52 counts as 50 of 50 and waits for the reward, but as 52 of 60 it is still in
        // play.
        quest.nGoalCnt = std::min(done, row->nTargetValue);
        quest.byState = done < row->nTargetValue ? eQuestState::Play : eQuestState::Reward;
    }
}

FRIEND_DATA_S MakeFriend(const Friend& known) {
    FRIEND_DATA_S data;
    data.szFriendName = known.name;
    data.byLevel = known.level;
    data.tLastLogin = Now() - known.hoursAway * Hour;
    data.byFlag = known.flag;
    data.leaderUnitData = MakeUnit({known.leader, known.level});
    return data;
}

GIFT_DATA_S MakeGift(const Gift& gift) {
    GIFT_DATA_S data;
    data.nSerial = NextSerial();
    data.szSender = gift.sender;
    data.szTitle = gift.title;
    data.wIndex = ItemTbl::GetData(gift.code)->wIdx;
    data.nCount = gift.count;
    data.byGiftType = gift.type;
    data.nRewardType = static_cast<int>(gift.reward);
    data.tDate = Now() - 5 * Hour;
    return data;
}

USER_DATA_S MakeUser(std::string_view name) {
    constexpr int Level = 52;
    // The experience is set halfway between the totals of these two rows, so the table has to know
    // the next level as well.
    Row<CUserExpData> level = UserExpTbl::GetData(Level), next = UserExpTbl::GetData(Level + 1);
    constexpr int TutorialDone = 4;
    // Designated initializers have to follow the order in which the record declares its fields. A
    // field that isn't named here gets its default.
    USER_DATA_S user{
        .chName = Text<14>(name),
        .byLevel = U8(Level),
        .nExp = I32((level->nNeedTotalExp + next->nNeedTotalExp) / 2),
        .byUnitSlotCnt = U8(Def::UNIT_SLOT_START + 10),
        .byPetSlotCnt = U8(Def::PET_SLOT_START),
        .byItemSlotCnt = U8(Def::ITEM_SLOT_START + 30),
        .byCardSlotCnt = U8(Def::CARD_SLOT_START),
        .bySoulStoneSlotCnt = U8(Def::SOUL_STONE_SLOT_START),
        .nMoney = I32(1'284'500),
        .nHCoin = I32(346),
        .nGem = I32(1'870),
        .nGuildCoin = I32(920),
        .nFriendPoint = I32(140),
        .nGp = I32(64),
        .nSp = I32(level->nSp - 17),
        .nAp = I32(level->nAp - 3),
        .chComment = Text<31>("Off to the old mill!"),
        .byWantedCnt = U8(3),
        .byBattleArenaCnt = U8(5),
        .nBattleArena_MaxRanking = I32(3120),
        .byBattleArena_Class = U8(eBA_Class::GRADE_GOLD_1),
        .byRaidCnt = U8(3),
        .byRealRaidCnt = U8(3),
        .nTutorialQuater = I32(TutorialDone),
        .byTutorialClear = U8(1),
        .nTutorial_IgnoreQuater = I64(-1),
        .nVipGrade = I32(2),
        .nMileage = I32(45),
    };
    return user;
}

}

Player MakeSamplePlayer(std::string_view name) {
    Player sample;
    sample.data = MakeUser(name);
    sample.data.tLastLogin = Now();
    sample.data.tLastGoldTree = Now() - 2 * Hour;
    sample.data.tLastConnectReward = Now() - 10 * Minute;
    sample.option = {U8(1), U8(1), U8(1), U8(1), U8(1), U8(1), U8(1)};
    sample.arena.szUserName = name;
    sample.arena.nRanking = sample.arena.nOldRanking = sample.arena.nMaxRanking = 3120;
    sample.arena.byArenaClass = sample.data.byBattleArena_Class;

    // The lists come before whatever refers to them by serial number. The bag in particular has to
    // precede Equip, which appends to items: assigning the list afterwards would drop the gear.
    sample.units = MakeAll(MakeUnit, Heroes);
    sample.pets = MakeAll(MakeUnit, Pets);
    sample.items = MakeAll(MakeItem, Bag);
    sample.essences = MakeAll(MakeItem, Essences);
    sample.pieces = MakeAll(MakeItem, Pieces);
    sample.medals = MakeAll(MakeItem, Medals);
    sample.soulStones = MakeAll(MakeItem, SoulStones);
    sample.cards = MakeAll(MakeCard, Cards);

    constexpr int Equipped = 10;
    for (UNIT_DATA_S& unit : std::span(sample.units).first(Equipped)) Equip(sample, unit);
    // The last item is the ring of the tenth hero, as Equip has just appended it. The card stays
    // in its own list, and the socket holds only its number.
    sample.items.back().CardSerial[0] = sample.cards.front().Serial;
    for (int i = 0; i < std::ssize(sample.soulScrolls); ++i) {
        sample.soulScrolls[i].byIdx = i;
        sample.soulScrolls[i].aLock = Each{i > 0};
    }
    // There have to be at least as many soul stones as the scroll has places.
    for (int slot = 0; slot < std::ssize(sample.soulScrolls[0].aEquip); ++slot)
        sample.soulScrolls[0].aEquip[slot] = sample.soulStones[slot].Serial;

    FormParties(sample);
    PlayStages(sample);
    BeginQuests(sample);
    sample.friends = MakeAll(MakeFriend, Friends);
    sample.gifts = MakeAll(MakeGift, Gifts);
    for (auto [sender, message] : Notes) {
        NOTE_DATA_S& note = sample.notes.emplace_back();
        note.strName = name;
        note.strSender = sender;
        note.strMessage = message;
        note.time = Now() - 3 * Hour;
    }
    return sample;
}

// Only the first name counts: once the player has one, a later greeting leaves him as he is. An
// empty name makes nobody.
void Meet(std::string_view name) {
    if (player.data.chName.Empty() && !name.empty()) player = MakeSamplePlayer(name);
}

void LoadTables(const std::filesystem::path& content) {
    // The bundle has to be there before the tables load, and the tables before a sample player is
    // made.
    ResourceMgr::AddBundle("datatable", OpenBundleFile("datatable", content / "bundles/datatable.archive"));
    for (const TableInfo& table : DataTblMgr::AllTables()) table.Load();
}

std::int64_t Now() { return std::time(nullptr); }
