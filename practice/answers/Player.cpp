/*
 * Keeps the player's own record and answers the requests that read or change it. Begin fills in a
 * new account and Lend builds a richer one on top; both go through Recover, which turns elapsed
 * time into points and, on another day, into fresh entries. The stored times belong to the
 * counters they feed, so the two have to be changed together. Learn, Earn and Pay change the
 * record without sending it; TellMoney does that for replies that don't carry the balances.
 */
#include "practice/answers/Player.h"

#include "arena/BattleArena.h"
#include "core/Def.h"
#include "data/tables/ExpTbl.h"
#include "data/tables/VipTbl.h"
#include "modes/WantedSys.h"
#include "net/protocol/Bonus.h"
#include "player/User.h"
#include "practice/Answers.h"
#include "practice/Make.h"
#include "practice/Server.h"
#include "practice/answers/Arena.h"
#include "practice/answers/Gifts.h"
#include "practice/answers/Quests.h"
#include "quests/Tutorial.h"

void PlayerRecord::Begin() {
    constexpr int Level = 1;
    Row<CUserExpData> level = UserExpTbl::GetData(Level);
    data = {
        .chName = Text<14>(Account::Name()),
        .byLevel = U8(Level),
        .byUnitSlotCnt = U8(Def::UNIT_SLOT_START),
        .byPetSlotCnt = U8(Def::PET_SLOT_START),
        .byItemSlotCnt = U8(Def::ITEM_SLOT_START),
        .byCardSlotCnt = U8(Def::CARD_SLOT_START),
        .bySoulStoneSlotCnt = U8(Def::SOUL_STONE_SLOT_START),
        .nMoney = I32(10'000),
        .nGem = I32(50),
        .nGp = I32(Def::GP_MAX),
        .nSp = I32(level->nSp),
        .nAp = I32(level->nAp),
        .tLastLogin = I64(Now()),
        .byBattleArena_Class = U8(eBA_Class::GRADE_BRONZE_3),
        .tLastGoldTree = I64(Now()),
        .tLastConnectReward = I64(Now()),
    };
    // The points above start full, so Recover adds none to them. It is called for the day's
    // entries, which the initializer leaves out.
    tSp = tAp = tGp = Now();
    Recover();
}

void PlayerRecord::Lend() {
    Begin();
    constexpr int Level = 52, TutorialDone = 4;
    Row<CUserExpData> level = UserExpTbl::GetData(Level), next = UserExpTbl::GetData(Level + 1);
    data.byLevel = Level;
    // nExp is a total over all levels, so the middle of two thresholds is half a level: 1000 and
    // 1400 would give 1200.
    data.nExp = (level->nNeedTotalExp + next->nNeedTotalExp) / 2;
    data.byUnitSlotCnt += 10;
    data.byItemSlotCnt += 30;
    data.nMoney = 1'284'500;
    data.labyrinth_clear_data = {U16(5), U16(2), U16(9), U16(3)};
    data.byEventDungeon = {U8(3), U8(1)};
    data.nHCoin = 346;
    data.nGem = 1'870;
    data.nGuildCoin = 920;
    data.nFriendPoint = 140;
    // These three stay short of full through the Recover below, because Begin has just set their
    // times to now and no whole term has passed.
    data.nGp = 64;
    data.nSp = level->nSp - 17;
    data.nAp = level->nAp - 3;
    data.chComment = Line{"Off to the old mill!", "방앗간에 가는 중!", "Unterwegs zur alten Mühle!"};
    data.nBattleArena_MaxRanking = 3120;
    data.byBattleArena_Class = eBA_Class::GRADE_GOLD_1;
    data.nTutorialQuater = TutorialDone;
    data.byTutorialClear = 1;
    data.byFirstDefeat = 1;
    data.nTutorial_IgnoreQuater = -1;
    data.tLastGoldTree = Now() - 2 * Hour;
    data.tLastConnectReward = Now() - 10 * Minute;
    data.nVipGrade = 4;
    data.fVipExp = 165.5f;
    data.nMileage = 240;
    data.byLvUpPack_0 = 1;
    for (STORE_PACKAGE_S& offer : data.aStorePackage) offer.byState = 1; // he has seen today's
    // Begin has dealt today's entries at a newcomer's grade; clearing the time makes Recover deal
    // them again at grade 4. Zero also keeps the arena class set above, since Recover lowers it
    // only after a time greater than 0.
    tEntries = 0;                                                        // a patron's
    Recover();
    // This has to follow Recover, which sets the count anew.
    data.byBattleArenaCnt -= 1; // today's quest has counted a fight
}

// Adds one point for each whole term and keeps the remainder. With 10 of 20 points, 300 seconds
// each and 700 gone by, it gives 12 and moves rSince on by 600, so 100 seconds count towards the
// next. At the limit rSince becomes now, so time spent full earns nothing later. Points above the
// limit stay: 25 of 20 remain 25.
static void Grow(I32& rPoints, int most, I64& rSince, int secondsEach) {
    rSince = std::min<std::int64_t>(rSince, Now()); // or else a clock that was set back would take some
    std::int64_t grown = (Now() - rSince) / secondsEach;
    bool isFull = rPoints + grown >= most;
    // The sum is narrowed only when it is below the limit, so a very long absence can't overflow
    // it.
    rPoints = isFull ? std::max<int>(rPoints, most) : static_cast<int>(rPoints + grown);
    rSince = isFull ? Now() : rSince + grown * secondsEach;
}

// What a day brings; patrons get more.
struct DailyEntries {
    U8 USER_DATA_S::*left;
    int count;
    eVipContentsType type;
};
// Recover refills whatever is listed here, so another daily counter needs just a row.
constexpr DailyEntries dailyEntries[] = {
    {&USER_DATA_S::byWantedCnt, WantedSys::Entries, eVipContentsType::eVCT_Wanted},
    {&USER_DATA_S::byBattleArenaCnt, BattleArena::Fights, eVipContentsType::eVCT_BattleArena},
    {&USER_DATA_S::byRaidCnt, Def::RAID_REMAIN_CNT, eVipContentsType::eVCT_Raid},
    {&USER_DATA_S::byRealRaidCnt, Def::REAL_RAID_REMAIN_CNT, eVipContentsType::eVCT_RealTimeRaid},
};

// The level is first lowered to one the table knows, as the limits below are read from its row.
void PlayerRecord::Recover() {
    while (!UserExpTbl::GetData(data.byLevel)) data.byLevel -= 1; // there used to be more of them
    Row<CUserExpData> level = UserExpTbl::GetData(data.byLevel);
    Grow(data.nSp, level->nSp, tSp, Def::SP_ADD_TERM);
    Grow(data.nAp, level->nAp, tAp, Def::AP_ADD_TERM);
    Grow(data.nGp, Def::GP_MAX, tGp, Def::GP_ADD_TERM);
    // The time is replaced on every call, so a second call on the same day stops below. Any other
    // day counts as new, an earlier one too.
    std::int64_t last = std::exchange(tEntries, I64(Now()));
    if (DayOf(Now()) == DayOf(last)) return;
    // Counters are set and not added to, so unused entries don't pile up.
    for (const DailyEntries& daily : dailyEntries)
        data.*daily.left = User::MostEntries(daily.count, daily.type, data.nVipGrade);
    data.byWantedResetCnt = data.byBattleArena_CountInit_Cnt = data.byBattleArena_TimeInit_Cnt = 0;
    data.nConnectRewardCnt = 0;
    // A record without an earlier day has no ground to lose. The call is made once, however many
    // days have passed.
    if (last > 0) data.byBattleArena_Class = U8(arena->LoseGround());
}

// Experience isn't used up by a level, so one gain can climb several: if the next two need 1000
// and 1500, a total of 1600 takes both. The climb ends where the table has no further row.
bool PlayerRecord::Learn(int exp) {
    int before = data.byLevel;
    data.nExp += exp;
    for (Row<CUserExpData> next;
         (next = UserExpTbl::GetData(data.byLevel + 1)) && data.nExp >= next->nNeedTotalExp;) {
        data.byLevel += 1;
        // Refills to the new level's limit, but never takes away points that are already above it.
        data.nSp = std::max<int>(data.nSp, next->nSp);
        data.nAp = std::max<int>(data.nAp, next->nAp);
        // Comes after the level is raised, because quests with this goal read byLevel instead of
        // adding up the calls.
        Happened(eQuestGoal::Lv);
    }
    return data.byLevel > before;
}

// Gold put straight into nMoney would be missed by the quests that count gains.
void PlayerRecord::Earn(int gold) {
    data.nMoney += gold;
    Happened(eQuestGoal::Gain_Gold, gold);
}

// Expects a price of zero or more. It reports to no quest; the overload by money type does so for
// guild coins.
bool PlayerRecord::Pay(I32 USER_DATA_S::*purse, int price) {
    if (data.*purse < price) return false;
    data.*purse -= price;
    return true;
}

struct Purse {
    eMoneyType type;
    I32 USER_DATA_S::*balance;
    NET_RESULT shortage;
};
// A type without a row can't be paid with: Pay returns RES_WANT_FOR_CASH for it and Balance 0.
static constexpr Purse purses[] = {
    {eMoneyType::Gold, &USER_DATA_S::nMoney, NET_RESULT::RES_WANT_FOR_GOLD},
    {eMoneyType::HeroCoin, &USER_DATA_S::nHCoin, NET_RESULT::RES_WANT_FOR_HEROCOIN},
    {eMoneyType::Gem, &USER_DATA_S::nGem, NET_RESULT::RES_WANT_FOR_GEM},
    {eMoneyType::GP, &USER_DATA_S::nGp, NET_RESULT::RES_WANT_FOR_GP},
    {eMoneyType::GuildCoin, &USER_DATA_S::nGuildCoin, NET_RESULT::RES_FAILED},
};
static const Purse* PurseFor(eMoneyType type) {
    auto purse = std::ranges::find(purses, type, &Purse::type);
    return purse == std::end(purses) ? nullptr : purse;
}

// A price of 300 with 250 gold returns RES_WANT_FOR_GOLD and leaves the 250. The quest hears of
// guild coins only once they are paid.
NET_RESULT PlayerRecord::Pay(eMoneyType type, int price) {
    const Purse* purse = PurseFor(type);
    if (!purse) return NET_RESULT::RES_WANT_FOR_CASH;
    if (!Pay(purse->balance, price)) return purse->shortage;
    if (type == eMoneyType::GuildCoin) Happened(eQuestGoal::Use_GuildCoin, price);
    return NET_RESULT::RES_SUCCESS;
}

I32 PlayerRecord::Balance(eMoneyType type) {
    const Purse* purse = PurseFor(type);
    return purse ? data.*purse->balance : I32(0);
}

// Sends the values as they are now, so call it after the last change. byFirstDefeat is no money,
// but the message has the field and would otherwise carry its default.
void PlayerRecord::TellMoney() {
    Server::Tell(USER_DATA_UPDATE_RES_S_TO_C{.nSp = data.nSp,
                                             .nAp = data.nAp,
                                             .nMoney = data.nMoney,
                                             .nHCoin = data.nHCoin,
                                             .nGem = data.nGem,
                                             .nGp = data.nGp,
                                             .nGuildCoin = data.nGuildCoin,
                                             .byFirstDefeat = data.byFirstDefeat});
}

// The bits count only while nTutorialQuater is 0; at any other value the answer is false.
static bool HasLearned(eTutorial_0 step) {
    return player->data.nTutorialQuater == 0 && (player->data.nTutorialInfo & Tutorial::BitOf(step)) != 0;
}

// The parameter's type names the request that a handler answers. One request can have handlers in
// several files: Quests.cpp answers USERINFO_REQ_C_TO_S too.
static const Answers answers{
    [](const USERINFO_REQ_C_TO_S&) {
        player->Recover();
        return Replies{USERINFO_RES_S_TO_C{
                           .tCurSeverTime = I64(Now()), .chNationCode = Text<3>("KR"), .u = player->data},
                       OPTIONINFO_RES_S_TO_C{.option = player->option}};
    },
    // The game asks every minute, and hears what has grown.
    [](const SERVER_TIME_REQ_C_TO_S&) {
        // This may also renew the day's entries, which the three replies below don't carry.
        player->Recover();
        return Replies{SP_UPDATE_RES_S_TO_C{player->data.nSp}, AP_UPDATE_RES_S_TO_C{player->data.nAp},
                       GP_UPDATE_RES_S_TO_C{player->data.nGp}};
    },
    [](const USER_EVENTALRAM_REQ_C_TO_S& req) {
        // The values go in by position, so their order has to match the fields of OPTION_INFO_S.
        player->option = {req.byEvent,   req.byRaid,   req.byBoss, req.byNote,
                          req.byQuorrin, req.byWanted, req.byGift};
    },
    [](const TUTORIAL_REQ_C_TO_S& req) {
        // Read before the record is overwritten, so that the present comes only with the request
        // that first sets the bit. The same request sent again finds it set and brings nothing
        // more.
        bool isConsoled = HasLearned(eTutorial_0::Beginner_Package0);
        player->data.nTutorialInfo = req.tutorialInfo;
        player->data.nTutorialQuater = req.nQuater;
        player->data.byTutorialClear = req.byTutorialClear;
        Replies replies{TUTORIAL_RES_S_TO_C{.nTutorialInfo = req.tutorialInfo,
                                            .nQuater = req.nQuater,
                                            .byTutorialClear = req.byTutorialClear}};
        // The steward has said so.
        if (!isConsoled && HasLearned(eTutorial_0::Beginner_Package0))
            replies.emplace_back(
                gifts->Add({.type = eGiftType::Event, .code = "RandBox01", .sender = "Aldith"}));
        return replies;
    },
    [](const TUTORIAL_IGNORE_QUATER_REQ_C_TO_S& req) {
        player->data.nTutorial_IgnoreQuater = req.tutorialInfo;
        return TUTORIAL_IGNORE_QUATER_RES_S_TO_C{.nTutorialInfo = req.tutorialInfo,
                                                 .byTutorialClear = player->data.byTutorialClear};
    },
    [](const UPDATE_COMMENT_REQ_C_TO_S& req) {
        player->data.chComment = req.szComment;
        return UPDATE_COMMENT_RES_S_TO_C{.szComment = req.szComment};
    },
    // There is one code, and it is good once.
    [](const COUPON_REQ_C_TO_S& req) {
        if (req.szSerial != "WELCOME") return Refused<COUPON_RES_S_TO_C>(NET_RESULT::RES_WRONG_NUMBER);
        if (player->usedCoupons.Contains(req.szSerial))
            return Refused<COUPON_RES_S_TO_C>(NET_RESULT::RES_USED_COUPON);
        player->usedCoupons.push_back(req.szSerial);
        // The gift is told separately, as the handler returns just the coupon's own reply.
        Server::Tell(gifts->Add({eGiftType::Event, "IGem00000", 50, eRewardType::Gem, "Hearthmoor"}));
        return COUPON_RES_S_TO_C();
    },
};
