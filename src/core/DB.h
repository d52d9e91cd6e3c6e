#pragma once

// The little that the game remembers on this device beside options and accounts.

namespace DB {

// A thing stays marked as new until the player has looked at it. The key is its serial.
bool IsNew(std::string_view strSerial);
void Save_NewKey(std::string_view strSerial);
void Delete_NewKey(std::string_view strSerial);

// That the fourfold speed was bought.
void Save_QuadRuple(bool bLastPopup);

}
