#include "guild/CpUI_LobbyGuild.h"

#include "guild/Guild.h"
#include "guild/GuildSkills.h"
#include "guild/GuildWar.h"
#include "ui/commands/Commands.h"

REGISTER(CpUI_LobbyGuild)

// How far the hall can be dragged to either side, and how much of that way what stands farther off goes.
constexpr float Reach = 347, FarPart = 0.68f;

void CpUI_LobbyGuild::Show(bool bShow) {
    if (!bShow) return Hide();
    if (Open()) m_This->Update_Alarm();
}

void CpUI_LobbyGuild::OnCreated() { SetReach(Reach); }

void CpUI_LobbyGuild::OnUpdate() {
    Vec3 at = m_goDragObj->Owner().Position();
    float x = std::clamp(at.x, -Reach, Reach);
    m_Layer1->SetPosition({x, at.y, at.z});
    m_Layer2->SetPosition({x * FarPart, at.y, at.z});
}

void CpUI_LobbyGuild::Update_Alarm() {
    m_usAlarmManage->SetActive(m_bAlarmManage);
    m_usAlarmRaid->SetActive(m_bAlarmRaid);
    m_usAlarmSkill->SetActive(m_bAlarmSkill);
    m_usAlarmWar->SetActive(m_bAlarmWar);
}

// The master can raise a skill. Whether its level is below the guild's doesn't count.
static bool CanLearn() {
    const GUILD_DATA& guild = Guild::m_Guild;
    if (Guild::GetGuildGrade() != eGuildGrade::eGD_Master || guild.bySkillPoint == 0) return false;
    List<Row<CSkillData>> aSkill = Guild::GuildSkills();
    for (int i = 0; i < std::ssize(aSkill); ++i)
        if (guild.nPoint >= Guild::SkillUpCost(*aSkill[i], guild.aSkill[i])) return true;
    return false;
}

void CpUI_LobbyGuild::Check_GuildAlarm() {
    // Without a guild nothing waits.
    Shared<GUILD_MEMBER_DATA> me = Guild::GetMyGuildInfo();
    m_bAlarmManage = me && (me->byAttend == 0 || me->byContribute == 0);
    m_bAlarmRaid = me && me->byRaidCnt != 0;
    m_bAlarmWar = me && Guild::m_Guild.byWarState == int(Guild::eGuildWarState::Fight);
    m_bAlarmSkill = me && CanLearn();
    if (IsShow()) m_This->Update_Alarm();
}

void Cmd_GD_Return_Lobby() { UIMgr::Show(eUI::Guild, Guild::eUIGuild::Lobby); }
