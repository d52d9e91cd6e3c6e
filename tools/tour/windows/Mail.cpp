/*
 * Fills a table of entries for the mailbox with its gifts and notes. The lists in User are emptied
 * or given new times before the window opens, since it is then that they are shown.
 */
#include "player/User.h"
#include "social/CpUI_GiftNoteBox.h"
#include "social/GiftMsgBox.h"
#include "tour/Windows.h"

namespace {

enum { Gifts, Notes };
template <int Tab> void Open() {
    Press(eCmd::GN_Open);
    // Opening leads to the gifts, so only the notes need a second press, with their number.
    if (Tab != Gifts) Press(eCmd::GN_Open, Tab);
}

// The page keeps what it shows.
template <int Tab> void OpenWithout(auto& list) {
    auto there = std::exchange(list, {});
    Open<Tab>();
    list = there;
}

// The first one is over before the picture is taken.
void ShowHurry() {
    constexpr std::int64_t Minute = 60;
    std::int64_t tLeft[] = {0, 3 * Minute, 20 * Minute, 150 * Minute};
    // Stops at the shorter of the two, so a player with two gifts gets just the first two times.
    for (std::size_t i = 0; i < std::min(std::size(tLeft), User::GiftList.size()); ++i) {
        // A fresh copy takes the place in the list, so whoever else shares the old gift keeps its
        // time.
        auto& gift = User::GiftList[i] = Shared<CGift>::Make(*User::GiftList[i]);
        // The lifetime counts from the gift's date: dated 1,000, with the time now 5,000 and 180
        // seconds to be left, it becomes 4,180.
        gift->tTimeLift = User::ServerTime() - gift->date + tLeft[i];
    }
    Open<Gifts>();
}

// One of each kind of reward, and more of the first ones.
void ShowTaken() {
    using enum eRewardType;
    Open<Gifts>();
    for (eRewardType type : {Gem, Gold, Unit, Item, Card, HeroCoin, GCoin, Gold}) {
        CGift gift;
        gift.rewardtype = type;
        gift.nCount = 12'500;
        GiftMsgBox::Set_GiftMsg(gift);
    }
    GiftMsgBox::Show(true);
}

const Windows mail{
    {"mail-gifts", Open<Gifts>},
    {"mail-gifts-none", [] { OpenWithout<Gifts>(User::GiftList); }},
    {"mail-gifts-taken", ShowTaken},
    {"mail-gifts-urgent", ShowHurry, 1.5f},
    {"mail-notes", Open<Notes>},
    {"mail-notes-none", [] { OpenWithout<Notes>(User::NoteList); }},
    {"mail-notes-answer",
     [] {
         Open<Notes>();
         Press(eCmd::NO_ReplyNote, CpUI_GiftNoteBox::m_This->m_ulNoteList->GetListIdx(0));
     }},
};

}
