#pragma once

#include "platform/ui/Label.h"
#include "ui/Window.h"

// The banner with what the server has to say to everybody: one text after the other, each for five seconds.
// It is opened by NoticeMgr and closes itself.

class CpUI_Notice : public Window<CpUI_Notice> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "Notice",
                                     .eRoot = eUIRoot::Normal,
                                     .vPos{0, 0, -300},
                                     .bFadeIn = false,
                                     .bStays = true};

    // Auto warns that the servers close in so many minutes, Manual shows strDesc. The texts take the place of
    // those that are still to come.
    enum class eNoticeType { Auto, Manual, CNT };
    static Ref<CpUI_Notice> Show(bool bShow, std::string_view strDesc, int nMinitue, eNoticeType eType);

    void OnUpdate() override;

    Ref<Label> m_ulNotice;
    FIELDS(m_ulNotice)

private:
    std::deque<std::string> m_aText; // still to come
    static inline float m_fTime = 0; // since the last text, also while there is no banner
};
