/*
 * Takes a purchase through checks, question, request and reply. SendUseStoreReq runs the checks,
 * AskToBuy opens the box, and the player's answer leads to SendUseStore. Store::m_StoreData holds
 * the article while the question is open. Cash articles go to Payment and wait in m_AtMarket; the
 * others go to the server, and all but draws wait in m_aOrdered. RecvUseStoreRes finds the article
 * there again, thanks the player and tells Package.
 */
#include "account/VideoAds.h"
#include "core/Build.h"
#include "core/debug/CpDebug.h"
#include "core/resources/SoundMgr.h"
#include "data/KW.h"
#include "data/tables/GachaTbl.h"
#include "data/tables/UnitTbl.h"
#include "help/CpUI_HelpMsgBox.h"
#include "net/Ask.h"
#include "net/protocol/NetResult.h"
#include "party/Party.h"
#include "platform/services/Payment.h"
#include "player/Forgets.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "quests/CpUI_Quest.h"
#include "session/Lines.h"
#include "store/CpUI_Store.h"
#include "store/Goods.h"
#include "store/Package.h"
#include "store/RefreshStore.h"
#include "ui/MsgBox.h"
#include "ui/News.h"
#include "ui/commands/Commands.h"

// The way of an article from the press on its button to the server's reply.

using Kind = eRewardType;

// What the player can have

static bool Refuse(std::string_view strKey, std::string_view strTitle = "default") {
    // Returns false so that a check can be written as a condition or else a refusal: the box opens
    // only when the condition fails, and callers needn't tell the player anything more.
    MsgBox::Open(eMsgBoxType::OneButton, KW::Get(strKey), strTitle);
    return false;
}

bool Store::CheckSubscribe(Row<CStoreData> goods) {
    return !Goods::IsSubscribed(goods) || Refuse("STR_MSG_PACKAGE03");
}

bool Store::TimeCheck(Row<CStoreData> goods) {
    return Goods::UntilAgain(goods) <= 0 || Refuse("STR_MSG_PACKAGE03", goods->Name[CurLanguage]);
}

static bool HasRoomFor(eRewardType type, std::string_view strCode, int nCount) {
    if (type == Kind::Item) return User::GetEmptyItemSlotCnt() >= nCount || Refuse("STR_MSG_ERRUNEQUIP");
    if (type == Kind::Card) return User::GetEmptySlotCnt() >= nCount || Refuse("STR_MSG_ERRUNEQUIPCARD");
    // Other kinds have no slots to count and are turned down without a box.
    if (type != Kind::Unit) return false;
    Row<CUnitData> unit = UnitTbl::GetData(strCode);
    // Pets are units too, but fill slots of their own. A code without a row is counted as an
    // ordinary unit.
    if (unit && unit->unitDataType == eUnitDataType::Pet)
        return User::GetEmptyPetSlotCnt() >= nCount || Refuse("STR_MSG_ERPET");
    return User::GetEmptyUnitSlotCnt() >= nCount || Refuse("STR_MSG_ERRUNUIT");
}

bool Store::InvenCheck(Row<CStoreData> goods) {
    switch (goods->itemType) {
    case Kind::Unit:
    case Kind::Item:
    case Kind::Card: return HasRoomFor(goods->itemType, goods->GachaCode, 1);
    case Kind::Gacha:
    case Kind::Gacha_11: {
        // All that a draw can give is of one kind.
        Row<CGachaData> draw = GachaTbl::GetData(goods->GachaCode);
        // The first reward of the first box stands for the whole draw. Gacha needs one free slot
        // and Gacha_11 needs eleven, and a draw or box that is not in the tables fails the check.
        Row<CRandBoxData> box = draw ? RandBoxTbl::GetData(draw->aGacha[0].Code) : nullptr;
        return box && HasRoomFor(box->aReward[0].rewardType, box->aReward[0].Code,
                                 goods->itemType == Kind::Gacha_11 ? 11 : 1);
    }
    default: return true;
    }
}

bool Store::CheckMoney(Row<CStoreData> goods) {
    std::optional<int> nMoney = User::GetMoney(goods->emoney);
    // Where GetMoney has no amount for this kind of money, there is nothing to compare and the
    // check passes. Having exactly the cost is enough.
    return !nMoney || static_cast<float>(*nMoney) >= goods->fCost ||
           Refuse(Goods::ShortageText(goods->emoney));
}

