/*
 * Shows the player's hero stones, the boss whom the chosen one calls, and whether he can be
 * summoned now. The choice is kept in BattleRecord::m_CurSelectedHeroStone, so UpdateUI has to run
 * after it changes for the mark and the boss to follow. UpdateUI gathers the stones afresh from
 * the player's items, and both the rows and StoneAt go by that list. The waiting time is also
 * redrawn by a task that OnCreated starts.
 */
#include "modes/CpUI_HallOfHeroes_Summon.h"

#include "battle/stage/Team.h"
#include "battle/units/CUnit.h"
#include "modes/BattleRecord.h"
#include "modes/CpUI_HallOfHeroes_Gift.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "quests/Tutorial.h"
#include "ui/PlaceInRow.h"
#include "ui/Rows.h"
#include "world/StageContents.h"

REGISTER(CpUI_HallOfHeroes_Summon)

namespace {

using BattleRecord::m_CurSelectedHeroStone;

// Where the chosen stone leads.
Row<CStageData> StageOfStone() {
    // The makeCode of a stone is the key of its stage. Without a valid stone there is no stage,
    // and UpdateUI_Boss then shows the empty page.
    bool bThere = m_CurSelectedHeroStone && m_CurSelectedHeroStone->IsValid();
    return bThere ? StageTbl::GetData(m_CurSelectedHeroStone->m_Tbl->makeCode) : nullptr;
}

// The room exists only for this call: UpdateData fills in its boss from the stage index. The stage
// must not be null.
Row<CUnitData> BossOf(Row<CStageData> stage) {
    CBattleRoomData room;
    room.m_BattleRoomData.wStageIdx = stage->wIdx;
    room.UpdateData();
    return room.m_BossTbl;
}

}

void CpUI_HallOfHeroes_Summon::Show(bool bShow) {
    if (!bShow) return Close(true);
    if (!Open()) return;
    UpdateUI();
    using enum eTutorial_1;
    // UpdateUI has filled m_HeroStone just before, so this part of the tutorial starts only when
    // there is a stone to point at.
    if (!m_This->m_HeroStone.empty())
        Tutorial::StartTutorialAfter(Random_Boss_0, Random_Boss_1, Random_Boss_2);
}

void CpUI_HallOfHeroes_Summon::OnCreated() {
    MakeRows<CpUI_ItemSlot>(&m_CpUIList_Summon->Owner(), "pf_HallOfHeroes_SummonListSlot", m_aUnitSlot);
    m_CpUIList_Summon->Init();
    m_CpUIList_Summon->onUpdateList = [this](int nListIdx, int nDataIdx) {
        const Ref<CpUI_ItemSlot>& slot = m_aUnitSlot[nListIdx];
        auto stone = EntryFor(slot, m_HeroStone, nDataIdx);
        if (!stone) return;
        slot->UpdateData(*stone);
        slot->m_Select->SetActive(*stone == m_CurSelectedHeroStone);
    };
    Start(CountDown());
}

Task CpUI_HallOfHeroes_Summon::CountDown() {
    for (;;) {
        co_await Seconds(1);
        // Only the waiting time is redrawn each second; the stones and the boss wait for the next
        // UpdateUI.
        UpdateUI_SummonCooltime();
    }
}

Shared<CItem> CpUI_HallOfHeroes_Summon::StoneAt(int nListIdx) {
    auto stone = IsShow() ? EntryOf(m_This->m_CpUIList_Summon, nListIdx, m_This->m_HeroStone) : nullptr;
    return stone ? *stone : nullptr;
}

void CpUI_HallOfHeroes_Summon::UpdateUI() {
    if (!m_This) return;
    List<Shared<CItem>>& stones = m_This->m_HeroStone;
    stones.clear();
    // The list has to be complete before Refresh, because the rows are filled from it by index.
    std::ranges::copy_if(User::Item, std::back_inserter(stones), [](const Shared<CItem>& item) {
        return item->IsValid() && item->m_Tbl->itemType == eItemType::HeroStone;
    });
    m_This->m_CpUIList_Summon->Refresh(static_cast<int>(stones.size()));
    m_This->UpdateUI_SummonInfo();
    m_This->UpdateUI_Boss();
    m_This->UpdateUI_SummonCooltime();
}

void CpUI_HallOfHeroes_Summon::UpdateUI_SummonInfo() {
    const HERO_STONE_DATA& summons = User::m_HeroStone;
    int nLeft = summons.wHeroStoneRemainingvalue;
    m_ulSummonLv->SetText(ToText(summons.wHeroStoneLevel));
    m_ulSummonCost->SetText(ToText(BattleRecord::SummonCost(), "n0"));
    // The number is white while summons are left and red when there are none.
    m_ulSummonCount->SetText(
        fmt::format("[{}]{}/{}", nLeft > 0 ? "FFFFFF" : "FF0000", nLeft, BattleRecord::MostSummons()));
    m_Gift->UpdateUI();
}

void CpUI_HallOfHeroes_Summon::UpdateUI_Boss() {
    Row<CStageData> stage = StageOfStone();
    Row<CUnitData> boss = stage ? BossOf(stage) : nullptr;
    m_ulEmpty->SetActive(!boss);
    m_goSummonEnemy->SetActive(static_cast<bool>(boss));
    m_Boss->Show(Stage::MakeInfo(boss, 1));
    // Everything below reads the boss or the stage, and a boss is found only when there is a
    // stage.
    if (!boss) return;
    m_Boss->Unit()->ApplyShader(CUnit::m_BasicShader, 0); // in here he doesn't glow as in a fight
    m_ulSummonName->SetText(boss->aName[CurLanguage]);
    List<std::string_view> foes; // each of the group, also the same one twice
    // Places without a code are skipped, so the foes fill the icons from the first on and
    // PlaceInRow gets their true number.
    std::ranges::copy_if(stage->aMobInfo[0].aMobCode, std::back_inserter(foes), IsCode);
    StageContents::ShowFoes(m_aEnemyUnit, foes);
    auto nFoes = static_cast<int>(foes.size());
    for (int i = 0; i < nFoes; ++i) m_aEnemyUnit[i]->Owner().SetX(PlaceInRow(i, nFoes, 100));
}

void CpUI_HallOfHeroes_Summon::UpdateUI_SummonCooltime() {
    std::int64_t nSeconds = BattleRecord::SummonCoolTime();
    // While the player has to wait, the button that resets the time is there instead of the one
    // that summons.
    m_goSummonResetTimeBtn->SetActive(nSeconds > 0);
    m_usSummonBtn->SetActive(nSeconds == 0);
    // With a battle of his own the button turns gray but stays in its place.
    m_usSummonBtn->SetPicture(BattleRecord::FindOwnRoom() ? "ButtonGray" : "Button");
    // Minutes aren't carried over into hours: 3700 seconds read 61:40.
    m_ulSummonCooltime->SetText(fmt::format("{:02}:{:02}", nSeconds / 60, nSeconds % 60));
}
