#pragma once

// What the orders of heroes and items are made of. Below 0: lhs comes first.

inline int HigherFirst(auto lhs, auto rhs) { return (lhs < rhs) - (lhs > rhs); }
