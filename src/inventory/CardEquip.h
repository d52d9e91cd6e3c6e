#pragma once

// Cards that make equipment stronger.

namespace CardEquip {

void Init();

}
