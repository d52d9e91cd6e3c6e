#pragma once

#include "party/CpUI_PartyGrid.h"
#include "ui/Window.h"

// One player with all his parties; CpUI_BattleArenaUserInfo shows who fights whom.
//
// He is somebody from the arena's ranking, an opponent, or the player himself.

class CpUI_BattleArena_UserInfo : public Window<CpUI_BattleArena_UserInfo> {
public:
    static constexpr WindowPlan Plan{
        .strTemplate = "pf_BattleArena_UserInfo", .vPos{0, 0, -150}, .bFadeIn = false};

    enum class eInfoType { RANK, ENEMY, PLAYER };
    // With ENEMY, nValue says which of BattleArena::m_aEnemy.
    static void Show(bool bShow, eInfoType eType, int nValue);

    Ref<CpUI_Contender> m_cpWho;
    Ref<CpUI_PartyGrid> m_cpParties;
    Ref<Sprite> m_usBG;   // as high as his parties ask for
    Ref<Object> m_goHead; // at its upper edge
    Ref<Object> m_goBtn;  // to his profile
    FIELDS(m_cpWho, m_cpParties, m_usBG, m_goHead, m_goBtn)

private:
    // Shows the first nParties of his parties; his power is that of the first nCounted.
    void UpdateUI(const CBAUserInfo& player, int nParties, int nCounted);
};
