/*
 * Moves a ring of map blocks along as the party walks toward smaller x. Enter_SetMapSector
 * collects the blocks, Update_MapSector compares the allies with the trigger of the current block,
 * and ProcNextMapSector shifts one block and advances the index. Leave_MapSector lets go of them
 * all.
 */
#include "battle/Stage.h"
#include "battle/stage/Battlefield.h"
#include "battle/units/UnitMgr.h"
#include "core/debug/CpDebug.h"
#include "platform/scene/Level.h"

// The corridor never ends: the block that the party has left is put down behind the one it is crossing.

namespace {

using namespace Stage;

int m_nCurMapSector = 0; // whose trigger is watched

void ProcNextMapSector() {
    int nBlocks = static_cast<int>(m_MapSector.size());
    // Adding nBlocks keeps the index from going negative: with 2 blocks and index 0 it is (0 + 2 -
    // 1) % 2 = 1. Needs two blocks or more, which Update_MapSector ensures.
    const sMapSector& left = m_MapSector[(m_nCurMapSector + nBlocks - 1) % nBlocks];
    left.gameObject->SetWorldPosition(m_MapSector[m_nCurMapSector].trigger->WorldPosition());
    m_nCurMapSector = (m_nCurMapSector + 1) % nBlocks;
}

}

namespace Stage {

void Enter_SetMapSector() {
    m_nCurMapSector = 0;
    m_MapSector.clear();
    // The size of the list is the next number, so the first gap after block_0 ends the search.
    while (Ref<Object> block = Level::Find(fmt::format("block_{}", m_MapSector.size()))) {
        block->SetActive(true);
        m_MapSector.push_back({block, block->Find("trigger"), block->Find("Tsp_Object")});
    }
    m_HighlightMap = Level::Find("Skill_object");
    m_CameraHideMap = Level::Find("Hide_object");
    if (m_MapSector.size() < 2 || !m_HighlightMap) CpDebug::Log("잘못된 맵입니다.");
    if (!m_CameraHideMap) CpDebug::Log("숨길 오브젝트가 없습니다.");
    if (m_HighlightMap) m_HighlightMap->SetActive(false);
    if (m_CameraHideMap) m_CameraHideMap->SetActive(true);
}

void Leave_MapSector() {
    if (m_HighlightMap) m_HighlightMap->SetActive(true);
    for (const sMapSector& sector : std::exchange(m_MapSector, {}))
        if (sector.gameObject) sector.gameObject->SetActive(true);
    m_HighlightMap = m_CameraHideMap = nullptr;
}

void ShowTspObject(bool bShow) {
    for (const sMapSector& sector : m_MapSector)
        if (sector.tspObject) sector.tspObject->SetActive(bShow);
}

void Update_MapSector() {
    if (m_MapSector.size() < 2) return;
    for (const Ref<CUnit>& ally : UnitMgr::Allies()) {
        // Read anew for each ally, because the one before may have moved the index on.
        const Ref<Object>& trigger = m_MapSector[m_nCurMapSector].trigger;
        if (ally->m_eUnitState != eUnitState::Die && trigger && trigger->IsActive() &&
            trigger->WorldPosition().x > ally->Position().x)
            ProcNextMapSector();
    }
}

}
