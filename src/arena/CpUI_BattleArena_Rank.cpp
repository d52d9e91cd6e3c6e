/*
 * Shows either today's ranking or the winners of the seasons in the same rows. Show remembers
 * which one it is, ShowList fills the rows through the matching Fill, and NameAt later finds the
 * player behind a row in that same list.
 */
#include "arena/CpUI_BattleArena_Rank.h"

#include "arena/BattleArena.h"
#include "core/Utility.h"
#include "data/KW.h"
#include "ui/commands/CpCmd.h"

REGISTER(CpUI_BattleArena_Rank)

namespace {

void Fill(CpUI_BattleInfo_Rank_Item& row, const BATTLE_ARENA_RANK_LIST_DATA& player) {
    row.ShowPlayer(player.szUserName, player.nLv, player.nRank,
                   {.wIdx = U16(player.nUnitIdx), .byLevel = U8(player.nUnitLv)});
}

void Fill(CpUI_BattleInfo_Rank_Item& row, const BATTLE_ARENA_SEASON_RANK_LIST_DATA& winner) {
    row.ShowPlayer(winner.szUserName, winner.nLv, 0,
                   {.wIdx = U16(winner.nUnitIdx), .byLevel = U8(winner.nUnitLv)});
    // Must follow ShowPlayer: a winner is passed with rank 0, and the season takes that place,
    // such as the season word and 3.
    Utility::SetTextWithFont(row.m_UserRank, fmt::format("{}{}", KW::Get("STR_SEASON"), winner.nSeason));
}

template <class Players> std::string NameOf(int nListIdx, const Players& players) {
    auto* player = EntryOf(CpUI_BattleArena_Rank::m_This->m_ulRankList, nListIdx, players);
    return player ? ToText(player->szUserName) : "";
}

}

void CpUI_BattleArena_Rank::Show(bool bShow, eUIState uiState) {
    if (!bShow) return Close(true);
    if (!Open()) return;
    // NameAt chooses its list by this, so it has to agree with what is shown.
    m_This->m_eUIState = uiState;
    if (uiState == eUIState::Rank) m_This->ShowList("STR_BA_RANK", BattleArena::m_aRankData);
    if (uiState == eUIState::SeasonRank)
        m_This->ShowList("STR_BA_SEASONRANK00", BattleArena::m_aSeasonRankData);
}

void CpUI_BattleArena_Rank::OnCreated() {
    // The command carries the row's number, not the player's; NameAt turns it into an entry of the
    // list.
    for (int i = 0; i < std::ssize(m_cpRankInfo); ++i) m_cpRankInfo[i]->m_CmdVisit->Value[0] = i;
}

template <class Players>
void CpUI_BattleArena_Rank::ShowList(std::string_view strTitle, const Players& players) {
    Utility::SetTextWithFont(m_ulTitle, KW::Get(strTitle));
    m_ulEmpty->SetActive(players.empty());
    // The list calls this again later, so players must be something lasting like BattleArena's own
    // lists, never a temporary.
    m_ulRankList->onUpdateList = [&](int nListIdx, int nDataIdx) {
        if (auto* player = EntryFor(m_cpRankInfo[nListIdx], players, nDataIdx))
            Fill(*m_cpRankInfo[nListIdx], *player);
    };
    m_ulRankList->ShowFromStart(static_cast<int>(players.size()));
}

std::string CpUI_BattleArena_Rank::NameAt(int nListIdx) {
    if (!m_This) return "";
    return m_This->m_eUIState == eUIState::SeasonRank ? NameOf(nListIdx, BattleArena::m_aSeasonRankData)
                                                      : NameOf(nListIdx, BattleArena::m_aRankData);
}
