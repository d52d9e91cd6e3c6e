/*
 * Resets the passives of the kingdom war, logs a missing battlefield and holds the small display
 * methods of its two components.
 */
#include "arena/KingdomWar.h"

#include "core/debug/CpDebug.h"
#include "player/User.h"
#include "player/model/CArea.h"

REGISTER(CpUI_KingdomWar_Alarm)
REGISTER(CpUI_Area_KingdomArea)

void KingdomWar::Init() {
    constexpr std::size_t Area = 5, Stages = 5; // where it is to be fought
    aPassive = {};
    // Index 5 needs at least six entries. The areas are tested first, because the second test
    // already reads aArea[5].
    if (User::aArea.size() <= Area || User::aArea[Area]->aStage.size() <= Stages)
        CpDebug::Log("Wrong Setting");
}

void CpUI_KingdomWar_Alarm::Show() { Copy(m_KingdomEffect_Velmora); }

void CpUI_Area_KingdomArea::Check() {
    VisitFields([](std::string_view name, auto& part) {
        if (!part) CpDebug::Log(name);
    });
}
