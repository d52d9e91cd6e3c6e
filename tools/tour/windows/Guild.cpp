#include "guild/CpUI_Guild.h"
#include "guild/CpUI_Select_Option.h"
#include "player/User.h"
#include "tour/Windows.h"

namespace {

void OpenOffers() {
    Guild::AskForOffers();
    Await(CpUI_Guild::IsShow);
}

void LookAtGuild(std::string_view name) {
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
    {"guild-war-info", [] { LookAtGuild("Tidecallers"); }},
};
