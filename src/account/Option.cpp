/*
 * Keeps the player's options, applies them and reports the alarms to the game server. The Choices
 * table drives it: Set_Option finds the row, stores the value, notes a changed alarm and runs the
 * row's apply. The buttons come in through Send_ChangeOption, which also redraws the windows.
 * Changed alarms are gathered in bAlarmsChanged and go out in one request when the option window
 * closes.
 */
#include "account/Option.h"

#include "account/CpUI_Option.h"
#include "battle/BattleMsg.h"
#include "battle/CpUI_Battle.h"
#include "battle/CpUI_BattleOption.h"
#include "battle/Stage.h"
#include "core/Def.h"
#include "core/Language.h"
#include "core/debug/CpDebug.h"
#include "core/resources/SoundMgr.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "net/Net.h"
#include "net/protocol/User.h"
#include "platform/app/App.h"
#include "platform/app/System.h"
#include "platform/settings/Settings.h"
#include "player/Forgets.h"
#include "player/User.h"
#include "ui/commands/Commands.h"

namespace {

using enum eOptionType;

// Sound is either off or at half: 0 gives 0, and 1 gives 0.5.
constexpr float Volume(int nValue) { return nValue != 0 ? 0.5f : 0; }

// One row for each option. A row with byAlarm is read from that field of User::option, although
// Set_Option writes its value to the settings too.
struct Choice {
    eOptionType option;
    int nFirst; // until the player chooses
    // None for an option that is looked up when it matters.
    void (*apply)(int nValue) = nullptr;
    // The game server has its own record of the alarms.
    U8 OPTION_INFO::*byAlarm = nullptr;
};

void ApplyBattery(int nValue) {
    System::SetScreenSleep(nValue != 0 ? System::SleepsAsSet : System::NeverSleeps);
}
void ApplyGraphic(int nValue) {
    // Without the battle's option window the shadows aren't touched; the value stays in the
    // settings, where GetGraphicType reads it.
    if (CpUI_BattleOption::IsShow()) Stage::SetShadowOption(nValue);
}

constexpr Choice Choices[] = {
    {OPT_BG, 1, [](int nValue) { SoundMgr::VolumeBGM(Volume(nValue)); }},
    {OPT_BATTERY, 0, ApplyBattery},
    {OPT_EFX, 1, [](int nValue) { SoundMgr::VolumeEffect(Volume(nValue)); }},
    {OPT_EVENT, 1, nullptr, &OPTION_INFO::byAlarm_Event},
    {OPT_RAID, 1, nullptr, &OPTION_INFO::byAlarm_Raid},
    {OPT_BOSS, 1, nullptr, &OPTION_INFO::byAlarm_BattleRoom},
    {OPT_MESSAGE, 1, nullptr, &OPTION_INFO::byAlarm_Note},
    {OPT_BATTLEARENA, 1, nullptr, &OPTION_INFO::byAlarm_Battle},
    {OPT_WANTED, 1, nullptr, &OPTION_INFO::byAlarm_Wanted},
    {OPT_SPECIAL, 1},
    {OPT_BOSS_OPENING_SKIP, 1},
    {OPT_GRAPHIC, 0, ApplyGraphic},
    {OPT_LANGUAGE, 0, [](int nValue) { CurLanguage = static_cast<eLanguage>(nValue); }},
    {OPT_FRAME, 0, [](int) { App::SetFrameRate(Option::GetFrameRate()); }},
};

const Choice* Find(eOptionType option) {
    auto found = std::ranges::find(Choices, option, &Choice::option);
    // Null for an option without a row: Set_Option then does nothing, and Get_OptionValue returns
    // -1.
    return found != std::end(Choices) ? found : nullptr;
}

bool bAlarmsChanged = false; // and the server doesn't know it yet
const Forgets forgets{[] { bAlarmsChanged = false; }};

int Stored(eOptionType option) { return Settings::Int(NameOf(option)); }

void RedrawScreen() {
    CpUI_TrayUserInfo::UpdateUI_UserInfo();
    if (UIMgr::CurUIState() != eUI::Battle) return;
    Stage::UpdateUI_Battle();
    CpUI_Battle::UpdateUI_KW();
}

// No window may stay that was made in the old one, hidden or not. A battle goes on; no button leads here from
// it.
void ChangeLanguage(int nPlaceInList) {
    // The number is a place in a list made from the current language, so it must be resolved
    // before Set_Option changes CurLanguage. In a list of five, 0 to 4 are valid; -1 or 5 gives
    // English.
    List<eLanguage> languages = LanguagesFrom(CurLanguage);
    bool bKnown = nPlaceInList >= 0 && nPlaceInList < std::ssize(languages);
    eLanguage old = CurLanguage;
    Option::Set_Option(OPT_LANGUAGE, static_cast<int>(bKnown ? languages[nPlaceInList] : eLanguage::EN));
    // During a battle the windows stay, and RedrawScreen, called by Send_ChangeOption afterwards,
    // renews the texts there.
    if (CurLanguage == old || UIMgr::CurUIState() == eUI::Battle) return;
    OverScreen::LeaveAll();
    UIMgr::Clear();
    UIMgr::Show(UIMgr::CurUIState(), 0, false);
    Option::Show(true);
}

}

