#pragma once

// What players type is shown as typed: no bracket colours or hides a word, and no line break makes it look
// like somebody else's. That holds wherever it is shown, also within a sentence that has colours of its own.
// Whatever a server sends reads so by itself; for what the game's makers write there, take WhatWasTyped.

std::string AsTyped(std::string_view text); // one that is so already stays as it is
std::string WhatWasTyped(std::string_view text);

// Whether others can see any letter of it.
bool IsAnythingVisible(std::string_view text);
