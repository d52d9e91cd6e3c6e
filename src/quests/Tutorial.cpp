/*
 * Keeps the player's tutorial progress in User::data as a quarter number and a set of bits, where
 * a set bit is a step already shown. SendTutorial adds bits and passes the whole record to the
 * server, and RecvTutorial merges the reply into it. Init tidies the record: a group of steps that
 * was broken off is ticked to its end, and the next quarter may begin. EnterAfterTutorial starts
 * follow-up steps by asking CheckTutorial what is done. The steps of eTutorial_IgnoreQuter have a
 * record, a request and a reply of their own, which quarters don't touch.
 */
#include "quests/Tutorial.h"

#include "battle/Stage.h"
#include "core/debug/CheatFlags.h"
#include "core/debug/CpDebug.h"
#include "net/Net.h"
#include "player/User.h"

// What the player has been shown. The server keeps the bits of one quarter: those before it are done, those
// after it are not. The story's own battle is a quarter that it never hears of.

namespace {

using namespace Tutorial;

constexpr int StoryQuarter = 2;

// Steps that belong together, and those that count as done once the first ones are.
struct Group {
    int nQuater;
    // One bit of begun in the record is enough for Init to add all of rest. The two may overlap,
    // and rest may reach back to steps before begun.
    std::int64_t begun, rest;
    bool bMayFail = false;          // see Tutorial_Exception
    std::string_view strStage = {}; // whoever has won this one is past them, too
};
using First = eTutorial_0;
using Second = eTutorial_1;
using Third = eTutorial_3;
// Bits takes in both ends: Skill_Upgrade_1 to Skill_Upgrade_5 are bits 6 to 10, so (1024 - 64) |
// 1024 = 1984.
constexpr Group groups[] = {
    {0, BitOf(First::Enter_Stage_0_0), Bits(First::Enter_Stage_0_1, First::Enter_Stage_0_3)},
    {0, BitOf(First::Skill_Upgrade_0), Bits(First::Skill_Upgrade_1, First::Skill_Upgrade_5), true},
    {0, BitOf(First::Enter_Stage_1_0), Bits(First::Enter_Stage_1_1, First::Enter_Stage_1_2)},
    {0, BitOf(First::Equip_Item_0), Bits(First::Equip_Item_1, First::Equip_Item_11), true},
    {0, BitOf(First::Gacha_Unit_0), Bits(First::Gacha_Unit_0, First::Gacha_Unit_3)},
    {0, BitOf(First::Edit_Party_0), Bits(First::Edit_Party_0, First::Edit_Party_5)},
    {0, BitOf(First::Upgrade_Unit_0), Bits(First::Upgrade_Unit_1, First::Upgrade_Unit_9), true},
    {0, BitOf(First::Extract_Essence_0), Bits(First::Extract_Essence_0, First::Extract_Essence_6), true},
    {0, BitOf(First::Quest_Reward_0), Bits(First::Quest_Reward_1, First::Quest_Reward_3)},
    {0, BitOf(First::Lose_Tutorial0), Bits(First::Lose_Tutorial0, First::Lose_Tutorial1)},
    {0, BitOf(First::Beginner_Package0), Bits(First::Beginner_Package0, First::Beginner_Package2)},
    {1, BitOf(Second::Endless_Dungeon_0), Bits(Second::Endless_Dungeon_0, Second::Endless_Dungeon_7)},
    {1, BitOf(Second::Move_World_0), Bits(Second::Move_World_0, Second::Move_World_3)},
    {1, Bits(Second::Upgrade_Item_0, Second::Upgrade_Item_6),
     Bits(Second::Stage_Clear_0, Second::Upgrade_Item_6), false, "Stage2002"},
    {1, Bits(Second::Random_Boss_0, Second::Random_Boss_6),
     Bits(Second::Stage_Clear_1, Second::Random_Boss_6)},
    {1, Bits(Second::Battle_Arena_0, Second::Battle_Arena_1),
     Bits(Second::Battle_Arena_0, Second::Battle_Arena_1)},
    {1, BitOf(Second::Wanted_Area_0), Bits(Second::Wanted_Area_0, Second::Wanted_Area_1)},
    {1, BitOf(Second::Battle_Raid_0), BitOf(Second::Battle_Raid_0)},
    {3, BitOf(Third::Tutorial_Glacemoor1), Bits(Third::Tutorial_Glacemoor1, Third::Tutorial_Glacemoor4)},
    {3, BitOf(Third::Ostmere_0), Bits(Third::Ostmere_0, Third::Ostmere_1)},
};
// For the developer log: each step is called after the group that ends with it or after it.
struct Label {
    // nLast is the highest bit of the group. Within a quarter the rows must stay in rising order,
    // because LabelOf takes the first that fits.
    int nQuater, nLast;
    std::string_view strName;
};
constexpr Label labels[] = {
    {0, 3, "1_Enter_Stage"},         {0, 4, "2_Use_Battle_Skill"}, {0, 10, "3_Skill_Upgrade"},
    {0, 13, "4_Enter_Stage"},        {0, 25, "5_Equip_Item"},      {0, 26, "6_Use_AutoButton"},
    {0, 30, "7_Gacha_Unit"},         {0, 36, "8_Edit_Party"},      {0, 46, "9_Upgrade_Unit"},
    {0, 53, "10_Extract_Essence"},   {0, 57, "11_Quest_Reward"},   {0, 59, "12_Lose_Tutorial0"},
    {0, 62, "13_Beginner_Package"},  {1, 0, "14_Promote_Grade"},   {1, 8, "15_Endless_Dungeon"},
    {1, 12, "16_Move_World"},        {1, 13, "17_Stage_Clear"},    {1, 20, "18_Upgrade_Item"},
    {1, 25, "19_Item_Make"},         {1, 26, "20_Stage_Clear"},    {1, 33, "21_Random_Boss"},
    {1, 35, "22_Battle_Arena"},      {1, 37, "23_Wanted_Area"},    {1, 38, "24_Battle_Riad"},
    {1, 39, "25_Labyrinth_Dungeon"}, {2, 62, "26_TutorialStory"},  {3, 62, "27_Tutorial_Glacemoor"},
};
std::string_view LabelOf(int nQuater, std::int64_t tutorial) {
    // The lowest bit names a mask of several steps. Without the test a mask of 0 would give 64,
    // which is past the last row of each quarter.
    int nBit = tutorial > 0 ? std::countr_zero(static_cast<std::uint64_t>(tutorial)) : 0;
    // Skill_Upgrade_2 is bit 7 of quarter 0: the rows ending at 3 and 4 are too low, the one
    // ending at 10 fits, so it is logged as "3_Skill_Upgrade".
    auto label = std::ranges::find_if(
        labels, [&](const Label& each) { return each.nQuater == nQuater && nBit <= each.nLast; });
    return label == std::end(labels) ? "" : label->strName;
}

void Mark(std::int64_t tutorial) { User::data.nTutorialInfo = User::data.nTutorialInfo | tutorial; }
// Replaces the bits where Mark adds to them. The same bit is another step in each quarter: bit 0
// is Enter_Stage_0_0 in quarter 0 and Promote_Grade in quarter 1.
void BeginQuarter(int nQuater, std::int64_t tutorial) {
    User::data.nTutorialQuater = nQuater;
    User::data.nTutorialInfo = tutorial;
}

void TellServer() {
    TUTORIAL_REQ_C_TO_S req;
    req.tutorialInfo = User::data.nTutorialInfo;
    req.nQuater = User::data.nTutorialQuater;
    Net::SendShown(req);
}

}

