#pragma once

#include "core/resources/ResourceMgr.h"
#include "ui/commands/CpCmd.h"

// Signs, slots and lines of which a window shows many are copies of one template in the bundle "UI". They
// stand below parent in their order, and the first value of all their buttons is their place:
//
//     MakeRows<CpUI_StageInfo>(m_goStage, "pf_WorldMap_StageSlot", m_aStage);

template <class T>
void MakeRows(const Ref<Object>& parent, std::string_view strTemplate, std::span<Ref<T>> aRow) {
    for (int i = 0; i < std::ssize(aRow); ++i) {
        Ref<Object> row = ResourceMgr::Instantiate("UI", strTemplate, eLoadType::AssetBundle);
        row->SetName(std::to_string(i));
        row->SetParent(parent);
        aRow[i] = row->Get<T>();
        for (const Ref<CpCmd>& button : row->GetAllBelow<CpCmd>()) button->Value[0] = i;
    }
}
