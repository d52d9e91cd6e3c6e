/*
 * Checks what DB writes into Settings and reads back from there into User. Most tests save, change
 * or clear the value in memory and load again, so that a right answer can only come from the
 * store. Records are also compared as text, because their fields are found by their order. The
 * tests expect a store that holds none of these keys at the start.
 */
#include "player/DB.h"
#include "player/model/CArea.h"

#include "platform/settings/Settings.h"
#include "player/User.h"
#include "support/GameTest.h"

using DBTest = GameTest;

TEST_F(DBTest, BattleOptionsComeBack) {
    DB::Load_BattleOption();
    EXPECT_EQ(Settings::Text("BattleOption"), "False,0") << "the first time, what holds is stored";
    User::bAutoSkill = true;
    User::byFast = 2;
    DB::Save_BattleOption();
    User::bAutoSkill = false;
    User::byFast = 0;
    DB::Load_BattleOption();
    EXPECT_TRUE(User::bAutoSkill);
    EXPECT_EQ(User::byFast, 2);

    // A text that cannot be read must leave the options in memory as they were.
    Settings::Set("BattleOption", "garbage");
    DB::Load_BattleOption();
    EXPECT_EQ(User::byFast, 2);
}

TEST_F(DBTest, RecordsAreFieldsWithCommas) {
    auto stage = [](const char* code, bool bUnlock, int byLevel) {
        auto made = Shared<CStage>::Make();
        made->code = code;
        made->bUnlock = bUnlock;
        made->m_Data.byLevel = static_cast<std::uint8_t>(byLevel);
        made->m_Data.wCurProcCnt = 7;
        return made;
    };
    auto open = Shared<CArea>::Make(), locked = Shared<CArea>::Make();
    open->code = "Area0001";
    open->bUnlock = true;
    open->aStage = {stage("Stage1000", true, 3), stage("Stage1001", false, 0)};
    locked->code = "Area0002";
    User::aArea = {open, locked};
    User::data.nCurArea = 1;
    User::data.chName = "Brannoc";
    DB::Save_Area();
    DB::Save_QuadRuple(true);
    // The locked area is written with False, but the locked Stage1001 is left out. A stage gives
    // its code, its lock, its level 3 and its count 7.
    EXPECT_EQ(Settings::Text("Area"), "1,Area0001,True,1,Stage1000,True,3,7,1,Area0002,False");
    EXPECT_EQ(Settings::Text("QuadRuple"), "Brannoc,True");
}

TEST_F(DBTest, MarksAndFlags) {
    EXPECT_FALSE(DB::IsNew("71"));
    DB::Save_NewKey("71");
    // Marking twice and deleting twice must both be harmless.
    DB::Save_NewKey("71");
    EXPECT_TRUE(DB::IsNew("71"));
    DB::Delete_NewKey("71");
    DB::Delete_NewKey("71");
    EXPECT_FALSE(DB::IsNew("71"));

    EXPECT_FALSE(DB::Load_StatInfo());
    DB::Save_StatInfo(!DB::Load_StatInfo());
    EXPECT_TRUE(DB::Load_StatInfo());

    // The result tells whether an id was stored; the id itself goes to User::GameID.
    EXPECT_FALSE(DB::Load_GameId());
    User::GameID = "Brannoc";
    DB::Save_GameId();
    User::GameID.clear();
    EXPECT_TRUE(DB::Load_GameId());
    EXPECT_EQ(User::GameID, "Brannoc");
}
