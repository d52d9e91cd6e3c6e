/*
 * Sends refusals to the game's handlers and checks that the player's data stays as it was. Begin
 * sets up the sample player and gives some of his things the serial that a body full of ones
 * names, so that a handler which ignores the result would find something to change. All takes a
 * picture of his data as bytes, and the test compares the pictures from before and after each
 * message. After a change it begins anew, so each message is judged from the same start.
 */
#include "guild/Guild.h"
#include "guild/GuildBoard.h"
#include "net/protocol/NetResult.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "player/model/CFriend.h"
#include "player/model/CGift.h"
#include "player/model/CItem.h"
#include "player/model/CNote.h"
#include "player/model/CQuest.h"
#include "support/Packets.h"
#include "support/SampleTest.h"
#include "ui/MsgBox.h"

namespace {

using enum NET_RESULT;

// Records of which every byte is 1. So every serial is this one, and whoever owns it is meant by any reply.
constexpr std::int64_t Everything = 0x0101010101010101;

const std::vector<std::uint8_t> ones(8000, 1);
template <class Record> Record OnesAs() {
    PACKET packet = PacketOf(MessageOf<Record>(), ones);
    return packet.As<Record>();
}

// Compares by bytes, so no field can be forgotten when a record grows. The assertion keeps out
// types such as std::string, whose own bytes needn't show their content.
template <class T> std::string BytesOf(const T& record) {
    static_assert(std::is_trivially_copyable_v<T>);
    return {reinterpret_cast<const char*>(&record), sizeof record};
}

// What the player knows of himself, by what it is called.
using Known = std::map<std::string, std::string>;

// Records of one kind are strung together in the order of their list. So a thing that is added,
// changed or moved among others gives a different string, and the key tells the reader which kind
// it was.
Known All() {
    // The type is named so that the bytes are those of USER_DATA, even if User::data is of a type
    // derived from it.
    Known known{{"balances and counts", BytesOf<USER_DATA>(User::data)},
                {"guild", BytesOf(Guild::m_Guild)},
                {"membership", BytesOf(User::m_GuildInfo)},
                {"arena", BytesOf(User::BattleArenaData)},
                {"raids", BytesOf(User::aRaid)},
                {"kingdom war", BytesOf(User::KingdomWar)},
                {"dungeon", BytesOf(User::EndlessDungeon)},
                {"tower", BytesOf(User::m_TrialTower)},
                {"attendance", BytesOf(User::m_Attendance)},
                {"hero stones", BytesOf(User::m_HeroStone)},
                {"store", BytesOf(User::m_RefeshStore)},
                {"subscriptions", BytesOf(User::m_aPeriodTime)}};
    for (const auto* places : {&User::Item, &User::Essence, &User::Piece, &User::Medal, &User::SoulStone})
        for (const Shared<CItem>& item : *places)
            if (item->IsValid()) known["items"] += BytesOf(item->m_Data);
    for (const Shared<CCard>& card : User::Card)
        if (card->IsValid()) known["cards"] += BytesOf(card->m_Data);
    for (const auto* heroes : {&User::m_aUnit, &User::m_aPet})
        for (const Shared<CUnitInfo>& hero : *heroes) {
            // Empty places are left out together with their equipment. For a hero who is there,
            // every equipment slot is taken, whether or not something valid is in it.
            if (!hero->IsValid()) continue;
            known["heroes"] += BytesOf(hero->data);
            for (const Own<CItem>& item : hero->equip) known["equipment"] += BytesOf(item->m_Data);
        }
    for (const Shared<CSoulScroll>& scroll : User::aSoulScroll) known["scrolls"] += BytesOf(scroll->m_Data);
    for (const auto& quests : User::QuestInfo)
        for (const Shared<CQuest>& quest : quests) known["quests"] += BytesOf(quest->m_Data);
    for (const Shared<CGift>& gift : User::GiftList) known["gifts"] += BytesOf(gift->Serial);
    for (const Shared<CNote>& note : User::NoteList) known["notes"] += note->strMessage;
    for (const auto* friends : {&User::FriendList, &User::FriendInviteList, &User::FriendAcceptList})
        for (const Shared<CFriend>& who : *friends) known["friends"] += BytesOf(who->data);
    for (const Guild::Members* members : {&Guild::m_MemberList, &Guild::m_AskList})
        for (const Shared<GUILD_MEMBER_DATA>& member : *members) known["members"] += BytesOf(*member);
    return known;
}

// The first of each kind.
void Own(auto& things) {
    // Marks the first valid thing and leaves the others their own serials, so that a reply means
    // exactly one of each list. If none is valid, nothing is marked.
    for (const auto& thing : things) {
        if (!thing->IsValid()) continue;
        // Some types keep their record in data and others in m_Data. The choice is made while
        // compiling, since the other branch wouldn't compile for them.
        if constexpr (requires { thing->data.Serial; })
            thing->data.Serial = Everything;
        else
            thing->m_Data.Serial = Everything;
        return;
    }
}
// Can be called again at any time to undo what a handler has changed. The sample player needs at
// least one gift and one friend, as the first of each is marked without asking.
void Begin() {
    EnterAsSamplePlayer();
    for (auto* heroes : {&User::m_aUnit, &User::m_aPet}) Own(*heroes);
    for (auto* places : {&User::Item, &User::Essence, &User::Piece, &User::Medal, &User::SoulStone})
        Own(*places);
    Own(User::Card);
    User::GiftList[0]->Serial = Everything;
    // Friends are known by name instead of a serial, so this one gets the name that a reply full
    // of ones carries.
    User::FriendList[0]->data.szFriendName = OnesAs<DELETE_FRIEND_RES_S_TO_C>().szFriendName;
}

// What the servers tell by themselves, or are only asked for: its results say nothing, if it has one.
constexpr std::string_view news[] = {"ADD_UNIT",         "ADD_ITEM",
                                     "ADD_CARD",         "ADD_ESSENCE",
                                     "ADD_PIECE",        "ADD_MEDAL",
                                     "ADD_SOUL_STONE",   "AP_UPDATE",
                                     "SP_UPDATE",        "GP_UPDATE",
                                     "USER_DATA_UPDATE", "USER_HERO_SUMMON_UPDATE",
                                     "QUEST_UPDATE",     "QUESTINFO",
                                     "ATTENDANCE_INFO",  "BATTLE_ARENA_INFO",
                                     "RAID_INFO",        "TRIAL_TOWER_INFO",
                                     "KINGDOM_WAR_INFO", "ENDLESS_DUNGEON_INFO",
                                     "HERO_STONE_INFO",  "REFRESH_STORE_INFO",
                                     "PERIODGOODSINFO",  "GUILD_DATA_INFO",
                                     "SOULSCROLL",       "BUY_UNIT"};

bool IsRefusable(const std::string& strName) {
    // The last three end a session.
    constexpr std::string_view others[] = {"QUEST_UPDATE_CHAPTER_S_TO_C", "CLOSE_SOCKET_NOTICE_S_TO_C",
                                           "SERVER_INFO_NOTICE_S_TO_C", "USER_ACCOUNT_CHANGE_RES_S_TO_C"};
    // Names are compared whole: ADD_ITEM in the list stands for ADD_ITEM_RES_S_TO_C alone, and a
    // longer name that begins the same way is still tested.
    return strName.ends_with("S_TO_C") && std::ranges::find(others, strName) == std::end(others) &&
           std::ranges::none_of(news,
                                [&](auto name) { return strName == fmt::format("{}_RES_S_TO_C", name); });
}

// Results that change something all the same: the gift is over, and what the heroes leave lies in the gift
// box.
constexpr std::pair<std::string_view, NET_RESULT> named[] = {
    {"RECEIVE_GIFT_RES_S_TO_C", RES_GIFT_TIME_OVER},
    {"EXTRACT_UNIT_RES_S_TO_C", RES_ITEM_INVEN_NEED_EMPTY_SLOT}};

}

