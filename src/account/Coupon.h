#pragma once

// Where the player types the code of a coupon. What it is worth comes as a gift.

namespace Coupon {

bool IsShow();

}
