#pragma once

#include "ui/Window.h"

// The board of daily visits.

class CpUI_Attendance : public Window<CpUI_Attendance> {
public:
    static void Show(bool bShow, int nState);
    // The next reward that is due.
    static void ShowNextAttendance();
};