// Results with which servers refuse what costs or changes something. A reply with one of them changes
// nothing.
TEST_F(SampleTest, WhatIsRefusedChangesNothing) {
    constexpr NET_RESULT refusals[] = {RES_FAILED,
                                       RES_UNIT_INVEN_NEED_EMPTY_SLOT,
                                       RES_ITEM_INVEN_NEED_EMPTY_SLOT,
                                       RES_CARD_INVEN_NEED_EMPTY_SLOT,
                                       RES_QUEST_REPEAT_MAX_OVER,
                                       RES_ALREADY_HAS_ROOM,
                                       RES_GIFT_TIME_OVER,
                                       RES_NEED_MORE_SP,
                                       RES_DONT_HAVE_LICENSE_RAID,
                                       RES_WRONG_RAID_COUNT,
                                       RES_BREAK};
    std::set<std::string> wrong;
    Begin();
    Known before = All();
    // Goes through all types and every id that fits in a byte. Numbers whose name doesn't mark
    // them as a message from the server are passed over.
    for (int type = 0; type < static_cast<int>(MSGT::TYPE_NUM); ++type)
        for (int id = 0; id < 256; ++id) {
            Message message(static_cast<MSGT>(type), static_cast<std::uint8_t>(id));
            std::string strName = NameOf(message);
            if (!IsRefusable(strName)) continue;
            for (NET_RESULT refusal : refusals) {
                // Only this pair of message and result is left out. The same message is still
                // tested with the other refusals.
                if (std::ranges::find(named, std::pair(std::string_view(strName), refusal)) !=
                    std::end(named))
                    continue;
                // A fresh copy each time, with the result written over its first bytes. Everything
                // behind it stays 1 and so points to the things that Begin has marked.
                std::vector<std::uint8_t> body = ones;
                I32 result(refusal);
                std::memcpy(body.data(), &result, sizeof result);
                Net::Handle(message.Line(), PacketOf(message, body));
            }
            // Compared once after all refusals, as a picture of everything is costly to take. A
            // failure therefore names the message and the kind of data, but not the result.
            Known after = All();
            if (after == before) continue;
            // A kind that wasn't there before is read as an empty string, so its appearance counts
            // as a change too.
            for (const auto& [strWhat, strBytes] : after)
                if (strBytes != before[strWhat]) wrong.insert(fmt::format("{}: {}", strName, strWhat));
            // Or else the damage done by this message would be there for the next, which might
            // then find nothing left to change.
            Begin();
            before = All();
        }
    EXPECT_TRUE(wrong.empty()) << fmt::format("{}", fmt::join(wrong, "\n"));
}
