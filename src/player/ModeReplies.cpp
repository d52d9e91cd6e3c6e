#include "core/DB.h"
#include "guild/Guild.h"
#include "lobby/CpUI_Lobby.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "lobby/CpUI_VipInfo.h"
#include "lobby/NewAlram.h"
#include "modes/BattleRecord.h"
#include "modes/CpUI_HallOfHeroes.h"
#include "modes/TrialTower.h"
#include "party/CpUI_Party.h"
#include "player/Replies.h"
#include "social/Chatting.h"
#include "store/CpUI_Store.h"
#include "ui/Connecting.h"
#include "ui/MsgBox.h"

// What changes while the player is in the game: the records of the modes, balances and counts.

namespace User {

void RecvOptionInfo(const OPTIONINFO_RES_S_TO_C& recv) { option = recv.option; }
void RecvKingdomWarData(const KINGDOM_WAR_INFO_RES_S_TO_C& recv) { KingdomWar = recv.KingdomWarData; }
void RecvAttendanceInfo(const ATTENDANCE_INFO_RES_S_TO_C& recv) { m_Attendance = recv.attendance; }
void RecvHeroStoneInfo(const HERO_STONE_INFO_RES_S_TO_C& recv) { m_HeroStone = recv.heroStone; }
void RecvRefreshStoreInfo(const REFRESH_STORE_INFO_RES_S_TO_C& recv) { m_RefeshStore = recv.refreshStore; }
void RecvPeriodGoodsInfo(const PERIODGOODSINFO_RES_S_TO_C& recv) {
    std::ranges::copy(recv.aPeriodTime, m_aPeriodTime.begin());
}

void RecvBattleArenaData(const BATTLE_ARENA_INFO_RES_S_TO_C& recv) {
    BattleArenaData = recv.ArenaData;
    NewAlram::Update_BattleArenaLastTime(recv.tLastBattle);
}

// The record of the arena keeps the class from before, so that the arena can show the rise.
void RecvUpdateArenaClass(const USER_UPDATE_CLASS_UP_S_TO_C& recv) {
    if (recv.nResult != 0) return Log::Write("Failed Battle Arena Class Up - call by DC");
    BattleArenaData.byArenaClass = std::exchange(data.byBattleArena_Class, recv.byArenaClass);
}

static void RedrawLobbyAlarms() {
    if (CpUI_Lobby::IsShow()) CpUI_Lobby::UpdateUI_Alram();
}

void RecvRaidData(const RAID_INFO_RES_S_TO_C& recv) {
    if (recv.byType >= std::ssize(aRaid)) return;
    aRaid[recv.byType] = recv.RaidData;
    RedrawLobbyAlarms();
}
void RecvEndlessDungeonData(const ENDLESS_DUNGEON_INFO_RES_S_TO_C& recv) {
    EndlessDungeon = recv.EndlessDungeonData;
    RedrawLobbyAlarms();
}

void RecvTrialTowerInfo(const TRIAL_TOWER_INFO_RES_S_TO_C& recv) {
    m_TrialTower = recv.tower;
    std::int64_t remaining = SecondsBetween(m_tLoginServerTime, recv.tower.tTrialtower_day);
    TrialTower::m_tTrialTime = remaining > 0 ? remaining + RunningTime() : 0;
}

void RecvUserHeroSummonData(const USER_HERO_SUMMON_UPDATE_RES_S_TO_C& recv) {
    m_HeroStone.wHeroStoneLevel = recv.wHeroStoneLevel;
    m_HeroStone.wHeroStoneExp = recv.wHeroStoneExp;
    m_HeroStone.wHeroStoneRemainingvalue = recv.wHeroStoneRemainingvalue;
    m_HeroStone.tHeroStoneCoolTime = recv.tHeroStoneCoolTime;
    m_tCurServerTime = recv.tCurServerTime;
    BattleRecord::m_fCanSummonAccumTime = 0;
    if (CpUI_HallOfHeroes::IsShow()) CpUI_HallOfHeroes::Show(true, CpUI_HallOfHeroes::m_UIState);
}

void RecvGuildDataInfo(const GUILD_DATA_INFO_RES_S_TO_C& recv) {
    m_GuildInfo = recv.guildInfo;
    if (m_GuildInfo.m_nGuildChannel != 0 || Chatting::m_nGuildChannel == 0) Chatting::ConnectGuildChannel();
}

void RecvBattleRoomInfo(const BATTLE_ROOM_RES_S_TO_C& recv) {
    for (const BATTLE_ROOM_DATA& record : Valid(recv.aBattleRecord, recv.wCount)) {
        Shared<CBattleRoomData> room = Shared<CBattleRoomData>::Make();
        room->m_BattleRoomData = record;
        room->UpdateData();
        BattleRoomList.push_back(room);
    }
    static constexpr int AskedFor = 1; // by the player, who waits for the list
    if (recv.byType != AskedFor || recv.byEnd != 1) return;
    Connecting::Show(false);
    UIMgr::Show(eUI::BattleRecord);
}

static void RedrawLobbyBar() {
    if (UIMgr::CurUIState() == eUI::Lobby) CpUI_TrayUserInfo::UpdateUI_UserInfo();
}

void RecvAp(const AP_UPDATE_RES_S_TO_C& recv) {
    data.nAp = recv.nAp;
    RedrawLobbyBar();
}
void RecvSp(const SP_UPDATE_RES_S_TO_C& recv) {
    data.nSp = recv.nSp;
    RedrawLobbyBar();
}
void RecvGp(const GP_UPDATE_RES_S_TO_C& recv) {
    data.nGp = recv.nGp;
    RedrawLobbyBar();
    // Extracting heroes costs GP.
    bool isExtracting =
        UIMgr::CurUIState() == eUI::Party && CpUI_Party::UIState == CpUI_Party::eState::ExtractHero;
    if (isExtracting && CpUI_Party::m_This) CpUI_Party::m_This->UpdateUI();
}

void RecvUserData(const USER_DATA_UPDATE_RES_S_TO_C& recv) {
    data.nSp = recv.nSp;
    data.nAp = recv.nAp;
    data.nMoney = recv.nMoney;
    data.nHCoin = recv.nHCoin;
    data.nGem = recv.nGem;
    data.nGp = recv.nGp;
    data.nGuildCoin = recv.nGuildCoin;
    data.byFirstDefeat = recv.byFirstDefeat;
    CpUI_TrayUserInfo::UpdateUI_UserInfo();
}

void RecvUpdateQuadRuple(const USER_QUADRUPLE_RES_S_TO_C& recv) {
    if (recv.nResult != 0) return MsgBox::Notice("이용권 활성화에 실패하였습니다");
    data.tQuadRuple = recv.time;
    SetMoney(eMoneyType(recv.byCostType), recv.nCostValue);
    DB::Save_QuadRuple(true);
    CpUI_TrayUserInfo::UpdateUI_UserInfo();
    CpUI_Store::UpdateList();
    MsgBox::Notice("4배속 이용권이 활성화 되었습니다");
}

void RecvVipUpdateRes(const VIP_UPDATE_RES_S_TO_C& recv) {
    if (recv.nResult != 0) return;
    data.nVipGrade = recv.nVipGrade;
    data.fVipExp = recv.fVipExp;
    data.dVipGift = recv.dVipGift;
    data.byBattleArenaCnt = recv.byBattleArenaCnt;
    data.byRaidCnt = recv.byRaidCnt;
    data.byWantedCnt = recv.byWantedCnt;
    data.tLastBattleArena = recv.lLastBattleArena;
    m_HeroStone.byHeroStoneRewardCount = recv.byHeroSummonCnt;
    m_HeroStone.tHeroStoneCoolTime = recv.tHeroStoneCoolTime;
    m_TrialTower.byTrialtower_NCnt = recv.byTrialNCnt;
    m_TrialTower.byTrialtower_HCnt = recv.byTrialHCnt;
    m_TrialTower.byTrialtower_ECnt = recv.byTrialECnt;
    if (Shared<GUILD_MEMBER_DATA> member = Guild::GetMyGuildInfo()) member->byRaidCnt = recv.byGuildRaidCnt;
    for (int i = 0; i < std::ssize(recv.tRefreshStoreTime); ++i)
        m_RefeshStore.refreshInfo[i].tTime = recv.tRefreshStoreTime[i];
    CpUI_TrayUserInfo::UpdateUI_UserInfo();
    if (CpUI_VipInfo::m_This) CpUI_VipInfo::m_This->UpdateUI();
}

}
