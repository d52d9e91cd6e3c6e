#pragma once

#include "platform/Prelude.h"

// Looks into the future: a copy of the running game does something at once, and nothing comes of it.

namespace Twin {

// The request that a touch would bring, as text to compare. Empty when it brings none.
std::string WhatATapSends(Vec2 place);

}
