/*
 * Keeps the arena's classes both by place and by Code, and its gifts in a plain list searched by
 * rank.
 */
#include "data/tables/BArenaTbl.h"

#include "data/RowMap.h"

static List<Row<CBArenaData>> classes;
static RowMap<std::string_view, CBArenaData> classesByCode;

void BArenaTbl::Add(const CBArenaData& arenaClass) {
    // Both containers must get each row, or GetCount and the lookup by Code disagree.
    classes.push_back(&arenaClass);
    classesByCode.Add(arenaClass.Code, arenaClass);
}
Row<CBArenaData> BArenaTbl::GetData(std::string_view Code) {
    return LogMiss(classesByCode.Get(Code), "CBArenaData 정보 없음", Code);
}
Row<CBArenaData> BArenaTbl::GetData(int index) { return RowAt(classes, index); }
int BArenaTbl::GetCount() { return static_cast<int>(classes.size()); }

static List<Row<CBArenaGiftData>> gifts;
void BArenaGiftTbl::Add(const CBArenaGiftData& gift) { gifts.push_back(&gift); }
Row<CBArenaGiftData> BArenaGiftTbl::GetDataByRank(int nRank) {
    auto found = std::ranges::find_if(gifts, [&](Row<CBArenaGiftData> gift) {
        // Both ends of the range count. m_nWorldID must be set before the search; of several
        // matches the first in the table wins, and no match gives null.
        return gift->nStart_Rank <= nRank && nRank <= gift->nEnd_Rank && gift->nType == m_nWorldID;
    });
    return found == gifts.end() ? nullptr : *found;
}
