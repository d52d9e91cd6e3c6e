#pragma once

#include "net/protocol/Arena.h"
#include "net/protocol/Bonus.h"
#include "net/protocol/Explore.h"
#include "net/protocol/Friend.h"
#include "net/protocol/Gift.h"
#include "net/protocol/Note.h"
#include "net/protocol/Party.h"
#include "net/protocol/Quest.h"
#include "net/protocol/SoulStone.h"
#include "net/protocol/User.h"

// The one player whom the practice server knows, as the real servers would keep him. Answers read and change
// him, and he is forgotten when the server ends.

struct Player {
    USER_DATA_S data; // without a name until somebody has registered
    OPTION_INFO_S option;
    BATTLE_ARENA_DATA arena;

    List<UNIT_DATA_S> units, pets;
    List<ITEM_DATA_S> items, essences, pieces, medals, soulStones; // with what heroes and scrolls hold
    List<CARD_DATA_S> cards;                                       // with those in sockets
    Array<SOUL_SCROLL_DATA_S, 4> soulScrolls;

    Array<PARTYINFO_RES_S_TO_C::Set, 5> parties; // by eParty
    List<STAGE_DATA_S> stages;
    Array<QUEST_DATA_S, 81> quests; // by their chain
    List<FRIEND_DATA_S> friends;
    List<GIFT_DATA_S> gifts;
    List<NOTE_DATA_S> notes;
};

inline Player player;

// Somebody who has played for some weeks and has a bit of everything, by the game's tables.
Player MakeSamplePlayer(std::string_view name);
// A server that has just started takes whoever speaks to it for the player.
void Meet(std::string_view name);
// The tables in a folder that build_content has written.
void LoadTables(const std::filesystem::path& content);

// Seconds since 1970, as all times in the records.
std::int64_t Now();
