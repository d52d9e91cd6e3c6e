#pragma once

// The x of one of several things that lie side by side around the middle.
constexpr float PlaceInRow(int nth, int nCount, float fPitch) {
    return fPitch * static_cast<float>(2 * nth - nCount + 1) / 2;
}