// The story's quarter has number 2 but isn't part of the sequence, so a player in quarter 3 can
// still be shown its steps.
bool Tutorial::IsOver(int nQuater) { return nQuater != StoryQuarter && User::data.nTutorialQuater > nQuater; }

// With the player in quarter 1, a mask of quarter 0 is done and one of quarter 3 is not, whatever
// the bits say. Bits count for the current quarter alone.
bool Tutorial::CheckTutorial(int nQuater, std::int64_t tutorial) {
    int nCurrent = User::data.nTutorialQuater;
    return Cheat::m_bTutorialSkip || nQuater < nCurrent ||
           (nQuater == nCurrent && (User::data.nTutorialInfo & tutorial) != 0);
}

void Tutorial::SendTutorial(int nQuater, std::int64_t tutorial) {
    // Must come before Mark, or the new bit would be wiped out with the old ones. A lower number
    // is a change as well, such as from the story's 2 back to 0.
    if (nQuater != User::data.nTutorialQuater) BeginQuarter(nQuater, 0);
    Mark(tutorial);
    // The step is already marked here, so it counts as shown on this side although no request goes
    // out.
    if (nQuater == StoryQuarter || m_bStoryTutorial) return;
    TellServer();
    CpDebug::Log(LabelOf(nQuater, tutorial));
    CpDebug::Log("SendTutorial");
}

void Tutorial::Cheat_SendTutorial(int nQuater, std::int64_t tutorial) {
    User::data.nTutorialQuater = nQuater;
    Mark(tutorial);
    TellServer();
    CpDebug::Log(fmt::format("Cheat Tutorial - {} : {}", nQuater, tutorial));
}

// The server may be behind: further steps have begun here since, or a new quarter, whose bits mean others.
void Tutorial::RecvTutorial(const TUTORIAL_RES_S_TO_C& recv) {
    if (recv.nQuater == User::data.nTutorialQuater) Mark(recv.nTutorialInfo);
    User::data.byTutorialClear = recv.byTutorialClear;
}

