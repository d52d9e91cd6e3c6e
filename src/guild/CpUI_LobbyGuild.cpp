#include "guild/CpUI_LobbyGuild.h"

#include "core/Def.h"
#include "guild/Guild.h"
#include "guild/GuildSkills.h"
#include "platform/ui/ScrollView.h"
#include "ui/commands/Commands.h"

REGISTER(CpUI_LobbyGuild)

// How far the hall can be dragged to either side, and how much of that way what stands farther off goes.
constexpr float Reach = 347, FarPart = 0.68f;

static Ref<ScrollView> HallOf(const CpUI_LobbyGuild& window) {
    return window.m_goDragObj->Owner().Get<ScrollView>();
}

void CpUI_LobbyGuild::Show(bool bShow) {
    if (!bShow) return Hide();
    if (Open()) m_This->Update_Alarm();
}

void CpUI_LobbyGuild::OnCreated() {
    // Nothing lies on the panel itself.
    Rect view = m_goDragObj->ClipArea();
    Vec2 room = Vec2(view.width, view.height) / 2.0f + Vec2(Reach, 0);
    HallOf(*this)->SetRoomAround(room, room);
}

void CpUI_LobbyGuild::OnUpdate() {
    Vec3 at = m_goDragObj->Owner().Position();
    float x = std::clamp(at.x, -Reach, Reach);
    m_Layer1->SetPosition({x, at.y, at.z});
    m_Layer2->SetPosition({x * FarPart, at.y, at.z});
}

void CpUI_LobbyGuild::OnPress(const TouchInfo& touch) { HallOf(*this)->OnPress(touch); }
void CpUI_LobbyGuild::OnDrag(const TouchInfo& touch) { HallOf(*this)->OnDrag(touch); }
void CpUI_LobbyGuild::OnRelease(const TouchInfo& touch) { HallOf(*this)->OnRelease(touch); }
void CpUI_LobbyGuild::OnWheel(float steps) { HallOf(*this)->OnWheel(steps); }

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
    for (int i = 0; i < std::ssize(Def::GUILD_SKILL_CODE); ++i) {
        Row<CSkillData> skill = SkillTbl::GetData(Def::GUILD_SKILL_CODE[i]);
        if (!skill) return false;
        if (skill->nContents != eStageType(-1) && guild.nPoint >= Guild::SkillUpCost(*skill, guild.aSkill[i]))
            return true;
    }
    return false;
}

void CpUI_LobbyGuild::Check_GuildAlarm() {
    // Without a guild nothing waits.
    Shared<GUILD_MEMBER_DATA> me = Guild::GetMyGuildInfo();
    m_bAlarmManage = me && (me->byAttend == 0 || me->byContribute == 0);
    m_bAlarmRaid = me && me->byRaidCnt != 0;
    m_bAlarmWar = me && Guild::m_Guild.byWarState == 2;
    m_bAlarmSkill = me && CanLearn();
}

void Cmd_GD_Return_Lobby() { UIMgr::Show(eUI::Guild, Guild::eUIGuild::Lobby); }
