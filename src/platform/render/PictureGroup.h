#pragma once

#include "platform/scene/Object.h"

// Pictures that belong together, such as the parts of a figure: they cover others or are covered as one, and
// when they fade, nothing shines through from one part to the next. It stands above them in their template.

class PictureGroup : public Component {};