// False in each quarter after the first, since CheckTutorial then counts Gacha_Unit_3 as done.
bool Tutorial::HasFreeDraw() {
    return User::data.byGachaUnitFirst == 0 && !CheckTutorial(First::Gacha_Unit_3);
}

void Tutorial::Init() {
    int nQuater = User::data.nTutorialQuater;
    bool bFreeDraw = HasFreeDraw();
    // Has to happen before the groups are looked at: a Gacha_Unit_0 still set would tick
    // Gacha_Unit_3 too, and the player would lose the lesson with his draw.
    if (bFreeDraw)
        User::data.nTutorialInfo = User::data.nTutorialInfo & ~Bits(First::Gacha_Unit_0, First::Gacha_Unit_2);
    for (const Group& group : groups)
        if (group.nQuater == nQuater &&
            (CheckTutorial(nQuater, group.begun) || Stage::CheckStageClear(group.strStage)))
            Mark(group.rest);
    // The bits of quarter 0 are dropped here, which loses nothing, as a lower quarter counts as
    // done. nQuater keeps its value from the start, so one call moves on by one quarter at most.
    if (nQuater == 0 && !bFreeDraw && Stage::CheckContentsClear(eStageType::EndlessDungeon))
        BeginQuarter(1, Bits(Second::Endless_Dungeon_0, Second::Endless_Dungeon_7));
    // Quarter 2 is left out because it is the story's. The bit carried over is 39, well above
    // Ostmere_1 at 5, so no named step of quarter 3 is done by it.
    if (nQuater == 1 && CheckTutorial(1, BitOf(Second::Labyyinth_Dungeon_0)))
        BeginQuarter(3, BitOf(Second::Labyyinth_Dungeon_0));
}

void Tutorial::Tutorial_Exception(eTutorial_0 step) {
    // Later quarters have other lessons in these places.
    if (User::data.nTutorialQuater != QuarterOf<eTutorial_0> || !CheckTutorial(step)) return;
    // Skill_Upgrade_0, for example, adds Skill_Upgrade_1 to 5. Comparing for equality works
    // because each group with bMayFail begins with a single bit. A step of any other group changes
    // nothing.
    for (const Group& group : groups)
        if (group.bMayFail && group.begun == BitOf(step)) Mark(group.rest);
}

void Tutorial::EnterAfterTutorial() {
    using enum eTutorial_0;
    // The steps from first to last must all be done before next starts. Edit_Party_2 stands above
    // Edit_Party_1 so that a step started by the lower row can't set off the upper one in the same
    // pass.
    constexpr struct {
        eTutorial_0 first, last, next;
    } steps[] = {
        {Skill_Upgrade_0, Skill_Upgrade_0, Skill_Upgrade_1},
        {Equip_Item_0, Equip_Item_0, Equip_Item_1},
        {Edit_Party_0, Edit_Party_1, Edit_Party_2},
        {Gacha_Unit_3, Edit_Party_0, Edit_Party_1},
        {Upgrade_Unit_0, Upgrade_Unit_0, Upgrade_Unit_1},
        {Extract_Essence_0, Extract_Essence_0, Extract_Essence_1},
        {Beginner_Package0, Beginner_Package0, Beginner_Package1},
    };
    // Once quarter 0 is over, CheckTutorial answers true for next as well, so none of the rows
    // starts anything.
    for (const auto& step : steps) StartTutorialAfter(step.first, step.last, step.next);
}

// What is told whenever its moment comes

bool Tutorial::CheckTutorial(eTutorial_IgnoreQuter tutorial) {
    return Cheat::m_bTutorialSkip ||
           (User::data.nTutorial_IgnoreQuater & static_cast<std::int64_t>(tutorial)) != 0;
}

void Tutorial::SendTutorial(eTutorial_IgnoreQuter tutorial) {
    User::data.nTutorial_IgnoreQuater =
        User::data.nTutorial_IgnoreQuater | static_cast<std::int64_t>(tutorial);
    TUTORIAL_IGNORE_QUATER_REQ_C_TO_S req;
    // The request carries the whole set, not just the new bit, so the record has to be updated
    // first.
    req.tutorialInfo = User::data.nTutorial_IgnoreQuater;
    Net::SendShown(req);
    CpDebug::Log("SendTutorial Ignore");
}

void Tutorial::RecvTutorial_IgnoreQuater(const TUTORIAL_IGNORE_QUATER_RES_S_TO_C& recv) {
    User::data.nTutorial_IgnoreQuater = recv.nTutorialInfo;
    User::data.byTutorialClear = recv.byTutorialClear;
}
