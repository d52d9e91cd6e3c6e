#include "store/Store.h"
#include "pending/NotBuiltYet.h"
#include "store/CpUI_Package.h"
#include "store/CpUI_Store.h"
#include "store/Goods.h"
#include "store/Package.h"
#include "store/RefreshStore.h"
#include "ui/commands/Commands.h"

PENDING void Package::Show(bool bShow, int) {
    if (bShow) NotBuiltYet();
}
PENDING void Package::Bought(Row<CStoreData>) {}
PENDING void Package::Set_StorePackage() {}
PENDING void Package::Init_DailyPackage() { NotBuiltYet(); }

PENDING void CpUI_Package::Show(bool bShow, int) {
    if (bShow) NotBuiltYet();
}

PENDING void RefreshStore::RecvStoreGacha(const REFRESH_STORE_GACHA_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void RefreshStore::RecvBuyItem(const REFRESH_STORE_BUY_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void RefreshStore::RecvRenewalItem(const REFRESH_STORE_RENEWAL_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void RefreshStore::Show(bool bShow, int) {
    if (bShow) NotBuiltYet();
}

PENDING bool RefreshStore::RefreshStoreAlram() { return false; }

PENDING void CpUI_Store::UpdateList() { NotBuiltYet(); }
PENDING void CpUI_Store::UpdateUI(eStore) { NotBuiltYet(); }
PENDING void CpUI_Store::UpdateUI_Mileage() { NotBuiltYet(); }
PENDING Row<CStoreData> CpUI_Store::GoodsAt(int) const { return nullptr; }

PENDING std::int64_t Goods::PeriodEnd(int) { return 0; }
PENDING std::int64_t Goods::DueTime(int) { return 0; }
PENDING std::string_view Goods::MoneyPicture(eMoneyType) { return "Img_Lobby_Jem"; }
PENDING std::string_view Goods::ShortageText(eMoneyType) { return "STR_MESSAGE_27_6"; }
PENDING Goods::Look Goods::LookOf(Row<CStoreData>) { return {}; }
PENDING std::string Goods::PriceText(Row<CStoreData>, float) { return {}; }
PENDING void Goods::ShowBox(eMsgBoxType, std::string_view, Row<CStoreData>, eCmd, std::string_view) {
    NotBuiltYet();
}
PENDING std::string_view Goods::MarketPrice(Row<CStoreData>) { return {}; }
PENDING std::string Goods::ConvertPID(std::string_view strStorePid) { return std::string(strStorePid); }

PENDING void Store::SendUseStore(int) { NotBuiltYet(); }
PENDING void Store::SendUseStore(Row<CStoreData>, int) { NotBuiltYet(); }
PENDING void Store::SendUseStoreReq(int, int) { NotBuiltYet(); }
PENDING bool Store::CheckSubscribe(Row<CStoreData>) { return true; }
PENDING bool Store::TimeCheck(Row<CStoreData>) { return true; }
PENDING bool Store::InvenCheck(Row<CStoreData>) { return true; }
PENDING bool Store::CheckMoney(Row<CStoreData>) { return true; }
PENDING void Store::AskToBuy(Row<CStoreData>, float, eCmd) { NotBuiltYet(); }
PENDING void Store::SendCheckSubscribeReq() { NotBuiltYet(); }
PENDING bool Store::IsShow() { return false; }
PENDING void Store::RecvUseStoreRes(const USE_STORE_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Store::RecvCheckSubscribeRes(const CHECK_SUBSCRIBE_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Store::Show(bool bShow, int) {
    if (bShow) NotBuiltYet();
}
PENDING void Store::Init() { NotBuiltYet(); }
PENDING void Store::BuyLvUpPackage() { NotBuiltYet(); }

PENDING void Cmd_ToRefreshStore(int) { NotBuiltYet(); }
PENDING void Cmd_OpenStore(int) { NotBuiltYet(); }
PENDING void Cmd_CloseStore() { NotBuiltYet(); }
PENDING void Cmd_StoreHelp(int, int) { NotBuiltYet(); }
PENDING void Cmd_UseStore(int, int) { NotBuiltYet(); }
PENDING void Cmd_ST_OpenSelectMarket() { NotBuiltYet(); }
PENDING void Cmd_ST_UseStoreByPCoin() { NotBuiltYet(); }
PENDING void Cmd_SelectStore(int, int) { NotBuiltYet(); }
PENDING void Cmd_PackageClose() { NotBuiltYet(); }
PENDING void Cmd_OpenForceItemTab_AP() { NotBuiltYet(); }
PENDING void Cmd_OpenForceItemTab_SP() { NotBuiltYet(); }
PENDING void Cmd_OpenForceGemTab() { NotBuiltYet(); }
PENDING void Cmd_OpenForceGoldTab() { NotBuiltYet(); }
PENDING void Cmd_RE_Store_SelectSlot(int) { NotBuiltYet(); }
PENDING void Cmd_RE_SelectTab(int) { NotBuiltYet(); }
PENDING void Cmd_RE_Product_Renewal() { NotBuiltYet(); }

PENDING void Package::Set_StagePackage() {}
