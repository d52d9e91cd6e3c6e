/*
 * Lets the player summon a boss with a hero stone: it checks what stands in the way, offers resets
 * for gems, sends the requests and takes in the replies. Each Reset joins a question and its price
 * with the command that buys it and a test that Buy repeats once the player has agreed. The checks
 * read User::m_HeroStone and m_CurSelectedHeroStone; Cmd_BR_ClickHero has to set the latter before
 * Cmd_BR_SummonHero can send anything.
 */
#include "battle/RewardSys.h"
#include "core/Def.h"
#include "data/tables/VipTbl.h"
#include "modes/BattleRecord.h"
#include "modes/CpUI_HallOfHeroes_Reward.h"
#include "modes/CpUI_HallOfHeroes_Summon.h"
#include "net/Ask.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "quests/Tutorial.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

// How a boss is called back: what it takes, what shortens the way for gems, and the heroes who join after
// some summons.

namespace {

using namespace BattleRecord;

// One thing that gems can reset. The tests capture nothing, so they fit a plain function pointer
// and the three resets can be constexpr.
struct Reset {
    std::string_view strTitle, strQuestion;
    int nGems;
    eCmd confirm;
    eMsgBoxType box;
    bool (*IsNeeded)(); // may change while he is asked
};
constexpr Reset OfCount{"STR_MSG_HOH02",
                        "STR_MSG_HOH03",
                        Def::HERO_SUMMON_RESET_COUNT_COST,
                        eCmd::BR_ResetSummonCount,
                        eMsgBoxType::ConfirmItem_TwoBtn,
                        [] { return User::m_HeroStone.wHeroStoneRemainingvalue == 0; }},
    OfCooldown{"STR_MSG_HOH04",
               "STR_MSG_HOH05",
               Def::HERO_SUMMON_RESET_COOLTIME_COST,
               eCmd::BR_ResetSummonCooldown,
               eMsgBoxType::TwoButtonWithImg,
               [] { return SummonCoolTime() > 0; }},
    OfLevel{"STR_MSG_HOH09",
            "STR_MSG_HOH10",
            Def::HERO_SUMMON_RESET_LEVEL_COST,
            eCmd::BR_ResetSummonLevel,
            eMsgBoxType::ConfirmItem_TwoBtn,
            [] { return User::m_HeroStone.wHeroStoneLevel > 1; }};

void Ask(const Reset& reset) {
    // The price goes in twice, into the words of the question and as a number for the box.
    MsgBox::Open(reset.box, Format(KW::Get(reset.strQuestion), reset.nGems), KW::Get(reset.strTitle),
                 reset.confirm, eCmd::CloseMsgBox, "default", "default", "default", reset.nGems, -1,
                 "IGem00000", eGrade::Normal);
}

template <class Request> void Buy(const Reset& reset) {
    // A cooldown may have run out while the question was open; then nothing is sent.
    if (reset.IsNeeded()) Net::SendOnce(Request());
}

// False when something stands in the way. The player is told what; his own battle he sees.
bool CanSummonHero() {
    // Only the first obstacle is told, in this order. With both a cooldown and no summons left,
    // the offer for the count comes after the cooldown is gone.
    if (User::data.nMoney < SummonCost())
        MsgBox::Notice(KW::Get("HT_FRIEND_7_24"));
    else if (OfCooldown.IsNeeded())
        Ask(OfCooldown);
    else if (OfCount.IsNeeded())
        Ask(OfCount);
    else if (FindOwnRoom())
        return false;
    else if (!m_CurSelectedHeroStone || !m_CurSelectedHeroStone->IsValid())
        MsgBox::Notice(KW::Get("STR_HOH_05"));
    else
        return true;
    return false;
}

void AskForHeroes(bool bOthers) {
    // With too few summons nothing is sent, and no message says so.
    if (User::m_HeroStone.wHeroStoneExp < SummonsForHero) return;
    SHOW_SUMMON_REWARD_REQ_C_TO_S req;
    req.byRefresh = bOthers;
    Net::SendOnce(req);
}

}

