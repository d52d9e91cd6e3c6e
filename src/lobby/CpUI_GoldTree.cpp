/*
 * Shows the gold tree in the look that fits its state.
 */
#include "lobby/CpUI_GoldTree.h"

#include "lobby/GoldTree.h"

REGISTER(CpUI_GoldTree)

void CpUI_GoldTree::UpdateUI() {
    struct Stage {
        int nLook;
        bool bMoney, bMax;
    };
    // One row for each state, in the order of eGoldTreeState. Mini looks like None but has money;
    // Full looks like Many with the mark for the maximum.
    static constexpr Stage Stages[] = {
        /* None */ {0, false, false}, /* Mini */ {0, true, false}, /* Some */ {1, true, false},
        /* Mid  */ {2, true, false},  /* Many */ {3, true, false}, /* Full */ {3, true, true},
    };
    // CNT has no row in the table.
    if (GoldTree::m_GoldTreeState == GoldTree::eGoldTreeState::CNT) return;
    const Stage& stage = Stages[static_cast<int>(GoldTree::m_GoldTreeState)];
    for (int i = 0; i < std::ssize(m_UIState); ++i) m_UIState[i]->SetActive(i == stage.nLook);
    m_goTreeMoney->SetActive(stage.bMoney);
    m_goTreeMax->SetActive(stage.bMax);
}
