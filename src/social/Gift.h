#pragma once

#include "data/tables/StoreTbl.h"
#include "net/protocol/Gift.h"
#include "player/model/CGift.h"
#include "rewards/ShownReward.h"

// Rewards and presents that wait in the mailbox until the player takes them, and presents of his own for
// friends. Some don't wait for ever.

namespace Gift {

// Sends a friend an article of the store, which the player pays.
void SendGiftReq(std::string_view strFriend, Row<CStoreData> goods);

// In seconds, below 0 when it is over; none for a gift that waits for ever.
std::optional<std::int64_t> TimeLeft(const CGift& gift);
// Drops those that are over.
void GiftTimeCheckRemove();

// None when the tables don't know what it holds.
ShownReward RewardOf(const CGift& gift);
// Who or what it comes from, and what is written on it; see GiftTexts.cpp.
std::string SourceOf(const CGift& gift);
std::string MessageOf(const CGift& gift);

// What the player has just earned lies here, and not in his bag.
void TellItWaits();

// The server's replies
void RecvSendGiftRes(const SEND_GIFT_RES_S_TO_C& recv);
void RecvReceiveGiftRes(const RECEIVE_GIFT_RES_S_TO_C& recv);
void RecvReceiveAllGiftsRes(const RECEIVE_ALL_GIFTS_RES_S_TO_C& recv);
void AddGiftRes(const ADD_GIFT_RES_S_TO_C& recv);

}
