/*
 * Describes the advice for one reason to lose, with three rewards and their probabilities.
 */
#pragma once

#include "data/Row.h"

// Advice after a lost battle.

enum class eDefeat {
    // Assets store the number, so a new entry in the middle would change what existing rows mean.
    eUnitUpgrade,
    eEquipItem,
    eChageEquipItem,
    eSkillUpgrade,
    eQuestReward,
    eReceiveGift,
    eNothing,
    eFirstDefeat,
    Cnt
};

struct CDefeatData {
    std::uint16_t wIdx = 0; // the number of its eDefeatType
    std::string_view code;
    std::string_view Name;
    eDefeat eDefeatType = eDefeat::eNothing;
    int nRate = 0;
    int nGoldReward = 0;
    Array<std::string_view, 3> AddReward;
    Array<int, 3> nProbability{};
    std::string_view Title, Desc; // KW
    // Pairs takes reward and probability in turn: AddReward[0], nProbability[0], AddReward[1] and
    // so on.
    FIELDS(wIdx, code, Name, eDefeatType, nRate, nGoldReward, Pairs(AddReward, nProbability), Title, Desc)
};

namespace DefeatGuideTbl {

Row<CDefeatData> GetData(std::uint16_t wIdx);

void Add(const CDefeatData& advice);

}
