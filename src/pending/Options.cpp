#include "battle/CpUI_Battle.h"
#include "battle/Stage.h"
#include "pending/NotBuiltYet.h"
#include "store/Store.h"

// What the options, the opening story, the servers and the advertising videos call of features that aren't
// built yet. Whoever builds one takes it out of here.

void Stage::UpdateUI_Battle() {}
void Stage::EndlessDungeonTimer(bool, bool) {}
void Stage::SetShadowOption(int) { NotBuiltYet(); }
void CpUI_Battle::UpdateUI_KW() {}
void Store::SendUseStore(int) { NotBuiltYet(); }
