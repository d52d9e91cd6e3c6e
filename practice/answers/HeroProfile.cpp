/*
 * Answers three requests by changing the player's kept heroes, gold and bag. Each handler checks
 * what the request names before it takes payment, and raises levels or hands out items only after
 * that, so its refusals come before any level or item is touched. The replies then report the
 * values as they stand after the change.
 */
#include "core/Def.h"
#include "heroes/MedalUpgrade.h"
#include "net/protocol/Item.h"
#include "practice/Answers.h"
#include "practice/answers/Bag.h"
#include "practice/answers/Heroes.h"
#include "practice/answers/Player.h"
#include "practice/answers/Quests.h"

// What a player does in his heroes' profiles: teach them and pin medals on them. And he exchanges essences.

namespace {

using enum NET_RESULT;

// None for what no hero can learn now.
Row<CSkillData> NextSkill(const UNIT_DATA_S& unit, int nSlot) {
    // CanLearn and the skill rows need a CUnitInfo, so a temporary one is filled from the stored
    // unit. Nothing goes back into the unit, which is const here.
    CUnitInfo info;
    info.UpdateData(unit, false);
    return CanLearn(info, nSlot) ? info.aSkill[nSlot].tbl : nullptr;
}

}

static const Answers answers{
    [](const UNIT_SKILL_LV_UP_REQ_C_TO_S& req) {
        using Reply = UNIT_SKILL_LV_UP_RES_S_TO_C;
        UNIT_DATA_S* unit = heroes->Find(req.UnitSerial);
        if (!unit) return Refused<Reply>(RES_INVALID_SERIAL);
        Row<CSkillData> skill = NextSkill(*unit, req.bySkillIdx);
        if (!skill) return Refused<Reply>(RES_FAILED);
        // A reference into the stored unit: the price is worked out from the level before the
        // raise, and the raise then writes straight into the unit.
        I32& level = unit->aSkillLevel[req.bySkillIdx];
        if (!player->Pay(&USER_DATA_S::nMoney, skill->CostAfter(level)))
            return Refused<Reply>(RES_WANT_FOR_GOLD);
        level += 1;
        bool isPet = UnitTbl::GetData(unit->wIdx)->unitDataType == eUnitDataType::Pet;
        // A pet has the level of this slot in a second field too, so both are brought to the same
        // number.
        if (isPet && req.bySkillIdx == Def::PET_EXSKILL_SLOT) unit->byExSkillLevel = level;
        return Reply{.UnitSerial = unit->Serial,
                     .bySkillIdx = req.bySkillIdx,
                     .bySkillLv = U8(int(level)),
                     .nGold = player->data.nMoney,
                     .byType = req.byType};
    },
    [](const MEDAL_UPGRADE_REQ_C_TO_S& req) {
        using Reply = MEDAL_UPGRADE_RES_S_TO_C;
        // The first entry of aItem names the hero; the medals he is given follow from the second
        // on.
        UNIT_DATA_S* hero = heroes->Find(req.aItem[0].Serial);
        if (!hero || hero->wMedalLevel >= MedalUpgrade::LastLevel) return Refused<Reply>(RES_INVALID_SERIAL);
        int nExp = 0, nCost = 0;
        std::span medals = std::span(req.aItem).subspan(1);
        for (const MEDAL_S& given : medals) {
            // Serial 0 is an empty place among the medals.
            if (given.Serial == 0) continue;
            const ITEM_DATA_S* medal = bag->Find(given.Serial);
            Row<CItemData> row = RowOf(medal);
            // A count below 1 would lower the sums of experience and cost, and one above the stack
            // would count medals that aren't there.
            if (!row || row->itemType != eItemType::Medal || given.nCnt < 1 || given.nCnt > medal->nCount)
                return Refused<Reply>(RES_INVALID_ITEM_SERIAL);
            nExp += row->nExp * given.nCnt;
            nCost += row->nCost * given.nCnt;
        }
        if (nExp == 0) return Refused<Reply>(RES_INVALID_ITEM_SERIAL);
        // Paid only now, when every entry has passed, so a bad medal late in the list costs no
        // gold.
        if (!player->Pay(&USER_DATA_S::nMoney, nCost)) return Refused<Reply>(RES_WANT_FOR_GOLD);
        for (const MEDAL_S& given : medals) bag->Spend(given.Serial, given.nCnt);
        LevelWithin reached = MedalUpgrade::After(*hero, nExp);
        // Level and experience are one result of MedalUpgrade::After and have to be stored
        // together.
        hero->wMedalLevel = reached.nLevel;
        hero->nMedalExp = ToWhole<int>(reached.fExp);
        Happened(eQuestGoal::Unit_MedalUpgrade);
        return Reply{.aItem = req.aItem,
                     .wLv = hero->wMedalLevel,
                     .nExp = hero->nMedalExp,
                     .nMoney = player->data.nMoney};
    },
    [](const EXCHANGE_ESSENCE_REQ_C_TO_S& req) {
        using Reply = ITEM_MAKE_RES_S_TO_C;
        Row<CItemData> given = ItemTbl::GetData(req.wChangeIdx),
                       wanted = ItemTbl::GetData(req.wChangedEssenceIdx);
        auto isEssence = [](Row<CItemData> row) { return row && row->itemType == eItemType::Essence; };
        int nCount = req.ChangeEssence.nCnt;
        // The request names kinds of essence instead of serials, so the bag is searched by table
        // row.
        const ITEM_DATA_S* own = isEssence(given) ? bag->Find(*given) : nullptr;
        // Three essences give two others: for 9 the request must ask for 9 / 3 * 2 = 6, while 10
        // is refused because it can't be divided by three.
        bool bFair = nCount > 0 && nCount % 3 == 0 && req.wChangedEssenceCount == nCount / 3 * 2;
        if (!own || !isEssence(wanted) || given == wanted || !bFair || own->nCount < nCount)
            return Refused<Reply>(RES_FAILED);
        Reply res{.nMoney = player->data.nMoney,
                  .nCreateCnt = I32(int(req.wChangedEssenceCount)),
                  .nResultType = I32(1)};
        constexpr int Essence = 2;
        res.byMakeIdx = Essence;
        res.nResult = I32(RES_ESSENCE_CHANGE_SUCCES);
        res.aItem[0] = bag->Use(own->Serial, nCount);
        I64 serial = bag->Win(wanted->code, req.wChangedEssenceCount).Serial;
        // Looked up by its serial after the win, so that the reply shows the entry as the bag now
        // holds it.
        res.Create = *bag->Find(serial);
        return res;
    },
};
