/*
 * Fills a table of entries for the hall of heroes, in two ways. Some walk in by its buttons and
 * use the rooms that the server gives, calling a boss first if the player has no room. The others
 * write made-up rooms and a made-up hero stone straight into User and then show the window, so
 * that ages, states and levels are the same each time. The made-up lists replace the player's own
 * and stay in place.
 */
#include "battle/RewardSys.h"
#include "modes/BattleRecord.h"
#include "modes/CpUI_HallOfHeroes.h"
#include "modes/CpUI_HallOfHeroes_Reward.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "tour/Windows.h"
#include "ui/UIMgr.h"

// The hall of heroes, as the practice server fills it.

using eUIState = CpUI_HallOfHeroes::eUIState;

constexpr int FirstRow = 2; // those before it wait above the list

static void Enter() {
    Press(eCmd::BR_OpenBattleRecord);
    Await(CpUI_HallOfHeroes::IsShow);
}

// A boss whom the player has called back himself.
static void EnterWithOwnRoom() {
    Enter();
    // A player who has a room already needs no second one, so the summoning below happens at most
    // once.
    if (BattleRecord::FindOwnRoom()) return;
    Press(eCmd::BR_OpenSummonInfo);
    Press(eCmd::BR_ClickHero, FirstRow);
    Press(eCmd::BR_SummonHero);
    // Summoning ends on the party screen; seeing it is the sign that the room exists. The hall is
    // then entered afresh by way of the lobby.
    Await([] { return UIMgr::CurUIState() == eUI::Party; });
    UIMgr::Show(eUI::Lobby);
    Enter();
}

static void OpenRoom(int nRow) {
    Press(eCmd::BR_ShowRecordInfo, nRow);
    // The details replace the list within the same window, so the wait looks at its state and not
    // at whether it is shown.
    Await([] { return CpUI_HallOfHeroes::m_UIState == eUIState::Info; });
}

// Builds a room from a stage's name and an age in minutes. The last character of the stage picks
// the stone, so "HeroHall2" goes with "HeroSton2", and an age of 71 sets the creation 4,260
// seconds back.
static BATTLE_ROOM_DATA Room(std::string_view strCreater, std::string_view strStage, int nMinutes,
                             eBRState state = eBRState::Battle) {
    // Counts on through all calls, so no two made-up rooms share a serial.
    static std::int64_t Serial = 0;
    Row<CStageData> stage = StageTbl::GetData(strStage);
    return {.RoomSerial = I64(++Serial),
            .tCreate = I64(User::ServerTime() - nMinutes * 60),
            .szCreater = Text<14>(strCreater),
            .wStageIdx = U16(stage->wIdx),
            .wItemIdx = U16(ItemTbl::GetData(fmt::format("HeroSton{}", strStage.back()))->wIdx),
            .wBaseLv = U16(stage->aMobInfo[0].nBaseLv),
            .byState = U8(state),
            .szMvp = Text<14>("Anselm")};
}

static void OpenList(std::initializer_list<BATTLE_ROOM_DATA> rooms) {
    User::BattleRoomList.clear();
    for (const BATTLE_ROOM_DATA& data : rooms) {
        auto room = Shared<CBattleRoomData>::Make();
        room->m_BattleRoomData = data;
        // Comes after the raw data is in place, since it works on the room that holds them.
        room->UpdateData();
        User::BattleRoomList.push_back(room);
    }
    User::m_HeroStone = {
        .wHeroStoneLevel = U16(3), .wHeroStoneExp = U16(7), .wHeroStoneRemainingvalue = U16(4)};
    UIMgr::Show(eUI::BattleRecord);
}

// A stone of -1 leaves the choice open; 0 presses row 2 and 1 presses row 3. A cooling time of 500
// ends 500 seconds from now, while 0 is stored as plain 0 and not as the present moment.
static void OpenSummons(int nStone, int nCoolTime = 0) {
    User::BattleRoomList.clear(); // whoever has a room can't open another
    User::m_HeroStone = {.wHeroStoneLevel = U16(3),
                         .wHeroStoneExp = U16(10),
                         .wHeroStoneRemainingvalue = U16(4),
                         .tHeroStoneCoolTime = I64(nCoolTime ? User::ServerTime() + nCoolTime : 0)};
    UIMgr::Show(eUI::BattleRecord, eUIState::Summon);
    if (nStone >= 0) Press(eCmd::BR_ClickHero, FirstRow + nStone);
}

static const Windows hall{
    {"hall-empty", [] { OpenList({}); }},
    {"hall-list",
     [] {
         OpenList({Room("Mira", "HeroHall2", 12), Room("Anselm", "HeroHall1", 71),
                   Room("하늘다람쥐", "HeroHall0", 175), Room("Mirela", "HeroHall0", 300, eBRState::Win),
                   Room("Wenzel", "HeroHall1", 2000, eBRState::Fail)});
     }},
    {"hall-offer",
     [] {
         EnterWithOwnRoom(); // the last one that it takes
         Press(eCmd::BR_ShowSummonHeroReward);
         Await(CpUI_HallOfHeroes_Reward::IsShow);
     }},
    {"hall-reward",
     [] {
         OpenList({Room("Anselm", "HeroHall1", 71, eBRState::Fail)});
         constexpr std::tuple<eRewardType, std::string_view, int> things[] = {
             {eRewardType::Gold, "IGold0000", 6610},
             {eRewardType::HeroCoin, "IHCoin000", 10},
             {eRewardType::Item, "Piece0030", 2},
             {eRewardType::Item, "Piece0096", 2}};
         // Clears what an earlier reward left, as only the first four places are filled below.
         RewardSys::m_aReward = {};
         for (int i = 0; auto [type, strCode, nCount] : things)
             RewardSys::m_aReward[i++] = {.byType = U8(type),
                                          .wIdx = U16(ItemTbl::GetData(strCode)->wIdx),
                                          .nOverlapedCnt = I32(nCount)};
         RewardSys::Begin(RewardSys::eType::Reward);
     },
     3},
    {"hall-room",
     [] {
         EnterWithOwnRoom();
         OpenRoom(0);
     }},
    {"hall-room-over", // the oldest one
     [] {
         Enter();
         // Rows in the list start at 2, so with five rooms the last one is row 2 + 5 - 1 = 6.
         OpenRoom(FirstRow + static_cast<int>(User::BattleRoomList.size()) - 1);
     }},
    {"hall-summon", [] { OpenSummons(0); }},
    {"hall-summon-choose", [] { OpenSummons(-1); }},
    {"hall-summon-wait", [] { OpenSummons(1, 500); }},
};
