#pragma once

#include "platform/render/Texture.h"

// The icons that windows show: items, heroes, skills, ranks, banners. They are kept until the scene changes.

namespace IconResMgr {

// From an icon bundle, or from the built-in folders when its name is empty. None when there is no such icon.
// An icon is known by its name alone: whichever bundle it first came from is right for all.
Ref<Texture> GetData(std::string_view bundleName, std::string_view Code);

void ClearAll();

}
