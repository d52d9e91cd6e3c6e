/*
 * Keeps the VIP grades by their index and tells how many there are.
 */
#include "data/tables/VipTbl.h"

#include "data/RowMap.h"

static RowMap<std::uint16_t, CVipData> grades;
void VipTbl::Add(const CVipData& grade) { grades.Add(grade.wIdx, grade); }
Row<CVipData> VipTbl::GetData(std::uint16_t wIdx) { return grades.Get(wIdx); }
int VipTbl::GetCount() { return grades.Count(); }
