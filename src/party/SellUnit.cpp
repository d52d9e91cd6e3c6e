/*
 * Lets the player give away heroes and pets for gold or for rewards, and buy the points that
 * extracting uses up. The chosen serials gather in m_SelectList_Unit; sending is done by a command
 * that runs twice, once to open the question and once more when it is answered with yes. The reply
 * then sets the money, removes the units and redraws. What the server did is booked either way,
 * but a reply touches the selection, the list position and the reward window only while
 * Net::IsAwaited holds.
 */
#include "party/SellUnit.h"

#include "core/Def.h"
#include "core/debug/CpDebug.h"
#include "inventory/GivingAway.h"
#include "inventory/Redraw.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "net/Ask.h"
#include "net/protocol/NetResult.h"
#include "party/CpUI_Party.h"
#include "party/EditParty.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "quests/Tutorial.h"
#include "rewards/CpUI_Reward_ExtractUnit.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

// Selling and extracting heroes and pets, and the points that extracting costs.

namespace {

using eState = CpUI_Party::eState;
using eListState = CpUI_Party::eListState;

eSortUnit orderBeforeSlimes = eSortUnit::Date;

// Looks the serials up again each time, so a unit that is gone or no longer valid drops out of
// costs and warnings.
List<Shared<CUnitInfo>> ChosenUnits() {
    List<Shared<CUnitInfo>> units;
    bool bPets = CpUI_Party::ListState == eListState::Pet;
    for (std::int64_t serial : Party::m_SelectList_Unit)
        if (Shared<CUnitInfo> unit = User::GetUnit(serial, bPets); unit && unit->IsValid())
            units.push_back(unit);
    return units;
}

// What the player may not have meant to give away: a line for each reason.
std::string Warnings() {
    List<Shared<CUnitInfo>> units = ChosenUnits();
    PreciousThings precious;
    for (const Shared<CUnitInfo>& unit : units) precious.Consider(*unit);
    auto any = [&](auto&& isSo) {
        return std::ranges::any_of(units, [&](auto& unit) { return isSo(*unit); });
    };
    bool bFavourite = any([](const CUnitInfo& unit) { return unit.data.bChoice != 0; });
    bool bEquipped = any([](const CUnitInfo& unit) {
        return std::ranges::any_of(unit.data.Equip, [](std::int64_t item) { return item != 0; });
    });

    std::string text = precious.Warning();
    if (bFavourite) text += fmt::format("{}\n", KW::Get("STR_MSG_WARNINGUNITFAVOURITE"));
    if (bEquipped) text += fmt::format("{}\n", KW::Get("STR_MSG_WARNINGUNITEQUIP"));
    return text;
}

// The first time it asks; "yes" runs the command again.
template <class Request> void Send(eCmd yes, std::string_view strYes, const std::string& strQuestion) {
    Request req;
    req.byType = static_cast<std::uint8_t>(CpUI_Party::ListState);
    req.wCount = static_cast<std::uint16_t>(Party::m_SelectList_Unit.size());
    // The list must fit into aSerial; Choose and SelectSlime stop at Def::SELL_MAX.
    std::ranges::copy(Party::m_SelectList_Unit, req.aSerial.begin());
    // An open box means that the player has just answered. The request asked about was left with
    // the box, so that one is sent and not a list changed since.
    if (!MsgBox::bShow()) {
        MsgBox::Open(eMsgBoxType::TwoButton, strQuestion, KW::Get("STR_MSG_WARNING"), yes, eCmd::CloseMsgBox,
                     KW::Get(strYes));
        return MsgBox::SetSubject(req);
    }
    Net::SendOnce(MsgBox::SubjectOr(req));
}

void Remove(int byType, std::span<const I64> serials) {
    // The units go in any case; the selection is cleared only for an awaited reply, as it may
    // otherwise be a newer one.
    for (std::int64_t serial : serials) User::RemoveUnit(serial, byType != 0);
    if (Net::IsAwaited()) Party::m_SelectList_Unit.clear();
}

void ShowRest() {
    RedrawPossessions();
    if (Net::IsAwaited() && CpUI_Party::IsShow()) CpUI_Party::m_This->UnitListPosReset();
}

// Selling needs no points. With 12 points and two chosen, the next would make 15, so the answer is
// false.
bool HasPointsForNext() {
    return CpUI_Party::UIState != eState::ExtractHero ||
           Party::GetExtractCost() + Party::EXTRACT_COST <= User::data.nGp;
}

}

