/*
 * Stands where the store's lists, purchases and results will be. Purchases, server answers and
 * most commands end in NotBuiltYet, which logs them and opens a box for the commands. The checks
 * before a purchase all pass, so a caller that runs them goes on to AskToBuy or a send function,
 * and the report comes from there. Skipping or closing a reward is the one path that goes further,
 * into CpUI_Store_Reward.
 */
#include "store/Store.h"
#include "pending/NotBuiltYet.h"
#include "rewards/CpUI_Store_Reward.h"
#include "store/CpUI_SelectGacha.h"
#include "store/CpUI_Store.h"
#include "store/CpUI_Store_Gacha.h"
#include "store/Goods.h"
#include "ui/commands/Commands.h"

PENDING void CpUI_Store::UpdateList() { NotBuiltYet(); }
PENDING void CpUI_Store::UpdateUI(eStore) { NotBuiltYet(); }
PENDING void CpUI_Store::UpdateUI_Mileage() { NotBuiltYet(); }
// There is no row for any index, so callers must test the result before reading from it.
PENDING Row<CStoreData> CpUI_Store::GoodsAt(int) const { return nullptr; }

// Zero is given for every argument, here and in DueTime, so neither result can be used to tell one
// item from another.
PENDING std::int64_t Goods::PeriodEnd(int) { return 0; }
PENDING std::int64_t Goods::DueTime(int) { return 0; }
// The same picture is given for each kind of money, and ShortageText likewise has one key for all.
// Both views point at literals and stay valid for the whole run.
PENDING std::string_view Goods::MoneyPicture(eMoneyType) { return "Img_Lobby_Jem"; }
PENDING std::string_view Goods::ShortageText(eMoneyType) { return "STR_MESSAGE_27_6"; }
PENDING Goods::Look Goods::LookOf(Row<CStoreData>) { return {}; }
PENDING std::string Goods::PriceText(Row<CStoreData>, float) { return {}; }
PENDING void Goods::ShowBox(eMsgBoxType, std::string_view, Row<CStoreData>, eCmd, std::string_view) {
    NotBuiltYet();
}
// An empty view made this way has a null data(), so it must be used with its length and not as a C
// string.
PENDING std::string_view Goods::MarketPrice(Row<CStoreData>) { return {}; }
// Returns its own copy, unchanged, so the result outlives the text that was passed in.
PENDING std::string Goods::ConvertPID(std::string_view strStorePid) { return std::string(strStorePid); }

PENDING bool Store::EnableFreeItem() { return false; }
PENDING bool Store::IsAdAvailable() { return false; }
PENDING void Store::SendUseStore(int) { NotBuiltYet(); }
PENDING void Store::SendUseStore(Row<CStoreData>, int) { NotBuiltYet(); }
PENDING void Store::SendUseStoreReq(int, int) { NotBuiltYet(); }
// This and the three checks after it pass for any row, even an empty one, since the row is never
// looked at.
PENDING bool Store::CheckSubscribe(Row<CStoreData>) { return true; }
PENDING bool Store::TimeCheck(Row<CStoreData>) { return true; }
PENDING bool Store::InvenCheck(Row<CStoreData>) { return true; }
PENDING bool Store::CheckMoney(Row<CStoreData>) { return true; }
PENDING void Store::AskToBuy(Row<CStoreData>, float, eCmd) { NotBuiltYet(); }
PENDING void Store::SendCheckSubscribeReq() { NotBuiltYet(); }
PENDING bool Store::IsShow() { return false; }
PENDING void Store::RecvUseStoreRes(const USE_STORE_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Store::RecvUseStoreGachaRes(const USE_STORE_GACHA_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Store::RecvUseStoreGacha11Res(const USE_STORE_GACHA_11_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Store::RecvCheckSubscribeRes(const CHECK_SUBSCRIBE_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Store::RecvUseAdevertiseRes(const USE_ADVERTISE_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Store::RecvMileageGift(const MILEAGE_GIFT_RES_S_TO_C&) { NotBuiltYet(); }
PENDING bool Store::ProcShowEventUnit() {
    NotBuiltYet();
    // The table is emptied before the answer, so entries waiting in it are dropped and a later
    // call doesn't meet them again.
    m_aEventUnitTbl.clear();
    return false;
}
// Only opening is reported; hiding the store does nothing. IsShow answers false in both cases.
PENDING void Store::Show(bool bShow, int) {
    if (bShow) NotBuiltYet();
}
PENDING void Store::ProcSkipStoreResult() {
    // A true answer from the skip means there is nothing more to do here. On false the reward is
    // closed through Cmd_CloseStoreReward, so one press either skips or closes, not both.
    if (!CpUI_Store_Reward::UpdateUi_Effect_Skip()) Cmd_CloseStoreReward();
}
// Start.cpp defines this too, with the same body.
PENDING void Store::Init() { NotBuiltYet(); }
PENDING void Store::BuyLvUpPackage() { NotBuiltYet(); }

PENDING void CpUI_Store_Gacha::Show(bool bShow, int) {
    if (bShow) NotBuiltYet();
}

PENDING void CpUI_SelectGacha::Show(bool bShow) {
    if (bShow) NotBuiltYet();
}

PENDING void Cmd_SelectGacha(int) { NotBuiltYet(); }
PENDING void Cmd_SelectGachaClose() { NotBuiltYet(); }
PENDING void Cmd_SelectGachaRequest() { NotBuiltYet(); }
PENDING void Cmd_OpenStore(int) { NotBuiltYet(); }
PENDING void Cmd_CloseStore() { NotBuiltYet(); }
PENDING void Cmd_StoreHelp(int, int) { NotBuiltYet(); }
// Passes false, which Show in Rewards.cpp takes without a report. The type is there to fill the
// parameter, as Show doesn't read it.
PENDING void Cmd_CloseStoreReward() { CpUI_Store_Reward::Show(false, eRewardType::CNT); }
PENDING void Cmd_UseStore(int, int) { NotBuiltYet(); }
PENDING void Cmd_ST_OpenSelectMarket() { NotBuiltYet(); }
PENDING void Cmd_ST_UseStoreByPCoin() { NotBuiltYet(); }
PENDING void Cmd_Tuto_Ghaca() { NotBuiltYet(); }
PENDING void Cmd_OpenStoreFriendList(int) { NotBuiltYet(); }
PENDING void Cmd_SelectFriendFromFriendList(int) { NotBuiltYet(); }
PENDING void Cmd_OpenGiftBox() { NotBuiltYet(); }
PENDING void Cmd_SendUseStore(int) { NotBuiltYet(); }
PENDING void Cmd_SelectStore(int, int) { NotBuiltYet(); }
// Drops the answer of the skip, so unlike Cmd_ST_SkipStoreResult it never goes on to close the
// reward.
PENDING void Cmd_SkipStoreEffect() { CpUI_Store_Reward::UpdateUi_Effect_Skip(); }
PENDING void Cmd_ST_SkipStoreResult() { Store::ProcSkipStoreResult(); }
PENDING void Cmd_CloseStorePopUp() { NotBuiltYet(); }
PENDING void Cmd_ML_GetGift() { NotBuiltYet(); }
PENDING void Cmd_OpenForceItemTab_AP() { NotBuiltYet(); }
PENDING void Cmd_OpenForceItemTab_SP() { NotBuiltYet(); }
PENDING void Cmd_OpenForceGemTab() { NotBuiltYet(); }
PENDING void Cmd_OpenForceGoldTab() { NotBuiltYet(); }
