/*
 * Keeps track of the area the player is in, moves the map between areas, answers questions about
 * areas and stages by their codes, and handles the gift of an area. Show reads the saved area once
 * and opens the map, and the ways to a neighbouring area all go through GoTo. For the gift,
 * Set_ClearGift_Data works out the state, Get_Gift asks the server, and RecvAreaGift records the
 * answer and draws the map anew. The searches run through User::aArea from front to back, so the
 * order of that list matters.
 */
#include "world/WorldMap.h"

#include "battle/Stage.h"
#include "battle/stage/Speed.h"
#include "core/debug/CpDebug.h"
#include "data/KW.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "net/Ask.h"
#include "platform/settings/Settings.h"
#include "player/Forgets.h"
#include "player/User.h"
#include "quests/Tutorial.h"
#include "rewards/CpUI_Reward_QuickBattle.h"
#include "social/Gift.h"
#include "ui/MsgBox.h"
#include "ui/Remembers.h"
#include "ui/commands/Commands.h"
#include "world/CpUI_WorldMap.h"

namespace {

using namespace WorldMap;

constexpr int AreasInADifficulty = 7;
constexpr std::string_view LastOfFirstPart = "AreaL0006";

bool m_bFirstEnter = false; // the area that was shown in an earlier run is known
int m_nAreaOfGift = 0;      // for which a gift was asked, 0 for none

const Remembers remembers{m_strCurAreaCode, CpUI_WorldMap::m_bBlock};

// With m_bFirstEnter reset and the code empty, the next opening of the map reads the settings
// again, under the key of whoever plays then.
const Forgets forgets{[] {
    m_bFirstEnter = false;
    m_strCurAreaCode.clear();
    m_nAreaOfGift = 0;
}};

// The player's ID is part of each key, so players on the same device don't overwrite each other's
// places.
std::string KeyOf(std::string_view strSetting) { return User::PlayerPrefsID() + std::string(strSetting); }
// Gives -1 when nothing was saved, which callers take for no area or no stage.
int Load(std::string_view strSetting) {
    return Settings::Has(KeyOf(strSetting)) ? Settings::Int(KeyOf(strSetting)) : -1;
}

void ReadWhereHeWas() {
    // The flag is set by the first call whatever follows, so the settings are read at most once
    // until the player's data is forgotten. A code that is already there wins over the saved one.
    if (std::exchange(m_bFirstEnter, true) || !m_strCurAreaCode.empty()) return;
    m_strCurAreaCode = Settings::Text(KeyOf("WD_LAST_STAGE"));
}

// A stage and the place of its area in the list of all.
struct Found {
    int nArea = -1;
    Shared<CStage> stage;
};
// Gives the area's position in User::aArea, counted from 0, which is not its table index. An
// unknown code gives -1 and no stage.
Found Find(std::string_view strStage) {
    for (int i = 0; i < std::ssize(User::aArea); ++i)
        for (const Shared<CStage>& stage : User::aArea[i]->aStage)
            if (stage->code == strStage) return {i, stage};
    return {};
}

bool IsOpenArea(const CArea& area) {
    return area.tbl && area.tbl->areaType == eAreaType::Explore && area.bUnlock;
}
// Every seventh area has its own ways in.
bool IsSeventh(const CArea& area) { return area.tbl && area.tbl->nIdx % AreasInADifficulty == 0; }

void GoTo(std::string_view strArea) {
    CpUI_WorldMap::Show(true, CpUI_WorldMap::eUISubState::Area, strArea);
    CpUI_TrayUserInfo::ChangeAreaName();
}

// The last area of the first part of the world is passed over until the player has come there by sea.
std::string_view Along(const CAreaData& area, std::string_view CAreaData::*neighbour,
                       std::string_view strPastLast, std::string_view strAtEnd) {
    // If the neighbour is AreaL0006 and StagL8309 isn't cleared, NextArea goes on to AreaL0000 and
    // PrevArea to AreaL0005. An area without a neighbour in that direction leads to strAtEnd, so
    // the player comes round to the other end.
    std::string_view strArea = area.*neighbour;
    if (strArea == LastOfFirstPart && !Stage::CheckStageClear("StagL8309")) strArea = strPastLast;
    return strArea == NoCode ? strAtEnd : strArea;
}

// Area 1 has bit 0 and area 35 has bit 34. The shift is done unsigned so that the top bit can be
// reached without overflow, and the mask keeps the count between 0 and 63.
std::int64_t GiftBit(int nArea) { return std::int64_t(std::uint64_t(1) << ((nArea - 1) & 63)); }

}

