#include "battle/presentation/CpDragSkillArea.h"

REGISTER(CpDragSkillArea)

// A release also comes when the object was hidden under the finger.
void CpDragSkillArea::OnRelease(const TouchInfo&) {
    if (onDragFinished && IsRunning()) onDragFinished(this);
}
