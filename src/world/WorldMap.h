#pragma once

#include "net/protocol/Bonus.h"
#include "net/protocol/Explore.h"
#include "platform/base/Shared.h"
#include "player/model/CArea.h"

// The map of the world, on which the player goes from area to area and chooses where to fight. This says
// which area it shows, leads to the others and keeps what the player is to find again; CpUI_WorldMap draws
// it.

namespace WorldMap {

// With a CpUI_WorldMap::eUISubState.
void Show(bool bShow, int nState);
// Along the chain of areas of one difficulty, and to the other part of the world. Nothing happens while the
// map is closed.
void NextArea();
void PrevArea();
void MoveWorld(const std::string& strArea);

// Where a stage lies; none of both, with a line in the developer log, when the code is wrong.
struct StagePlace {
    Shared<CArea> area;
    Shared<CStage> stage;
};
StagePlace FindStage(std::string_view strCode);
// Tells the player what to win before it opens.
std::string WhyLocked(const CStageData& stage);
// Opens the map with the stage chosen. The player is told when it is closed.
void GoToStage(std::string_view strCode);

inline std::string m_strCurAreaCode; // the area that it shows next; empty: where the player was
inline eBattleSpeed m_ExploreSpeed = eBattleSpeed::Normal; // the player's choice

// Areas are known by the nIdx of their rows.
int GetEnterAreaIdx();
int Get_CanMaxAreaIdx(); // the furthest that the player has reached, 0 for none
bool IsValcrest();       // the first part of the world is shown

// Where the player was last. -1 when he wasn't anywhere.
void Save_UserAreaIdx();
void Save_LastPlayStage(int nTblIdx);
int Load_UserAreaIdx();
int Load_LastPlayStage();

// The number by which the player knows a stage's area, everywhere. -1 for an unknown stage.
int Get_AreaNumberOf(std::string_view strStage);
// From 1, and anew in each difficulty; -1 for an unknown stage. Nobody calls these yet.
int Get_AreaIdxFromStage_Trans(std::string_view strStage);
int get_StageIdxFromStage_Trans(std::string_view strStage);
int Get_DifficultyOf(std::string_view strStage);  // from 0
std::string_view DifficultyName(int nDifficulty); // empty for none
// Its area's place in the list of all, and its own wIdx.
int Get_AreaIdxFromStage_Pure(std::string_view strStage);
int Get_StageIdxFromStage_Pure(std::string_view strStage);
// The picture of a stage by these numbers, less 1; empty for others. Nobody calls it yet.
std::string Get_StageIcon(int nArea, int nStage);

bool Get_CanStageEnter(std::string_view strStage);
std::string Get_LastStage_Code(); // the furthest stage that is open, empty for none
// The furthest open area up to a difficulty, or none. Nobody calls it yet.
Shared<CArea> GetLastArea(int nStageLv);

// Three stars on every stage of an area earn a gift.
enum class eGiftState { Incomplete, Possible, Complete, CNT }; // CNT: no area is shown
inline eGiftState m_eGfitState = eGiftState::CNT;
inline int m_curStarNum = 0, m_totalStarNum = 0;
void Set_ClearGift_Data();
void Open_Gift_Win(bool bShow);
void Get_Gift();
void RecvAreaGift(const AREA_GIFT_RES_S_TO_C& recv);
void CloseAskedGift(); // whatever the answer is

}
