#include "inventory/CpUI_InvenUnitPopUp.h"

#include "player/Possessions.h"
#include "player/User.h"
#include "ui/Rows.h"

REGISTER(CpUI_InvenUnitPopUp)

namespace {

using eUIState = CpUI_InvenUnitPopUp::eUIState;

bool IsNotTheFace(const CUnitInfo& unit) { return unit.data.Serial != User::m_GuildInfo.m_nLeaderUnitSerial; }

// Whom a purpose offers.
struct Purpose {
    eUIState state;
    bool (*offers)(const CUnitInfo& unit);
};
constexpr Purpose Purposes[] = {
    {eUIState::LeaderUnitSelect, IsNotTheFace},
    {eUIState::EnchantEnableUnit, IsNotTheFace},
};

}

void CpUI_InvenUnitPopUp::Show(bool bShow, eUIState state) {
    if (!bShow) return Close(true);
    if (Open()) m_This->UpdateUI(state);
}

void CpUI_InvenUnitPopUp::OnCreated() {
    MakeRows<CpUI_UnitSlot>(&m_CpUIList->Owner(), "pf_Inven_Unit_PopUp_Slot", m_aUnit);
    m_CpUIList->onUpdateList = [this](int nListIdx, int nDataIdx) {
        if (auto* unit = EntryFor(m_aUnit[nListIdx], m_aInven, nDataIdx))
            m_aUnit[nListIdx]->UpdateUI(*unit, true);
    };
}

void CpUI_InvenUnitPopUp::UpdateUI(eUIState state) {
    auto purpose = std::ranges::find(Purposes, state, &Purpose::state);
    m_aInven.clear();
    for (const Shared<CUnitInfo>& unit : User::m_aUnit)
        if (unit->IsValid() && purpose != std::end(Purposes) && purpose->offers(*unit))
            m_aInven.push_back(unit);
    m_ulDefault->SetActive(m_aInven.empty());
    m_CpUIList->ShowFromStart(static_cast<int>(m_aInven.size()));
}

Shared<CUnitInfo> CpUI_InvenUnitPopUp::GetUnitByUIIdx(int nListIdx) {
    if (!m_This) return {};
    const Shared<CUnitInfo>* unit = EntryOf(m_This->m_CpUIList, nListIdx, m_This->m_aInven);
    return unit ? *unit : nullptr;
}
