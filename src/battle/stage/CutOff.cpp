#include "battle/stage/CutOff.h"

#include "battle/Stage.h"
#include "data/KW.h"
#include "platform/settings/Settings.h"
#include "player/User.h"
#include "ui/MsgBox.h"

namespace {

constexpr std::string_view Fighter = "FIGHTING"; // whose fight goes on
constexpr std::string_view Kind = "FIGHTING_IN"; // in which kind of stage

// Where only the damage would have counted.
bool IsForDamage(eStageType type) {
    constexpr eStageType kinds[] = {eStageType::Raid, eStageType::GuildRaid, eStageType::HallOfHeroes};
    return std::ranges::find(kinds, type) != std::end(kinds);
}

}

// The story's own battle costs nothing, and begins anew.
void CutOff::Begin() {
    if (Stage::StageType() == eStageType::Tutorial) return;
    Settings::Set(Fighter, User::GameID);
    Settings::Set(Kind, static_cast<int>(Stage::StageType()));
}

void CutOff::End() {
    if (Settings::Has(Fighter)) Settings::Delete(Fighter);
}

bool CutOff::Tell() {
    if (!Settings::Has(Fighter) || Settings::Text(Fighter) != User::GameID) return false;
    End();
    // The town goes on with its lessons after it.
    bool bDamage = IsForDamage(static_cast<eStageType>(Settings::Int(Kind)));
    MsgBox::Open(eMsgBoxType::OneButton,
                 KW::Get(bDamage ? "STR_BATTLE_CUT_OFF_DAMAGE" : "STR_BATTLE_CUT_OFF"), "default",
                 eCmd::ToLobby);
    return true;
}
