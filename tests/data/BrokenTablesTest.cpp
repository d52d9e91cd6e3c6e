/*
 * Loads tables that are cut, doubled, missing or random, and checks that the loaders keep what is
 * sound and survive the rest. Each test that provokes an error names it with ExpectError before
 * loading. Look-ups afterwards show which rows were kept.
 */
#include "data/tables/ExpTbl.h"
#include "data/tables/GachaTbl.h"
#include "support/GameTest.h"
#include "support/Tables.h"

#include "data/Tables.h"

#include <random>

using BrokenTablesTest = GameTest;

TEST_F(BrokenTablesTest, RowsBeforeTheFaultStay) {
    ExpectError("_bin_UserExpData: row 2: nAp ends too early");
    // Row 1 takes 24 bytes. The other 18 run out inside nAp of row 2, so that row is dropped as a
    // whole while row 1 can still be found.
    LoadTableBytes("UserExpData", std::string(24 + 18, '\1'));
    EXPECT_TRUE(UserExpTbl::GetData(1));
    EXPECT_FALSE(UserExpTbl::GetData(2));
}

TEST_F(BrokenTablesTest, TheFirstOfEqualKeysStays) {
    ExpectError("CRandBoxData: Box stands twice");
    LoadTable("RandBoxData", "nIdx\tCode\n1\tBox\n2\tBox\n3\tOther\n");
    // The second Box, with nIdx 2, is reported and left out, and reading goes on to Other.
    EXPECT_EQ(RandBoxTbl::GetData("Box")->nIdx, 1);
    EXPECT_EQ(RandBoxTbl::GetData("Other")->nIdx, 3);
}

TEST_F(BrokenTablesTest, ATableWithoutAssetIsEmpty) {
    for (const TableInfo& table : DataTblMgr::AllTables()) table.Load();
    EXPECT_FALSE(UserExpTbl::GetData(1));
}

// Each table gets garbage, and sound rows that are cut, changed or another table's.
TEST_F(BrokenTablesTest, NothingInAFileCanHarmTheGame) {
    ExpectError("_bin_");
    ExpectError("stands twice");
    // The fixed seed gives the same bytes in each run, so a failure can be repeated.
    std::mt19937 random(7);
    auto tables = DataTblMgr::AllTables();
    std::string other;
    for (int round = 0; round < 20; ++round) {
        for (const TableInfo& table : tables) {
            TableWriter rows;
            // Three fresh rows written with the table's own layout make a sound file, which the
            // steps below then spoil.
            for (int i = 0; i < 3; ++i) table.layout().Write(rows, table.newRow().get());
            std::string bytes = rows.Bytes();
            // From the second round on, this loads the cut rows of the table handled just before;
            // for the first table, those of the last one.
            LoadTableBytes(table.name, round ? other : "");
            // The remainder is below the size, so at least one byte is always cut off.
            other = bytes.substr(0, random() % bytes.size());
            LoadTableBytes(table.name, other);
            for (int i = 0; i < 5; ++i) bytes[random() % bytes.size()] = static_cast<char>(random());
            LoadTableBytes(table.name, bytes);
            // The product is formed after the remainder: round 0 gives zeros alone, round 1 gives
            // 0 or 40, and in late rounds values above 255 wrap, such as 280 to 24. There is no
            // EXPECT here; the test passes when all loads return.
            std::generate(bytes.begin(), bytes.end(),
                          [&] { return static_cast<char>(random() % (round + 1) * 40); });
            LoadTableBytes(table.name, bytes);
        }
    }
}
