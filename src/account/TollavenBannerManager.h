#pragma once

#include "platform/ui/Picture.h"
#include "ui/Window.h"

// The publisher's news: full-screen pictures that the player sees after the login, one after the other. Each
// can be switched off for today.

class TollavenBannerManager : public Window<TollavenBannerManager> {
public:
    static constexpr WindowPlan Plan{
        .strTemplate = "pf_TollavenBanner", .eRoot = eUIRoot::Normal, .vPos{0, 0, -150}, .bFadeIn = false};

    // Nothing opens when there is no news.
    static void Show(bool bShow);
    static void Btn_CloseBanner(bool bForToday);

    List<Ref<Picture>> m_utBanner;
    FIELDS(m_utBanner)

private:
    void ShowBanner(int nNum);
};
