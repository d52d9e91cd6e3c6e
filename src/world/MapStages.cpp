/*
 * Puts up to ten stage signs on the map picture for the current area and stands the party's leader
 * at the stage played last. MakeStages builds two lists of signs, and UpdateUI_StageInfo changes
 * over to the other list when the layout differs from the one on show. It places and fills each
 * sign, then hands the sign of the last played stage and the one after it to UpdateUI_LeaderUnit,
 * which creates the unit if there is none. GetStagePos supplies the coordinates for both placing
 * and comparing.
 */
#include "battle/Stage.h"
#include "battle/units/CpActCtrl.h"
#include "battle/units/UnitMgr.h"
#include "core/Utility.h"
#include "core/debug/CpDebug.h"
#include "player/User.h"
#include "player/model/CPartyInfo.h"
#include "ui/CpTweenCmd.h"
#include "ui/Rows.h"
#include "world/CpUI_StageInfo.h"
#include "world/CpUI_WorldMap.h"
#include "world/WorldMap.h"

// The stages of an area, each where it lies on the picture, and the party's leader among them.

namespace {

// The rows of both tables, the signs that are filled and the range check in GetStagePos all depend
// on this number, so a larger one needs more pairs in every row.
constexpr int StagesShown = 10;
using Places = Vec2[StagesShown];

// clang-format off
// The seven areas of the first part of the world are the same in each difficulty.
constexpr Places FirstPart[] = {
    {{-2631, -520}, {-2547.8f, -675}, {-2461.8f, -837.8f}, {-2255, -821}, {-2117, -712},
     {-2157.2f, -517}, {-2154, -339}, {-1892, -330}, {-1778.4f, -474}, {-1728, -632.3272f}},
    {{-1778.342f, -1037.326f}, {-1537.409f, -1143.141f}, {-1342.058f, -1266.863f}, {-1022.985f, -1206.63f}, {-1162.987f, -1092.675f},
     {-1316.012f, -988.4883f}, {-1553.688f, -890.8129f}, {-1205.5f, -872}, {-1012.2f, -754.7f}, {-1351.229f, -776.1946f}},
    {{-500.4f, -950}, {-360.5f, -1077.8f}, {-157.8f, -1086.4f}, {11.6f, -951.1f}, {201.3f, -876.7f},
     {327.4f, -1005.3f}, {105.2f, -1114.4f}, {271, -1235.4f}, {38.3f, -1331.3f}, {-336, -1216.2f}},
    {{958.5f, -711.8f}, {1210.1f, -639}, {1069.8f, -510.85f}, {1286.97f, -400.545f}, {1436.578f, -279.6639f},
     {1183.857f, -189.8897f}, {1001.472f, -316.4463f}, {671.9712f, -309.2155f}, {762.5384f, -453.2528f}, {611.6544f, -628.2553f}},
    {{1605.265f, 170.8355f}, {1709.3f, 32}, {1653.7f, -140.1f}, {1850, -220.5f}, {2025.5f, -134},
     {2053.1f, 32}, {1990.099f, 197}, {2329.612f, 286.47f}, {2343, -22}, {2501.902f, 141.9561f}},
    {{-725.2217f, 437.2626f}, {-646.688f, 616.4929f}, {-678.8862f, 761.4445f}, {-790.8f, 878.0676f}, {-1007.1f, 909.4f},
     {-1322.9f, 839}, {-1463.7f, 696.2897f}, {-1305, 587.2388f}, {-1160, 463}, {-970, 619.3817f}},
    {{1163.69f, 1244}, {1101, 1025}, {1224, 817}, {1503, 888}, {1673, 834},
     {1842, 942}, {1886, 1156}, {1791, 1309}, {1642, 1248}, {1475, 1185}},
};
// One row for each area with a table index from 35 to 38; unlike the first part, these rows aren't
// reused for other indexes.
constexpr Places SecondPart[] = {
    {{-1276, -652}, {-1124, -461}, {-951, -382}, {-788, -420}, {-955, -561},
     {-858, -712}, {-671, -739}, {-505, -788}, {-417, -645}, {-555, -502}},
    {{110, -730}, {171, -543}, {304, -383}, {395, -603}, {583, -703},
     {650, -493}, {829, -630}, {1045, -566}, {900, -379}, {1117, -331}},
    {{-8, -206}, {-242, -180}, {-424, -111}, {-219, -7}, {2, 60},
     {190, -58}, {417, -33}, {407, 160}, {213, 207}, {-1, 258}},
    {{-3, 473}, {175, 504}, {353, 457}, {417, 633}, {213, 698},
     {-3, 727}, {-179, 653}, {-299, 508}, {-418, 614}, {-508, 414}},
};
// clang-format on

void ShowStage(CpUI_StageInfo& sign, const CStage& stage, const CArea& area, int nPlace) {
    bool bOpen = stage.bUnlock;
    // Only the final stage in the area's list is called BOSS: in area number 3 with ten stages the
    // signs run from 3-1 to 3-9 and then BOSS.
    bool bLast = nPlace + 1 == std::ssize(area.aStage);
    std::string strNumber = bLast ? "BOSS" : fmt::format("{}-{}", area.tbl->areaNumber, nPlace + 1);
    sign.m_ulNumber->SetText((bOpen ? "[FFFFFF]" : "[AAAAAA]") + strNumber);
    sign.m_ulName->SetText(
        fmt::format("{}{}", bOpen ? "[6bbfda]" : "[878787]", stage.tbl->Name[CurLanguage]));
    CpTweenCmd::Texture(
        sign.m_utStageIcon, "UITexture_Icon_Etc",
        fmt::format("{}{}", CpUI_StageInfo::GetStageIconName(stage.tbl->attribute), bOpen ? "_On" : "_Off"));
    Utility::SetWidgetPosFromWidget(Alignment::Left, sign.m_ulNumber, sign.m_utStageIcon, 0);
    sign.GetMaxRewardTex(*stage.tbl, bOpen);
    sign.m_usStageRank->SetPicture(CpUI_StageInfo::GetStarName(stage.m_Data.byRank));
    // The last reward comes before the stage can be entered again.
    sign.m_goReward->SetActive(stage.HasMaxReward());
    sign.m_goStageInfo->SetActive(!stage.HasMaxReward());
}

// Where the left edge of the screen is near, what is said of a stage stands beside it instead of below.
void Place(const CpUI_StageInfo& sign, const Vec3& pos, const CAreaData& area) {
    constexpr float Edge = -490, Aside = 78;
    // The sum of the sign's and the area's x decides: a sign at -2631 in an area whose vPos().x is
    // 2000 comes to -631, which is below Edge, so its frame moves 78 to the side.
    float fAside = pos.x + area.vPos().x < Edge ? Aside : 0;
    sign.Owner().SetPosition(pos);
    sign.m_usStageFrame->Owner().SetX(fAside);
    // The collider's centre moves by the same amount as the frame, so that touches land where the
    // frame is drawn; its height stays as it was.
    Ref<Collider> touched = sign.Owner().Get<Collider>();
    touched->SetCentre({fAside, touched->Centre().y, 0});
}

}

