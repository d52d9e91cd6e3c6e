/*
 * Fills and opens the window that presents one player with his parties. Show picks him from the
 * arena's shared state by the kind asked for, and UpdateUI writes him into the window's parts and
 * fits the background to the number of party rows. The commands at the end only choose the
 * arguments for Show.
 */
#include "arena/CpUI_BattleArena_UserInfo.h"

#include "arena/BattleArena.h"
#include "lobby/UserProfile.h"
#include "party/Party.h"
#include "ui/commands/Commands.h"

REGISTER(CpUI_BattleArena_UserInfo)

void CpUI_BattleArena_UserInfo::Show(bool bShow, eInfoType eType, int nValue) {
    if (!bShow) return Close(true);
    bool bEnemy = eType == eInfoType::ENEMY;
    // Checked before Open, so a wrong index opens nothing. The other kinds don't read nValue.
    if (bEnemy && (nValue < 0 || nValue >= std::ssize(BattleArena::m_aEnemy))) return;
    if (!Open()) return;
    m_This->m_goBtn->SetActive(eType == eInfoType::RANK);
    if (eType == eInfoType::RANK) {
        // All of his parties count, even those that his class doesn't show.
        const CBAUserInfo& player = BattleArena::m_BAUserInfo;
        // Rows and power go by different counts here: the rank decides how many parties are shown,
        // while the power sums up all of them.
        auto nAll = static_cast<int>(player.m_Party.m_aParty.size());
        return m_This->UpdateUI(player, BattleArena::CalcBattleArenaPartyCnt(player.nRank), nAll);
    }
    m_This->UpdateUI(bEnemy ? *BattleArena::m_aEnemy[nValue] : CpUI_Contender::Myself(),
                     BattleArena::PartyCnt, BattleArena::PartyCnt);
}

void CpUI_BattleArena_UserInfo::UpdateUI(const CBAUserInfo& player, int nParties, int nCounted) {
    constexpr float Head = 176, Rim = 24; // above the parties, and below them
    Shared<CPartyInfo::CParty> party = player.CurParty();
    m_cpWho->UpdateUI(player, party ? party->Leader() : nullptr, Party::GetPower(player.m_Party, nCounted));
    m_cpWho->m_ulRank->SetText(ToText(player.nRank, "n0")); // 0 for none, unlike before a fight
    m_cpParties->UpdateUI(player.m_Party, nParties);
    // If a scaled row were 100 high, two parties would give 200 and a background of 400. The head
    // then sits at 200, and the parties at -76, midway between 24 and -176, where the space left
    // by Head and Rim ends.
    float fRows = CpUI_PartyGrid::Pitch * m_cpParties->Owner().Scale().y * static_cast<float>(nParties);
    m_usBG->SetHeight(Head + fRows + Rim);
    m_goHead->SetPosition({0, (Head + fRows + Rim) / 2, 0});
    m_cpParties->Owner().SetPosition({0, (Rim - Head) / 2, 0});
}

void Cmd_BattleArena_Close_UserInfo() {
    CpUI_BattleArena_UserInfo::Show(false, CpUI_BattleArena_UserInfo::eInfoType::RANK, -1);
}
void Cmd_BA_Show_EnemyInfo(int nEnemyIdx) {
    CpUI_BattleArena_UserInfo::Show(true, CpUI_BattleArena_UserInfo::eInfoType::ENEMY, nEnemyIdx);
}
void Cmd_BA_Show_PlayerInfo() {
    CpUI_BattleArena_UserInfo::Show(true, CpUI_BattleArena_UserInfo::eInfoType::PLAYER, -1);
}
void Cmd_BA_Move_UserProfile() { UIMgr::Show(eUI::UserProfile, UserProfile::eType::BattleArena); }
