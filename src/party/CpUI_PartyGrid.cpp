/*
 * Shows players and their parties before or around a match. CpUI_BothSides describes the player in
 * the same CBAUserInfo as his opponent, so one loop fills both sides: the contender with leader
 * and power, the grid with the parties. The grid hands each party to a row, and the row hands each
 * hero to an icon. Rows and icons are used again for other data, so they are switched off where
 * the new data has nobody for them.
 */
#include "party/CpUI_PartyGrid.h"

#include "arena/BattleArena.h"
#include "core/Utility.h"
#include "party/Party.h"
#include "player/User.h"
#include "ui/CpTweenCmd.h"
#include "ui/Figures.h"
#include "world/RankingRows.h"

REGISTER(CpUI_PartyRow)
REGISTER(CpUI_PartyGrid)
REGISTER(CpUI_Contender)
REGISTER(CpUI_BothSides)

void CpUI_PartyRow::UpdateUI(const CPartyInfo::CParty& party) {
    // Hidden first, because only a leader who is really there brings the mark back.
    m_goLeader->SetActive(false);
    for (int i = 0; i < std::ssize(m_cpUnit); ++i) {
        Shared<CUnitInfo> unit = party.m_aMember[i]->unit();
        bool bThere = unit && unit->IsValid();
        m_cpUnit[i]->SetActive(bThere);
        if (!bThere) continue;
        m_cpUnit[i]->UpdateUI(unit, true, true, true);
        if (!party.m_aMember[i]->bLeader) continue;
        m_goLeader->SetPosition(m_cpUnit[i]->Owner().Position());
        m_goLeader->SetActive(true);
    }
}

void CpUI_PartyGrid::UpdateUI(const CPartyInfo& parties, int nParties) {
    for (int i = 0; i < std::ssize(m_cpParty); ++i) {
        m_cpParty[i]->SetActive(i < nParties);
        if (i >= nParties) continue;
        // Centres the rows around 0. Three parties lie at 104, 0 and -104, two at 52 and -52.
        m_cpParty[i]->Owner().SetPosition({0, Pitch * (static_cast<float>(nParties - 1) / 2 - i), 0});
        m_cpParty[i]->UpdateUI(*parties.m_aParty[i]);
    }
}

void CpUI_Contender::UpdateUI(const CBAUserInfo& player, const Shared<CUnitInfo>& leader, int nPower) {
    bool bLed = leader && leader->IsValid();
    m_cpLeader->SetActive(bLed);
    if (bLed) m_cpLeader->UpdateUI(leader, true, true, true);
    Utility::SetTextWithFont(m_ulName, fmt::format("{} {}", AtLevel(player.nLv), player.strName));
    m_ulPower->SetText(ToText(nPower, "n0"));
    if (m_ulRank) m_ulRank->SetText(ToPlace(player.nRank));
    if (m_utClass)
        CpTweenCmd::Texture(m_utClass, "UITexture_Icon_Rank",
                            BattleArena::GetArenaClassSpriteName(BattleArena::GetArenaClass(player.nRank)));
}

CBAUserInfo CpUI_Contender::Myself() {
    CBAUserInfo player;
    player.nLv = User::data.byLevel;
    player.strName = ToText(User::data.chName);
    player.nRank = User::BattleArenaData.nRanking;
    player.m_Party.Copy(User::aParty[eParty::BattleArena]);
    return player;
}

void CpUI_BothSides::UpdateUI(const CBAUserInfo& enemy, int nParties) {
    constexpr float Height = 384; // for all parties
    CpTweenCmd::Texture(m_utVersus, "UITexture_Icon_Etc", "Img_VS_06");
    const CBAUserInfo players[] = {CpUI_Contender::Myself(), enemy};
    for (int i = 0; i < std::ssize(players); ++i) {
        const CPartyInfo& parties = players[i].m_Party;
        m_cpWho[i]->UpdateUI(players[i], parties.m_aParty[0]->Leader(), Party::GetPower(parties, nParties));
        m_cpParties[i]->UpdateUI(parties, nParties);
        // Five parties get 76.8 each, a scale of about 0.74. Four would get 96 and thus 0.92, so
        // from there down the limit of 0.9 holds.
        float fRow = Height / static_cast<float>(nParties);
        m_cpParties[i]->Owner().SetScale(std::min(0.9f, fRow / CpUI_PartyGrid::Pitch));
    }
}