void Option::Init() {
    bool bFirst = Settings::Int("FIRST_GAME") == 0;
    // Marks the first start as done, so the first values don't replace the player's choices next
    // time.
    Settings::Set("FIRST_GAME", 1);
    Option_Setting(bFirst);
}

void Option::Option_Setting(bool bFirst) {
    for (const Choice& choice : Choices) {
        // The language is spared, so a reset to the first values doesn't change what the player
        // reads.
        if (bFirst && choice.option != OPT_LANGUAGE) Set_Option(choice.option, choice.nFirst);
        // Gives each option the value it already has, which makes its apply run after a start.
        // Alarms are left alone, as their values belong to User::option.
        if (!bFirst && !choice.byAlarm) Set_Option(choice.option, Get_OptionValue(choice.option));
    }
    if (bFirst) CpUI_Option::UpdateUI();
}

void Option::Set_Option(eOptionType option, int nValue) {
    const Choice* choice = Find(option);
    if (!choice) return;
    // Has to be stored before apply runs: the OPT_FRAME row ignores its argument and reads the
    // value back through GetFrameRate.
    Settings::Set(NameOf(option), nValue);
    if (choice->byAlarm) {
        // Compares before the next line overwrites the old value. The mark stays once set: an
        // alarm switched from 1 to 0 and back to 1 is still reported.
        bAlarmsChanged = bAlarmsChanged || User::option.*choice->byAlarm != nValue;
        User::option.*choice->byAlarm = static_cast<std::uint8_t>(nValue);
    }
    if (choice->apply) choice->apply(nValue);
}

int Option::Get_OptionValue(eOptionType option) {
    const Choice* choice = Find(option);
    if (!choice) return -1;
    if (choice->byAlarm) return User::option.*choice->byAlarm;
    return option == OPT_LANGUAGE ? static_cast<int>(CurLanguage) : Stored(option);
}

void Option::Send_ChangeOption(eOptionType option, int nValue) {
    // For the language nValue is a place in the list, not an eLanguage, so it can't go to
    // Set_Option directly.
    option == OPT_LANGUAGE ? ChangeLanguage(nValue) : Set_Option(option, nValue);
    CpUI_Option::ShowLanguageList(false);
    CpUI_Option::UpdateUI();
    CpUI_BattleOption::UpdateUI();
    RedrawScreen();
}

int Option::GetFrameRate() {
    int nValue = Stored(OPT_FRAME);
    // 1 gives the middle rate and 2 the low one; anything else, including the first value 0, gives
    // the high one.
    return nValue == 1 ? Def::FRAME_MID : nValue == 2 ? Def::FRAME_LOW : Def::FRAME_HIGH;
}
int Option::GetGraphicType() { return Stored(OPT_GRAPHIC); }
bool Option::GetSpecialSkill() { return Stored(OPT_SPECIAL) != 0; }
// Stored the other way round: 0 means skip, so the first value 1 answers false.
bool Option::GetBossOpeningSkip() { return Stored(OPT_BOSS_OPENING_SKIP) == 0; }

