#pragma once

// Every window that the tour opens in the lobby, in the order of its pictures. A new window gets a line in
// Windows.cpp.

struct TourWindow {
    std::string_view name; // of the picture
    void (*open)();
    float pause = 1; // before the picture, in seconds
};

std::span<const TourWindow> TourWindows();
