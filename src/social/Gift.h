#pragma once

#include "data/tables/StoreTbl.h"
#include "net/protocol/Gift.h"

// The gift box.

namespace Gift {

void Init();

inline std::int64_t m_tPlayTime = 0; // running time from which the gifts' remaining time counts

// Sends a friend an article of the store, which the player pays.
void SendGiftReq(std::string_view strFriend, Row<CStoreData> goods);

// The server's replies
void RecvSendGiftRes(const SEND_GIFT_RES_S_TO_C& recv);
void RecvReceiveGiftRes(const RECEIVE_GIFT_RES_S_TO_C& recv);
void RecvReceiveAllGiftsRes(const RECEIVE_ALL_GIFTS_RES_S_TO_C& recv);
void AddGiftRes(const ADD_GIFT_RES_S_TO_C& recv);

}
