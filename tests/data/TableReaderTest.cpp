/*
 * Checks how TableReader turns bytes into the fields of a struct, in the order that FIELDS gives.
 * One handmade row holds the different kinds of fields; it is read whole, then cut at each length,
 * and last come text lengths that don't fit the data.
 */
#include "data/TableReader.h"

namespace {

enum class eKind : int { Normal, Boss };

struct Pair {
    std::string_view Code;
    int nCnt = 0;
    FIELDS(Code, nCnt)
};

struct Sample {
    std::uint16_t wIdx = 0;
    eKind type = eKind::Normal;
    bool bPresent = false;
    float fFunc = 0;
    Array<std::string_view, 2> aSkill;
    Array<float, 2> aCoolTime{};
    Array<Pair, 1> aReward;
    std::string_view Desc;
    // StoredAs reads an int into the float, Pairs takes a skill and its time in turn, and Lines
    // turns a written \n into a line break.
    FIELDS(wIdx, type, bPresent, StoredAs<int>(fFunc), Pairs(aSkill, aCoolTime), aReward, Lines(Desc))
};

using namespace std::string_literals;

// Numbers have their low byte first, and texts their length in front. FE FF FF FF is therefore -2,
// and 00 00 00 3F is 0.5. The s suffix keeps the zero bytes, at which a plain literal would end.
const std::string row = "\xFF\xFF\x01\0\0\0\x02\x07\0\0\0"s   // wIdx to fFunc
                        "\x02s0\0\0\0\x3F\x02s1\0\0\x80\x3F"s // skills with their times
                        "\x04gold\xFE\xFF\xFF\xFF"s           // reward
                        "\x09one\\ntwo\\"s;                   // text

}

TEST(TableReader, ReadsFieldsInTheirOrder) {
    std::string bytes = row + row;
    TableReader reader(bytes);
    Sample sample;
    reader.Read(sample);
    EXPECT_EQ(sample.wIdx, 65535);
    EXPECT_EQ(sample.type, eKind::Boss);
    EXPECT_TRUE(sample.bPresent);
    EXPECT_EQ(sample.fFunc, 7.0f);
    EXPECT_EQ(sample.aSkill[1], "s1");
    EXPECT_EQ(sample.aCoolTime[0], 0.5f);
    EXPECT_EQ(sample.aReward[0].nCnt, -2);
    EXPECT_EQ(sample.Desc, "one\ntwo\\");
    EXPECT_FALSE(reader.AtEnd());
    reader.Read(sample);
    EXPECT_TRUE(reader.AtEnd());
}

TEST(TableReader, CutRowNamesItsField) {
    for (std::size_t length = 0; length < row.size(); ++length) {
        std::string bytes = row.substr(0, length);
        TableReader reader(bytes);
        Sample sample;
        EXPECT_THROW(reader.Read(sample), BrokenTable) << length;
    }
    // The fields before fFunc take 2 + 4 + 1 = 7 bytes, so 9 leave it two of its four.
    std::string bytes = row.substr(0, 9);
    Sample sample;
    try {
        TableReader(bytes).Read(sample);
    } catch (const BrokenTable& fault) { EXPECT_STREQ(fault.what(), "fFunc ends too early"); }
}

TEST(TableReader, LongTextsAndHostileLengths) {
    // A length has seven bits in each byte, lowest first, and the high bit says that more follow:
    // C8 01 is 72 + 128 = 200.
    std::string text(200, 'x'), bytes = "\xC8\x01" + text + "\x01\0\0\0"s;
    Pair pair;
    TableReader(bytes).Read(pair);
    EXPECT_EQ(pair.Code, text);
    // The first length is far beyond the data, the second doesn't fit 32 bits, and the third
    // announces a byte that doesn't come.
    for (std::string hostile : {"\xFF\xFF\xFF\xFF\x0F"s, "\xFF\xFF\xFF\xFF\xFF\x01"s, "\x85"s}) {
        EXPECT_THROW(TableReader(hostile).Read(pair), BrokenTable);
    }
}
