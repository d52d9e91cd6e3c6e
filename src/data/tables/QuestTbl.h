#pragma once

#include "data/tables/QuestNavi.h"
#include "data/tables/Rewards.h"

// What players are asked to do: quests in chains, missions and event quests, with their rewards and what is
// said about them.

enum class eQuestType {
    Daily,
    Story,
    Battle,
    Collect,
    Consume,
    EventClear,
    Event_0,
    Event_1,
    Event_2,
    Weekly,
    Monthly,
    LvUpPack_0,
    LvUpPack_1,
    Mission_0,
    MissionClear_0,
    Mission_1,
    MissionClear_1,
    SpecialEvent,
    CNT
};
enum class eQuestGoal {
    Kill_Mob,
    Kill_Boss,
    Stage_Clear,
    Stage_Clear_Code,
    Win_Raid,
    Play_Raid,
    Win_Wanted,
    Play_Wanted,
    Win_BattleArena,
    Play_BattleArena,
    Win_EndlessDungeon,
    Play_EndlessDungeon,
    Summon_HeroStone,
    Win_HallOfHero,
    Summon_Friend,
    Gain_Weapon,
    Gain_Armor,
    Gain_Card,
    Gain_Gold,
    Gain_Unit,
    Unit_Upgrade,
    Unit_Evolution,
    Item_Make,
    Item_Upgrade,
    Card_Mix,
    Use_Potion,
    Item_Dismantle,
    Unit_Extract,
    Use_Gacha,
    Buy_Gold,
    EventClear,
    Win_Labyrinth,
    Play_Labyrinth,
    GoldTree,
    Attendance,
    Lv,
    GuildAttendance,
    GuildContribute,
    Play_GuildRaid,
    Play_GuildWar,
    DailyQuestClear,
    WeeklyQuestClear,
    MonthlyQuestClear,
    Play_Trialtower,
    Play_DefenseDungeon,
    BuyLvUpPack_0,
    BuyLvUpPack_1,
    temp,
    MakeHero_Piece,
    Equip_Card,
    Connect_Reward = 51,
    Use_CharBoard,
    Unit_Succession,
    Unit_Enchant,
    Unit_Transcendence,
    Unit_MedalUpgrade,
    Unit_ClassChange,
    Pet_Upgrade,
    Pet_Evolution,
    Pet_Enchant,
    Pet_Fusion,
    Use_RefreshStore,
    Use_Store_Potion,
    Gacha_Gold_Unit,
    Gacha_Gold_Item,
    Gacha_Gold_Card,
    Win_GuildWar,
    Guild_Contribute_Low,
    Guild_Contribute_Mid,
    Guild_Contribute_High,
    Use_GuildCoin,
    Accept_Friend,
    Unit_Transcendence_Value,
    Unit_Enchant_Value,
    Unit_MedalUpgrade_Value,
    Pet_Enchant_Value,
    HallOfHero_Lv,
    Raid_Lv,
    Friend_Count,
    BattleArena_Class,
    Join_Guild,
    Essence_Make,
    StageTopRankClear,
    Win_RealRaid_Code,
    Play_RealRaid,
    SoulStone_Equip,
    SoulStone_Mix,
    Win_Labyrinth_Floor,
    CNT
};

struct sQuestRewardInfo {
    eRewardType nType = NoReward;
    std::string_view Code; // UnitTbl or ItemTbl
    int nCnt = -1;
    FIELDS(nType, Code, nCnt)
};

// One line of a dialogue.
struct sQuestInfo {
    std::string_view name; // the speaker, a text as line
    std::string_view line =
        NoCode; // Q_KW in quests, T_KW in the tutorial and in stories; none ends the dialogue
    std::string_view image;
    int nPos = -1; // where the speaker stands
    FIELDS(name, line, image, nPos)
};

struct CQuestData {
    int nIdx = -1;
    std::string_view Code;
    LocalText Name;
    eQuestType eType = eQuestType::CNT;
    int nType_Slot = -1; // the chain, -1 for none, and the place in it
    int nType_lv = -1;
    int nReplay = -1;
    eQuestGoal ePurpose = eQuestGoal::CNT;
    int nTargetValue = -1;
    std::string_view TargetCode;
    eQuestNaviType eNaviType = eQuestNaviType::NaviNotUse;
    std::string_view strClearCode = NoCode; // StageTbl
    Array<sQuestRewardInfo, 3> aReward;
    LocalText Purpose;
    LocalText aTip;
    std::string_view Substance; // the description, or its key in Q_KW
    int nStartPortrait = -1;
    Array<sQuestInfo, 5> aStart, aFinish, aLobby;
    std::string_view EventTitle = NoCode, EventDesc = NoCode; // T_KW, of a chapter that begins in the lobby
    std::string_view strEventQuestIcon, strEventQuestBanner;
    std::string_view strEventQuestTime; // KW

    FIELDS(nIdx, Code, Lines(Name), eType, nType_Slot, nType_lv, nReplay, ePurpose, nTargetValue, TargetCode,
           eNaviType, strClearCode, aReward, Lines(Purpose), Lines(aTip), Lines(Substance), nStartPortrait,
           aStart, aFinish, aLobby, EventTitle, EventDesc, strEventQuestIcon, strEventQuestBanner,
           strEventQuestTime)
};

namespace QuestTbl {

// None outside the chains.
Row<CQuestData> GetData(int byType_Slot, int byStep);

extern List<Row<CQuestData>> m_aMission0, m_aMissionClear_0, m_aMission1, m_aMissionClear_1, m_aEventQuest;

void Add(const CQuestData& quest);

}
