#pragma once

#include "platform/render/Font.h"

// Packs the pictures of letters into a few large textures, so that a window's texts need few draw calls.

namespace LetterPages {

// The place of the picture within its page; the offset is the caller's.
TextPicture Add(int width, int height, std::span<const std::uint8_t> pixels);

}