namespace Party {

void StartSellUnit() { Show(true, int(eState::SellHero)); }
void CancleSellUnit() { Show(true, int(eState::HeroManagement)); }
void StartExtractUnit() {
    Show(true, int(eState::ExtractHero));
    using enum eTutorial_0;
    Tutorial::StartTutorialAfter(Extract_Essence_0, Extract_Essence_1, Extract_Essence_2);
}
void CancleExtractUnit() { Show(true, int(eState::HeroManagement)); }

// Who is chosen

bool CanGiveAway(const Shared<CUnitInfo>& unit) {
    // NameOfPartyOf is empty for a unit in no party; the one that stands for the player in the
    // guild is kept back too.
    return unit && NameOfPartyOf(unit).empty() && unit->data.Serial != User::m_GuildInfo.m_nLeaderUnitSerial;
}

int GetSellCost() {
    int nCost = 0;
    for (const Shared<CUnitInfo>& unit : ChosenUnits()) {
        auto fUpgrade = static_cast<float>(unit->tbl->nUpgradeCost);
        // A tenth of the upgrade cost is added per level and 30 percent of the sum is paid. A cost
        // of 1000 at level 10 gives 1000 + 1000 = 2000 and so 600 gold. Each unit's gold is made
        // whole before it is added.
        float fGrown = fUpgrade * static_cast<float>(unit->data.byLevel) * 0.1f + fUpgrade;
        nCost = SumOf(nCost, ToWhole<int>(fGrown * 0.3f));
    }
    return nCost;
}

int GetExtractCost() { return EXTRACT_COST * static_cast<int>(ChosenUnits().size()); }

bool IsSlime(const CUnitInfo& unit) {
    constexpr std::string_view codes[] = {"TSlime00", "FSlime00", "ESlilme00", "MSlime00", "WSlime00"};
    return std::ranges::find(codes, unit.tbl->strBaseCode) != std::end(codes);
}

void EndSlimeOrder() {
    // Changes nothing unless the slime order is on, so it can't put an old order over one chosen
    // since.
    if (InvenSort::m_Sort_Unit == eSortUnit::Slime) InvenSort::m_Sort_Unit = orderBeforeSlimes;
}

void SelectSlime() {
    CpUI_Party::ListState = eListState::Hero;
    m_SelectList_Unit.clear();
    // Comes before the exchange so that Slime is never kept as the earlier order. From Date, a
    // second press first goes back to Date and keeps that; without this line it would keep Slime
    // and Date would be lost.
    EndSlimeOrder();
    orderBeforeSlimes = std::exchange(InvenSort::m_Sort_Unit, eSortUnit::Slime);
    UpdateUI();
    if (CpUI_Party::IsShow()) CpUI_Party::m_This->UnitListPosReset();
    for (const Shared<CUnitInfo>& unit : User::m_aUnit) {
        // Asked before each unit, so the list ends at Def::SELL_MAX or at the last one the points
        // can pay.
        if (std::ssize(m_SelectList_Unit) >= Def::SELL_MAX || !HasPointsForNext()) break;
        if (!unit->IsValid() || !IsSlime(*unit) || !CanGiveAway(unit)) continue;
        m_LastSelectUnit = unit->data.Serial;
        m_SelectList_Unit.push_back(unit->data.Serial);
    }
    UpdateUI();
    using enum eTutorial_0;
    if (!m_SelectList_Unit.empty())
        Tutorial::StartTutorialAfter(Extract_Essence_0, Extract_Essence_2, Extract_Essence_3);
}

void SelectTab(int nState) {
    CpUI_Party::ListState = static_cast<eListState>(nState);
    UpdateUI();
}

// Selling

void SendSellUnitReq() {
    if (m_SelectList_Unit.empty()) return CpDebug::Log("선택된 아이템이 없음");
    Send<SELL_UNIT_REQ_C_TO_S>(eCmd::PT_SellUnit, "STR_MESSAGE_27_15",
                               SaleQuestion(Warnings(), GetSellCost()));
}

void RecvSellUnit(const SELL_UNIT_RES_S_TO_C& recv) {
    User::SetMoney(eMoneyType::Gold, recv.nMoney);
    Remove(recv.byType, Valid(recv.aSerial, recv.wCount));
    ShowRest();
}

// Extracting

void ApplyExtractUnit() {
    if (m_SelectList_Unit.empty()) return CpDebug::Log("선택된 아이템이 없음");
    // Read before Send, which opens the box itself. The tutorial moves on with the question, not
    // with the answer.
    bool bAsks = !MsgBox::bShow();
    std::string strWarnings = Warnings();
    if (!strWarnings.empty()) strWarnings += "\n";
    Send<EXTRACT_UNIT_REQ_C_TO_S>(eCmd::PT_ApplyExtractUnit, "STR_EXTRACTION_01",
                                  strWarnings + std::string(KW::Get("STR_EXTRACTION_07")));
    using enum eTutorial_0;
    if (bAsks) Tutorial::StartTutorialAfter(Extract_Essence_0, Extract_Essence_3, Extract_Essence_4);
}

// With a full bag some may be gone, and others not.
void RecvExtractUnitRes(const EXTRACT_UNIT_RES_S_TO_C& recv) {
    bool bFull = recv.nResult == NET_RESULT::RES_ITEM_INVEN_NEED_EMPTY_SLOT;
    // Nothing was done, so there is nothing to book.
    if (bFull && recv.wRemoveCount == 0 && recv.wRewardCount == 0)
        return MsgBox::Notice(KW::Get("STR_MSG_ERRUNEQUIP"));

    User::SetMoney(eMoneyType::GP, recv.nGp);
    Remove(recv.byType, Valid(recv.aSerial, recv.wRemoveCount));
    std::span<const REWARD> rewards = Valid(recv.aReward, recv.wRewardCount);
    for (const REWARD& reward : rewards) User::AddReward(reward);
    ShowRest();
    if (!Net::IsAwaited()) return;
    CpUI_Reward_ExtractUnit::Fill(rewards);
    // The reward window is filled but waits behind this notice, whose button runs
    // PT_ShowExtractReward to open it.
    if (bFull)
        return MsgBox::Open(eMsgBoxType::OneButton, KW::Get("STR_MSG_ERRUNEQUIP"), "default",
                            eCmd::PT_ShowExtractReward);
    CpUI_Reward_ExtractUnit::Show(true);
    using enum eTutorial_0;
    Tutorial::StartTutorialAfter(Extract_Essence_0, Extract_Essence_4, Extract_Essence_5);
}

void ShowExtractReward() {
    MsgBox::Close();
    CpUI_Reward_ExtractUnit::Show(true);
}

// The points

void BuyGP() {
    // This check and the one for gems come before the box is looked at, so they are made again
    // when the player says yes.
    if (User::data.nGp >= Def::GP_MAX) return MsgBox::Notice(KW::Get("STR_EXTRACTION_11"));
    std::string strQuestion = Format(KW::Get("STR_EXTRACTION_05"), Def::GP_GEM_COST);
    if (User::data.nGem < Def::GP_GEM_COST) {
        strQuestion += fmt::format("\n{}", KW::Get("STR_MESSAGE_27_35"));
        return MsgBox::Open(eMsgBoxType::BuyGem, strQuestion, KW::Get("STR_EXTRACTION_10"), eCmd::CloseMsgBox,
                            eCmd::CloseMsgBox, "default", "default", "default", User::data.nGem,
                            Def::GP_GEM_COST);
    }
    if (MsgBox::bShow())
        Net::SendOnce(BUY_GP_REQ_C_TO_S());
    else
        MsgBox::Open(eMsgBoxType::TwoButton, strQuestion, KW::Get("STR_EXTRACTION_10"), eCmd::PT_BuyGP);
}

void RecvBuyGP(const BUY_GP_RES_S_TO_C& recv) {
    User::SetMoney(eMoneyType::GP, recv.nGp);
    User::SetMoney(eMoneyType::Gem, recv.nGem);
    CpUI_TrayUserInfo::UpdateUI_UserInfo();
    UpdateUI();
}

}
