#pragma once

#include "heroes/CpUI_UnitIcon.h"
#include "player/model/CBAUserInfo.h"
#include "ui/Window.h"

// The arena's window: the player's rank and class, five opponents, and how often he can still fight today.

// An opponent.
class CpUI_BattleArena_PartyInfo : public Component {
public:
    void UpdateUI(const CBAUserInfo& info);

    Ref<CpUI_UnitIcon> m_cpParty; // who leads his first party
    Ref<Label> m_ulName, m_ulRank_Value, m_ulPowerValue;
    Ref<Sprite> m_usBtn; // to fight him
    FIELDS(m_cpParty, m_ulName, m_ulRank_Value, m_ulPowerValue, m_usBtn)
};

class CpUI_BattleArena : public Window<CpUI_BattleArena> {
public:
    static constexpr WindowPlan Plan{
        .strTemplate = "pf_BattleArena", .eRoot = eUIRoot::Normal, .bFadeIn = false};

    static void Show(bool bShow);

    // Nothing happens while it is closed.
    static void UpdateUI();
    static void UpdateUI_Alram();   // news in the records
    static void UpdateUI_InitBtn(); // what can be bought

    void OnCreated() override;
    void OnUpdate() override;

    Ref<Object> m_upTargetList;
    Array<Ref<CpUI_BattleArena_PartyInfo>, 5> m_cpTarget;
    Ref<Object> m_goChoice, m_goMaxRank; // there are some, or nobody is better
    // The player
    Ref<Picture> m_utArenaGrade;
    Ref<Label> m_ulMyRank_Value, m_ulMyRank_Grade, m_ulJoinPartyPowerValue;
    // Today's fights
    Ref<Label> m_ulCountValue, m_ulCoolTimeValue;
    Ref<Sprite> m_usBtnCount;
    Ref<Object> m_goCoolTime,
        m_goReady; // the clock with the button that ends the waiting, or nothing to wait for
    Array<Ref<Picture>, 2> m_utGem;
    Array<Ref<Label>, 2> m_ulGem;
    Ref<Sprite> m_usRecordAlram, m_usSeasonGiftBtn;
    FIELDS(m_upTargetList, m_goChoice, m_goMaxRank, m_utArenaGrade, m_ulMyRank_Value, m_ulMyRank_Grade,
           m_ulJoinPartyPowerValue, m_ulCountValue, m_ulCoolTimeValue, m_usBtnCount, m_goCoolTime, m_goReady,
           m_utGem, m_ulGem, m_usRecordAlram, m_usSeasonGiftBtn)

private:
    void UpdateUI_MyInfo();
    void UpdateUI_PartyInfo();
    void UpdateUI_TargetList();
    void UpdateUI_RemainInfo();

    bool m_bCoolTime = false; // runs
};
