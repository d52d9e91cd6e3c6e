/*
 * Lets the guild's master raise skills with guild points, or take them all back. For each wish a
 * function looks for the first obstacle and returns the key of its text; an empty key lets the
 * request go out. The levels in m_Guild change only when a reply passes through TakeSkills, which
 * also redraws the window.
 */
#include "guild/GuildSkills.h"

#include "core/Def.h"
#include "guild/Ask.h"
#include "guild/CpUI_Guild_Skill.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

// Codes without a row in the table, and skills marked as not offered, are left out. Positions
// count only those that remain.
List<Row<CSkillData>> Guild::GuildSkills() {
    constexpr auto NotOffered = eStageType(-1);
    List<Row<CSkillData>> aSkill;
    for (std::string_view strCode : Def::GUILD_SKILL_CODE)
        if (Row<CSkillData> skill = SkillTbl::GetData(strCode); skill && skill->nContents != NotOffered)
            aSkill.push_back(skill);
    return aSkill;
}

// nLevel is the level already reached. With a base of 100 and an adjustment of 50, the step from
// level 0 costs 100 and the step from level 3 costs 250.
int Guild::SkillUpCost(const CSkillData& skill, int nLevel) {
    return skill.nSkillUpGold + ToWhole<int>(skill.fSkillUpGoldAdjust * static_cast<float>(nLevel));
}

void Guild::GuildSkillOpen(bool bShow) { CpUI_Guild_Skill::Show(bShow); }

// The first thing that keeps the guild from it; empty when nothing does.
static std::string_view WhyNotRaise(const CSkillData& skill, int nLevel) {
    const GUILD_DATA& guild = Guild::m_Guild;
    if (Guild::GetGuildGrade() != eGuildGrade::eGD_Master) return "STR_MSG_GUILD31";
    if (guild.bySkillPoint == 0) return "STR_MSG_GUILD58";
    if (guild.nPoint < Guild::SkillUpCost(skill, nLevel)) return "STR_MSG_GUILD59";
    // No skill rises above the guild's own level: in a guild of level 5 a skill goes from 4 to 5,
    // but not from 5 to 6.
    return nLevel >= guild.nLv ? "STR_GUILD76" : "";
}
static std::string_view WhyNotReset() {
    const GUILD_DATA& guild = Guild::m_Guild;
    if (Guild::GetGuildGrade() != eGuildGrade::eGD_Master) return "STR_MSG_GUILD31";
    // All points that the levels have brought are still unspent, so there is nothing to take back.
    // If each level gave 3, a guild of level 4 with 12 points left would be refused.
    if (guild.bySkillPoint == Def::GUILD_SKILL_POINT * guild.nLv) return "STR_MSG_GUILD64";
    return guild.nPoint < Def::GUILD_SKILL_RESET_COST ? "STR_MSG_GUILD59" : "";
}

void Guild::SendGuild_SkillUp(int nRow) {
    // A row without a skill gives a negative number, which must not reach the list as an index.
    int nSkill = CpUI_Guild_Skill::SkillAt(nRow);
    if (nSkill < 0) return;
    Row<CSkillData> skill = GuildSkills()[nSkill];
    std::string_view strWhyNot = WhyNotRaise(*skill, m_Guild.aSkill[nSkill]);
    if (!strWhyNot.empty()) return MsgBox::Notice(KW::Get(strWhyNot));
    GUILD_SKILL_UP_REQ_C_TO_S req;
    req.szSkillCode = skill->code;
    req.nIndex = nSkill;
    req.aSkill = m_Guild.aSkill;
    SendOnceForGuild(req);
}

void Guild::SendGuild_SkillReset() {
    if (!CpUI_Guild_Skill::IsShow()) return;
    std::string_view strWhyNot = WhyNotReset();
    if (!strWhyNot.empty()) return MsgBox::Notice(KW::Get(strWhyNot));
    // Without a message box on the screen this call only asks. The request goes out on a call that
    // comes while the box is up, and the checks above have then been made anew.
    if (!MsgBox::bShow())
        return MsgBox::Open(eMsgBoxType::TwoButton,
                            Format(KW::Get("STR_MSG_GUILD57"), Def::GUILD_SKILL_RESET_COST),
                            KW::Get("STR_GUILD67"), eCmd::GD_Skill_Reset);
    SendOnceForGuild<GUILD_SKILL_RESET_REQ_C_TO_S>();
}

static void TakeSkills(int nPoint, U8 bySkillPoint, const Array<U8, 15>& aSkill) {
    Guild::m_Guild.nPoint = nPoint;
    Guild::m_Guild.bySkillPoint = bySkillPoint;
    Guild::m_Guild.aSkill = aSkill;
    CpUI_Guild_Skill::Redraw();
}
void Guild::RecvGuildSkillReset(const GUILD_SKILL_RESET_RES_S_TO_C& recv) {
    // A reset brings no levels with it, so all fifteen go back to 0.
    TakeSkills(recv.nPoint, recv.bySkillPoint, {});
}
void Guild::RecvGuildSkillUp(const GUILD_SKILL_UP_RES_S_TO_C& recv) {
    TakeSkills(recv.nPoint, recv.bySkillPoint, recv.aSkill);
}

void Cmd_GD_SkillOpen() { UIMgr::Show(eUI::GuildSkill); }
void Cmd_GD_SkillUp(int nRow) { Guild::SendGuild_SkillUp(nRow); }
void Cmd_GD_SkillReset() { Guild::SendGuild_SkillReset(); }
