#include "platform/anim/Clips.h"

void ClipTime::AdvanceAll() {}
