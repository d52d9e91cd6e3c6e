#include "battle/Stage.h"
#include "core/resources/ResourceMgr.h"
#include "player/User.h"
#include "tour/Windows.h"
#include "ui/UIMgr.h"
#include "world/CpUI_StageEnter_Info.h"

static void ShowStage(std::string_view strArea, int nStage, bool bBlock) {
    User::CurArea = User::GetArea(strArea);
    Stage::m_Stage = User::CurArea->aStage[nStage];
    Ref<Object> panel = ResourceMgr::Instantiate("UI", "pf_WorldMap_StageInfo", eLoadType::AssetBundle);
    panel->SetParent(UIMgr::UINormal());
    panel->Get<CpUI_StageEnter_Info>()->UpdateUI(bBlock);
}

static const Windows world{
    {"world-stage", [] { ShowStage("AreaN0000", 2, false); }},
    {"world-stage-boss", [] { ShowStage("AreaN0000", 9, false); }},
    {"world-stage-locked", [] { ShowStage("AreaN0005", 4, true); }},
};
