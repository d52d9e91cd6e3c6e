/*
 * Shows a lost battle and the ways on, which are looked up by stage type in one table. A row has
 * either buttons with their places or a command for a touch anywhere. UpdateUI hides the buttons
 * of all rows first and then shows those of the matching one, so nothing stays from an earlier
 * call.
 */
#include "rewards/result/Defeat.h"

#include "battle/Stage.h"
#include "battle/stage/Stamina.h"
#include "core/Utility.h"
#include "player/User.h"
#include "rewards/CpUI_Reward.h"
#include "rewards/result/Result.h"
#include "ui/CpTweenCmd.h"

REGISTER(CpUI_Defeat)

namespace {

using UI = CpUI_Defeat;
using enum eStageType;

// Buttons in their places, or a touch anywhere.
struct Button {
    // A pointer to a member, so that one table serves each instance of the window; it is resolved
    // with this->* in UpdateUI.
    Ref<Object> UI::*button;
    Vec3 place;
};
struct WayOn {
    eStageType type;
    List<Button> buttons;
    eCmd touch = eCmd::CNT;
    int nValue = 0;
};
// A row counts only for its own type, CNT too: a type without a row gets neither buttons nor a
// touch. The same button may stand elsewhere in another row, as the lobby does, first in Normal
// and third in CNT.
const WayOn waysOn[] = {
    {Normal,
     {{&UI::m_goLose_Lobby, Result::FourButtons[0]},
      {&UI::m_goLose_Area, Result::FourButtons[1]},
      {&UI::m_goLose_Continue, Result::FourButtons[2]},
      {&UI::m_goLose_Retry, Result::FourButtons[3]}}},
    {Tutorial, {{&UI::m_goLose_Lobby, Result::FourButtons[0]}}},
    {DefenseDungeon,
     {{&UI::m_goLose_Lobby, {-214, -295, -2}},
      {&UI::m_goLose_DefenseDungeon, {-14, -295, -2}},
      {&UI::m_goLose_Retry, {186, -295, -2}}}},
    {CNT,
     {{&UI::m_goLose_Continue, Result::FourButtons[0]},
      {&UI::m_goLose_Area, Result::FourButtons[1]},
      {&UI::m_goLose_Lobby, Result::FourButtons[2]},
      {&UI::m_goLose_Retry, Result::FourButtons[3]}}},
    {Labyrinth, {}, eCmd::ToLabyrinth},
    {Raid, {}, eCmd::OpenRaidInfo, 0},
    {Wanted, {}, eCmd::ToWanted},
    {TrialTower, {}, eCmd::ToTrialTower},
    {EventDungeon, {}, eCmd::ToEventDungeon},
};

}

void CpUI_Defeat::UpdateUI() {
    CpUI_Reward::CheckDefeatGuide();
    Result::ShowTitle(m_utTitle, "Img_BattleLose");
    Result::PlayDefeat();
    for (const WayOn& way : waysOn)
        for (const Button& button : way.buttons) (this->*button.button)->SetActive(false);
    auto way = std::ranges::find(waysOn, Stage::StageType(), &WayOn::type);
    if (way == std::end(waysOn)) return;
    // It goes on by itself already, which a touch would end.
    if (User::bAutoReplay && way->type == Labyrinth) return;
    if (way->buttons.empty()) return CpUI_Reward::m_This->m_upTouchScreen->Show(way->touch, {way->nValue});
    Utility::SetTextWithFont(m_ulPrice, Stage::CurPrice());
    for (const Button& button : way->buttons) Result::ShowAt(this->*button.button, button.place);
    // The buttons fade in together through their common parent, after half a second.
    CpTweenCmd::Alpha(m_goLose_Btn, 0, 0);
    CpTweenCmd::Alpha(m_goLose_Btn, 0.4f, 1, 0.5f, Curve::EaseIn);
}