namespace BattleRecord {

// At level 3 a summon costs three times HERO_SUMMON_COST_BY_LEVEL.
int SummonCost() { return User::m_HeroStone.wHeroStoneLevel * Def::HERO_SUMMON_COST_BY_LEVEL; }
int MostSummons() {
    return User::MostEntries(Def::HERO_SUMMON_COUNT_MAX, eVipContentsType::eVCT_HallOfHeroes);
}
std::int64_t SummonCoolTime() {
    std::int64_t tEnd = User::m_HeroStone.tHeroStoneCoolTime;
    // A cooldown that ended 20 seconds ago would give -20; it becomes 0, which OfCooldown takes as
    // not needed.
    return std::max<std::int64_t>(User::SecondsBetween(User::ServerTime(), tEnd), 0);
}

// Replies. What has changed of the summons comes with a notice of its own.

void RecvSummonHeroRes(const SUMMON_HERO_RES_S_TO_C& recv) {
    // Sets the count that the server names instead of subtracting, so the same reply twice does no
    // harm. A stone that isn't in the inventory is passed over.
    if (Shared<CItem> stone = User::GetItem(recv.HeroStone.Serial, eFromType::Inven))
        stone->SetCount(recv.HeroStone.nCnt);
}

// The player waits for the room.
void EndSummon() { CpUI_Connecting::HideFor(MessageOf<CREATE_BATTLE_ROOM_RES_S_TO_C>()); }

void RecvShowSummonRewardRes(const SHOW_SUMMON_REWARD_RES_S_TO_C& recv) {
    // m_aHeroRewardIndex needs room for every index of the message, as the copy doesn't check. It
    // is filled before the window opens.
    std::ranges::copy(recv.nRewardUnitIndex, m_aHeroRewardIndex.begin());
    if (Net::IsAwaited()) CpUI_HallOfHeroes_Reward::Show(true, recv.byHeroStoneRewardCount);
}

void RecvReceiveSummonRewardRes(const RECEIVE_SUMMON_REWARD_RES_S_TO_C& recv) {
    if (Net::IsAwaited()) CpUI_HallOfHeroes_Reward::Show(false);
    // The reward is taken even if nobody waits for the reply; only closing the window depends on
    // that.
    RewardSys::Take({&recv.Gacha, 1});
}

}

// Buttons

void Cmd_BR_ClickHero(int nRow) {
    Shared<CItem> stone = CpUI_HallOfHeroes_Summon::StoneAt(nRow);
    if (!stone) return;
    m_CurSelectedHeroStone = stone;
    CpUI_HallOfHeroes_Summon::UpdateUI();
    using enum eTutorial_1;
    Tutorial::StartTutorialAfter(Random_Boss_0, Random_Boss_1, Random_Boss_3);
}

void Cmd_BR_SummonHero() {
    // Passing this also means that a valid stone is selected, which the request below relies on.
    if (!CanSummonHero()) return;
    SUMMON_HERO_REQ_C_TO_S req;
    req.HeroStoneSerial = m_CurSelectedHeroStone->m_Data.Serial;
    // Waits for the room and not for the summon's own reply, and only if the request went out.
    if (Net::SendOnce(req)) Net::WaitOn(MessageOf<CREATE_BATTLE_ROOM_RES_S_TO_C>());
}

void Cmd_BR_ShowResetSummonCount() { Ask(OfCount); }
void Cmd_BR_ShowResetSummonCooldown() { Ask(OfCooldown); }
void Cmd_BR_ShowResetSummonLevel() {
    // At level 1 there is nothing to reset, so a notice takes the place of the offer.
    OfLevel.IsNeeded() ? Ask(OfLevel) : MsgBox::Notice(KW::Get("STR_MSG_HOH11"));
}
void Cmd_BR_ResetSummonCount() { Buy<RESET_SUMMON_COUNT_REQ_C_TO_S>(OfCount); }
void Cmd_BR_ResetSummonCooldown() { Buy<RESET_SUMMON_COOL_DOWN_REQ_C_TO_S>(OfCooldown); }
void Cmd_BR_ResetSummonLevel() { Buy<RESET_SUMMON_LEVEL_REQ_C_TO_S>(OfLevel); }

// 0 opens the offer, anything else closes it.
void Cmd_BR_ShowSummonHeroReward(int nValue) {
    nValue == 0 ? AskForHeroes(false) : CpUI_HallOfHeroes_Reward::Show(false);
}
// Asks again for the offer, this time with byRefresh set; the same lower limit of summons holds.
void Cmd_BR_RefreshSummonHeroReward() { AskForHeroes(true); }
void Cmd_BR_ReceiveReward(int nHero) {
    RECEIVE_SUMMON_REWARD_REQ_C_TO_S req;
    req.bySelectHeroIndex = nHero;
    Net::SendOnce(req);
}
