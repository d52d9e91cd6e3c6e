#include "player/User.h"
#include "social/CpUI_GiftNoteBox.h"
#include "social/GiftMsgBox.h"
#include "tour/Windows.h"

namespace {

enum { Gifts, Notes };
template <int Tab> void Open() { Press(eCmd::GN_Open, Tab); }

// The page keeps what it shows.
template <int Tab> void OpenWithout(auto& list) {
    auto there = std::exchange(list, {});
    Open<Tab>();
    list = there;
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
    GiftMsgBox::Show(true, 0);
}

const Windows mail{
    {"mail-gifts", Open<Gifts>},
    {"mail-gifts-none", [] { OpenWithout<Gifts>(User::GiftList); }},
    {"mail-gifts-taken", ShowTaken},
    {"mail-notes", Open<Notes>},
    {"mail-notes-none", [] { OpenWithout<Notes>(User::NoteList); }},
    {"mail-notes-answer",
     [] {
         Open<Notes>();
         Press(eCmd::NO_ReplyNote, CpUI_GiftNoteBox::m_This->m_ulNoteList->GetListIdx(0));
     }},
};

}
