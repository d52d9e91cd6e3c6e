#include "party/EditParty.h"
#include "player/sort/InvenSort.h"
#include "ui/commands/Commands.h"

// The buttons above the list of heroes, one for each order. The device remembers the last one; pressed again,
// it turns the list around.

void Cmd_IS_ClickSortBtn(int nKey) {
    using namespace InvenSort;
    auto key = static_cast<eSortUnit>(nKey);
    if (std::exchange(m_Sort_Unit, key) == key)
        m_Sort_Unit_HighLow = m_Sort_Unit_HighLow == eHighLow::High ? eHighLow::Low : eHighLow::High;
    Save();
    Party::UpdateUI();
}
