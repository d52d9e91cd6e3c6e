/*
 * Loads a level, sets up the battle's camera and map sector without starting a fight, and puts the
 * player's current party on both sides. The camera style is applied last, when the units stand in
 * their places.
 */
#include "StageView.h"
#include "player/model/CPartyInfo.h"

#include "battle/Stage.h"
#include "battle/stage/Battlefield.h"
#include "battle/stage/Camera.h"
#include "battle/units/CpActCtrl.h"
#include "battle/units/UnitMgr.h"
#include "core/resources/ResourceMgr.h"
#include "platform/app/Frame.h"
#include "platform/assets/Bundle.h"
#include "platform/scene/Level.h"
#include "player/User.h"

namespace {

void PutParty(eUnitType side) {
    Shared<CPartyInfo::CParty> party = User::aParty[eParty::Normal]->CurParty();
    for (int i = 0; party && i < std::ssize(party->m_aMember); ++i) {
        Shared<CUnitInfo> hero = party->m_aMember[i]->unit();
        if (!hero || !hero->IsValid()) continue;
        auto ePos = static_cast<ePartyPos>(i);
        // Each unit gets its own copy of the hero, since the same party is put up twice and the
        // sides would otherwise share one.
        Ref<CUnit> unit = UnitMgr::CreateUnit(Shared<CUnitInfo>::Make(*hero), side, ePos);
        unit->SetPosition(Stage::GetBattlePos(side, ePos));
        if (unit->m_ActCtrl) unit->m_ActCtrl->SetRotateToDir({side == eUnitType::Ally ? -1 : 1, 0, 0});
    }
}

}

bool ShowStage(const std::string& level, std::string_view style) {
    auto eStyle = eBattleCameraStyle::Side_Near;
    // An empty style keeps Side_Near. Both names are checked before anything is loaded.
    if (!FindLevel(level) || (!style.empty() && !FromName(style, eStyle))) return false;
    // Frames go by without any time passing, just to let the loading get on.
    for (LevelLoading loading = Level::Load(level); !loading.Done();) Frame::Advance(0);
    Stage::Enter_SetCamera();
    Stage::Enter_SetMapSector();
    PutParty(eUnitType::Ally);
    PutParty(eUnitType::Enemy);
    Stage::ShowStyle(eStyle);
    return true;
}
