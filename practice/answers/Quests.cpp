#include "practice/answers/Quests.h"

#include "net/protocol/NetResult.h"
#include "net/protocol/Quest.h"
#include "practice/Answers.h"
#include "practice/Make.h"
#include "practice/Server.h"
#include "practice/answers/Bag.h"
#include "practice/answers/Friends.h"
#include "practice/answers/Gifts.h"
#include "practice/answers/Guild.h"
#include "practice/answers/HallOfHeroes.h"
#include "practice/answers/Player.h"
#include "practice/answers/Stages.h"

// What the player is asked to do, and what he gets for it. Quests stand in chains; of each chain there is one
// at a time.

namespace {

struct Quests {
    Array<QUEST_DATA_S, 81> chains;
    I64 renewed;                                        // when those of a day, a week or a month began anew
    Array<I32, static_cast<int>(eQuestGoal::CNT)> done; // how often the player has ever done each

    void Begin();
    void Lend();
    FIELDS(chains, renewed, done)
};
Kept<Quests> quests;

// Chains that the lent account has come further with.
constexpr std::pair<int, int> LentSteps[] = {{13, 25}, {14, 3}, {15, 6}, {16, 1}};

// None at the end of the story.
Row<CQuestData> RowOf(const QUEST_DATA_S& quest) { return QuestTbl::GetData(quest.byType, quest.byStep); }
bool Is(const QUEST_DATA_S& quest, eQuestState state) { return quest.byState == static_cast<int>(state); }

// How far he is

// Some count what the player has done in their window, whether or not he has taken its reward yet.
constexpr std::pair<eQuestType, eQuestGoal> Counted[] = {
    {eQuestType::Daily, eQuestGoal::DailyQuestClear},     {eQuestType::Weekly, eQuestGoal::WeeklyQuestClear},
    {eQuestType::Monthly, eQuestGoal::MonthlyQuestClear}, {eQuestType::Event_0, eQuestGoal::EventClear},
    {eQuestType::Event_1, eQuestGoal::EventClear},        {eQuestType::Event_2, eQuestGoal::EventClear},
};

int CountDone(eQuestGoal what) {
    int done = 0;
    for (const QUEST_DATA_S& quest : quests->chains) {
        Row<CQuestData> row = RowOf(quest);
        bool isCounted = row && row->ePurpose != what &&
                         std::ranges::find(Counted, std::pair(row->eType, what)) != std::end(Counted);
        if (isCounted) done += quest.byStep + !Is(quest, eQuestState::Play);
    }
    return done;
}

// For goals that count what the player is or has. None for those that count what he does.
std::optional<int> Reached(const CQuestData& row) {
    using enum eQuestGoal;
    switch (row.ePurpose) {
    case Lv: return player->data.byLevel;
    case Stage_Clear_Code: return stages->HasCleared(row.TargetCode);
    case Friend_Count: return friends->Count(FRIEND_FLAG::NORMAL);
    case Join_Guild: return membership->guild.nSeq != 0;
    case HallOfHero_Lv: return hall->summons.wHeroStoneLevel;
    // The best class is the first.
    case BattleArena_Class:
        return player->data.byBattleArena_Class <= row.nTargetValue ? row.nTargetValue : 0;
    case DailyQuestClear:
    case WeeklyQuestClear:
    case MonthlyQuestClear:
    case EventClear: return CountDone(row.ePurpose);
    default: return {};
    }
}

// The presents of a level-up pack are for those who have bought it.
bool IsForHim(const CQuestData& row) {
    if (row.eType == eQuestType::LvUpPack_0) return player->data.byLvUpPack_0 != 0;
    return row.eType != eQuestType::LvUpPack_1 || player->data.byLvUpPack_1 != 0;
}

void CountFor(eQuestType type);

void Count(QUEST_DATA_S& quest, int more) {
    Row<CQuestData> row = RowOf(quest);
    if (!row || !Is(quest, eQuestState::Play)) return;
    quest.nGoalCnt = std::min(Reached(*row).value_or(quest.nGoalCnt + more), row->nTargetValue);
    if (quest.nGoalCnt < row->nTargetValue || !IsForHim(*row)) return;
    quest.byState = eQuestState::Reward;
    CountFor(row->eType);
}

// The quests that count those of this window.
void CountFor(eQuestType type) {
    auto counted = std::ranges::find(Counted, type, &std::pair<eQuestType, eQuestGoal>::first);
    if (counted == std::end(Counted)) return;
    for (QUEST_DATA_S& quest : quests->chains)
        if (Row<CQuestData> row = RowOf(quest); row && row->ePurpose == counted->second) Count(quest, 0);
}

// A page of missions is full when all five are done; their chain goes on without it.
void CountPage(int missionChain) {
    constexpr int PageSize = 5;
    const QUEST_DATA_S& mission = quests->chains[missionChain];
    QUEST_DATA_S& page = quests->chains[missionChain + 1];
    if (Is(page, eQuestState::Clear)) return;
    int done = mission.byStep + Is(mission, eQuestState::Clear) - PageSize * page.byStep;
    page.nGoalCnt = std::clamp(done, 0, PageSize);
    page.byState = done >= PageSize ? eQuestState::Reward : eQuestState::Play;
}

// Days, weeks and months as the player counts them

int PeriodOf(eQuestType type, std::int64_t time) {
    using namespace std::chrono;
    if (type == eQuestType::Daily) return static_cast<int>(DayOf(time));
    if (type == eQuestType::Weekly) return static_cast<int>(WeekOf(time));
    if (type == eQuestType::Monthly)
        return static_cast<int>(unsigned(year_month_day(sys_days(days(DayOf(time)))).month()));
    return 0;
}

// What he has earned before and not claimed comes by mail.
void Renew() {
    std::int64_t last = std::exchange(quests->renewed, I64(Now()));
    auto isOver = [&](const CQuestData& row) {
        return PeriodOf(row.eType, last) != PeriodOf(row.eType, Now());
    };
    for (auto [type, what] : Counted) CountFor(type); // an earlier server has counted otherwise
    for (QUEST_DATA_S& quest : quests->chains) {
        Row<CQuestData> row = RowOf(quest);
        if (!row || !isOver(*row)) continue;
        if (Is(quest, eQuestState::Reward))
            for (const sQuestRewardInfo& reward : row->aReward)
                if (IsCode(reward.Code))
                    gifts->Add({eGiftType::Quest, reward.Code, reward.nCnt, reward.nType});
        quest = {.byType = quest.byType};
    }
}

// Runs a change and tells the game which quests it has touched.
void TellChanges(const std::function<void()>& change) {
    Array<QUEST_DATA_S, 81> before = quests->chains;
    change();
    QUEST_UPDATE_RES_S_TO_C news;
    int count = 0;
    for (int chain = 0; chain < std::ssize(before); ++chain) {
        const QUEST_DATA_S& quest = quests->chains[chain];
        bool isSame = std::memcmp(&quest, &before[chain], sizeof quest) == 0;
        if (isSame) continue;
        news.aQuest[count++] = quest;
        if (count < std::ssize(news.aQuest)) continue;
        Server::Tell(news);
        news = {};
        count = 0;
    }
    if (count > 0) Server::Tell(news);
}

// Rewards

// Long chains go on counting from where they are.
bool KeepsCount(eQuestType type) {
    return type == eQuestType::Battle || type == eQuestType::Collect || type == eQuestType::Consume;
}

// Missions come one by one, and what he did before their turn counts.
int DoneBefore(const QUEST_DATA_S& quest) {
    Row<CQuestData> row = RowOf(quest);
    bool isMission = row && (row->eType == eQuestType::Mission_0 || row->eType == eQuestType::Mission_1);
    return isMission && !IsCode(row->TargetCode) ? I32(quests->done[static_cast<int>(row->ePurpose)]) : 0;
}

void GoOn(QUEST_DATA_S& quest, eQuestType type) {
    quest.tClearTime = Now();
    bool isLast = !QuestTbl::GetData(quest.byType, quest.byStep + 1);
    if (isLast && type != eQuestType::Story) {
        quest.byState = eQuestState::Clear;
        return;
    }
    quest.byStep += 1;
    quest.byState = eQuestState::Play;
    quest.byChapter = 0;
    if (!KeepsCount(type)) quest.nGoalCnt = DoneBefore(quest);
    Count(quest, 0);
}

QUEST_REWARD_RES_S_TO_C Claim(int chain) {
    QUEST_REWARD_RES_S_TO_C res;
    Row<CQuestData> row = chain < std::ssize(quests->chains) ? RowOf(quests->chains[chain]) : nullptr;
    if (!row || !Is(quests->chains[chain], eQuestState::Reward)) {
        res.nResult = NET_RESULT::RES_FAILED;
        return res;
    }
    for (int i = 0; i < std::ssize(row->aReward); ++i)
        if (IsCode(row->aReward[i].Code))
            res.aGacha[i] = bag->Give(row->aReward[i].Code, row->aReward[i].nCnt);
    GoOn(quests->chains[chain], row->eType);
    for (int missions : {13, 15})
        if (chain == missions || chain == missions + 1) TellChanges([&] { CountPage(missions); });
    res.quest = quests->chains[chain];
    return res;
}

}

