#pragma once

#include "platform/ui/Label.h"
#include "platform/ui/Panel.h"
#include "platform/ui/Picture.h"
#include "platform/ui/ScrollView.h"
#include "platform/ui/Sprite.h"
#include "ui/CpDrag.h"
#include "ui/CpSpringPanel.h"
#include "ui/CpUIList.h"
#include "ui/Window.h"

// The window in which the player looks after his heroes and says who fights. On the left it shows one of his
// five parties, on the right what its state is about: heroes, friends who may come along, or the battle that
// is about to begin. Party decides; the window only shows, and is refreshed by UpdateUI after every change.

class CpUI_Battle_ED_Party;
class CpUI_Party_Friend_Item;
class CpUI_Party_PartyMember_Item;
class CpUI_SkillSlot;
class CpUI_UnitSlot;
enum class eStageClearType;

class CpUI_Party : public Window<CpUI_Party> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_Party", .bFadeIn = false};

    enum class eState {
        HeroManagement,
        EditParty,
        SelectLeader,
        SelectFriend, // who comes along to a stage
        EditBattleArenaParty,
        EnterWanted,
        EnterRaid,
        EnterTrialTower,
        EnterEndlessDungeon,
        SellHero,
        ExtractHero,
        EnterBattleArena_Atk,
        EnterHallOfHeroes,
        SelectingFriend, // a friend has been picked, and now his place
        EnterLabyrinth,
        EnterGuildRaid,
        EditGuildWarParty,
        EnterDefenseDungeon,
        EnterRealTimeRaid,
        EnterEventDungeon,
        CNT
    };
    static inline eState UIState = eState::HeroManagement;
    // Before the last Show. Who sets UIState by himself leaves it alone.
    static inline eState OldUIState = eState::HeroManagement;

    enum class eListState { Hero, Pet, CNT };
    static inline eListState ListState = eListState::Hero;

    // For Party::Show alone. The open window, or none.
    static Ref<CpUI_Party> Show(bool bShow, eState state, bool bDestroyImmediately);
    void UpdateUI();
    // Parts of it, after a touch on a hero or a place
    void UpdateUI_SellHero();
    void UpdateUI_ExtractHero();
    void TrialPartyCheck(); // marks whom the tower's floor refuses

    // What fingers do
    void onPartyMemberDragStart(CpDrag& drag);
    void onPartyMemberDragFinished(CpDrag& drag) { onPartyMemberDragFinished(&drag.Owner()); }
    void onPartyMemberDragFinished(const Ref<Object>& member); // also puts one back into its place
    // Marks a row of the friend list, or none for -1. False when that friend can't come.
    bool SelectFriend(int nListIdx);
    void Select_Unit(int nListIdx, bool bShow);
    void UnitListPosReset();

    // What a stage asks for, with a place for its number; empty for nothing.
    static std::string_view Get_ClearProc_Str(eStageClearType clearType);

    // The party
    float m_fPower = 0, m_fCurSelectFriendPower = 0;
    Array<Ref<CpUI_Party_PartyMember_Item>, 6> m_aSlot; // by ePartyPos, and so are their homes
    Array<Ref<Sprite>, 6> m_aSlotPos;
    Array<Ref<Picture>, 6> m_aSlotForbid;
    Array<Ref<Object>, 5> m_goPartyBtn;
    Array<Ref<Sprite>, 5> m_aSelectIndex;
    Array<Ref<Label>, 5> m_aSelectIndexLabel;
    Ref<Label> m_ulParty, m_ulPower, m_ulFrontLayer, m_ulBackLayer;
    Ref<Sprite> m_usSelectPartyBG, m_usSelectHeroBG, m_usHeroBG;
    // Lies over everything but what is to be chosen
    Ref<Object> m_goMsgBlock;
    Ref<Label> m_SelectLeaderExplain_KW;

    // Heroes and pets
    Ref<ScrollView> m_upPanelUnit;
    Ref<CpUIList> m_CpUIList_Unit;
    Array<Ref<CpUI_UnitSlot>, 20> m_aUnit;
    Ref<Label> m_lbUnitSlotCnt, m_ulHero;
    Ref<Object> m_goHeroTab;
    Ref<Sprite> m_usHeroTab, m_usPetTab;
    Ref<Label> m_ulHeroTab, m_ulPetTab;
    Array<Ref<Sprite>, 3> m_aSortBg;
    Array<Ref<Label>, 3> m_aSortText;

    // Friends
    Ref<ScrollView> m_upPanelFriend;
    Ref<CpUIList> m_CpUIList_Friend;
    Array<Ref<CpUI_Party_Friend_Item>, 10> m_aFriendListItem;
    Ref<Label> m_uISelectFriendExplain_KW;

    // The player's skills in the defence dungeon
    Ref<Object> m_goDefenseDungeon;
    Ref<ScrollView> m_udDefenseSkill;
    Ref<CpUIList> m_CpUIList_Skill;
    Array<Ref<CpUI_SkillSlot>, 10> m_CpUI_SkillSlot;
    Ref<Label> m_ulBattleTip, m_ulUseSkill;

    // Menus
    Ref<Object> m_goMenu_Base, m_goMenu_HeroManagement;
    Ref<Label> m_EditParty_KW, m_ulHeroSell, m_ulExtract_Menu;

    Ref<Object> m_goMenu_EditParty;
    Ref<Label> m_lbMenu_EditParty_Alarm, m_ulEditingParty;
    Ref<Label> m_SelectLeader_KW, m_Auto_KW, m_ulPartyEditCancel, m_ulPartyEditApply;

    Ref<Object> m_goMenu_SellHero, m_goSellSlime_Btn;
    Ref<Label> m_lbMenu_SellHero_Count, m_lbMenu_SellHero_Cost, m_lbMenu_SellHero_Alarm;
    Ref<Label> m_ulHeroSelling, m_ulSellPiece, m_ulSellPrice, m_ulSellComplete, m_ulSellCancel;

    Ref<Object> m_goMenu_ExtractHero, m_goSlimeBtn;
    Ref<Label> m_lbMenu_ExtractHero_Count, m_lbMenu_ExtractHero_Cost, m_lbMenu_ExtractHero_Alarm;
    Ref<Sprite> m_usMenu_Extract_Gage_Yellow, m_usMenu_Extract_Gage_Red;
    Ref<Label> m_ulExtract_Doing, m_ulExtract_Select, m_ulExtract_Point, m_ulExtract_OK, m_ulExtract_Cancle;

    // The way into a battle: beside the friends, and beside the battle's own panel
    Ref<Object> m_goMenu_SelectFriend, m_goMenu_EnterBattle;
    Array<Ref<Label>, 4> m_ulBattleStart; // 0 and 2 beside the friends, 1 and 3 beside the panel
    Array<Ref<Sprite>, 4> m_usBtnStart, m_usCostType;
    Ref<Label> m_lbEnterStageCost, m_lbEnterLabyrinthCost, m_lbEnterBattleCost, m_lbEnterEndlessDungeonCost;
    Array<Ref<Label>, 2> m_ulPartyEdit;
    Ref<Label> m_ulBtnFriendPartyAoto, m_ulBtnBattlePartyAoto;
    Ref<Label> m_ulClearTitle, m_ulClearProc;
    // Over and over by itself
    Ref<Object> m_goAutoReEndless, m_goAutoReLabyrinth, m_AutoReplayEffect;
    Ref<Label> m_ulEndless, m_ulLabyrinth;
    Ref<Object> m_goLabyrinthStart, m_goSelectFriendStart;
    Ref<Sprite> m_usLabyrinthStart, m_usSelectFriendStart;
    Ref<Sprite> m_usEDEditParty, m_usEDAutoBtn, m_usLBEditParty, m_usLBAutoBtn;
    Ref<Collider> m_coLabyrinthStart, m_coEndlessStart;
    Ref<Collider> m_coEDEditParty, m_coEDAutoBtn, m_coLBEditParty, m_coLBAutoBtn;

    // The battle's panel
    Ref<Picture> m_EnterBattleBg;
    Ref<Sprite> m_EnterBattleUs;
    Ref<Label> m_EnterBattleDesc, m_EnterBattleMsg;
    Ref<Object> m_goEnterBattle_Endless_Main, m_goEnterBattle_Endless_Dungeon;
    Ref<Object> m_goEndlessDungeonPartyInfo;
    Array<Ref<CpUI_Battle_ED_Party>, 5> m_aEDParty;
    Ref<Object> m_goGuildRaidBtn;
    Array<Ref<Picture>, 7> m_utGuildRaidDay; // from Sunday on
    Array<Ref<Label>, 7> m_ulGuildRaidDay;
    Array<Ref<Sprite>, 7> m_usGuildRaidLock;
    Ref<Sprite> m_usGuildRaidToday;
    Ref<Label> m_ulGuildRaidNotice;
    FIELDS(m_aSlot, m_aSlotPos, m_aSlotForbid, m_goPartyBtn, m_aSelectIndex, m_aSelectIndexLabel, m_ulParty,
           m_ulPower, m_ulFrontLayer, m_ulBackLayer, m_usSelectPartyBG, m_usSelectHeroBG, m_usHeroBG,
           m_goMsgBlock, m_SelectLeaderExplain_KW, m_upPanelUnit, m_CpUIList_Unit, m_aUnit, m_lbUnitSlotCnt,
           m_ulHero, m_goHeroTab, m_usHeroTab, m_usPetTab, m_ulHeroTab, m_ulPetTab, m_aSortBg, m_aSortText,
           m_upPanelFriend, m_CpUIList_Friend, m_aFriendListItem, m_uISelectFriendExplain_KW,
           m_goDefenseDungeon, m_udDefenseSkill, m_CpUIList_Skill, m_CpUI_SkillSlot, m_ulBattleTip,
           m_ulUseSkill, m_goMenu_Base, m_goMenu_HeroManagement, m_EditParty_KW, m_ulHeroSell,
           m_ulExtract_Menu, m_goMenu_EditParty, m_lbMenu_EditParty_Alarm, m_ulEditingParty,
           m_SelectLeader_KW, m_Auto_KW, m_ulPartyEditCancel, m_ulPartyEditApply, m_goMenu_SellHero,
           m_goSellSlime_Btn, m_lbMenu_SellHero_Count, m_lbMenu_SellHero_Cost, m_lbMenu_SellHero_Alarm,
           m_ulHeroSelling, m_ulSellPiece, m_ulSellPrice, m_ulSellComplete, m_ulSellCancel,
           m_goMenu_ExtractHero, m_goSlimeBtn, m_lbMenu_ExtractHero_Count, m_lbMenu_ExtractHero_Cost,
           m_lbMenu_ExtractHero_Alarm, m_usMenu_Extract_Gage_Yellow, m_usMenu_Extract_Gage_Red,
           m_ulExtract_Doing, m_ulExtract_Select, m_ulExtract_Point, m_ulExtract_OK, m_ulExtract_Cancle,
           m_goMenu_SelectFriend, m_goMenu_EnterBattle, m_ulBattleStart, m_usBtnStart, m_usCostType,
           m_lbEnterStageCost, m_lbEnterLabyrinthCost, m_lbEnterBattleCost, m_lbEnterEndlessDungeonCost,
           m_ulPartyEdit, m_ulBtnFriendPartyAoto, m_ulBtnBattlePartyAoto, m_ulClearTitle, m_ulClearProc,
           m_goAutoReEndless, m_goAutoReLabyrinth, m_AutoReplayEffect, m_ulEndless, m_ulLabyrinth,
           m_goLabyrinthStart, m_goSelectFriendStart, m_usLabyrinthStart, m_usSelectFriendStart,
           m_usEDEditParty, m_usEDAutoBtn, m_usLBEditParty, m_usLBAutoBtn, m_coLabyrinthStart,
           m_coEndlessStart, m_coEDEditParty, m_coEDAutoBtn, m_coLBEditParty, m_coLBAutoBtn, m_EnterBattleBg,
           m_EnterBattleUs, m_EnterBattleDesc, m_EnterBattleMsg, m_goEnterBattle_Endless_Main,
           m_goEnterBattle_Endless_Dungeon, m_goEndlessDungeonPartyInfo, m_aEDParty, m_goGuildRaidBtn,
           m_utGuildRaidDay, m_ulGuildRaidDay, m_usGuildRaidLock, m_usGuildRaidToday, m_ulGuildRaidNotice)
};
