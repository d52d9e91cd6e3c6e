#pragma once

#include "platform/ui/Label.h"
#include "platform/ui/Picture.h"
#include "platform/ui/Sprite.h"
#include "ui/Window.h"

// The world as one large picture, which moves to the area that is shown: its stages stand where they lie, and
// the leader of the party at the one that was played last. Over it the choice of a difficulty, the area's
// gift and, for a chosen stage, what waits there. WorldMap.h opens it and says which area it shows.

class CItemData;
class CpUI_ItemSlot;
class CpUI_StageEnter_Info;
class CpUI_StageInfo;
class CUnit;

class CpUI_WorldMap : public Window<CpUI_WorldMap> {
public:
    static constexpr WindowPlan Plan{
        .strTemplate = "pf_WorldMap", .eRoot = eUIRoot::Normal, .bFadeIn = false};

    enum class eUISubState { Area, StageInfo, CNT };
    static inline eUISubState m_eUIState = eUISubState::CNT;
    // None when it is closed. An empty code keeps the area.
    static Ref<CpUI_WorldMap> Show(bool bShow, eUISubState nSubState, std::string_view strCode);
    void UpdateUI();

    static inline bool m_bBlock = false; // the chosen stage is still locked

    // The difficulties: 0 normal, 1 hero, 2 legend
    static inline bool m_bStageToggle = false; // their list is open
    static void UpdateUI_ToggleLvMenu();
    static void Show_StageToggle();
    static void SelectDifficultLv(int nValue);

    // A stage's last reward was taken: its place in one of the map's two lists.
    static void UpdateUI_StageReward(int nListNumber, int nValue);
    // The area's gift, as WorldMap.h has it
    void Set_ClearGift_Win(bool bShow);

    // Quick battles, one or a run of five; see QuickBattle.cpp.
    static inline bool m_bDoingQuickBattle_5 = false;
    static inline int m_nQuickBattleProcCnt = 0; // those sent since the run has begun
    static inline int m_nQuickBattleRecvCnt = 0; // results since then
    static inline int m_nQuickBattleWaitCnt = 0; // those that have been sent and aren't answered yet
    static inline float m_fLastQuickBattleSendTime = 0;
    static void ProcUseQuickBattle();
    static void ProcUseQuickBattle_5();
    static void Update_ProcQuickBattle_5(); // once a frame while the map is open
    static void StopQuickBattle();

    // Where a stage stands on the picture; 0 for what isn't on the map.
    static Vec3 GetStagePos(int nAreaTblIdx, int nStageIdx);

    // The picture of the world and what moves along with it
    Ref<Object> m_goBG;
    Ref<Object> m_goBGTex, m_goBGTex2; // the first part of the world and the rest
    Ref<Object> m_goEfx, m_goEfx2;
    Array<Ref<Object>, 8> m_goEfxObj;
    Ref<Object> m_goStage_0, m_goStage_1; // the area that is left and the one that comes
    Array<Ref<CpUI_StageInfo>, 10> m_StageInfo_0, m_StageInfo_1;
    Ref<Object> m_goMyInfo, m_goMyCam; // where the leader stands, and who looks at him
    // What stays in its place
    Ref<Object> m_goLayerMid, m_goStageInfo, m_goItemInfo;
    Ref<CpUI_StageEnter_Info> m_StageEnterInfo;
    Ref<Label> m_ulBtnReturn;
    Ref<Picture> m_utGlacemoorBtn, m_utQuorrinBtn;
    Ref<Object> m_goDifficult, m_goExpendMenu;
    Ref<Label> m_ulExMenu, m_ulExNormal, m_ulExHero, m_ulExLegend;
    Ref<Label> m_ulAreaDebuff;
    Ref<CpUI_ItemSlot> m_CG_Hud_Slot, m_CG_Win_Slot;
    Ref<Label> m_ulCG_Hud_Title, m_ulCG_Hud_StarNum;
    Ref<Object> m_goEffect, m_CG_Win_Root;
    Ref<Label> m_ulCG_Win_Title, m_ulCG_Win_StarNum, m_ulCG_Win_Benefit, m_ulCG_Win_Btn;
    Ref<Sprite> m_usCG_Win_Btn, m_usCG_Win_Gage;
    FIELDS(m_goBG, m_goBGTex, m_goBGTex2, m_goEfx, m_goEfx2, m_goEfxObj, m_goStage_0, m_goStage_1,
           m_StageInfo_0, m_StageInfo_1, m_goMyInfo, m_goMyCam, m_goLayerMid, m_goStageInfo, m_goItemInfo,
           m_StageEnterInfo, m_ulBtnReturn, m_utGlacemoorBtn, m_utQuorrinBtn, m_goDifficult, m_goExpendMenu,
           m_ulExMenu, m_ulExNormal, m_ulExHero, m_ulExLegend, m_ulAreaDebuff, m_CG_Hud_Slot, m_CG_Win_Slot,
           m_ulCG_Hud_Title, m_ulCG_Hud_StarNum, m_goEffect, m_CG_Win_Root, m_ulCG_Win_Title,
           m_ulCG_Win_StarNum, m_ulCG_Win_Benefit, m_ulCG_Win_Btn, m_usCG_Win_Btn, m_usCG_Win_Gage)
};
