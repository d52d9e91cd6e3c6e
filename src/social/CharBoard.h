#pragma once

#include "net/protocol/CharBoard.h"

// What players write about a hero.

namespace CharBoard {

void Show(bool bShow, int nState, bool bDestroyImmediately);

// The server's replies
void RecvCharBoardInfoRes(const CHARBOARD_INFO_RES_S_TO_C& recv);
void RecvCharBoardWriteRes(const CHARBOARD_WRITE_RES_S_TO_C& recv);
void RecvCharBoardRecommendRes(const CHARBOARD_RECOMMEND_RES_S_TO_C& recv);
void RecvCharBoardDeleteRes(const CHARBOARD_DELETE_RES_S_TO_C& recv);

}
