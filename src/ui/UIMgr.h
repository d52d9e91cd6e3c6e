#pragma once

#include "platform/anim/Tween.h"

// Decides which screen the player sees and remembers the way back. All windows stand below its two roots:
//
//     UIMgr::Show(eUI::Store, CpUI_Store::eState::Gem);
//
// Its screens lie in Screens.cpp, the way back in Return.cpp.

enum class eUI {
    LogIn,
    Patch,
    Lobby,
    BattleInfo,
    BattleRecord,
    World,
    Inven_Item,
    UnitUpgrade,
    UnitSuccession,
    UnitEvolution,
    UnitEnchant,
    UnitTranscendence,
    UnitProfile,
    UserProfile,
    Party,
    Battle,
    StageClear,
    Quest,
    Friend,
    GiftNote,
    Opening,
    Store,
    BattleArena,
    Wanted,
    EndlessDungeon,
    Labyrinth,
    ItemResetOption,
    Book,
    TrialTower,
    EventDungeon,
    Guild,
    GuildManager,
    GuildStore,
    GuildSkill,
    GuildWar,
    GuildRaid,
    GuildWarInfo,
    DefenseDungeon,
    CharBoard,
    RefreshStore,
    VipInfo,
    SelectRaid,
    RealTimeRaid,
    Missioin,
    SoulScroll,
    RealRaidWating,
    EventQuest,
    TollavenLogin,
    CNT
};

// The tab, mode or purpose that a screen is opened for: a number or a member of the screen's own enumeration.
class SubState {
public:
    template <Index I> SubState(I value) : m_value(static_cast<int>(value)) {}
    operator int() const { return m_value; }
    template <class E>
    requires std::is_enum_v<E>
    operator E() const { return static_cast<E>(m_value); }

private:
    int m_value;
};

// A screen that the player has left.
struct sUIHistory {
    eUI state = eUI::LogIn;
    int nSubState = 0;
    std::function<void()> restore; // what it was about, where the sub-state doesn't tell
};

class UIMgr : public Component {
public:
    // Without bHistory the way back forgets the screen that is left.
    static void Show(eUI state, SubState nSubState = 0, bool bHistory = true, int nUnitIdx = 0);
    // What the Back key does: closes what lies on top, or goes back to an earlier screen.
    static void Return();
    static eUI CurUIState() { return m_CurUIState; }

    // Before a level load.
    static void DestroyAllUIImmediately();
    // Whatever is open goes at once, and nothing follows from it: its player has gone.
    static void Clear();
    // Hides the whole interface, or shows it again.
    static void ToggleAll();

    // None before the interface exists.
    static Ref<UIMgr> Instance() { return m_This; }
    static Ref<Object> UICamera();
    // Screens, boxes and messages; as a whole stretched to the width of the screen.
    static Ref<Object> UINormal();
    // Windows with clipped lists, each of which is fitted by itself.
    static Ref<Object> UIClipping();

    // How much wider the screen is than the 16:9 that all windows are drawn for.
    static float fResRate() { return m_fResRate; }
    // Fits everything anew to the size of the screen; happens by itself when that takes another shape.
    static void UISize();
    // Fits a window to the screen. One with clipped lists carries the tag "ui_clipping": what lies below its
    // child "scale" is stretched, and so are the clip regions of its panels whose name contains
    // "panel_clipping".
    static void AdjustUISize(const Ref<Object>& ui);
    static void AdjustUISize(const Ref<Object>& ui, bool bHaveClippingPannel);
    static void AdjustUISize_Clipping(const Ref<Object>& panel, float fResRate);
    // Effects and models from a bundle get the shaders that the game has under the same names.
    static void ApplyShader(const Ref<Object>& Res);

    // How parts of windows come and go. The caller may adjust the tween.
    static Ref<Tween> seFade(const Ref<Object>& obj, bool bShow, float fDuration, float fDelay = 0);
    static Ref<Tween> seScale(const Ref<Object>& obj, bool bShow, float fDuration, float fDelay = 0);
    // From and to a place fDist away; 0 means half the screen.
    static Ref<Tween> seSlideFromBottom(const Ref<Object>& obj, bool bShow, float fDist, float fDuration,
                                        float fDelay = 0);
    static Ref<Tween> seSlideFromLeft(const Ref<Object>& obj, bool bShow, float fDist, float fDuration,
                                      float fDelay = 0);
    static Ref<Tween> seSlideFromRight(const Ref<Object>& obj, bool bShow, float fDist, float fDuration,
                                       float fDelay = 0);

    // After a change of language: the labels below an open window that show a text by its key.
    static void ProcUpdate_UIKeyWordLabel(const Ref<Object>& go);
    // Loads the windows that are opened most while the game starts.
    static Task StartPreAsynLoad();

    void OnCreated() override;
    void OnUpdate() override;

    Ref<Object> UI_CAMERA;
    Ref<Object> UI_Normal;
    Ref<Object> UI_Clipping;
    FIELDS(UI_CAMERA, UI_Normal, UI_Clipping)

private:
    static void SetHistoryInfo(eUI state);
    static bool ProcReturn();

    static inline Ref<UIMgr> m_This;
    static inline float m_fResRate = 1;

    static inline eUI m_CurUIState = eUI::Lobby;
    static inline int m_nCurUISubState = 0;
    static inline List<sUIHistory> m_aUIHistory; // the newest last
};
