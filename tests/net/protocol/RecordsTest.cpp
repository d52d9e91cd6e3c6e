/*
 * Pins the byte layout of network records and the behaviour of the small types they are built
 * from. Bytes and FromBytes copy a record to and from a raw string, so that expectations can be
 * written as the bytes that travel. Further tests cut records short to see which counts survive,
 * and the last one checks the type, id and line of messages.
 */
#include "net/protocol/BattleAction.h"
#include "net/protocol/Chat.h"
#include "net/protocol/Gift.h"
#include "net/protocol/Guild.h"
#include "net/protocol/Item.h"
#include "net/protocol/Messages.h"
#include "net/protocol/NetResult.h"
#include "net/protocol/Note.h"
#include "support/Packets.h"

using namespace std::string_literals;

namespace {

template <class Record> std::string Bytes(const Record& record) {
    return {reinterpret_cast<const char*>(&record), sizeof(record)};
}

template <class Record> Record FromBytes(const std::string& bytes) {
    Record record;
    EXPECT_EQ(bytes.size(), sizeof(record));
    std::memcpy(&record, bytes.data(), sizeof(record));
    return record;
}

}

TEST(Records, AreTheirBytes) {
    ACT_BUFF_ADD_RES_S_TO_C buff;
    buff.byActorIdx = 2;
    buff.byTargetIdx = 3;
    buff.wSkillIdx = 0x1234;
    buff.fTime = 1.5f;
    // Numbers are little-endian: 0x1234 becomes 34 12, and 1.5f, which is 0x3FC00000, becomes 00
    // 00 C0 3F. The four FF bytes and the zero before the float are defaults the test doesn't set.
    // The s suffix keeps zeros that would end a plain C string.
    EXPECT_EQ(Bytes(buff), "\xFF\xFF\xFF\xFF\x02\x03\x34\x12\0\0\0\xC0\x3F"s);

    BROADCASTING_MSG_S_TO_C news;
    news.byType = MSG_BROADCASTING_TYPE::UNIT;
    news.szSendId = "A가";
    news.wIdx = 300;
    // Text travels as UTF-16: A is 41 00, and 가, U+AC00, is 00 AC. 300 is 0x012C, hence 2C 01.
    EXPECT_EQ(Bytes(news), "\x01\0A\0\0\xAC"s + std::string(24, '\0') + "\x2C\x01"s);
    EXPECT_EQ(Bytes(FromBytes<BROADCASTING_MSG_S_TO_C>(Bytes(news))), Bytes(news));
}

TEST(Records, LongTextsAreCut) {
    // Text<14> keeps 13 units before its closing 0. The emoji takes two units, so it just fits
    // behind 11 digits, and the 5 is dropped.
    const std::pair<std::string, std::string> cases[] = {
        {"", ""},
        {"1234567890123", "1234567890123"},
        {"12345678901234", "1234567890123"},
        {"가나다라마바사아자차카타파하", "가나다라마바사아자차카타파"},
        {"12345678901😀5", "12345678901😀"},
    };
    for (const auto& [written, read] : cases) {
        Text<14> text("something longer before");
        text = written;
        EXPECT_EQ(std::string(text), read);
        EXPECT_EQ(text.Empty(), written.empty());
        EXPECT_TRUE(text == read && text == Text<14>(read));
    }
    // A server may leave no room for the closing 0.
    EXPECT_TRUE(FromBytes<Text<3>>("a\0b\0c\0"s) == "abc");
    EXPECT_TRUE(FromBytes<Text<3>>("a\0\0\0c\0"s) == "a");
}

TEST(Records, CountsNeverLeadPastTheirArray) {
    GUILD_RECOMMEND_RES_S_TO_C res;
    for (auto [count, valid] : {std::pair(-1, 0), {0, 0}, {3, 3}, {10, 10}, {11, 10}, {0x7FFFFFFF, 10}}) {
        res.nCnt = count;
        EXPECT_EQ(Valid(res.aGuildData, res.nCnt).size(), valid) << count;
    }
}

