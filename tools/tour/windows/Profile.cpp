/*
 * Opens the player's own profile, those of a friend and a guild member, and the VIP and mileage
 * windows, mostly by pressing the commands of their buttons. Another player's profile does not
 * open at once, so AwaitProfile holds back further steps until UIMgr reports it as the current
 * window.
 */
#include "data/tables/VipTbl.h"
#include "guild/CpUI_Guild_Info_Item.h"
#include "guild/CpUI_Guild_Manager.h"
#include "lobby/UserProfile.h"
#include "player/User.h"
#include "social/CpUI_Friend.h"
#include "store/CpUI_Store.h"
#include "tour/windows/GuildHall.h"

namespace {

void AwaitProfile() {
    Await([] { return UIMgr::CurUIState() == eUI::UserProfile; });
}

void VisitFriend() {
    Press(eCmd::FR_OpenFriend);
    // The friend window has to be open by now, because its list is read here to turn the first row
    // into the index the command takes.
    Press(eCmd::FR_VisitFriend, CpUI_Friend::m_This->m_CpUIList->GetListIdx(0));
    AwaitProfile();
}

// From the store's draws
void OpenThankYouBoxes() {
    UIMgr::Show(eUI::Store, eStore::GHero);
    Press(eCmd::ML_OpenInfo);
}

// As if the player had come further.
template <int Grade> void OpenVip() {
    // Grade and experience are set together so that they agree: OpenVip<4> takes the table's
    // figure for grade 4 and adds 34.5. Both stay changed afterwards.
    User::data.nVipGrade = Grade;
    User::data.fVipExp = static_cast<float>(VipTbl::GetData(Grade)->nVipExp) + 34.5f;
    Press(eCmd::VIP_Info_Open);
}

}

static const Windows profile{
    {"profile-own", [] { Press(eCmd::OpenStrongHold); }},
    {"profile-hero",
     [] {
         Press(eCmd::OpenStrongHold);
         Press(eCmd::UP_ClickUnitIcon, 2);
     }},
    {"profile-face",
     [] {
         Press(eCmd::OpenStrongHold);
         Press(eCmd::UP_ClickLeaderUnitButton);
     }},
    {"profile-comment",
     [] {
         Press(eCmd::OpenStrongHold);
         Press(eCmd::UP_EditComment);
     }},
    {"profile-friend", VisitFriend},
    {"profile-friend-worn",
     [] {
         // VisitFriend returns only once the profile is up, so the slot pressed next is there.
         VisitFriend();
         Press(eCmd::TU_ClickEquipSlot, 0);
     }},
    {"profile-guild-master",
     [] {
         EnterGuildHall(eCmd::GD_MGR_Open);
         const CpUI_Guild_Manager& members = *CpUI_Guild_Manager::m_This;
         int nRow = members.m_CpUIListManager->GetListIdx(2); // of those below him
         members.m_CpUIListManager->Owner()
             .Child(nRow)
             ->Get<CpUI_Guild_Info_Item>()
             ->SendRequestShowUserInfo();
         AwaitProfile();
     }},
    {"profile-vip", OpenVip<4>},
    {"profile-vip-next",
     [] {
         OpenVip<4>();
         Press(eCmd::VIP_Info_Next, 1);
     }},
    {"profile-vip-last", OpenVip<13>},
    {"profile-vip-benefits",
     [] {
         OpenVip<9>();
         Press(eCmd::VIP_Buff_Open);
     }},
    {"profile-mileage", OpenThankYouBoxes},
    {"profile-mileage-box",
     [] {
         OpenThankYouBoxes();
         Press(eCmd::ML_OpenGiftInfo, 2);
     }},
};
