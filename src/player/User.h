#pragma once

#include "net/protocol/Arena.h"
#include "net/protocol/BattleRoom.h"
#include "net/protocol/Bonus.h"
#include "net/protocol/EndlessDungeon.h"
#include "net/protocol/Explore.h"
#include "net/protocol/Guild.h"
#include "net/protocol/KingdomWar.h"
#include "net/protocol/Login.h"
#include "net/protocol/Raid.h"
#include "net/protocol/Store.h"
#include "net/protocol/User.h"
#include "net/protocol/Wanted.h"
#include "platform/base/Shared.h"

// Everything that the client knows about the player. Windows and rules read it here; the server's replies
// fill it. What the player owns is in Possessions.h, what replies bring in Replies.h. Who looks into one of
// these records includes it himself.

class CArea;
class CBattleRoomData;
class CFriend;
class CGift;
class CNote;
class CPartyInfo;
class CQuest;
class CUnitInfo;
enum class eMoneyType;
enum class eVipBenefitType;
enum class eVipContentsType;

enum class eNetState { Login, LoginComplete, WaitUserInfo, UserInfoRecvComplete, CNT };

// The player's own record. What he pays with is read here like the rest, but only User::SetMoney changes it.
class OwnData : public USER_DATA {
public:
    OwnData() = default;
    OwnData(const OwnData&) = delete;
    OwnData& operator=(const USER_DATA& other) {
        USER_DATA::operator=(other);
        return *this;
    }

    const I32 &nMoney = USER_DATA::nMoney, &nHCoin = USER_DATA::nHCoin, &nGem = USER_DATA::nGem,
              &nGp = USER_DATA::nGp, &nGuildCoin = USER_DATA::nGuildCoin;
};

namespace User {

// The session

inline eNetState m_NetState = eNetState::CNT;
inline std::string GameID; // also the player's name
inline std::string SessionToken;
inline std::uint16_t wServerIdx = 0, wChatServerIdx = 0, wBattleServerIdx = 0; // wIndex in ServerInfo
inline std::uint16_t wChatChannel = 0;
inline int m_nRecentChannel =
    0; // the server that the player chose; stored as "SERVER_CHANNEL" by the next login
inline List<SERVER_DATA> ServerInfo;
inline std::string strLogInIp;
inline std::string m_chNationCode;
inline std::uint8_t m_byLogin = 1; // 0 while a session is being resumed
inline bool m_bReConnect = false;  // one is kept for ReConnect; a new login forgets it

// The server counts in seconds since 1970. These are its time when it has told the player's whole record, and
// the latest it has told.
inline std::int64_t m_tLoginServerTime = 0, m_tCurServerTime = 0;

// What the server keeps

inline OwnData data; // name, level, currencies, counters
inline OPTION_INFO option;
inline BATTLE_ARENA_DATA BattleArenaData;
inline Array<RAID_DATA, 2> aRaid; // raid, real-time raid
inline KINGDOM_WAR_DATA KingdomWar;
inline ENDLESS_DUNGEON_DATA EndlessDungeon;
inline TRIAL_TOWER_DATA m_TrialTower;
inline ATTENDANCE_DATA m_Attendance;
inline HERO_STONE_DATA m_HeroStone;
inline GUILD_INFO m_GuildInfo;
inline REFRESH_STORE_INFO m_RefeshStore;
inline Array<std::int64_t, 18> m_aPeriodTime{}; // by eStorePeriod

inline Array<Shared<CPartyInfo>, 6> aParty; // by eParty
inline std::string PartyFriendID;           // who comes along into the next battle
inline Shared<CUnitInfo> PartyFriendUnit;
inline Array<List<Shared<CQuest>>, 18> QuestInfo; // by eQuestType
inline List<Shared<CFriend>> FriendList, FriendInviteList, FriendAcceptList, ExplorerList;
inline List<Shared<CBattleRoomData>> BattleRoomList;
inline List<Shared<CGift>> GiftList, GiftDummyList;
inline List<Shared<CNote>> NoteList;
inline List<Shared<CArea>> aArea;
inline Shared<CArea> CurArea; // on the world map
inline List<WANTED_DATA> Wanted;

// The player's choices for battles

inline bool bAutoSkill = false, bAutoReplay = false;
inline std::uint8_t byFast = 0; // eBattleSpeed

// Forgets the player. The session's identity and the records of game modes stay until others come.
void Init();

// What the names of this account's settings begin with.
std::string PlayerPrefsID();

// The game's running time in whole seconds.
std::int64_t RunningTime();
// The server's time by now: what ends at some moment is over when this has reached it. It counts on from the
// latest that the server has told, for the game's own clock stands still while the phone sleeps.
std::int64_t ServerTime();
void SetServerTime(std::int64_t tNow);
// From one time of the server's to another; negative when the second is the earlier one. Whatever the server
// says, others can be added to the result.
std::int64_t SecondsBetween(std::int64_t tBegin, std::int64_t tEnd);

// Raises the level as far as the experience goes; false when it stays.
bool LevelUp();
void UnlockSoulScrolls(); // the places that the level has reached; the scrolls' panel does it

// What the player has got to pay with; none for real money, of which the game knows nothing.
std::optional<int> GetMoney(eMoneyType type);
// The new balance of what he has paid with or been given.
void SetMoney(eMoneyType type, int nValue);

// None when there is no such area.
Shared<CArea> GetArea(int nIdx);
Shared<CArea> GetArea(std::string_view code);

// Newest first.
void SortingGift();
void SortingNote();

// When the server ends a session, its identity is kept, so that the next connection can resume it.
void ReConnect_Save();
void ReConnect();

// What the player's VIP grades bring together, in one kind of content.
bool IsVipBenefit(eVipBenefitType benefitType, eVipContentsType contentsType);
float GetVipBenefit(eVipBenefitType benefitType, eVipContentsType contentsType,
                    int nVipGrade = data.nVipGrade);
// How often he may enter a kind of content before he has to wait or to pay: nBase is what everybody has.
int MostEntries(int nBase, eVipContentsType contentsType, int nVipGrade = data.nVipGrade);

}
