#pragma once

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

inline bool m_bCoolTime = false;     // the player's skills are ready again at once
inline bool m_bUnbetable = false;    // nothing does damage
inline bool m_bTutorialSkip = false; // the player has been shown everything
inline bool m_bUpdateUnit = false;   // the hero in the hero's panel moves

inline Ref<Object> m_This; // the open console

void Show(bool bShow);
void Toggle();
// Runs an eCheat with the text that stands in the field. Nothing happens while the console is closed.
void ProcCheat(int nValue);

}
