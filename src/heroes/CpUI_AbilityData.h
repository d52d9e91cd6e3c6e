#pragma once

#include "data/tables/Effects.h"
#include "net/protocol/Data.h"
#include "platform/ui/Label.h"
#include "platform/ui/Sprite.h"

// A line of a hero's profile about what makes him strong: one of his abilities, or an effect of what he wears
// and has learnt.

class CpUI_AbilityData : public Component {
public:
    // What a value consists of stands between the name and the value.
    void ShowAbility(eAbility ability, std::string_view strValue, std::string_view strParts);
    void ShowEffect(eContEff kind, std::string_view strValue);

    Ref<Label> ul_title, ul_ability, ul_value;
    Ref<Sprite> us_icon, us_mark; // the mark says against whom
    FIELDS(ul_title, ul_ability, ul_value, us_icon, us_mark)

private:
    void Show(std::string_view strName, std::string_view strValue, std::string_view strParts);
};
