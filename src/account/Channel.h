#pragma once

// The server that the player plays on. It is chosen before the login, in a window that the title and the
// login window open.

namespace Channel {

// The only one that this edition has; none where the player chooses.
std::optional<int> OnlyChannel();

// The key of its name; empty for those without one.
std::string_view GetServerString();

void Show(bool bShow);
bool IsShow();

}
