#pragma once

// What kind of build this is: its version, the edition it was made for and where its content comes from. Read
// once from the text "buildversion" that ships inside the application.

enum class eVersionData { Version, BuildType, InsideTest, FullPackage };

enum class eClientBuildType { DEV, TEST_SERVER, KOREA, EUROPE, CHINA, TEST_BRAZIL, BRAZIL, CNT };

enum class GameMarketId {
    AppStore = 1,
    ONE_STORE = 2,
    OLLEH_MARKET = 3,
    U_PLUS_MARKET = 4,
    GOOGLE_PLAY = 5,
    SAMSUNG_APPS = 6,
    PELLION = 9
};

namespace Build {

int GetVersionData(eVersionData data);

inline int VERSION() { return GetVersionData(eVersionData::Version); }
inline eClientBuildType TYPE() {
    return static_cast<eClientBuildType>(GetVersionData(eVersionData::BuildType));
}
inline bool IsForDevelopers() { return TYPE() == eClientBuildType::DEV; }
// For developers and testers, who have a console.
inline bool HasConsole() {
    return IsForDevelopers() || TYPE() == eClientBuildType::TEST_SERVER ||
           TYPE() == eClientBuildType::TEST_BRAZIL;
}
inline bool IsBrazilian() {
    return TYPE() == eClientBuildType::TEST_BRAZIL || TYPE() == eClientBuildType::BRAZIL;
}
inline int INSIDETEST() { return GetVersionData(eVersionData::InsideTest); }
inline int FULLPACKAGE() { return GetVersionData(eVersionData::FullPackage); }

// What this edition is called outside: web addresses and the names that services know it by. The text
// "buildsettings" has a line for each, "FORUM_PAGE https://…". Empty when there is none.
std::string Setting(std::string_view strName);

inline constexpr GameMarketId GAME_MARKET_ID = GameMarketId::GOOGLE_PLAY;

}
