#pragma once

#include "battle/Stage.h"
#include "net/protocol/Messages.h"
#include "player/model/CBattleRoomData.h"

// How a stage goes on. Each state begins with Enter, then idles until somebody asks for another one; that one
// is taken up the next time that Stage::Update comes to it. All times are game time.

enum class eStep { Enter, Idle, Exit, CNT };

// What happens while the player explores. The server sends it as a number.
enum class eExploreEvent {
    NoAp,
    NoSp,
    WrongStage,
    Mob_0,
    Mob_1,
    Mob_2,
    Mob_3,
    Boss,
    Sp,
    Ap,
    ExpGold,
    StageClear,
    MeetFriend,
    Arena,
    Wanted,
    RandomBoss,
    Raid,
    GuildWar,
    CNT
};

enum class eLoseTutorialType { Bexa, Start, Revival, Ment, Battle, CNT };

class CUnit;

namespace Stage {

// The player is in this stage and has never cleared it.
bool IsFirstTimeIn(std::string_view strStage);

inline eStep m_eStep = eStep::Enter;
inline eState m_eNextState = eState::CNT; // while m_eStep is Exit
// A fight goes on: units think, strike and heal by themselves.
inline bool IsBattleState() { return m_eState == eState::Battle && m_eStep == eStep::Idle; }

// The last one to ask before the next update is right.
void ProcChangeState(eState state);
// Each state's function begins with it: when the state is being left, the next one is there and nothing more
// is to be done.
bool ProcLeaveState();

// The states; Stage::Update calls the one that is on.
void Update_Explore();
void Update_Prologue();
void Update_MeetEnemy();
void Update_Battle();
void Update_Reward();

// What the way on depends on: the result of a battle, where the fight goes on, a revival, or the way out. The
// last one counts: whoever leaves doesn't wait for the result any more. While there is a reply to wait for,
// the player is held, and when he is set free, its request doesn't go out any more. Who sees nothing but the
// battlefield and hears nothing goes to the lobby: from a fight after a minute, on the way out after ten
// seconds, and when the reply went with its line. Only the game's own frames count, so whoever has put his
// phone away finds his fight again.
enum class eAnswer { None, Result, Fight, Revival, WayOut };
void Await(eAnswer answer, std::optional<Message> reply = {});
bool IsAwaited(Message reply);
// What the game asks for by itself. Behind the pause it waits until the player closes it.
void GoOnUnpaused(std::function<void()> goOn);
// It has come. False when nobody waits for it: it comes twice, or the player has gone on, and leads nowhere.
bool TakeResult();
bool TakeAnswer();
void TakeRefusal();
void GiveUpStage(); // at once; nothing happens where there is another screen

// Exploring

inline eExploreEvent m_eExploreEvent = eExploreEvent::CNT; // the last one
inline bool m_bWaitRecvStartExploreRes = false;            // one has been asked for
// Seconds; the next one is asked for when they are 2 together.
inline float m_fAutoTimer = 0, m_fReStartTimer = 0;
inline float m_EnemyMeetDelay = 0; // when enemies may be met
inline float m_fStepDelay = 0;     // the same in the endless dungeon and the guild's raid

// The banner for whom the player has met.
void ShowBattleMsg();
// The last step has been won: what it opens.
void ProcMissionClear();

// The outcome of the last battle

struct CBATTLE_RESULT {
    bool bWin = false;
    bool bLvUp = false; // the player
};
inline CBATTLE_RESULT m_Result;
inline bool m_bWaitRecvBattleRewardRes = false; // the server owes it, even when he has left
inline Shared<CStage> m_FoughtStage;            // that it is about,
inline Array<std::int64_t, 6> m_aFighters{};    // and the heroes, by ePartyPos
void RememberFight();
// Of this run through the endless dungeon
inline int m_nAccmulateGoldInStage = 0; // over all floors
inline int m_nRecordToBeat = 0;         // the best floor when it began

// In the hall of heroes: the room that the battle belongs to.
inline std::int64_t m_RoomSerial = 0; // 0 for none
inline Shared<CBattleRoomData> m_BattleRoom;
void TakeBattleRoom(std::int64_t Serial);
void BattleRoomClear();

// After the first defeat, once: a hero comes to help.
inline bool m_bLoseTutorial = false;
inline constexpr float LoseTutorialOver = 10;
inline float m_fLoseTutorialDelay = -1; // seconds to its next step; -1 before it has ever run
inline Ref<CUnit> m_LoseTutorialUnit;   // who helps
inline eLoseTutorialType m_eLoseTutorialType = eLoseTutorialType::CNT; // that step
void LoseTutorial(eLoseTutorialType type);
// While a stage is made where it can happen: the hero waits unseen.
void LoadLoseTutorialUnit();

}
