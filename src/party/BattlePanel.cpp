/*
 * Draws the side of the party window that describes the coming battle. A constant table maps the
 * window's state to a kind of panel and an optional picture; UpdateUI_EnterBattle turns the parts
 * on or off by that and then calls the one method that fills the chosen panel. TrialPartyCheck
 * stands apart from the table and marks the heroes in the party whom the tower refuses.
 */
#include "party/CpUI_Party.h"

#include "battle/Stage.h"
#include "battle/hud/CpUI_Battle_ED_Party.h"
#include "core/Utility.h"
#include "data/KW.h"
#include "guild/GuildRaid.h"
#include "modes/DefenseDungeon.h"
#include "modes/TrialTower.h"
#include "party/EditParty.h"
#include "player/User.h"
#include "ui/CpTweenCmd.h"

// The battle that the party is about to go into, where nobody comes along.

namespace {

using eState = CpUI_Party::eState;
constexpr std::string_view Pictures = "UITexture_Etc";

enum class ePanel { Picture, Text, Parties, Week, Defense };
// An empty picture hides the background, so a row may leave it out.
struct PANEL {
    eState state;
    ePanel panel;
    std::string_view strPicture = "";
};
constexpr PANEL Panels[] = {
    {eState::EnterBattleArena_Atk, ePanel::Picture, "Img_BArena_Start"},
    {eState::EnterRaid, ePanel::Parties},
    {eState::EnterTrialTower, ePanel::Text, "Img_Trial_Start"},
    {eState::EnterEndlessDungeon, ePanel::Parties},
    {eState::EnterHallOfHeroes, ePanel::Picture, "Img_Hero_Start"},
    {eState::EnterGuildRaid, ePanel::Week},
    {eState::EnterDefenseDungeon, ePanel::Defense},
    {eState::EnterRealTimeRaid, ePanel::Picture, "Img_Raid_Start"},
};

}

void CpUI_Party::UpdateUI_EnterBattle() {
    auto panel = std::ranges::find(Panels, UIState, &PANEL::state);
    // A state without a row leaves the parts as they are, so it must not count on them being
    // hidden.
    if (panel == std::end(Panels)) return;
    auto [state, kind, strPicture] = *panel;
    m_EnterBattleBg->SetActive(!strPicture.empty());
    // Only the tower has a condition to show. If its text is empty, the frame around it goes too.
    std::string strCondition = kind == ePanel::Text ? TrialTower::TrialConditionString() : "";
    Utility::SetTextWithFont(m_EnterBattleMsg, strCondition);
    m_EnterBattleUs->SetActive(!strCondition.empty());
    m_goEndlessDungeonPartyInfo->SetActive(kind == ePanel::Parties);
    m_goGuildRaidBtn->SetActive(kind == ePanel::Week);
    m_goDefenseDungeon->SetActive(kind == ePanel::Defense);
    m_udDefenseSkill->SetActive(kind == ePanel::Defense);

    if (!strPicture.empty()) CpTweenCmd::Texture(m_EnterBattleBg, Pictures, strPicture);
    if (kind == ePanel::Parties) UpdateUI_EDParty();
    if (kind == ePanel::Week) UpdateUI_GuildRaid();
    if (kind == ePanel::Defense) UpdateUI_Skill();
}

void CpUI_Party::UpdateUI_EDParty() {
    // The names of the parties begin at text 03, so party 0 gets STR_MSG_UNITINVEN_03 and party 2
    // gets 05.
    constexpr int FirstName = 3;
    for (int i = 0; i < std::ssize(m_aEDParty); ++i)
        m_aEDParty[i]->UpdateUI(*Party::m_TempParty.m_aParty[i],
                                KW::Get(fmt::format("STR_MSG_UNITINVEN_{:02}", i + FirstName)));
}

// A boss for each of the server's days; those of other days sleep.
void CpUI_Party::UpdateUI_GuildRaid() {
    constexpr int Days = 7;
    int nToday = static_cast<int>(Guild::m_eToday);
    for (int nDay = 0; nDay < Days; ++nDay) {
        bool bToday = nDay == nToday;
        // Days count from Sunday as 0, pictures from Monday, and the dimmed set follows 7 later.
        // Day 1 is picture 0 when it is today and 7 when not; day 0 is 6 or 13.
        int nPicture = (nDay + Days - 1) % Days + (bToday ? 0 : Days); // Monday's is the first
        CpTweenCmd::Texture(m_utGuildRaidDay[nDay], Pictures, fmt::format("Img_guildraid_{:02}", nPicture));
        // Texts 07 to 13 name the days, while 00 to 06, used below, are the notices for today.
        m_ulGuildRaidDay[nDay]->SetText(KW::Get(fmt::format("STR_GUILDRAIDINFO{:02}", Days + nDay)));
        m_ulGuildRaidDay[nDay]->SetTint(Color::FromHex(bToday ? 0xFFFFFF : 0x737A85));
        m_usGuildRaidLock[nDay]->SetActive(!bToday);
    }
    // Should the day be unknown, all seven stay locked, and the return below keeps nToday from
    // being used as an index.
    bool bKnown = nToday >= 0 && nToday < Days;
    m_usGuildRaidToday->SetActive(bKnown);
    m_ulGuildRaidNotice->SetActive(bKnown);
    if (!bKnown) return;
    m_usGuildRaidToday->Owner().SetWorldPosition(m_utGuildRaidDay[nToday]->Owner().WorldPosition());
    Utility::SetTextWithFont(m_ulGuildRaidNotice, KW::Get(fmt::format("STR_GUILDRAIDINFO{:02}", nToday)));
}

void CpUI_Party::TrialPartyCheck() {
    bool bTower = Purpose == eState::EnterTrialTower;
    Shared<CPartyInfo::CParty> party = Party::m_TempParty.CurParty();
    for (int i = 0; i < std::ssize(m_aSlotForbid); ++i) {
        Shared<CUnitInfo> hero = party ? party->m_aMember[i]->unit() : nullptr;
        // An empty place gets no mark, and outside the tower each mark is switched off, so none is
        // left over from an earlier visit.
        m_aSlotForbid[i]->SetActive(bTower && hero && hero->IsValid() &&
                                    !TrialTower::TrialEnterCheck(hero->data.Serial));
    }
}
