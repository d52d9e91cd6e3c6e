/*
 * Indexes store rows by number and by code as they are added, and lists those of the guild store a
 * second time in order of arrival.
 */
#include "data/tables/StoreTbl.h"

namespace StoreTbl {

RowMap<int, CStoreData> m_mapData;
List<Row<CStoreData>> m_aGuildStore;
static RowMap<std::string_view, CStoreData> byCode;

void Add(const CStoreData& article) {
    if (article.estore == eStore::Guild) m_aGuildStore.push_back(&article);
    m_mapData.Add(article.nIdx, article);
    byCode.Add(article.Code, article);
}

Row<CStoreData> GetData(int nIdx) { return m_mapData.Get(nIdx); }
Row<CStoreData> GetData(std::string_view code) { return byCode.Get(code); }

}
