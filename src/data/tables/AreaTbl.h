#pragma once

#include "data/RowMap.h"
#include "data/tables/Rewards.h"

// The areas of the world map, each a row of stages in one difficulty, and those of other modes.

enum class eAreaType { Explore, Raid, BattleArena, Wanted, EndlessDungeon, Labyrinth, Event, CNT };
// The first five weaken one element.
enum class eAreaDebuffType { PTree, PFire, PGround, PMetal, PWater, FMonter, FZone, CNT };

// Areas without a gift say so in their own way.
inline constexpr std::string_view NoGift = "0";

struct CAreaData {
    int nIdx = 0;
    std::string_view Code;
    LocalText Name;
    int AreaDifficulty = 0;
    Array<std::string_view, 3> AreaModeLink = NoCodes<3>(); // the same area in each difficulty
    int areaNumber = 0;                                     // as shown; areas are listed by it
    eAreaType areaType = eAreaType::Explore;
    std::string_view ClearMission = NoCode;
    std::string_view NextArea = NoCode;
    eAreaDebuffType nAreaDebuff = eAreaDebuffType::CNT;
    eRewardType nClearGiftType = NoReward;
    std::string_view strClearGift = NoGift; // ItemTbl
    int nClearGiftNum = 0;
    std::string_view AreaBG = NoCode;
    Array<std::string_view, 15> StageCode;
    std::string_view BGM = NoCode;

    // Where the world map moves to show the area.
    Vec3 vPos() const;

    FIELDS(nIdx, Code, Name, AreaDifficulty, AreaModeLink, areaNumber, areaType, ClearMission, NextArea,
           nAreaDebuff, nClearGiftType, strClearGift, nClearGiftNum, AreaBG, StageCode, BGM)
};

namespace AreaTbl {

inline constexpr int STAGE_CNT = 15;

Row<CAreaData> GetData(std::string_view Code);
// All areas, in file order.
const List<Row<CAreaData>>& Data();

void Add(const CAreaData& area);

}