// Indexes 1 to 21 go through the seven rows of FirstPart three times: index 9 gives (9 - 1) % 7 =
// 1, the second row. Indexes 35 to 38 have rows of their own in SecondPart. Any other area, and
// any stage index outside 0 to 9, gives the zero vector instead of reading past a table.
Vec3 CpUI_WorldMap::GetStagePos(int nAreaTblIdx, int nStageIdx) {
    constexpr int AreasOfFirstPart = 21, FirstOfSecondPart = 35;
    if (nStageIdx < 0 || nStageIdx >= StagesShown) return Vec3(0);
    if (nAreaTblIdx >= 1 && nAreaTblIdx <= AreasOfFirstPart)
        return {FirstPart[(nAreaTblIdx - 1) % std::ssize(FirstPart)][nStageIdx], 0};
    int nArea = nAreaTblIdx - FirstOfSecondPart;
    return nArea >= 0 && nArea < std::ssize(SecondPart) ? Vec3(SecondPart[nArea][nStageIdx], 0) : Vec3(0);
}

void CpUI_WorldMap::MakeStages() {
    for (int nList : {0, 1})
        MakeRows<CpUI_StageInfo>(m_goStage[nList], "pf_WorldMap_StageSlot", m_StageInfo[nList]);
}

void CpUI_WorldMap::UpdateUI_StageInfo() {
    constexpr std::string_view RaidGate = "Stage5009";
    constexpr int RaidArea = 34;
    const CArea& area = *User::CurArea;
    // This changes the player's own stage data, not just its sign, and has to come before the loop
    // below, because ShowStage reads bUnlock.
    if (area.tbl->nIdx == RaidArea && !area.aStage.empty() && Stage::CheckStageClear(RaidGate))
        area.aStage[0]->bUnlock = true;

    // The stages that the player leaves stay where they are while the picture moves.
    if (m_StageInfo[m_nListIdx][0]->Owner().Position() != GetStagePos(area.tbl->nIdx, 0))
        m_nListIdx = 1 - m_nListIdx;
    // The position of the first sign has told whether the layout changed. Areas 1, 8 and 15 share
    // a row of FirstPart, so going between their difficulties keeps the same list. The other list
    // isn't hidden here.
    const auto& aStage = m_StageInfo[m_nListIdx];
    m_goStage[m_nListIdx]->SetActive(true);

    // Stages past the tenth get no sign, and signs without a stage are switched off in the loop.
    int nCount = std::min<int>(StagesShown, std::ssize(area.aStage));
    int nLastPlayed = WorldMap::Load_LastPlayStage(), nPlayed = -1;
    for (int i = 0; i < StagesShown; ++i) {
        aStage[i]->SetActive(i < nCount);
        // Signs without a stage are placed as well, so the first one matches GetStagePos at the
        // next call even for an area that has no stages.
        Place(*aStage[i], GetStagePos(area.tbl->nIdx, i), *area.tbl);
        if (i >= nCount) continue;
        ShowStage(*aStage[i], *area.aStage[i], area, i);
        if (area.aStage[i]->tbl->wIdx == nLastPlayed) nPlayed = i;
    }
    // The leader is shown only in the area that holds the stage played last; anywhere else the
    // unit is deleted.
    if (nPlayed < 0) return RemoveLeader();
    // The leader faces the next stage. After the last of ten, min(10, 9) gives 9, so place and
    // target are the same sign and there is no way to go.
    UpdateUI_LeaderUnit(aStage[nPlayed], aStage[std::min(nPlayed + 1, nCount - 1)]);
}

