/*
 * Ties the server's replies about sold and extracted units, points and parties to the functions in
 * Party that carry them out, and registers what to send again and what to reset.
 */
#include "net/Handler.h"
#include "party/EditParty.h"
#include "party/SellUnit.h"
#include "player/Forgets.h"
#include "session/Lines.h"

namespace Net {

// With a full bag a part of it may have been done.
static void RecvExtractUnitRes(const EXTRACT_UNIT_RES_S_TO_C& recv) {
    // A full bag is let through before IsReceived is asked, so that what was already removed and
    // gained still gets booked.
    bool bFull = recv.nResult == NET_RESULT::RES_ITEM_INVEN_NEED_EMPTY_SLOT;
    if (bFull || IsReceived(OrReason, recv.nResult)) Party::RecvExtractUnitRes(recv);
}

static const Handlers party{
    On<SELL_UNIT_RES_S_TO_C>("Net_SellUnit", Party::RecvSellUnit, OrReason),
    On<EXTRACT_UNIT_RES_S_TO_C>("Net_ExtractUnit", RecvExtractUnitRes),
    On<BUY_GP_RES_S_TO_C>("Net_BuyGp", Party::RecvBuyGP, OrReason),
    On<UPDATE_PARTYINFO_RES_S_TO_C>("Net_UpdatePartyInfoRes", Party::RecvUpdatePartyInfo),
    On<EXPLORER_INFO_RES_S_TO_C>("Net_ExplorerInfoRes", Party::RecvExplorerInfoRes,
                                 {.strLog = "Net_ExploreWithFriendRes"}),
};

static const LostLines changes{Party::SendAgain};

static const Forgets forgets{[] {
    Party::Init();
    Party::m_eParty = eParty::Normal;
    Party::m_FriendList.clear();
    Party::m_UnitPrevSerial = Party::m_TempUnitSerial = 0;
}};

}
