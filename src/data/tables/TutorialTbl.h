#pragma once

#include "data/tables/QuestTbl.h"

// The steps that lead a new player through the game, and the scenes of its story.

struct CTutorialData {
    std::int64_t nIdx = -1; // one bit, which marks the step as done in its quarter
    int nQuater = -1;
    std::string_view Code;
    int nMsgBox = -1;            // the button of a message box to point at, 0 to 2, or nX and nY
    int nDir = -1;               // of the hand that points, -1 for none
    int nX = 0, nY = 0;          // the part of the screen that is lit up
    int nWidth = 0, nHeight = 0; // -1 for the usual size
    std::string_view cmd;        // run at the end of the step, with nCmdVal
    int nCmdVal = 0;
    std::string_view HelpMsg = NoCode; // T_KW
    Array<sQuestInfo, 10> aLineInfo;
    std::string_view EventTitle = NoCode, EventDesc = NoCode; // T_KW, of a chapter that begins here

    int nToLobby = -1; // of a story scene that is played as a step

    FIELDS(nIdx, nQuater, Code, nMsgBox, nDir, nX, nY, nWidth, nHeight, cmd, nCmdVal, HelpMsg, aLineInfo,
           EventTitle, EventDesc)
};

namespace TutorialTbl {

Row<CTutorialData> GetData(int nQuater, std::int64_t nIdx);

void Add(const CTutorialData& step);

}

struct CStoryData {
    std::int64_t nIdx = -1;
    std::string_view Code;
    Array<sQuestInfo, 10> aLineInfo;
    int nToLobby = -1; // 1 when it leads back to the lobby
    FIELDS(nIdx, Code, aLineInfo, nToLobby)
};

namespace StoryTbl {

Row<CStoryData> GetData(std::string_view Code);

void Add(const CStoryData& scene);

}
