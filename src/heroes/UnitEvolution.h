#pragma once

#include "data/tables/EvolutionDataTbl.h"
#include "net/protocol/Unit.h"
#include "player/model/CUnitInfo.h"

// Heroes and pets reach the next grade, by a recipe or with a slime that is some grades ahead. Heroes of the
// highest grade awaken to a second nature, or take up a new calling with the help of another hero.

namespace UnitEvolution {

void Show(bool bShow, int nState, bool bDestroyImmediately);
void UpdateUI(); // nothing happens while the window is closed

inline std::int64_t m_lBaseUnit = 0;  // who evolves, by his serial
inline std::int64_t m_PrevSerial = 0; // who did last; he is chosen when nobody else is
inline std::int64_t m_MaterialUnit = 0;
inline eUnitDataType m_eUnit = eUnitDataType::Human;
Shared<CUnitInfo> Base(); // none when it is nobody

// Their numbers are the server's.
enum class eKind { Evolution, Pet, Awaken, Change, CNT };
enum class eMaterial { Recipe, Slime, Found = 8, Chosen = 9 }; // the last two are for a new calling

// What it takes and what comes of it, in the state that the window is in
struct Plan {
    eKind kind = eKind::Evolution;
    eMaterial material = eMaterial::Recipe;
    Shared<CUnitInfo> result; // none when he can't
    int nGold = 0;
    Shared<CUnitInfo> helper; // who goes for it
    Row<CUnitData> companion; // whom the player must own for it
    Row<CItemData> item;
    int nItemCnt = 0;
};
Plan CurPlan();
int GetCountOf(Row<CItemData> item); // how many the player has, wherever they lie

// By the rules of the game
bool IsGrown(const CUnitInfo& unit, eKind kind);                 // enough for it
bool IsMaster(const CUnitData& unit);                            // who teaches others a new calling
Row<CEvolutionData> RecipeOf(const CUnitInfo& unit, eKind kind); // none when he can't
int SlimePrice(const CUnitData& slime);                          // 0 when it is too weak
Row<CUnitData> AfterSlime(const CUnitData& unit, const CUnitData& slime);
CUnitInfo Promoted(const CUnitInfo& unit, Row<CUnitData> into, eKind kind);

// The picker: for who evolves, and for the one who helps
void ProcClickInvenUnitPopUpSlot(int nUIIdx);
void ClickMaterial(int nUIState, int nMaterialState); // 0: nobody helps after all

// Panels about a material of the recipe, and about what would become of him
void ProcSelectMaterialItem(int nMaterialIdx);
void ShowTooltipUnit(int nValue);

void SendUnitEvolutionReq(); // asks first
void CheckEvol();            // the player has agreed
void RecvUnitEvolutionRes(const EVOLUTION_UNIT_RES_S_TO_C& recv);

}
