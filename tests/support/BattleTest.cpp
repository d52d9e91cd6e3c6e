/*
 * Sets up battles without a screen and runs them frame by frame through the game's own update
 * calls. Units are added first; then Fight calls StartBattle, which puts the static Stage into its
 * battle state, and advances frames until one side has nobody left to fight or the time is up.
 * Stage, UnitMgr and User are reached statically, so their state belongs to the process and not to
 * the test object.
 */
#include "support/BattleTest.h"

#include "battle/ClientBattleSys.h"
#include "battle/presentation/CCamera.h"
#include "battle/stage/Director.h"
#include "battle/stage/Flow.h"
#include "core/resources/ResourceMgr.h"
#include "data/Tables.h"
#include "game/Main.h"
#include "platform/app/Folders.h"
#include "platform/base/Random.h"
#include "player/User.h"
#include "ui/UIMgr.h"

BattleTest::BattleTest() {
    Folders::SetBuiltIn(std::filesystem::path(BUILT_CONTENT) / "builtin");
    Main::MakeIdle();
    Random::Seed(1);
}

void BattleTest::LoadSampleTables() {
    std::filesystem::path file = std::filesystem::path(BUILT_CONTENT) / "bundles/datatable.archive";
    ResourceMgr::AddBundle("datatable", OpenBundleFile("datatable", file));
    for (const TableInfo& table : DataTblMgr::AllTables()) table.Load();
}

Ref<CUnit> BattleTest::Add(eUnitType eType, ePartyPos ePos, std::string_view strCode, int nLevel) {
    UNIT_DATA data;
    data.wIdx = UnitTbl::GetData(strCode)->wIdx;
    auto info = Shared<CUnitInfo>::Make();
    info->UpdateData(data, false);
    info->SetLevel(nLevel);
    return UnitMgr::CreateUnit(info, eType, ePos);
}

Camera& BattleTest::LookFrom(const Vec3& place, float fDown) {
    Ref<Object> rig = Object::Make("rig");
    rig->SetPosition(place);
    rig->SetAngles({fDown, 0, 0});
    Stage::m_ActorCamera = {rig, rig->Add<Camera>(), {}};
    return *Stage::m_ActorCamera.cam;
}

void BattleTest::StartBattle(eStageType type) {
    // Static because the stage keeps a pointer to it after this returns; each call sets the type
    // anew.
    static CStageData plain;
    plain.StageType = type;
    Stage::m_Stage = Shared<CStage>::Make();
    Stage::m_Stage->tbl = &plain;
    Stage::m_eState = Stage::eState::Battle;
    Stage::m_eStep = eStep::Idle;
    Stage::m_bBattle = true;
    User::bAutoSkill = true;
    if (UIMgr::CurUIState() != eUI::Battle) UIMgr::Show(eUI::Battle); // in the lobby no action ends
}

void BattleTest::AdvanceBattle() {
    ClientBattleSys::Update();
    Stage::Update_AllUnitPause();
    UnitMgr::Update();
    Advance();
}

std::optional<bool> BattleTest::Fight(float fLimit, eStageType type) {
    // Pets don't count, and a side without units is over at once, as none_of holds for an empty
    // list.
    auto isOver = [](const List<Ref<CUnit>>& side) {
        return std::ranges::none_of(
            side, [](const Ref<CUnit>& unit) { return unit->CanBattle() && !unit->IsPet(); });
    };
    StartBattle(type);
    for (float fEnd = Clock::Time() + fLimit; Clock::Time() < fEnd; AdvanceBattle()) {
        // Enemies are asked first: when both sides fall in one frame, the allies have won.
        if (isOver(UnitMgr::Enemies())) return true;
        if (isOver(UnitMgr::Allies())) return false;
    }
    return std::nullopt;
}
