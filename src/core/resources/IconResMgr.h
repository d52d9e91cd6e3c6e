#pragma once

#include "platform/render/Texture.h"

// The icons that windows show: items, heroes, skills, ranks, banners.

namespace IconResMgr {

// From an icon bundle, or from the built-in folders when its name is empty. None when there is no such icon.
Ref<Texture> GetData(std::string_view bundleName, std::string_view Code);

}
