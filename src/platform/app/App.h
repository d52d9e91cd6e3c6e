#pragma once

// The program: its window, its loop and its end.

namespace App {

// Opens the window and plays until somebody quits. False at once when there is no display; the caller can go
// on without a window, frame by frame.
bool Run(const std::string& title);
bool HasWindow();

// Every running component hears of it; the program ends with this frame. Without a window it is only written
// down.
void Quit();
bool HasQuit();

// Frames a second at most.
int FrameRate();
void SetFrameRate(int frames);

}