// As long as the app market doesn't say what it costs, it sells nothing.
static bool IsOnMarket(Row<CStoreData> goods) {
    return Goods::IsForSale(goods) || Refuse("STR_MARKET_CLOSED");
}

// From the press to the question

void Store::SendUseStoreReq(int nUIIdx, int nValue) {
    if (!IsShow()) return;
    Row<CStoreData> goods = CpUI_Store::m_This->GoodsAt(nUIIdx);
    // An article may have no second one under its lower button, so the test for none comes after
    // this.
    if (goods && nValue == static_cast<int>(eUseStore::Bottom)) goods = Goods::OfLowerButton(goods);
    if (!goods) return;
    m_StoreData = goods;
    // The checks stop at the first that fails, so the player gets one refusal and not several
    // boxes.
    if (!CheckSubscribe(goods) || !TimeCheck(goods) || !InvenCheck(goods)) return;
    // What is free needs neither money nor a question.
    if (nValue == static_cast<int>(eUseStore::Free)) return SendUseStore(nValue);
    if (!CheckMoney(goods) || MsgBox::bShow()) return;
    AskToBuy(goods);
}

// The help page has a button of its own.
static void OfferSubscription(Row<CStoreData> goods) {
    if (Ref<CpUI_HelpMsgBox> page = CpUI_HelpMsgBox::Show(true, CpUI_HelpMsgBox::eHelpMsgState::Subscribe))
        page->m_goBtnLeft->Value[1] = goods->nIdx;
}

// The price is the caller's, so a reduced one shows in the question while the article's fCost
// stays as it is. Subscriptions and adverts leave early with a page or box of their own. At a
// price of 0 or less, both the question and the button speak of a free article.
void Store::AskToBuy(Row<CStoreData> goods, float fPrice, eCmd yes) {
    m_StoreData = goods;
    if (!IsOnMarket(goods)) return;
    if (goods->estore == eStore::Subscrible) return OfferSubscription(goods);
    if (Goods::IsAdvert(goods->nTimeType))
        return Goods::ShowBox(eMsgBoxType::Price, KW::Get("STR_VIDEOADS_DES_0"), goods, yes,
                              KW::Get("STR_VIDEOADS_BUTTON_0"), KW::Get("STR_VIDEOADS_TITLE_0"));

    bool bPackage = goods->itemType == Kind::Period || goods->itemType == Kind::Package;
    std::string_view strKey = fPrice <= 0 ? "STR_ASK_FREE"
                              : bPackage  ? "STR_MSG_PACKAGE04"
                                          : "STR_MESSAGE_27_16";
    std::string strQuestion = Format(KW::Get(strKey), Goods::PriceText(goods, fPrice));
    if (std::string_view strDesc = goods->Desc[CurLanguage]; !strDesc.empty())
        strQuestion = fmt::format("{}\n{}", strDesc, strQuestion);

    // An amount announced for an earlier purchase by coins mustn't stay for this one.
    Payment::ClearAmount();
    // Only the plain answer is sent round by the choice of market. A caller with a command of its
    // own, such as BuyLvUpPackage, keeps it.
    if (goods->emoney == eMoneyType::Cash && Build::IsBrazilian() && yes == eCmd::UseStore)
        yes = eCmd::ST_OpenSelectMarket;
    bool bCounted = goods->estore == eStore::Guild || goods->estore == eStore::Refresh;
    Goods::ShowBox(bCounted ? eMsgBoxType::GuildStore : eMsgBoxType::Price, strQuestion, goods, yes,
                   fPrice <= 0 ? KW::Get("HT_PRESENT_8_12") : "default");
}

// In Brazil, the publisher's own coins can pay as well.
void Cmd_ST_OpenSelectMarket() {
    if (!Store::m_StoreData) return;
    MsgBox::Open(eMsgBoxType::TwoButton, KW::Get("STR_PCOIN_01"), KW::Get("STR_PCOIN_00"),
                 eCmd::ST_UseStoreByPCoin, eCmd::UseStore, KW::Get("STR_PCOIN_03"), KW::Get("STR_PCOIN_02"));
}
void Cmd_ST_UseStoreByPCoin() {
    if (!Store::m_StoreData) return;
    // Announced before the purchase starts, since SendUseStore hands over to Payment at once for
    // cash articles and passes on only the product.
    Payment::AnnounceAmount(static_cast<int>(Store::m_StoreData->fCost));
    Store::SendUseStore(0);
}

