#include "data/tables/StoreTbl.h"

#include "guild/Guild.h"

namespace StoreTbl {

RowMap<int, CStoreData> m_mapData;
static RowMap<std::string_view, CStoreData> byCode;

void Add(const CStoreData& article) {
    if (article.estore == eStore::Guild) Guild::m_aStoreData.push_back(&article);
    m_mapData.Add(article.nIdx, article);
    byCode.Add(article.Code, article);
}

Row<CStoreData> GetData(int nIdx) { return m_mapData.Get(nIdx); }
Row<CStoreData> GetData(std::string_view code) { return byCode.Get(code); }

}
