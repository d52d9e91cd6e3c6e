#include "Server.h"
#include "core/resources/ResourceMgr.h"
#include "data/Tables.h"

// practice CONTENT [PORT]: a game server for this machine alone, which lets everybody play with a sample
// account. CONTENT is the folder that build_content has written; the game looks for its server at port 10000.

int main(int argc, char** argv) {
    int port = 10000;
    if (argc < 2 || argc > 3 || (argc == 3 && !ReadValue(argv[2], port))) {
        fmt::print(stderr, "practice CONTENT [PORT]\n");
        return 2;
    }
    bool isReady = Guard("practice server", [&] {
        std::filesystem::path tables = std::filesystem::path(argv[1]) / "bundles/datatable.archive";
        ResourceMgr::AddBundle("datatable", OpenBundleFile("datatable", tables));
        for (const TableInfo& table : DataTblMgr::AllTables()) table.Load();
        Server::Open(port);
    });
    if (!isReady) return 1;
    Log::Write(fmt::format("The practice server waits at port {}", port));
    Server::Run();
}
