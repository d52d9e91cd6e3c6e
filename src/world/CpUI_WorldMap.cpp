/*
 * Decides which area the world picture shows and what lies on it. Show stores the area code and
 * the sub state and calls UpdateUI, which runs ShowArea only when the area changes, then fills the
 * panel of a chosen stage and ends with Teach. Teach may call Show again for another area. Much of
 * the state is static or kept in User, WorldMap and Stage, and has to be set before UpdateUI reads
 * it.
 */
#include "world/CpUI_WorldMap.h"

#include "battle/Stage.h"
#include "battle/units/CUnit.h"
#include "core/resources/SoundMgr.h"
#include "platform/settings/Settings.h"
#include "player/User.h"
#include "quests/Tutorial.h"
#include "ui/CpTweenCmd.h"
#include "world/CpUI_StageEnter_Info.h"
#include "world/CpUI_StageInfo.h"
#include "world/WorldMap.h"

REGISTER(CpUI_WorldMap)

void CpUI_WorldMap::OnCreated() {
    // m_goStageInfo isn't among the FIELDS, so it is taken from the panel here, before UpdateUI
    // uses it.
    m_goStageInfo = &m_StageEnterInfo->Owner();
    MakeStages();
}

void CpUI_WorldMap::Show(bool bShow, eUISubState nSubState, std::string_view strArea) {
    if (!bShow) {
        if (m_This) WorldMap::m_strCurAreaCode.clear();
        return Hide();
    }
    // The tutorial check that follows may overwrite this: in the Area state, while
    // Endless_Dungeon_7 is done and Move_World_0 isn't, AreaN0000 wins over strArea.
    if (!strArea.empty()) WorldMap::m_strCurAreaCode = strArea;
    // The way to the second area is shown from the first.
    if (nSubState == eUISubState::Area && Tutorial::CheckTutorial(eTutorial_1::Endless_Dungeon_7) &&
        !Tutorial::CheckTutorial(eTutorial_1::Move_World_0))
        WorldMap::m_strCurAreaCode = "AreaN0000";
    if (!Open()) return;
    m_eUIState = nSubState;
    UIMgr::ProcUpdate_UIKeyWordLabel(&m_This->Owner());
    m_This->UpdateUI();
}

void CpUI_WorldMap::UpdateUI() {
    Shared<CArea> area = User::GetArea(WorldMap::GetEnterAreaIdx());
    if (!area) return;
    if (!User::CurArea || User::CurArea->code != area->code) ShowArea(area);

    bool bStageInfo = m_eUIState == eUISubState::StageInfo;
    // Only for a chosen stage: the panel dereferences Stage::m_Stage, which has to be set by then.
    if (bStageInfo) m_StageEnterInfo->UpdateUI(m_bBlock);
    m_goStageInfo->SetActive(bStageInfo);
    WorldMap::Set_ClearGift_Data();
    UpdataUI_ClearGift_Hud();
    // Last, since it may come back to UpdateUI through Show with another area; nothing after it
    // may draw the old one.
    Teach();
}

void CpUI_WorldMap::ShowArea(const Shared<CArea>& area) {
    constexpr float MoveTime = 0.4f;
    // Set before the calls below: ShowClouds compares difficulties with User::CurArea.
    User::CurArea = area;
    WorldMap::m_strCurAreaCode = area->code;
    Settings::Set(User::PlayerPrefsID() + "WD_LAST_STAGE", area->code);
    if (area->tbl->BGM != NoCode) SoundMgr::PlayBGM(area->tbl->BGM);

    ShowPartOfWorld();
    // The first call finds false and places the picture at once; later ones move it in 0.4
    // seconds.
    bool bMoves = std::exchange(m_bPlaced, true);
    Ref<TweenPosition> move = TweenPosition::Begin(m_goBG, bMoves ? MoveTime : 0, area->tbl->vPos());
    move->SetCurve(Curve::EaseInOut);
    // m_nListIdx is read when the move ends. If list 1 shows the area by then, list 0 is switched
    // off.
    move->onFinished = [this](Tween&) { m_goStage[1 - m_nListIdx]->SetActive(false); };
    m_goDifficult->SetActive(
        std::ranges::any_of(area->tbl->AreaModeLink, [](std::string_view code) { return code != NoCode; }));
    m_bStageToggle = false;
    UpdateUI_ToggleLvMenu();
    UpdateUI_StageInfo();
    UpdateUI_AreaDebuff();
    Set_ClearGift_Win(false);
}

