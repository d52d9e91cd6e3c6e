/*
 * Sorts the player's points into the highest mileage tier they reach and the next one above it,
 * and trades them for a gift. The command asks first and sends the request when it runs with the
 * box open; the reply sets the points to zero and works out the tiers anew.
 */
#include "data/KW.h"
#include "net/Net.h"
#include "player/User.h"
#include "social/Gift.h"
#include "store/CpUI_Store.h"
#include "store/Store.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

// Every draw brings points, and whoever has enough of them gets a present.

void Store::UpdateMileageInfo() {
    m_possibleMileageData = m_nextMileageData = nullptr;
    // Tiers are numbered from 1 without a gap and must rise in points, for the walk ends at the
    // first one out of reach. With 150 points against tiers of 100 and 200, the first is possible
    // and the second is next.
    for (int nTier = 1; Row<CMileageData> tier = MileageTbl::GetData(nTier); ++nTier) {
        if (User::data.nMileage < tier->nMileage) {
            m_nextMileageData = tier;
            return;
        }
        m_possibleMileageData = tier;
    }
}

void Cmd_ML_GetGift() {
    constexpr std::string_view questions[] = {"STR_MILEAGE_14", "STR_MILEAGE_13", "STR_MILEAGE_12"};
    if (MsgBox::bShow()) {
        Net::SendOnce(MILEAGE_GIFT_REQ_C_TO_S());
        return;
    }
    Row<CMileageData> tier = Store::m_possibleMileageData;
    if (!tier)
        return MsgBox::Open(eMsgBoxType::OneButton, KW::Get("STR_MILEAGE_18"), KW::Get("STR_MILEAGE_11"));
    // Tier 1 asks with STR_MILEAGE_14, tier 2 with STR_MILEAGE_13, and 3 or above with
    // STR_MILEAGE_12.
    MsgBox::Open(eMsgBoxType::TwoButton, KW::Get(questions[std::min<int>(tier->wIdx, 3) - 1]),
                 KW::Get("STR_MILEAGE_11"), eCmd::ML_GetGift);
}

void Store::RecvMileageGift(const MILEAGE_GIFT_RES_S_TO_C&) {
    User::data.nMileage = 0;
    UpdateMileageInfo();
    if (IsShow()) CpUI_Store::m_This->UpdateUI_Mileage();
    Gift::TellItWaits();
}
