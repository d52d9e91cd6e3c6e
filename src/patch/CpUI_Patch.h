#pragma once

#include "core/Language.h"
#include "platform/ui/Label.h"
#include "platform/ui/ScrollView.h"
#include "platform/ui/Sprite.h"
#include "ui/Window.h"

// The title screen. It shows how far the patcher and the loading of the tables are, then waits for a touch;
// on the first start the player chooses a language here. It ships with the application, for it is there
// before anything has been downloaded.

class CpUI_Patch : public Window<CpUI_Patch> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "Prefabs/LogIn/Patch",
                                     .bFadeIn = false,
                                     .bStays = true,
                                     .strMissing = "CpUI_Patch 없음 Prefabs/UI/CpUI_Patch"};

    enum class eUIState {
        Begin,
        DownLoadAssetBundleVersionInfo,
        CompareAssetBundleVersion,
        AssetBundleDownLoading,
        LoadCaching,
        PatchComplete, // waits for a touch
        LoadData,
        LogIn,
        AccountChange,
        Language,
        LogInSelect,
        CNT // nothing but the background
    };
    static inline eUIState m_UIState = eUIState::CNT;
    static Ref<CpUI_Patch> Show(bool bShow, eUIState nState = eUIState::CNT);

    // One step of several: "DownLoad(3 / 12)". Nothing happens while the window is closed, nor below.
    static void SetProgressStep(std::string_view AssetBundleName, int nCurStep, int nMaxStep,
                                std::string_view strMsg);
    // Both from 0 to 1.
    static void SetProgressPercent(float fPercent);
    static void SetCurrentAssetBundleProgress(float fPercent);

    static void UpdateUI_KW(); // the server channel, and all texts in the language of the moment

    static std::string_view GetLanguageSpriteName(eLanguage language);
    static void OpenLanguage();
    // By its place in the list.
    static void SelectLanguage(int nValue);
    // The player has seen the language that is chosen, and goes on.
    static void KeepLanguage();

    void OnCreated() override;

    Ref<Object> m_goPatchEffect, m_goIsDownLoad;
    Ref<Label> m_ulCurrentState;
    Ref<Object> m_goPatchProgress;
    Ref<Label> m_ulProgress, m_ulCurrentAssetBundleName, m_ulPercent;
    Ref<Sprite> m_usGauge, m_usCurrentAssetBundleGauge, m_usDataGauge;
    Ref<Object> m_goDataProgress;
    Ref<Label> m_ulDataState;
    Ref<Object> m_goPatchOK; // asks whether to try again
    Ref<Panel> m_upTouchScreen;
    Ref<Object> m_goChannel;
    Ref<Label> m_ulChannel, m_ulChannelChange;
    Ref<Object> m_goBlack;
    Ref<Object> m_goLanguage;
    Ref<Sprite> m_usNowLanguage;
    Ref<Label> m_ulLanguageSelect, m_ulNext;
    Ref<Object> m_goButton, m_goLanguageBG;
    Ref<ScrollView> m_DragablePanel;
    Array<Ref<Sprite>, LanguageCount> m_usLanguageList;
    Ref<Label> m_ulInfo, m_ulVersion;
    FIELDS(m_goPatchEffect, m_goIsDownLoad, m_ulCurrentState, m_goPatchProgress, m_ulProgress,
           m_ulCurrentAssetBundleName, m_ulPercent, m_usGauge, m_usCurrentAssetBundleGauge, m_usDataGauge,
           m_goDataProgress, m_ulDataState, m_goPatchOK, m_upTouchScreen, m_goChannel, m_ulChannel,
           m_ulChannelChange, m_goBlack, m_goLanguage, m_usNowLanguage, m_ulLanguageSelect, m_ulNext,
           m_goButton, m_goLanguageBG, m_DragablePanel, m_usLanguageList, m_ulInfo, m_ulVersion)

private:
    void UpdateUI(eUIState nState);
    void ShowParts(unsigned nParts, bool bShow);
    void InviteToTouch();
    void ShowLanguages();
    void ShowLanguageList(bool bShow);

    List<eLanguage> m_lanList;
};
