#include "net/Handler.h"
#include "party/Party.h"
#include "party/SellUnit.h"
#include "player/Forgets.h"

namespace Net {

static const Handlers party{
    On<SELL_UNIT_RES_S_TO_C>("Net_SellUnit", Party::RecvSellUnit, MayBeRefused),
    On<EXTRACT_UNIT_RES_S_TO_C>("Net_ExtractUnit", Party::RecvExtractUnitRes, MayBeRefused),
    On<BUY_GP_RES_S_TO_C>("Net_BuyGp", Party::RecvBuyGP, MayBeRefused),
    On<UPDATE_PARTYINFO_RES_S_TO_C>("Net_UpdatePartyInfoRes", Party::RecvUpdatePartyInfo, MayBeRefused),
    On<EXPLORER_INFO_RES_S_TO_C>("Net_ExplorerInfoRes", Party::RecvExplorerInfoRes,
                                 {.strLog = "Net_ExploreWithFriendRes"}),
};

static const Forgets forgets{[] {
    Party::m_BattleRoomSerial = 0;
    Party::m_bNetworkFlag = false;
}};

}
