/*
 * Makes tables in memory through their own row layouts, then times loading them, a bare walk over
 * the same bytes, and two lookups by code. The benchmarks are registered during static
 * initialization, in the order in which they should run: for each table the walk and the load, and
 * the lookups last, when the loads have been done.
 */
#include "core/resources/ResourceMgr.h"
#include "data/KW.h"
#include "data/Tables.h"
#include "data/tables/ItemTbl.h"

#include <benchmark/benchmark.h>

#include <malloc.h>

// Loading a full-size set of tables, beside the least that it could take: copying the bytes and stepping from
// text to text. Both run once, into new memory, as the start of the game does.

namespace {

struct Size {
    const char* table;
    int rows;
};
constexpr Size sizes[] = {
    {"CharData", 2'000}, {"ItemData", 5'000}, {"SkillData", 10'000}, {"StringData", 20'000}};

// The name must be in AllTables, because the result is dereferenced without a check.
const TableInfo& Find(std::string_view name) {
    return *std::ranges::find(DataTblMgr::AllTables(), name, &TableInfo::name);
}

std::string MakeBytes(const Size& size) {
    const TableInfo& table = Find(size.table);
    RowLayout layout = table.layout();
    TableWriter writer;
    for (int i = 1; i <= size.rows; ++i) {
        std::shared_ptr<void> row = table.newRow();
        // Row 1234 gets "Code01234", the code that both lookups ask for. Even the smallest table,
        // with 2,000 rows, reaches it.
        std::string number = std::to_string(i), code = fmt::format("Code{:05}", i);
        for (const RowValue& value : layout.values) {
            bool isKey = value.path == "code" || value.path == "Code";
            bool isIndex = value.path == "nIdx" || value.path == "wIdx";
            // A path that ends in "[EN]" counts as a language, one that ends in "[3]" doesn't.
            // Values that are neither key, index nor language keep what a new row holds.
            bool isLanguage = value.path.ends_with(']') && std::isupper(value.path[value.path.size() - 2]);
            if (isKey || isIndex) value.kind->parse(isKey ? code : number, value.In(row.get()));
            if (isLanguage)
                value.kind->parse("A text of a usual length, 40 bytes or so", value.In(row.get()));
        }
        layout.Write(writer, row.get());
    }
    return writer.Bytes();
}

// The allocator maps large blocks separately and counts them in hblkhd, not in uordblks, so a big
// table would be missed without the sum.
std::size_t MemoryInUse() { return mallinfo2().uordblks + mallinfo2().hblkhd; }

void LoadTable(benchmark::State& state, const Size& size) {
    const TableInfo& table = Find(size.table);
    std::string made = MakeBytes(size);
    ResourceMgr::AddBundle("datatable", OpenBundle("datatable", MakeBundle({{table.Asset(), made}})));
    // Loaded ahead and held until the end, so that this step falls neither into the time nor into
    // the memory counted below.
    Ref<Asset> unpacked = ResourceMgr::Load("DataTable", table.Asset(), eLoadType::AssetBundle);
    // Gives free heap pages back to the system, so that the load has to ask for new ones.
    malloc_trim(0);
    std::size_t before = MemoryInUse();
    for (auto _ : state) table.Load();
    // The size of one load is also the total, as long as the registration asks for a single
    // iteration.
    state.SetBytesProcessed(std::ssize(made));
    state.counters["MB_memory"] = static_cast<double>(MemoryInUse() - before) / 1e6;
    state.counters["MB_file"] = static_cast<double>(made.size()) / 1e6;
}

void CopyAndWalk(benchmark::State& state, const Size& size) {
    std::string made = MakeBytes(size);
    std::vector<std::size_t> widths; // of a row's values, 0 for a text
    for (const RowValue& value : Find(size.table).layout().values) {
        TableWriter writer;
        // Writing one value of a new row shows how many bytes its kind takes. The temporary row
        // lives until the end of this statement.
        value.kind->write(writer, value.In(Find(size.table).newRow().get()));
        bool isText = value.kind->type == "text" || value.kind->type.find("string") != std::string_view::npos;
        widths.push_back(isText ? 0 : writer.Bytes().size());
    }
    malloc_trim(0);
    for (auto _ : state) {
        std::string bytes = made;
        std::size_t texts = 0;
        for (std::size_t at = 0; at < bytes.size();) {
            for (std::size_t width : widths) {
                if (width == 0) {
                    // A text is its length in one byte and then its characters: "Code01234" has 9,
                    // so the step is 10. The width is a copy, so the 0 in the list stays for the
                    // next row.
                    width = static_cast<unsigned char>(bytes[at]) + 1; // all are short here
                    ++texts;
                }
                at += width;
            }
        }
        // Keeps the compiler from dropping the walk, whose result nobody else uses.
        benchmark::DoNotOptimize(texts);
    }
    state.SetBytesProcessed(std::ssize(made));
}

void FindItem(benchmark::State& state) {
    std::string code = "Code01234";
    for (auto _ : state) benchmark::DoNotOptimize(ItemTbl::GetData(std::string_view(code)));
}
void FindText(benchmark::State& state) {
    for (auto _ : state) benchmark::DoNotOptimize(KW::Get("Code01234"));
}

// Only its initialization matters: it registers the benchmarks before main runs them.
[[maybe_unused]] const bool registered = [] {
    for (const Size& size : sizes) {
        benchmark::RegisterBenchmark(fmt::format("CopyAndWalk/{}", size.table).c_str(), CopyAndWalk, size)
            ->Iterations(1);
        benchmark::RegisterBenchmark(fmt::format("LoadTable/{}", size.table).c_str(), LoadTable, size)
            ->Iterations(1);
    }
    benchmark::RegisterBenchmark("FindItem", FindItem);
    benchmark::RegisterBenchmark("FindText", FindText);
    return true;
}();

}
