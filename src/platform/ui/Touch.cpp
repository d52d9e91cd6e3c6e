#include "platform/ui/Touch.h"

namespace Touch {

void SendEvents() {}
void ReleaseDestroyed() {}

}
