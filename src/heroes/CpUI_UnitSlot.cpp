/*
 * Fills one entry of a list from a CUnitInfo. UpdateUI is the usual way in and covers name, icon,
 * new mark, experience and equipment; UpdateUI_HP turns the same entry into a health display,
 * without experience and equipment marks. Both go through ShowWho for name and icon.
 */
#include "heroes/CpUI_UnitSlot.h"

#include "core/Utility.h"
#include "heroes/Growth.h"
#include "heroes/LevelFromExp.h"
#include "player/DB.h"
#include "player/Possessions.h"
#include "player/model/CItem.h"
#include "ui/CpTweenCmd.h"
#include "ui/slots/Icon.h"

REGISTER(CpUI_UnitSlot)

using Icon::Show;

void CpUI_UnitSlot::UpdateUI(const Shared<CUnitInfo>& info, bool bUpdateEquip) {
    if (!info || !info->IsValid()) return;
    ShowWho(info);
    Update_NewAlram(info);
    ShowExperience(*info);
    if (m_goEquip) MakeRoom(info->IsPet());
    if (bUpdateEquip)
        UpdateUI_Equip(info);
    else
        HideEquipMarks();
}

// Pets wear nothing, so their pictures are larger.
void CpUI_UnitSlot::MakeRoom(bool bPet) {
    // Runs for templates with m_goEquip; those need the experience gauge and the party mark too,
    // as neither is checked here.
    m_goEquip->SetActive(!bPet);
    m_CpUI_UnitIcon->Owner().SetY(bPet ? -8 : 18);
    m_CpUI_UnitIcon->Owner().SetScale(bPet ? 1.25f : 1.0f);
    m_exp_gage->Owner().SetY(bPet ? -80 : -40);
    m_party->Owner().SetY(bPet ? -8 : 17);
}

void CpUI_UnitSlot::UpdateUI_Equip(const Shared<CUnitInfo>& info) {
    // Who is about to be fed or to grow isn't dressed.
    bool bCanEquip = !Growth::IsScreen(UIMgr::CurUIState()) && !info->IsPet();
    for (int nSlot = 0; nSlot < std::ssize(m_equip); ++nSlot) {
        // An empty place holds an item that isn't valid rather than null, so it can be asked
        // without a check.
        const Shared<CItem>& worn = info->equip[nSlot];
        bool bWorn = worn->IsValid();
        Show(m_equip[nSlot], bWorn);
        Show(m_equip_enable[nSlot], !bWorn && bCanEquip && User::HasEquipmentFor(eEquipSlot(nSlot)));
        if (bWorn) CpTweenCmd::Texture(m_equip[nSlot], "UITexture_Icon_Item", worn->m_Tbl->iconResCode);
    }
}

void CpUI_UnitSlot::UpdateUI_HP(const Shared<CUnitInfo>& info, int nCurrentHp, int nMaxHp) {
    if (!info || !m_hp_gauge || !m_hp_gauge_bg || !m_hp_rate) return;
    m_grade_bg->SetPicture("Frame_RN02");
    HideEquipMarks();
    Show(m_exp_gage, false);
    m_hp_gauge_bg->SetActive(true);
    m_hp_gauge->SetActive(true);
    float fLeft = ShareOf(nCurrentHp, nMaxHp);
    m_hp_gauge->SetFillAmount(fLeft);
    // A share of 0.25 fills a quarter of the gauge and reads 25%.
    m_hp_rate->SetText(ToText(fLeft * 100, "f0") + "%");
    ShowWho(info);
}

void CpUI_UnitSlot::Update_NewAlram(const Shared<CUnitInfo>& info) {
    bool bNew = DB::IsNew(std::to_string(info->data.Serial));
    if (bNew && m_usNew) m_usNew->SetNaturalSize();
    if (m_goNewObj) m_goNewObj->SetActive(bNew);
}

void CpUI_UnitSlot::ShowWho(const Shared<CUnitInfo>& info) {
    // UpdateUI has ruled out invalid units by now, but UpdateUI_HP checks just for null, so the
    // table row is read after a check of its own.
    if (info->IsValid()) Utility::SetTextWithFont(m_name, info->tbl->aName[CurLanguage]);
    m_CpUI_UnitIcon->UpdateUI(info, true, true, true);
}

void CpUI_UnitSlot::ShowExperience(const CUnitInfo& info) {
    if (m_exp_gage) m_exp_gage->SetFillAmount(LevelFromExp(info).fShare);
}

void CpUI_UnitSlot::HideEquipMarks() {
    for (const Ref<Sprite>& mark : m_equip_enable) Show(mark, false);
}
