#pragma once

#include "party/CpUI_PartyGrid.h"
#include "platform/anim/Clips.h"
#include "ui/Window.h"

// Who fights whom; CpUI_BattleArena_UserInfo shows one player with all his parties.
//
// Before each set in the arena and in a guild war: both leaders in person, and how strong their parties are.
// It closes by itself, and then the set begins.

class CpUI_BattleArenaUserInfo : public Window<CpUI_BattleArenaUserInfo> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_BattleArenaUserInfo", .bFadeIn = false};

    // Against the opponent of Stage::m_SetMatch.
    static void Show(bool bShow, bool bDestroyImmediately = false);

    void OnUpdate() override;

    // The player and his opponent
    Array<Ref<CpUI_Contender>, 2> m_cpWho;
    Array<Ref<Object>, 2> m_goLeader; // where their leaders stand
    Ref<Picture> m_utVersus;          // which set it is
    Ref<ClipPlayer> m_AnimBattleArena;
    FIELDS(m_cpWho, m_goLeader, m_utVersus, m_AnimBattleArena)

private:
    void UpdateUI();
    void ShowLeader(int nSide, const Shared<CUnitInfo>& leader);

    float m_fTime = 0;
};
