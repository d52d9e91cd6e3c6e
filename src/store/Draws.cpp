/*
 * Takes in what the server has drawn, books it for the player and reveals it. The two Recv methods
 * add the rewards, update money and mileage, and then either open the reveal or, when nobody waits
 * for the reply any more, just tell the names. Eleven draws queue up in m_aGacha, and each closing
 * of the reveal goes on to the next, then to the heroes in m_aEventUnitTbl, and only then closes
 * the window. The commands at the end start draws from the gacha window and the tutorial.
 */
#include "core/debug/CpDebug.h"
#include "data/KW.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "net/Ask.h"
#include "platform/services/RewardedVideo.h"
#include "player/Forgets.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "quests/Tutorial.h"
#include "rewards/CpUI_Store_Reward.h"
#include "rewards/ShownReward.h"
#include "store/CpUI_Store.h"
#include "store/CpUI_Store_Gacha.h"
#include "store/Goods.h"
#include "store/Store.h"
#include "ui/MsgBox.h"
#include "ui/News.h"
#include "ui/commands/Commands.h"

// Draws. What the server has drawn is the player's at once, and is revealed one by one.

namespace {

using enum eRewardType;

List<REWARD> m_aGacha; // of eleven draws at once: what is still to be revealed
const Forgets forgets{[] { m_aGacha.clear(); }};

// False when the tables don't know it.
bool Reveal(const REWARD& won) {
    auto type = static_cast<eRewardType>(int(won.byType));
    switch (type) {
    case Unit:
        Store::m_UnitTbl = UnitTbl::GetData(won.wIdx);
        Store::m_UnitData = {.wIdx = won.wIdx, .Serial = won.Serial, .byLevel = U8(1), .tDate = won.tDate};
        break;
    case Item: Store::m_ItemTbl = ItemTbl::GetData(won.wIdx); break;
    case Card: Store::m_CardTbl = ItemTbl::GetData(won.wIdx); break;
    default: return false;
    }
    // The reveal window reads the Store fields set above, so they must be filled before Show. A
    // reward that can't be shown leaves them changed but opens nothing, and the caller has to go
    // on.
    if (!ShownReward::Of(won)) return false;
    CpUI_Store_Reward::Show(true, type);
    return true;
}

bool RevealNextOfEleven() {
    // Rewards that can't be revealed are dropped on the way, so one unknown row doesn't stop the
    // rest. False means that the queue is empty.
    while (!m_aGacha.empty()) {
        // Copied before the erase, which destroys the front element.
        REWARD won = m_aGacha.front();
        m_aGacha.erase(m_aGacha.begin());
        if (Reveal(won)) return true;
    }
    return false;
}

void Mention(const REWARD& won) {
    if (ShownReward shown = ShownReward::Of(won))
        shown.Announce(KW::Get("STR_MESSAGE_27_17"));
    else
        News::Tell(KW::Get("STR_MESSAGE_27_17"));
}

// Whoever has gone on finds it among his possessions. He reads a few names at a time.
void TellInPassing(std::span<const REWARD> aWon) {
    constexpr std::size_t AtOnce = 3;
    List<std::string_view> names;
    for (const REWARD& won : aWon)
        if (ShownReward shown = ShownReward::Of(won);
            shown && std::ranges::find(names, shown.Name()) == names.end())
            names.push_back(shown.Name());
    // Seven different names make three messages, of 3, 3 and 1.
    for (std::span<std::string_view> left(names); !left.empty();) {
        auto next = left.first(std::min(AtOnce, left.size()));
        left = left.subspan(next.size());
        News::Tell(fmt::format("{}\n{}", KW::Get("STR_MESSAGE_27_17"), fmt::join(next, ", ")));
    }
}

// Its last step speaks of the hero who has just been revealed, and is of no use to who hasn't waited for him.
void SkipEndOfLesson() {
    using enum eTutorial_0;
    // Applies only between the lesson's third step and its last, while the free draw is still to
    // be had.
    if (Tutorial::AreDone(Gacha_Unit_0, Gacha_Unit_2) && Tutorial::HasFreeDraw())
        Tutorial::SendTutorial(Tutorial::QuarterOf<eTutorial_0>, Tutorial::BitOf(Gacha_Unit_3));
}

// What any draw costs and brings beside what was drawn.
template <class Reply> void TakeCosts(const Reply& recv) {
    User::SetMoney(static_cast<eMoneyType>(int(recv.byCostType)), recv.nCostValue);
    User::data.nMileage = recv.nMileage;
    Store::UpdateMileageInfo();
    if (Store::IsShow()) CpUI_Store::m_This->UpdateUI_Mileage();
    CpUI_TrayUserInfo::UpdateUI_UserInfo();
}

}

