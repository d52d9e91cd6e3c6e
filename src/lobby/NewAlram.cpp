/*
 * Answers whether a red dot is to be lit, from the player's lists, the marks in DB and the times
 * of the last look in Settings. Most answers are worked out afresh at each call. Five of them are
 * also kept in the flags below, which Get_AllQuickAlram merely combines, so it is only as fresh as
 * the last calls of those five. The arena's dot works differently: it is a variable that
 * Update_BattleArenaLastTime sets when told of a battle.
 */
#include "lobby/NewAlram.h"

#include "guild/CpUI_LobbyGuild.h"
#include "lobby/ConnectReward.h"
#include "platform/base/Durations.h"
#include "platform/base/ReadValue.h"
#include "platform/settings/Settings.h"
#include "platform/tasks/Clock.h"
#include "player/DB.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "player/model/CBattleRoomData.h"
#include "player/model/CFriend.h"
#include "player/model/CGift.h"
#include "player/model/CItem.h"
#include "player/model/CNote.h"
#include "quests/CpUI_Attendance.h"
#include "quests/Quest.h"
#include "store/RefreshStore.h"
#include "store/Store.h"

namespace {

// The answers last given by the Get_All functions of the same subjects; false until they are first
// asked.
bool bHero = false, bItem = false, bNormalQuest = false, bFriend = false, bMail = false;

bool WaitsForReward(const Shared<CQuest>& quest) { return Quest::StateOf(*quest) == eQuestState::Reward; }

// Serial 0 never counts as new, and DB isn't asked about it.
bool IsMarkedNew(std::int64_t Serial) { return Serial != 0 && DB::IsNew(std::to_string(Serial)); }
template <class T> bool IsAnyNew(const List<Shared<T>>& places) {
    return std::ranges::any_of(places, [](auto& thing) { return IsMarkedNew(thing->m_Data.Serial); });
}
// For lists that may hold invalid entries: these are left out before their serial is looked at.
template <class T> bool IsAnyValidNew(const List<Shared<T>>& places) {
    return std::ranges::any_of(
        places, [](auto& thing) { return thing->IsValid() && IsMarkedNew(thing->m_Data.Serial); });
}
// Entries without a table row are passed over, as their type can't be told.
bool IsAnyNewOf(eItemType type, const List<Shared<CItem>>& places) {
    return std::ranges::any_of(places, [&](auto& item) {
        return item->m_Tbl && item->m_Tbl->itemType == type && IsMarkedNew(item->m_Data.Serial);
    });
}

// When the player last looked, in seconds since 1970, as the servers count.
std::string LastLookAt(std::string_view what) {
    // The player's id leads the key, so accounts on one device keep separate times: id 42 gives
    // 42LAST_NOTE_CHECK.
    return Settings::Text(fmt::format("{}{}", User::PlayerPrefsID(), what));
}
void HasLookedAt(std::string_view what) {
    Settings::Set(fmt::format("{}{}", User::PlayerPrefsID(), what), std::to_string(Clock::UtcSeconds()));
}
constexpr std::string_view LAST_NOTE_CHECK = "LAST_NOTE_CHECK", LAST_BATTLE_ARENA = "LAST_BATTLE_ARENA";

// None when the time of the last look can't be read.
std::optional<bool> IsNoteNew() {
    if (User::NoteList.empty()) return false;
    std::string strLast = LastLookAt(LAST_NOTE_CHECK);
    // He has never looked, so whatever is there is new.
    if (strLast.empty()) return true;
    std::int64_t tLast = 0;
    if (!ReadValue(strLast, tLast)) return std::nullopt;
    // Only the first note is compared, so the list must have the newest in front.
    return User::NoteList.front()->date > tLast;
}

}

