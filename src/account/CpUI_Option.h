#pragma once

#include "account/Option.h"
#include "core/Language.h"
#include "platform/ui/Label.h"
#include "platform/ui/ScrollView.h"
#include "platform/ui/Sprite.h"
#include "ui/Window.h"
#include "ui/commands/CpCmd.h"

// One option with a button for each of its values, the one for 0 first. The buttons run the command that has
// the option's name.
class CpUI_OptionRow : public Component {
public:
    // Marks the button of the stored value; an unknown value changes nothing.
    void UpdateUI();

    void OnCreated() override;

    eOptionType m_eOption = eOptionType::CNT;
    List<Ref<CpCmd>> m_aBtn;
    List<Ref<Object>> m_goSelect;
    FIELDS(m_eOption, m_aBtn, m_goSelect)
};

// The window of the options: a page with all of them, and one that leads to the forum, the credits and out of
// the game.
class CpUI_Option : public Window<CpUI_Option> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_Option",
                                     .vPos{0, 0, -100},
                                     .bFadeIn = false,
                                     .strMissing = "CpUI_Option is Nothing. Prefabs/UI/pf_Option"};

    enum class eTapType { GAME, ETC, CNT };
    static inline eTapType m_eTapType = eTapType::GAME; // the page that is open, also next time

    // Option::Show is for everybody else.
    static Ref<CpUI_Option> Show(bool bShow);
    static void Leave();
    // Nothing happens while the window is closed, nor below.
    static void UpdateUI();
    static void ShowLanguageList(bool bShow);

    void OnCreated() override;

    Array<Ref<Sprite>, 2> m_usTabSprite;
    Ref<Object> m_goGameSetting, m_goEtcSetting;
    Ref<Object> m_goCreatorBtn;
    Ref<Label> m_ulLanguage;
    Ref<Object> m_goLanguage; // the list, with the present language in front
    Ref<ScrollView> m_panelLanguageSlot;
    Array<Ref<Label>, LanguageCount> m_aLanguageSlot;
    FIELDS(m_usTabSprite, m_goGameSetting, m_goEtcSetting, m_goCreatorBtn, m_ulLanguage, m_goLanguage,
           m_panelLanguageSlot, m_aLanguageSlot)
};
