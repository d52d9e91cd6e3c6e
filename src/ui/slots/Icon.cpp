/*
 * Makes the names of pictures from a fixed beginning and the number of a grade, and changes parts
 * of slots only where they exist. The pictures must therefore be named by the numbers of eGrade.
 */
#include "ui/slots/Icon.h"

std::string Icon::WithGrade(std::string_view strName, eGrade grade) {
    return fmt::format("{}{}", strName, IsGrade(grade) ? static_cast<int>(grade) : 0);
}

std::string Icon::GetGradeSpriteName(Row<CItemData> tbl) {
    // No row counts as like a hero, with the Normal grade.
    bool bLikeHeroes = !tbl || tbl->itemType == eItemType::Weapon || tbl->itemType == eItemType::Armor;
    return WithGrade(bLikeHeroes ? "Img_UnitIcon_Grade_" : "Img_ItemIcon_grade_",
                     tbl ? tbl->nGrade : eGrade::Normal);
}

std::string Icon::GetGradeSpriteName(Row<CUnitData> tbl, bool bFrame) {
    // Without a row it is the sign, even if a frame was asked for.
    return WithGrade(tbl && bFrame ? "Img_ItemIcon_grade_" : "Img_UnitIcon_Grade_",
                     tbl ? tbl->grade : eGrade::Normal);
}

std::string_view Icon::GetAttributeSpriteName(eAttribute eAtt) {
    using enum eAttribute;
    constexpr std::pair<eAttribute, std::string_view> names[] = {
        {Tree, "Img_Battle_material_tree"},  {Earth, "Img_Battle_material_ground"},
        {Iron, "Img_Battle_material_metal"}, {Water, "Img_Battle_material_water"},
        {Fire, "Img_Battle_material_fire"},
    };
    for (const auto& [attribute, name] : names)
        if (attribute == eAtt) return name;
    // Anything outside the five elements gets the picture of fire.
    return "Img_Battle_material_fire";
}

void Icon::Show(const Ref<Component>& part, bool bShow) {
    if (part) part->SetActive(bShow);
}

void Icon::SetStars(const Ref<Sprite>& sprite, eGrade grade) {
    // Stars count from one and have two digits: grade number 0 gives Img_RN_Star_01.
    if (sprite && IsGrade(grade))
        sprite->SetPicture(fmt::format("Img_RN_Star_{:02}", static_cast<int>(grade) + 1));
}
