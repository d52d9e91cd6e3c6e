/*
 * Brings a player into a stage by setting the stage's state directly instead of asking the server.
 * The constructor leads to the lobby, Enter puts a stage in place before the battle scene loads,
 * and Fight builds on Enter. Each change of scene is followed by Arrive.
 */
#include "support/StageTest.h"
#include "player/model/CPartyInfo.h"

#include "battle/stage/Director.h"
#include "battle/units/UnitMgr.h"
#include "scenes/CpUI_Loading.h"
#include "scenes/SceneMgr.h"

namespace {

// What a started game does by itself.
class StageDriver : public Component {
public:
    void OnUpdate() override {
        Stage::Update();
        UnitMgr::Update();
    }
};

}

StageTest::StageTest() {
    Object::Make("stage")->Add<StageDriver>()->Owner().SurviveLevelLoads();
    m_Tbl.wIdx = 7;
    m_Tbl.Code = "Stage1003";
    m_Tbl.nStepCnt = 3;
    m_Tbl.ResCode = "Corridor";
    for (eParty type : {eParty::Normal, eParty::Raid, eParty::EndlessDungeon, eParty::BattleArena})
        if (!User::aParty[type]) User::aParty[type] = Shared<CPartyInfo>::Make();
    m_Server.Connect(LINE::GAME);
    SceneMgr::ChangeScene(eScene::Lobby, eUI::Lobby, false, 0);
    Arrive();
}

void StageTest::Arrive() {
    // Without these frames the wait could end before the loading window has even shown.
    AdvanceFrames(2);
    ASSERT_TRUE(AdvanceUntil([] { return !CpUI_Loading::IsShow(); }));
}

bool StageTest::IsInLobby() { return SceneMgr::CurScene() == eScene::Lobby; }

void StageTest::Enter(eStageType type) {
    m_Tbl.StageType = type;
    Stage::m_Stage = Shared<CStage>::Make();
    Stage::m_Stage->tbl = &m_Tbl;
    Stage::m_Stage->code = m_Tbl.Code;
    SceneMgr::ChangeScene(eScene::Battle, eUI::Battle, false, 0);
    Arrive();
    AdvanceFrames(2);
}

void StageTest::Fight(eStageType type, bool bWin) {
    Enter(type);
    // Nobody fights here, so state and step are set by hand before the result is sent.
    Stage::m_eState = Stage::eState::Battle;
    Stage::m_eStep = eStep::Idle;
    Stage::ProcSendBattleReward(bWin, false);
}
