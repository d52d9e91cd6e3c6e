#pragma once

#include "heroes/CpUI_UnitIcon.h"
#include "net/protocol/Arena.h"
#include "ui/CpUIList.h"
#include "ui/Window.h"
#include "ui/commands/CpCmd.h"

// The player's latest battles in the arena: those that he went into, and those in which others attacked him.

class CpUI_BattleArena_RecordInfo : public Component {
public:
    void UpdateUI(const BATTLE_ARENA_RECORD_LIST_DATA& battle);

    Ref<Label> m_ulResut;
    Ref<Label> m_ulLevel; // and the name of the other player
    Ref<Label> m_ulTime_value;
    Ref<CpUI_UnitIcon> m_cpUnit;
    Ref<CpCmd> m_CmdVisit; // gets the row
    FIELDS(m_ulResut, m_ulLevel, m_ulTime_value, m_cpUnit, m_CmdVisit)
};

class CpUI_BattleArena_Record : public Window<CpUI_BattleArena_Record> {
public:
    static constexpr WindowPlan Plan{
        .strTemplate = "BattleArena_Record", .vPos{0, 0, -100}, .bFadeIn = false};

    static void Show(bool bShow);
    // Whom the player fought, by the row; empty for nobody.
    static std::string NameAt(int nListIdx);

    void OnCreated() override;

    Ref<CpUIList> m_ulRankList;
    List<Ref<CpUI_BattleArena_RecordInfo>> m_cpRecordInfo;
    Ref<Label> m_ulEmpty; // instead of the rows
    FIELDS(m_ulRankList, m_cpRecordInfo, m_ulEmpty)
};
