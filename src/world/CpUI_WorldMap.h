#pragma once

#include "data/tables/ItemTbl.h"
#include "platform/ui/Label.h"
#include "platform/ui/Picture.h"
#include "platform/ui/Sprite.h"
#include "player/model/CArea.h"
#include "ui/Window.h"

// The world as one large picture, which moves to the area that is shown. Its stages stand where they lie, and
// the leader of the party at the one that was played last. Over the picture lie the choice of a difficulty,
// the area's gift and, for a chosen stage, what waits there. WorldMap.h opens it and says which area it
// shows.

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
    // Without a code it shows the area that WorldMap.h knows.
    static void Show(bool bShow, eUISubState nSubState = eUISubState::Area, std::string_view strArea = {});
    void UpdateUI();
    // The picture begins where one comes from on the way to an area in the other part of the world.
    void ArriveFor(std::string_view strArea);

    static inline bool m_bBlock = false; // the chosen stage is still locked
    // What is known of the stages has changed.
    static void UpdateUI_Stages();
    // Where a stage stands on the picture; 0 for what isn't on the map.
    static Vec3 GetStagePos(int nAreaTblIdx, int nStageIdx);

    // The difficulties: 0 normal, 1 hero, 2 legend
    static inline bool m_bStageToggle = false; // their list is open
    static void UpdateUI_ToggleLvMenu();
    static void Show_StageToggle();
    static void SelectDifficultLv(int nValue);

    // The area's gift, see WorldMap.h
    Row<CItemData> m_curGiftData; // none when the area has none
    void Set_ClearGift_Win(bool bShow);

    // Quick battles, one or a run of five; see QuickBattle.cpp.
    static inline bool m_bDoingQuickBattle_5 = false;
    static inline int m_nQuickBattleProcCnt = 0;     // those sent since the run has begun
    static inline int m_nQuickBattleRecvCnt = 0;     // results since then
    static inline int m_nQuickBattleWaitCnt = 0;     // those that have been sent and aren't answered yet
    static inline Shared<CStage> m_QuickBattleStage; // where the last one is fought
    static inline float m_fLastQuickBattleSendTime = 0;
    static void ProcUseQuickBattle();
    static void ProcUseQuickBattle_5();
    static void Update_ProcQuickBattle_5(); // once a frame while the map is open
    static void StopQuickBattle();

    void OnCreated() override;
    void OnUpdate() override { Update_ProcQuickBattle_5(); }
    void OnDisabled() override { RemoveLeader(); }

    // What moves with the picture
    Ref<Object> m_goBG;
    Ref<Object> m_goBGTex, m_goBGTex2; // the first part of the world, and the rest
    Array<Ref<Object>, 2> m_goStage;   // the area that is shown and the one before it, by turns
    Array<Array<Ref<CpUI_StageInfo>, 10>, 2> m_StageInfo; // their stages
    Ref<Object> m_goMyInfo;                               // where the leader stands
    // What stays
    Ref<CpUI_StageEnter_Info> m_StageEnterInfo;
    Ref<Object> m_goStageInfo;                     // its panel
    Ref<Picture> m_utGlacemoorBtn, m_utQuorrinBtn; // the ships
    Ref<Object> m_goDifficult, m_goExpendMenu;
    Ref<Label> m_ulExMenu;
    Array<Ref<Sprite>, 3> m_aDifficulty; // the buttons in their list
    Ref<Label> m_ulAreaDebuff;
    Ref<Object> m_goGift, m_goEffect;
    Ref<CpUI_ItemSlot> m_CG_Hud_Slot, m_CG_Win_Slot;
    Ref<Label> m_ulCG_Hud_StarNum, m_ulCG_Win_StarNum, m_ulCG_Win_Benefit;
    Ref<Object> m_CG_Win_Root;
    Ref<Sprite> m_usCG_Win_Btn, m_usCG_Win_Gage;
    FIELDS(m_goBG, m_goBGTex, m_goBGTex2, m_goStage, m_goMyInfo, m_StageEnterInfo, m_utGlacemoorBtn,
           m_utQuorrinBtn, m_goDifficult, m_goExpendMenu, m_ulExMenu, m_aDifficulty, m_ulAreaDebuff, m_goGift,
           m_goEffect, m_CG_Hud_Slot, m_CG_Win_Slot, m_ulCG_Hud_StarNum, m_ulCG_Win_StarNum,
           m_ulCG_Win_Benefit, m_CG_Win_Root, m_usCG_Win_Btn, m_usCG_Win_Gage)

private:
    void ShowArea(const Shared<CArea>& area);
    void ShowPartOfWorld();
    void ShowHarbour();
    void ShowClouds(const Ref<Object>& part);
    void Teach();

    // The signs of the stages; see MapStages.cpp.
    void MakeStages();
    void UpdateUI_StageInfo();
    void UpdateUI_LeaderUnit(const Ref<CpUI_StageInfo>& place, const Ref<CpUI_StageInfo>& target);
    void UpdateUI_UnitRes();
    void RemoveLeader();

    void UpdateUI_AreaDebuff();
    void UpdataUI_ClearGift_Hud();

    int m_nListIdx = 0;     // which of the two lists shows the area
    Ref<CUnit> m_Unit;      // the leader
    bool m_bPlaced = false; // the picture has been somewhere before
};
