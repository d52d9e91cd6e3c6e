/*
 * Draws the window for players without a guild, which has four faces: finding, founding, a closer
 * look at a guild, and the same look at a war opponent. UpdateUI switches between them and draws
 * from the lists and the found guild that the Guild namespace holds. The lists call back to fill
 * their rows, so the callbacks set in OnCreated have to be there before a list is shown.
 */
#include "guild/CpUI_Guild.h"

#include "core/Utility.h"
#include "data/KW.h"
#include "net/Ask.h"
#include "player/User.h"
#include "ui/Figures.h"
#include "ui/Rows.h"
#include "ui/Tabs.h"

REGISTER(CpUI_Guild)
REGISTER(CpUI_Guild_Item)

using Guild::eUIGuild;

static void SetName(const Ref<Label>& label, std::string_view strName) {
    Utility::SetTextWithFont(label, strName, false);
}
// Without the first test, a guild with no name would equal an empty m_szAskGuildName and count as
// asked.
static bool HasAsked(const GUILD_DATA& guild) {
    return !guild.szName.Empty() && guild.szName == User::m_GuildInfo.m_szAskGuildName;
}

void CpUI_Guild_Item::UpdateUI(const GUILD_DATA& guild) {
    m_ulLv->SetText(AtLevel(guild.nLv));
    SetName(m_ulGuildName, ToText(guild.szName));
    SetName(m_ulOwner, ToText(guild.szMaster));
    m_ulPeople->SetText(Guild::MemberCount(guild));
    m_goFree->SetActive(guild.byType == static_cast<int>(eGuildState::eGDS_Auto));
    m_goBtnAsk->SetActive(!HasAsked(guild));
    m_goBtnCancle->SetActive(HasAsked(guild));
}

void CpUI_Guild::OnCreated() {
    MakeRows<CpUI_Guild_Item>(&m_CpUIListFind->Owner(), "Guild_Item", m_aGuildItem);
    // nListIdx is one of the eight row objects, nDataIdx the place in the whole list. When
    // EntryFor finds no entry, the row isn't filled.
    m_CpUIListFind->onUpdateList = [this](int nListIdx, int nDataIdx) {
        if (auto* guild = EntryFor(m_aGuildItem[nListIdx], Guild::m_RecommendList, nDataIdx))
            m_aGuildItem[nListIdx]->UpdateUI(*guild);
    };

    MakeRows<CpUI_Guild_Info_Item>(&m_CpUIListInfo->Owner(), "Guild_Info_Item", m_aGuildInfoItem);
    m_CpUIListInfo->onUpdateList = [this](int nListIdx, int nDataIdx) {
        // The entries are pointers themselves, hence the two stars.
        if (auto* member = EntryFor(m_aGuildInfoItem[nListIdx], Guild::m_FindMemberList, nDataIdx))
            m_aGuildInfoItem[nListIdx]->UpdateUI(**member);
    };

    m_InputFindGuild->SetPlaceholder(KW::Get("HT_FRIEND_7_13"));
    m_InputGuildName->SetPlaceholder(KW::Get("STR_MSG_GUILD01"));
    m_InputGuildInfo->SetPlaceholder(KW::Get("STR_MSG_GUILD02"));
    m_ulCreateTitle3->SetText(
        fmt::format("{}\n\n{}", KW::Get("STR_MSG_GUILD03"),
                    Format(KW::Get("STR_MSG_GUILD04"), Guild::FoundingLevel, Guild::FoundingPrice)));
}

void CpUI_Guild::Show(bool bShow, eUIGuild state) {
    if (!bShow) return Hide();
    // Has to be read before Open, which makes the window visible.
    bool bNew = !IsShow();
    if (!Open()) return;
    if (bNew) {
        // A window closed on FindInfo would otherwise still remember it, and reopening on Find
        // would refresh the list at its old position instead of starting at the top.
        m_This->m_eShown = eUIGuild::Find;
        for (const Ref<InputField>& input :
             {m_This->m_InputFindGuild, m_This->m_InputGuildName, m_This->m_InputGuildInfo})
            input->SetText("");
    }
    m_This->UpdateUI(state);
}

void CpUI_Guild::Redraw(eUIGuild state) {
    if (!IsShow()) return;
    // Only a player waiting for the reply is taken to another face, and by way of UIMgr, so that
    // the sub-state there matches. Otherwise a FindInfo reply arriving on Create just redraws
    // Create.
    if (Net::IsAwaited() && state != m_This->m_eShown) return UIMgr::Show(eUI::Guild, state);
    m_This->UpdateUI(m_This->m_eShown);
}

const GUILD_DATA* CpUI_Guild::GuildAt(int nRow) {
    return IsShow() ? EntryOf(m_This->m_CpUIListFind, nRow, Guild::m_RecommendList) : nullptr;
}

void CpUI_Guild::UpdateUI(eUIGuild state) {
    bool bWasInfo = std::exchange(m_eShown, state) == eUIGuild::FindInfo;
    bool bInfo = state == eUIGuild::FindInfo || state == eUIGuild::FindWarInfo;
    m_goFindList->SetActive(state == eUIGuild::Find);
    m_goCreate->SetActive(state == eUIGuild::Create);
    m_goInfo->SetActive(bInfo);
    m_goTab->SetActive(state != eUIGuild::FindWarInfo);
    ShowTabs(m_aTab, state == eUIGuild::Create ? 1 : 0);

    if (state == eUIGuild::Find) {
        m_goNone->SetActive(Guild::m_RecommendList.empty());
        auto nGuilds = static_cast<int>(Guild::m_RecommendList.size());
        // Back from a closer look, the list keeps its place; in other cases it starts at the top.
        bWasInfo ? m_CpUIListFind->Refresh(nGuilds) : m_CpUIListFind->ShowFromStart(nGuilds);
    }
    if (bInfo) UpdateInfo(state == eUIGuild::FindInfo);
}

void CpUI_Guild::UpdateInfo(bool bCanJoin) {
    const GUILD_DATA& guild = Guild::m_FindGuild;
    SetName(m_ulInfoGuildName, ToText(guild.szName));
    m_ulInfoGuildLv->SetText(AtLevel(guild.nLv));
    SetName(m_ulInfoOwner, ToText(guild.szMaster));
    m_ulInfoNum->SetText(Guild::MemberCount(guild));
    SetName(m_ulInfoPresent, ToText(guild.szIntroduce));
    // For a war opponent bCanJoin is false and both buttons are hidden; otherwise exactly one
    // shows.
    m_goBtnAsk->SetActive(bCanJoin && !HasAsked(guild));
    m_goBtnAsked->SetActive(bCanJoin && HasAsked(guild));
    m_CpUIListInfo->ShowFromStart(static_cast<int>(Guild::m_FindMemberList.size()));
}
