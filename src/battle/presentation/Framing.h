#pragma once

#include "platform/base/Maths.h"

// Keeps everybody who fights where no button covers him, and as large as there is room: the battle's picture
// is enlarged and moved, its camera stays where it is. The battle's camera calls this once a frame, when it
// has moved.

class Framing {
public:
    void Update();

private:
    Vec3 m_vFrom{0}, m_vAhead{0}; // the view of the last frame
};
