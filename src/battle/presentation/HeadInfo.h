#pragma once

// The bars above the heads of those who fight.

namespace HeadInfo {

void Init();

}
