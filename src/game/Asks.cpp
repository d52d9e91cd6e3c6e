/*
 * Defines functions that lower parts declare, by passing each call on to the feature that knows
 * the answer. That way the callers needn't include the features themselves.
 */
#include "ui/Asks.h"

#include "arena/BattleArena.h"
#include "battle/Stage.h"
#include "heroes/UnitUpgrade.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "social/Chatting.h"
#include "store/Store.h"
#include "tooltips/TooltipSoulScroll.h"

// What the parts below the features ask of them.

bool Asks::IsReplaying() {
    if (User::bAutoReplay) return true;
    // Outside a stage, or in one without a row, the answer is no.
    return Stage::m_Stage && Stage::m_Stage->tbl && StageTbl::CanReplay(Stage::m_Stage->tbl->StageType);
}

std::string_view Asks::ArenaClassAt(int nRank) {
    // Takes two steps: the rank gives a class, and the class gives its text.
    return BattleArena::GetArenaClassString(BattleArena::GetArenaClass(nRank));
}

Row<CStoreData> Asks::GoodsToBuy() { return Store::m_StoreData; }

void User::Announce(Row<CUnitData> hero) { Chatting::SendChattingMsg(GameID, eChatting::Unit, hero->wIdx); }
void User::Announce(Row<CItemData> item) { Chatting::SendChattingMsg(GameID, eChatting::Item, item->wIdx); }

bool InvenSort::IsPetGrowing() { return UnitUpgrade::m_eUpGradeUnit == UnitUpgrade::eUpGradeUnit::Pet; }

void User::UnlockSoulScrolls() { TooltipSoulScroll::SoulScrollUnlockRefresh(); }
