#include "lobby/CpUI_Lobby.h"

#include "pending/NotBuiltYet.h"

void CpUI_Lobby::UpdateUI_Alram() { NotBuiltYet(); }
void CpUI_Lobby::UpdateHottimeUI() { NotBuiltYet(); }