void CpUI_WorldMap::UpdateUI_Stages() {
    // UpdateUI_StageInfo uses the current area without a test of its own, so it has to be checked
    // here.
    if (!IsShow() || !User::CurArea) return;
    m_This->UpdateUI_StageInfo();
    m_This->UpdateUI();
}

// The leader

void CpUI_WorldMap::RemoveLeader() { UnitMgr::Delete(std::exchange(m_Unit, nullptr)); }

// Moves the holder of the unit below the sign and turns the unit towards the target. A unit that
// exists is kept even if the party has another leader by now; RemoveLeader has to run before a new
// one is made.
void CpUI_WorldMap::UpdateUI_LeaderUnit(const Ref<CpUI_StageInfo>& place, const Ref<CpUI_StageInfo>& target) {
    constexpr float Below = 20;
    Vec3 pos = place->Owner().Position(), way = target->Owner().Position() - pos;
    // The holder keeps its own z, so moving it doesn't change its depth.
    m_goMyInfo->SetPosition({pos.x, pos.y - Below, m_goMyInfo->Position().z});
    if (!m_Unit) UpdateUI_UnitRes();
    if (!m_Unit) return;
    // Up on the picture becomes depth for the unit: a way of (100, 50) turns into the direction
    // (100, 0, 50). Without a way it gets (0, 0, -1), as a zero vector has no direction.
    m_Unit->m_ActCtrl->Set_MoveDir(Same(way, Vec3(0)) ? Vec3(0, 0, -1) : Vec3(way.x, 0, way.y));
}

// Leaves m_Unit null when there is no party, no valid leader or no usable unit; the caller tests
// for that.
void CpUI_WorldMap::UpdateUI_UnitRes() {
    Shared<CPartyInfo> parties = User::aParty[eParty::Normal];
    Shared<CPartyInfo::CParty> party = parties ? parties->CurParty() : nullptr;
    Shared<CUnitInfo> leader = party ? party->Leader() : nullptr;
    if (!leader || !leader->IsValid()) return;
    m_Unit = UnitMgr::CreateUnit(leader, eUnitType::Worldmap, ePartyPos::FrontLeft);
    if (!m_Unit || !m_Unit->m_ActCtrl) {
        CpDebug::Log("m_Unit is null - Failed Create at UnitMgr");
        // A unit without m_ActCtrl is of no use, since UpdateUI_LeaderUnit turns it through that.
        // The member is cleared in the same step, so no pointer to the deleted unit remains.
        return UnitMgr::Delete(std::exchange(m_Unit, nullptr));
    }
    m_Unit->m_CircleShadow->SetActive(false);
    Ref<Object> body = m_Unit->m_GameObject;
    // With its collider off, the unit can't catch touches meant for the signs.
    if (Ref<Collider> collider = body->GetBelow<Collider>()) collider->SetEnabled(false);
    // As a child of m_goMyInfo the unit follows whenever UpdateUI_LeaderUnit moves that object, so
    // it needs no position of its own.
    body->SetParent(m_goMyInfo);
    body->SetPosition(Vec3(0));
    Utility::SetLayer(body, eLayer::GUI, true);
    m_Unit->m_eUnitState = eUnitState::Run;
}
