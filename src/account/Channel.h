#pragma once

// The servers that the player can choose between.

namespace Channel {

inline int m_nRecentChannel = 0; // the one chosen last

// The key of its name; empty for those without one.
std::string_view GetServerString();

}
