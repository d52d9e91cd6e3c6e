#pragma once

#include "platform/scene/Object.h"

// The one object that lives from the first frame to the last. It starts the game, which Boot.cpp tells in
// order: notice, splash, patcher, tables, first screen. Then it drives the game frame by frame.

class Main : public Component {
public:
    // The first scene: this object, the patcher and the interface. The game starts in the next frame.
    static void OpenFirstScene();
    // This object alone, which then starts and drives nothing: for tests and tools.
    static void MakeIdle();
    // None before the game has started.
    static Ref<Main> Instance() { return m_This; }

    static inline bool m_bSoftKey = false; // the phone shows its keys along an edge

    // The start-up's pictures have been seen.
    static void CI_Close();
    static void Notice_Close();
    // All content is there. Nothing happens the second time.
    static void StartInit();
    static bool IsInitialised() { return m_bInitialised; }
    // Back to the title, after the account has changed.
    static void ReStart();

    // Before all others.
    static constexpr int Order = std::numeric_limits<int>::min();

    void OnCreated() override;
    void OnFirstFrame() override;
    void OnUpdate() override;
    void OnPaused(bool paused) override;
    void OnFocused(bool focused) override;
    void OnQuit() override;

    // The phone calls it.
    void SoftKeyApply();
    Task UISize();
    OPERATIONS(SoftKeyApply, UISize)

private:
    Task Begin();
    Task CI_Open();
    Task Notice_Open();
    Task InitGame();
    Task LoadDataTbl();
    Task CoUpdate_ServerTime();
    void Update_Input();
    void HideSoftKeys();

    static inline Ref<Main> m_This;
    static inline bool m_bInitialised = false;

    Task m_CI_Coroutine; // the splash, or what waits for the notice before it
    Ref<Object> m_goCI;
    Ref<Object> m_goNoticeCI;
};
