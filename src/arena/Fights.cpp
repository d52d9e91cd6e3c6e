#include "arena/BattleArena.h"
#include "arena/CpUI_BattleArena.h"
#include "arena/CpUI_BattleArena_Preview.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "modes/ModeEntry.h"
#include "net/Ask.h"
#include "net/protocol/NetResult.h"
#include "player/User.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

// How often and when the player may fight in the arena, what he can buy, and the way into a fight. The server
// counts; it is asked again right before each one.

namespace {

// What can be bought, by the type of the request.
struct Purchase {
    std::string_view strQuestion;
    eCmd yes;
};
constexpr Purchase purchases[] = {
    {"STR_MSG_HOH05", eCmd::BA_Init_CoolTime},
    {"STR_MSG_BATTLEARENA_01", eCmd::BA_Init_RemainCnt},
};

bool IsPurchase(int nType) { return nType >= 0 && nType < std::ssize(purchases); }

// By the player. Otherwise the game only wants to know.
bool IsAskedFor(int nType) { return IsPurchase(nType) || BattleArena::m_Enemy; }

constexpr int Nothing = -1;
int m_nBuysNext = Nothing;

// The game's own question has the same reply. Whoever buys something meanwhile waits for that one first.
void Buy(int nType) {
    ARENA_UPDATE_COUNT_REQ_C_TO_S req;
    req.byType = nType;
    m_nBuysNext = Net::SendOnce(req) ? Nothing : nType;
}
void BuyNext(int nAnswered) {
    int nType = std::exchange(m_nBuysNext, Nothing);
    if (nType != Nothing && !IsPurchase(nAnswered) && Net::IsAwaited()) Buy(nType);
}

// Whether there are enough gems and the player agrees.
bool MayBuy(const Purchase& purchase) {
    if (User::data.nGem < BattleArena::InitPrice) {
        MsgBox::Notice(KW::Get("STR_MESSAGE_27_6"));
        return false;
    }
    if (MsgBox::bShow()) return true;
    MsgBox::Ask(Format(KW::Get(purchase.strQuestion), BattleArena::InitPrice), purchase.yes);
    return false;
}

void TakeCounts(const ARENA_UPDATE_COUNT_RES_S_TO_C& recv) {
    User::data.byBattleArenaCnt = static_cast<std::uint8_t>(recv.nRemainCnt);
    User::data.tLastBattleArena = recv.lLastBattleArena;
    User::data.byBattleArena_CountInit_Cnt = static_cast<std::uint8_t>(recv.nInitRemainCnt);
    User::data.byBattleArena_TimeInit_Cnt = static_cast<std::uint8_t>(recv.nInitCooltimeCnt);
    User::SetMoney(eMoneyType::Gem, recv.nGem);
    User::BattleArenaData.nTodayBattlecnt = recv.nArenaTodayCnt;
    BattleArena::m_tCoolTime =
        User::RunningTime() + User::SecondsBetween(recv.lCurrServerTime, recv.lLastBattleArena);
    CpUI_TrayUserInfo::UpdateUI_UserInfo();
    CpUI_BattleArena::UpdateUI();
}

// Otherwise the player is told why not.
bool MayFight() {
    using enum BattleArena::eInitType;
    if (!BattleArena::Check_InitBtn(CNT)) return true;
    MsgBox::Notice(KW::Get(BattleArena::Check_InitBtn(Remain) ? "STR_MSG_BA01" : "STR_MSG_BA00"));
    return false;
}

}

namespace BattleArena {

bool Check_InitBtn(eInitType type) {
    bool bCoolTime = m_tCoolTime > User::RunningTime(), bNoneLeft = User::data.byBattleArenaCnt == 0;
    switch (type) {
    case eInitType::Cooltime: return bCoolTime;
    case eInitType::Remain: return bNoneLeft;
    case eInitType::ServerTime: return false;
    default: return bCoolTime || bNoneLeft;
    }
}

void SendBattleArenaCountUpdateReq(int nType, int nEnemyIdx) {
    if (IsPurchase(nType)) {
        if (MayBuy(purchases[nType])) Buy(nType);
        return;
    }
    // The game itself only wants to know, and calls no fight off by that.
    bool bFight = nEnemyIdx >= 0 && nEnemyIdx < std::ssize(m_aEnemy);
    Message reply = MessageOf<ARENA_UPDATE_COUNT_RES_S_TO_C>();
    if (!bFight && Net::IsOnItsWay(LINE::GAME, reply)) return;
    m_nBuysNext = Nothing; // that answer went with its line, or he has gone on
    m_Enemy = bFight ? m_aEnemy[nEnemyIdx] : Shared<CBAUserInfo>();
    ARENA_UPDATE_COUNT_REQ_C_TO_S req;
    req.byType = nType;
    // For a fight, an answer that is on its way already will do as well.
    bFight ? Net::SendOnce(req) : Net::SendAside(req);
}

void RecvBattleArenaCountUpdateRes(const ARENA_UPDATE_COUNT_RES_S_TO_C& recv) {
    BuyNext(recv.byType);
    auto result = static_cast<NET_RESULT>(int(recv.nResult));
    if (result == NET_RESULT::RES_NEED_MORE_GEM) return MsgBox::Notice(KW::Get("STR_MESSAGE_27_6"));
    bool bForFight = result == NET_RESULT::RES_UPDATE_BATTLE_ARENA_INFO && recv.byType == 2;
    if (result != NET_RESULT::RES_SUCCESS && result != NET_RESULT::RES_UPDATE_BATTLE_ARENA_INFO) {
        if (IsAskedFor(recv.byType)) MsgBox::Notice(KW::Get("STR_REFUSED"));
        return;
    }
    TakeCounts(recv);
    if (bForFight && m_Enemy && Net::IsAwaited() && MayFight()) ModeEntry::EnterMatch("StageBa00", m_Enemy);
}

}

void Cmd_EnterBattleArena() { BattleArena::SendBattleArenaCountUpdateReq(2, BattleArena::m_nEIdx); }
void Cmd_BattleArena_Init_Cooltime() { BattleArena::SendBattleArenaCountUpdateReq(0, -1); }
void Cmd_BattleArena_Init_RemainCnt() { BattleArena::SendBattleArenaCountUpdateReq(1, -1); }
void Cmd_BA_Show_Preview(int nEnemyIdx) {
    using enum BattleArena::eInitType;
    if (!BattleArena::Check_InitBtn(CNT)) CpUI_BattleArena_Preview::Show(true, nEnemyIdx);
}
