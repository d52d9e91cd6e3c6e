/*
 * Fills the two sides of the battle map from the Guild lists and the room's data. Show opens the
 * window and Update_UI hands both guilds to ShowSide, which writes the heading and restarts the
 * list; the list then calls back for its rows, and those callbacks look up member and flags again
 * by list index. The clock is the one part that is renewed on update, so the rest changes when the
 * lists are shown anew.
 */
#include "guild/CpUI_Guild_War_Info.h"

#include "core/Utility.h"
#include "data/KW.h"
#include "guild/CpUI_Guild_War_Preview.h"
#include "guild/GuildWar.h"
#include "ui/Figures.h"
#include "ui/Rows.h"
#include "ui/TimeLeft.h"
#include "world/RankingRows.h"

REGISTER(CpUI_Guild_War_Info_Slot)
REGISTER(CpUI_Guild_War_Info)

namespace {

// Both guilds go through here; FindFlag is what tells them apart, since flags are looked up by
// name in a different place for each guild.
void ShowSide(const CpUI_Guild_War_Info::CSide& side, const GUILD_DATA& guild, int nRanking,
              const Guild::Members& members, int (*FindFlag)(std::string_view strName)) {
    constexpr int FlagsOfEach = 3;
    int nFlag = 0;
    for (const Shared<GUILD_MEMBER_DATA>& member : members) nFlag += FindFlag(ToText(member->szName));
    Utility::SetTextWithFont(side.m_ulName, ToText(guild.szName), false);
    side.m_ulLv->SetText(AtLevel(guild.nLv));
    Utility::SetTextWithFont(side.m_ulRank,
                             fmt::format("{} {}", KW::Get("STR_MESSAGE_22"), ToPlace(nRanking)));
    // Flags left against three for each listed member: with 8 members of whom one has lost two
    // flags it reads "22/24".
    side.m_ulFlag->SetText(fmt::format("{}/{}", nFlag, FlagsOfEach * members.size()));
    side.m_CpUIList->ShowFromStart(static_cast<int>(members.size()));
}

}

void CpUI_Guild_War_Info_Slot::UpdateUI(const GUILD_MEMBER_DATA& member, int nFlag) {
    Utility::SetTextWithFont(m_ulName,
                             fmt::format("[a0a0a0]{}[-] {}", AtLevel(member.byLv), ToText(member.szName)));
    m_ulBattleCount->SetText(fmt::format("{}/{}", member.byWarCnt, Guild::AttacksOfEach));
    m_goFlag->SetActive(nFlag > 0);
    // Flags and defeat mark exclude each other, and a count of zero means defeated.
    m_usDefeat->SetActive(nFlag == 0);
    Guild::ShowFlags(m_usFlag, nFlag);
    const UNIT_DATA& leader = member.leaderUnitData;
    // For a hero without a row in the table the icon stays as it was.
    if (Row<CUnitData> hero = UnitTbl::GetData(leader.wIdx))
        m_CpUI_UnitIcon->UpdateUI(hero->IconCode, hero->grade, hero->attribute, leader.byLevel,
                                  leader.byUpgrade);
}

void CpUI_Guild_War_Info_Slot::UpdateButton(bool bInBattle, int nFlag) {
    // Gray stands for a member who is being fought or has no flags left, while the text changes
    // for a battle alone. This sets looks and doesn't block the command.
    m_usBtnVS->SetPicture(bInBattle || nFlag == 0 ? "ButtonGray" : "Button");
    Utility::SetTextWithFont(m_ulBtnVS, KW::Get(bInBattle ? "STR_BATTLEINFO_BATTLE" : "STR_GUILDWAR11"));
}

void CpUI_Guild_War_Info::Show(bool bShow) {
    if (bShow) {
        if (Open()) m_This->Update_UI();
    } else if (m_This) {
        // The preview goes first, as it belongs to an attack chosen on this map.
        CpUI_Guild_War_Preview::Show(false);
        Close();
    }
}

void CpUI_Guild_War_Info::OnCreated() {
    for (CSide* side : {&m_Ally, &m_Enemy}) {
        MakeRows<CpUI_Guild_War_Info_Slot>(&side->m_CpUIList->Owner(), "Guild_War_Info_Slot", side->m_aSlot);
        side->m_CpUIList->Init();
    }
    // Hidden once for good: UpdateUI doesn't touch the button, and UpdateButton is called for
    // enemy rows alone.
    for (const Ref<CpUI_Guild_War_Info_Slot>& row : m_Ally.m_aSlot) row->m_usBtnVS->SetActive(false);
    m_Ally.m_CpUIList->onUpdateList = [this](int nRow, int nData) { UpdateUI_Slot_Ally(nRow, nData); };
    m_Enemy.m_CpUIList->onUpdateList = [this](int nRow, int nData) { UpdateUI_Slot_Enemy(nRow, nData); };
}

void CpUI_Guild_War_Info::Update_UI() {
    using namespace Guild;
    ShowSide(m_Ally, m_Guild, m_MyGuildRankData.nRanking, m_MyWarMemberList, FindGuildUserFlag);
    ShowSide(m_Enemy, m_WarGuild, m_WarBattleRoom.nRank, m_WarMemberList, FindWarGuildUserFlag);
}

void CpUI_Guild_War_Info::UpdateUI_Slot_Ally(int nListIdx, int nDataIdx) {
    const Ref<CpUI_Guild_War_Info_Slot>& row = m_Ally.m_aSlot[nListIdx];
    // The list may ask for a row beyond the last member; there is no entry then and nothing to
    // fill.
    if (auto* member = EntryFor(row, Guild::m_MyWarMemberList, nDataIdx))
        row->UpdateUI(**member, Guild::FindGuildUserFlag(ToText((*member)->szName)));
}

void CpUI_Guild_War_Info::UpdateUI_Slot_Enemy(int nListIdx, int nDataIdx) {
    const Ref<CpUI_Guild_War_Info_Slot>& row = m_Enemy.m_aSlot[nListIdx];
    auto* member = EntryFor(row, Guild::m_WarMemberList, nDataIdx);
    if (!member) return;
    std::string strName = ToText((*member)->szName);
    int nFlag = Guild::FindWarGuildUserFlag(strName);
    row->UpdateUI(**member, nFlag);
    row->UpdateButton(Guild::IsInWarBattle(strName), nFlag);
}

// The row is turned into a name at the time of the call, so it follows the list's scrolling. A
// closed window gives an empty name, too.
std::string CpUI_Guild_War_Info::EnemyAt(int nListIdx) {
    auto* member = m_This ? EntryOf(m_This->m_Enemy.m_CpUIList, nListIdx, Guild::m_WarMemberList) : nullptr;
    return member ? ToText((*member)->szName) : "";
}

void CpUI_Guild_War_Info::OnUpdate() { m_ulTime->SetText(TimeOnClock(Guild::GetWarTime())); }
