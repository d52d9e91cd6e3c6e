/*
 * Finds the words for a gift: where it comes from and what is written on it. Both functions get a
 * row of the table through KindOf, which goes by the gift's type; the row holds the keys of the
 * texts and decides what is filled into the message.
 */
#include "data/KW.h"
#include "quests/CpUI_Mission.h"
#include "social/Gift.h"

namespace {

struct Kind {
    std::string_view strSource; // the sender when it is empty
    std::string_view strMessage;
    // What the message is about: a thing by its name, or a sender who gives so many of a thing.
    enum { Thing, Sender } about = Thing;
};
// Also stands in for types that the table doesn't reach.
constexpr Kind FromSomebody{"", "HT_PRESENT_8_15", Kind::Sender};

// By eGiftType
constexpr Kind kinds[] = {
    FromSomebody,
    {"STR_ATTENDANCE_19_1", "STR_ATTENDANCE_19_2"},
    FromSomebody,
    {"", "HT_PRESENT_8_16", Kind::Sender},
    FromSomebody,
    {"", "STR_FRIEND_31_3", Kind::Sender},
    {"STR_MESSAGE_11", "STR_FRIEND_31_3", Kind::Sender},
    {"STR_MESSAGE_12", "STR_FRIEND_31_3", Kind::Sender},
    {"STR_GRADE_GIFT_00", "STR_GRADE_GIFT_01"},
    {"STR_GRADE_GIFT_02", "STR_GRADE_GIFT_03"},
    {"STR_SEASON_GIFT_00", "STR_SEASON_GIFT_01"},
    {"STR_BA_RANKREWARD", "STR_MSG_BA_RANKREWARD"},
    {"STR_BA_RANKREWARD", "STR_MSG_BA_RANKREWARD"},
    {"STR_TYINGGOODS00", "STR_MSG_TYINGGOODS02"},
    {"STR_PACKAGE01", "STR_MSG_PACKAGE00"},
    FromSomebody,
    {"STR_ATTENDANCENEW00", "STR_MSG_ATTENDANCENEW05"},
    {"STR_ATTENDANCENEW01", "STR_MSG_ATTENDANCENEW06"},
    {"STR_SUBSCRIBE", "STR_MSG_PACKAGE05"},
    {"STR_CONNECT_REWARD_00", "STR_CONNECT_REWARD_05"},
    {"STR_MSG_QUESTREWARD", "STR_MSG_QUEST001"},
    {"STR_GUILDRAID_MSG04", ""},
    {"STR_HINTHEROARENA01", "HT_OPTION_9_48"},
    {"STR_TYINGGOODS00", "STR_MSG_TYINGGOODS06"},
    {"STR_NVIP09", "STR_NVIP10", Kind::Sender},
    {"STR_Mission030", "STR_Mission031"},
    {"STR_EVENT_ATTENDANCE06", "STR_EVENT_ATTENDANCE07"},
    {"STR_Area_Clear01", "STR_Area_Clear04"},
    {"STR_MILEAGE_19", "STR_MILEAGE_20"},
    FromSomebody,
};
// There is a row for CNT itself, too, hence the 1. Only the number of rows is checked and not
// their order: a new type needs its row at its own place, or all behind it get their neighbour's
// texts.
static_assert(std::size(kinds) == static_cast<int>(eGiftType::CNT) + 1);

const Kind& KindOf(const CGift& gift) {
    // Missions are quests to the server.
    bool bMission = gift.giftType == eGiftType::Quest && CpUI_Mission::IsShow();
    auto nType = static_cast<std::size_t>(bMission ? eGiftType::Mission : gift.giftType);
    // As the type was made unsigned, a negative one would be huge, and this one comparison catches
    // both ends.
    return nType < std::size(kinds) ? kinds[nType] : FromSomebody;
}

}

std::string Gift::SourceOf(const CGift& gift) {
    const Kind& kind = KindOf(gift);
    return kind.strSource.empty() ? gift.strSender : std::string(KW::Get(kind.strSource));
}

std::string Gift::MessageOf(const CGift& gift) {
    const Kind& kind = KindOf(gift);
    if (kind.strMessage.empty()) return {};
    ShownReward reward = RewardOf(gift);
    // A reward that the tables don't know leaves the name blank, and the message is still written.
    std::string_view strText = KW::Get(kind.strMessage), strName = reward ? reward.Name() : "";
    // The texts depend on this order: one about a sender gets him first, then the thing and then
    // the number, while one about a thing gets nothing but its name.
    std::string strMessage = kind.about == Kind::Thing
                                 ? Format(strText, strName)
                                 : Format(strText, gift.strSender, strName, ToText(gift.nCount, "n0"));
    // Gifts of this type bring a title of their own, which goes on a line above the message.
    return gift.giftType == eGiftType::GMTool ? gift.strTitle + "\n" + strMessage : strMessage;
}
