/*
 * Fills a table of entries for the guild hall and the windows reached from it. Nearly all of them
 * walk in through EnterGuildHall, which waits for the hall before anything else is pressed. Where
 * a window must show a rare state, the guild's data is changed just before the window opens, and
 * in most of these entries it is put back right after.
 */
#include "tour/windows/GuildHall.h"
#include "guild/CpUI_Guild_Manager.h"
#include "guild/CpUI_Guild_Store.h"
#include "guild/Guild.h"
#include "platform/ui/ScrollView.h"

using enum CpUI_Guild_Manager::eUIGuildManager;

// Moves the hall's content sideways by x; 347 and -347 bring its two sides into view, and 0 leaves
// it as it opened.
static void ShowHall(float x) {
    EnterGuildHall();
    CpUI_LobbyGuild::m_This->m_goDragObj->MoveContent({x, 0, 0});
}

static void OpenMembers(CpUI_Guild_Manager::eUIGuildManager tab = Manager) {
    EnterGuildHall(eCmd::GD_MGR_Open);
    // The same command with a number picks a tab, so other tabs take two presses and Manager takes
    // one.
    if (tab != Manager) Press(eCmd::GD_MGR_Open, static_cast<int>(tab));
}

static const Windows hall{
    {"guild-hall", [] { ShowHall(0); }},
    {"guild-hall-left", [] { ShowHall(347); }},
    {"guild-hall-right", [] { ShowHall(-347); }},
    {"guild-members", [] { OpenMembers(); }},
    {"guild-members-newcomer",
     [] {
         EnterGuildHall();
         // A reference, so that both the exchange and the last line write to the player's own
         // guild record.
         I32& grade = Guild::GetMyGuildInfo()->nGrade;
         I32 nOwn = std::exchange(grade, I32(eGuildGrade::eGD_NewMember));
         UIMgr::Show(eUI::GuildManager, Manager);
         grade = nOwn;
     }},
    {"guild-attendance", [] { OpenMembers(Attend); }},
    {"guild-contributions", [] { OpenMembers(Contribute); }},
    {"guild-attendance-help",
     [] {
         OpenMembers(Attend);
         Press(eCmd::GD_AttendHelp);
     }},
    {"guild-level-up",
     [] {
         EnterGuildHall();
         // The window has to open between the two changes, while the guild still has 30,000.
         I64 nExp = std::exchange(Guild::m_Guild.nExp, I64(30'000));
         UIMgr::Show(eUI::GuildManager, Manager);
         Guild::m_Guild.nExp = nExp;
     }},
    {"guild-requests",
     [] {
         OpenMembers(Ask);
         Await([] { return !Guild::m_AskList.empty(); });
     }},
    {"guild-requests-none",
     [] {
         // Emptied before the window is shown; guild-requests, by contrast, waits until this list
         // has something in it.
         Guild::m_AskList.clear();
         UIMgr::Show(eUI::GuildManager, Ask);
     }},
    {"guild-skills", [] { EnterGuildHall(eCmd::GD_Skill_Open); }},
    {"guild-skills-none",
     [] {
         EnterGuildHall();
         // Taken away only after the hall is open and given back after the press, so just the
         // skill window meets an empty set.
         auto aSkill = std::exchange(Guild::m_Guild.aSkill, {});
         Press(eCmd::GD_Skill_Open);
         Guild::m_Guild.aSkill = aSkill;
     }},
    {"guild-skills-forget",
     [] {
         EnterGuildHall(eCmd::GD_Skill_Open);
         Press(eCmd::GD_Skill_Reset);
     }},
    {"guild-store", [] { EnterGuildHall(eCmd::GD_Store_Open); }},
    {"guild-store-locked",
     [] {
         EnterGuildHall(eCmd::GD_Store_Open);
         CpUI_Guild_Store::m_This->m_CpUIList->Owner().GetAbove<ScrollView>()->MoveBy({0, 260});
     }},
    {"guild-store-ask",
     [] {
         EnterGuildHall(eCmd::GD_Store_Open);
         Press(eCmd::GD_Store_SelectSlot, 8); // rows reach two lines beyond the view
     }},
};
