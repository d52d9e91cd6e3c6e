/*
 * Fills the global settings from one line of values and picks the login server for the running
 * build from them. Load runs Read under Guard, and Read writes straight into the globals through
 * columns. LogInIP and LogInPort read the same globals, so they depend on an earlier Load.
 */
#include "data/ControlTbl.h"

#include "core/Build.h"

namespace ControlTbl {

// The order is that of the file's columns: a setting put in the wrong place shifts the values of
// those behind it. The pointer's type decides whether a field is read as text or as a number.
static const std::variant<std::string*, int*> columns[] = {
    &strIP_TestServer, &nPort_TestServer, &strIp_Korea_Android, &nPort_Korea_Android, &strIp_Korea_IOS,
    &nPort_Korea_IOS,  &strIp_Europe,     &nPort_Europe,        &strIp_China,         &nPort_China,
    &strIp_BrazilTest, &nPort_BrazilTest, &strIp_Brazil,        &nPort_Brazil,        &strWebview,
    &strEventDungeon,  &nChannelCnt,      &nBannerCnt};

void Read(CSVParser& lines) {
    lines.ReadLine(); // titles
    lines.ReadLine();
    for (auto column : columns) {
        if (auto text = std::get_if<std::string*>(&column))
            **text = lines.GetString();
        else
            *std::get<int*>(column) = lines.GetInt();
    }
}

void Load(std::string_view strFile) {
    CSVParser lines;
    if (!lines.LoadFile(strFile)) return Log::Write(fmt::format("파일 읽기 실패임{}", strFile));
    if (Guard(strFile, [&] { Read(lines); })) return;
    // A fault midway leaves the columns before it already written: with a bad port in the second,
    // the first address is set. So all go back to empty or 0.
    for (auto column : columns) std::visit([](auto* value) { *value = {}; }, column);
}

// One address stands for the whole file, so a file that leaves this column empty counts as not
// loaded.
bool IsLoaded() { return !strIp_Korea_Android.empty(); }

struct Server {
    eClientBuildType build;
    // References, so that the list shows what Load writes later; copies would keep the values from
    // before loading.
    const std::string& address;
    const int& port;
};
static const Server servers[] = {{eClientBuildType::TEST_SERVER, strIP_TestServer, nPort_TestServer},
                                 {eClientBuildType::KOREA, strIp_Korea_Android, nPort_Korea_Android},
                                 {eClientBuildType::EUROPE, strIp_Europe, nPort_Europe},
                                 {eClientBuildType::CHINA, strIp_China, nPort_China},
                                 {eClientBuildType::TEST_BRAZIL, strIp_BrazilTest, nPort_BrazilTest},
                                 {eClientBuildType::BRAZIL, strIp_Brazil, nPort_Brazil}};

static const Server* ServerOfBuild() {
    const Server* found = std::ranges::find(servers, Build::TYPE(), &Server::build);
    return found == std::end(servers) ? nullptr : found;
}

std::string LogInIP() { return ServerOfBuild() ? ServerOfBuild()->address : ""; }
int LogInPort() { return ServerOfBuild() ? ServerOfBuild()->port : 10000; }

}