// From the answer to the server

// What the server has been asked for, the newest last. Draws have answers of their own.
static List<Row<CStoreData>> m_aOrdered;
// What is to be paid at the app market. That takes its time, and the server tells of it by itself.
static Row<CStoreData> m_AtMarket;
static bool m_bAtMarket = false; // and the line hasn't been lost since
static const Forgets forgets{[] {
    m_aOrdered.clear();
    m_AtMarket = nullptr;
    m_bAtMarket = false;
}};
static const Net::LostLines market{[] {
    // The exchange clears the flag, so the offer to reload comes once for each purchase.
    // m_AtMarket stays, and a reply that still arrives finds its article.
    if (std::exchange(m_bAtMarket, false)) Net::OfferToReload();
}};

void Cmd_UseStore(int nKind, int nGoods) {
    // A number without a row leaves the article that was asked about before.
    if (Row<CStoreData> asked = StoreTbl::GetData(nGoods)) Store::m_StoreData = asked;
    if (!Store::m_StoreData) return;
    if (Store::m_StoreData->estore == eStore::Advertise) return VideoAds::ShowAd();
    // Looked up again at the answer, because a free draw may have come due while the question was
    // open. It then goes out as Free, whatever the button said.
    bool bFree = Goods::IsFreeDraw(Store::m_StoreData); // by now
    Store::SendUseStore(bFree ? static_cast<int>(eUseStore::Free) : nKind);
}

static const Message Sold = MessageOf<USE_STORE_RES_S_TO_C>();

static Message ReplyFor(const CStoreData& goods) {
    // Both kinds of draw are told apart by their replies. Everything else shares Sold, which is
    // why only that reply needs the list of orders.
    if (goods.itemType == Kind::Gacha) return MessageOf<USE_STORE_GACHA_RES_S_TO_C>();
    if (goods.itemType == Kind::Gacha_11) return MessageOf<USE_STORE_GACHA_11_RES_S_TO_C>();
    return Sold;
}

void Store::SendUseStore(int nValue) {
    if (!m_StoreData) return CpDebug::Log("Store::SendUseStore() - m_StoreData is Null ");
    SendUseStore(m_StoreData, nValue);
}

void Store::SendUseStore(Row<CStoreData> goods, int nValue) {
    if (goods->emoney == eMoneyType::Cash) {
        // Subscriptions are shown, but no market sells them.
        if (goods->estore == eStore::Subscrible) return MsgBox::Notice(KW::Get("STR_MARKET_CLOSED"));
        if (!IsOnMarket(goods)) return;
        // Noted before Payment starts, so that the server's word finds the article however soon it
        // comes. Nothing goes into m_aOrdered on this way.
        m_AtMarket = goods;
        m_bAtMarket = true;
        return Payment::Buy(Goods::ConvertPID(goods->ProductID));
    }
    USE_STORE_REQ_C_TO_S req;
    req.wStoreIdx = goods->nIdx;
    req.nTimeType = nValue;
    if (goods->estore == eStore::Refresh) {
        // The goods may have changed while the player was thinking. The request names a tab and a
        // place, so that place must still hold the article he was asked about.
        if (RowAt(RefreshStore::GoodsOfTab(), RefreshStore::m_nBuyIdx) != goods)
            return MsgBox::Notice(KW::Get("STR_REFRESHSTORE_12"));
        req.nRefreshStoreTabIdx = static_cast<int>(RefreshStore::m_Type);
        req.nRefreshStoreItemIdx = RefreshStore::m_nBuyIdx;
    }
    Message reply = ReplyFor(*goods);
    if (!Net::SendOnce(req, reply)) {
        if (goods->estore != eStore::Advertise) return;
        Net::SendEach(req, reply); // an advert was watched once, and uses up nothing else
    }
    // Reached only once the request has gone out, so the list keeps the order of sending that
    // WhatWasSold counts on.
    if (reply == Sold) m_aOrdered.push_back(goods);
}

// The reply

