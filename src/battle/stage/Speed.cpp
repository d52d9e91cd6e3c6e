/*
 * Works out the time scale of a fight and switches the player's choices: double speed, faster
 * battles, automatic skills and replay. Double speed goes through one table that ties a kind of
 * stage to its variable, its setting and its VIP benefit. GameSpeed combines the result with
 * close-ups and aiming. ApplyGameSpeed sets it in any case, while ChangeSpeed leaves a stopped
 * clock alone.
 */
#include "battle/stage/Speed.h"

#include "battle/CpUI_Battle.h"
#include "battle/presentation/CpUI_SkillHighlight.h"
#include "battle/presentation/SkillAreaEffect.h"
#include "battle/stage/Director.h"
#include "data/KW.h"
#include "data/tables/VipTbl.h"
#include "modes/EndlessDungeon.h"
#include "modes/Labyrinth.h"
#include "net/Net.h"
#include "net/protocol/BattleResult.h"
#include "party/CpUI_Party.h"
#include "platform/settings/Settings.h"
#include "platform/tasks/Clock.h"
#include "player/DB.h"
#include "player/User.h"
#include "quests/Tutorial.h"
#include "ui/MsgBox.h"
#include "world/WorldMap.h"

namespace {

// Where the double speed exists: whose choice it is, what it is stored as, and whose benefit it is.
struct DoubleSpeed {
    eStageType type;
    eBattleSpeed* choice;
    std::string_view strSetting;
    eVipContentsType benefit;
};
// Null where the stage has no double speed.
const DoubleSpeed* FindDoubleSpeed(eStageType type = Stage::StageType()) {
    static const DoubleSpeed all[] = {
        {eStageType::Normal, &WorldMap::m_ExploreSpeed, "ExploreSpeed", eVipContentsType::eVCT_Normal},
        {eStageType::Labyrinth, &Labyrinth::m_LabyrinthSpeed, "LabyrinthSpeed",
         eVipContentsType::eVCT_Labyrinth},
        {eStageType::EndlessDungeon, &EndlessDungeon::m_EndlessSpeed, "EndlessSpeed",
         eVipContentsType::eVCT_EndlessDungeon},
    };
    auto found = std::ranges::find(all, type, &DoubleSpeed::type);
    return found == std::end(all) ? nullptr : found;
}

// The entry is certain to exist after IsDoubleSpeed, which is false without one. A benefit of 0 or
// less counts as 1, so it can't stop the clock.
float SpeedOfStage() {
    if (Stage::m_eState == Stage::eState::CNT || !Stage::IsDoubleSpeed()) return 1;
    float fSpeed = User::GetVipBenefit(eVipBenefitType::eVBT_Speed, FindDoubleSpeed()->benefit);
    return fSpeed > 0 ? fSpeed : 1;
}

// Choosing the speed that is already on goes back to Normal; choosing the other one replaces it.
// With Fast on, Fast gives Normal and Fastest gives Fastest. The value is stored before the
// message is made, which is given none here.
void ToggleSpeed(eBattleSpeed speed) {
    bool bOn = User::byFast == static_cast<std::uint8_t>(speed);
    User::byFast = static_cast<std::uint8_t>(bOn ? eBattleSpeed::Normal : speed);
    Net::Send(BATTLE_SPEED_INFO_C_TO_S());
}

bool MayChoose() { return CpUI_Battle::m_This && !Tutorial::m_bStoryTutorial; }

}

namespace Stage {

// The first that applies wins: a skill highlight, then aiming, each in place of the stage's speed.
// Otherwise the two factors are multiplied: a stage speed of 2 and a close-up at 0.5 give 1.
float GameSpeed() {
    if (CpUI_SkillHighlight::IsShow()) return CpUI_SkillHighlight::SpeedBehind;
    if (SkillAreaEffect::AimedAt()) return SkillAreaEffect::Speed;
    return SpeedOfStage() * m_fHighlightSpeed;
}
void ApplyGameSpeed() { Clock::SetScale(GameSpeed()); }
void ChangeSpeed(float fScale) {
    // A scale of 0 means that time is stopped, and it stays so.
    if (Clock::Scale() > 0) Clock::SetScale(fScale);
}

// Tells whether the player is entitled to it; IsDoubleSpeed tells whether he has switched it on.
bool HasDoubleSpeed() {
    const DoubleSpeed* speed = FindDoubleSpeed();
    return speed && User::IsVipBenefit(eVipBenefitType::eVBT_Speed, speed->benefit);
}
bool IsDoubleSpeed() {
    const DoubleSpeed* speed = FindDoubleSpeed();
    return speed && *speed->choice == eBattleSpeed::Fast;
}

// The type must be one of those in the table, since the entry is used unchecked. If nothing is
// stored yet, the present choice is written as the setting.
void ReadDoubleSpeed(eStageType type) {
    const DoubleSpeed& speed = *FindDoubleSpeed(type);
    if (Settings::Has(speed.strSetting))
        *speed.choice = static_cast<eBattleSpeed>(Settings::Int(speed.strSetting));
    else
        Settings::Set(speed.strSetting, static_cast<int>(*speed.choice));
}

// Switches the choice of whichever stage is being played. Without an entry nothing changes, but
// the UI and the clock are still refreshed.
void SelectEndlessSpeed() {
    if (const DoubleSpeed* speed = FindDoubleSpeed()) {
        bool bNormal = *speed->choice == eBattleSpeed::Normal;
        *speed->choice = bNormal ? eBattleSpeed::Fast : eBattleSpeed::Normal;
        Settings::Set(speed->strSetting, static_cast<int>(*speed->choice));
    }
    CpUI_Battle::UpdateUI_DoubleSpeed();
    ApplyGameSpeed();
}

void ToggleBattleFast() { ToggleSpeed(eBattleSpeed::Fast); }
void ToggleBattleFastest() { ToggleSpeed(eBattleSpeed::Fastest); }

void SetAutoSkill(bool bAuto) {
    if (!MayChoose()) return;
    // In matches and in the defence dungeon it is on whatever was asked, so switching it off does
    // nothing there. This forced value isn't saved, so the player's stored option survives.
    bool bAlways = IsMatch() || StageType() == eStageType::DefenseDungeon;
    User::bAutoSkill = bAuto || bAlways;
    if (!bAlways) DB::Save_BattleOption();
    CpUI_Battle::UpdateUI_AutoSkill();
}
void ToggleAutoSkill() { SetAutoSkill(!User::bAutoSkill); }

void SetAutoReplay() {
    if (!MayChoose()) return;
    // The first call switches it on and asks nothing. If it was on already, it stays on while the
    // box asks, and only the box's command can end it.
    if (std::exchange(User::bAutoReplay, true))
        MsgBox::Open(eMsgBoxType::TwoButton, KW::Get("STR_AUTO_04"), KW::Get("STR_AUTO_03"),
                     eCmd::AP_SetAutoReplayFalse, eCmd::CloseMsgBox, KW::Get("STR_OK"),
                     KW::Get("STR_CANCLE"));
    CpUI_Battle::UpdateUI_AutoReplay();
}
// Skips the test of MayChoose, and the party window may be closed, hence the check.
void SetAutoReplayFalse() {
    User::bAutoReplay = false;
    CpUI_Battle::UpdateUI();
    if (CpUI_Party::m_This) CpUI_Party::m_This->UpdateUI();
}

}
