#pragma once

#include "data/tables/ItemTbl.h"
#include "platform/ui/Sprite.h"

// How windows show a grade and an element: frames, signs and the colours of names.

namespace Icon {

constexpr bool IsGrade(eGrade grade) { return grade >= eGrade::Normal && grade < eGrade::CNT; }
// The name with the number of the grade behind it, or with 0 for what is no grade.
std::string WithGrade(std::string_view strName, eGrade grade);

// Weapons and armour have the frames of heroes.
std::string GetGradeSpriteName(Row<CItemData> tbl);
// A hero's, as a frame or as a sign.
std::string GetGradeSpriteName(Row<CUnitData> tbl, bool bFrame);
std::string_view GetAttributeSpriteName(eAttribute eAtt); // nobody calls it yet

// Slots share their code, and a template may leave out parts of them: nothing happens for none.
void Show(const Ref<Component>& part, bool bShow);
// The sprite stays as it was for what is no grade.
void SetStars(const Ref<Sprite>& sprite, eGrade grade);

}

// By eGrade.
inline const Array<Color, 6> ItemNameColor{Color::FromHex(0xD5D5D5), Color::FromHex(0x74D36D),
                                           Color::FromHex(0x5CD1E5), Color::FromHex(0xE5D85C),
                                           Color::FromHex(0xB677FF), Color::FromHex(0xFF7700)};
