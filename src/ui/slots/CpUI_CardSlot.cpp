/*
 * Shows a card's name, picture and grade in a frame. An owned card is checked first and gets its
 * mark for being new, then its table row fills the rest; without a valid card the parts are hidden
 * instead.
 */
#include "ui/slots/CpUI_CardSlot.h"

#include "core/Language.h"
#include "core/debug/CpDebug.h"
#include "core/resources/ResourceMgr.h"
#include "player/DB.h"
#include "ui/slots/Icon.h"

REGISTER(CpUI_CardSlot)

void CpUI_CardSlot::UpdateData(const Shared<CCard>& card) {
    bool bThere = card && card->IsValid();
    m_name->SetActive(bThere);
    m_texcard->SetActive(bThere);
    if (bThere) {
        Update_NewAlram(card);
        return UpdateData(card->m_Tbl);
    }
    m_select->SetActive(false);
    if (m_new) m_new->SetActive(false);
}

void CpUI_CardSlot::UpdateData(Row<CItemData> tbl) {
    if (!tbl) return;
    m_name->SetText(tbl->aName[CurLanguage]);
    auto picture =
        As<Texture>(ResourceMgr::Load("UITexture_ItemCard", tbl->iconResCode, eLoadType::AssetBundle));
    // The name is already set by now; the old picture and grade stay when the new picture or its
    // material can't be had.
    if (!picture) return CpDebug::Log(fmt::format("UITexture_ItemCard/{} :: is null", tbl->iconResCode));
    // A new material for each update, so the texture goes to this slot's own.
    Ref<Material> material = Material::Make(Shader::Find("Unlit/Transparent Colored"));
    if (!material) return CpDebug::Log("Material is Null");
    material->SetTexture(Material::MainTexture, picture);
    m_texcard->SetMaterial(material);
    m_grade->SetPicture(Icon::WithGrade("Img_CardGrade_", tbl->nGrade));
}

void CpUI_CardSlot::Update_NewAlram(const Shared<CCard>& card) {
    if (m_new) m_new->SetActive(DB::IsNew(std::to_string(card->m_Data.Serial)));
}
