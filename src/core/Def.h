#pragma once

// The fixed numbers of the game: what is allowed, what it costs, how long it lasts. What only concerns one
// window stands beside it. The game reads every one of them; those that it doesn't are in UnreadDef.h.

namespace Def {

// Text and identifier lengths
inline constexpr int CODE_LENGTH = 9;
inline constexpr int NAME_LEN = 14;
inline constexpr int CHATTING_LEN = 65;
inline constexpr int NOTE_LEN = 31;
inline constexpr int GUILD_BOARD_NOTICE_LEN = 46;
inline constexpr int GUILD_BOARD_CONTENT_LEN = 40;

// Motion and timing, in seconds or units a second
inline constexpr float GLOBAL_SKILL_COOLTIME = 0.5f;
inline constexpr float CHAT_CHECK_TIME = 120.0f;
inline constexpr float BATTLE_ARENA_TIME_LIMITE = 180.0f;
inline constexpr double GUILD_RAID_TIME = 180.0;
inline constexpr double GUILD_RAID_ENEMY_POWERUP_TIME = 30.0;

// Battle speeds as time scale, and frame rates
inline constexpr int FRAME_HIGH = 60;
inline constexpr int FRAME_MID = 40;
inline constexpr int FRAME_LOW = 20;

// Heroes and pets
inline constexpr int UNIT_ENCHANT_MAX = 10;
inline constexpr int SPECIAL_MAX = 1500;
inline constexpr int LV_MAX_NORMAL = 20;
inline constexpr int LV_MAX_MAGIC = 30;
inline constexpr int LV_MAX_RARE = 40;
inline constexpr int LV_MAX_MASTER = 50;
inline constexpr int LV_MAX_UNIQUE = 60;
inline constexpr int LV_MAX_LEGEND = 70;
inline constexpr int UP_MATERIAL_UNIT_CNT = 8;
inline constexpr int EVO_SLIME_MASTER = 50000;
inline constexpr int EVO_SLIME_UNIQUE = 100000;
inline constexpr int EVO_SLIME_LEGEND = 200000;
inline constexpr int EVO_SLIME_1UP = 100000;
inline constexpr int FUSION_PET = 50000;
inline constexpr int PET_EXSKILL_SLOT = 4;
inline constexpr int TRANSCENDENCE_COST = 50000;
inline constexpr int SUCCESSION_COST_01 = 5000;
inline constexpr int SUCCESSION_COST_09 = 50000;
inline constexpr int SUCCESSION_COST_10 = 60000;
inline constexpr int SUCCESSION_COST_11 = 80000;
inline constexpr int SUCCESSION_COST_12 = 100000;

// Possession slots and counts
inline constexpr int UNIT_SLOT_START = 50;
inline constexpr int UNIT_SLOT_MAX = 150;
inline constexpr int UNIT_ADD_SLOT_CNT = 5;
inline constexpr int PET_SLOT_START = 20;
inline constexpr int PET_SLOT_MAX = 50;
inline constexpr int ITEM_SLOT_START = 30;
inline constexpr int ITEM_SLOT_MAX = 150;
inline constexpr int ITEM_ADD_SLOT_CNT = 5;
inline constexpr int CARD_SLOT_START = 30;
inline constexpr int CARD_SLOT_MAX = 100;
inline constexpr int CARD_ADD_SLOT_CNT = 5;
inline constexpr int ESSENCE_SLOT_MAX = 10;
inline constexpr int PIECE_SLOT_MAX = 50;
inline constexpr int MEDAL_SLOT_MAX = 10;
inline constexpr int SOUL_STONE_SLOT_START = 20;
inline constexpr int SOUL_STONE_SLOT_MAX = 100;
inline constexpr int SOUL_STONE_ADD_SLOT_CNT = 5;
inline constexpr int SELL_MAX = 10;

// Items, cards and their tables
inline constexpr int ITEM_UPGRADE_MAX = 15;
inline constexpr int ITEM_UPGRADE_SOURCE_CNT = 5;
inline constexpr int CARD_MIX_MATERIAL_CNT = 3;
inline constexpr int CHANGE_ESSENCE_CNT = 3;
inline constexpr int MASTER_PIECE_INDEX = 10999;

// Costs
inline constexpr int ADD_ITEMSLOT_COST = 10;
inline constexpr int ADD_UNITSLOT_COST = 10;
inline constexpr int ADD_CARDSLOT_COST = 10;
inline constexpr int ADD_SOUL_STONE_SLOT_COST = 10;
inline constexpr int UNLOCK_CARDSLOT_COST = 10;
inline constexpr int SOUL_STONE_UNEQUIP_COST = 5000;
inline constexpr int EXPLORER_CONTINUE_COST = 50;
inline constexpr int WANTED_RESET_COST = 100;
inline constexpr int REAL_RAID_INIT_COST_GEM = 20;
inline constexpr int BATTLE_ARENA_INIT_COST_GEM = 10;
inline constexpr int GP_GEM_COST = 10;
inline constexpr int HERO_SUMMON_RESET_LEVEL_COST = 100;
inline constexpr int HERO_SUMMON_RESET_COUNT_COST = 10;
inline constexpr int HERO_SUMMON_RESET_COOLTIME_COST = 10;
inline constexpr int HERO_SUMMON_COST_BY_LEVEL = 100;
inline constexpr int REFRESH_COST = 20;

// Currencies and points
inline constexpr int MONEY_INDEX = 1;
inline constexpr int HCOIN_INDEX = 2;
inline constexpr int GEM_INDEX = 3;
inline constexpr int GP_INDEX = 4;
inline constexpr int GP_MAX = 100;
inline constexpr int SP_ADD_TERM = 300;
inline constexpr int AP_ADD_TERM = 300;
inline constexpr int GP_ADD_TERM = 300;

// Stamina and action potions, by their index in the item table
inline constexpr int SP_POTION_CODE_INDEX = 26;
inline constexpr int AP_POTION_CODE_INDEX = 27;

// Parties and social
inline constexpr int CHATTING_MAX = 100;
inline constexpr int CHAR_BOARD_RECOMMEND_MAX = 9999;
inline constexpr int CHAR_BOARD_CONTENTS_MAX = 150;

// Raids and kingdom war
inline constexpr int RAID_BALISTA_MAX_ENERGY = 5000;
inline constexpr int RAID_BALISTA_MIN_ENERGY = 200;
inline constexpr int RAID_BALISTA_LV_ENERGY = 500;
inline constexpr int RAID_BLOCKER_MAX_ENERGY = 3000;
inline constexpr int RAID_BLOCKER_MIN_ENERGY = 500;
inline constexpr int RAID_BLOCKER_LV_ENERGY = 100;
inline constexpr int RAID_REMAIN_CNT = 2;
inline constexpr int REAL_RAID_REMAIN_CNT = 5;

// Arena
inline constexpr int BATTLE_ARENA_REMAIN_CNT = 10;
inline constexpr int BATTLE_ARENA_COOL_TIME = 600;

// Dungeons and bounties
inline constexpr int HERO_SUMMON_COUNT_MAX = 5;
inline constexpr int TRIAL_MAX_CNT = 5;

// Quests, attendance and events
inline constexpr int QUEST_REPEAT_MAX = 20;

// Timed rewards: seconds, and the results of an update
inline constexpr int CONNECTREWARD_TAKE_TIME = 3600;
inline constexpr int CONNECTREWARD_MAX_CNT = 5;
inline constexpr int GOLDTREE_TAKE_MIN_TIME = 60;
inline constexpr int GOLDTREE_TAKE_TIME_1 = 3600;
inline constexpr int GOLDTREE_TAKE_TIME_2 = 7200;
inline constexpr int GOLDTREE_TAKE_TIME_3 = 10800;
inline constexpr int GOLDTREE_TAKE_MAX_TIME = 14400;

// Guild
inline constexpr int GUILD_FOUNDATION_COST = 100000;
inline constexpr int GUILD_FOUNDATION_LV = 10;
inline constexpr int GUILD_ATTEND_COINS = 10; // for each step
inline constexpr int GUILD_CONTRIBUTE_COST1 = 50000;
inline constexpr int GUILD_CONTRIBUTE_COST2 = 100000;
inline constexpr int GUILD_CONTRIBUTE_COST3 = 150;
inline constexpr int GUILD_ATTEND_CNT1 = 1;
inline constexpr int GUILD_ATTEND_CNT2 = 5;
inline constexpr int GUILD_ATTEND_CNT3 = 10;
inline constexpr int GUILD_ATTEND_CNT4 = 20;
inline constexpr int GUILD_ATTEND_CNT5 = 30;
inline constexpr int GUILD_CONTRIBUTE_CNT = 1;
inline constexpr int GUILD_SKILL_RESET_COST = 10;
inline constexpr Array<std::string_view, 15> GUILD_SKILL_CODE{
    "GuildS000", "GuildS001", "GuildS002", "GuildS003", "GuildS004", "GuildS005", "GuildS006", "GuildS007",
    "GuildS008", "GuildS009", "GuildS010", "GuildS011", "GuildS012", "GuildS013", "GuildS014"};
inline constexpr int GUILD_INIT_RAID_CNT_COST = 50;
inline constexpr int GUILD_MAX_RAID_CNT = 2;
inline constexpr int GUILD_LV_MAX = 50;
inline constexpr int GUILD_RAID_S_RANK = 10000000;
inline constexpr int GUILD_RAID_A_RANK = 5000000;
inline constexpr int GUILD_RAID_B_RANK = 2500000;
inline constexpr int GUILD_RAID_C_RANK = 1000000;
inline constexpr int GUILD_RAID_D_RANK = 500000;
inline constexpr int GUILD_SKILL_POINT = 2;
inline constexpr int GUILD_WAR_MINIMUM = 5;
inline constexpr std::int64_t GUILD_WAR_TIME = 25200;
inline constexpr int GUILD_BOARD_CONTENT_CNT = 50;
inline constexpr int GUILD_CHATTING_CNT = 41;

// Presentation names
inline constexpr std::string_view DMG_FONT_GREEN = "_H";
inline constexpr std::string_view DMG_FONT_BLUE = "_W";
inline constexpr std::string_view DMG_FONT_YELLOW = "_G";
inline constexpr std::string_view DMG_FONT_WHITE = "_M";
inline constexpr std::string_view PHYSICAL_CORRECTION_COLOR = "[FF5E00]";
inline constexpr std::string_view MAGIG_CORRECTION_COLOR = "[ABF200]";
inline constexpr std::string_view TIME_CORRECTION_COLOR = "[FAE84B]";
inline constexpr std::string_view NONE_CORRECTION_COLOR = "[FFBB00]";

// The ending of localised pictures in the current language: "_KR", "_JP" or "_EN".
std::string_view GetNationCode();
// That of pictures of words, which Germans have as well: "_DE".
std::string_view GetWordCode();

}
