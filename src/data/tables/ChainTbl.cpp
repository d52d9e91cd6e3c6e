/*
 * Finds chains by Code; a miss goes back to the caller without passing through LogMiss.
 */
#include "data/tables/ChainTbl.h"

#include "data/RowMap.h"

static RowMap<std::string_view, CChainData> chains;
void ChainTbl::Add(const CChainData& chain) { chains.Add(chain.Code, chain); }
Row<CChainData> ChainTbl::GetData(std::string_view Code) { return chains.Get(Code); }
