#pragma once

#include "platform/render/PictureGroup.h"

// Keeps a figure upright towards whoever looks at it, and turns it over like a leaf of paper when its body
// looks the other way. It stands below the body in the figure's template; what is below it is drawn looking
// to the right.

class CpPaperFigure : public PictureGroup {
public:
    // After the camera has moved.
    static constexpr int Order = 1;
    void OnEnabled() override;
    void OnAfterUpdate() override;

private:
    void StandTowardsCamera(float fTurn);

    float m_fSide = 0; // 1 looks to the right, -1 to the left; between them it is turning over
};
