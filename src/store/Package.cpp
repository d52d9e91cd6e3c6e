/*
 * Brings package offers before the player, one at a time. The Set_ functions put article numbers
 * in m_PackageQueue, Update counts a delay down and takes the front one, and Open checks that it
 * still suits the player and the screen. An offer that loses its place goes to the back of the
 * queue. While one is open, m_PackageData and m_aProduct describe it, and Close hands the store
 * back the purchase it interrupted. The progress of counted packages lives in User::data and goes
 * to the server as one array.
 */
#include "store/Package.h"

#include "account/VideoAds.h"
#include "battle/Stage.h"
#include "core/debug/CpDebug.h"
#include "net/Net.h"
#include "net/protocol/User.h"
#include "platform/tasks/Clock.h"
#include "platform/ui/Touch.h"
#include "player/User.h"
#include "quests/CpUI_QuestMent.h"
#include "rewards/CpUI_Reward_Quest.h"
#include "rewards/CpUI_Store_Reward.h"
#include "store/CpUI_Package.h"
#include "store/Goods.h"
#include "store/Store.h"
#include "ui/MsgBox.h"
#include "ui/UIMgr.h"
#include "ui/commands/Commands.h"

namespace {

using enum eStorePackage;

constexpr float Pause = 1;
float m_fDelay = Pause;           // until the next one comes
bool m_bOneChance = false;        // "PaStore01" has come up since the game was started
List<Row<CStoreData>> m_aProduct; // of the open offer
Row<CStoreData> m_Interrupted;    // what the player was about to buy when the offer came

// Of the packages that the server counts; none for the others, which are always on offer.
STORE_PACKAGE* StateOf(eStorePackage kind) {
    // The enum's value is the place in the array, so Start, FristLevelUp and Special, whose state
    // is used here without a test, must stay within it.
    int n = static_cast<int>(kind);
    return n >= 0 && n < std::ssize(User::data.aStorePackage) ? &User::data.aStorePackage[n] : nullptr;
}
// Only for counted packages: the others have no state to read, so IsForPlayer tests for that
// first.
bool IsBought(eStorePackage kind) { return StateOf(kind)->byGoal != 0; }

void TellServer() {
    UPDATE_STORE_PACKAGE_REQ_C_TO_S req;
    req.aPackage = User::data.aStorePackage;
    Net::SendShown(req);
}

void Queue(std::string_view strCode) {
    if (Row<CStoreData> article = StoreTbl::GetData(strCode))
        Package::m_PackageQueue.push_back(article->nIdx);
}
void Queue(std::string_view strCode, eStorePackage kind, int nState) {
    // Changes only the local copy. The server learns of it with the next TellServer, such as when
    // the offer is closed or something is bought.
    StateOf(kind)->byState = static_cast<std::uint8_t>(nState);
    Queue(strCode);
}

}

// When they come up

namespace {

// Until the player has been through the stage.
struct FirstVisit {
    std::string_view strStage, strArticle;
    int nState; // of the beginner's package
};
// Stage1004 leaves the beginner's package at state 1 and Stage1009 at 2, from where
// Set_StagePackage starts counting stages.
constexpr FirstVisit FirstVisits[] = {{"Stage1004", "PaStore00", 1}, {"Stage1009", "PaStore00", 2}};

bool ComesWithFirstVisit() {
    if (!Stage::m_Stage || !Stage::m_Stage->tbl || Stage::m_Stage->m_Data.byState != 0) return false;
    std::string_view strStage = Stage::m_Stage->tbl->Code;
    // The flag is set in Open, not here, so the offer may be queued again until it has been taken
    // from the queue once.
    if (strStage == "Stage2009" && !m_bOneChance) {
        Queue("PaStore01");
        return true;
    }
    auto visit = std::ranges::find(FirstVisits, strStage, &FirstVisit::strStage);
    if (visit == std::end(FirstVisits) || IsBought(Start)) return false;
    Queue(visit->strArticle, Start, visit->nState);
    return true;
}

}

