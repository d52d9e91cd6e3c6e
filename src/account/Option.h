#pragma once

// The player's options. Each takes effect the moment it is chosen, is stored under its name and applied again
// at every start; battles ask here for those that concern them.

enum class eOptionType {
    OPT_BG,      // music
    OPT_BATTERY, // the screen may go dark
    OPT_EFX,     // sounds
    OPT_EVENT,   // from here on: what the player wants to be told of
    OPT_RAID,
    OPT_BOSS,
    OPT_MESSAGE,
    OPT_BATTLEARENA,
    OPT_WANTED,
    OPT_SPECIAL,
    OPT_BOSS_OPENING_SKIP, // off skips it
    OPT_GRAPHIC,           // 0 to 2, 0 being the richest, as for the frame rate
    OPT_LANGUAGE,
    OPT_FRAME,
    CNT
};

namespace Option {

// Once, when the game starts: what the player has chosen takes effect.
void Init();
// Everything as on the first start, but for the language; or what is stored, once more.
void Option_Setting(bool bFirst);

// Nothing happens for an option that doesn't exist; its value reads as -1.
void Set_Option(eOptionType option, int nValue);
int Get_OptionValue(eOptionType option);
// By a button of the window: all that is on the screen follows. A language is given by its place in the
// window's list.
void Send_ChangeOption(eOptionType option, int nValue);

int GetFrameRate(); // frames a second
int GetGraphicType();
bool GetSpecialSkill(); // the close-up of special skills
bool GetBossOpeningSkip();

// The endless dungeon's clock stands still while the window is open.
void Show(bool bShow);
bool IsShow();

// Tells the game server which alarms the player wants.
void SendOptionAlramReq();
// The same if he has changed them. The server's replace his at each login and whenever a lost line is back,
// so it has to know them before.
void TellAlarms();

}
