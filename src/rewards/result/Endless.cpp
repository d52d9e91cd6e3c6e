/*
 * Shows the result of a floor of the endless dungeon. After a victory the gold is added to the
 * total of the run, and then either a countdown leads to the next floor, or a touch leads home, or
 * only the exit remains. After a defeat the total, the time and the last floor won are shown. Both
 * take the floor from the current stage.
 */
#include "rewards/result/Endless.h"

#include "battle/stage/Director.h"
#include "battle/stage/Flow.h"
#include "core/Utility.h"
#include "data/KW.h"
#include "data/tables/EndlessDungeonTbl.h"
#include "platform/base/Date.h"
#include "player/User.h"
#include "quests/Tutorial.h"
#include "rewards/CpUI_Reward.h"
#include "rewards/result/Result.h"
#include "ui/Countdown.h"
#include "ui/commands/Commands.h"

REGISTER(CpUI_EndlessVictory)
REGISTER(CpUI_EndlessDefeat)

namespace {

constexpr std::string_view ResultTitle = "Img_EB_BattleResults_Title";

int CurFloor() { return Stage::m_Stage && Stage::m_Stage->tbl ? Stage::m_Stage->tbl->wIdx : 0; }
bool HasNextFloor() {
    return static_cast<bool>(EndlessDungeonTbl::GetData(static_cast<std::uint16_t>(CurFloor() + 1)));
}

// The last floor that was won: the one before.
std::string NameOfRecord(int nFloor) {
    constexpr int FloorsToBoss = 5;
    int nWon = nFloor - 1;
    // Five floors make a block: on floor 8 seven are won, which reads 2-2, and on floor 11 ten are
    // won, which reads 2-5. The first condition is for floor 1, where nothing is won yet: it reads
    // 1-0 and not 0-5.
    if (nFloor > FloorsToBoss && nWon % FloorsToBoss == 0)
        return fmt::format("{}-{}", nWon / FloorsToBoss, FloorsToBoss);
    return fmt::format("{}-{}", nWon / FloorsToBoss + 1, nWon % FloorsToBoss);
}

}

void CpUI_EndlessVictory::UpdateUI() {
    constexpr Vec3 beside{-200.8171f, -236.5f, -2}, alone{0, -236.5f, -2};
    constexpr int ToLobby = 2;
    Result::ShowTitle(m_utTitle, "Img_BattleWin");
    Result::PlayVictory();
    // Before the label is written, so that the total includes this floor.
    TakeGold();
    m_ulEndlessGold->SetText(ToText(Stage::m_nAccmulateGoldInStage, "n0"));
    Utility::SetTextWithFont(m_ulEndlessNextFloor, KW::Get("STR_END_00"));
    bool bNext = HasNextFloor();
    bool bHome = RewardSys::m_bLobbyEvent && !Tutorial::CheckTutorial(eTutorial_1::Endless_Dungeon_0);
    m_goEndlessNextBtn->SetActive(bNext && !bHome);
    Result::ShowAt(m_goEndlessExitBtn, bNext ? beside : alone);
    // After ShowAt, so that going home has the last word and hides the button.
    m_goEndlessExitBtn->SetActive(!bHome);
    if (bHome) return CpUI_Reward::m_This->m_upTouchScreen->Show(eCmd::SC_ButtonCombine, {ToLobby, 0});
    // The task is kept in a member so that StopCountdown can end it before it changes the floor.
    if (bNext) m_scEndlessNextFloor = Start(scEndlessNextFloor());
}

// Once, even if the result is shown again.
void CpUI_EndlessVictory::TakeGold() {
    if (std::exchange(m_bGoldTaken, true)) return;
    // A negative amount counts as 0, so the total doesn't shrink.
    Stage::m_nAccmulateGoldInStage =
        SumOf<int>(Stage::m_nAccmulateGoldInStage, std::max(RewardSys::m_nGold, 0));
}

Task CpUI_EndlessVictory::scEndlessNextFloor() {
    constexpr int Longest = 5;
    // Shows 5 down to 1, a second each, and goes on when the last has passed.
    for (int i = Longest; i > 0; --i) {
        Utility::SetTextWithFont(m_ulEndlessNextFloorCost, fmt::format("{}{}", i, KW::Get("STR_SECOND")));
        co_await Countdown(1);
    }
    Cmd_SC_GoToNextFloor();
}

void CpUI_EndlessDefeat::UpdateUI() {
    Result::ShowTitle(m_ulEndlessLose_text, ResultTitle);
    Result::PlayDefeat();
    Result::SetReady(m_goEDLose_Retry, !User::bAutoReplay); // it goes on by itself already
    // The current floor is the one that was lost, so the one before it must beat the record;
    // equalling it isn't enough.
    m_usNewRecord->SetActive(CurFloor() - 1 > Stage::m_nRecordToBeat);
    m_ulEndlessAccumulateGold->SetText(ToText(Stage::m_nAccmulateGoldInStage, "n0"));
    m_ulEndlessRecordFloor->SetText(NameOfRecord(CurFloor()));
    Duration time(Stage::m_EndlessDungeonClock.Seconds());
    m_ulEndlessTotalTime->SetText(fmt::format("{:02} : {:02}", time.minutes, time.seconds));
}
