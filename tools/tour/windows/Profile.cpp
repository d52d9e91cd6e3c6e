#include "data/tables/VipTbl.h"
#include "guild/Guild.h"
#include "lobby/UserProfile.h"
#include "net/Net.h"
#include "net/protocol/Guild.h"
#include "player/User.h"
#include "tour/Playing.h"
#include "tour/Windows.h"
#include "ui/UIMgr.h"

namespace {

void Visit(std::string_view strName) {
    VISIT_USER_REQ_C_TO_S req;
    req.szUserName = strName;
    Net::Send(req);
    Playing::AdvanceUntil([] { return UIMgr::CurUIState() == eUI::UserProfile; });
}

// As if the player had come further.
template <int Grade> void OpenVip() {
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
    {"profile-friend", [] { Visit("Anselm"); }},
    {"profile-friend-worn",
     [] {
         Visit("Anselm");
         Press(eCmd::TU_ClickEquipSlot, 0);
     }},
    {"profile-guild-master",
     [] {
         for (std::string_view strName : {std::string_view(User::GameID), std::string_view("Anselm")}) {
             Guild::m_MemberList.push_back(Shared<GUILD_MEMBER_DATA>::Make());
             Guild::m_MemberList.back()->szName = strName; // of the highest grade
         }
         Visit("Anselm");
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
    {"profile-mileage", [] { Press(eCmd::ML_OpenInfo); }},
    {"profile-mileage-box",
     [] {
         Press(eCmd::ML_OpenInfo);
         Press(eCmd::ML_OpenGiftInfo, 2);
     }},
};
