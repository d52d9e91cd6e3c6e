/*
 * One window serves two pages, the list of battles and a look into one of them, and Show switches
 * on whichever the state asks for. The list draws from User::BattleRoomList and the look from
 * BattleRecord::m_BattleRecordInfo, so these have to be filled before Show is called. The row
 * widgets are made once in OnCreated; after that the lists call back with a row and a data index
 * to have a row filled. RoomAt goes the other way, from a row to the room it shows.
 */
#include "modes/CpUI_HallOfHeroes.h"

#include "battle/stage/Team.h"
#include "core/debug/CpDebug.h"
#include "modes/BattleRecord.h"
#include "modes/CpUI_HallOfHeroesInfo_Item.h"
#include "modes/CpUI_HallOfHeroesList_Item.h"
#include "modes/CpUI_HallOfHeroes_Gift.h"
#include "platform/base/Date.h"
#include "platform/base/Sort.h"
#include "player/User.h"
#include "quests/Tutorial.h"
#include "ui/Figures.h"
#include "ui/Rows.h"

REGISTER(CpUI_HallOfHeroes)

static std::weak_ordering NewestFirst(const Shared<CBattleRoomData>& lhs,
                                      const Shared<CBattleRoomData>& rhs) {
    // The sides are swapped so that the larger creation time comes first.
    return std::int64_t(rhs->m_BattleRoomData.tCreate) <=> std::int64_t(lhs->m_BattleRoomData.tCreate);
}

void CpUI_HallOfHeroes::Show(bool bShow, eUIState nState) {
    if (!bShow) return Close(true);
    // Summon and CNT have no page here. They are turned away before m_UIState changes, so it still
    // names the last page that did open.
    if (nState >= eUIState::Summon || !Open()) return;
    m_UIState = nState;
    bool bList = nState == eUIState::Default;
    m_This->m_goListRoot->SetActive(bList);
    m_This->m_goInfoRoot->SetActive(!bList);
    bList ? m_This->UpdateUI_List() : m_This->UpdateUI_BattleInfo();
    using enum eTutorial_1;
    if (bList) Tutorial::StartTutorialAfter(Random_Boss_0, Random_Boss_0, Random_Boss_1);
}

void CpUI_HallOfHeroes::OnCreated() {
    MakeRows<CpUI_HallOfHeroesList_Item>(&m_CpUIList_List->Owner(), "HallRoom", m_aCpUI_List);
    m_CpUIList_List->Init();
    // nListIdx is the widget and nDataIdx the entry it has to show now; a row without an entry
    // isn't filled.
    m_CpUIList_List->onUpdateList = [this](int nListIdx, int nDataIdx) {
        if (auto room = EntryFor(m_aCpUI_List[nListIdx], User::BattleRoomList, nDataIdx))
            m_aCpUI_List[nListIdx]->UpdateUI(**room);
    };

    MakeRows<CpUI_HallOfHeroesInfo_Item>(&m_CpUIList_Info->Owner(), "pf_HallOfHeroes_InfoSlot", m_aCpUI_Info);
    m_CpUIList_Info->Init();
    m_CpUIList_Info->onUpdateList = [this](int nListIdx, int nDataIdx) {
        const BattleRecord::CBattleRecordInfo& record = BattleRecord::m_BattleRecordInfo;
        if (auto fighter = EntryFor(m_aCpUI_Info[nListIdx], record.m_aBRInfo, nDataIdx))
            m_aCpUI_Info[nListIdx]->UpdateUI(*fighter, fighter->m_Data.szName == record.m_BRData.szMvp);
    };
}

Shared<CBattleRoomData> CpUI_HallOfHeroes::RoomAt(int nListIdx) {
    // IsShow has to come first, since the other branch goes through m_This.
    auto room = IsShow() ? EntryOf(m_This->m_CpUIList_List, nListIdx, User::BattleRoomList) : nullptr;
    return room ? *room : nullptr;
}

// All battles