void Package::Set_StagePackage() {
    // A stage queues one offer at most: whatever is queued first ends the method, and the counting
    // below waits for another stage.
    if (ComesWithFirstVisit()) return;
    constexpr int Refused = 2, Again = 4; // two stages later
    STORE_PACKAGE& beginners = *StateOf(Start);
    // State 2 becomes 3 at one stage and 4 at the next, which queues the offer again. At 4 the
    // counting stops until Init_DailyPackage brings it back to 2.
    if (!IsBought(Start) && beginners.byState >= Refused && beginners.byState < Again) {
        beginners.byState += 1;
        if (beginners.byState == Again) return Queue("PaStore00");
    }
    // Going from 0 to 1 keeps the offer from being queued at each further stage; the daily reset
    // to 0 allows it again.
    if (!IsBought(FristLevelUp) && StateOf(FristLevelUp)->byState == 0) Queue("PeStore08", FristLevelUp, 1);
}

void Package::Set_StorePackage() {
    if (!Stage::CheckStageClear("Stage1005")) return;
    if (!IsBought(Special) && StateOf(Special)->byState == 0) Queue("PaStore09", Special, 1);
}

void Package::Init_DailyPackage() {
    constexpr int Refused = 2;
    // The beginner's package is only capped, so 4 becomes 2 and returns two stages later, while 1
    // stays 1. The other two start again from 0. Bought packages keep their state.
    for (eStorePackage kind : {Start, FristLevelUp, Special})
        if (!IsBought(kind))
            StateOf(kind)->byState = kind == Start ? std::min<int>(StateOf(kind)->byState, Refused) : 0;
    TellServer();
}

// Coming and going

namespace {

bool IsOnScreen(eUI state) {
    constexpr eUI screens[] = {eUI::Lobby, eUI::World, eUI::Store};
    return std::ranges::find(screens, state) != std::end(screens);
}
// The store has only room for the offer that is about draws.
bool FitsOnScreen(eStorePackage kind) {
    eUI state = UIMgr::CurUIState();
    return IsOnScreen(state) && (state != eUI::Store || kind == Special);
}

// Whatever wants an answer lies on a shade over the whole screen.
bool IsScreenShaded() {
    Ref<Object> corner = Touch::At({1, 1});
    return corner && corner->Name() == "Shade";
}

void PutBack(int nIdx) {
    constexpr float InStore = 3;
    // At the back, so that other offers get their turn. In the store the longer delay replaces the
    // one Update has just set, and an offer that doesn't fit there is tried less often.
    Package::m_PackageQueue.push_back(nIdx);
    if (UIMgr::CurUIState() == eUI::Store) m_fDelay = InStore;
}

// Asked when the offer opens, since the player may have bought it or gained levels while it was
// queued. Both ends of the level range count, and Special has no range. An offer that fails here
// is dropped, not put back.
bool IsForPlayer(const CPackageData& package, Row<CStoreData> article) {
    if (!Store::CanBuy(article) || !Goods::IsForSale(article)) return false;
    if (!StateOf(package.Type)) return true;
    int nLevel = User::data.byLevel;
    return !IsBought(package.Type) &&
           (package.Type == Special || (nLevel >= package.nLvMin && nLevel <= package.nLvMax));
}

void Open(int nIdx) {
    Row<CStoreData> article = StoreTbl::GetData(nIdx);
    if (!article) return CpDebug::Log("Not - Store Data");
    m_bOneChance = m_bOneChance || article->Code == "PaStore01";
    Row<CPackageData> package = PackageTbl::GetData(article->GachaCode);
    if (!package) return CpDebug::Log("Not - Package Data");
    if (!IsForPlayer(*package, article)) return;
    if (!FitsOnScreen(package->Type)) return PutBack(nIdx);

    // The queued article stays in front, because Update reads its number there to put the offer
    // back. Buy counts its places in this same list.
    m_aProduct = {article};
    if (package->Type == Special)
        for (std::string_view strOther : {"PaStore10", "PaStore11"})
            if (Row<CStoreData> other = StoreTbl::GetData(strOther)) m_aProduct.push_back(other);
    CpUI_Package::Open(*package, m_aProduct);
    // The rest is kept only if the window did open, as Update reads m_PackageData whenever IsShow
    // is true. Buying from the offer overwrites Store::m_StoreData, so the old one is saved for
    // Close.
    if (!Package::IsShow()) return;
    Package::m_PackageData = package;
    m_Interrupted = Store::m_StoreData;
}

void Close() {
    CpUI_Package::Close(true);
    Package::m_PackageData = nullptr;
    m_aProduct.clear();
    Store::m_StoreData = std::exchange(m_Interrupted, nullptr);
}

}

