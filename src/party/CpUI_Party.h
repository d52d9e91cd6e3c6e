#pragma once

#include "platform/ui/Label.h"
#include "platform/ui/Panel.h"
#include "platform/ui/Picture.h"
#include "platform/ui/ScrollView.h"
#include "platform/ui/Sprite.h"
#include "player/sort/InvenSort.h"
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
    static constexpr WindowPlan Plan{.strTemplate = "pf_Party"};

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
    // The last one that was no step on the way to another. Party::Show alone sets it.
    static inline eState Purpose = eState::HeroManagement;
    static bool IsEditing(eState state);

    enum class eListState { Hero, Pet, CNT };
    static inline eListState ListState = eListState::Hero;

    // For Party::Show alone. The open window, or none.
    static Ref<CpUI_Party> Show(bool bShow, eState state);
    void UpdateUI();
    // Parts of it, after a touch on a hero
    void UpdateUI_SellHero();
    void UpdateUI_ExtractHero();

    // What fingers do, in PartyGestures.cpp
    void onPartyMemberDragStart(CpDrag& drag);
    void onPartyMemberDragFinished(CpDrag& drag);
    void SettleSlots();          // all go home
    void PlaySlots();            // and take a breath there
    void PopSlot(int nPos);      // somebody has just come
    void SelectFriend(int nIdx); // marks who is chosen, by his place in the list of friends; -1 for nobody
    void Select_Unit(int nListIdx, bool bShow);
    void UnitListPosReset();

    // What a stage asks for, with a place for its number; empty for nothing.
    static std::string_view Get_ClearProc_Str(eStageClearType clearType);

    // The party
    Array<Ref<CpUI_Party_PartyMember_Item>, 6> m_aSlot; // by ePartyPos
    Array<Ref<Sprite>, 6> m_aSlotPos;                   // where they are at home
    Array<Ref<Sprite>, 5> m_aSlotForbid;
    Array<Ref<Sprite>, 5> m_aSelectIndex; // a tab for each of the five
    Ref<Label> m_ulParty, m_ulPower;
    Ref<Sprite> m_usSelectPartyBG, m_usSelectHeroBG, m_usHeroBG; // the first two shine where there is to do
    // Lies over everything but what is to be chosen
    Ref<Object> m_goMsgBlock;
    Ref<Label> m_SelectLeaderExplain_KW;

    // Heroes and pets
    Ref<ScrollView> m_upPanelUnit;
    Ref<CpUIList> m_CpUIList_Unit;
    Array<Ref<CpUI_UnitSlot>, 20> m_aUnit;
    Ref<Label> m_lbUnitSlotCnt;
    Ref<Label> m_ulEmpty; // instead of a list of pets or friends without anybody
    Ref<Object> m_goHeroTab;
    Ref<Sprite> m_usHeroTab, m_usPetTab;
    Array<Ref<Sprite>, 4> m_aSortBg; // the last one opens the wheel with all orders

    // Friends
    Ref<ScrollView> m_upPanelFriend;
    Ref<CpUIList> m_CpUIList_Friend;
    Array<Ref<CpUI_Party_Friend_Item>, 10> m_aFriendListItem;
    Ref<Label> m_ulClearTitle, m_ulClearProc; // what a perfect victory takes

    // Menus
    Ref<Object> m_goMenu_Base, m_goMenu_HeroManagement, m_goMenu_EditParty, m_goMenu_SellHero,
        m_goMenu_ExtractHero, m_goMenu_SelectFriend, m_goMenu_EnterBattle, m_goStart;
    Ref<Label> m_ulHeroSell, m_ulExtract_Menu;
    Ref<Label> m_lbMenu_EditParty_Alarm;
    Ref<Label> m_lbMenu_SellHero_Count, m_lbMenu_SellHero_Cost, m_lbMenu_SellHero_Alarm;
    Ref<Label> m_lbMenu_ExtractHero_Count, m_lbMenu_ExtractHero_Cost, m_lbMenu_ExtractHero_Alarm;
    Ref<Sprite> m_usMenu_Extract_Gage_Yellow, m_usMenu_Extract_Gage_Red;
    Array<Ref<Object>, 2> m_goSlimeBtn; // for selling, and for extracting

    // The way into a battle
    Ref<Sprite> m_usBattleStart, m_usCostType;
    Ref<Label> m_ulBattleStart, m_lbEnterBattleCost;
    Ref<Sprite> m_usEditParty, m_usAutoBtn;
    Ref<Sprite> m_usAutoRe; // over and over by itself
    Ref<Label> m_ulAutoRe;
    Ref<Object> m_AutoReplayEffect;

    // The battle: a picture, the parties that fight one after the other, the week of the guild's raid, or the
    // defence dungeon with the player's own skills
    Ref<Picture> m_EnterBattleBg;
    Ref<Sprite> m_EnterBattleUs;
    Ref<Label> m_EnterBattleDesc, m_EnterBattleMsg;
    Ref<Object> m_goEndlessDungeonPartyInfo, m_goGuildRaidBtn, m_goDefenseDungeon;
    Array<Ref<CpUI_Battle_ED_Party>, 5> m_aEDParty;
    Array<Ref<Picture>, 7> m_utGuildRaidDay; // from Sunday on
    Array<Ref<Label>, 7> m_ulGuildRaidDay;
    Array<Ref<Sprite>, 7> m_usGuildRaidLock;
    Ref<Sprite> m_usGuildRaidToday;
    Ref<Label> m_ulGuildRaidNotice;
    Ref<Label> m_ulBattleTip;
    Ref<ScrollView> m_udDefenseSkill;
    Ref<CpUIList> m_CpUIList_Skill;
    Array<Ref<CpUI_SkillSlot>, 10> m_CpUI_SkillSlot;
    FIELDS(m_aSlot, m_aSlotPos, m_aSlotForbid, m_aSelectIndex, m_ulParty, m_ulPower, m_usSelectPartyBG,
           m_usSelectHeroBG, m_usHeroBG, m_goMsgBlock, m_SelectLeaderExplain_KW, m_upPanelUnit,
           m_CpUIList_Unit, m_lbUnitSlotCnt, m_ulEmpty, m_goHeroTab, m_usHeroTab, m_usPetTab, m_aSortBg,
           m_upPanelFriend, m_CpUIList_Friend, m_ulClearTitle, m_ulClearProc, m_goMenu_Base,
           m_goMenu_HeroManagement, m_goMenu_EditParty, m_goMenu_SellHero, m_goMenu_ExtractHero,
           m_goMenu_SelectFriend, m_goMenu_EnterBattle, m_goStart, m_ulHeroSell, m_ulExtract_Menu,
           m_lbMenu_EditParty_Alarm, m_lbMenu_SellHero_Count, m_lbMenu_SellHero_Cost, m_lbMenu_SellHero_Alarm,
           m_lbMenu_ExtractHero_Count, m_lbMenu_ExtractHero_Cost, m_lbMenu_ExtractHero_Alarm,
           m_usMenu_Extract_Gage_Yellow, m_usMenu_Extract_Gage_Red, m_goSlimeBtn, m_usBattleStart,
           m_usCostType, m_ulBattleStart, m_lbEnterBattleCost, m_usEditParty, m_usAutoBtn, m_usAutoRe,
           m_ulAutoRe, m_AutoReplayEffect, m_EnterBattleBg, m_EnterBattleUs, m_EnterBattleDesc,
           m_EnterBattleMsg, m_goEndlessDungeonPartyInfo, m_goGuildRaidBtn, m_goDefenseDungeon,
           m_utGuildRaidDay, m_ulGuildRaidDay, m_usGuildRaidLock, m_usGuildRaidToday, m_ulGuildRaidNotice,
           m_ulBattleTip, m_udDefenseSkill, m_CpUIList_Skill)