void CpUI_HallOfHeroes::UpdateUI_List() {
    // The shared list itself is sorted, not a copy, and before Refresh: the rows and RoomAt both
    // look up their entries in it by index.
    Sort(User::BattleRoomList, NewestFirst);
    m_goEmptyList->SetActive(User::BattleRoomList.empty());
    m_CpUIList_List->Refresh(static_cast<int>(User::BattleRoomList.size()));
    Shared<CBattleRoomData> own = BattleRecord::FindOwnRoom();
    m_MyList->SetActive(static_cast<bool>(own));
    m_goEmptyMyInfo->SetActive(!own);
    if (own) m_MyList->UpdateUI(*own);
    m_Gift->UpdateUI();
}

// One of them

void CpUI_HallOfHeroes::UpdateUI_BattleInfo() {
    const BattleRecord::CBattleRecordInfo& record = BattleRecord::m_BattleRecordInfo;
    // The root of the page is already active here, but its contents stay untouched when the stage
    // isn't in the table.
    if (!StageTbl::GetData(record.m_BRData.wStageIdx)) return CpDebug::Log(" (UpdateUI_BattleInfo)");
    m_CpUIList_Info->ShowFromStart(static_cast<int>(record.m_aBRInfo.size()));
    UpdateUI_Enemies();
    UpdateUI_Time();
}

void CpUI_HallOfHeroes::UpdateUI_Time() {
    std::int64_t nRemaining = BattleRecord::RemainingTime(BattleRecord::m_BattleRecordInfo.m_BRData);
    m_goInfoBattleStart->SetActive(nRemaining > 0);
    m_goInfoBattleEnd->SetActive(nRemaining == 0);
    m_ulSelecBattleTime->SetText(ToText(Duration(static_cast<double>(nRemaining))));
}

void CpUI_HallOfHeroes::UpdateUI_Enemies() {
    // Slot 0 is kept for the leader wherever he stands in the record, so the others count from 1.
    // Those for whom no slot is left aren't shown.
    int nNext = 1;
    for (const Ref<CpUI_UnitSlot>& slot : m_aEnemyUnitSlot) slot->SetActive(false);
    for (const Ref<Object>& mask : m_goEnemyUnitMask) mask->SetActive(false);
    for (const MOB_GEN_INFO& enemy : BattleRecord::m_BattleRecordInfo.m_aMobGenInfo) {
        if (!UnitTbl::GetData(enemy.m_wIdx)) continue;
        if (enemy.m_byLeader == 1)
            UpdateUI_Enemy(0, enemy);
        else if (nNext < std::ssize(m_aEnemyUnitSlot))
            UpdateUI_Enemy(nNext++, enemy);
    }
    constexpr float Pitch = 116; // they stay in the middle
    // By now nNext counts the slots in use, with the leader's place included. Each unused slot
    // moves the group by half a pitch: a boss with two others makes nNext 3, and 58 * (5 - 3)
    // moves it by 116.
    m_goBattleInfo->SetX(Pitch / 2 * static_cast<float>(std::ssize(m_aEnemyUnitSlot) - nNext));
}

void CpUI_HallOfHeroes::UpdateUI_Enemy(int nSlot, const MOB_GEN_INFO& enemy) {
    Shared<CUnitInfo> info = Stage::MakeInfo(UnitTbl::GetData(enemy.m_wIdx), enemy.m_byLv);
    m_aEnemyUnitSlot[nSlot]->SetActive(true);
    m_aEnemyUnitSlot[nSlot]->UpdateUI_HP(info, enemy.m_nHp, enemy.m_nHp_Max);
    m_aEnemyUnitSlot[nSlot]->m_CpUI_UnitIcon->UpdateUI(info, true, false, true); // foes know no highest level
    m_goEnemyUnitMask[nSlot]->SetActive(enemy.m_nHp < 1);
    // Only the boss has labels for his name and level outside his slot.
    if (nSlot != 0) return;
    m_ulEnemyBossName->SetText(info->tbl->aName[CurLanguage]);
    m_ulEnemyBossLevel->SetText(AtLevel(int(enemy.m_byLv)));
}
