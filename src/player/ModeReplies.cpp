/*
 * Writes what the server's replies carry into the player's state in User. Some handlers replace a
 * whole record and others set single fields of it, so the last to arrive decides: m_HeroStone, for
 * one, is written by three of them. Balances go through SetMoney, while other figures are set in
 * data directly.
 */
#include "player/Replies.h"
#include "player/model/CBattleRoomData.h"

// What changes while the player is in the game: the records of the modes, balances and counts.

namespace User {

void RecvOptionInfo(const OPTIONINFO_RES_S_TO_C& recv) { option = recv.option; }
void RecvKingdomWarData(const KINGDOM_WAR_INFO_RES_S_TO_C& recv) { KingdomWar = recv.KingdomWarData; }
void RecvAttendanceInfo(const ATTENDANCE_INFO_RES_S_TO_C& recv) { m_Attendance = recv.attendance; }
void RecvHeroStoneInfo(const HERO_STONE_INFO_RES_S_TO_C& recv) { m_HeroStone = recv.heroStone; }
void RecvRefreshStoreInfo(const REFRESH_STORE_INFO_RES_S_TO_C& recv) { m_RefeshStore = recv.refreshStore; }
void RecvPeriodGoodsInfo(const PERIODGOODSINFO_RES_S_TO_C& recv) {
    // The copy doesn't make room, so m_aPeriodTime must hold at least as many entries as the
    // reply.
    std::ranges::copy(recv.aPeriodTime, m_aPeriodTime.begin());
}

void RecvBattleArenaData(const BATTLE_ARENA_INFO_RES_S_TO_C& recv) { BattleArenaData = recv.ArenaData; }

// The record of the arena keeps the class from before, so that the arena can show the rise.
void RecvUpdateArenaClass(const USER_UPDATE_CLASS_UP_S_TO_C& recv) {
    // Anything but 0 is a failure and leaves both classes as they were.
    if (recv.nResult != 0) return Log::Write("Failed Battle Arena Class Up - call by DC");
    if (recv.byArenaClass == data.byBattleArena_Class) return; // the battle's result has said so before
    // From class 3 to 4, data gets 4 and the record keeps 3. If the same reply came again without
    // the check above, the record would get 4 as well and the rise would be lost. The next
    // RecvBattleArenaData replaces the record with its class.
    BattleArenaData.byArenaClass = std::exchange(data.byBattleArena_Class, recv.byArenaClass);
}

void RecvRaidData(const RAID_INFO_RES_S_TO_C& recv) {
    // A type without a place in aRaid is ignored: with three places, 0 to 2 are taken and 3 is
    // not.
    if (recv.byType >= std::ssize(aRaid)) return;
    aRaid[recv.byType] = recv.RaidData;
}
void RecvUserHeroSummonData(const USER_HERO_SUMMON_UPDATE_RES_S_TO_C& recv) {
    m_HeroStone.wHeroStoneLevel = recv.wHeroStoneLevel;
    m_HeroStone.wHeroStoneExp = recv.wHeroStoneExp;
    m_HeroStone.wHeroStoneRemainingvalue = recv.wHeroStoneRemainingvalue;
    m_HeroStone.tHeroStoneCoolTime = recv.tHeroStoneCoolTime;
}

void RecvGuildDataInfo(const GUILD_DATA_INFO_RES_S_TO_C& recv) { m_GuildInfo = recv.guildInfo; }

// A room with a known serial is updated within its shared object, so whoever holds it sees the new
// record; an unknown one is added at the end. UpdateData comes last because the record must be in
// place by then.
void KeepBattleRoom(const BATTLE_ROOM_DATA& record) {
    auto isIt = [&](auto& room) { return room->m_BattleRoomData.RoomSerial == record.RoomSerial; };
    auto known = std::ranges::find_if(BattleRoomList, isIt);
    // Goes on with what insert returns, for the iterator from before may no longer be valid.
    if (known == BattleRoomList.end()) known = BattleRoomList.insert(known, Shared<CBattleRoomData>::Make());
    (*known)->m_BattleRoomData = record;
    (*known)->UpdateData();
}

void RecvBattleRoomInfo(const BATTLE_ROOM_RES_S_TO_C& recv) {
    // Rooms that the reply doesn't mention stay in the list.
    for (const BATTLE_ROOM_DATA& record : Valid(recv.aBattleRecord, recv.wCount)) KeepBattleRoom(record);
}

void RecvUserData(const USER_DATA_UPDATE_RES_S_TO_C& recv) {
    data.nSp = recv.nSp;
    data.nAp = recv.nAp;
    SetMoney(eMoneyType::Gold, recv.nMoney);
    SetMoney(eMoneyType::HeroCoin, recv.nHCoin);
    SetMoney(eMoneyType::Gem, recv.nGem);
    SetMoney(eMoneyType::GP, recv.nGp);
    SetMoney(eMoneyType::GuildCoin, recv.nGuildCoin);
    data.byFirstDefeat = recv.byFirstDefeat;
}

void RecvVipUpdateRes(const VIP_UPDATE_RES_S_TO_C& recv) {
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
    // Times belong to stores by their index, and only the time changes; the rest of each entry
    // stays from RecvRefreshStoreInfo. refreshInfo must have at least as many entries as the reply
    // has times.
    for (int i = 0; i < std::ssize(recv.tRefreshStoreTime); ++i)
        m_RefeshStore.refreshInfo[i].tTime = recv.tRefreshStoreTime[i];
}

}