private:
    void LoadRes();

    void SayIfEmpty(int nCnt, std::string_view strKey);
    void UpdateUI_Slot_Unit(int nListIdx, int nDataIdx);
    void UpdateUI_Slot_Friend(int nListIdx, int nDataIdx);
    void UpdateUI_Slot_Skill(int nListIdx, int nDataIdx);

    // The steps of UpdateUI
    void UpdateUI_Touch();
    void TrialPartyCheck(); // marks whom the tower's floor refuses
    void UpdateUI_PartyInfo();
    void UpdateUI_Sort();
    void UpdateUI_Layout();
    void UpdateUI_CostIcon();
    void UpdateUI_State();
    void UpdateUI_KW();
    void UpdateUI_Tutorial();
    void UpdateUI_AutoReplayBtn();

    // What the right side shows
    void UpdateUI_HeroManagement_EditParty();
    void UpdateUI_SelectFriend();
    void UpdateUI_ClearProc();
    void UpdateUI_EnterBattle();
    void UpdateUI_EDParty();
    void UpdateUI_GuildRaid();
    void UpdateUI_Skill();

    struct ORDER { // of the list of heroes
        eListState kind = eListState::CNT;
        eSortUnit key = eSortUnit::CNT;
        eHighLow direction = eHighLow::High;
        bool operator==(const ORDER&) const = default;
    };
    ORDER m_Order;
};
