/*
 * Loads small tables and resets the player, then opens every slot for him, so a test can add
 * things at once. The first column of each table holds the index that the constants in the header
 * name, so the two must change together. The Make functions fill in just enough of a record to own
 * it; the caller picks the serial, which shouldn't be 0, because SerialsIn drops zeros at the end
 * as empty places.
 */
#include "support/PlayerTest.h"

#include "core/Def.h"

PlayerTest::PlayerTest() {
    LoadTable("SkillData", "nIdx\tcode\ttype\n"
                           "1\tSlash\tActive\n"
                           "2\tGuard\tPassive\n"
                           "57\tPurr\tActive\n");
    // The names in aSkill are codes from SkillData. The Cat's four leading commas leave four
    // places empty, so Guard stands in the fifth, at index 4.
    LoadTable("CharData", "wIdx\tCode\tunitDataType\tclassType\tstrBaseCode\tgrade\taSkill\n"
                          "1\tKnight\tHuman\tDefencer\tKnights\tRare\tSlash,Guard\n"
                          "2\tArcher\tHuman\tAttacker\tArchers\tNormal\tSlash\n"
                          "3\tWizard\tHuman\tMage\tWizards\tLegend\tSlash\n"
                          "4\tCat\tPet\tEtc\tCats\tLegend\t,,,,Guard\n");
    // Rows may stop before the last columns. The Stone has two tabs after its -1, which skip
    // UpgradeCode and put Stones under SetItemCode.
    LoadTable("ItemData", "wIdx\tcode\titemType\tnGrade\teEquipType\tUpgradeCode\tSetItemCode\n"
                          "1\tSword\tWeapon\tRare\t-1\tBlades\tKnightly\n"
                          "2\tStaff\tWeapon\tLegend\tMage\tBlades\n"
                          "3\tArmor\tArmor\tRare\t-1\n"
                          "4\tRing\tRing\tRare\t-1\n"
                          "5\tPotion\tSpPotion\tNormal\t-1\n"
                          "6\tEssence\tEssence\tNormal\t-1\n"
                          "7\tPiece\tPiece\tNormal\t-1\n"
                          "8\tMedal\tMedal\tNormal\t-1\n"
                          "9\tStone\tSoulStone\tNormal\t-1\t\tStones\n"
                          "10\tCard\tCard\tNormal\t-1\n");
    User::Init();
    // Set after Init, so that these counts hold whatever it leaves there.
    User::data.byUnitSlotCnt = Def::UNIT_SLOT_MAX;
    User::data.byPetSlotCnt = Def::PET_SLOT_MAX;
    User::data.byItemSlotCnt = Def::ITEM_SLOT_MAX;
    User::data.byCardSlotCnt = Def::CARD_SLOT_MAX;
}

UNIT_DATA PlayerTest::MakeUnit(int wIdx, std::int64_t serial) {
    UNIT_DATA unit;
    unit.wIdx = wIdx;
    unit.Serial = serial;
    unit.byLevel = 1;
    return unit;
}

ITEM_DATA PlayerTest::MakeItem(int wIdx, std::int64_t serial, int count) {
    ITEM_DATA item;
    item.wIdx = wIdx;
    item.Serial = serial;
    item.nCount = count;
    // Both lists get 255 in each place; a test that wants an option sets it afterwards.
    item.aOptionType = Each{255};
    item.aUpExOptionType = Each{255};
    return item;
}

CARD_DATA PlayerTest::MakeCard(std::int64_t serial) {
    CARD_DATA card;
    card.wIdx = Card;
    card.Serial = serial;
    return card;
}
