#include "player/Possessions.h"
#include "player/model/CItem.h"
#include "player/sort/Orders.h"

// The first of several orders that makes a difference.
static int Decide(std::initializer_list<int> orders) {
    auto decisive = std::ranges::find_if(orders, [](int order) { return order != 0; });
    return decisive == orders.end() ? 0 : *decisive;
}

int InvenSort::Sort_Item_Date_New(const Shared<CItem>& lhs, const Shared<CItem>& rhs) {
    const ITEM_DATA &l = lhs->m_Data, &r = rhs->m_Data;
    int valid = HigherFirst(lhs->IsValid(), rhs->IsValid());
    if (valid != 0 || !lhs->IsValid()) return valid;
    return Decide(
        {HigherFirst(l.tDate, r.tDate), HigherFirst(r.wIdx, l.wIdx), HigherFirst(l.Serial, r.Serial)});
}

// What a hero of each class needs most, by eClassType. Others need nothing more than the rest.
static constexpr Array<eContEff, 4> classOptions{eContEff::Health_Max, eContEff::AD, eContEff::AddHeal,
                                                 eContEff::AP};
// By eSortBestItem.
static constexpr Array<eContEff, 4> gainOptions{eContEff::CNT, eContEff::GainGold, eContEff::GainItem,
                                                eContEff::GainUnitExp};

int InvenSort::Sort_Item_Best(Row<CUnitData> hero, eEquipSlot slot, eSortBestItem sort,
                              const Shared<CItem>& lhs, const Shared<CItem>& rhs) {
    int valid = HigherFirst(lhs->IsValid(), rhs->IsValid());
    if (valid != 0 || !lhs->IsValid()) return valid;

    const CItemData &l = *lhs->m_Tbl, &r = *rhs->m_Tbl;
    auto isForSlot = [&](const CItemData& item) { return int(item.itemType) == int(slot); };
    if (int order = HigherFirst(isForSlot(l), isForSlot(r))) return order;

    if (int order = HigherFirst(CUnitInfo::CanEquip(hero, &l), CUnitInfo::CanEquip(hero, &r))) return order;

    auto higherSum = [&](eContEff option, bool bAddValue) {
        return HigherFirst(User::GetBestItemOptValue(option, lhs, bAddValue),
                           User::GetBestItemOptValue(option, rhs, bAddValue));
    };
    if (int order = higherSum(gainOptions[sort], false)) return order;
    if (int order = HigherFirst(l.nGrade, r.nGrade)) return order;
    if (sort == eSortBestItem::Standard && hero && hero->classType < eClassType::Etc)
        if (int order = higherSum(classOptions[hero->classType], true)) return order;
    return Decide({HigherFirst(lhs->m_Data.nValue, rhs->m_Data.nValue),
                   HigherFirst(lhs->m_Data.byUpgrade, rhs->m_Data.byUpgrade), Sort_Item_Date_New(lhs, rhs)});
}
