#pragma once

// Web pages of the publisher, shown inside the game. There is one at most.

namespace Webview {

void Open(std::string_view strUrl);
// False when none was open.
bool Close();

}
