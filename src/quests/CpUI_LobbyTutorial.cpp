/*
 * Closes the window and, when asked to show it, opens it anew and fills its labels.
 */
#include "quests/CpUI_LobbyTutorial.h"

#include "core/Utility.h"
#include "data/KW.h"

REGISTER(CpUI_LobbyTutorial)

Ref<CpUI_LobbyTutorial> CpUI_LobbyTutorial::Show(bool bShow) {
    Close(true);
    if (bShow && Open()) m_This->UpdateKW();
    return m_This;
}

void CpUI_LobbyTutorial::UpdateKW() {
    const Ref<Label> labels[] = {m_ulLv,   m_ulGold, m_ulHc,  m_ulLuby, m_ulGp,   m_ulOption,
                                 m_ulItem, m_ulSp,   m_ulEtc, m_ulAp,   m_ulRaid, m_ulExplore};
    // The place in the list makes the key, from Tmenu0000 to Tmenu0011, so the order of the labels
    // mustn't change.
    for (int i = 0; i < std::ssize(labels); ++i)
        Utility::SetTextWithFont(labels[i], T_KW::Get(fmt::format("Tmenu{:04}", i)));
}