namespace WorldMap {

void Show(bool bShow, int nState) {
    if (!bShow) {
        CpUI_WorldMap::Show(false);
        // Leaving the map also ends a row of quick battles, which would otherwise go on sending.
        CpUI_WorldMap::StopQuickBattle();
        return CpUI_Reward_QuickBattle::Show(false);
    }
    User::CurArea = nullptr;
    ReadWhereHeWas();
    Stage::ReadDoubleSpeed(eStageType::Normal);
    CpUI_WorldMap::Show(true, static_cast<CpUI_WorldMap::eUISubState>(nState));
}

void NextArea() {
    if (!CpUI_WorldMap::m_This || !User::CurArea) return;
    GoTo(Along(*User::CurArea->tbl, &CAreaData::NextArea, "AreaL0000", "Area00000"));
}
void PrevArea() {
    if (!CpUI_WorldMap::m_This || !User::CurArea) return;
    // ClearMission is read here as the code of the area before this one.
    GoTo(Along(*User::CurArea->tbl, &CAreaData::ClearMission, "AreaL0005", "Area00006"));
}

void MoveWorld(const std::string& strArea) {
    if (!CpUI_WorldMap::m_This) return;
    CpUI_WorldMap::m_This->ArriveFor(strArea);
    GoTo(strArea);
    using enum eTutorial_3;
    Tutorial::StartTutorialAfter(Tutorial_Glacemoor1, Tutorial_Glacemoor3, Tutorial_Glacemoor4);
}

// Unlike Find, on which it rests, this logs an unknown code. The result then has neither area nor
// stage, so callers have to test it.
StagePlace FindStage(std::string_view strCode) {
    Found found = Find(strCode);
    if (found.stage) return {User::aArea[found.nArea], found.stage};
    CpDebug::Log(fmt::format("Stage Code wrong - code : {}", strCode));
    return {};
}

// Names the stage that has to be cleared first, or gives the general message when the table knows
// no such stage.
std::string WhyLocked(const CStageData& stage) {
    Row<CStageData> before = StageTbl::GetData(stage.strReqStage);
    return before ? Format(KW::Get("STR_STAGEINFO_LOCKED"), before->Name[CurLanguage])
                  : std::string(KW::Get("STR_MESSAGE_54"));
}

void GoToStage(std::string_view strCode) {
    auto [area, stage] = FindStage(strCode);
    if (!stage) return;
    if (!stage->bUnlock) return MsgBox::Notice(KW::Get("STR_MESSAGE_54"));
    // The chosen stage is set before the map opens in the state that shows it.
    Stage::m_Stage = stage;
    CpUI_WorldMap::m_bBlock = false;
    Cmd_ToArea(area->code, static_cast<int>(CpUI_WorldMap::eUISubState::StageInfo));
}

// Tries three sources in turn: the area shown last in this run, the index saved in the settings,
// and the furthest open area.
int GetEnterAreaIdx() {
    Shared<CArea> area = m_strCurAreaCode.empty() ? nullptr : User::GetArea(m_strCurAreaCode);
    if (area && area->tbl && area->tbl->nIdx != -1) return area->tbl->nIdx;
    int nLast = Load_UserAreaIdx();
    return nLast >= 0 ? nLast : Get_CanMaxAreaIdx();
}

int Get_CanMaxAreaIdx() {
    int nIdx = 0;
    // The last open area in the list wins, even if an earlier one has a higher index. Areas that
    // aren't of the Explore type don't count, and 0 means that none is open.
    for (const Shared<CArea>& area : User::aArea)
        if (IsOpenArea(*area)) nIdx = area->tbl->nIdx;
    return nIdx;
}

bool IsValcrest() {
    // The first 21 indexes are the seven areas of the first part, once for each of three
    // difficulties.
    constexpr int LastArea = 21;
    if (!User::CurArea || !User::CurArea->tbl) return false;
    int nIdx = User::CurArea->tbl->nIdx;
    return nIdx >= 1 && nIdx <= LastArea;
}

void Save_UserAreaIdx() {
    if (User::CurArea) Settings::Set(KeyOf("LAST_AREA_TBL_IDX"), User::CurArea->tbl->nIdx);
}
void Save_LastPlayStage(int nTblIdx) { Settings::Set(KeyOf("LAST_STAGE_TBL_IDX"), nTblIdx); }
int Load_UserAreaIdx() { return Load("LAST_AREA_TBL_IDX"); }
int Load_LastPlayStage() { return Load("LAST_STAGE_TBL_IDX"); }

int Get_AreaIdxFromStage_Pure(std::string_view strStage) { return Find(strStage).nArea; }
int Get_StageIdxFromStage_Pure(std::string_view strStage) {
    Shared<CStage> stage = Find(strStage).stage;
    return stage ? stage->tbl->wIdx : -1;
}
int Get_AreaIdxFromStage_Trans(std::string_view strStage) {
    int nArea = Get_AreaIdxFromStage_Pure(strStage);
    // Turns the position in the list into a place from 1 to 7 within its difficulty: position 9
    // gives 9 % 7 + 1 = 3. The -1 for an unknown stage is kept apart, as the sum would make it 0.
    return nArea < 0 ? -1 : nArea % AreasInADifficulty + 1;
}
int Get_AreaNumberOf(std::string_view strStage) {
    auto [area, stage] = FindStage(strStage);
    return area ? area->tbl->areaNumber : -1;
}
int Get_DifficultyOf(std::string_view strStage) {
    auto [area, stage] = FindStage(strStage);
    // An unknown stage gives 0, which is also a real difficulty, so the result doesn't tell the
    // two apart.
    return area ? area->tbl->AreaDifficulty : 0;
}
std::string_view DifficultyName(int nDifficulty) {
    constexpr std::string_view names[] = {"STR_DIFFICULTY_00", "STR_DIFFICULTY_01", "STR_DIFFICULTY_02"};
    return nDifficulty >= 0 && nDifficulty < std::ssize(names) ? KW::Get(names[nDifficulty]) : "";
}
int get_StageIdxFromStage_Trans(std::string_view strStage) {
    int nStage = Get_StageIdxFromStage_Pure(strStage);
    // Stage indexes count from 1, ten to an area: 20 gives 10 and 21 gives 1.
    return nStage < 0 ? -1 : (nStage - 1) % 10 + 1;
}

std::string Get_StageIcon(int nArea, int nStage) {
    constexpr std::string_view areas[AreasInADifficulty] = {"Ostmar",  "Velmora", "Grenmoor", "Dusklen",
                                                            "Corvath", "Quorrin", "Ostmere"};
    // Both numbers count from 0 here, unlike the results of the _Trans functions, which count from
    // 1. Area 1 with stage 0 gives Img_Worldmap_Velmora_01, and anything out of range gives an
    // empty name.
    if (nArea < 0 || nArea >= AreasInADifficulty || nStage < 0 || nStage >= 10) return {};
    return fmt::format("Img_Worldmap_{}_{:02}", areas[nArea], nStage + 1);
}

// A stage in an area whose index divides by seven is never found here, even when it is unlocked.
bool Get_CanStageEnter(std::string_view strStage) {
    return std::ranges::any_of(User::aArea, [&](const Shared<CArea>& area) {
        return !IsSeventh(*area) && std::ranges::any_of(area->aStage, [&](const Shared<CStage>& stage) {
            return stage->bUnlock && stage->code == strStage;
        });
    });
}

std::string Get_LastStage_Code() {
    constexpr int FirstWithoutOwnWays = 34;
    std::string strCode;
    for (int i = 0; i < std::ssize(User::aArea); ++i) {
        const CArea& area = *User::aArea[i];
        // The rule of the seventh area holds only for the first 34 places of the list; beyond them
        // an index such as 35 is an ordinary area and counts.
        if (i < FirstWithoutOwnWays && IsSeventh(area)) continue;
        for (const Shared<CStage>& stage : area.aStage)
            if (stage->bUnlock && stage->tbl->StageType == eStageType::Normal) strCode = stage->code;
    }
    // Each open normal stage has replaced the one before, so this is the last in list order, or
    // empty if there is none.
    return strCode;
}

Shared<CArea> GetLastArea(int nStageLv) {
    Shared<CArea> last;
    // Level 1 looks at the first 14 areas, not only at its own seven, so if none of those is open
    // the result comes from a lower level. The shorter list sets the limit when it has fewer
    // areas.
    int nEnd = std::min<int>((nStageLv + 1) * AreasInADifficulty, std::ssize(User::aArea));
    for (int i = 0; i < nEnd; ++i)
        if (IsOpenArea(*User::aArea[i])) last = User::aArea[i];
    return last;
}

// The area's gift

void Set_ClearGift_Data() {
    // Without a current area the state stays at CNT, which is none of the real states, and both
    // counts stay 0.
    m_eGfitState = eGiftState::CNT;
    m_curStarNum = m_totalStarNum = 0;
    if (!User::CurArea) return;
    for (const Shared<CStage>& stage : User::CurArea->aStage) {
        m_curStarNum += stage->m_Data.byRank;
        // Each stage can give three stars, so ten stages make a total of 30.
        m_totalStarNum += 3;
    }
    // With all stars won, the area's bit in m_nClearGiftInfo tells a gift already taken from one
    // that can still be asked for.
    if (m_curStarNum < m_totalStarNum)
        m_eGfitState = eGiftState::Incomplete;
    else if (User::data.m_nClearGiftInfo & GiftBit(User::CurArea->tbl->nIdx))
        m_eGfitState = eGiftState::Complete;
    else
        m_eGfitState = eGiftState::Possible;
}

void Open_Gift_Win(bool bShow) {
    // The state is worked out afresh first, since the window draws its button and gauge from it.
    Set_ClearGift_Data();
    if (CpUI_WorldMap::m_This) CpUI_WorldMap::m_This->Set_ClearGift_Win(bShow);
}

void Get_Gift() {
    if (!CpUI_WorldMap::m_This || !CpUI_WorldMap::m_This->m_curGiftData) return;
    if (m_eGfitState != eGiftState::Possible) return;
    // The area is noted only if the request was sent. RecvAreaGift doesn't read the contents of
    // the reply, so this is how it knows which area the gift belongs to.
    if (Net::SendOnce(AREA_GIFT_REQ_C_TO_S())) m_nAreaOfGift = User::CurArea->tbl->nIdx;
}

void CloseAskedGift() {
    if (Net::IsAwaited()) Open_Gift_Win(false);
}

void RecvAreaGift(const AREA_GIFT_RES_S_TO_C&) {
    // The player may look at another area by now.
    int nArea = std::exchange(m_nAreaOfGift, 0);
    // If no area was noted, the one on show is taken instead.
    if (nArea == 0 && User::CurArea) nArea = User::CurArea->tbl->nIdx;
    // The bit has to be set before the window and the map are refreshed, because
    // Set_ClearGift_Data reads it to tell Complete from Possible. Setting it twice changes
    // nothing.
    if (nArea != 0) User::data.m_nClearGiftInfo = User::data.m_nClearGiftInfo | GiftBit(nArea);
    CloseAskedGift();
    if (CpUI_WorldMap::IsShow()) CpUI_WorldMap::m_This->UpdateUI();
    Gift::TellItWaits();
}

}
