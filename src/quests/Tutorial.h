#pragma once

#include "net/protocol/User.h"

// Leads a new player through the game.

// The steps of the first quarter, in their order. The player's record has a bit for each.
enum class eTutorial_0 {
    Enter_Stage_0_0,
    Enter_Stage_0_1,
    Enter_Stage_0_2,
    Enter_Stage_0_3,
    Use_Battle_Skill,
    Skill_Upgrade_0,
    Skill_Upgrade_1,
    Skill_Upgrade_2,
    Skill_Upgrade_3,
    Skill_Upgrade_4,
    Skill_Upgrade_5,
    Enter_Stage_1_0,
    Enter_Stage_1_1,
    Enter_Stage_1_2,
    Equip_Item_0,
    Equip_Item_1,
    Equip_Item_2,
    Equip_Item_3,
    Equip_Item_4,
    Equip_Item_5,
    Equip_Item_6,
    Equip_Item_7,
    Equip_Item_8,
    Equip_Item_9,
    Equip_Item_10,
    Equip_Item_11,
    Use_AutoButton,
    Gacha_Unit_0,
    Gacha_Unit_1,
    Gacha_Unit_2,
    Gacha_Unit_3,
    Edit_Party_0,
    Edit_Party_1,
    Edit_Party_2,
    Edit_Party_3,
    Edit_Party_4,
    Edit_Party_5,
    Upgrade_Unit_0,
    Upgrade_Unit_1,
    Upgrade_Unit_2,
    Upgrade_Unit_3,
    Upgrade_Unit_4,
    Upgrade_Unit_5,
    Upgrade_Unit_6,
    Upgrade_Unit_7,
    Upgrade_Unit_8,
    Upgrade_Unit_9,
    Extract_Essence_0,
    Extract_Essence_1,
    Extract_Essence_2,
    Extract_Essence_3,
    Extract_Essence_4,
    Extract_Essence_5,
    Extract_Essence_6,
    Quest_Reward_0,
    Quest_Reward_1,
    Quest_Reward_2,
    Quest_Reward_3,
    Lose_Tutorial0,
    Lose_Tutorial1,
    Beginner_Package0,
    Beginner_Package1,
    Beginner_Package2,
    CNT
};

// Of the second quarter. Five more steps, about making items, have no names.
enum class eTutorial_1 {
    Promote_Grade,
    Endless_Dungeon_0,
    Endless_Dungeon_1,
    Endless_Dungeon_2,
    Endless_Dungeon_3,
    Endless_Dungeon_4,
    Endless_Dungeon_5,
    Endless_Dungeon_6,
    Endless_Dungeon_7,
    Move_World_0,
    Move_World_1,
    Move_World_2,
    Move_World_3,
    Stage_Clear_0,
    Upgrade_Item_0,
    Upgrade_Item_1,
    Upgrade_Item_2,
    Upgrade_Item_3,
    Upgrade_Item_4,
    Upgrade_Item_5,
    Upgrade_Item_6,
    Stage_Clear_1 = 26,
    Random_Boss_0,
    Random_Boss_1,
    Random_Boss_2,
    Random_Boss_3,
    Random_Boss_4,
    Random_Boss_5,
    Random_Boss_6,
    Battle_Arena_0,
    Battle_Arena_1,
    Wanted_Area_0,
    Wanted_Area_1,
    Battle_Raid_0,
    Labyyinth_Dungeon_0,
    CNT
};
// Of the story's own battle.
enum class eTutorial_2 {
    TutorialStory_1,
    TutorialStory_2,
    TutorialStory_3,
    TutorialStory_4,
    TutorialStory_5,
    TutorialStory_6,
    TutorialStory_7,
    TutorialStory_8,
    TutorialStory_9,
    TutorialStory_10,
    TutorialStory_11,
    TutorialStory_12,
    TutorialStory_13,
    TutorialStory_14,
    TutorialStory_15,
    CNT
};
// About the way across the sea and to the last area.
enum class eTutorial_3 {
    Tutorial_Glacemoor1,
    Tutorial_Glacemoor2,
    Tutorial_Glacemoor3,
    Tutorial_Glacemoor4,
    Ostmere_0,
    Ostmere_1,
    CNT
};

// Told whenever their moment comes: the values are the bits of the player's record.
enum class eTutorial_IgnoreQuter { None, Defence_Dungeon_0 };

namespace Tutorial {

// Goes on where the player's record says.
void Init();

inline bool m_bStoryTutorial = false; // the story's own battle, which goes as it must
inline bool m_bLockInput = false;
inline bool m_bStop = false;                  // it holds the battle
inline int m_nUnitIdx = -1, m_nSkillIdx = -1; // whose skill the player is to touch there, -1 for none

// After a defeat at one of the first gates the result says what helps.
enum class eLoseType { Lose1_10, Lose2_10 };
inline eLoseType m_eLoseType = eLoseType::Lose1_10;
inline bool m_bLoseTutorial = false;

void TutorialStoryStart();
// Once a frame: what a lost battle teaches.
void TutorialStoryUpdate();
// Tells the server which steps of which quarter the player has been shown. The second is for the developer's
// console and does so whatever is going on.
void SendTutorial(int nQuater, std::int64_t tutorial);
void Cheat_SendTutorial(int nQuater, std::int64_t tutorial);
void SendTutorial(eTutorial_IgnoreQuter tutorial);

// Whether the player has been shown a step.
bool CheckTutorial(eTutorial_0 tutorial);
bool CheckTutorial(eTutorial_1 tutorial);
bool CheckTutorial(eTutorial_2 tutorial);
bool CheckTutorial(eTutorial_3 tutorial);
bool CheckTutorial(eTutorial_IgnoreQuter tutorial);
bool IsTutorialIng(eTutorial_0 tutorial); // it is going on
// False when this isn't the moment for the step.
bool StartTutorial(eTutorial_0 tutorial);
bool StartTutorial(eTutorial_1 tutorial);
bool StartTutorial(eTutorial_2 tutorial);
bool StartTutorial(eTutorial_3 tutorial);
// A step that is due when all from first to last are done and it isn't. True when it has started.
template <class Step> bool StartTutorialAfter(Step first, Step last, Step next) {
    for (int step = static_cast<int>(first); step <= static_cast<int>(last); ++step)
        if (!CheckTutorial(static_cast<Step>(step))) return false;
    return !CheckTutorial(next) && StartTutorial(next);
}
// What somebody says at the start or the end of a stage, once on each account.
void StartStageTutorial(std::string_view strCode);

// The steps that follow on those which are done.
void EnterAfterTutorial();
// Once for each player: the endless dungeon opens in the lobby.
void Check_EventAfterTutorial();
void GlacemoorTutorial(int nStep);

void ProcTutorial(); // a touch: the next line, or what the step leads to
void Skip();         // the story's own battle, after a question

// The server's replies
void RecvTutorial(const TUTORIAL_RES_S_TO_C& recv);
void RecvTutorial_IgnoreQuater(const TUTORIAL_IGNORE_QUATER_RES_S_TO_C& recv);

}
