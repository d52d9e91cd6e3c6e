#pragma once

#include "platform/ui/Label.h"
#include "ui/Window.h"

// The opening story: pictures, captions and music that run by themselves until the player skips them. A new
// player sees its first part after registering; each part leads on to what follows it in the game.

class CpUI_Openning : public Window<CpUI_Openning> {
public:
    struct Cue; // something that happens at its time
    enum class eStep { eS_0, eS_1, eS_2, CNT };

    // An open window plays its own part again.
    static Ref<CpUI_Openning> Show(bool bShow, int nOpenType);
    // Straight to what follows.
    static void Skip();

    void OnUpdate() override;

    eStep m_eStep = eStep::eS_0;
    List<Ref<Object>> m_aScene; // the pictures, one at a time
    Ref<Widget> m_utWhite;      // flashes over them
    Ref<Panel> m_upLines;       // the captions
    Array<Ref<Label>, 3> m_ulLines;
    FIELDS(m_eStep, m_aScene, m_utWhite, m_upLines, m_ulLines)

private:
    void Restart();
    void Play(const Cue& cue);

    float m_fDtime = 0;
    std::size_t m_nCue = 0; // the next one
};
