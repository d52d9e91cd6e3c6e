#pragma once

// Lets a test put words into everybody's mouth: each text that comes in a message, by the length of its
// field, and the same text when it goes back.

namespace Ghostwriter {

inline std::string (*m_Write)(std::string text, std::size_t units) = nullptr;
inline std::string (*m_Undo)(std::string text) = nullptr;

}
