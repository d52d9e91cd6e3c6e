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

namespace Tutorial {

// Goes on where the player's record says.
void Init();

inline bool m_bStoryTutorial = false; // the story's own battle, which goes as it must
inline bool m_bLockInput = false;

void TutorialStoryStart();
// Once a frame: what a lost battle teaches.
void TutorialStoryUpdate();
// Tells the server which steps of which quarter the player has been shown. The second is for the developer's
// console and does so whatever is going on.
void SendTutorial(int nQuater, std::int64_t tutorial);
void Cheat_SendTutorial(int nQuater, std::int64_t tutorial);

// Whether the player has been shown a step.
bool CheckTutorial(eTutorial_0 tutorial);
void StartTutorial(eTutorial_0 tutorial);

// The server's replies
void RecvTutorial(const TUTORIAL_RES_S_TO_C& recv);
void RecvTutorial_IgnoreQuater(const TUTORIAL_IGNORE_QUATER_RES_S_TO_C& recv);

}
