#pragma once

// Short messages in the middle of the screen, which nobody has to press.

namespace CenterMsg {

void Close();

}
