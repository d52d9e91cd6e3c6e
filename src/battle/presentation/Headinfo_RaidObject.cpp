/*
 * Makes the energy bar of a siege object and keeps it above that unit on the screen. InitHeadInfo
 * fixes the width and the picture once from the unit's data; after that OnAfterUpdate places the
 * bar and fills it from m_RaidObjectInfo, which has to be set before the bar is made.
 */
#include "battle/presentation/Headinfo_RaidObject.h"

#include "battle/presentation/CCamera.h"
#include "battle/presentation/HeadInfo.h"
#include "battle/stage/Opening.h"
#include "battle/units/CUnit.h"
#include "core/debug/CpDebug.h"
#include "core/resources/ResourceMgr.h"
#include "ui/UIMgr.h"

REGISTER(Headinfo_RaidObject)

namespace {

// As wide as so much energy, a unit each; at least 1 and at most ten segments.
int WidthFor(int nMaxEnergy) {
    // Rounded up to whole segments: 120 gives (120 + 49) / 50 = 3 of them, so 150, while 700 is
    // cut to 500. With no energy the result is 1, which keeps InitHeadInfo from dividing by 0.
    constexpr int Segment = 50, Most = 500;
    int nSegments = (std::min(nMaxEnergy, Most) + Segment - 1) / Segment;
    return std::max(nSegments * Segment, 1);
}

}

Ref<Headinfo_RaidObject> Headinfo_RaidObject::InitHeadInfo(const Ref<CUnit>& Unit) {
    constexpr float Width = 105;
    if (!UIMgr::UICamera()) {
        CpDebug::Log("Headinfo_RaidObject: no UI camera");
        return {};
    }
    Ref<Object> made = ResourceMgr::Instantiate("UI", "HeadInfo_RaidObject", eLoadType::AssetBundle);
    if (!made) return {};
    made->SetParent(UIMgr::UICamera());
    Ref<Headinfo_RaidObject> bar = made->Get<Headinfo_RaidObject>();
    bar->m_Unit = Unit;
    bar->ShowSelect(false);
    bar->m_Type->SetPicture(Unit->Tbl()->Code == "Ballista0" ? "Img_ballista" : "Img_breaker");
    auto fEnergy = static_cast<float>(WidthFor(Unit->m_RaidObjectInfo->nMaxEnergy));
    bar->m_Energy->SetWidth(fEnergy);
    // Brings each bar to the same 105, whatever its number of segments: a width of 150 is scaled
    // by 0.7.
    bar->m_goGage->SetScale({Width / fEnergy, 1, 1});
    return bar;
}

void Headinfo_RaidObject::ShowSelect(bool bShow) { m_Select_Skill->SetActive(bShow); }

void Headinfo_RaidObject::OnAfterUpdate() {
    constexpr Vec3 AboveGround{0, 2, 0};
    const CCamera& camera = Stage::m_ActorCamera;
    if (!m_Unit || !m_Unit->m_GameObject || !camera.cam) return;
    m_HeadInfoRoot->Owner().SetActive(!Stage::m_bOpening);
    m_HeadInfoRoot->SetPlace(camera.PlaceOnScreen(m_Unit->Position() + AboveGround));
    const CRaidObjectInfo& info = *m_Unit->m_RaidObjectInfo;
    // Filled by what is missing: with 30 of 120 left it is 0.75.
    m_HPGage->SetFillAmount(1 - ShareOf(info.nCurEnergy, info.nMaxEnergy));
    TrailLoss(*m_HPGageAfter, m_HPGage->FillAmount());
}
