#pragma once

#include "core/debug/CheatFlags.h"
#include "platform/scene/Object.h"

// The developer's console: a field for a text and buttons that run a command with it. Most commands ask the
// server for something; those of battles work at once.

namespace Cheat {

enum class eCheat {
    Item,
    ItemCntMax,
    Unit,
    UnitLvMax,
    Money,
    Card,
    GP,
    OpenStage,
    OneKill,
    Special,
    Cooltime,
    Unbeatable,
    GameSpeed,
    Tutorial,
    UpdateUnit,
    ResetWanted,
    MaxStageReward,
    Gift,
    BattleArenaRank,
    Essence,
    EssenceCntMax,
    TrialCntMax,
    TrialClean,
    HallOfHeroReward,
    Pet,
    PetLvMax,
    GuildCheat,
    Piece,
    PieceMax,
    Medal,
    MedalMax,
    HCoin,
    SoulStone,
    VipUp,
    VipDown,
    AccountLv,
    GuildLv,
    UserConfirm,
    CNT
};

inline Ref<Object> m_This; // the open console

void Show(bool bShow);
void Toggle();
// Runs an eCheat with the text that stands in the field. Nothing happens while the console is closed.
void ProcCheat(int nValue);

}