void Option::Show(bool bShow) {
    bool bWasOpen = IsShow();
    CpUI_Option::Show(bShow);
    // If the window didn't change, neither the timer nor the alarms are touched. Otherwise
    // bWasOpen tells the direction: true means it has just closed.
    if (IsShow() == bWasOpen) return;
    Stage::EndlessDungeonTimer(bWasOpen, false);
    if (bWasOpen) TellAlarms();
}
// Goes through Option::Show, so that leaving the window this way also restores the timer and
// reports the alarms.
void CpUI_Option::Leave() { Option::Show(false); }
bool Option::IsShow() { return CpUI_Option::IsShow(); }

void Option::TellAlarms() {
    // Checked before the mark is taken down, so changes made without a connection wait for the
    // next time the window closes.
    if (Net::eConnectState(LINE::GAME) != CONNECT_STATE::CONNECT) return;
    if (std::exchange(bAlarmsChanged, false)) SendOptionAlramReq();
}

void Option::SendOptionAlramReq() {
    CpDebug::Log("Send Alram Option");
    const OPTION_INFO& option = User::option;
    USER_EVENTALRAM_REQ_C_TO_S req;
    req.byEvent = option.byAlarm_Event;
    req.byNote = option.byAlarm_Note;
    req.byRaid = option.byAlarm_Raid;
    // The names differ on the two sides: this field carries OPT_BATTLEARENA, and byBoss below
    // carries OPT_BOSS.
    req.byQuorrin = option.byAlarm_Battle;
    req.byBoss = option.byAlarm_BattleRoom;
    req.byWanted = option.byAlarm_Wanted;
    // No row in Choices sets this alarm, so it goes back with the value that User::option holds.
    req.byGift = option.byAlarm_Gift;
    Net::SendShown(req);
}

void Cmd_Opt_ShowOption(int nShow) {
    if (!BattleMsg::IsPlay() && !Stage::m_bExplore) Option::Show(nShow != 0);
}
// Resets the alarms too, but the server hears of it only when the window closes.
void Cmd_OPT_Init() { Option::Option_Setting(true); }
void Cmd_OPT_BG(int nValue) { Option::Send_ChangeOption(OPT_BG, nValue); }
void Cmd_OPT_BATTERY(int nValue) { Option::Send_ChangeOption(OPT_BATTERY, nValue); }
void Cmd_OPT_EFX(int nValue) { Option::Send_ChangeOption(OPT_EFX, nValue); }
void Cmd_OPT_EVENT(int nValue) { Option::Send_ChangeOption(OPT_EVENT, nValue); }
void Cmd_OPT_RAID(int nValue) { Option::Send_ChangeOption(OPT_RAID, nValue); }
void Cmd_OPT_BOSS(int nValue) { Option::Send_ChangeOption(OPT_BOSS, nValue); }
void Cmd_OPT_MESSAGE(int nValue) { Option::Send_ChangeOption(OPT_MESSAGE, nValue); }
void Cmd_OPT_BATTLEARENA(int nValue) { Option::Send_ChangeOption(OPT_BATTLEARENA, nValue); }
void Cmd_OPT_WANTED(int nValue) { Option::Send_ChangeOption(OPT_WANTED, nValue); }
void Cmd_OPT_SPECIAL(int nValue) { Option::Send_ChangeOption(OPT_SPECIAL, nValue); }
void Cmd_OPT_BOSS_OPENING_SKIP(int nValue) { Option::Send_ChangeOption(OPT_BOSS_OPENING_SKIP, nValue); }
void Cmd_OPT_GRAPHIC(int nValue) { Option::Send_ChangeOption(OPT_GRAPHIC, nValue); }
void Cmd_OPT_LANGUAGE(int nValue) { Option::Send_ChangeOption(OPT_LANGUAGE, nValue); }
void Cmd_OPT_FRAME(int nValue) { Option::Send_ChangeOption(OPT_FRAME, nValue); }
