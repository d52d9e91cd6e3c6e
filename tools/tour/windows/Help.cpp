/*
 * Fills a table of entries that open a window and then press its help button by way of AskAbout.
 * The window has to be open first, because the button belongs to it. Windows that a screen number
 * can open go through AskAt; those that need a board, a button or a walk through the guild hall
 * have steps of their own.
 */
#include "tour/windows/Help.h"
#include "inventory/InvenItem.h"
#include "quests/CpUI_Attendance.h"
#include "tour/windows/Bag.h"
#include "tour/windows/GuildHall.h"
#include "world/CpUI_BattleInfo.h"

// What the windows say of themselves, each by its own button.

using eTopic = CpUI_HelpMsgBox::eHelpMsgState;

// The choices are template arguments, so each use is a plain function without parameters, as the
// table needs. State is the page of the screen, 0 unless given.
template <eTopic Topic, eUI Screen, int State = 0> static void AskAt() {
    UIMgr::Show(Screen, State);
    AskAbout(Topic);
}
// The visit boards share one window and differ by a number, so they are opened by its own Show and
// not through UIMgr.
template <eTopic Topic, eAttendanceType Board> static void AskAtBoard() {
    CpUI_Attendance::Show(true, static_cast<int>(Board));
    AskAbout(Topic);
}
static void AskAtArena() {
    Press(eCmd::ToBattleArena);
    AskAbout(eTopic::BattleArena);
}

static const Windows help{
    {"help-endless", AskAt<eTopic::Endless, eUI::EndlessDungeon>},
    {"help-defence", AskAt<eTopic::DefenseDungeon, eUI::DefenseDungeon>},
    {"help-labyrinth", AskAt<eTopic::Labyrinth, eUI::Labyrinth>},
    {"help-hall", AskAt<eTopic::HallOfHeroes, eUI::BattleRecord>},
    {"help-raid", AskAt<eTopic::Raid, eUI::BattleInfo>},
    {"help-raid-real-time", AskAt<eTopic::Raid, eUI::BattleInfo,
                                  static_cast<int>(CpUI_BattleInfo::eUIState::Real_Raid_Rank_Friend)>},
    {"help-raid-levels", AskAt<eTopic::RealTimeRaid_StageSelect, eUI::RealTimeRaid>},
    {"help-visits", AskAtBoard<eTopic::Attendance, eAttendanceType::eAT_NORMAL>},
    {"help-visits-newcomers", AskAtBoard<eTopic::NewAttendance, eAttendanceType::eAT_NEW>},
    {"help-visits-returners", AskAtBoard<eTopic::ComeBackAttendance, eAttendanceType::eAT_COMEBACK>},
    {"help-visits-event", AskAtBoard<eTopic::EventAttendance, eAttendanceType::eAT_EVENT>},
    {"help-missions", AskAt<eTopic::Mission, eUI::Missioin>},
    {"help-soul-scrolls",
     [] {
         Press(eCmd::SS_OpenSoulScroll);
         AskAbout(eTopic::SoulScroll);
     }},
    {"help-soul-stones",
     [] {
         Bag::Open(InvenItem::eUISubState::SoulStone);
         // The help asked for next is that of the mixing menu, so the menu must be opened over the
         // bag first.
         Press(eCmd::II_ShowMixMenu);
         AskAbout(eTopic::SoulStoneMix);
     }},
    {"help-guild",
     [] {
         EnterGuildHall(eCmd::GD_MGR_Open);
         AskAbout(eTopic::GuildManager);
     }},
    {"help-guild-board",
     [] {
         EnterGuildHall(eCmd::GB_Open);
         AskAbout(eTopic::GuildBoard);
     }},
    {"help-arena", AskAtArena},
    {"help-arena-classes",
     [] {
         AskAtArena();
         // Turns a page inside the help that AskAtArena has just opened; without that call there
         // would be no tabs to press.
         Press(eCmd::BA_Help_Tab, 1);
     }},
    {"help-arena-seasons",
     [] {
         AskAtArena();
         Press(eCmd::BA_Help_Tab, 3);
     }},
};
