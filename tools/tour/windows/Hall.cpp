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

static BATTLE_ROOM_DATA Room(std::string_view strCreater, std::string_view strStage, int nMinutes,
                             eBRState state = eBRState::Battle) {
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
        room->UpdateData();
        User::BattleRoomList.push_back(room);
    }
    User::m_HeroStone = {
        .wHeroStoneLevel = U16(3), .wHeroStoneExp = U16(7), .wHeroStoneRemainingvalue = U16(4)};
    UIMgr::Show(eUI::BattleRecord);
}

static void OpenRoom(eBRState state) {
    BATTLE_ROOM_INFO_RES_S_TO_C info{.byCnt = U8(5), .BRData = Room("Anselm", "HeroHall1", 71, state)};
    const CMobGenInfo& group = StageTbl::GetData("HeroHall1")->aMobInfo[0];
    for (int i = 0; i < 5; ++i) {
        Row<CUnitData> mob = UnitTbl::GetData(group.aMobCode[i]);
        if (!mob) continue;
        info.aLv[i] = group.nBaseLv;
        info.aIdx[i] = mob->wIdx;
        info.aLeader[i] = i == group.nBossCode;
        info.aHp_Max[i] = 52'000;
        info.aHp[i] = state == eBRState::Battle ? 13'000 * i : 0;
    }
    constexpr std::tuple<std::string_view, std::string_view, int, int> fighters[] = {
        {"Anselm", "Keld00003", 71, 84'120},
        {"Mira", "Sivra0003", 52, 46'300},
        {"하늘다람쥐", "Mordet003", 55, 21'907},
        {"Wenzel", "Corvane03", 78, 9'450},
        {"Pilvi", "Dunho0003", 37, 0}};
    for (int i = 0; auto [strName, strHero, nLevel, nDmg] : fighters)
        info.aBRInfo[i++] = {.szName = Text<14>(strName),
                             .byLv = U8(nLevel),
                             .wUnitIdx = U16(UnitTbl::GetData(strHero)->wIdx),
                             .byUnitLv = U8(nLevel - 9),
                             .wBattleCnt = U16(1 + nDmg / 20'000),
                             .nAccumDmg = I32(nDmg)};
    BattleRecord::RecvBRInfoRes(info);
}

static void OpenSummons(int nStone, int nCoolTime = 0) {
    User::m_HeroStone = {.wHeroStoneLevel = U16(3),
                         .wHeroStoneExp = U16(10),
                         .wHeroStoneRemainingvalue = U16(4),
                         .tHeroStoneCoolTime = I64(nCoolTime ? User::ServerTime() + nCoolTime : 0)};
    UIMgr::Show(eUI::BattleRecord, eUIState::Summon);
    constexpr int FirstRow = 2; // those before it wait above the list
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
         OpenSummons(-1);
         for (int i = 0; std::string_view strHero : {"Keld00002", "Lunelle02", "Quillon02"})
             BattleRecord::m_aHeroRewardIndex[i++] = UnitTbl::GetData(strHero)->wIdx;
         CpUI_HallOfHeroes_Reward::Show(true, 2);
     }},
    {"hall-reward",
     [] {
         OpenList({Room("Anselm", "HeroHall1", 71, eBRState::Fail)});
         constexpr std::tuple<eRewardType, std::string_view, int> things[] = {
             {eRewardType::Gold, "IGold0000", 6610},
             {eRewardType::HeroCoin, "IHCoin000", 10},
             {eRewardType::Item, "Piece0030", 2},
             {eRewardType::Item, "Piece0096", 2}};
         RewardSys::m_aReward = {};
         for (int i = 0; auto [type, strCode, nCount] : things)
             RewardSys::m_aReward[i++] = {.byType = U8(type),
                                          .wIdx = U16(ItemTbl::GetData(strCode)->wIdx),
                                          .nOverlapedCnt = I32(nCount)};
         RewardSys::Begin(RewardSys::eType::Reward);
     },
     3},
    {"hall-room", [] { OpenRoom(eBRState::Battle); }},
    {"hall-room-over", [] { OpenRoom(eBRState::Win); }},
    {"hall-summon", [] { OpenSummons(0); }},
    {"hall-summon-choose", [] { OpenSummons(-1); }},
    {"hall-summon-wait", [] { OpenSummons(1, 500); }},
};
