/*
 * Checks what item and card slots display for the data they are given: labels, icons, grade
 * pictures and the mark for new things. The fixture holds one table row and one item slot. Items
 * point at that row instead of copying it, so a test changes m_Tbl, calls an update on the slot
 * and then reads its widgets.
 */
#include "core/Language.h"
#include "player/DB.h"
#include "player/model/CItem.h"
#include "support/WindowTest.h"
#include "ui/slots/CpUI_CardSlot.h"
#include "ui/slots/CpUI_ItemSlot.h"
#include "ui/slots/Icon.h"

namespace {

class SlotsTest : public WindowTest {
protected:
    SlotsTest() {
        m_Slot = Make("<ItemSlot/>")->Get<CpUI_ItemSlot>();
        m_Tbl.iconResCode = "Icon_WeapA0005";
    }

    // The call also overwrites itemType in the shared row, so items of two types can't exist side
    // by side. Serial is the same 12 for all of them.
    Shared<CItem> MakeItem(eItemType type, int nCount, int nUpgrade = 0) {
        Shared<CItem> item = Shared<CItem>::Make();
        m_Tbl.itemType = type;
        item->m_Tbl = &m_Tbl;
        item->m_Data.Serial = 12;
        item->m_Data.nCount = nCount;
        item->m_Data.byUpgrade = static_cast<std::uint8_t>(nUpgrade);
        return item;
    }
    // The label's text, or "hidden".
    static std::string Shown(const Ref<Label>& label) {
        // An active label without text gives "", so a blank label can be told from one that is
        // switched off.
        return label->Owner().IsActive() ? label->Text() : "hidden";
    }

    CItemData m_Tbl;
    Ref<CpUI_ItemSlot> m_Slot;
};

}

TEST_F(SlotsTest, SlotShowsLevelOrCountAndGrade) {
    using enum eItemType;
    struct Case {
        eItemType type;
        int nOverlap, nCount, nUpgrade;
        const char *upgrade, *count;
    };
    // A level of 12 reads "+12" and a level of 0 leaves the label blank. The count depends on
    // nOverlap: a single potion that stacks to 99 shows "1", while five with an nOverlap of 1 show
    // nothing.
    for (const Case& c :
         {Case{Weapon, 1, 1, 12, "+12", ""}, Case{Weapon, 1, 1, 0, "", ""}, Case{SpPotion, 99, 1, 0, "", "1"},
          Case{SpPotion, 1, 5, 0, "", ""}, Case{Piece, 99, 7, 0, "", "7"}}) {
        m_Tbl.nOverlap = c.nOverlap;
        m_Tbl.nGrade = eGrade::Master;
        m_Slot->UpdateData(MakeItem(c.type, c.nCount, c.nUpgrade));
        EXPECT_EQ(Shown(m_Slot->m_Upgrade), c.upgrade);
        EXPECT_EQ(Shown(m_Slot->m_Count), c.count);
        EXPECT_EQ(m_Slot->m_Grade->PictureName(), "Img_RN_Star_04");
        EXPECT_EQ(m_Slot->m_Icon->UsedTexture()->Name(), "Icon_WeapA0005");
    }
    // An empty item must clear what the last case left behind: the count and the icon are switched
    // off, not just blanked.
    m_Slot->UpdateData(Shared<CItem>());
    EXPECT_EQ(Shown(m_Slot->m_Count), "hidden");
    EXPECT_FALSE(m_Slot->m_Icon->Owner().IsActive());
}

// The place in the player's list stays when what lay in it was sold.
TEST_F(SlotsTest, SoldThingsLeaveTheirSlotsEmpty) {
    m_Tbl.nGrade = eGrade::Master;
    Shared<CItem> item = MakeItem(eItemType::Weapon, 1, 12);
    Ref<CpUI_CardSlot> cardSlot = Make("<CardSlot/>")->Get<CpUI_CardSlot>();
    Shared<CCard> card = Shared<CCard>::Make();
    // Going from there to gone and back shows that the slots clear themselves and also recover.
    // The item and the card stay the same objects throughout; what becomes null is their m_Tbl.
    for (bool bThere : {true, false, true}) {
        item->m_Tbl = card->m_Tbl = bThere ? &m_Tbl : nullptr;
        m_Slot->UpdateData(item);
        EXPECT_EQ(m_Slot->m_Icon->Owner().IsActive(), bThere);
        EXPECT_EQ(Shown(m_Slot->m_Upgrade), bThere ? "+12" : "hidden");
        EXPECT_EQ(m_Slot->m_Grade->PictureName(), bThere ? "Img_RN_Star_04" : "");
        cardSlot->UpdateData(card);
        EXPECT_EQ(cardSlot->m_texcard->Owner().IsActive(), bThere);
        EXPECT_EQ(cardSlot->m_name->Owner().IsActive(), bThere);
    }
}

