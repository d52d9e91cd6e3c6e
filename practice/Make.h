#pragma once

#include "net/protocol/Data.h"
#include "player/ServerDate.h"

// Heroes and things as the real servers make them, by the game's tables. Each needs a serial; those of the
// player come from Account::NextSerial.

// From a folder that build_content has written: the tables, which everything here needs, and heroes as they
// move, for battles.
void LoadContent(const std::filesystem::path& content);

// Seconds since 1970, as all times in the records.
std::int64_t Now();
constexpr std::int64_t BeginOf(std::int64_t day) { return day * Day - 9 * Hour; }
// Weeks begin on Monday.
constexpr std::int64_t WeekOf(std::int64_t time) { return (DayOf(time) + 3) / 7; }
constexpr std::int64_t MondayOf(std::int64_t week) { return week * 7 - 3; }

// One of so many outcomes.
int Roll(int nSides);

UNIT_DATA_S MakeUnit(std::int64_t serial, std::string_view code, int level = 1, int enchant = 0,
                     int upgrade = 0);
// With one of the possible options in each place.
ITEM_DATA_S MakeItem(std::int64_t serial, std::string_view code, int count = 1);
// Others than it has, and one change more on its account.
void GiveNewOptions(ITEM_DATA_S& item);
// One of those that the table has for a code, if any; each number from 0 on means one of them.
void GiveOption(std::string_view strOption, std::int64_t luck, U8& type, F32& value);
CARD_DATA_S MakeCard(std::int64_t serial, std::string_view code);

// What a hero wears, by eEquipSlot, as good as he is himself.
Array<ITEM_DATA_S, 4> MakeEquipment(UNIT_DATA_S& unit, const std::function<std::int64_t()>& nextSerial);
