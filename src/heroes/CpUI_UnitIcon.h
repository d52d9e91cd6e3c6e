#pragma once

#include "platform/ui/Label.h"
#include "platform/ui/Picture.h"
#include "platform/ui/Sprite.h"
#include "player/model/CUnitInfo.h"

// The portrait by which some forty windows show a hero or a pet, with its element, class, grade and level:
//
//     <UnitIcon name="m_aIcon"/>
//
//     m_aIcon[i]->UpdateUI(User::m_aUnit[i], true, true, true);
//
// A template may leave out what its window never shows, but not the portrait.

class CpUI_UnitIcon : public Component {
public:
    // One that somebody owns; for none and for an empty place nothing but the frame is left. With bLvMax the
    // highest level reads "Max", and with bAttributePixel the mark of the element has its natural size.
    void UpdateUI(const Shared<CUnitInfo>& unitInfo, bool bShowLabel, bool bLvMax, bool bAttributePixel);
    // One that nobody owns yet: rewards, the collection book. With bPixelControl the marks keep their sizes.
    void UpdateUI(Row<CUnitData> tbl, bool bPixelControl);
    // One of whom only these numbers are known; code is the name of the portrait.
    void UpdateUI(std::string_view code, eGrade Grade, eAttribute Attribute, std::uint8_t byLevel,
                  std::uint8_t byUpgrade);
    // Only a portrait; a question mark for an empty name.
    void UpdateUI_Icon(std::string_view strIcon, std::uint8_t byUpgrade);

    // The number, or "Max".
    static std::string LevelToString(eGrade grade, std::uint8_t byLevel, std::uint8_t byUpgrade);
    static std::string LevelToStringPet(eGrade grade, std::uint8_t byLevel, std::uint8_t byUpgrade);

    Ref<Picture> m_Icon;
    Ref<Sprite> m_Attribute, m_Type, m_Grade;
    Ref<Sprite> m_usTrans; // a ring around the portrait of who has transcended
    Ref<Label> m_Lv, m_ulEnchant;
    std::string m_strQuestion = "UITexture_Icon_Etc"; // the bundle of the question mark
    FIELDS(m_Icon, m_Attribute, m_Type, m_Grade, m_usTrans, m_Lv, m_ulEnchant, m_strQuestion)

    // Who was shown last, as far as it was said
    Shared<CUnitInfo> m_UnitInfo;
    Row<CUnitData> m_Tbl;

private:
    void ShowPortrait(std::string_view strBundle, std::string_view strIcon);
    void ShowRing(std::uint8_t byUpgrade);
    void ShowElement(std::string_view strPicture, bool bNaturalSize);
    void SetClass(eClassType classType, bool bNaturalSize);
};
