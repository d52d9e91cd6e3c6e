#pragma once

#include "platform/ui/Panel.h"
#include "platform/ui/Picture.h"
#include "platform/ui/Sprite.h"
#include "platform/ui/Touch.h"
#include "ui/Street.h"
#include "ui/Window.h"

// The town that the player comes home to. He drags along its street, and each building leads somewhere. Those
// that open later are boarded up; when one opens, he sees it happen, and is told what it is for. The lobby
// also leads a new player from one lesson to the next.

class CpUI_GoldTree;

class CpUI_Lobby : public Window<CpUI_Lobby>, public Street {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_Lobby", .eRoot = eUIRoot::Normal, .bFadeIn = false};

    // It always closes at once, and is found again where the player left it.
    static Ref<CpUI_Lobby> Show(bool bShow);

    // These do nothing while it is closed, but the first one also refreshes the top bar.
    static void UpdateUI();
    static void UpdateUI_Icon();     // the buildings: open or closed
    static void UpdateUI_Alram();    // the red dots
    static void UpdateHottimeUI();   // events of the server
    static void UpdateUI_Goldtree(); // how full it hangs

    static inline Array<std::uint8_t, 5> m_byEvent{}; // hot times: normal, endless dungeon
    static inline bool m_bAttendance = false;         // the board of daily visits comes before any lesson

    // Whatever the view can be moved to.
    enum class eOpenIcon {
        EndlessDungeon,
        Raid,
        BattleArena,
        StrongHold_0,
        StrongHold_1,
        StrongHold_2,
        Wanted,
        Hero,
        Labyrinth,
        Store,
        Lobby,
        Defence,
        TrialTower,
        CNT
    };
    static void UpdatePanel_Pos(eOpenIcon type);

    // A building opens before the player's eyes, and its first lesson follows. See LobbyBuildings.cpp.
    static void Open_EnableIcon(eOpenIcon type);
    static void DisableIcon(eOpenIcon type);

    // Goes on with the next lesson, or opens the next building. See LobbyLessons.cpp.
    static void Check_Tutorial();
    // A lesson waits here for whoever has won this stage for the first time. The practice server asks.
    static bool TeachesAfter(std::string_view strStage);

    // What the finger moves; the layers follow it, the far ones less.
    Ref<Panel> m_upClipping;
    Ref<Object> m_goLayer_1, m_goLayer_Build, m_goLayer_3, m_goLayer_4; // from front to back
    Ref<Picture> m_utBG_3;                                              // the sky
    Ref<Object> m_BoxCollider; // over everything: keeps the player from touching anything

    // The buildings: what lies over them while they are closed, what moves once they are open, where it is
    // shown that they open, and their red dots. A raid's open look is all in what moves.
    Ref<Sprite> m_utGray_EndlessDungeon, m_utGray_BattleArena, m_utGray_Wanted, m_utGray_Hero,
        m_utGray_Labyrinth, m_utGray_Defence, m_utGray_TrialTower;
    Ref<Object> m_goIdle_Endless, m_goIdle_Raid, m_goIdle_BattleArena, m_goIdle_Wanted, m_goIdle_Hero,
        m_goIdle_Labyrinth;
    Ref<Object> m_goEndlessEffect, m_goRaidEffect, m_goBattleArenaEffect, m_goWantedEffect, m_goHeroEffect,
        m_goLabyrinthEffect;
    Ref<Sprite> m_usAlramEndless, m_usAlramHeroes, m_usAlramBattleArena, m_usAlramWanted, m_usAlramRaid,
        m_usAlramTrial, m_usAlramShop, m_usAlramGuild, m_usAlramRefreshStore;

    Ref<Object> m_goNormalHot, m_goEndlessHot;
    Ref<CpUI_GoldTree> m_uIGoldTree;

    FIELDS(m_upClipping, m_goLayer_1, m_goLayer_Build, m_goLayer_3, m_goLayer_4, m_utBG_3, m_BoxCollider,
           m_utGray_EndlessDungeon, m_utGray_BattleArena, m_utGray_Wanted, m_utGray_Hero, m_utGray_Labyrinth,
           m_utGray_Defence, m_utGray_TrialTower, m_goIdle_Endless, m_goIdle_Raid, m_goIdle_BattleArena,
           m_goIdle_Wanted, m_goIdle_Hero, m_goIdle_Labyrinth, m_goEndlessEffect, m_goRaidEffect,
           m_goBattleArenaEffect, m_goWantedEffect, m_goHeroEffect, m_goLabyrinthEffect, m_usAlramEndless,
           m_usAlramHeroes, m_usAlramBattleArena, m_usAlramWanted, m_usAlramRaid, m_usAlramTrial,
           m_usAlramShop, m_usAlramGuild, m_usAlramRefreshStore, m_goNormalHot, m_goEndlessHot, m_uIGoldTree)

    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;
    void OnUpdate() override;

private:
    Ref<Panel> Dragged() const override { return m_upClipping; }
    static void Check_OpenContents();
    void Update_UIScroll();
    void Check_AfterTutorial();
    void Block(bool bBlock);

    // Where the player left the street, for the next time.
    static inline Vec3 m_Lobby{0};
    static inline Vec4 m_Clipping{0};
    static inline Vec2 m_ClipOffset{0};

    eOpenIcon m_eOpen = eOpenIcon::CNT; // the building that is opening
    float m_fDelay = 0;                 // until its first lesson
};
