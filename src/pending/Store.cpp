#include "pending/NotBuiltYet.h"
#include "store/CpUI_Package.h"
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

PENDING void Cmd_ToRefreshStore(int) { NotBuiltYet(); }
PENDING void Cmd_PackageClose() { NotBuiltYet(); }
PENDING void Cmd_RE_Store_SelectSlot(int) { NotBuiltYet(); }
PENDING void Cmd_RE_SelectTab(int) { NotBuiltYet(); }
PENDING void Cmd_RE_Product_Renewal() { NotBuiltYet(); }
PENDING void Package::Set_StagePackage() {}
