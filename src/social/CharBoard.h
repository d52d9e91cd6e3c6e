#pragma once

#include "net/protocol/CharBoard.h"
#include "player/model/CUnitInfo.h"

// What players write about a hero: short comments, which others recommend. Each kind of hero has a board of
// his own; his panel leads there:
//
//     CharBoard::SetUnitInfo(TooltipUnit::m_UnitInfo);
//     UIMgr::Show(eUI::CharBoard);

namespace CharBoard {

enum class eSortState { Recommend, Day, CNT };
inline eSortState m_eCharBoardSortState = eSortState::Recommend;

inline Shared<CUnitInfo> m_CharBoardUnitInfo; // whose board it is
// As the server orders them. One that is byLast isn't a comment, but the way to the next page.
inline List<CHARBOARD_DATA> m_ContentsList;

void SetUnitInfo(const Shared<CUnitInfo>& unitinfo);
void Show(bool bShow, int nState, bool bDestroyImmediately);
// No hero, and his best comments first.
void Init();

// The server's replies
void RecvCharBoardInfoRes(const CHARBOARD_INFO_RES_S_TO_C& recv);
void RecvCharBoardWriteRes(const CHARBOARD_WRITE_RES_S_TO_C& recv);
void RecvCharBoardRecommendRes(const CHARBOARD_RECOMMEND_RES_S_TO_C& recv);
void RecvCharBoardDeleteRes(const CHARBOARD_DELETE_RES_S_TO_C& recv);

}