static Row<CStoreData> WhatWasSold() {
    // A message that answers no request is the server telling of a purchase at the app market. The
    // article is taken out, so a second such message finds none.
    if (!Net::IsAnswer()) {
        m_bAtMarket = false;
        return std::exchange(m_AtMarket, nullptr);
    }
    // Those behind it are still to come, and those before it were answered, refused or lost.
    int nBehind = Net::CountAwaited(LINE::GAME, Sold);
    // Orders are never taken off one by one, so the place is counted from the end. With three
    // ordered and one still awaited, 3 - 1 - 1 gives place 1, the second.
    return RowAt(m_aOrdered, static_cast<int>(m_aOrdered.size()) - 1 - nBehind);
}

// The app market takes its time, and nobody waits for it.
static void ShowThanks(Row<CStoreData> goods) {
    SoundMgr::PlayUIEffectSound("Shop_Buy");
    if (goods->emoney != eMoneyType::Cash && !Net::IsAwaited())
        return News::Tell(KW::Get("STR_MESSAGE_27_17"));
    if (goods->estore == eStore::Guild)
        Goods::ShowBox(eMsgBoxType::GuildStoreConfirmItem, KW::Get("STR_GUILD85"), goods);
    else
        Goods::ShowBox(eMsgBoxType::ConfirmItem, KW::Get("STR_MESSAGE_27_17"), goods);
}

static void BoughtLvUpPack(U8& rPack) {
    // Set before the page is shown again, so that LvUpPackage no longer finds this pack on sale.
    rPack = 1;
    if (CpUI_Quest::IsShow()) CpUI_Quest::Show(true, CpUI_Quest::m_UIState);
}

void Store::RecvUseStoreRes(const USE_STORE_RES_S_TO_C& recv) {
    switch (static_cast<NET_RESULT>(static_cast<int>(recv.nResult))) {
    case NET_RESULT::RES_STORE_PERIOD:
        // The server sends the whole table of periods, which replaces the old one before the list
        // is drawn again.
        std::ranges::copy(recv.aPeriodTime, User::m_aPeriodTime.begin());
        CpUI_Store::UpdateList();
        break;
    case NET_RESULT::RES_STORE_SUBSCRIBE:
        // For subscriptions nGachaType carries the product's number. Less FirstSubscription it is
        // a place in m_aProduct, the first subscription being 0, and numbers outside the list
        // change nothing.
        if (int nProduct = recv.nGachaType - Goods::FirstSubscription;
            nProduct >= 0 && nProduct < std::ssize(m_aProduct))
            m_aProduct[nProduct] = true;
        CpUI_Store::UpdateList();
        if (CpUI_HelpMsgBox::IsShow()) CpUI_HelpMsgBox::Show(false);
        break;
    case NET_RESULT::RES_STORE_LV_UP_PACK_0: BoughtLvUpPack(User::data.byLvUpPack_0); break;
    case NET_RESULT::RES_STORE_LV_UP_PACK_1: BoughtLvUpPack(User::data.byLvUpPack_1); break;
    default: break;
    }
    // Looked up once, as this may empty m_AtMarket, and after the switch, so that the player's
    // data is up to date before any box opens. Without an article there is nobody to thank.
    Row<CStoreData> goods = WhatWasSold();
    if (!goods) return;
    ShowThanks(goods);
    ::Package::Bought(goods);
}

// The level-up packs

Row<CStoreData> Store::LvUpPackage() {
    constexpr int First = 139, Second = 661;
    int nPack = 0;
    // A pack is found only on its own quest page and while it hasn't been bought. Otherwise number
    // 0 is looked up, and callers must be ready to get no row.
    if (CpUI_Quest::m_UIState == CpUI_Quest::LvUpPack_0 && User::data.byLvUpPack_0 == 0) nPack = First;
    if (CpUI_Quest::m_UIState == CpUI_Quest::LvUpPack_1 && User::data.byLvUpPack_1 == 0) nPack = Second;
    return StoreTbl::GetData(nPack);
}

void Store::BuyLvUpPackage() {
    Row<CStoreData> pack = LvUpPackage();
    if (!pack) return;
    // Without a box this asks; run again with the box open, it sends. The pack is looked up each
    // time, so one bought in the meantime isn't sent.
    if (!MsgBox::bShow()) return AskToBuy(pack, pack->fCost, eCmd::QU_BuyLvUpPackage);
    SendUseStore(pack, pack->nIdx);
}
