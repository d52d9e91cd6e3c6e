/*
 * Fills a table of entries for the guild's raid and its board, both entered through the hall. The
 * two helpers return only when their window or its contents are there, so the entries can press
 * further buttons or change the data at once.
 */
#include "guild/CpUI_GuildBoard.h"
#include "guild/CpUI_Guild_Raid.h"
#include "guild/Guild.h"
#include "guild/GuildBoard.h"
#include "tour/windows/GuildHall.h"

namespace {

void OpenRaid() {
    EnterGuildHall(eCmd::GD_Request_RaidRank);
    Await(CpUI_Guild_Raid::IsShow);
}

void OpenBoard() {
    EnterGuildHall();
    Guild::m_Guild.szBoardNotice = "Saturday we wake the giant. Bring soup!";
    // Without this, contents from an earlier visit would satisfy the wait below before the new
    // ones came.
    GuildBoard::m_ContentsList.clear();
    Press(eCmd::GB_Open);
    Await([] { return !GuildBoard::m_ContentsList.empty(); });
}

}

static const Windows raidAndBoard{
    {"guild-raid", OpenRaid},
    {"guild-raid-guilds",
     [] {
         OpenRaid();
         Press(eCmd::GD_Raid_Tab, 1);
     }},
    {"guild-raid-refill",
     [] {
         OpenRaid();
         // Set after the window has opened and before the press, which thus meets a count of zero.
         Guild::GetMyGuildInfo()->byRaidCnt = 0;
         Press(eCmd::GD_Enter_Raid);
     }},
    {"guild-board", OpenBoard},
    {"guild-board-empty",
     [] {
         OpenBoard();
         GuildBoard::m_ContentsList.clear();
         // OpenBoard waits for a list with contents, so the list can be emptied only afterwards
         // and the window must be told to draw again.
         CpUI_GuildBoard::UpdateUI();
     }},
    {"guild-board-notice",
     [] {
         OpenBoard();
         Press(eCmd::GB_NoticeWriting);
     }},
    {"guild-board-delete",
     [] {
         OpenBoard();
         Press(eCmd::GB_ClickDelete, 2); // rows reach two lines beyond the view
     }},
};
