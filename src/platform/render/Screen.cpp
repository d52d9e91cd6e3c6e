#include "platform/render/Canvas.h"

namespace Screen {

void Draw() {}

}
