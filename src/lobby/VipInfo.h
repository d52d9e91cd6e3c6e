#pragma once

// The VIP grades.

namespace VipInfo {

void Show(bool bShow, int nState);

}
