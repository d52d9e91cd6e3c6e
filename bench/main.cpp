#include "platform/app/Folders.h"

#include <benchmark/benchmark.h>
#include <sys/wait.h>
#include <unistd.h>

// Each benchmark runs in a process of its own, as each test does: so any of them can be chosen, and none is
// disturbed by what others have left.

namespace {

void SetFlag(char* program, std::string strFlag) {
    std::array<char*, 3> arguments{program, strFlag.data(), nullptr};
    int nCount = 2;
    benchmark::Initialize(&nCount, arguments.data());
}

// Those that the command line chooses, a name in each line.
std::stringstream Chosen(char* program) {
    std::stringstream names;
    benchmark::ConsoleReporter reporter;
    reporter.SetOutputStream(&names);
    SetFlag(program, "--benchmark_list_tests=true");
    benchmark::RunSpecifiedBenchmarks(&reporter);
    SetFlag(program, "--benchmark_list_tests=false");
    return names;
}

bool RunApart(const std::string& strName) {
    Folders::NewDevice device;
    std::fflush(stdout);
    pid_t child = fork();
    if (child == 0) {
        benchmark::RunSpecifiedBenchmarks("^" + strName + "$");
        std::exit(0);
    }
    int nStatus = -1;
    waitpid(child, &nStatus, 0);
    if (nStatus != 0) fmt::print(stderr, "{} has failed\n", strName);
    return nStatus == 0;
}

}

int main(int argc, char** argv) {
    bool bOnlyLists = std::find(argv, argv + argc, std::string_view("--benchmark_list_tests")) != argv + argc;
    benchmark::Initialize(&argc, argv);
    if (benchmark::ReportUnrecognizedArguments(argc, argv)) return 1;
    std::stringstream names = Chosen(argv[0]);
    if (bOnlyLists) return fmt::print("{}", names.str()), 0;
    bool bAllEnded = true;
    for (std::string strName; std::getline(names, strName);) bAllEnded &= RunApart(strName);
    return bAllEnded ? 0 : 1;
}
