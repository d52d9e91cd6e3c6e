#pragma once

#include "net/protocol/Unit.h"
#include "net/protocol/User.h"
#include "player/model/CUnitInfo.h"

// Heroes and pets that the player gives away in the party window: for gold, or for what can be extracted from
// them, which costs points.

namespace Party {

// Both send what is chosen once the player has confirmed it.
void StartSellUnit();
void SendSellUnitReq();
void CancleSellUnit();
void StartExtractUnit();
void ApplyExtractUnit();
void CancleExtractUnit();
void ShowExtractReward();
void BuyGP();

inline List<std::int64_t> m_SelectList_Unit; // the serials of the chosen ones
constexpr int EXTRACT_COST = 5;              // points for each
int GetSellCost();                           // the gold that they bring
int GetExtractCost();
// False for those who fight or stand for the player.
bool CanGiveAway(const Shared<CUnitInfo>& unit);
bool IsSlime(const CUnitInfo& unit); // is there only to be given away
void SelectSlime();
// Slimes stand in front only to be given away. Then the heroes have the order from before.
void EndSlimeOrder();

// Heroes or pets, CpUI_Party::eListState.
void SelectTab(int nState);

// The server's replies
void RecvSellUnit(const SELL_UNIT_RES_S_TO_C& recv);
void RecvExtractUnitRes(const EXTRACT_UNIT_RES_S_TO_C& recv);
void RecvBuyGP(const BUY_GP_RES_S_TO_C& recv);

}
