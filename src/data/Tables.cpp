#include "data/Tables.h"

#include "data/KW.h"
#include "data/Table.h"
#include "data/tables/AreaTbl.h"
#include "data/tables/ItemTbl.h"
#include "data/tables/SkillTbl.h"
#include "data/tables/StageTbl.h"
#include "data/tables/UnitTbl.h"

template <class T> using AddRow = void (*)(const T&);

// A table by its function that takes a row.
template <auto Add> constexpr TableInfo Table(std::string_view name) {
    return []<class T>(std::string_view table, AddRow<T>) {
        return TableInfo{table, [](std::string_view asset) { DataTblMgr::Load<T>(asset, Add); },
                         &RowLayout::Of<T>, []() -> std::shared_ptr<void> { return std::make_shared<T>(); }};
    }(name, Add);
}

static constexpr TableInfo early[] = {
    Table<AreaTbl::Add>("AreaStageData"), //
    Table<StageTbl::Add>("StageData"),    Table<KW::Add>("StringData"),
    Table<Q_KW::Add>("QuestStrData"),     Table<T_KW::Add>("TutorialStrData"),
};

static constexpr TableInfo steps[] = {
    Table<UnitTbl::Add>("CharData"),
    Table<S_KW::Add>("StoryStrData"),
    Table<ItemTbl::Add>("ItemData"),
    Table<SkillTbl::Add>("SkillData"),
};

std::span<const TableInfo> DataTblMgr::EarlyTables() { return early; }
std::span<const TableInfo> DataTblMgr::Tables() { return steps; }
