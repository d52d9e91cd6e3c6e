/*
 * Writes progress to a stage and to the record with the same code in the current area, so that
 * both agree. The setters share Write and differ only in the field they hand to it.
 */
#include "player/model/CStage.h"

#include "player/User.h"
#include "player/model/CArea.h"

template <class T> static void Write(CStage& stage, T STAGE_DATA::*field, int value) {
    stage.m_Data.*field = value;
    // Without a current area only this stage's own record changes.
    if (!User::CurArea) return;
    auto& stages = User::CurArea->aStage;
    auto same = std::ranges::find_if(stages, [&](auto& other) { return other->code == stage.code; });
    if (same != stages.end()) (*same)->m_Data.*field = value;
}

void CStage::SetLevel(int byLevel) { Write(*this, &STAGE_DATA::byLevel, byLevel); }
void CStage::SetExp(int wExp) { Write(*this, &STAGE_DATA::wExp, wExp); }
void CStage::SetCurProcCnt(int wCurProcCnt) { Write(*this, &STAGE_DATA::wCurProcCnt, wCurProcCnt); }
void CStage::SetBossClear(int byBossClear) { Write(*this, &STAGE_DATA::byBossClear, byBossClear); }
