#pragma once

#include "platform/scene/Object.h"

// Shows one picture after another from a sheet of equal cells: fire, water, a waving flag. No template has it
// yet.

class CpAnimateTiledTexture : public Component {
public:
    void OnUpdate() override;

    int colCount = 4;
    int rowCount = 4;
    // The first cell, counted from the upper left, and how many are shown.
    int rowNumber = 0;
    int colNumber = 0;
    int totalCells = 4;
    int fps = 10;
    FIELDS(colCount, rowCount, rowNumber, colNumber, totalCells, fps)
};
