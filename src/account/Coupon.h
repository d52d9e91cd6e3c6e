#pragma once

#include "net/protocol/Bonus.h"

// Coupon codes that are worth a gift.

namespace Coupon {

void RecvCouponResult(const COUPON_RES_S_TO_C& recv);

}
