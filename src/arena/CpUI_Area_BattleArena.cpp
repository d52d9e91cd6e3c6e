/*
 * Fills the arena's board, which has one page with the player's own rank and the buffs of the
 * classes, and one with their rewards. OnCreated ties both lists to their rows once; after that
 * Show picks a page and ShowFromStart makes its list ask for the rows. Both lists read the same
 * table, BArenaTbl, and differ only in the Fill overload that their row type selects.
 */
#include "arena/CpUI_Area_BattleArena.h"

#include "arena/BattleArena.h"
#include "core/Utility.h"
#include "data/KW.h"
#include "lobby/UserProfile.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "tooltips/TooltipItem.h"
#include "ui/CpTweenCmd.h"
#include "ui/Figures.h"
#include "ui/Tabs.h"
#include "ui/commands/Commands.h"

REGISTER(CpUI_Area_Arena_BuffInfo_Item)
REGISTER(CpUI_Area_BattleArena)

namespace {

using enum CpUI_Area_BattleArena::eBattleArenaUIState;

// Both the number of entries given to the lists and the limit for reading the table: data indices
// run from 0 to 21.
constexpr int Classes = 22;

void ShowBadge(const Ref<Picture>& picture, std::string_view strIcon) {
    CpTweenCmd::Texture(picture, "UITexture_Icon_Rank", strIcon);
}

void Fill(CpUI_Area_Arena_BuffInfo_Item& row, const CBArenaData& arenaClass) { row.UpdateUI(arenaClass); }
void Fill(CpUI_BattleInfo_Reward_Item& row, const CBArenaData& arenaClass) {
    ShowBadge(row.m_Texture_RankMark, arenaClass.Icon);
    Utility::SetTextWithFont(row.m_ClassText, arenaClass.Name[CurLanguage]);
    for (int i = 0; i < std::ssize(arenaClass.aReward); ++i) {
        const auto& reward = arenaClass.aReward[i];
        row.ShowReward(i, reward.nType, reward.Code, reward.nValue);
        // Comes after ShowReward so that the shortened count is what is written last.
        row.m_aItemSlot[i]->m_Count->SetText(ShortCount(reward.nValue));
    }
}

template <class Rows> void FillList(const Ref<CpUIList>& list, const Rows& rows) {
    // The rows are captured by reference and used long after this call, so they must live as long
    // as the list; here both are members of the same window. An index outside the table, or one
    // without an entry, hides its row.
    list->onUpdateList = [&rows](int nListIdx, int nDataIdx) {
        Row<CBArenaData> arenaClass =
            nDataIdx >= 0 && nDataIdx < Classes ? BArenaTbl::GetData(nDataIdx) : nullptr;
        rows[nListIdx]->SetActive(static_cast<bool>(arenaClass));
        if (arenaClass) Fill(*rows[nListIdx], *arenaClass);
    };
}

}

void CpUI_Area_Arena_BuffInfo_Item::UpdateUI(const CBArenaData& arenaClass) {
    ShowBadge(m_ArenaClass, arenaClass.Icon);
    Utility::SetTextWithFont(m_ClassText, arenaClass.Name[CurLanguage]);
    for (int i = 0; i < std::ssize(m_aBuff); ++i) {
        const CONT_EFFECT& effect = arenaClass.aEffect[i];
        // CNT marks an unused effect. Its label is emptied, since the row may have shown another
        // class before.
        bool bThere = effect.eEffect != eContEff::CNT;
        Utility::SetTextWithFont(m_aBuff[i],
                                 bThere ? fmt::format("{} {}", TooltipItem::GetOptionString(effect.eEffect),
                                                      TooltipItem::GetValueString(effect))
                                        : "");
    }
}

void CpUI_Area_BattleArena::Show(bool bShow, eBattleArenaUIState state, bool bDestroyImmediately) {
    if (!bShow) return Close(bDestroyImmediately);
    if (Open()) m_This->UpdateUI_BattleArena(state);
}

void CpUI_Area_BattleArena::OnCreated() {
    FillList(m_CpUIList_BattleArenaBuff, m_aItem_BattleArenaBuff);
    FillList(m_CpUIList_BattleArenaReward, m_aItem_BattleArenaReward);
}

void CpUI_Area_BattleArena::UpdateUI_BattleArena(eBattleArenaUIState state) {
    // Whatever is not Reward gets the page with the player's own rank, so Velmora and Ostmar would
    // look like MyRank.
    bool bReward = state == Reward;
    ShowTabs(m_aTab, bReward ? 1 : 0);
    Utility::SetTextWithFont(m_InfoMessage, KW::Get(bReward ? "STR_MESSAGE_39" : "STR_MESSAGE_40"));
    m_ArenaTab_MyRank->SetActive(!bReward);
    m_ArenaTab_Reward->SetActive(bReward);
    if (!bReward) ShowOwnRank();
    (bReward ? m_CpUIList_BattleArenaReward : m_CpUIList_BattleArenaBuff)->ShowFromStart(Classes);
}

void CpUI_Area_BattleArena::ShowOwnRank() {
    int nRank = User::BattleArenaData.nRanking;
    eBA_Class eClass = BattleArena::GetArenaClass(nRank);
    m_ArenaTab_Rank->SetText(ToText(nRank, "n0"));
    Utility::SetTextWithFont(m_ArenaTab_ClassText, BattleArena::GetArenaClassString(eClass));
    ShowBadge(m_ArenaTab_Class, BattleArena::GetArenaClassSpriteName(eClass));
    if (Shared<CUnitInfo> hero = UserProfile::OwnFace(eParty::Normal))
        m_ArenaTab_MyRank_UnitIcon->UpdateUI(hero, true, true, true);
}

void BattleArena::RecvArenaRankInfoRes(const ARENA_RANK_INFO_RES_S_TO_C&) {}

void Cmd_AM_OpenBattleArenaUI(int nState) {
    auto state = CpUI_Area_BattleArena::eBattleArenaUIState(nState);
    // The number comes unchecked from a command: only 0 (MyRank) and 3 (Reward) open the board,
    // and others do nothing.
    if (state == MyRank || state == Reward) CpUI_Area_BattleArena::Show(true, state);
}
