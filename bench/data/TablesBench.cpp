#include "core/resources/ResourceMgr.h"
#include "data/KW.h"
#include "data/Tables.h"
#include "data/tables/ItemTbl.h"

#include <benchmark/benchmark.h>

#include <malloc.h>

// Loading a full-size set of tables, beside the least that it could take: copying the bytes and stepping from
// text to text. Both keep what they made, so that each round takes new memory as the one at the start of the
// game does; each has other keys, because tables only grow.

namespace {

struct Size {
    const char* table;
    int rows;
};
constexpr Size sizes[] = {
    {"CharData", 2'000}, {"ItemData", 5'000}, {"SkillData", 10'000}, {"StringData", 20'000}};
constexpr int Rounds = 6; // as many as the indexes of 16 bits allow

const TableInfo& Find(std::string_view name) {
    return *std::ranges::find(DataTblMgr::AllTables(), name, &TableInfo::name);
}

std::string MakeBytes(const Size& size, int round) {
    const TableInfo& table = Find(size.table);
    RowLayout layout = table.layout();
    TableWriter writer;
    for (int i = round * size.rows + 1; i <= (round + 1) * size.rows; ++i) {
        std::shared_ptr<void> row = table.newRow();
        std::string number = std::to_string(i), code = fmt::format("Code{:05}", i);
        for (const RowValue& value : layout.values) {
            bool isKey = value.path == "code" || value.path == "Code";
            bool isIndex = value.path == "nIdx" || value.path == "wIdx";
            bool isLanguage = value.path.ends_with(']') && std::isupper(value.path[value.path.size() - 2]);
            if (isKey || isIndex) value.kind->parse(isKey ? code : number, value.In(row.get()));
            if (isLanguage)
                value.kind->parse("A text of a usual length, 40 bytes or so", value.In(row.get()));
        }
        layout.Write(writer, row.get());
    }
    return writer.Bytes();
}

void LoadTable(benchmark::State& state, const Size& size) {
    double memory = 0;
    std::int64_t bytes = 0;
    int round = 0;
    for (auto _ : state) {
        state.PauseTiming();
        const TableInfo& table = Find(size.table);
        std::string made = MakeBytes(size, round++);
        bytes += std::ssize(made);
        ResourceMgr::AddBundle("datatable", OpenBundle("datatable", MakeBundle({{table.Asset(), made}})));
        Ref<Asset> unpacked = ResourceMgr::Load("DataTable", table.Asset(), eLoadType::AssetBundle);
        std::size_t before = mallinfo2().uordblks + mallinfo2().hblkhd;
        state.ResumeTiming();
        table.Load();
        memory += static_cast<double>(mallinfo2().uordblks + mallinfo2().hblkhd - before);
    }
    state.SetBytesProcessed(bytes);
    state.counters["MB_memory"] = memory / round / 1e6;
    state.counters["MB_file"] = static_cast<double>(bytes) / round / 1e6;
}

void CopyAndWalk(benchmark::State& state, const Size& size) {
    std::string made = MakeBytes(size, 0);
    std::vector<std::size_t> widths; // of a row's values, 0 for a text
    for (const RowValue& value : Find(size.table).layout().values) {
        TableWriter writer;
        value.kind->write(writer, value.In(Find(size.table).newRow().get()));
        bool isText = value.kind->type == "text" || value.kind->type.find("string") != std::string_view::npos;
        widths.push_back(isText ? 0 : writer.Bytes().size());
    }
    static std::deque<std::string> kept;
    for (auto _ : state) {
        const std::string& bytes = kept.emplace_back(made);
        std::size_t texts = 0;
        for (std::size_t at = 0; at < bytes.size();) {
            for (std::size_t width : widths) {
                if (width == 0) {
                    width = static_cast<unsigned char>(bytes[at]) + 1; // all are short here
                    ++texts;
                }
                at += width;
            }
        }
        benchmark::DoNotOptimize(texts);
    }
    state.SetBytesProcessed(state.iterations() * std::ssize(made));
}

void FindItem(benchmark::State& state) {
    std::string code = "Code01234";
    for (auto _ : state) benchmark::DoNotOptimize(ItemTbl::GetData(std::string_view(code)));
}
void FindText(benchmark::State& state) {
    for (auto _ : state) benchmark::DoNotOptimize(KW::Get("Code01234"));
}

[[maybe_unused]] const bool registered = [] {
    for (const Size& size : sizes) {
        benchmark::RegisterBenchmark(fmt::format("CopyAndWalk/{}", size.table).c_str(), CopyAndWalk, size)
            ->Iterations(Rounds);
        benchmark::RegisterBenchmark(fmt::format("LoadTable/{}", size.table).c_str(), LoadTable, size)
            ->Iterations(Rounds);
    }
    benchmark::RegisterBenchmark("FindItem", FindItem);
    benchmark::RegisterBenchmark("FindText", FindText);
    return true;
}();

}
