/*
 * Shows the windows that hand out rewards outside a won battle: extraction, advice after a defeat,
 * quick battles, quests and missions, and what the store reveals. Each helper fills the statics
 * its window reads and only then calls Show or Begin. Rewards for RewardSys pass through Give,
 * which replaces the former ones. The advice is the one case with a wait in the middle, because
 * the server writes to the same reward list.
 */
#include "battle/RewardSys.h"
#include "battle/Stage.h"
#include "core/resources/ResourceMgr.h"
#include "platform/assets/Assets.h"
#include "player/User.h"
#include "rewards/CpUI_Reward.h"
#include "rewards/CpUI_Reward_ExtractUnit.h"
#include "rewards/CpUI_Reward_QuickBattle.h"
#include "rewards/CpUI_StoreReward.h"
#include "rewards/CpUI_Store_Reward.h"
#include "rewards/ShownReward.h"
#include "store/Store.h"
#include "tour/Windows.h"
#include "tour/windows/Won.h"
#include "world/CpUI_WorldMap.h"

namespace {

using enum eRewardType;

void ShowExtracted(int nCount) {
    constexpr int items[] = {10, 11, 12, 23, 24, 28, 29, 38, 39, 40};
    List<REWARD> rewards;
    // nCount may be at most 10, the length of items. The amounts grow by three: a count of 3 gives
    // items 10, 11 and 12 with amounts 1, 4 and 7.
    for (int i = 0; i < nCount; ++i) rewards.push_back(Won(Item, items[i], 3 * i + 1));
    CpUI_Reward_ExtractUnit::Fill(rewards);
    CpUI_Reward_ExtractUnit::Show(true);
}

void Give(std::initializer_list<REWARD> rewards) {
    // Everything is cleared first, or a short list would leave rewards of an earlier one behind
    // it.
    RewardSys::m_aReward = {};
    std::ranges::copy(rewards, RewardSys::m_aReward.begin());
}

void ShowRewards(RewardSys::eType type, std::initializer_list<REWARD> rewards) {
    Give(rewards);
    RewardSys::Begin(type);
}

// Without the result window around it. The server's present has to come before this one.
void ShowAdvice(bool bFirstDefeat, std::initializer_list<REWARD> present) {
    Ref<Object> backdrop = Copy(ReadTemplate("backdrop", "<Panel number='20'><Shade/></Panel>"));
    backdrop->SetParent(UIMgr::UINormal());
    ResourceMgr::Instantiate("UI", "DefeatAdvice", eLoadType::AssetBundle)->SetParent(backdrop);
    // The flag is the other way round: 0 stands for the first defeat, 1 for a later one. It has to
    // be set before CheckDefeatGuide is called.
    User::data.byFirstDefeat = !bFirstDefeat;
    // A marker in the first place, to tell when the answer has come: the wait ends as soon as the
    // index there is no longer 999. Giving our present earlier would let a late answer overwrite
    // it. The marker must therefore differ from the index the server sends.
    constexpr int Awaited = 999;
    Give({Won(Item, Awaited)});
    CpUI_Reward::CheckDefeatGuide();
    Await([] { return RewardSys::m_aReward[0].wIdx != Awaited; });
    Give(present);
    CpUI_Reward::UpdateUI_DefeatGuide();
}

// The results of a run, of which the last one has just come.
void ShowQuickBattles(int nCount) {
    using Result = CpUI_Reward_QuickBattle;
    // The stage is the first one of the player's first area, so that area must have one.
    Stage::m_Stage = User::aArea.front()->aStage.front();
    Result::InitRewardList();
    for (int i = 0; i < nCount; ++i) {
        Result::m_aQBReward[i] = {{Won(Unit, 11), Won(Gold, 1, 50), Won(Item, 85), Won(Item, 10, 4)},
                                  1200 + 35 * i};
        // Each pass plays the arrival of one result: the index of the newest is set, the totals
        // grow and the window is shown again. After five passes the player's total is up by 1200
        // and each hero's by 900, and the last result has 1340 as its second figure.
        CpUI_WorldMap::m_nQuickBattleRecvCnt = i;
        Result::m_nUserExp += 240;
        for (int& rExp : Result::m_aUnitExp) rExp += 180;
        Result::m_aLvUp = {{true}};
        Result::Show(true);
    }
}

void RevealHero(int nIdx) {
    Store::m_UnitTbl = UnitTbl::GetData(static_cast<std::uint16_t>(nIdx));
    // The table row and the unit data are separate statics, so the index is copied to make both
    // speak of the same hero.
    Store::m_UnitData.wIdx = Store::m_UnitTbl->wIdx;
    CpUI_Store_Reward::Show(true, Unit);
}
void RevealItem(int nIdx) {
    Store::m_ItemTbl = ItemTbl::GetData(static_cast<std::uint16_t>(nIdx));
    CpUI_Store_Reward::Show(true, Item);
}
void RevealCard(int nIdx) {
    // Cards have their rows in ItemTbl as well. Only the static that takes the row and the type
    // passed to Show differ from RevealItem.
    Store::m_CardTbl = ItemTbl::GetData(static_cast<std::uint16_t>(nIdx));
    CpUI_Store_Reward::Show(true, Card);
}

CONT_EFFECT Option(eContEff effect, float fAdd, float fMulti = 0) {
    // Either a fixed amount or a share is given, and the other stays 0: AD gets 35 added,
    // CriticalRate a factor of 0.05. Members not named here keep their defaults.
    return {.eEffect = effect, .fAddValue = fAdd, .fMultiValue = fMulti};
}
void RevealOptions() {
    using enum eContEff;
    auto before = Shared<CItem>::Make();
    before->m_Tbl = ItemTbl::GetData("WeapD0005");
    before->m_Data.nValue = 240;
    before->m_Data.byUpgrade = 7;
    before->m_fUpAddValue = 84;
    before->m_aOption = {{Option(AD, 35), Option(Health_Max, 1200), Option(CriticalRate, 0, 0.05f)}};
    before->m_aUpExOption = {{Option(HitRate, 0, 0.03f)}};
    // A new item copied from the first, so table row, upgrade 7 and the added 84 are the same on
    // both sides. Changing it leaves before untouched.
    auto after = Shared<CItem>::Make(*before);
    after->m_Data.nValue = 252;
    // One option rises, from 35 to 52, one falls, from 0.05 to 0.031, and Health_Max gives way to
    // AddDmgToMonster, so the comparison has every case.
    after->m_aOption = {{Option(AD, 52), Option(CriticalRate, 0, 0.031f), Option(AddDmgToMonster, 0, 0.12f)}};
    after->m_aUpExOption = {{Option(HitRate, 0, 0.05f)}};
    Store::m_BaseItem = before;
    Store::m_ResetItem = after;
    CpUI_Store_Reward::Show(true, ItemReOption);
}

// Hero 11 is revealed by two entries that differ only in their last number, 2.5 for the gate and
// 6.3 for the hero.
const Windows rewards{
    {"rewards-extracted-3", [] { ShowExtracted(3); }},
    {"rewards-extracted-7", [] { ShowExtracted(7); }},
    {"rewards-extracted-10", [] { ShowExtracted(10); }},
    {"rewards-advice", [] { ShowAdvice(false, {}); }},
    {"rewards-advice-with-present",
     [] {
         ShowAdvice(false, {Won(Item, 26), Won(Gold, 1, 1000)});
     }},
    {"rewards-first-defeat",
     [] {
         ShowAdvice(true, {Won(Item, 26), Won(Item, 6, 5)});
     }},
    {"rewards-quick-battle", [] { ShowQuickBattles(1); }},
    {"rewards-quick-battles", [] { ShowQuickBattles(5); }, 2},
    {"rewards-quest",
     [] {
         ShowRewards(RewardSys::eType::Quest, {Won(Gold, 1, 12500), Won(Unit, 11)});
     },
     2.5f},
    {"rewards-stage", [] { ShowRewards(RewardSys::eType::StageLvMax, {Won(Item, 63)}); }, 2.5f},
    {"rewards-mission",
     [] {
         ShowRewards(RewardSys::eType::Mission_Page, {Won(Gem, 3, 50), Won(Item, 54, 20), Won(Card, 99)});
     }},
    {"rewards-reveal-gate", [] { RevealHero(11); }, 2.5f},
    {"rewards-reveal-hero-0", [] { RevealHero(12); }, 5.5f},
    {"rewards-reveal-hero-3", [] { RevealHero(21); }, 5.5f},
    {"rewards-reveal-hero-5", [] { RevealHero(11); }, 6.3f},
    {"rewards-reveal-chest", [] { RevealItem(62); }, 2.2f},
    {"rewards-reveal-item", [] { RevealItem(63); }, 5.3f},
    {"rewards-reveal-cards", [] { RevealCard(99); }, 1.5f},
    {"rewards-reveal-card", [] { RevealCard(101); }, 5.3f},
    {"rewards-reveal-options", RevealOptions, 5.3f},
    {"rewards-small-reveal",
     [] {
         // ShownReward turns the bare reward into the item the window displays. It has to be
         // stored before Show.
         CpUI_StoreReward::m_ItemInfo = ShownReward::Of(Won(Item, 75)).item;
         CpUI_StoreReward::Show(true, CpUI_StoreReward::eUIState::Item);
     },
     3},
    {"rewards-small-reveal-hero",
     [] {
         CpUI_StoreReward::m_UnitInfo = ShownReward::Of(Won(Unit, 20)).hero;
         CpUI_StoreReward::Show(true, CpUI_StoreReward::eUIState::Unit);
     },
     3},
    {"rewards-six",
     [] {
         ShowRewards(RewardSys::eType::Reward, {Won(Unit, 17), Won(Item, 75), Won(Card, 100), Won(GP, 4, 300),
                                                Won(HeroCoin, 2, 40), Won(GCoin, 780, 1200)});
     }},
};

// Only the advice belongs to the screen after a battle. The other entries here are left out.
const OnScreen afterDefeat{eUI::StageClear, {"rewards-advice", "rewards-first-defeat"}};

}
