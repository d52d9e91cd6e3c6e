/*
 * Builds a gift from the server's record; the title alone passes through WhatWasTyped, and
 * strMessage stays empty.
 */
#include "player/model/CGift.h"

#include "platform/ui/Typed.h"

CGift::CGift(const GIFT_DATA& gift)
    : Serial(gift.nSerial), strName(gift.szName), strSender(gift.szSender), wIndex(gift.wIndex),
      nCount(gift.nCount), date(gift.tDate), giftType(gift.byGiftType), rewardtype(gift.nRewardType),
      tTimeLift(gift.tTimeLift), strTitle(WhatWasTyped(ToText(gift.szTitle))) {}
