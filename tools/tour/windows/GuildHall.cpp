#include "guild/CpUI_Guild_Manager.h"
#include "guild/CpUI_Guild_Store.h"
#include "guild/CpUI_LobbyGuild.h"
#include "guild/Guild.h"
#include "platform/ui/ScrollView.h"
#include "tour/Playing.h"
#include "tour/Windows.h"

using enum CpUI_Guild_Manager::eUIGuildManager;

static void ShowHall(float x) {
    UIMgr::Show(eUI::Guild, Guild::eUIGuild::Lobby);
    if (!CpUI_LobbyGuild::m_This) return;
    const Ref<Panel>& hall = CpUI_LobbyGuild::m_This->m_goDragObj;
    hall->MoveContent({x, 0, 0});
}

static const Windows hall{
    {"guild-hall", [] { ShowHall(0); }},
    {"guild-hall-left", [] { ShowHall(347); }},
    {"guild-hall-right", [] { ShowHall(-347); }},
    {"guild-members", [] { UIMgr::Show(eUI::GuildManager, Manager); }},
    {"guild-members-newcomer",
     [] {
         I32& grade = Guild::GetMyGuildInfo()->nGrade;
         I32 nOwn = std::exchange(grade, I32(eGuildGrade::eGD_NewMember));
         UIMgr::Show(eUI::GuildManager, Manager);
         grade = nOwn;
     }},
    {"guild-contributions-gems",
     [] {
         UIMgr::Show(eUI::GuildManager, Contribute);
         Press(eCmd::GD_Contribute, 2);
     }},
    {"guild-attendance", [] { UIMgr::Show(eUI::GuildManager, Attend); }},
    {"guild-contributions", [] { UIMgr::Show(eUI::GuildManager, Contribute); }},
    {"guild-attendance-help",
     [] {
         UIMgr::Show(eUI::GuildManager, Attend);
         Press(eCmd::GD_AttendHelp);
     }},
    {"guild-level-up",
     [] {
         I64 nExp = std::exchange(Guild::m_Guild.nExp, I64(30'000));
         UIMgr::Show(eUI::GuildManager, Manager);
         Guild::m_Guild.nExp = nExp;
     }},
    {"guild-requests",
     [] {
         UIMgr::Show(eUI::GuildManager, Manager);
         Press(eCmd::GD_MGR_Open, static_cast<int>(Ask));
         Playing::AdvanceUntil([] { return !Guild::m_AskList.empty(); });
     }},
    {"guild-requests-none",
     [] {
         Guild::m_AskList.clear();
         UIMgr::Show(eUI::GuildManager, Ask);
     }},
    {"guild-skills", [] { Press(eCmd::GD_Skill_Open); }},
    {"guild-skills-none",
     [] {
         auto aSkill = Guild::m_Guild.aSkill;
         Guild::m_Guild.aSkill = {};
         Press(eCmd::GD_Skill_Open);
         Guild::m_Guild.aSkill = aSkill;
     }},
    {"guild-skills-forget",
     [] {
         Press(eCmd::GD_Skill_Open);
         Press(eCmd::GD_Skill_Reset);
     }},
    {"guild-store", [] { Press(eCmd::GD_Store_Open); }},
    {"guild-store-locked",
     [] {
         Press(eCmd::GD_Store_Open);
         CpUI_Guild_Store::m_This->m_CpUIList->Owner().GetAbove<ScrollView>()->MoveBy({0, 260});
     }},
    {"guild-store-ask",
     [] {
         Press(eCmd::GD_Store_Open);
         Press(eCmd::GD_Store_SelectSlot, 8); // rows reach two lines beyond the view
     }},
};
