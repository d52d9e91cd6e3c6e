/*
 * Gathers fixed numbers and names in one namespace, grouped by the part of the game they belong
 * to. Nothing runs here and nothing is derived: each value is a literal of its own, so changing
 * one leaves an equal one beside it as it was. Being inline constexpr, they can be included in
 * several source files without clashing. The header includes nothing itself, so Array and
 * std::string_view must be known before it. GOLD_MAX nearly fills an int, 2 billion of about
 * 2.147, so sums near it need a wider type before they are compared.
 */
#pragma once

// Nobody reads these numbers, and some contradict the game: for what holds, look in Def.h and in the tables.
// They are kept under the names by which the servers know them. Who needs one moves it to Def.h, once he
// knows that it is true.

namespace Def {

// Text and identifier lengths
inline constexpr int AUTH_KEY_LEN = 31;
inline constexpr int COMMENT_LEN = 31;
inline constexpr int GIFT_TITLE_LEN = 50;
inline constexpr int REGISTRATIONID_LEN = 250;
inline constexpr int NATION_CODE_LEN = 3;
// A length alone doesn't tell bytes from letters. In UTF-8 a Korean syllable takes three bytes, in
// UTF-16 one unit: 16 units hold 16 syllables, 16 bytes only 5.
inline constexpr int GUILD_NAME_LEN = 16;
inline constexpr int GUILD_INTRODUCE_LEN = 31;
inline constexpr int GUILD_NOTICE_LEN = 31;
inline constexpr int GUILD_CHAT_LEN = 65;
inline constexpr int CHAR_BOARD_CONTENTS_LEN = 31;

// Motion and timing, in seconds or units a second
inline constexpr float TIME_ADJUST = 0.001f;
// At 5 units a second a way of 10 units takes 2 seconds; at CTRL_MOVE_SPEED, 3.5, it takes nearly
// 2.9.
inline constexpr float DEFAULT_MOVE_SPEED = 5.0f;
inline constexpr float CTRL_MOVE_SPEED = 3.5f;
inline constexpr float DEFAULT_ROTATE_SPEED = 10.0f;
inline constexpr float DEFAULT_CROSS_FADE_TIME = 0.3f;
inline constexpr float CAMERA_SPEED = 20.0f;
inline constexpr float HIGHLIGHT_SPEED = 0.3f;
inline constexpr float CASTING_TIME = 1.0f;
inline constexpr float GLOBAL_SKILL_COOLTIME_AT_BATTLE_START = 0.5f;
inline constexpr float AUTO_TIME_EXPORE = 2.0f;
inline constexpr float AUTO_TIME_EXPORE_RESTART = 1.5f;
inline constexpr float AUTO_TIME_BATTLE = 3.5f;

// Battle speeds as time scale, and frame rates
inline constexpr float SPEED_NORMAL = 1.0f;
// A time scale multiplies the passing time: 3 seconds of battle take 2 real seconds at 1.5 and 1
// at SPEED_FASTEST.
inline constexpr float SPEED_FAST = 1.5f;
inline constexpr float SPEED_FASTEST = 3.0f;
// Equal to SPEED_FAST but a number of its own, so a change to the one doesn't reach the other.
inline constexpr float SPEED_BATTLE_ARENA = 1.5f;

// Heroes and pets
inline constexpr int UNIT_EQUIP_SLOT_CNT = 4;
inline constexpr int UNIT_SKILL_CNT = 7;
inline constexpr int UNIT_CHAIN_CNT = 3;
// Not the same limit as UNIT_CHAIN_CNT: 5 against 3. An array sized by the smaller and walked by
// the larger is overrun by two.
inline constexpr int HERO_CHAIN_MAX = 5;
inline constexpr int UNIT_BUFF_CNT = 12;
inline constexpr int BUFF_MAX = 8;
inline constexpr int SKILL_TARGET_MAX = 32;
inline constexpr int UNIT_AROUSALENCHANT_MAX = 6;
inline constexpr int FURY_MAX = 100;
inline constexpr int ADD_SPECIAL = 15;
inline constexpr int UNIT_ACTION_POINT = 100;
inline constexpr int UNIT_UPGRADE_STATS = 5;
inline constexpr int GRADE_LV_MAX = 200;
inline constexpr int MEDAL_GRADE_LV_MAX = 20;
inline constexpr int EV_MATERIAL_ITEM_CNT = 3;

// Possession slots and counts
inline constexpr int PTC_UNIT_CNT_MAX = 10;
inline constexpr int ITEM_EQUIP_SLOT_MAX = 200;
inline constexpr int ITEM_CNT_MAX = 750;
// The counts that begin with PTC_ are far below the totals, 15 against 750 for items and 1600 for
// cards, so the two kinds can't stand in for each other as array sizes or loop ends.
inline constexpr int PTC_ITEM_CNT_MAX = 15;
inline constexpr int CARD_EQUIP_SLOT_MAX = 520;
inline constexpr int CARD_CNT_MAX = 1600;
inline constexpr int PTC_CARD_CNT_MAX = 15;
inline constexpr int PTC_PIECE_CNT_MAX = 15;
inline constexpr int PTC_MEDAL_CNT_MAX = 15;
inline constexpr int PTC_SOUL_STONE_CNT_MAX = 15;
inline constexpr int SOUL_STONE_CNT_MAX = 120;
inline constexpr int SOUL_SCROLL_CNT = 4;
inline constexpr int INVEN_SLOT_CNT = 12;
inline constexpr int STORE_SLOT_CNT = 15;
inline constexpr int EXTRACT_MAX = 10;

// Items, cards and their tables
inline constexpr int ITEM_LV_MAX = 100;
inline constexpr int ITEM_OPTION_CNT = 4;
inline constexpr int ITEM_CARD_SLOT_CNT = 2;
inline constexpr int ITEM_UP_EX_OPT_CNT = 3;
inline constexpr int SET_ITEM_OPTION_COUNT = 4;
inline constexpr int SET_ITEM_CODE_COUNT = 5;
inline constexpr int EQUIP_UPGRADERATE_SIZE = 15;
inline constexpr int EQUIP_UPGRADE_SIZE = 15;
inline constexpr int CARD_MIXREWARD_MAX = 10;
inline constexpr int CARD_MIXRATE_MAX = 6;
inline constexpr int CARD_MIXGROUP_MAX = 10;
inline constexpr int ITEM_DISMANTLE_SIZE = 10;
// Similar names, different numbers: ITEM_OPTION_CNT is 4, this is 3, and ITEM_OPTION_INFO_SIZE is
// 10. None of them can replace another as a loop end.
inline constexpr int ITEM_OPTION_SIZE = 3;
inline constexpr int ITEM_UPGRADE_OPT_SIZE = 3;
inline constexpr int ITEM_RANDOM_OPTION_SIZE = 4;
inline constexpr int ITEM_STAGE_LIST_SIZE = 3;
inline constexpr int ITEM_OPTION_INFO_SIZE = 10;
inline constexpr int RANDBOX_ITEM_SIZE = 20;
inline constexpr int SOUL_STONE_MIX_MATERIAL_CNT = 3;
inline constexpr int RESULT_ESSENCE_CNT = 2;
inline constexpr int PACKAGE_ITEM_MAX = 20;

// Costs
inline constexpr int UNEQUIP_CARD_COST = 10;
inline constexpr int CARD_MIX_RETRY_GEM_COST = 5;
inline constexpr int ARENA_RESET_COST = 5000;

// Currencies and points
inline constexpr int GOLD_MAX = 2000000000;
inline constexpr int USER_LEVEL_MAX = 200;
inline constexpr int MISSION_LV_MAX = 200;

// Stamina and action potions, by their index in the item table
inline constexpr int SP_25_CODE_INDEX = 238;
inline constexpr int SP_50_CODE_INDEX = 239;
inline constexpr int SP_75_CODE_INDEX = 240;
inline constexpr int SP_100_CODE_INDEX = 241;
inline constexpr int SP_150_CODE_INDEX = 242;
inline constexpr int SP_200_CODE_INDEX = 243;
// Out of the row: 25 to 200 run from 238 to 243, while 10 stands at 1476, so an index can't be
// computed from the amount and has to be taken by name.
inline constexpr int SP_10_CODE_INDEX = 1476;
inline constexpr int SP_EVENT00_CODE_INDEX = 1785;
inline constexpr int SP_EVENT01_CODE_INDEX = 1786;
// The six from here to AP_200 lie 6 above the SP potion of the same amount, 244 against 238. That
// doesn't hold further down: AP_10 is 1 above SP_10, and the event potions are 2 above theirs.
inline constexpr int AP_25_CODE_INDEX = 244;
inline constexpr int AP_50_CODE_INDEX = 245;
inline constexpr int AP_75_CODE_INDEX = 246;
inline constexpr int AP_100_CODE_INDEX = 247;
inline constexpr int AP_150_CODE_INDEX = 248;
inline constexpr int AP_200_CODE_INDEX = 249;
inline constexpr int AP_10_CODE_INDEX = 1477;
inline constexpr int AP_EVENT00_CODE_INDEX = 1787;
inline constexpr int AP_EVENT01_CODE_INDEX = 1788;

// Parties and social
inline constexpr int PARTY_MAX = 5;
// Not to be swapped with PARTY_MAX: 6 here, 5 there, so an index of 5 is valid for the one and out
// of range for the other.
inline constexpr int PARTY_MEMBER_MAX = 6;
inline constexpr int BA_PARTY_MAX = 5;
inline constexpr int GUILD_WAR_PARTY = 3;
inline constexpr int FRIEND_MAX = 40;
inline constexpr int FRIEND_REQUEST_CNT = 40;
inline constexpr int NOTE_MAX = 100;
inline constexpr int GIFT_MAX = 100;
inline constexpr int GIFT_RECIVE_MAX = 10;
inline constexpr int MEET_FRIEND_RATE = 40;
inline constexpr int CHAR_BOARD_CONTENTS_CNT = 30;

// Stages and exploration
inline constexpr int STAGE_EXPLORER_MAX = 2;
inline constexpr int FIND_EXPLORER_MAX = 10;
inline constexpr int STAGE_MAX = 300;
inline constexpr int STAGE_CLEAR_REWARD_MAX = 6;
// Another scale than MAX_RATE: 50 is half of 100, but of 100000 it is 0.05 percent. A rate has to
// be compared with the end of its own scale.
inline constexpr int STAGE_CLEAR_REWARD_RATE_MAX = 100000;
inline constexpr int STAGE_TEAM_OBJECT_SIZE = 6;
inline constexpr int STAGE_MOB_INFO_SIZE = 4;
inline constexpr int SIZE_DUNGEON_INFO = 5;
inline constexpr int SIZE_STAGE_DROP_ITEM = 5;
inline constexpr int DEFEAT_GUIDE_SIZE = 3;
inline constexpr int MAX_RATE = 100;
inline constexpr int WANTED_RATE = 50;

// Which modes can be entered
inline constexpr bool ENTER_RAID = false;
// These switches are constants of the build: they can't be changed while the game runs, and a
// condition on them alone is settled when it is compiled.
inline constexpr bool ENTER_BATTLE_ARENA = true;
inline constexpr bool ENTER_WANTED = false;
inline constexpr bool ENTER_ENDLESS_DUNGEON = true;
inline constexpr bool ENTER_HALL_OF_HEROES = true;

// Raids and kingdom war
inline constexpr int RAID_RANK_MAX = 10;
inline constexpr int RAID_REWARD_SIZE = 3;
// SIZE and MAX are 3 and 15, here as in the KW_REWARD and ENDLESS_REWARD pairs. A loop up to 15
// over an array of 3 runs 12 past its end.
inline constexpr int RAID_REWARD_MAX = 15;
inline constexpr int INDUN_MEMBER_MAX = 5;
inline constexpr int KINGDOM_WAR_RANK_MAX = 10;
inline constexpr int KINGDOM_WAR_AREA_MAX = 7;
inline constexpr int KW_REWARD_SIZE = 3;
inline constexpr int KW_REWARD_MAX = 15;

// Arena
inline constexpr int BA_MATCH_LIST_CNT = 5;
inline constexpr int BATTLE_ARENA_RANK_LIST_CNT = 50;
inline constexpr int BATTLE_ARENA_SEASON_RANK_LIST_CNT = 50;
inline constexpr int BATTLE_ARENA_RECORD_LIST_CNT = 20;
inline constexpr int ARENA_RANK_MAX = 10;
inline constexpr int BARENA_BUFF_SIZE = 3;
inline constexpr int BARENA_REWARD_SIZE = 3;

// Dungeons and bounties
inline constexpr int WANTED_MAX = 10;
inline constexpr int WANTED_ARREST_MAX = 1;
inline constexpr int ENDLESS_DUNGEON_RANK_MAX = 10;
inline constexpr int ENDLESS_REWARD_MAX = 15;
inline constexpr int ENDLESS_STAGE_MONSTER = 4;
inline constexpr int ENDLESS_REWARD = 3;
inline constexpr int ENDLESS_STAGE_MAX = 50;
inline constexpr int ENDLESS_REWARD_SIZE = 3;
inline constexpr int HERO_SUMMON_MAX = 10;
inline constexpr int HERO_REWARD_MAX = 3;
inline constexpr int HERO_ADDITIONAL_REWARD_MAX = 3;
inline constexpr int BATTLE_RECORD_MAX = 200;
inline constexpr int PTC_BATTLE_RECORD_MAX = 15;
inline constexpr int BATTLE_ROOM_CLOSE_TIME = 3;
inline constexpr int BATTLE_RECORD_DELETE_TIME = 3;
inline constexpr int DEFENSE_DUNGEON_MAP_COUNT = 15;
inline constexpr int DEFENSE_DUNGEON_SKILL_COUNT = 10;
inline constexpr int DEFENSE_DUNGEON_REGEN_POINT = 6;
inline constexpr int TRIAL_NORMAL_BOTTOM_INDEX = 313;
inline constexpr int TRIAL_HARD_BOTTOM_INDEX = 363;
inline constexpr int LABYRINTH_DUNGEON_COUNT = 5;

// Quests, attendance and events
inline constexpr int QUEST_REWARD_MAX = 3;
inline constexpr int QUEST_START_MAX = 5;
inline constexpr int QUEST_FINISH_MAX = 5;
inline constexpr int QUEST_LOBBY_MAX = 5;
inline constexpr int QUEST_STEP_MAX = 200;
inline constexpr int ATTENDANCE_DAY = 8;
inline constexpr int ATTENDANCE_NEW = 28;
inline constexpr int ATTENDANCE_COMEBACK = 36;
inline constexpr int ATTENDANCE_EVENT = 44;
inline constexpr int EVENT_0_QUEST_MAX_STEP = 6;
inline constexpr int EVENT_1_QUEST_MAX_STEP = 6;
inline constexpr int PERIOD_REBUY_DAY = 1;

// Timed rewards: seconds, and the results of an update
inline constexpr int CONNECTREWARD_TIME_ERROR = -1;
// Success is 0, which counts as false in a condition, so a result has to be compared with the name
// instead of being tested by itself.
inline constexpr int GOLDTREE_UPDATE_SUCCESS = 0;
inline constexpr int GOLDTREE_UPDATE_FAIL = -1;

// Guild
inline constexpr int GUILD_MAX = 35;
inline constexpr int GUILD_RECOMMEND = 10;
inline constexpr int GUILD_SKILL_MAX = 15;
inline constexpr int GUILD_LOG_MAX = 30;
inline constexpr int GWAR_REWARD_SIZE = 3;
inline constexpr int GUILD_VICEMASTER_NUM = 5;
inline constexpr int GUILD_ADDMEBER_PER_LV = 4;
inline constexpr int GUILD_AUTO_MASTER_CHANGE = 15;

// Store and VIP
inline constexpr int REFRESH_STORE_MAX = 5;
inline constexpr int REFRESH_ITEM_SIZE = 20;
inline constexpr int REFRESH_TIME = 10800;
inline constexpr int VIP_GIFT_SIZE = 3;
inline constexpr int VIP_BENEFIT_SIZE = 3;
inline constexpr int VIP_BUFF_SIZE = 3;

// Presentation names
inline constexpr std::string_view DMG_FONT_RED = "_F";
inline constexpr std::string_view HEAL_FONT_PLUS = "PLUS_G";
inline constexpr std::string_view SPECIAL_FONT_PLUS = "P_S";
inline constexpr std::string_view FRAME_PLAY_IMG_STR = "Frame_List01_02";
inline constexpr std::string_view FRAME_CLEAR_IMG_STR = "Frame_List01_03";
inline constexpr std::string_view ICON_KINGDOM_OSTMAR = "Img_Raid_Ostmar";
inline constexpr std::string_view ICON_KINGDOM_VELMORA = "Img_Raid_Velmora";
inline constexpr std::string_view BG_KINGDOM_OSTMAR = "Frame_Raid_Ostmar";
inline constexpr std::string_view BG_KINGDOM_VELMORA = "Frame_Raid_Velmora";
// Index 0 holds the name that ends in 01, so picture n is found at n - 1, and the last valid index
// is 3.
inline constexpr Array<std::string_view, 4> ICON_REWARD{"Img_Raid_Reward01", "Img_Raid_Reward02",
                                                        "Img_Raid_Reward03", "Img_Raid_Reward04"};
// The same four names as in ICON_REWARD, written out again: a renamed picture has to be changed in
// both.
inline constexpr Array<std::string_view, 4> REWARD_RANK_MARK_STR{"Img_Raid_Reward01", "Img_Raid_Reward02",
                                                                 "Img_Raid_Reward03", "Img_Raid_Reward04"};
inline constexpr std::string_view REWARD_RANK_BUNDLENAME = "UITexture_Icon_Rank";

}
