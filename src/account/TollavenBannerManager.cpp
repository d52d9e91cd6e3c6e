/*
 * Show looks for the first picture that is due and opens the window with it. Closing a picture
 * leads through Btn_CloseBanner to the next number, until ShowBanner closes the window. Whether a
 * picture is due depends on the day stored for it in the settings, compared with the server's
 * date. The number on the screen isn't kept anywhere: it is found from the picture that is active.
 */
#include "account/TollavenBannerManager.h"

#include "core/Language.h"
#include "data/ControlTbl.h"
#include "lobby/CpUI_Lobby.h"
#include "platform/settings/Settings.h"
#include "player/ServerDate.h"
#include "quests/CpUI_QuestMent.h"
#include "ui/CpTweenCmd.h"
#include "ui/commands/Commands.h"

REGISTER(TollavenBannerManager)

namespace {

std::string KeyOf(int nNum) { return fmt::format("BANNER_DAY_OFF_{}", nNum); }

// Due without a stored day, or with one other than today's: with 14 stored for picture 2, it stays
// away while the server's day is 14.
bool IsDue(int nNum) { return !Settings::Has(KeyOf(nNum)) || Settings::Int(KeyOf(nNum)) != ServerDate().day; }

std::string_view Suffix() {
    using enum eLanguage;
    constexpr eLanguage own[] = {KR, CH, JP, DE};
    bool bOwn = std::ranges::find(own, CurLanguage) != std::end(own);
    return NameOf(bOwn ? CurLanguage : EN);
}

}

void TollavenBannerManager::Show(bool bShow) {
    if (!bShow) return Close(true);
    if (CpUI_QuestMent::IsShow()) return; // he is being taught
    int nFirst = 0;
    while (nFirst < ControlTbl::nBannerCnt && !IsDue(nFirst)) ++nFirst;
    if (nFirst < ControlTbl::nBannerCnt && Open()) m_This->ShowBanner(nFirst);
}

void TollavenBannerManager::ShowBanner(int nNum) {
    // The smaller of both counts keeps the index inside the list if the table names more pictures
    // than the window has.
    int nCount = std::min(ControlTbl::nBannerCnt, static_cast<int>(m_utBanner.size()));
    if (nNum >= nCount || !IsDue(nNum)) return Close(true);
    for (int i = 0; i < nCount; ++i) m_utBanner[i]->SetActive(i == nNum);
    CpTweenCmd::Texture(m_utBanner[nNum], "UITexture_Etc",
                        fmt::format("Banner_Event000{}_{}", nNum, Suffix()));
}

void TollavenBannerManager::Btn_CloseBanner(bool bForToday) {
    if (!m_This) return;
    auto shown = std::ranges::find_if(
        m_This->m_utBanner, [](const Ref<Picture>& banner) { return banner->Owner().IsActiveSelf(); });
    auto nNum = static_cast<int>(shown - m_This->m_utBanner.begin());
    if (bForToday) Settings::Set(KeyOf(nNum), ServerDate().day);
    m_This->ShowBanner(nNum + 1);
    // m_This is empty once ShowBanner has closed the window, so the tutorial check waits until no
    // further picture follows.
    if (!m_This && CpUI_Lobby::IsShow() && !CpUI_Lobby::m_bAttendance) CpUI_Lobby::Check_Tutorial();
}

void Cmd_DB_CloseBanner() { TollavenBannerManager::Btn_CloseBanner(false); }
void Cmd_DB_CloseDay() { TollavenBannerManager::Btn_CloseBanner(true); }
