/*
 * Turns materials into items or heroes, feeds materials to equipment as experience, and mixes
 * three cards or three soul stones into one. The four answers share one order: check what the
 * request names, take the money, then use up the materials and hand out the result. Paying is the
 * last step that can refuse, so no material is lost to a refused request. Items and heroes are
 * passed around by serial and looked up again when needed, since using things up can change their
 * places in the bag.
 */
#include "core/Def.h"
#include "crafting/Enhancing.h"
#include "crafting/Mixing.h"
#include "crafting/Recipe.h"
#include "data/tables/UnitTbl.h"
#include "net/protocol/Card.h"
#include "net/protocol/Item.h"
#include "net/protocol/NetResult.h"
#include "practice/Answers.h"
#include "practice/Make.h"
#include "practice/answers/Bag.h"
#include "practice/answers/Heroes.h"
#include "practice/answers/Parties.h"
#include "practice/answers/Player.h"
#include "practice/answers/Quests.h"

// Making things, enhancing equipment, mixing cards and soul stones.

namespace {

using enum NET_RESULT;

// Making

enum class eMake { FromDesign, FromMaterials, Essence };

// Materials of a kind that are equal are found by their code, pieces of equipment by their serial.
ITEM_DATA_S* Material(const Recipe::CMaterial& material, I64 serial) {
    Row<CItemData> row = ItemTbl::GetData(material.code);
    ITEM_DATA_S* item = row->nOverlap > 1 ? bag->Find(*row) : bag->Find(serial);
    // The row is compared for a serial as well, so that no other item passes for the material. For
    // a missing item RowOf must not give this row, or nCount would be read from nothing.
    bool bFits = RowOf(item) == row && item->nCount >= material.nCnt;
    return bFits && !heroes->Wear(item->Serial) ? item : nullptr;
}

// Using up such a hero would leave equipment worn by nobody, or a party or heroes->face with the
// serial of somebody who is gone.
bool IsBusy(const UNIT_DATA_S& unit) {
    bool bWears = std::ranges::any_of(unit.Equip, [](I64 serial) { return serial != 0; });
    bool bFights = std::ranges::any_of(parties->sets, [&](const auto& set) {
        return std::ranges::any_of(set.aParty, [&](const auto& party) {
            return std::ranges::find(party, unit.Serial) != party.end();
        });
    });
    return bWears || bFights || unit.Serial == heroes->face;
}

// Uses things up and notes them in the reply in one go. The counters are the next free places in
// aItem and aSerial, so one Spending has to serve the whole request, and the reply must outlive
// it.
struct Spending {
    ITEM_MAKE_RES_S_TO_C& res;
    int nStacks = 0, nHeroes = 0;

