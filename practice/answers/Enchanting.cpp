/*
 * Raises a hero's enchantment by one level for gold and pieces. The hero's own pieces are used
 * first, and those that fit everybody make up the rest. Everything is checked before anything is
 * taken, and the reply carries the changed hero, the money and the used items.
 */
#include "heroes/UnitEnchant.h"

#include "data/tables/UnitTbl.h"
#include "net/protocol/NetResult.h"
#include "practice/Answers.h"
#include "practice/answers/Bag.h"
#include "practice/answers/Heroes.h"
#include "practice/answers/Player.h"
#include "practice/answers/Quests.h"

// He has so many of them.
static int CountOf(std::uint16_t wPiece) {
    const ITEM_DATA_S* pieces = bag->Find(*ItemTbl::GetData(wPiece));
    return pieces ? int(pieces->nCount) : 0;
}
static ITEM_S_S Use(std::uint16_t wPiece, int nCnt) {
    // With nothing to use the bag isn't asked, since it may hold no such piece and Find would have
    // nothing to point to.
    return nCnt == 0 ? ITEM_S_S() : bag->Use(bag->Find(*ItemTbl::GetData(wPiece))->Serial, nCnt);
}

static const Answers answers{
    [](const UNIT_ENCHANT_REQ_C_TO_S& req) {
        UNIT_ENCHANT_RES_S_TO_C res{{.nResult = I32(NET_RESULT::RES_FAILED)}};
        UNIT_DATA_S* hero = heroes->Find(req.EnchantUnit);
        Row<CUnitData> row = hero ? UnitTbl::GetData(hero->wIdx) : nullptr;
        Row<CItemData> piece = row ? ItemTbl::GetData(row->strEnchantMaterial) : nullptr;
        // The cost is that of the next level.
        auto [nGold, nPieces] = UnitEnchant::CostOf(hero ? hero->byEnchant + 1 : 0);
        if (!piece || nPieces == 0) return res;
        // With 10 needed and 7 of his own, 3 must come from the pieces for all.
        int nOwn = std::min(CountOf(piece->wIdx), nPieces), nForAll = nPieces - nOwn;
        if (CountOf(UnitEnchant::PieceForAll) < nForAll) return res;
        // Gold comes last among the checks, so that a lack of pieces costs none.
        if (!player->Pay(&USER_DATA_S::nMoney, nGold)) {
            res.nResult = NET_RESULT::RES_NEED_MORE_MONEY;
            return res;
        }
        hero->byEnchant += 1;
        Happened(eQuestGoal::Unit_Enchant);
        return UNIT_ENCHANT_RES_S_TO_C{
            .EnchantUnit = *hero,
            .nMoney = player->data.nMoney,
            .aMatItem{Use(piece->wIdx, nOwn), Use(UnitEnchant::PieceForAll, nForAll)}};
    },
};
