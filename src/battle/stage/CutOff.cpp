#include "battle/stage/CutOff.h"

#include "battle/Stage.h"
#include "data/KW.h"
#include "platform/settings/Settings.h"
#include "player/User.h"
#include "ui/MsgBox.h"

static constexpr std::string_view Fighter = "FIGHTING"; // whose fight goes on

// The story's own battle costs nothing, and begins anew.
void CutOff::Begin() {
    if (Stage::StageType() != eStageType::Tutorial) Settings::Set(Fighter, User::GameID);
}

void CutOff::End() {
    if (Settings::Has(Fighter)) Settings::Delete(Fighter);
}

bool CutOff::Tell() {
    if (!Settings::Has(Fighter) || Settings::Text(Fighter) != User::GameID) return false;
    End();
    // The town goes on with its lessons after it.
    MsgBox::Open(eMsgBoxType::OneButton, KW::Get("STR_BATTLE_CUT_OFF"), "default", eCmd::ToLobby);
    return true;
}
