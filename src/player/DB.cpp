/*
 * Stores small pieces of the player's state in Settings and reads some of them back into User.
 * Records of several fields become one text joined by commas, so whoever reads them depends on the
 * number and order of the fields written here.
 */
#include "player/DB.h"

#include "platform/base/ReadValue.h"
#include "platform/settings/Settings.h"
#include "player/User.h"
#include "player/model/CArea.h"

namespace {

constexpr std::string_view KEY_GAME_ID = "ID";
constexpr std::string_view KEY_AREA = "Area";
constexpr std::string_view KEY_BATTLE_OPTION = "BattleOption";
constexpr std::string_view KEY_STAGE = "Stage";
constexpr std::string_view KEY_QUADRUPLE = "QuadRuple";
constexpr std::string_view KEY_STATINFO = "StatInfo";

// Fields with commas between them, as many as a record needs.
class Record {
public:
    template <class... Fields> Record& Add(const Fields&... fields) {
        ((m_text += (m_text.empty() ? "" : ",") + Format("{0}", fields)), ...);
        return *this;
    }
    void Save(std::string_view key) const { Settings::Set(key, m_text); }

private:
    std::string m_text;
};

}

bool DB::Load_GameId() {
    if (!Settings::Has(KEY_GAME_ID)) return false;
    User::GameID = Settings::Text(KEY_GAME_ID);
    return true;
}
void DB::Save_GameId() { Settings::Set(KEY_GAME_ID, User::GameID); }

// Being there is the mark; the stored value isn't looked at.
bool DB::IsNew(std::string_view strSerial) { return Settings::Has(strSerial); }
void DB::Save_NewKey(std::string_view strSerial) {
    if (!IsNew(strSerial)) Settings::Set(strSerial, 1);
}
void DB::Delete_NewKey(std::string_view strSerial) { Settings::Delete(strSerial); }

void DB::Save_BattleOption() { Record().Add(User::bAutoSkill, User::byFast).Save(KEY_BATTLE_OPTION); }
void DB::Load_BattleOption() {
    // Without a record the current values are saved first and then read back, so the first start
    // needs no case of its own.
    if (!Settings::Has(KEY_BATTLE_OPTION)) Save_BattleOption();
    List<std::string> fields = Split(Settings::Text(KEY_BATTLE_OPTION), ',');
    // Any other number of fields leaves both values in User as they are.
    if (fields.size() != 2) return;
    ReadValue(fields[0], User::bAutoSkill);
    ReadValue(fields[1], User::byFast);
}

bool DB::Load_StatInfo() {
    bool bStatInfo = false;
    ReadValue(Settings::Text(KEY_STATINFO), bStatInfo);
    return bStatInfo;
}
void DB::Save_StatInfo(bool bStatInfo) { Settings::Set(KEY_STATINFO, ToText(bStatInfo)); }

// Writes the current area, then the code of each area and whether it is open. An open one goes on
// with the number of its open stages and five fields for each of them: two open stages make 2 + 1
// + 10 = 13 fields, while a locked area has just 2.
void DB::Save_Area() {
    Record record;
    record.Add(User::data.nCurArea);
    for (const Shared<CArea>& area : User::aArea) {
        record.Add(area->code, area->bUnlock);
        if (!area->bUnlock) continue;
        // Must count exactly the stages written below, for nothing else in the record tells where
        // the next area begins.
        record.Add(std::ranges::count_if(area->aStage, &CStage::bUnlock));
        for (const Shared<CStage>& stage : area->aStage)
            if (stage->bUnlock)
                record.Add(stage->code, true, stage->Level(), stage->CurProcCnt(),
                           static_cast<int>(stage->type));
    }
    record.Save(KEY_AREA);
}
void DB::Save_Stage(int nIdx) { Settings::Set(KEY_STAGE, nIdx); }

// The name tells whose flag it is, since there is one such record and saving for another player
// replaces it.
void DB::Save_QuadRuple(bool bLastPopup) { Record().Add(User::data.chName, bLastPopup).Save(KEY_QUADRUPLE); }
