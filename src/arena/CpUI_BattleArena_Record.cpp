/*
 * Lists the player's past arena fights with result, opponent and time. Show reads
 * BattleArena::m_aRecordData when it opens, the callback from OnCreated fills the rows, and NameAt
 * gives the opponent's name for a row.
 */
#include "arena/CpUI_BattleArena_Record.h"

#include "arena/BattleArena.h"
#include "arena/CpUI_BattleArena.h"
#include "core/Utility.h"
#include "data/KW.h"
#include "player/ServerDate.h"
#include "ui/Figures.h"
#include "world/RankingRows.h"

REGISTER(CpUI_BattleArena_RecordInfo)
REGISTER(CpUI_BattleArena_Record)

void CpUI_BattleArena_RecordInfo::UpdateUI(const BATTLE_ARENA_RECORD_LIST_DATA& battle) {
    // Only 1 is a victory; any other value is shown as a defeat.
    Utility::SetTextWithFont(m_ulResut, battle.byResut == 1
                                            ? fmt::format("[FFA900]{}", KW::Get("STR_BATTLEINFO_VICTORY"))
                                            : fmt::format("[FF0000]{}", KW::Get("HT_BATTLE_5_4")));
    Utility::SetTextWithFont(m_ulLevel,
                             fmt::format("{} {}", AtLevel(battle.wLv), ToText(battle.szTargetName)));
    Date date = ServerDate(battle.tBattleTime);
    // Hour and minute are padded to two digits, so five past nine reads 09:05.
    Utility::SetTextWithFont(m_ulTime_value,
                             fmt::format("[AAAAAA]{} [FFA900]{}{} {:02}:{:02}", KW::Get("STR_MESSAGE_89"),
                                         date.day, KW::Get("STR_MESSAGE_38"), date.hour, date.minute));
    ShowHero(m_cpUnit, {.wIdx = battle.wUnitIdx, .byLevel = U8(battle.wUnitLv)});
}

void CpUI_BattleArena_Record::Show(bool bShow) {
    if (!bShow) {
        // The mark for news on the arena's window is brought up to date on closing; it does
        // nothing if that window is gone.
        CpUI_BattleArena::UpdateUI_Alram();
        return Close(true);
    }
    if (!Open()) return;
    m_This->m_ulEmpty->SetActive(BattleArena::m_aRecordData.empty());
    m_This->m_ulRankList->ShowFromStart(static_cast<int>(BattleArena::m_aRecordData.size()));
}

void CpUI_BattleArena_Record::OnCreated() {
    for (int i = 0; i < std::ssize(m_cpRecordInfo); ++i) m_cpRecordInfo[i]->m_CmdVisit->Value[0] = i;
    // Set once, yet never out of date: it looks into m_aRecordData each time a row is drawn and
    // keeps no copy.
    m_ulRankList->onUpdateList = [this](int nListIdx, int nDataIdx) {
        const Ref<CpUI_BattleArena_RecordInfo>& row = m_cpRecordInfo[nListIdx];
        if (auto* battle = EntryFor(row, BattleArena::m_aRecordData, nDataIdx)) row->UpdateUI(*battle);
    };
}

std::string CpUI_BattleArena_Record::NameAt(int nListIdx) {
    if (!m_This) return "";
    // The row's number is not the place in the records once the list has been scrolled, so EntryOf
    // asks the list.
    auto* battle = EntryOf(m_This->m_ulRankList, nListIdx, BattleArena::m_aRecordData);
    return battle ? ToText(battle->szTargetName) : "";
}
