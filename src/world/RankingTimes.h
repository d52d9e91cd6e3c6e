#pragma once

#include "platform/base/Date.h"

// Rankings close at midnight by the server's clock: each night, or in the night to Monday. For half an hour
// after that the server counts, and gives nobody a reward.

namespace RankingTimes {

enum class ePeriod { Day, Week };

bool IsCounting(ePeriod period);
Duration UntilEnd(ePeriod period);

}
