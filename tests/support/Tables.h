#pragma once

// Fills a game table with what a test needs, written as in content/tables:
//
//     LoadTable("ItemData", "wIdx\tcode\titemType\n"
//                           "7\tSword0001\tWeapon\n");

void LoadTable(std::string_view name, std::string_view source);
// From its binary form.
void LoadTableBytes(std::string_view name, const std::string& bytes);
// Any asset of the bundle "DataTable", by full file name. It takes the place of the one before.
void SetTableFile(const std::string& fileName, const std::string& bytes);