TEST_F(SlotsTest, CardsShowTheirGradeInASlot) {
    m_Tbl.itemType = eItemType::Card;
    m_Tbl.nGrade = eGrade::Unique;
    // A bare row without an item is enough here, and for a card the icon follows the grade instead
    // of iconResCode, which still names a weapon.
    m_Slot->UpdateData(Row<CItemData>(&m_Tbl));
    EXPECT_EQ(m_Slot->m_Icon->UsedTexture()->Name(), "Icon_Card00004");
    // For a grade of 7 the card icon falls back to number 0, while the star picture is number 5
    // rather than one counted on from 7.
    m_Tbl.nGrade = eGrade(7);
    m_Slot->UpdateData(Row<CItemData>(&m_Tbl));
    EXPECT_EQ(m_Slot->m_Icon->UsedTexture()->Name(), "Icon_Card00000");
    EXPECT_EQ(m_Slot->m_Grade->PictureName(), "Img_RN_Star_05");
}

TEST_F(SlotsTest, CountsInMessagesTellWhatIsMissing) {
    Row<CItemData> tbl = &m_Tbl;
    // A single number of 0 is shown in red, and -1 hides the label. With two numbers the second is
    // shown, red while it is below the first: 50 of 100 is red, 100 of 100 is white.
    m_Slot->UpdateMsgData(tbl, 0);
    EXPECT_EQ(Shown(m_Slot->m_Count), "[ff0000]0");
    m_Slot->UpdateMsgData(tbl, -1);
    EXPECT_EQ(Shown(m_Slot->m_Count), "hidden");
    m_Slot->UpdateMsgData(tbl, 100, 50);
    EXPECT_EQ(Shown(m_Slot->m_Count), "[ff0000]50");
    m_Slot->UpdateMsgData(tbl, 100, 100);
    EXPECT_EQ(Shown(m_Slot->m_Count), "[ffffff]100");
}

TEST_F(SlotsTest, NewThingsAreMarkedUntilTheyWereSeen) {
    Shared<CItem> item = MakeItem(eItemType::Weapon, 1);
    // The key is the item's Serial written as text, so it must match the 12 that MakeItem sets.
    DB::Save_NewKey("12");
    m_Slot->UpdateData(item);
    EXPECT_TRUE(m_Slot->m_goNewObj->IsActive());
    DB::Delete_NewKey("12");
    // The mark goes with this call alone; the item needn't be given to the slot again.
    m_Slot->Update_NewAlram();
    EXPECT_FALSE(m_Slot->m_goNewObj->IsActive());
}

TEST_F(SlotsTest, CardShowsItsPictureNameAndGrade) {
    Ref<CpUI_CardSlot> slot = Make("<CardSlot/>")->Get<CpUI_CardSlot>();
    CurLanguage = eLanguage::EN;
    m_Tbl.aName[eLanguage::EN] = "The Oath";
    m_Tbl.nGrade = eGrade::Rare;
    m_Tbl.iconResCode = "CardHa000";
    slot->UpdateData(Row<CItemData>(&m_Tbl));
    EXPECT_EQ(slot->m_name->Text(), "The Oath");
    EXPECT_EQ(slot->m_grade->PictureName(), "Img_CardGrade_2");
    EXPECT_TRUE(slot->m_texcard->UsedMaterial()->TextureOf());

    m_Tbl.iconResCode = "Nowhere";
    m_Tbl.nGrade = eGrade::Legend;
    // The slot is reused, so the picture expected for Legend is the one that Rare has already put
    // there.
    slot->UpdateData(Row<CItemData>(&m_Tbl));
    EXPECT_EQ(slot->m_grade->PictureName(), "Img_CardGrade_2");
}

TEST_F(SlotsTest, GradesHaveFrames) {
    m_Tbl.nGrade = eGrade::Master;
    m_Tbl.itemType = eItemType::Armor;
    // The frame depends on the kind of item as well as on its grade: armour and a necklace of
    // grade Master both get number 3, but from different sets of pictures. An empty row gets the
    // unit frame with number 0.
    EXPECT_EQ(Icon::GetGradeSpriteName(Row<CItemData>(&m_Tbl)), "Img_UnitIcon_Grade_3");
    m_Tbl.itemType = eItemType::Necklace;
    EXPECT_EQ(Icon::GetGradeSpriteName(Row<CItemData>(&m_Tbl)), "Img_ItemIcon_grade_3");
    EXPECT_EQ(Icon::GetGradeSpriteName(Row<CItemData>()), "Img_UnitIcon_Grade_0");
}
