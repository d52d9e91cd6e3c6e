#pragma once

// Hands what happens to the window on to the game: fingers, mouse and keys to the input, the rest to the
// components' callbacks. For the program's loop alone.

struct SDL_Window;

namespace WindowEvents {

// True when it told the components something.
bool Take(SDL_Window& window);
// Minimised, or behind other programs on a phone.
bool IsHidden();

}
