#pragma once

// What passes by while the player does something else must not lie over what he could press, as long as there
// is another place for it.

namespace Passing {

// Brings a line of the chat and news from elsewhere, and logs an error that names the picture when one of
// them covers a button.
void Check(std::string_view strPicture);

}
