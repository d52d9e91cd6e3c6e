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

// Steps by quarter and bit, as they stand in the table and in the player's record. Several bits mean any of
// them.

// Whether the player has been shown a step, which is all that counts.
bool CheckTutorial(int nQuater, std::int64_t tutorial);
// Shows a step, and tells the server. False when this isn't the moment for it.
bool StartTutorial(int nQuater, std::int64_t tutorial);
// It was the last one to start.
bool IsTutorialIng(int nQuater, std::int64_t tutorial);
// Notes that steps were shown. The second is for the developer's console and tells the server whatever is
// going on.
void SendTutorial(int nQuater, std::int64_t tutorial);
void Cheat_SendTutorial(int nQuater, std::int64_t tutorial);

// The same by their names.
template <class Step> constexpr int QuarterOf = -1;
template <> inline constexpr int QuarterOf<eTutorial_0> = 0;
template <> inline constexpr int QuarterOf<eTutorial_1> = 1;
template <> inline constexpr int QuarterOf<eTutorial_2> = 2;
template <> inline constexpr int QuarterOf<eTutorial_3> = 3;
template <class Step>
concept StepOfQuarter = QuarterOf<Step>
>= 0;
constexpr std::int64_t BitOf(StepOfQuarter auto step) { return std::int64_t(1) << static_cast<int>(step); }
template <StepOfQuarter Step> constexpr std::int64_t Bits(Step first, Step last) {
    return (BitOf(last) - BitOf(first)) | BitOf(last);
}

template <StepOfQuarter Step> bool CheckTutorial(Step step) {
    return CheckTutorial(QuarterOf<Step>, BitOf(step));
}
template <StepOfQuarter Step> bool IsTutorialIng(Step step) {
    return IsTutorialIng(QuarterOf<Step>, BitOf(step));
}
// Not in a quarter that is over.
bool IsOver(int nQuater);
template <StepOfQuarter Step> bool StartTutorial(Step step) {
    return !IsOver(QuarterOf<Step>) && StartTutorial(QuarterOf<Step>, BitOf(step));
}
template <StepOfQuarter Step> bool AreDone(Step first, Step last) {
    for (int step = static_cast<int>(first); step <= static_cast<int>(last); ++step)
        if (!CheckTutorial(static_cast<Step>(step))) return false;
    return true;
}
// A step that is due when all from first to last are done and it isn't. True when it has started.
template <StepOfQuarter Step> bool StartTutorialAfter(Step first, Step last, Step next) {
    return AreDone(first, last) && !CheckTutorial(next) && StartTutorial(next);
}
// The steps that follow on those which are done.
void EnterAfterTutorial();
// What was begun with this step can't go on as it should: the rest of it counts as done.
void Tutorial_Exception(eTutorial_0 step);

// Whatever is told when its moment comes.
bool CheckTutorial(eTutorial_IgnoreQuter tutorial);
bool StartTutorial(eTutorial_IgnoreQuter tutorial);
void SendTutorial(eTutorial_IgnoreQuter tutorial);

// After the login: whoever left in the middle of something doesn't begin it again.
void Init();
// The lesson about draws gives one away. Until the player has had it, he keeps that lesson, and no later
// quarter begins.
bool HasFreeDraw();

// A touch on what is shown: the next line, the button that is meant, or the end, which does what the step
// speaks of.
bool ProcTutorial();
// The Back key while a step points at the way back, which is the same as a touch there.
void ProcReturn();
inline bool m_bLockInput = false; // no touch counts
inline bool m_bStop = false;      // somebody talks; the story's battle waits

// What somebody says at the start or the end of a stage, once on each account.
bool StartStageTutorial(std::string_view strCode);

// The story's own battle, with which a new player begins. In the end, or when he skips it, he is in the
// lobby.
inline bool m_bStoryTutorial = false;         // it goes on
inline int m_nUnitIdx = -1, m_nSkillIdx = -1; // whose skill the player is to touch, -1 for none
void TutorialStoryStart();
void GoOnWithStory(); // nobody talks any more
void EndStory();      // at once

// After a defeat at one of the first gates the result says what helps.
enum class eLoseType { Lose1_10, Lose2_10 };
inline eLoseType m_eLoseType = eLoseType::Lose1_10;
inline bool m_bLoseTutorial = false;
// Once a frame.
void TutorialStoryUpdate();

// The server's replies
void RecvTutorial(const TUTORIAL_RES_S_TO_C& recv);
void RecvTutorial_IgnoreQuater(const TUTORIAL_IGNORE_QUATER_RES_S_TO_C& recv);

}
