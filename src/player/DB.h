#pragma once

// The little that the game remembers on this device beside options and accounts. All accounts of the device
// share it.

namespace DB {

// The name that the player last logged in with. False when there is none.
bool Load_GameId();
void Save_GameId();

// A thing stays marked as new until the player has looked at it. The key is its serial.
bool IsNew(std::string_view strSerial);
void Save_NewKey(std::string_view strSerial);
void Delete_NewKey(std::string_view strSerial);

// Automatic skills and the speed of battles, as in User.
void Save_BattleOption();
void Load_BattleOption();

// Whether the hero's profile shows all figures.
bool Load_StatInfo();
void Save_StatInfo(bool bStatInfo);

// How far the player has come, and the stage chosen last.
void Save_Area();
void Save_Stage(int nIdx);

// That the fourfold speed was bought.
void Save_QuadRuple(bool bLastPopup);

}