void Store::RecvUseStoreGachaRes(const USE_STORE_GACHA_RES_S_TO_C& recv) {
    // Goods::DueTime reads these three, so they are replaced before the list is refreshed;
    // otherwise a draw just used up would still look free.
    User::data.tLastStoreFreeUnit = recv.tLastStoreFreeUnit;
    User::data.tLastStoreFreeItem = recv.tLastStoreFreeItem;
    User::data.tLastStoreFreeCard = recv.tLastStoreFreeCard;
    User::AddReward(recv.Gacha);
    TakeCosts(recv);
    if (!Net::IsAwaited()) {
        SkipEndOfLesson();
        CpUI_Store::UpdateList();
        return TellInPassing({&recv.Gacha, 1});
    }
    // What is left of an earlier eleven would otherwise follow when this single reveal is closed.
    m_aGacha.clear();
    if (!Reveal(recv.Gacha)) Mention(recv.Gacha);
}

void Store::RecvUseStoreGacha11Res(const USE_STORE_GACHA_11_RES_S_TO_C& recv) {
    for (const REWARD& won : recv.aGacha) User::AddReward(won);
    TakeCosts(recv);
    List<REWARD> aWon;
    // Entries with wIdx 0 hold no reward and are neither revealed nor told.
    std::ranges::copy_if(recv.aGacha, std::back_inserter(aWon),
                         [](const REWARD& won) { return won.wIdx != 0; });
    if (!Net::IsAwaited()) return TellInPassing(aWon);
    m_aGacha = aWon;
    // The first is revealed here and the others by CloseStoreReward. The plain message is for the
    // case that none of them could be shown.
    if (!RevealNextOfEleven()) News::Tell(KW::Get("STR_MESSAGE_27_17"));
}

// Closing and skipping, whoever has opened the reveal

void Store::CloseStoreReward() {
    // The order matters: each early return leaves the window open with its next content. The
    // lesson goes on and the list is refreshed once both queues are empty.
    if (RevealNextOfEleven()) return;
    if (ProcShowEventUnit()) return;
    CpUI_Store_Reward::Show(false, eRewardType::CNT);
    using enum eTutorial_0;
    Tutorial::StartTutorialAfter(Gacha_Unit_0, Gacha_Unit_2, Gacha_Unit_3);
    CpUI_Store::UpdateList();
}

void Store::ProcSkipStoreResult() {
    // The first press skips the running effect. When there was none to skip, the press closes the
    // reveal.
    if (!CpUI_Store_Reward::UpdateUi_Effect_Skip()) CloseStoreReward();
}

bool Store::ProcShowEventUnit() {
    if (m_aEventUnitTbl.empty()) return false;
    Row<CUnitData> hero = m_aEventUnitTbl.front();
    // Taken out before it is shown, so the next closing finds the following hero or an empty list.
    m_aEventUnitTbl.erase(m_aEventUnitTbl.begin());
    RevealHero(hero);
    return true;
}

void Store::RevealHero(Row<CUnitData> hero) {
    m_UnitTbl = hero;
    // Starts from a fresh record, so no serial or date of a hero shown before remains. Without a
    // hero wIdx keeps its default.
    m_UnitData = {.byLevel = U8(1)};
    if (hero) m_UnitData.wIdx = hero->wIdx;
    CpUI_Store_Reward::Show(true, Unit);
}

