#pragma once

// Web pages of the publisher, shown inside the game.

namespace Webview {

// False when none was open.
bool Close();

}