void Happened(eQuestGoal what, int times, std::string_view stage) {
    I32& done = quests->done[static_cast<int>(what)];
    done = SumOf<int>(done, times);
    TellChanges([&] {
        Renew();
        for (QUEST_DATA_S& quest : quests->chains)
            if (Row<CQuestData> row = RowOf(quest);
                row && row->ePurpose == what && (!IsCode(stage) || row->TargetCode == stage))
                Count(quest, times);
    });
}

void Quests::Begin() {
    renewed = Now();
    for (int chain = 0; chain < std::ssize(chains); ++chain) {
        Row<CQuestData> first = QuestTbl::GetData(chain, 0);
        if (!first) continue;
        chains[chain].byType = chain;
        // The story is where the stages are.
        while (first->eType == eQuestType::Story && RowOf(chains[chain]) &&
               stages->HasCleared(RowOf(chains[chain])->TargetCode))
            chains[chain].byStep += 1;
    }
}

// Every third quest is done, but for the reward, and some have brought theirs already.
void Quests::Lend() {
    Begin();
    for (auto [chain, step] : LentSteps) chains[chain].byStep = step;
    for (int chain = 0; chain < std::ssize(chains); ++chain) {
        Row<CQuestData> row = RowOf(chains[chain]);
        if (!row) continue;
        bool isShort = row->eType == eQuestType::Daily || row->eType == eQuestType::Weekly;
        bool isVisit = row->ePurpose == eQuestGoal::Attendance && row->nTargetValue == 1; // he is here
        Count(chains[chain], isVisit ? 1 : row->nTargetValue / (1 + chain % 3));
        if (isShort && chain % 6 == 3) chains[chain].byState = eQuestState::Clear;
    }
    for (int missions : {13, 15}) CountPage(missions);
}

static const Answers answers{
    [](const USERINFO_REQ_C_TO_S&) {
        Renew();
        return QUESTINFO_RES_S_TO_C{.aQuest = quests->chains};
    },
    [](const QUEST_REWARD_REQ_C_TO_S& req) { return Claim(req.byQuestType); },
    [](const QUEST_UPDATE_CHAPTER_C_TO_S& req) {
        if (req.byQuestType < std::ssize(quests->chains))
            quests->chains[req.byQuestType].byChapter = req.byChapter;
        return QUEST_UPDATE_CHAPTER_S_TO_C{.byQuestType = req.byQuestType, .byChapter = req.byChapter};
    },
};
