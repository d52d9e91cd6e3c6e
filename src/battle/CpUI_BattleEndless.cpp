/*
 * Shows the four parties of the endless dungeon and marks which have fallen and which can still be
 * chosen. Show fills the window once, when it opens; a second call while it is open changes
 * nothing.
 */
#include "battle/CpUI_BattleEndless.h"

#include "battle/stage/Director.h"
#include "core/Utility.h"
#include "data/KW.h"
#include "party/Party.h"
#include "player/User.h"

REGISTER(CpUI_BattleEndless)

void CpUI_BattleEndless::Show(bool bShow) {
    if (!bShow) return Close(true);
    if (!m_This && Open()) UpdateUI();
}

void CpUI_BattleEndless::UpdateUI() {
    auto show = [](const Ref<Label>& label, std::string_view strText) {
        Utility::SetTextWithFont(label, strText);
    };
    show(m_This->m_ulGiveUp, KW::Get("STR_ENDLESSDUNGEON_01"));
    show(m_This->m_ulStringPartytoggle, KW::Get("STR_ENDLESSDUNGEON_00"));
    const Shared<CPartyInfo>& parties = User::aParty[eParty::EndlessDungeon];
    for (int i = 0; i < std::ssize(m_This->m_aED_Pary); ++i) {
        bool bFights = parties && Party::HasHero(*parties->m_aParty[i]);
        // With an index of 2, parties 0 and 1 count as fallen, and 2 and 3 can be chosen if they
        // have a hero. A party without heroes shows neither mark nor button.
        bool bFallen = parties && i < parties->m_byCurPartyIdx; // they fight in their order
        show(m_This->m_aSelectLabel[i], KW::Get("STR_CHOICE"));
        show(m_This->m_ulTeamDie[i], fmt::format("[ff0000]{}", KW::Get("STR_ENDLESSDUNGEON_02")));
        m_This->m_ulTeamDie[i]->SetActive(bFights && bFallen);
        m_This->m_goButtonCollider[i]->SetActive(bFights && !bFallen);
        // The names start at 03: party 0 takes STR_MSG_UNITINVEN_03, party 3 takes
        // STR_MSG_UNITINVEN_06.
        if (parties)
            m_This->m_aED_Pary[i]->UpdateUI(*parties->m_aParty[i],
                                            KW::Get(fmt::format("STR_MSG_UNITINVEN_{:02}", i + 3)));
    }
}

void CpUI_BattleEndless::GiveUp() {
    std::optional<bool> bWin = Stage::CheckUnitCondition();
    // An empty result means that the fight is undecided, and the window stays open.
    if (!bWin) return;
    Stage::ProcSendBattleReward(*bWin, true);
    Show(false);
}
