#pragma once

#include "ui/Window.h"

// The boards of daily visits: what the player gets for each day on which he comes. He has it already; the
// boards only show it, one after the other, at the first login of a day.

class CpUI_Attendance : public Window<CpUI_Attendance> {
public:
    // nState is an eAttendanceType. Closing any but the normal board shows the next one, as long as the day's
    // visit hasn't been marked.
    static void Show(bool bShow, int nState);
    // The next board that still runs.
    static void ShowNextAttendance();
};
