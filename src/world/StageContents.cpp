/*
 * Fills rows of icons with a stage's foes and prizes, looked up in the tables by code. The number
 * of icons decides how many are shown; codes beyond that are left out.
 */
#include "world/StageContents.h"

#include "player/model/CItem.h"

void StageContents::ShowFoes(std::span<const Ref<CpUI_UnitIcon>> aIcon, const CStageData& stage) {
    ShowFoes(aIcon, stage.aMobIcon);
}
void StageContents::ShowFoes(std::span<const Ref<CpUI_UnitIcon>> aIcon,
                             std::span<const std::string_view> aCode) {
    for (int i = 0; i < std::ssize(aIcon); ++i) {
        auto foe = Shared<CUnitInfo>::Make();
        // An icon without a code keeps a foe without a table row, which isn't valid and so hides
        // the icon.
        if (i < std::ssize(aCode)) foe->tbl = UnitTbl::GetData(aCode[i]);
        aIcon[i]->SetActive(foe->IsValid());
        if (foe->IsValid()) aIcon[i]->UpdateUI(foe, false, true, true);
    }
}

void StageContents::ShowPrizes(std::span<const Ref<CpUI_ItemSlot>> aSlot, const CStageData& stage) {
    for (int i = 0; i < std::ssize(aSlot); ++i) {
        auto item = Shared<CItem>::Make();
        if (i < std::ssize(stage.aItemIcon)) item->m_Tbl = ItemTbl::GetData(stage.aItemIcon[i]);
        aSlot[i]->SetActive(item->IsValid());
        // Unlike the foes' icons, a slot is updated even when it is hidden, and then gets the
        // empty item.
        aSlot[i]->UpdateData(item);
    }
}
