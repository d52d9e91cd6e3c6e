/*
 * Compares a stage's price with what the player owns, and opens the box that offers a potion.
 * Everything goes through one table by nCostType; a type that isn't in it counts as payable and
 * brings no offer.
 */
#include "battle/stage/Stamina.h"

#include "battle/Stage.h"
#include "data/KW.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "ui/MsgBox.h"

namespace {

struct Cost {
    int nCostType;
    // Points at the balance in User::data that this cost is taken from.
    I32 USER_DATA::*has;
    std::string_view strName;
    eItemType potion;
    eMsgBoxType use, buy;
};
// OfferStaminaOrLeave uses the cost type as an index, so each entry must stand at the place of its
// nCostType.
constexpr Cost costs[] = {
    {0, &USER_DATA::nSp, "STR_MESSAGE_71", eItemType::SpPotion, eMsgBoxType::UseSp, eMsgBoxType::BuySp},
    {1, &USER_DATA::nAp, "STR_MESSAGE_72", eItemType::ApPotion, eMsgBoxType::UseAp, eMsgBoxType::BuyAp},
};
const Cost* CostOf(const CStageData& tbl) {
    auto cost = std::ranges::find(costs, tbl.nCostType, &Cost::nCostType);
    return cost == std::end(costs) ? nullptr : cost;
}

// Offers to use a potion if the player owns one of this kind, otherwise to buy one.
eMsgBoxType OfferOf(const Cost& cost) { return User::GetWeakestPotion(cost.potion) ? cost.use : cost.buy; }

}

std::string Stage::PriceOf(Row<CStageData> tbl) {
    const Cost* cost = tbl ? CostOf(*tbl) : nullptr;
    return cost && tbl->nCostSP > 0 ? fmt::format("{} {}", tbl->nCostSP, KW::Get(cost->strName)) : "";
}
std::string Stage::CurPrice() { return PriceOf(m_Stage ? m_Stage->tbl : nullptr); }

bool Stage::HasStaminaFor(const CStageData& tbl) {
    const Cost* cost = CostOf(tbl);
    // The exact amount is enough: 10 pays a price of 10.
    return !cost || User::data.*cost->has >= tbl.nCostSP;
}

void Stage::OfferStaminaFor(const CStageData& tbl) {
    if (const Cost* cost = CostOf(tbl)) MsgBox::Open(OfferOf(*cost), "default");
}

// Takes only 0 or 1, as the number goes straight into the table.
void Stage::OfferStaminaOrLeave(int nCostType) {
    MsgBox::Open(OfferOf(costs[nCostType]), "default", "default", eCmd::CloseMsgBox, eCmd::Opt_ToArea,
                 "default", KW::Get("STR_BATTLE_LEAVE"));
}