    void Take(I64 serial, int nCount) { res.aItem[nStacks++] = bag->Use(serial, nCount); }
    void TakeHero(I64 serial) {
        heroes->Remove(serial);
        res.aSerial[nHeroes++] = serial;
    }
};

// Only checks and changes nothing. The nth serial belongs to the nth material of the recipe, and
// Make pairs them in the same way when it spends them.
NET_RESULT CheckMaterials(const CItemMakeInfo& recipe, std::span<const I64> aSerial) {
    std::set<std::int64_t> used;
    for (int i = 0; const Recipe::CMaterial& material : Recipe::MaterialsOf(recipe)) {
        I64 serial = aSerial[i++];
        if (material.nMatType == eMakeType::Item) {
            if (!Material(material, serial)) return RES_INVALID_ITEM_SERIAL;
            continue;
        }
        const UNIT_DATA_S* unit = heroes->Find(serial);
        // A hero is used up whole, so the same one can't count for two materials: the second
        // insert reports false.
        if (!unit || UnitTbl::GetData(unit->wIdx)->Code != material.code || IsBusy(*unit) ||
            !used.insert(serial).second)
            return RES_INVALID_SERIAL;
    }
    return RES_SUCCESS;
}

ITEM_MAKE_RES_S_TO_C Make(const ITEM_MAKE_REQ_C_TO_S& req) {
    constexpr auto Refuse = Refused<ITEM_MAKE_RES_S_TO_C>;
    auto kind = eMake(int(req.byMakeIdx));
    // The first serial has two meanings. When making from materials it is the index of an item's
    // row; otherwise it is the serial of something in the bag, whose row leads to the recipe.
    Row<CItemData> row = kind == eMake::FromMaterials
                             ? ItemTbl::GetData(static_cast<std::uint16_t>(req.aSerial[0]))
                             : RowOf(bag->Find(req.aSerial[0]));
    Row<CItemMakeData> recipe = Recipe::Of(row);
    if (!recipe) return Refuse(RES_INVALID_ITEM_SERIAL);
    const CItemMakeInfo& info = recipe->aInfo;
    auto aSerial = std::span<const I64>(req.aSerial).subspan(1);
    // An essence goes on even when there is no room; the other kinds are refused here, before
    // anything is paid.
    if (NET_RESULT room = bag->RoomFor(info.resultItem); room != RES_SUCCESS && kind != eMake::Essence)
        return Refuse(room);
    if (NET_RESULT result = CheckMaterials(info, aSerial); result != RES_SUCCESS) return Refuse(result);
    if (!player->Pay(&USER_DATA_S::nMoney, info.material.nGold)) return Refuse(RES_NEED_MORE_MONEY);

    ITEM_MAKE_RES_S_TO_C res{
        .byMakeIdx = req.byMakeIdx, .nMoney = player->data.nMoney, .nResultType = I32(int(info.nResultType))};
    Spending spending{res};
    // Only a design is used up in its own right. The loop below takes just what the recipe lists.
    if (kind == eMake::FromDesign) spending.Take(req.aSerial[0], 1);
    for (int i = 0; const Recipe::CMaterial& material : Recipe::MaterialsOf(info)) {
        // An item's serial is not spent as it came: Material ignores it for stackable items, so
        // the serial to use is that of the item it finds.
        I64 serial = aSerial[i++];
        if (material.nMatType == eMakeType::Unit)
            spending.TakeHero(serial);
        else
            spending.Take(Material(material, serial)->Serial, material.nCnt);
    }
    Happened(eQuestGoal::Item_Make);
    // A hero is reported by index alone, an item as a copy of what now lies in the bag, with its
    // new serial.
    if (info.nResultType == eMakeType::Unit) {
        res.wResultUnit = bag->Give(info.resultItem, 1).wIdx;
        return res;
    }
    res.Create = *bag->Find(bag->Win(info.resultItem, 1).Serial);
    res.nCreateCnt = 1;
    return res;
}

}

// Enhancing

