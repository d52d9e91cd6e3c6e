#pragma once

// A web page inside the game, over everything else. There is one at most.

namespace WebPage {

// The margin stays free on all four sides, in pixels. The page can send messages to the game.
void Open(std::string_view address, int margin, std::function<void(const std::string& message)> listener);
// False when none was open.
bool Close();

// The open page sends a message. Only tests make this happen.
void Send(std::string message);

}
