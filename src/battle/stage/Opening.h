#pragma once

// The performance with which a raid begins: camera flights, the earth shakes, the boss lands.

namespace Stage {

inline bool m_bOpening = false;

void StartOpening();
// One frame of it; true while it lasts.
bool Update_MeetEnemy_Opening();
// Straight to its end; a raid waits for its boss.
void ProcSkipOpening_Raid();

}