void CpUI_WorldMap::ShowPartOfWorld() {
    bool bFirst = WorldMap::IsValcrest();
    bool bSails =
        Stage::CheckStageClear("StagL6009") && Tutorial::CheckTutorial(eTutorial_3::Tutorial_Glacemoor2);
    m_goBGTex->SetActive(bFirst);
    m_goBGTex2->SetActive(!bFirst);
    ShowClouds(bFirst ? m_goBGTex : m_goBGTex2);
    ShowHarbour();
    m_utGlacemoorBtn->SetActive(bFirst);
    m_utQuorrinBtn->SetActive(!bFirst);
    // The ship01 picture appears only in the first part while bSails is false; in the other part
    // the button gets ship00 either way.
    CpTweenCmd::Texture(bFirst ? m_utGlacemoorBtn : m_utQuorrinBtn, "UITexture_Icon_Etc",
                        bFirst && !bSails ? "Btn_worldmap_ship01" : "Btn_worldmap_ship00");
}

void CpUI_WorldMap::ArriveFor(std::string_view strArea) {
    for (const Ref<Object>& stages : m_goStage) stages->SetActive(false);
    if (strArea == "AreaL0007") m_goBG->SetPosition({1277, 667, 0});
    if (strArea == "AreaL0005") m_goBG->SetPosition({128, -230, 0});
}

// Between the first ship and the discovery of the last area something happens there.
void CpUI_WorldMap::ShowHarbour() {
    using enum eTutorial_3;
    bool bFound = Stage::CheckStageClear("StagL8309") && Tutorial::CheckTutorial(Ostmere_0);
    // Holds from the first two conditions until StagL8309 is cleared and Ostmere_0 is done;
    // effect_7 then gives way to effect_1 again.
    bool bShips =
        Stage::CheckStageClear("StagL6009") && Tutorial::CheckTutorial(Tutorial_Glacemoor1) && !bFound;
    m_goBGTex->FindBelow("effect_1")->SetActive(!bShips);
    m_goBGTex->FindBelow("effect_7")->SetActive(bShips);
}

// Over areas that aren't open yet in the difficulty that is shown.
void CpUI_WorldMap::ShowClouds(const Ref<Object>& part) {
    for (const Shared<CArea>& area : User::aArea) {
        if (area->tbl->areaType != eAreaType::Explore) continue;
        Ref<Object> cloud = part->FindBelow(fmt::format("cloud_{}", area->tbl->nIdx));
        // An area of another difficulty gets its cloud switched off even while it is locked. One
        // without a cloud below this part is passed over.
        bool bSameMap = area->tbl->AreaDifficulty == User::CurArea->tbl->AreaDifficulty;
        if (cloud) cloud->SetActive(bSameMap && !area->bUnlock);
    }
}

// What the tutorial says here. It may begin by leading the player to another area.
void CpUI_WorldMap::Teach() {
    using First = eTutorial_0;
    using Later = eTutorial_1;
    using Ships = eTutorial_3;
    auto isDone = [](auto step) { return Tutorial::CheckTutorial(step); };
    // Passing the first step twice lets the call for three steps serve for two.
    auto follow = [](auto before, auto step) { Tutorial::StartTutorialAfter(before, before, step); };
    auto leadTo = [](Ships step, std::string_view strArea) {
        if (Tutorial::StartTutorial(step)) Show(true, eUISubState::Area, strArea);
    };
    if (m_eUIState == eUISubState::StageInfo) {
        if (!isDone(First::Enter_Stage_0_2))
            Tutorial::StartTutorialAfter(First::Enter_Stage_0_0, First::Enter_Stage_0_1,
                                         First::Enter_Stage_0_2);
        else if (!isDone(First::Enter_Stage_0_1))
            follow(First::Enter_Stage_0_0, First::Enter_Stage_0_1);
        else if (!isDone(First::Enter_Stage_1_1))
            follow(First::Enter_Stage_1_0, First::Enter_Stage_1_1);
        else
            Tutorial::StartTutorialAfter(Later::Move_World_0, Later::Move_World_1, Later::Move_World_2);
    } else if (!isDone(First::Enter_Stage_0_1)) {
        follow(First::Enter_Stage_0_0, First::Enter_Stage_0_1);
    } else if (!isDone(First::Enter_Stage_1_0)) {
        // The clear is tested inside the branch: until Stage1000 is cleared, the steps further
        // down don't get their turn either.
        if (Stage::CheckStageClear("Stage1000")) Tutorial::StartTutorial(First::Enter_Stage_1_0);
    } else if (!isDone(Later::Move_World_0)) {
        if (Stage::CheckStageClear("Stage1009")) follow(Later::Endless_Dungeon_7, Later::Move_World_0);
    } else if (!isDone(Later::Move_World_1)) {
        if (User::CurArea->code == "AreaN0001") Tutorial::StartTutorial(Later::Move_World_1);
    } else if (!isDone(Ships::Tutorial_Glacemoor1) && Stage::CheckStageClear("StagL6009")) {
        // Here the clear is part of the condition, so while StagL6009 isn't cleared, the check for
        // Ostmere_1 still gets its turn.
        leadTo(Ships::Tutorial_Glacemoor1, "AreaL0001");
    } else if (!isDone(Ships::Ostmere_1) && Stage::CheckStageClear("StagL8309")) {
        leadTo(Ships::Ostmere_1, "AreaL0006");
    }
}
