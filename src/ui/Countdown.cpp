/*
 * Each test of the condition takes one frame's game time off a counter kept in the lambda.
 */
#include "ui/Countdown.h"

#include "ui/Connecting.h"
#include "ui/News.h"

Until Countdown(float fSeconds) {
    return Until([fLeft = fSeconds]() mutable {
        if (!News::IsAsked() && !CpUI_Connecting::IsShow()) fLeft -= Clock::Delta();
        return fLeft <= 0;
    });
}
