#pragma once

#include "platform/base/Date.h"

// Days by the server's calendar, which is the same for all players: what may be done daily begins anew at its
// midnight.

Date ServerDate(std::int64_t tTime);
Date ServerDate(); // now