bool Package::IsPlayerBusy() {
    return m_bStandby || VideoAds::m_bPlaying || CpUI_QuestMent::IsShow() || MsgBox::bShow() ||
           CpUI_Reward_Quest::IsPlay() || CpUI_Store_Reward::IsShow() || IsScreenShaded();
}

void Package::Update() {
    if (Package::IsShow()) {
        // Who talks may point at what lies below.
        if (FitsOnScreen(m_PackageData->Type) && !CpUI_QuestMent::IsShow()) return;
        // Read before Close, which empties m_aProduct.
        int nIdx = m_aProduct.front()->nIdx;
        Close();
        return PutBack(nIdx);
    }
    if (m_PackageQueue.empty() || !IsOnScreen(UIMgr::CurUIState()) || IsPlayerBusy()) return;
    // Time runs only while an offer is queued and the player is free; being busy halts the delay
    // but doesn't start it over.
    m_fDelay -= Clock::Delta();
    if (m_fDelay > 0) return;
    m_fDelay = Pause;
    // Taken off before Show, so that PutBack can append the same number without leaving it in the
    // queue twice.
    int nNext = m_PackageQueue.front();
    m_PackageQueue.erase(m_PackageQueue.begin());
    Show(true, nNext);
}

void Package::Show(bool bShow, int nIdx) {
    if (Package::IsShow() == bShow) return;
    if (bShow) return Open(nIdx);
    if (!MsgBox::bShow()) {
        std::string_view strQuestion =
            StateOf(m_PackageData->Type) ? "STR_MSG_PACKAGE02" : "STR_MSG_PACKAGE01";
        return MsgBox::Open(eMsgBoxType::TwoButton, KW::Get(strQuestion), KW::Get("HT_OPTION_9_12"),
                            eCmd::ClosePackage);
    }
    TellServer();
    Close();
}

bool Package::IsShow() { return CpUI_Package::IsShow(); }

void Package::Buy(int nPlace) {
    Row<CStoreData> article = RowAt(m_aProduct, nPlace);
    if (!article || !Store::CheckMoney(article)) return;
    if (!Store::CanBuy(article)) return MsgBox::Notice(KW::Get("STR_MSG_PACKAGE03"));
    Store::AskToBuy(article);
}

void Package::Bought(Row<CStoreData> article) {
    Row<CPackageData> package = PackageTbl::GetData(article->GachaCode);
    if (article->itemType != eRewardType::Package || !package) return;
    // From here on IsBought holds, and neither the stages, the store nor the daily reset bring the
    // package up again. Packages without a state stay on offer.
    if (STORE_PACKAGE* state = StateOf(package->Type)) state->byGoal = 1;
    TellServer();
    // The purchase may be of another package than the one now open, which then stays.
    if (IsShow() && package == m_PackageData) Close();
}

void Package::Forget() {
    if (Package::IsShow()) Close();
    m_PackageQueue.clear();
    m_bOneChance = m_bStandby = false;
}

void Cmd_PackageClose() { Package::Show(false, 0); }
