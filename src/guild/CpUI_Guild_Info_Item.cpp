/*
 * Fills a row with a guild member's face, level, name and rank mark, and keeps the name for the
 * request to visit him.
 */
#include "guild/CpUI_Guild_Info_Item.h"

#include "core/Utility.h"
#include "lobby/UserProfile.h"
#include "player/User.h"
#include "ui/Figures.h"

REGISTER(CpUI_Guild_Info_Item)

bool CpUI_Guild_Info_Item::ShowMark(const Ref<Sprite>& mark, int nGrade) {
    constexpr std::string_view marks[] = {"Img_guildM", "Img_guildM2"}; // by eGuildGrade
    // Grades 0 and 1 have a picture; -1 or 2 hides the mark and never reaches the array.
    bool bMarked = nGrade >= 0 && nGrade < std::ssize(marks);
    mark->SetActive(bMarked);
    if (bMarked) mark->SetPicture(marks[nGrade]);
    return bMarked;
}

void CpUI_Guild_Info_Item::UpdateUI(const GUILD_MEMBER_DATA& member) {
    constexpr float Name = -266, BehindMark = -228;

    m_strName = ToText(member.szName);
    Utility::SetTextWithFont(m_ulName, m_strName, false);
    m_ulName->SetTint(Color::FromHex(m_strName == User::GameID ? 0xF6C865 : 0xFFFFFF));
    m_ulLv->SetText(AtLevel(member.byLv));
    // The name moves from -266 to -228 to make room for a mark.
    m_ulName->Owner().SetX(ShowMark(m_usGrade, member.nGrade) ? BehindMark : Name);

    auto leader = Shared<CUnitInfo>::Make();
    if (leader->UpdateData(member.leaderUnitData, false)) m_Icon->UpdateUI(leader, true, true, true);
}

void CpUI_Guild_Info_Item::SendRequestShowUserInfo() { UserProfile::SendVisitUserReq(m_strName); }