// Ignores the result and so doesn't close the window, unlike the next command.
void Cmd_SkipStoreEffect() { CpUI_Store_Reward::UpdateUi_Effect_Skip(); }
void Cmd_ST_SkipStoreResult() { Store::ProcSkipStoreResult(); }
void Cmd_CloseStoreReward() {
    CpDebug::Log("Cmd_CloseStoreReward");
    Store::CloseStoreReward();
}

// Buying a draw where the goods slots don't

// In the window that offers one draw beside eleven of them. They stand after their family in the table.
void Cmd_SendUseStore(int nValue) {
    constexpr int families[] = {1, 4, 7, 10}, One = 10, Eleven = 11;
    if (!Store::IsShow() || !Store::m_StoreData) return;
    int nIdx = Store::m_StoreData->nIdx;
    // With family 4, the value 10 gives row 5 and 11 gives row 6. Another value, or an article
    // that heads no family, keeps its own row.
    if (std::ranges::find(families, nIdx) != std::end(families))
        nIdx += nValue == One ? 1 : nValue == Eleven ? 2 : 0;
    CpUI_Store_Gacha::Show(false);
    Store::m_StoreData = StoreTbl::GetData(nIdx);
    // The checks run in this order and stop at the first that fails. A message box that is already
    // up by then isn't replaced by the question.
    if (Store::InvenCheck(Store::m_StoreData) && Store::CheckMoney(Store::m_StoreData) && !MsgBox::bShow())
        Store::AskToBuy(Store::m_StoreData);
}

// A beginner's first draw, which is free.
void Cmd_Tuto_Ghaca() {
    using enum eTutorial_0;
    if (!Store::IsShow()) return CpDebug::Log("SendUseStoreReq");
    const auto& goods = Store::m_aItem[CpUI_Store::m_UIState];
    if (goods.empty()) return;
    Store::m_StoreData = goods.front();
    // The first press asks, at a cost of 0. A press while a box is showing is taken as the answer:
    // the box closes and the draw is sent.
    if (MsgBox::bShow()) {
        MsgBox::Close();
        return Store::SendUseStore(static_cast<int>(eUseStore::Tuto));
    }
    Store::AskToBuy(Store::m_StoreData, 0, eCmd::Tuto_Gacha);
    Tutorial::StartTutorialAfter(Gacha_Unit_0, Gacha_Unit_1, Gacha_Unit_2);
}

bool Store::IsGivenAway(Row<CStoreData> goods) {
    // The tutorial is asked first, so front() is reached only during the lesson, and it needs a
    // list with something in it. The gift is tied to the first article of the open tab.
    return Tutorial::HasFreeDraw() && Tutorial::CheckTutorial(eTutorial_0::Gacha_Unit_0) &&
           goods == m_aItem[CpUI_Store::m_UIState].front();
}

// What is free now and then

bool Store::EnableFreeItem() {
    return std::ranges::any_of(m_aItem[eStore::RandBox], [](Row<CStoreData> draw) {
        return draw->nTimeType != 0 &&
               Goods::DueTime(draw->nTimeType) + draw->tCoolTime <= User::ServerTime();
    });
}

bool Store::IsAdAvailable() {
    // A single slot that is due is enough, but without a loaded video none counts.
    return RewardedVideo::IsReady() && std::ranges::any_of(User::data.tLastClickAd, [](std::int64_t tDue) {
               return tDue <= User::ServerTime();
           });
}

void Store::RecvUseAdevertiseRes(const USE_ADVERTISE_RES_S_TO_C& recv) {
    // Replaced before the refresh, because the countdowns on the advert buttons are worked out
    // from these times.
    User::data.tLastClickAd = recv.tLastClickAd;
    CpUI_Store::UpdateList();
    CpUI_TrayUserInfo::UpdateUI_UserInfo();
    CpDebug::Log("RecvUseAdevertiseRes");
}