bool NewAlram::Get_AllUnitAlram() {
    // Assigns and returns at once: asking also refreshes the flag for Get_AllQuickAlram.
    return bHero = std::ranges::any_of(
               User::m_aUnit, [](auto& hero) { return hero->IsValid() && IsMarkedNew(hero->data.Serial); });
}
bool NewAlram::Get_AllItemAlram() {
    return bItem = IsAnyValidNew(User::Item) || IsAnyValidNew(User::Card) || IsAnyValidNew(User::Essence) ||
                   IsAnyValidNew(User::Piece) || IsAnyValidNew(User::Medal) || IsAnyValidNew(User::SoulStone);
}
bool NewAlram::Get_AllNormalQuestAlram() {
    return bNormalQuest = std::ranges::any_of(Quest::PageLists, Get_TabQuestAlram);
}
bool NewAlram::Get_AllEventQuestAlram() {
    using enum eQuestType;
    return std::ranges::any_of(std::array{Event_0, Event_1, Event_2}, Get_TabQuestAlram);
}
bool NewAlram::Get_AllFriendAlram() { return bFriend = !User::FriendAcceptList.empty(); }
bool NewAlram::Get_AllMailAlram() {
    std::optional<bool> isNoteNew = IsNoteNew();
    // Without a readable time the dot stays dark, even if gifts are waiting. Get_TabGiftAlram
    // still reports those.
    return bMail = isNoteNew && (*isNoteNew || !User::GiftList.empty());
}
bool NewAlram::Get_MissionAlram() {
    using enum eQuestType;
    return std::ranges::any_of(std::array{Mission_0, Mission_1, MissionClear_0, MissionClear_1},
                               [](eQuestType type) {
                                   const List<Shared<CQuest>>& quests = User::QuestInfo[type];
                                   // Only the first quest of each list counts; a finished one
                                   // further back doesn't light the dot. The list is tested first,
                                   // as front needs an element.
                                   return !quests.empty() && WaitsForReward(quests.front());
                               });
}
bool NewAlram::Get_SpecialEventAlram() {
    return std::ranges::any_of(User::QuestInfo[eQuestType::SpecialEvent], [](auto& quest) {
        // Quests without a table row or with slot -1 are left out, even when their reward is
        // ready.
        return quest->m_Tbl && quest->m_Tbl->nType_Slot != -1 && WaitsForReward(quest);
    });
}
bool NewAlram::Get_ConnectRewardAlram() {
    // Exactly at the interval it is still dark.
    return User::SecondsBetween(User::data.tLastConnectReward, User::m_tCurServerTime) >
           ConnectReward::Interval;
}
bool NewAlram::Get_AdvertizeAlram() { return Store::IsAdAvailable(); }
bool NewAlram::Get_QuickTrayMenu() {
    // Stops at the first yes. None of the three touches the kept flags, so skipping the rest
    // leaves nothing stale.
    return Get_MissionAlram() || Get_AllEventQuestAlram() || Get_SpecialEventAlram();
}
bool NewAlram::Get_AttendanceAlram(eAttendanceType type) {
    int nCnt = CpUI_Attendance::CntOf(type);
    return nCnt >= 1 && nCnt <= 7;
}
bool NewAlram::Get_AllQuickAlram() { return bFriend || bHero || bItem || bMail || bNormalQuest; }

bool NewAlram::Get_LobbyStore() { return Store::EnableFreeItem(); }
bool NewAlram::Get_LobbyHallOfHeroes() { return !User::BattleRoomList.empty(); }
bool NewAlram::Get_LobbyWanted() { return User::data.byWantedCnt != 0; }
bool NewAlram::Get_LobbyRaid() {
    return std::ranges::any_of(User::aRaid, [](auto& raid) { return raid.byRewardState == 1; });
}
bool NewAlram::Get_LobbyEndless() { return User::EndlessDungeon.byRewardState == 1; }
bool NewAlram::Get_LobbyTrial() { return User::m_TrialTower.byTrialtower_NCnt != 0; }
bool NewAlram::Get_LobbyGuild() {
    using Guild = CpUI_LobbyGuild;
    // Must come first: it is the call that brings the four flags up to date.
    Guild::Check_GuildAlarm();
    return Guild::m_bAlarmManage || Guild::m_bAlarmRaid || Guild::m_bAlarmSkill || Guild::m_bAlarmWar;
}
bool NewAlram::Get_RefreshStore() { return RefreshStore::RefreshStoreAlram(); }

bool NewAlram::Get_TabQuestAlram(eQuestType questType) {
    return std::ranges::any_of(User::QuestInfo[questType], WaitsForReward);
}
// Goes through the function for the top bar, so bFriend is refreshed as well.
bool NewAlram::Get_TabFriendAlram() { return Get_AllFriendAlram(); }
bool NewAlram::Get_TabGiftAlram() { return !User::GiftList.empty(); }
bool NewAlram::Get_TabNoteAlram() { return IsNoteNew().value_or(false); }
bool NewAlram::Get_TabInvenItem() {
    return std::ranges::any_of(User::Item, [](auto& item) {
        // Essences have a tab of their own and don't light this one. IsValid comes first, before
        // the table row is used.
        return item->IsValid() && item->m_Tbl->itemType != eItemType::Essence &&
               IsMarkedNew(item->m_Data.Serial);
    });
}
bool NewAlram::Get_TabInvenCard() { return IsAnyNew(User::Card); }
bool NewAlram::Get_TabInvenPiece() { return IsAnyNew(User::Piece); }
bool NewAlram::Get_TabInvenEssence() { return IsAnyNewOf(eItemType::Essence, User::Essence); }
bool NewAlram::Get_TabInvenMedal() { return IsAnyNewOf(eItemType::Medal, User::Medal); }
bool NewAlram::Get_TabInvenSoulStone() { return IsAnyNewOf(eItemType::SoulStone, User::SoulStone); }

void NewAlram::Set_NoteLastCheckTime() { HasLookedAt(LAST_NOTE_CHECK); }

void NewAlram::Update_BattleArenaLastTime(std::int64_t tLastBattle) {
    std::string strLast = LastLookAt(LAST_BATTLE_ARENA);
    std::int64_t tLast = 0;
    // No battle to read of, or one more than a day old. At 200000 seconds the limit is 113600, so
    // a battle at 100000 is too old.
    bool isOld = tLastBattle <= 0 || tLastBattle < Clock::UtcSeconds() - Day;
    if (isOld || (!strLast.empty() && !ReadValue(strLast, tLast))) {
        // Storing the present time also replaces one that can't be read, so the next call can
        // compare again.
        HasLookedAt(LAST_BATTLE_ARENA);
        BattleArena = false;
    } else if (strLast.empty() || tLast < tLastBattle)
        BattleArena = true;
}
