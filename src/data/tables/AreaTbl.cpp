/*
 * Keeps the areas for lookup by Code and for walking in file order, and works out an area's place
 * on the map from its nIdx alone.
 */
#include "data/tables/AreaTbl.h"

Vec3 CAreaData::vPos() const {
    // The world map has seven areas in each of its three difficulties, the map of events four.
    static constexpr int FirstEventArea = 35;
    static constexpr Array<Vec3, 7> world{
        {Vec3(2127.4f, 561, 0), Vec3(1309.5f, 995, 0), Vec3(0.8f, 1078.1f, 0), Vec3(-1055.3f, 427, 0),
         Vec3(-2137.4f, -60, 0), Vec3(981.6f, -683.4f, 0), Vec3(-1548.4f, -1085, 0)}};
    static constexpr Array<Vec3, 4> events{
        {Vec3(847, 536, 0), Vec3(-680, 455, 0), Vec3(-13, -40, 0), Vec3(5, -590, 0)}};
    // The difficulties share their places: nIdx 9 gives (9 - 1) % 7 = 1, the same as nIdx 2.
    if (nIdx >= 1 && nIdx <= 3 * 7) return world[(nIdx - 1) % 7];
    // 35 to 38 are events; what lies outside both ranges gets the zero vector.
    if (nIdx >= FirstEventArea && nIdx < FirstEventArea + 4) return events[nIdx - FirstEventArea];
    return Vec3(0);
}

namespace AreaTbl {

static RowMap<std::string_view, CAreaData> byCode;

void Add(const CAreaData& area) { byCode.Add(area.Code, area); }

Row<CAreaData> GetData(std::string_view Code) {
    return LogMiss(byCode.Get(Code), "스테이지 정보 없음", Code);
}
const List<Row<CAreaData>>& Data() { return byCode.Rows(); }

}