namespace {

// Adds the experience, then climbs one level at a time so that no option is skipped. From level 4
// to 11 the loop passes 5 and 10, which give options 0 and 1.
void Learn(ITEM_DATA_S& item, int nExp) {
    constexpr int Levels = 5; // from one option to the next
    item.nExp += nExp;
    for (int nLevel = Enhancing::LevelAt(item.byUpgrade, item.nExp).nLevel; item.byUpgrade < nLevel;)
        if (item.byUpgrade += 1; item.byUpgrade % Levels == 0) {
            int nth = item.byUpgrade / Levels - 1;
            GiveOption(RowOf(&item)->strUpgradeOpt[nth], item.Serial, item.aUpExOptionType[nth],
                       item.aUpExOptionValue[nth]);
        }
}

// A serial may fill several places of the request, and each place uses one piece, so the places
// are counted first: a stack of 2 named three times is refused. Zeros are empty places, and at
// least one place must be filled. Neither the target nor anything worn can be a material.
bool AreMaterials(const ITEM_UPGRADE_REQ_C_TO_S& req) {
    std::map<std::int64_t, int> counts;
    for (I64 serial : req.aMaterialSerial)
        if (serial != 0) counts[serial] += 1;
    return !counts.empty() && std::ranges::all_of(counts, [&](auto& entry) {
        const ITEM_DATA_S* item = bag->Find(I64(entry.first));
        return item && Enhancing::IsMaterial(*RowOf(item)) && item->nCount >= entry.second &&
               item->Serial != req.UpgradeItemSerial && !heroes->Wear(item->Serial);
    });
}

ITEM_UPGRADE_RES_S_TO_C Enhance(const ITEM_UPGRADE_REQ_C_TO_S& req) {
    constexpr auto Refuse = Refused<ITEM_UPGRADE_RES_S_TO_C>;
    const ITEM_DATA_S* target = bag->Find(req.UpgradeItemSerial);
    if (!target || !IsEquipment(*RowOf(target)) || target->byUpgrade >= Def::ITEM_UPGRADE_MAX ||
        !AreMaterials(req))
        return Refuse(RES_INVALID_ITEM_SERIAL);
    auto nCount = std::ranges::count_if(req.aMaterialSerial, [](I64 serial) { return serial != 0; });
    // Each filled place costs the price at the target's present level; levels gained by this
    // request don't raise it.
    int nPrice = int(nCount) * Enhancing::Price(*RowOf(target), target->byUpgrade);
    if (!player->Pay(&USER_DATA_S::nMoney, nPrice)) return Refuse(RES_NEED_MORE_MONEY);

    ITEM_UPGRADE_RES_S_TO_C res{.nMoney = player->data.nMoney};
    int nGain = 0;
    for (int i = 0; i < std::ssize(req.aMaterialSerial); ++i) {
        I64 serial = req.aMaterialSerial[i];
        if (serial == 0) continue;
        // Six of the ten entries are result 0, three are 1 and one is 2. The result picks the
        // share of the material's experience that counts.
        constexpr Array<int, 10> results{0, 0, 0, 0, 0, 0, 1, 1, 1, 2};
        int nResult = results[Roll(10)];
        // The row has to be read before Use, which may take the last piece.
        int nExp = ToWhole<int>(static_cast<float>(RowOf(bag->Find(serial))->nUpgradeExp) *
                                Enhancing::Share[nResult]);
        res.aMaterialItem[i] = bag->Use(serial, 1);
        res.aGainExp[i] = nExp;
        res.aResultType[i] = nResult;
        nGain += nExp;
    }
    ITEM_DATA_S& item = *bag->Find(req.UpgradeItemSerial); // its place may be another one by now
    Learn(item, nGain);
    Happened(eQuestGoal::Item_Upgrade);
    res.Upgrade = item;
    return res;
}

}

// Mixing

