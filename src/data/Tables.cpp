/*
 * Builds, at compile time, the list that ties each table's name to the functions for loading it,
 * describing its row and making a default row. The row type comes from the parameter of the
 * table's Add function, so an entry needs only that function and a name. Loading goes from
 * TableInfo::Load through the stored function to DataTblMgr::Load, which gets the same Add. The
 * three getters are views of this one array, cut at EarlyCount.
 */
#include "data/Tables.h"

#include "data/KW.h"
#include "data/Table.h"
#include "data/tables/AreaTbl.h"
#include "data/tables/AttendanceTbl.h"
#include "data/tables/BArenaTbl.h"
#include "data/tables/ChainTbl.h"
#include "data/tables/DefeatGuideTbl.h"
#include "data/tables/DefenseDungeonTbl.h"
#include "data/tables/EndlessDungeonTbl.h"
#include "data/tables/EquipUpgradeTbl.h"
#include "data/tables/EvolutionDataTbl.h"
#include "data/tables/ExpTbl.h"
#include "data/tables/GachaTbl.h"
#include "data/tables/ItemMakeDataTbl.h"
#include "data/tables/ItemOptionTbl.h"
#include "data/tables/ItemTbl.h"
#include "data/tables/MileageTbl.h"
#include "data/tables/MobRegenTbl.h"
#include "data/tables/PackageTbl.h"
#include "data/tables/QuestTbl.h"
#include "data/tables/RefreshStoreTbl.h"
#include "data/tables/RewTbl.h"
#include "data/tables/SetItemTbl.h"
#include "data/tables/SkillTbl.h"
#include "data/tables/SlangTbl.h"
#include "data/tables/StageTbl.h"
#include "data/tables/StoreTbl.h"
#include "data/tables/TutorialTbl.h"
#include "data/tables/UnitTbl.h"
#include "data/tables/VipTbl.h"
#include "data/tables/WantedTbl.h"

template <class T> using AddRow = void (*)(const T&);

// A table by its function that takes a row.
template <auto Add> constexpr TableInfo Table(std::string_view name) {
    // The outer lambda is there to deduce T: AreaTbl::Add gives CAreaData, and
    // EndlessDungeonTbl::Add gives CEndlessFloorData rather than CStageData, so the floors keep
    // their own columns. The inner ones capture nothing, since Add is a template argument, and so
    // they convert to plain function pointers.
    return []<class T>(std::string_view table, AddRow<T>) {
        // The shared_ptr<void> still destroys the row as a T, because make_shared sets that up
        // before the type is dropped.
        return TableInfo{table, [](std::string_view asset) { DataTblMgr::Load<T>(asset, Add); },
                         &RowLayout::Of<T>, []() -> std::shared_ptr<void> { return std::make_shared<T>(); }};
    }(name, Add);
}

// Counts the entries from AreaStageData to TutorialStrData. Adding a table to that part or taking
// one out must change it, or the cut between early and later tables shifts.
static constexpr std::size_t EarlyCount = 7;
// Names are those of the assets and source files, so they can differ from the type:
// UnitMedalExpTbl loads GradeData, GachaTbl KVRateData.
static constexpr TableInfo tables[] = {
    Table<AreaTbl::Add>("AreaStageData"), //
    Table<StageTbl::Add>("StageData"),
    Table<QuestTbl::Add>("QuestData"),
    Table<StoreTbl::Add>("StoreData"),
    Table<KW::Add>("StringData"),
    Table<Q_KW::Add>("QuestStrData"),
    Table<T_KW::Add>("TutorialStrData"),
    // One a frame from here on
    Table<UnitTbl::Add>("CharData"),
    Table<S_KW::Add>("StoryStrData"),
    Table<SlangTbl::Add>("SlangData"),
    Table<UserExpTbl::Add>("UserExpData"),
    Table<UnitExpTbl::Add>("CharExpData"),
    Table<ItemTbl::Add>("ItemData"),
    Table<ItemOptionTbl::Add>("ItemOptionData"),
    Table<SkillTbl::Add>("SkillData"),
    Table<EquipUpgradeRateTbl::Add>("EquipUpgradeRateData"),
    Table<EvolutionDataTbl::Add>("EvolutionData"),
    Table<ItemMakeDataTbl::Add>("ItemMakeData"),
    Table<RandBoxTbl::Add>("RandBoxData"),
    Table<GachaTbl::Add>("KVRateData"),
    Table<EquipUpgradeTbl::Add>("EquipUpgradeData"),
    Table<AttendanceTbl::Add>("AttendanceData"),
    Table<TutorialTbl::Add>("TutorialData"),
    Table<StoryTbl::Add>("StoryData"),
    Table<BArenaTbl::Add>("BArenaData"),
    Table<BArenaGiftTbl::Add>("BArenaGiftData"),
    Table<WantedTbl::Add>("WantedData"),
    Table<RaidRewTbl::Add>("RaidRewData"),
    Table<EndRewTbl::Add>("EndRewData"),
    Table<EndlessDungeonTbl::Add>("EndlessDungeonData"),
    Table<DefeatGuideTbl::Add>("DefeatGuideData"),
    Table<PackageTbl::Add>("PackageData"),
    Table<SetItemTbl::Add>("SetItemData"),
    Table<GuildExpTbl::Add>("GuildExpData"),
    Table<GWarRewTbl::Add>("GWarRewData"),
    Table<ChainTbl::Add>("ChainData"),
    Table<DefenseDungeonTbl::Add>("DefenseDungeonData"),
    Table<UnitMedalExpTbl::Add>("GradeData"),
    Table<MobRegenTbl::Add>("MobRegenData"),
    Table<RefreshStoreTbl::Add>("RefreshStoreData"),
    Table<VipTbl::Add>("VIPData"),
    Table<RealRaidRewTbl::Add>("RealRaidRewData"),
    Table<MileageTbl::Add>("MileageData"),
};

std::span<const TableInfo> DataTblMgr::AllTables() { return tables; }
std::span<const TableInfo> DataTblMgr::EarlyTables() { return AllTables().first(EarlyCount); }
std::span<const TableInfo> DataTblMgr::LaterTables() { return AllTables().subspan(EarlyCount); }
