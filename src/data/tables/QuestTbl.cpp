/*
 * Files quests in a grid of chains and steps, and those of five types also in lists of their own.
 * Both hold addresses, so the rows must outlive them.
 */
#include "data/tables/QuestTbl.h"

namespace QuestTbl {

static constexpr int Chains = 81, Steps = 200;
static Array<Array<Row<CQuestData>, Steps>, Chains> chains;

List<Row<CQuestData>> m_aMission0, m_aMissionClear_0, m_aMission1, m_aMissionClear_1, m_aEventQuest;

// Null outside the grid, whose last place is chain 80, step 199. The default of -1 thus keeps a
// quest out of the chains.
static Row<CQuestData>* Place(int chain, int step) {
    bool isInside = chain >= 0 && chain < Chains && step >= 0 && step < Steps;
    return isInside ? &chains[chain][step] : nullptr;
}

static List<Row<CQuestData>>* ListOf(eQuestType type) {
    switch (type) {
    case eQuestType::Mission_0: return &m_aMission0;
    case eQuestType::MissionClear_0: return &m_aMissionClear_0;
    case eQuestType::Mission_1: return &m_aMission1;
    case eQuestType::MissionClear_1: return &m_aMissionClear_1;
    case eQuestType::SpecialEvent: return &m_aEventQuest;
    default: return nullptr;
    }
}

void Add(const CQuestData& quest) {
    // A later quest with the same chain and step replaces the earlier one here.
    if (Row<CQuestData>* place = Place(quest.nType_Slot, quest.nType_lv)) *place = &quest;
    if (auto* list = ListOf(quest.eType)) list->push_back(&quest);
}

Row<CQuestData> GetData(int byType_Slot, int byStep) {
    const Row<CQuestData>* place = Place(byType_Slot, byStep);
    return place ? *place : nullptr;
}

}
