#pragma once

#include "core/Def.h"
#include "data/tables/ItemTbl.h"
#include "net/protocol/Unit.h"
#include "player/model/CUnitInfo.h"

// Enchanting: up to ten times a hero becomes stronger for gold and pieces. His own pieces are used up first,
// and pieces that are good for everybody make up for what is missing.

namespace UnitEnchant {

void Show(bool bShow, int nState);

inline std::int64_t m_lBaseUnit = 0; // the chosen one, by its serial
inline eUnitDataType m_eUnit = eUnitDataType::Human;

constexpr int Most = Def::UNIT_ENCHANT_MAX;
// What each time costs; none when there is no further one.
struct Cost {
    int nGold = 0, nPieces = 0;
};
Cost CostOf(int nEnchant);

// What the next time takes, and what the player has for it. Without a piece the hero can't be enchanted, or
// not any further.
struct Need : Cost {
    Row<CItemData> piece;
    int nOwn = 0, nForAll = 0;

    int Missing() const { return std::max(nPieces - nOwn, 0); } // of his own pieces
    bool HasPieces() const { return nForAll >= Missing(); }
};
Need NeedOf(const CUnitInfo& hero);
constexpr std::uint16_t PieceForAll = Def::MASTER_PIECE_INDEX;

// The window in which the hero is chosen
void ProcClickInvenUnitPopUpSlot(int nUIIdx);

// Asks first.
void SendUnitEnchantReq();
void RecvUnitEnchantRes(const UNIT_ENCHANT_RES_S_TO_C& recv);

}
