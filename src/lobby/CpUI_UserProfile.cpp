/*
 * Fills the profile window from the static fields of UserProfile, which must already hold the
 * player when Show is called. Show first sets the buttons by who looks at whom, then draws the
 * names, comment, level, arena class and party. The comment and the frame around the selected hero
 * can also be redrawn alone; a full redraw takes that frame away.
 */
#include "lobby/CpUI_UserProfile.h"

#include "arena/BattleArena.h"
#include "core/Utility.h"
#include "data/KW.h"
#include "data/tables/ExpTbl.h"
#include "guild/Guild.h"
#include "lobby/UserProfile.h"
#include "player/User.h"
#include "ui/CpTweenCmd.h"
#include "ui/Figures.h"

REGISTER(CpUI_UserProfile)

using eType = UserProfile::eType;

void CpUI_UserProfile::Show(bool bShow, int nState, bool bDestroyImmediately) {
    if (!bShow) return Close(bDestroyImmediately);
    if (!Open()) return;
    m_This->ShowButtons(nState);
    m_This->UpdateUI();
}

void CpUI_UserProfile::ShowButtons(int nState) {
    bool bOwn = UserProfile::m_strUserName == ToText(User::data.chName);
    Shared<GUILD_MEMBER_DATA> me = Guild::GetMyGuildInfo();
    // Kicking and grading are offered only to a guild master who came by way of Friend and looks
    // at another member of his own guild. The test of me must stand before its grade is read, as
    // it can be null.
    bool bMaster = nState == static_cast<int>(eType::Friend) && !bOwn && me &&
                   me->nGrade == static_cast<int>(eGuildGrade::eGD_Master) &&
                   Guild::IsMyGuild(UserProfile::m_strUserName);
    m_goBtnKick->SetActive(bMaster);
    m_goBtnGrade->SetActive(bMaster);
    m_btnComment->SetActive(bOwn);
    m_btnNote->SetActive(!bOwn);
}

void CpUI_UserProfile::UpdateUI() {
    // Players write in their own languages.
    Utility::SetTextWithFont(m_UserName, UserProfile::m_strUserName, false);
    UpdateUI_Comment();
    const std::string& strGuild = UserProfile::m_strGuildName;
    Utility::SetTextWithFont(m_GuildName, strGuild.empty() ? KW::Get("STR_PROFILE_NOGUILD") : strGuild);
    ShowLevel();
    CpTweenCmd::Texture(m_utRankIcon, "UITexture_Icon_Rank",
                        BattleArena::GetArenaClassSpriteName(UserProfile::m_eUserClass));
    m_ulRankName->SetText(BattleArena::GetArenaClassString(UserProfile::m_eUserClass));
    ShowParty();
}

void CpUI_UserProfile::UpdateUI_Comment() {
    Utility::SetTextWithFont(m_UserComment, UserProfile::m_strUserComment, false);
}

// At the last level the gauge stays as it is.
void CpUI_UserProfile::ShowLevel() {
    m_UserLv->SetText(AtLevel(UserProfile::m_byUserLv));
    Row<CUserExpData> next = UserExpTbl::GetData(UserProfile::m_byUserLv + 1);
    if (!next) return;
    float fShare = next->ShareOfWay(UserProfile::m_nUserExp);
    m_UserExpGage->SetFillAmount(fShare);
    m_UserExpRate->SetText(fmt::format("{}%", ToWhole<int>(fShare * 100)));
}

void CpUI_UserProfile::ShowParty() {
    int nPower = 0;
    for (int i = 0; i < std::ssize(m_aUnitIcon); ++i) {
        // Icons and heroes share their index. An empty place still holds an object, which is just
        // not valid; its icon is hidden and adds no power.
        const Own<CUnitInfo>& unit = UserProfile::m_aUnitInfo[i];
        m_aUnitIcon[i]->SetActive(unit->IsValid());
        if (!unit->IsValid()) continue;
        m_aUnitIcon[i]->UpdateUI(unit, true, true, true);
        nPower += CUnitInfo::Calc_Power(*unit);
    }
    m_ulPartyPower->SetText(ToText(nPower, "n0"));
    UpdateUI_SelectUnit(false);
    PutAtHero(m_LeaderMark, UserProfile::m_nLeaderIdx);
}

// m_nCurSelectIdx must be set before this is called with true, as the place is read from there.
void CpUI_UserProfile::UpdateUI_SelectUnit(bool bShow) {
    if (bShow)
        PutAtHero(m_SelectUnit, UserProfile::m_nCurSelectIdx);
    else
        m_SelectUnit->SetActive(false);
}

void CpUI_UserProfile::PutAtHero(const Ref<Object>& mark, int nIdx) const {
    // Nobody is no index into m_aUnitIcon, so it hides the mark and must not reach the lookup
    // below.
    mark->SetActive(nIdx != UserProfile::Nobody);
    if (nIdx != UserProfile::Nobody) mark->SetPosition(m_aUnitIcon[nIdx]->Owner().Position());
}
