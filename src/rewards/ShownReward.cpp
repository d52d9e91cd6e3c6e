#include "rewards/ShownReward.h"

ShownReward::ShownReward(Row<CUnitData> row) {
    if (!row) return;
    unit = Shared<CUnitInfo>::Make();
    unit->tbl = row;
    unit->data.byLevel = 1;
}

ShownReward::ShownReward(Row<CItemData> row, int nCount) {
    if (!row) return;
    item = Shared<CItem>::Make();
    item->m_Tbl = row;
    item->m_Data.nCount = nCount;
}

ShownReward::ShownReward(const REWARD& reward) {
    using enum eRewardType;
    auto asItem = [&](int nIdx) {
        return ShownReward(ItemTbl::GetData(static_cast<std::uint16_t>(nIdx)), reward.nOverlapedCnt);
    };
    switch (eRewardType(reward.byType)) {
    case Unit: *this = ShownReward(UnitTbl::GetData(reward.wIdx)); break;
    case Item:
    case Card:
    case SP:
    case AP: *this = asItem(reward.wIdx); break;
    case Gold: *this = asItem(1); break;
    case HeroCoin: *this = asItem(2); break;
    case Gem: *this = asItem(3); break;
    case GP: *this = asItem(4); break;
    case GCoin: *this = asItem(780); break;
    default: break;
    }
}

std::string_view ShownReward::Name() const {
    return unit ? unit->tbl->aName[CurLanguage] : item->m_Tbl->aName[CurLanguage];
}

eGrade ShownReward::Grade() const { return unit ? unit->tbl->grade : item->m_Tbl->nGrade; }
