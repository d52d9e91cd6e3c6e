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
inline int INSIDETEST() { return GetVersionData(eVersionData::InsideTest); }
inline int FULLPACKAGE() { return GetVersionData(eVersionData::FullPackage); }

inline constexpr GameMarketId GAME_MARKET_ID = GameMarketId::GOOGLE_PLAY;

}
