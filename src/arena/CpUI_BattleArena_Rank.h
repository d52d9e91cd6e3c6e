#pragma once

#include "ui/CpUIList.h"
#include "ui/Window.h"
#include "world/RankingRows.h"

// The rankings of the arena: the best of today, and who has won the seasons. BattleArena.h holds them.

class CpUI_BattleArena_Rank : public Window<CpUI_BattleArena_Rank> {
public:
    static constexpr WindowPlan Plan{
        .strTemplate = "pf_BattleArena_Ranking", .vPos{0, 0, -100}, .bFadeIn = false};

    enum class eUIState { Rank, Info, SeasonRank, CNT };
    static void Show(bool bShow, eUIState uiState);
    // Who stands in a row; empty for nobody.
    static std::string NameAt(int nListIdx);

    void OnCreated() override;

    Ref<Label> m_ulTitle;
    Ref<CpUIList> m_ulRankList;
    List<Ref<CpUI_BattleInfo_Rank_Item>> m_cpRankInfo;
    Ref<Label> m_ulEmpty; // instead of the rows
    FIELDS(m_ulTitle, m_ulRankList, m_cpRankInfo, m_ulEmpty)

private:
    template <class Players> void ShowList(std::string_view strTitle, const Players& players);

    eUIState m_eUIState = eUIState::Rank;
};
