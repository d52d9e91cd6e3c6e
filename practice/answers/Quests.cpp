#include "data/tables/QuestTbl.h"
#include "net/protocol/Quest.h"
#include "practice/Answers.h"
#include "practice/answers/Player.h"
#include "practice/answers/Stages.h"

// What the player is asked to do.

namespace {

struct Quests {
    Array<QUEST_DATA_S, 81> chains;

    void Begin();
    void Lend();
    FIELDS(chains)
};
Kept<Quests> quests;

// Chains that the lent account has come further with.
constexpr std::pair<int, int> LentSteps[] = {{13, 25}, {14, 3}, {15, 6}, {16, 1}};

// The story is where the stages are.
int StoryStep(int chain) {
    int step = 0;
    while (stages->HasCleared(QuestTbl::GetData(chain, step)->strClearCode)) ++step;
    return step;
}

}

void Quests::Begin() {
    for (int chain = 0; chain < std::ssize(chains); ++chain) {
        Row<CQuestData> first = QuestTbl::GetData(chain, 0);
        if (!first) continue;
        chains[chain].byType = chain;
        if (first->eType == eQuestType::Story) chains[chain].byStep = StoryStep(chain);
    }
}

// Every third quest is done, but for the reward.
void Quests::Lend() {
    Begin();
    for (auto [chain, step] : LentSteps) chains[chain].byStep = step;
    for (int chain = 0; chain < std::ssize(chains); ++chain) {
        QUEST_DATA_S& quest = chains[chain];
        Row<CQuestData> row = QuestTbl::GetData(chain, quest.byStep);
        if (!row) continue;
        int done =
            row->ePurpose == eQuestGoal::Lv ? player->data.byLevel : row->nTargetValue / (1 + chain % 3);
        quest.nGoalCnt = std::min(done, row->nTargetValue);
        quest.byState = done < row->nTargetValue ? eQuestState::Play : eQuestState::Reward;
    }
}

static const Answers answers{
    [](const USERINFO_REQ_C_TO_S&) { return QUESTINFO_RES_S_TO_C{.aQuest = quests->chains}; },
};
