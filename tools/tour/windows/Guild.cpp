/*
 * Fills a table of named tour entries, each of which brings the guild windows into one state. The
 * helpers start a request and then wait for its effect, because the answer comes later than the
 * call. One entry sends nothing for its last step: it builds the answer itself and hands it to the
 * receiving function.
 */
#include "guild/CpUI_Guild.h"
#include "guild/CpUI_Select_Option.h"
#include "net/protocol/NetResult.h"
#include "player/User.h"
#include "tour/Windows.h"

namespace {

void OpenOffers() {
    Guild::AskForOffers();
    Await(CpUI_Guild::IsShow);
}

void LookAtGuild(std::string_view name) {
    // Emptied first, or a number left by an earlier search would end the wait at once.
    Guild::m_FindGuild = {};
    Guild::SendGuildInfoFind(name);
    Await([] { return Guild::m_FindGuild.nSeq != 0; });
}

}

static const Windows guild{
    {"guild-find",
     [] {
         User::m_GuildInfo.m_szAskGuildName = "Saltwind";
         OpenOffers();
     }},
    {"guild-found", [] { UIMgr::Show(eUI::Guild, Guild::eUIGuild::Create); }},
    {"guild-grades", [] { CpUI_Select_Option::Show([](int) {}); }},
    {"guild-info",
     [] {
         OpenOffers();
         LookAtGuild("Tidecallers");
     }},
    {"guild-joined",
     [] {
         OpenOffers();
         GUILD_INFO_RES_S_TO_C recv{{I32(NET_RESULT::RES_GUILD_JOIN_INFO_SUCESS)}};
         recv.GuildData = Guild::m_Guild;
         for (const Shared<GUILD_MEMBER_DATA>& member : Guild::m_MemberList) {
             // nCnt is the next free place and the count in one: after three members, places 0 to
             // 2 are filled and nCnt is 3.
             recv.aGuildMemberData[recv.nCnt] = *member;
             recv.nCnt += 1;
         }
         Guild::RecvGuildInfo(recv);
     }},
    {"guild-war-info", [] { LookAtGuild("Tidecallers"); }},
};
