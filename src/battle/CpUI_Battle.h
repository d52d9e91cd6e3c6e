#pragma once

#include "data/tables/SkillTbl.h"
#include "ui/Window.h"

// What lies over the battlefield: the heroes' skills, the stage and its clock. Nothing happens in here while
// it isn't open.

class CUnit;

class CpUI_Battle : public Window<CpUI_Battle> {
public:
    enum class eUIState {
        Default,
        Exploring,
        MeetBoss,
        Searching,
        BattleStart,
        SelectEndlessDungeonParty,
        CNT
    };
    // Stage::ShowBattle does it for the screens.
    static void Show(bool bShow, eUIState uiState, bool bDestroyImmediately);
    // Its template, from entering a stage to leaving it.
    static void LoadRes();
    static void ReleaseRes();

    static void UpdateUI();
    // After a change of language.
    static void UpdateUI_KW();

    // The way through the stage, in so many seconds; the boss's banner, which leaves again by itself with
    // bComesAndGoes.
    static void ProcUpdateStageStep(float fGageUpdateDuration);
    static void ProcMeetBoss(bool bComesAndGoes = false);
    static void UpdateArenaBattleInfo(bool bShow);
    static void UpdateGuildWarInfo(bool bShow);
    static bool IsShowDefenceInfo(); // the player is reading how the defence dungeon goes

    static void UpdateUI_AutoSkill();
    static void UpdateUI_AutoReplay();
    static void UpdateUI_DoubleSpeed();
    static void UpdateUI_AllSelect();

    // Skills: a gauge has changed, a slot is ready (bGlobal: by a hit), one has been reserved.
    static void UpdateSpecialGage(const Ref<CUnit>& unit);
    static void ProcCooltimeComplete(const Ref<CUnit>& unit, int bySkillIdx, bool bGlobal);
    static void UpdateUI_ReserveSkill(const Ref<CUnit>& unit, int nSkillIdx);
    static void ProcSkillReserveComplete();
    static void ProcReleaseSkillReserve(); // all marks of it go, with the tooltip
    static void ShowToolTip(bool bShow, const Ref<CUnit>& unit = {}, Row<CSkillData> skill = nullptr);
    static bool IsShowToolTip();
    static void UpdateUI_SkillAreaTooltip(bool bShow, Row<CSkillData> tbl = nullptr);

    static inline bool m_bOnRelease_Tooltip = false;     // the press that ends now was for the tooltip
    static inline bool m_bCanUpdateSkillCoolTime = true; // while it shows how they get ready
    static inline bool m_bFirstFight = true;             // another party comes
};