TEST(Records, EntriesThatDidNotComeDoNotCount) {
    GIFTINFO_RES_S_TO_C gifts;
    gifts.wCount = 3;
    // Head is the size of everything but the gifts. An entry counts only when its last byte has
    // come: Head + Gift - 1 leaves none of the 3, one byte more leaves 1.
    constexpr std::size_t Head = sizeof gifts - sizeof gifts.aGift, Gift = sizeof(GIFT_DATA);
    for (auto [size, count] :
         {std::pair(Head - 1, 0), {Head + Gift - 1, 0}, {Head + Gift, 1}, {sizeof gifts, 3}}) {
        EXPECT_EQ(Shortened(gifts, size).As<GIFTINFO_RES_S_TO_C>().wCount, count) << size;
    }

    DISMANTLE_ITEM_RES_S_TO_C parts;
    parts.wRemoveCnt = parts.wRewardCnt = 10;
    // The missing byte belongs to the last reward, so only that count drops.
    parts = Shortened(parts, sizeof parts - 1).As<DISMANTLE_ITEM_RES_S_TO_C>();
    EXPECT_EQ(parts.wRemoveCnt, 10);
    EXPECT_EQ(parts.wRewardCnt, 9);
}

TEST(Records, NumbersReadLikePlainOnes) {
    DMG_INFO hit;
    hit.nDmg = 10;
    hit.nDmg += 2.6f;
    hit.nDmg -= hit.byHitCntMax;
    EXPECT_EQ(hit.nDmg, 11);
    EXPECT_EQ(hit.nDmg * 0.5f, 5.5f);
    EXPECT_EQ(hit.bCri ? hit.nDmg : 7, 7);
    EXPECT_EQ(hit.byDmgType, eDmgType::CNT);
    EXPECT_EQ(static_cast<eDmgKind>(hit.byDmgKind), eDmgKind::CNT);
    EXPECT_EQ(Format("{0:n0}", hit.nDmg) + fmt::format("{}", hit.nDmg), "1111");
    Map<int, int> damage{{11, 5}};
    EXPECT_TRUE(damage.Find(hit.nDmg));

    Reply reply;
    reply.nResult = NET_RESULT::RES_COUPON_EXPIRED;
    EXPECT_EQ(reply.nResult, 1802);
}

TEST(Records, GuildSendsNothingOfItsMembersButNames) {
    GUILD_WAR_MATCHING_REQ_C_TO_S req;
    req.aGuildMemberData[1].szName = "B";
    std::string members(35 * 247, '\0');
    // Entries of 247 bytes follow a head of 77, so the name in entry 1 starts at 247. A default
    // other than 0 in any entry would show up here.
    members[247] = 'B';
    EXPECT_EQ(Bytes(req).substr(77), members);
}

TEST(Messages, KnowTheirRecordAndLine) {
    // The line doesn't follow from the type alone: BATTLE uses LINE::BATTLE for id 1 but
    // LINE::GAME for id 51.
    struct {
        Message message;
        MSGT type;
        int id;
        LINE line;
    } cases[] = {
        {MessageOf<GUILD_CREATE_REQ_C_TO_S>(), MSGT::GUILD, 0, LINE::GAME},
        {MessageOf<MSG_REQ_C_TO_S>(), MSGT::CHATTING, 6, LINE::CHAT},
        {MessageOf<MSG_GUILD_REQ_C_TO_S>(), MSGT::GUILD, 7, LINE::GAME},
        {MessageOf<ACT_MOVE_REQ_C_TO_S>(), MSGT::BATTLE, 1, LINE::BATTLE},
        {MessageOf<ACT_DMG_CHECK_REQ_C_TO_S>(), MSGT::BATTLE, 51, LINE::GAME},
        {MSGT_GUILD::_GUILD_WAR_MYGUILD_DATA_REQ_C_TO_S, MSGT::GUILD, 51, LINE::GAME},
        {MSGT_RAID::_INDUN_UPDATE_COUNT_REQ_C_TO_S, MSGT::RAID, 21, LINE::GAME},
        {MSGT_RAID::_INDUN_ENTER_WAIT_REQ_C_TO_S, MSGT::RAID, 7, LINE::BATTLE},
    };
    for (const auto& [message, type, id, line] : cases) {
        EXPECT_EQ(message.type, type) << id;
        EXPECT_EQ(message.id, id);
        EXPECT_EQ(message.Line(), line) << id;
    }
}
