/*
 * Shows the window in which the player chooses a channel, and gives channels their names. The
 * commands at the end drive it: they open and close it, turn its page, or write the choice to
 * User::m_nRecentChannel. Closing goes through Channel::Show, which then renews the texts of the
 * log-in and the title. While the window is open it hides parts of the title, and it brings them
 * back before it goes.
 */
#include "account/Channel.h"

#include "account/LogIn.h"
#include "core/Build.h"
#include "core/Utility.h"
#include "data/ControlTbl.h"
#include "data/KW.h"
#include "patch/CpUI_Patch.h"
#include "platform/settings/Settings.h"
#include "player/User.h"
#include "ui/Tabs.h"
#include "ui/Window.h"
#include "ui/commands/Commands.h"

// Those that suit the player, and all of them.
class CpUI_Channel : public Window<CpUI_Channel> {
public:
    static constexpr WindowPlan Plan{
        .strTemplate = "Prefabs/LogIn/Channel", .vPos{0, 0, -20}, .bFadeIn = false, .bStays = true};

    enum class eState { Recommend, List, CNT };
    static inline eState m_State = eState::Recommend; // the page that is open, also next time

    static Ref<CpUI_Channel> Show(bool bShow);
    static void UpdateUI();

    Array<Ref<Sprite>, 2> m_usTab;
    Ref<Object> m_goRecommend, m_goList;
    Array<Ref<Object>, 2> m_GoRecommendBtn; // channels 1 and 2
    Array<Ref<Object>, 4> m_goListBtn;
    Ref<Label> m_ulRecentLogin;
    FIELDS(m_usTab, m_goRecommend, m_goList, m_GoRecommendBtn, m_goListBtn, m_ulRecentLogin)

private:
    void CoverTitle(bool bCover);

    List<Ref<Object>> m_aCovered; // of the title, until this window closes
};
REGISTER(CpUI_Channel)

static std::string_view NameOfChannel(int nChannel) {
    constexpr std::string_view names[] = {"STR_SEVER_05", "STR_SEVER_06", "STR_SEVER_07", "STR_SEVER_08"};
    // A negative number becomes a huge one here, so one comparison turns away both -1 and 4. Such
    // channels have an empty name.
    auto at = static_cast<std::size_t>(nChannel);
    return at < std::size(names) ? names[at] : "";
}

// Empty, not 0, for builds without a fixed channel, as 0 is a channel too.
std::optional<int> Channel::OnlyChannel() {
    switch (Build::TYPE()) {
    case eClientBuildType::EUROPE: return 2;
    case eClientBuildType::TEST_BRAZIL:
    case eClientBuildType::BRAZIL: return 4;
    default: return {};
    }
}

bool Channel::IsShow() { return CpUI_Channel::IsShow(); }

std::string_view Channel::GetServerString() { return NameOfChannel(User::m_nRecentChannel); }

void Channel::Show(bool bShow) {
    CpUI_Channel::Show(bShow);
    // Opening changes no choice, so the texts behind are renewed on closing alone.
    if (bShow) return;
    LogIn::UpdateUI_KW();
    CpUI_Patch::UpdateUI_KW();
}

Ref<CpUI_Channel> CpUI_Channel::Show(bool bShow) {
    if (!bShow) {
        // Before Close, while the window still has its list of what it has hidden.
        if (m_This) m_This->CoverTitle(false);
        Close(true);
    } else if (Open()) {
        m_This->CoverTitle(true);
        UpdateUI();
    }
    return m_This;
}

// The title's touch area lies over the whole screen. What was there comes back.
void CpUI_Channel::CoverTitle(bool bCover) {
    if (bCover && CpUI_Patch::m_This) {
        const CpUI_Patch& title = *CpUI_Patch::m_This;
        // Notes just the parts that are active now. One that was hidden already stays hidden when
        // the window closes.
        for (const Ref<Object>& part : {Ref<Object>(&title.m_upTouchScreen->Owner()), title.m_goChannel})
            if (part->IsActiveSelf()) m_aCovered.push_back(part);
    }
    for (const Ref<Object>& part : m_aCovered)
        if (part) part->SetActive(!bCover);
}

void CpUI_Channel::UpdateUI() {
    // The page can be set while no window is open; it then shows at the next opening.
    if (!m_This) return;
    ShowTabs(m_This->m_usTab, m_State);
    m_This->m_goRecommend->SetActive(m_State == eState::Recommend);
    m_This->m_goList->SetActive(m_State == eState::List);
    // The second button is for channel 2, and channels count from 0: with two there are 0 and 1,
    // so it takes a third.
    m_This->m_GoRecommendBtn[1]->SetActive(ControlTbl::nChannelCnt > 2);
    for (int i = 0; i < static_cast<int>(m_This->m_goListBtn.size()); ++i)
        m_This->m_goListBtn[i]->SetActive(i < ControlTbl::nChannelCnt);
    // The channel from the settings, not the one in User. If it has no name, the label keeps its
    // text.
    std::string_view strRecent = NameOfChannel(Settings::Int("SERVER_CHANNEL"));
    if (!strRecent.empty()) Utility::SetTextWithFont(m_This->m_ulRecentLogin, KW::Get(strRecent));
}

void Cmd_LI_OpenChannel() { Channel::Show(true); }
void Cmd_LI_CloseChannel() { Channel::Show(false); }
void Cmd_LI_SelectMenu(int nKind) {
    // 0 is the recommended page and 1 the list. Any other number would hide both.
    CpUI_Channel::m_State = static_cast<CpUI_Channel::eState>(nKind);
    CpUI_Channel::UpdateUI();
}
void Cmd_LI_SelectChannel(int nChannel) {
    // Before closing, so that the texts renewed by Show can already go by the new channel.
    User::m_nRecentChannel = nChannel;
    Channel::Show(false);
}
