#pragma once

#include "data/tables/SkillTbl.h"
#include "platform/ui/Label.h"
#include "platform/ui/Panel.h"
#include "platform/ui/Picture.h"
#include "platform/ui/Sprite.h"
#include "ui/Window.h"

// What lies over the battlefield: the heroes' skills, the stage and its clock. Nothing happens in here while
// it isn't open. Its panels stand in hud/.

class CpUI_Battle_Unit;
class CpUI_BossGauge;
class CpUI_EndlessDungeonInfo;
class CpUI_GuildRaidInfo;
class CpUI_MeetBoss;
class CpUI_RaidInfo;
class CpUI_SetMatch;
class CpUI_SkillIcon;
class CpUI_StageGauge;
class CpUI_BattleStageInfo;
class CUnit;

class CpUI_Battle : public Window<CpUI_Battle> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_Battle_UI", .bFadeIn = false};

    enum class eUIState {
        Default,
        Exploring,
        MeetBoss,
        Searching,
        BattleStart,
        SelectEndlessDungeonParty,
        CNT
    };
    static inline eUIState UIState = eUIState::Default;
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
    static void CloseDefenceInfo();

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
    // While it is aimed. Nobody casts the skills of the defence dungeon.
    static void UpdateUI_SkillAreaTooltip(bool bShow, const Ref<CUnit>& unit = {},
                                          Row<CSkillData> tbl = nullptr);

    static inline bool m_bOnRelease_Tooltip = false;     // the press that ends now was for the tooltip
    static inline bool m_bCanUpdateSkillCoolTime = true; // while it shows how they get ready
    static inline bool m_bFirstFight = true;             // another party comes

    // The heroes
    Array<Ref<CpUI_Battle_Unit>, 5> m_aUnit;
    Array<Ref<CpUI_Battle_Unit>, 5> m_aUnit_RTR; // the players of a real-time raid
    Ref<Object> m_goUnitInfo_RTR;
    Array<Ref<CpUI_SkillIcon>, 10> m_DefenseSkill; // the player's own in the defence dungeon
    Ref<Object> m_goDefenseSkill;

    // What a skill does, while a finger rests on it or aims
    Ref<Object> m_SkillSlotToolTip;
    Ref<Label> label_title, label_desc;
    Ref<Sprite> sprite_bg;
    Ref<Object> m_goDefenseTooltip;
    Ref<Label> m_ulDefenseTitle, m_ulDefenseDesc;

    // The skill that waits for its moment: a mark on its icon, and a panel that takes it back
    Ref<Object> m_SkillReserve, m_SkillReserve_Ready, m_SkillReserve_Complete;
    Ref<Panel> m_upReserveSkill;
    Ref<Object> m_goReserveSkillEffect_KR, m_goReserveSkillEffect_EN, m_goReserveSkillEffect_JP;
    Ref<Object> m_goReserveSkillPos, m_goReserveSkill_Btn;
    Ref<Picture> m_utReserveSkillIcon;
    Ref<Sprite> m_usReserveSkillIconMask;
    Ref<Label> m_ulReserveSkillCooltime;

    // All special skills together
    Ref<Object> m_goComboSkill, m_goComboSkill_Btn;
    Ref<Picture> m_utComboIcon;

    // Switches: where each stands, its button, and what shines while it is on
    Ref<Object> m_goAutoRoot, m_goAutoEffect;
    Ref<Sprite> m_btnAuto;
    Ref<Object> m_goDoubleSpeedRoot, m_goDoubleSpeedEffect;
    Ref<Sprite> m_usDoubleSpeed;
    Ref<Object> m_goAutoReplayRoot, m_goAutoReplayEffect;
    Ref<Sprite> m_btnAutoReplay;
    Ref<Object> m_goAllSelect, m_AllSelectEffect;
    Ref<Sprite> m_usAllSelect;

    Ref<Object> m_goBtnCamera, m_goBtnPause, m_goBtnChatting;

    // The stage
    Ref<CpUI_BattleStageInfo> m_goStageInfo;
    Ref<CpUI_StageGauge> m_goStageGauge;
    Ref<CpUI_BossGauge> m_goBossGauge;
    Ref<CpUI_MeetBoss> m_goMeetBoss;
    Ref<CpUI_SetMatch> m_goArenaBattle;
    Ref<CpUI_EndlessDungeonInfo> m_goEndlessDungeon_StageInfo;
    Ref<CpUI_GuildRaidInfo> m_goGuildRaid_StageInfo;
    Ref<CpUI_RaidInfo> m_Raid;
    Ref<Picture> m_utDefenseMark;
    Ref<Picture> m_utDefenceInfo; // how the defence dungeon goes
    FIELDS(m_aUnit, m_aUnit_RTR, m_goUnitInfo_RTR, m_DefenseSkill, m_goDefenseSkill, m_SkillSlotToolTip,
           label_title, label_desc, sprite_bg, m_goDefenseTooltip, m_ulDefenseTitle, m_ulDefenseDesc,
           m_SkillReserve, m_SkillReserve_Ready, m_SkillReserve_Complete, m_upReserveSkill,
           m_goReserveSkillEffect_KR, m_goReserveSkillEffect_EN, m_goReserveSkillEffect_JP,
           m_goReserveSkillPos, m_goReserveSkill_Btn, m_utReserveSkillIcon, m_usReserveSkillIconMask,
           m_ulReserveSkillCooltime, m_goComboSkill, m_goComboSkill_Btn, m_utComboIcon, m_goAutoRoot,
           m_goAutoEffect, m_btnAuto, m_goDoubleSpeedRoot, m_goDoubleSpeedEffect, m_usDoubleSpeed,
           m_goAutoReplayRoot, m_goAutoReplayEffect, m_btnAutoReplay, m_goAllSelect, m_AllSelectEffect,
           m_usAllSelect, m_goBtnCamera, m_goBtnPause, m_goBtnChatting, m_goStageInfo, m_goStageGauge,
           m_goBossGauge, m_goMeetBoss, m_goArenaBattle, m_goEndlessDungeon_StageInfo,
           m_goGuildRaid_StageInfo, m_Raid, m_utDefenseMark, m_utDefenceInfo)

    void OnCreated() override;
    void OnUpdate() override;

private:
    static inline Ref<Asset> m_Res;

    // Which parts a kind of stage has, and where they stand
    void ShowParts();
    void UpdateUI_Layout();
    void SetPlayerInfoPos();
    void CheckTutorial();

    void UpdateUI_Skill();
    void UpdateUI_DefenseSkill();
    void UpdateUI_ComboSkill();
    void Update_ReserveCoolTime();
    void Update_DefenseSkillCoolTime();
    Ref<CpUI_Battle_Unit> RowOf(const Ref<CUnit>& unit) const; // none without one

    int m_nMemberCnt = 0;  // rows of heroes that are filled
    int m_nPlayerNum = -1; // the player's row in a real-time raid
};
