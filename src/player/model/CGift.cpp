#include "player/model/CGift.h"

CGift::CGift(const GIFT_DATA& gift)
    : Serial(gift.nSerial), strName(gift.szName), strSender(gift.szSender), wIndex(gift.wIndex),
      nCount(gift.nCount), date(gift.tDate), giftType(gift.byGiftType), rewardtype(gift.nRewardType),
      tTimeLift(gift.tTimeLift), strTitle(gift.szTitle) {}
