#include "guild/CpUI_Guild_Info_Item.h"

#include "core/Utility.h"
#include "lobby/UserProfile.h"

REGISTER(CpUI_Guild_Info_Item)

void CpUI_Guild_Info_Item::UpdateUI(const GUILD_MEMBER_DATA& member) {
    constexpr std::string_view marks[] = {"Img_guildM", "Img_guildM2"}; // by eGuildGrade
    constexpr float Name = -266, BehindMark = -228;

    m_strName = ToText(member.szName);
    Utility::SetTextWithFont(m_ulName, m_strName, false);
    m_ulLv->SetText(fmt::format("Lv.{}", member.byLv));
    bool bMarked = member.nGrade >= 0 && member.nGrade < std::ssize(marks);
    m_usGrade->SetActive(bMarked);
    if (bMarked) m_usGrade->SetPicture(marks[member.nGrade]);
    m_ulName->Owner().SetX(bMarked ? BehindMark : Name);

    auto leader = Shared<CUnitInfo>::Make();
    if (leader->UpdateData(member.leaderUnitData, false)) m_Icon->UpdateUI(leader, true, true, true);
}

void CpUI_Guild_Info_Item::SendRequestShowUserInfo() { UserProfile::SendVisitUserReq(m_strName); }
