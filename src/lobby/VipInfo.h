#pragma once

// The VIP grades. Players see one less than the tables say: the first grade is none.

namespace VipInfo {

void Show(bool bShow);
// Looks at the grade after the shown one, or at the one before for 0.
void InfoNext(int nValue);
// Takes the gift of the shown grade.
void SendReward();

}