namespace {

bool AreDistinct(const Array<I64, 3>& aSerial) {
    return aSerial[0] != aSerial[1] && aSerial[1] != aSerial[2] && aSerial[0] != aSerial[2];
}

// Any card of a grade. The grades of one are neighbours in the table.
std::string_view AnyCard(eGrade grade) {
    const auto& heroCards = ItemTbl::m_aBook_card_hero;
    const auto& monsterCards = ItemTbl::m_aBook_card_monster;
    // One roll covers both books, as if the monster cards followed the hero cards. With 40 hero
    // cards, a roll of 43 is monster card 3, while a roll of 12 gives -28 and so means hero card
    // 12.
    int nCard = Roll(int(heroCards.size() + monsterCards.size())), nMonster = nCard - int(heroCards.size());
    Row<CItemData> faded = nMonster < 0 ? heroCards[nCard] : monsterCards[nMonster];
    // The row in the book is that of grade 0, so the grade's number is the distance to the wanted
    // row.
    return ItemTbl::GetData(static_cast<std::uint16_t>(faded->wIdx + int(grade)))->code;
}

CARD_MIX_RES_S_TO_C MixCards(const CARD_MIX_REQ_C_TO_S& req) {
    constexpr auto Refuse = Refused<CARD_MIX_RES_S_TO_C>;
    List<Row<CItemData>> rows;
    int nPrice = 0;
    for (I64 serial : req.aCardSerial) {
        auto card = std::ranges::find(bag->cards, serial, &CARD_DATA_S::Serial);
        if (serial == 0 || card == bag->cards.end() || bag->IsInSocket(serial) ||
            !AreDistinct(req.aCardSerial))
            return Refuse(RES_INVALID_SERIAL);
        rows.push_back(ItemTbl::GetData(card->wIdx));
        nPrice += Mixing::Price(rows.back()->nGrade);
    }
    if (!player->Pay(&USER_DATA_S::nMoney, nPrice)) return Refuse(RES_NEED_MORE_MONEY);

    // Stands unless an outcome below replaces it: a card of the same grade as one of the three,
    // picked at random.
    std::string_view strResult = AnyCard(rows[Roll(Mixing::Materials)]->nGrade);
    // One roll walks through the rates. With rates of 30 and 20, a roll of 40 misses the first,
    // becomes 10 and hits the second; after that it is negative and nothing more can match. A hit
    // without a result, or a roll beyond the sum of the rates, keeps the card chosen above.
    for (int nRoll = Roll(100); const Mixing::Outcome& outcome : Mixing::OutcomesOf(rows)) {
        if (nRoll >= 0 && nRoll < outcome.nRate && outcome.result) strResult = outcome.result->code;
        nRoll -= outcome.nRate;
    }
    std::erase_if(bag->cards, [&](const CARD_DATA_S& card) {
        return std::ranges::find(req.aCardSerial, card.Serial) != req.aCardSerial.end();
    });
    bag->Win(strResult, 1);
    Happened(eQuestGoal::Card_Mix);
    // The reply takes the last card in the bag for the new one, so Win has to append it.
    return {.ResultCard = bag->cards.back(), .aRemoveCard = req.aCardSerial, .nMoney = player->data.nMoney};
}

SOUL_STONE_MIX_RES_S_TO_C MixSoulStones(const SOUL_STONE_MIX_REQ_C_TO_S& req) {
    constexpr auto Refuse = Refused<SOUL_STONE_MIX_RES_S_TO_C>;
    Row<CItemData> kind;
    for (I64 serial : req.aSoulStoneSerial) {
        auto stone = std::ranges::find(bag->soulStones, serial, &ITEM_DATA_S::Serial);
        // The first stone sets kind, and the others must be of the same row.
        if (serial == 0 || stone == bag->soulStones.end() || !AreDistinct(req.aSoulStoneSerial) ||
            (kind && kind != RowOf(&*stone)))
            return Refuse(RES_INVALID_SERIAL);
        kind = RowOf(&*stone);
    }
    Row<CItemData> result = Mixing::ResultOf(*kind);
    // A stone that has nothing to become is refused while the money and the stones are still
    // there.
    if (!result) return Refuse(RES_INVALID_ITEM_INDEX);
    if (!player->Pay(&USER_DATA_S::nMoney, Mixing::Materials * Mixing::Price(kind->nGrade)))
        return Refuse(RES_NEED_MORE_MONEY);
    for (I64 serial : req.aSoulStoneSerial) bag->Spend(serial, 1);
    Happened(eQuestGoal::SoulStone_Mix);
    REWARD_S made = bag->Win(result->code, 1);
    return {.ResultSoulStone = *bag->Find(made.Serial),
            .aRemoveSoulStone = req.aSoulStoneSerial,
            .nMoney = player->data.nMoney};
}

}

static const Answers answers{
    [](const ITEM_MAKE_REQ_C_TO_S& req) { return Make(req); },
    [](const ITEM_UPGRADE_REQ_C_TO_S& req) { return Enhance(req); },
    [](const CARD_MIX_REQ_C_TO_S& req) { return MixCards(req); },
    [](const SOUL_STONE_MIX_REQ_C_TO_S& req) { return MixSoulStones(req); },
};
