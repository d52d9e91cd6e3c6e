#pragma once

// Other players type colour marks wherever they can. All that they write must be shown as typed.

namespace Strangers {

// From now on, and also whoever plays.
void TypeMarks();
// Logs an error for each label that reads such a mark in place of showing it.
void Check(std::string_view picture);

}
