/*
 * Plays a beginner between his battles, who turns everything he has into stronger heroes. Each way
 * of growing looks through his possessions, sends the same requests as the game does and returns
 * how many were granted; Does tells whether a request was, so a refusal is an ordinary end and not
 * an error. Two views of the player are in use: what the practice answers keep, such as bag,
 * heroes and parties, and the game's own model in User, which EnterAsPlayer brings up to date.
 * Grow goes through the ways in their order and keeps account of what each has achieved and cost.
 */
#include "Beginner.h"

#include "crafting/Enhancing.h"
#include "crafting/Recipe.h"
#include "heroes/UnitEnchant.h"
#include "heroes/UnitEvolution.h"
#include "heroes/UnitUpgrade.h"
#include "net/protocol/Explore.h"
#include "net/protocol/Item.h"
#include "net/protocol/NetResult.h"
#include "net/protocol/Quest.h"
#include "net/protocol/Unit.h"
#include "player/Possessions.h"
#include "player/model/CItem.h"
#include "player/sort/InvenSort.h"
#include "practice/Enter.h"
#include "practice/answers/Bag.h"
#include "practice/answers/Heroes.h"
#include "practice/answers/Parties.h"
#include "practice/answers/Player.h"
#include "practice/answers/Stages.h"

namespace {

// A party has six places, but only the first five are filled and looked after here.
constexpr int Members = 5;

// A reference into the kept party itself: whoever writes to it changes the party without a
// request.
Array<I64, 6>& Places() {
    auto& set = parties->sets[eParty::Normal];
    return set.aParty[set.byCurPartyIdx];
}
// Empty places and serials that User doesn't know are left out, so the list may be shorter than
// five or even empty.
List<Shared<CUnitInfo>> Party() {
    List<Shared<CUnitInfo>> party;
    for (I64 serial : std::span(Places()).first(Members))
        if (Shared<CUnitInfo> hero = User::GetUnit(serial)) party.push_back(hero);
    return party;
}
// Looks at all six places. Serial 0 would be found in any empty one, so it must not be asked for.
bool IsInParty(I64 serial) { return std::ranges::find(Places(), serial) != Places().end(); }

// What his heroes will soon need to reach the next grade isn't spent on anything else.
int Savings() {
    // A hero with a highest level of 30 counts from level 25 on. The gold for all such heroes is
    // added up.
    constexpr int Soon = 5; // levels
    int savings = 0;
    for (const Shared<CUnitInfo>& hero : Party())
        if (Row<CEvolutionData> recipe = UnitEvolution::RecipeOf(*hero, UnitEvolution::eKind::Evolution);
            recipe && hero->data.byLevel + Soon >= CUnitInfo::GetMaxLevel(*hero))
            savings += recipe->aInfo[0].material.nGold;
    return savings;
}
// With 1000 gold and savings of 400 a price of 600 is still possible, one of 601 isn't.
bool CanSpare(int gold) { return player->data.nMoney - gold >= Savings(); }

// Rewards of quests and stages, boxes, heroes that are whole now
int Collect() {
    int times = 0;
    // A quest that has been rewarded may be followed by another of the same type that is finished
    // too, so each type is asked until it is refused.
    for (int chain = 0; chain <= 80; ++chain)
        while (Does<QUEST_REWARD_RES_S_TO_C>(QUEST_REWARD_REQ_C_TO_S{.byQuestType = U8(chain)})) ++times;
    // Goes through a copy, here and in the loops below, because a granted request may change the
    // list.
    for (const STAGE_DATA_S& stage : List(stages->open))
        times +=
            Does<STAGE_LV_MAX_REWARD_RES_S_TO_C>(STAGE_LV_MAX_REWARD_REQ_C_TO_S{.wStageIdx = stage.wIdx});
    for (const ITEM_DATA_S& item : List(bag->items))
        if (ItemTbl::GetData(item.wIdx)->itemType == eItemType::RandomBox)
            while (
                Does<ITEM_USE_RANDOMBOX_RES_S_TO_C>(ITEM_USE_RANDOMBOX_REQ_C_TO_S{.ItemSerial = item.Serial}))
                ++times;
    for (const ITEM_DATA_S& piece : List(bag->pieces))
        times += Does<MAKE_PIECE_RES_S_TO_C>(MAKE_PIECE_REQ_C_TO_S{.aSerial = {piece.Serial}});
    return times;
}

bool IsSlime(const UNIT_DATA_S& unit) { return UnitTbl::GetData(unit.wIdx)->classType == eClassType::Etc; }

// Whoever is there takes a free place.
int Join() {
    // The inner loop runs on after a place has been filled, but the test for 0 lets nobody else
    // in. As the party is read anew for each hero, nobody gets two places.
    int times = 0;
    for (I64& place : std::span(Places()).first(Members))
        for (const UNIT_DATA_S& hero : heroes->units)
            if (place == 0 && !IsInParty(hero.Serial) && !IsSlime(hero)) place = hero.Serial, ++times;
    return times;
}

// Whoever wears something plain gets the better piece that can be made from such a one.
int Make() {
    int times = 0;
    // Recipes are numbered from 1.
    for (int i = 1; i <= ItemMakeDataTbl::CountData(); ++i) {
        Row<CItemMakeData> recipe = ItemMakeDataTbl::GetData(i);
        Row<CItemData> row = recipe->aInfo.nResultType == eMakeType::Item
                                 ? ItemTbl::GetData(recipe->aInfo.resultItem)
                                 : nullptr;
        if (!row || !IsEquipment(*row)) continue;
        // Somebody in the party has to be able to wear it and must have nothing in that place, or
        // something of a lower grade.
        bool isWanted = std::ranges::any_of(Party(), [&](const Shared<CUnitInfo>& hero) {
            const Own<CItem>& worn = hero->equip[int(row->itemType)];
            return CUnitInfo::CanEquip(hero->tbl, row) &&
                   (!worn->IsValid() || worn->m_Tbl->nGrade < row->nGrade);
        });
        if (!isWanted || !CanSpare(recipe->aInfo.material.nGold)) continue;
        // The first entry names what is to be made, not a serial; the materials follow from place
        // 1. Pieces that somebody wears are never used up, and a material that is missing leaves
        // its place at 0.
        ITEM_MAKE_REQ_C_TO_S req{.byMakeIdx = U8(1), .aSerial = {I64(row->wIdx)}};
        for (int place = 0; const Recipe::CMaterial& material : Recipe::MaterialsOf(recipe->aInfo))
            for (++place; const ITEM_DATA_S& own : bag->items)
                if (ItemTbl::GetData(own.wIdx)->code == material.code && !heroes->Wear(own.Serial))
                    req.aSerial[place] = own.Serial;
        times += Does<ITEM_MAKE_RES_S_TO_C>(req);
    }
    return times;
}

int Dress() {
    int times = 0;
    for (const Shared<CUnitInfo>& hero : Party())
        for (int slot = 0; slot < 4; ++slot) {
            // If the best piece is worn by anyone, this hero included, the slot stays as it is;
            // nothing is taken from one hero for another.
            Shared<CItem> best = User::GetBestItem(hero, eEquipSlot(slot), eSortBestItem::Standard);
            if (!best || heroes->Wear(best->m_Data.Serial)) continue;
            EQUIP_ITEM_REQ_C_TO_S req{.UnitSerial = hero->data.Serial};
            req.aItemSerial[slot] = best->m_Data.Serial;
            times += Does<EQUIP_ITEM_RES_S_TO_C>(req);
            // The next choice is made from User, which has to know who wears what by now.
            EnterAsPlayer();
        }
    return times;
}

// Essences: three become two of another element, ten a greater one.

int CountOf(const CItemData& essence) {
    auto own = std::ranges::find(bag->essences, essence.wIdx, &ITEM_DATA_S::wIdx);
    return own == bag->essences.end() ? 0 : int(own->nCount);
}

// Counts first and exchanges afterwards, so nothing is spent when the number can't be reached.
// Only essences of the same grade are taken, and only in whole lots: seven of another element give
// four.
bool Exchange(const CItemData& wanted, int count) {
    auto isOther = [&](const ITEM_DATA_S& own) {
        return own.wIdx != wanted.wIdx && ItemTbl::GetData(own.wIdx)->nGrade == wanted.nGrade;
    };
    int possible = CountOf(wanted);
    for (const ITEM_DATA_S& own : bag->essences)
        if (isOther(own)) possible += own.nCount / 3 * 2;
    if (possible < count) return false;
    for (const ITEM_DATA_S& own : List(bag->essences)) {
        // Rounded up: if three are missing, two lots turn six into four, one more than needed. The
        // count is taken anew for each essence, so the lots become fewer as the goal comes nearer,
        // and 0 once it is reached.
        int lots = isOther(own) ? std::min(own.nCount / 3, (count - CountOf(wanted) + 1) / 2) : 0;
        if (lots <= 0) continue;
        Ask<ITEM_MAKE_RES_S_TO_C>(EXCHANGE_ESSENCE_REQ_C_TO_S{.ChangeEssence = {own.Serial, I32(3 * lots)},
                                                              .wChangedEssenceIdx = U16(wanted.wIdx),
                                                              .wChangedEssenceCount = U16(2 * lots),
                                                              .wChangeIdx = own.wIdx});
    }
    return CountOf(wanted) >= count;
}

// Tries the same grade first, then one grade below, from an essence that he owns and whose recipe
// leads to the wanted one. It goes down no further than that.
bool Gather(const CItemData& wanted, int count) {
    if (Exchange(wanted, count)) return true;
    for (const ITEM_DATA_S& own : List(bag->essences)) {
        Row<CItemData> lesser = ItemTbl::GetData(own.wIdx);
        Row<CItemMakeData> recipe = Recipe::Of(lesser);
        if (!recipe || recipe->aInfo.resultItem != wanted.code) continue;
        // If two are missing and each takes ten, twenty of the lesser kind are needed. The gold is
        // checked before the exchange, so that no essences are given away for something he can't
        // pay for.
        int missing = count - CountOf(wanted), each = recipe->aInfo.material.aItem[0].nCnt;
        if (player->data.nMoney < missing * recipe->aInfo.material.nGold ||
            !Exchange(*lesser, missing * each))
            return false;
        constexpr int Essence = 2;
        for (int i = 0; i < missing; ++i)
            Ask<ITEM_MAKE_RES_S_TO_C>(
                ITEM_MAKE_REQ_C_TO_S{.byMakeIdx = U8(Essence), .aSerial = {own.Serial, own.Serial}});
        return CountOf(wanted) >= count;
    }
    return false;
}

int Evolve() {
    int times = 0;
    for (const Shared<CUnitInfo>& hero : Party()) {
        // Only a hero at his highest level can go on to the next grade.
        if (!CUnitInfo::CheckLvMax(*hero)) continue;
        EVOLUTION_UNIT_REQ_C_TO_S req{.EvoUnit = hero->data.Serial};
        for (const UNIT_DATA_S& unit : heroes->units)
            if (UnitEvolution::AfterSlime(*hero->tbl, *UnitTbl::GetData(unit.wIdx)))
                req.MatUnit = unit.Serial;
        // A fitting slime is tried before essences. If it is refused, both fields are cleared
        // again, so that the second request doesn't name it.
        if (req.MatUnit != 0) {
            req.MatType = U16(UnitEvolution::eMaterial::Slime);
            if (Does<EVOLUTION_UNIT_RES_S_TO_C>(req)) {
                ++times;
                continue;
            }
            req.MatUnit = req.MatType = 0;
        }
        Row<CEvolutionData> recipe = UnitEvolution::RecipeOf(*hero, UnitEvolution::eKind::Evolution);
        // Compared with all his gold and not through CanSpare: this is what the savings are for.
        if (!recipe || player->data.nMoney < recipe->aInfo[0].material.nGold) continue;
        const auto& material = recipe->aInfo[0].material.aItem[0];
        if (Gather(*ItemTbl::GetData(material.code), material.nCnt))
            times += Does<EVOLUTION_UNIT_RES_S_TO_C>(req);
    }
    return times;
}

int Awaken() {
    int times = 0;
    // Nothing is checked beforehand; whoever isn't ready is refused and adds 0.
    for (const Shared<CUnitInfo>& hero : Party())
        times += Does<EVOLUTION_UNIT_RES_S_TO_C>(EVOLUTION_UNIT_REQ_C_TO_S{
            .byType = U8(UnitEvolution::eKind::Awaken), .EvoUnit = hero->data.Serial});
    return times;
}

// Slimes are for eating, unless they help heroes to the next grade.
int Feed() {
    int times = 0;
    for (const UNIT_DATA_S& food : List(heroes->units)) {
        Row<CUnitData> row = UnitTbl::GetData(food.wIdx);
        if (!IsSlime(food) || UnitEvolution::SlimePrice(*row) > 0 || !CanSpare(row->nUpgradeCost)) continue;
        List<Shared<CUnitInfo>> party = Party();
        // The hero with the lowest level eats first. One who is full counts as 1000 and so comes
        // after all others.
        auto hungry = std::ranges::min_element(party, {}, [](const Shared<CUnitInfo>& hero) {
            return CUnitInfo::CheckLvMax(*hero) ? 1000 : int(hero->data.byLevel);
        });
        if (hungry == party.end()) break;
        times += Does<UPGRADE_UNIT_RES_S_TO_C>(
            UPGRADE_UNIT_REQ_C_TO_S{.UnitSerial = (*hungry)->data.Serial, .aMaterial = {food.Serial}});
        // Levels are read from User, so it is renewed after each meal and the party is fetched
        // again in the next round.
        EnterAsPlayer();
    }
    return times;
}

int Teach() {
    int times = 0;
    for (const Shared<CUnitInfo>& hero : Party())
        for (int slot = 0; slot < std::ssize(hero->aSkill); ++slot)
            while (CanLearn(*hero, slot) &&
                   CanSpare(hero->aSkill[slot].tbl->CostAfter(hero->data.aSkillLevel[slot])) &&
                   Does<UNIT_SKILL_LV_UP_RES_S_TO_C>(UNIT_SKILL_LV_UP_REQ_C_TO_S{
                       .UnitSerial = hero->data.Serial, .bySkillIdx = U8(slot)})) {
                // The hero in hand is raised by hand, so that the next round checks the next level
                // and its price instead of the same one again.
                hero->data.aSkillLevel[slot] += 1;
                ++times;
            }
    return times;
}

// With whetstones and whatever nobody wears; first what has been enhanced least.
int Enhance() {
    int times = 0;
    for (const ITEM_DATA_S& spare : List(bag->items)) {
        if (!Enhancing::IsMaterial(*ItemTbl::GetData(spare.wIdx)) || heroes->Wear(spare.Serial)) continue;
        // A stack is used up one by one, since after each piece another item may be the one
        // enhanced least. It is therefore searched for anew each time, and among equals the first
        // is taken.
        for (int i = 0; i < spare.nCount; ++i) {
            const ITEM_DATA_S* least = nullptr;
            for (const ITEM_DATA_S& item : bag->items)
                if (heroes->Wear(item.Serial) && (!least || item.byUpgrade < least->byUpgrade)) least = &item;
            // Leaves the method altogether: another material wouldn't change the item or its
            // price.
            if (!least || !CanSpare(Enhancing::Price(*ItemTbl::GetData(least->wIdx), least->byUpgrade)))
                return times;
            times += Does<ITEM_UPGRADE_RES_S_TO_C>(ITEM_UPGRADE_REQ_C_TO_S{
                .UpgradeItemSerial = least->Serial, .aMaterialSerial = {spare.Serial}});
        }
    }
    return times;
}

int Enchant() {
    int times = 0;
    // The price is that of the next level. Without enough gold to spare the request isn't sent at
    // all, and each hero gets one attempt.
    for (const Shared<CUnitInfo>& hero : Party())
        times += CanSpare(UnitEnchant::CostOf(hero->data.byEnchant + 1).nGold) &&
                 Does<UNIT_ENCHANT_RES_S_TO_C>(UNIT_ENCHANT_REQ_C_TO_S{.EnchantUnit = hero->data.Serial});
    return times;
}

}

// The list is made once and lives on, so marks and sums remain from one call to the next. The
// order counts: gold and items are collected before they are spent, places are filled before
// anyone is equipped, and pieces are made before they are put on.
std::span<Beginner::Way> Beginner::Ways() {
    static Way ways[] = {{"collect", Collect}, {"join", Join},     {"make", Make}, {"dress", Dress},
                         {"evolve", Evolve},   {"awaken", Awaken}, {"feed", Feed}, {"enchant", Enchant},
                         {"enhance", Enhance}, {"teach", Teach}};
    return ways;
}

void Beginner::Grow() {
    for (Way& way : Ways()) {
        if (way.isLeftOut) continue;
        // Each way starts from a model that knows what the ways before it have changed.
        EnterAsPlayer();
        int before = player->data.nMoney;
        way.times += way.go();
        // Spent gold counts as positive, income as negative: from 500 to 800 gives -300.
        way.gold += before - player->data.nMoney;
    }
}
