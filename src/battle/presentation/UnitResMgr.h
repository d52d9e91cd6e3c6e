#pragma once

#include "platform/assets/Asset.h"
#include "platform/scene/Object.h"

// The bodies of heroes, pets and monsters, with the shadow and the dust below them. Loading a stage makes
// them ahead, so that none has to be made in the middle of a fight. They are kept until the scene changes.

namespace UnitResMgr {

// None when there is no such model.
Ref<Template> GetData(std::string_view Code);

// Makes one ahead; nothing happens when there is no such model.
void Add_UnitRes(std::string_view Code);
bool Find_UnitRes(std::string_view Code);
// One that was made ahead or a new one. A model made ahead also counts for a code that is only part of its
// name.
Ref<Object> New_UnitRes(std::string_view Code);

// The same for what is below every unit; none when it can't be made.
void Add_CircleShadow();
void Add_RunEffect();
void Add_DashEffect();
Ref<Object> New_CircleShadow();
Ref<Object> New_RunEffect();
Ref<Object> New_DashEffect();

void ClearAll();

}
