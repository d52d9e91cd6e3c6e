/*
 * Keeps small flags in the settings: a serial counts as new while its key exists, whatever value
 * it holds, and Delete_NewKey ends that.
 */
#include "core/DB.h"

#include "platform/settings/Settings.h"
#include "player/User.h"

bool DB::IsNew(std::string_view strSerial) { return Settings::Has(strSerial); }
void DB::Save_NewKey(std::string_view strSerial) {
    if (!Settings::Has(strSerial)) Settings::Set(strSerial, 1);
}
void DB::Delete_NewKey(std::string_view strSerial) { Settings::Delete(strSerial); }

// One setting holds both values, so each save replaces the last one, whichever player made it.
void DB::Save_QuadRuple(bool bLastPopup) {
    Settings::Set("QuadRuple", fmt::format("{},{}", ToText(User::data.chName), ToText(bLastPopup)));
}
