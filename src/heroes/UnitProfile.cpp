#include "heroes/UnitProfile.h"

// Some marks are called otherwise than what they stand for.
static constexpr Array<std::string_view, 5> elements{"Tree", "Fire", "Ground", "Metal", "Water"};
static constexpr Array<std::string_view, 4> classes{"Tanker", "Dealer", "Healer", "Supporter"};

static std::string Mark(std::string_view strKind, const auto& words, auto value, std::string_view strSize) {
    auto at = static_cast<std::size_t>(value);
    return at < words.size() ? fmt::format("Img_{}_{}{}", strKind, words[value], strSize) : "";
}

std::string UnitProfile::Get_AttributeSpr_L(eAttribute attr) {
    return Mark("Material", elements, attr, "_L");
}
std::string UnitProfile::Get_AttributeSpr_S(eAttribute attr) {
    return Mark("Material", elements, attr, "_S");
}
std::string UnitProfile::Get_ClassSpr(eClassType classType) {
    return Mark("UnitType", classes, classType, "");
}
std::string UnitProfile::Get_ClassSpr_S(eClassType classType) {
    return Mark("UnitType", classes, classType, "_s");
}
