/*
 * Drops messages at run time unless the build is DEV or TEST_SERVER.
 */
#include "core/debug/CpDebug.h"

#include "core/Build.h"

void CpDebug::Log(std::string_view message) {
    eClientBuildType type = Build::TYPE();
    if (type == eClientBuildType::DEV || type == eClientBuildType::TEST_SERVER) DeveloperLog::Write(message);
}
