#pragma once

// What the screen shows, so that the tour finds pictures that don't show what they are named after.

namespace Seen {

// Logs an error that names the picture when it shows only the town, or the same as an earlier one.
void Check(std::string_view strPicture);

}
