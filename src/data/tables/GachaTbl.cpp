/*
 * Keeps draws and the boxes they name in two separate maps by code, which Add fills and GetData
 * reads.
 */
#include "data/tables/GachaTbl.h"

#include "data/RowMap.h"

static RowMap<std::string_view, CGachaData> draws;
void GachaTbl::Add(const CGachaData& draw) { draws.Add(draw.Code, draw); }
Row<CGachaData> GachaTbl::GetData(std::string_view Code) { return draws.Get(Code); }

static RowMap<std::string_view, CRandBoxData> boxes;
void RandBoxTbl::Add(const CRandBoxData& box) { boxes.Add(box.Code, box); }
Row<CRandBoxData> RandBoxTbl::GetData(std::string_view Code) { return boxes.Get(Code); }
