#pragma once

#include "net/protocol/CharBoard.h"
#include "player/model/CUnitInfo.h"

// What players write about a hero or a pet: short comments, which others recommend. All grades of a hero
// share one board; his panel leads there:
//
//     CharBoard::SetUnitInfo(TooltipUnit::m_UnitInfo);
//     UIMgr::Show(eUI::CharBoard);

namespace CharBoard {

enum class eSortState { Recommend, Day, CNT };
inline eSortState m_eCharBoardSortState = eSortState::Recommend;

inline Row<CUnitData> m_CharBoardUnit; // whose board it is
// As the server orders them. The entry that is byLast isn't a comment, but leads to the next page.
inline List<CHARBOARD_DATA> m_ContentsList;

void SetUnitInfo(const Shared<CUnitInfo>& unitinfo);
// Without a hero the board is empty.
void Show(bool bShow);
// Forgets the hero and what was written about him.
void Init();

// The server's replies
void RecvCharBoardInfoRes(const CHARBOARD_INFO_RES_S_TO_C& recv);
void RecvCharBoardWriteRes(const CHARBOARD_WRITE_RES_S_TO_C& recv);
void RecvCharBoardRecommendRes(const CHARBOARD_RECOMMEND_RES_S_TO_C& recv);
void RecvCharBoardDeleteRes(const CHARBOARD_DELETE_RES_S_TO_C& recv);

}
