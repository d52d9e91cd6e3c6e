#pragma once

#include "data/tables/Rewards.h"

// The VIP grades: what they take and what they bring. A player has the benefits of all grades up to the own
// one.

enum class eVipBenefitType { eVBT_Count, eVBT_WaitTime, eVBT_SaleStore, eVBT_Speed, eVBT_CNT };
enum class eVipContentsType {
    eVCT_Normal,
    eVCT_Labyrinth,
    eVCT_Raid,
    eVCT_Wanted,
    eVCT_BattleArena,
    eVCT_TrialTower,
    eVCT_GuildRaid,
    eVCT_Tutorial,
    eVCT_GuildWar,
    eVCT_HallOfHeroes,
    eVCT_EndlessDungeon,
    eVCT_EventDungeon,
    eVCT_DefenseDungeon,
    eVCT_RealTimeRaid,
    eVCT_RefreshStore,
    eVCT_CNT
};

struct CVipGift {
    eRewardType nKind = NoReward;
    std::string_view Code; // UnitTbl or ItemTbl
    int nCount = 0;
    FIELDS(nKind, Code, nCount)
};

struct CVipBenefit {
    eVipBenefitType nKind = eVipBenefitType(-1);
    eVipContentsType nType = eVipContentsType(-1);
    float fValue = 0;
    FIELDS(nKind, nType, fValue)
};

struct CVipData {
    std::uint16_t wIdx = 0; // the grade, from 1 without a gap; players see one less
    std::string_view Code;
    LocalText aName = NoText;
    int nVipExp = 0;
    Array<CVipGift, 3> aGift;
    Array<CVipBenefit, 3> aBenefit;
    Array<std::string_view, 3> aBuff; // SkillTbl, for the player's units in battle
    std::string_view DescCode;        // KW
    FIELDS(wIdx, Code, aName, nVipExp, aGift, aBenefit, aBuff, DescCode)
};

namespace VipTbl {

Row<CVipData> GetData(std::uint16_t wIdx);
int GetCount();

void Add(const CVipData& grade);

}
