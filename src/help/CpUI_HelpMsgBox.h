#pragma once

#include "platform/ui/Label.h"
#include "platform/ui/Picture.h"
#include "platform/ui/ScrollView.h"
#include "platform/ui/Sprite.h"
#include "ui/Window.h"
#include "ui/commands/CpCmd.h"

// Explains a window to the player. The help buttons of all windows open it by the command HelpOpen with a
// topic; the texts of the topics are one table in the source file.

class CpUI_HelpMsgBox : public Window<CpUI_HelpMsgBox> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_HelpMsgBox",
                                     .vPos{0, 0, -450},
                                     .bFadeIn = false,
                                     .strMissing = "CpUI_Chatting 없음 Prefabs/UI/pf_HelpMsgBox"};

    enum class eHelpMsgState {
        BattleArena,
        Raid,
        Endless,
        HallOfHeroes,
        Wanted,
        Labyrinth,
        Attendance,
        UnitUpgrade,
        UnitSuccession,
        UnitEvolution,
        UnitTranscendence,
        NewAttendance,
        ComeBackAttendance,
        TrialTower,
        Store,
        Subscribe,
        GuildAttend,
        GuildContribute,
        GuildRaid,
        GuildStore,
        GuildWar,
        Chain,
        RefreshStore,
        DefenseDungeon,
        MedalUpgrade,
        UnitEnchant,
        Mission,
        EventAttendance,
        RealTimeRaid_Ranking,
        SoulScroll,
        SoulStoneMix,
        RealTimeRaid_StageSelect,
        AutoReplay,
        GuildBoard,
        GuildManager,
        CNT
    };
    enum class eHelpBAState { Rule, Calss, DailyGift, SeasonGift, CNT };

    // An open box turns to the new topic. nValue is what Subscribe offers to buy.
    static Ref<CpUI_HelpMsgBox> Show(bool bShow, SubState HelpState = 0, int nValue = 0);
    // The arena's rules, and what its classes, days and seasons bring.
    void UpdatgeUI_BAHelpTab(eHelpBAState nTabState);

    Ref<Sprite> m_usFrame; // all parts hang from its upper edge
    Ref<Label> m_ulTitle;
    Ref<Object> m_goBattleArena; // the tabs
    Array<Ref<Sprite>, 4> m_usBattleArenaTab;
    Ref<Sprite> m_usPage;
    Ref<ScrollView> m_Text; // what follows stands in it, one below the other
    Array<Ref<Label>, 2> m_ulInfo;
    Array<Ref<Picture>, 2> m_utDesc;
    Ref<Sprite> m_usBar;
    Ref<Object> m_goButtons;
    Ref<CpCmd> m_goBtnLeft;
    FIELDS(m_usFrame, m_ulTitle, m_goBattleArena, m_usBattleArenaTab, m_usPage, m_Text, m_ulInfo, m_utDesc,
           m_usBar, m_goButtons, m_goBtnLeft)

private:
    void UpdateUI(eHelpMsgState state, int nValue);
    void ShowPart(int nPart, std::string_view strKey, std::string_view strBundle = "",
                  std::string_view strPicture = "");
    void Arrange();
    void LieOverHeroPanel(bool bOver);

    bool m_bOverHeroPanel = false;
};
