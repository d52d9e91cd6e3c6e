/*
 * Shows the small bubble that explains an icon, and checks its words, its place and how it goes
 * away. Show puts a real icon below the normal layer, and TooltipInfo finds out from that object
 * what to say. The bubble is looked up by name each time, because it can vanish between two looks.
 */
#include "tooltips/TooltipInfo.h"
#include "core/resources/ResourceMgr.h"
#include "heroes/CpUI_UnitIcon.h"
#include "platform/input/Input.h"
#include "support/SampleTest.h"
#include "ui/slots/CpUI_ItemSlot.h"

namespace {

class TooltipInfoTest : public SampleTest {
protected:
    // Slot is the component that receives the row. A unit icon takes it through UpdateUI and the
    // other slots through UpdateData, so the branch is chosen when compiling.
    template <class Slot, class Thing>
    static Ref<Object> Show(std::string_view strLook, Row<Thing> tbl, Vec3 at = {}) {
        Ref<Object> object = ResourceMgr::Instantiate("UI", strLook, eLoadType::AssetBundle);
        object->SetParent(UIMgr::UINormal());
        object->SetPosition(at);
        if constexpr (std::same_as<Slot, CpUI_UnitIcon>)
            object->Get<Slot>()->UpdateUI(tbl, false);
        else
            object->Get<Slot>()->UpdateData(tbl);
        return object;
    }
    // Gives an empty reference when there is no bubble, which is how the tests see that it has
    // closed.
    static Ref<Object> Bubble() { return UIMgr::UINormal()->Find("pf_Tooltip_Info(Clone)"); }
    // All its texts.
    static std::string Text() {
        std::string strText;
        for (const Ref<Label>& label : Bubble()->GetAllBelow<Label>(Inactive::Skip))
            strText += label->Text() + "|";
        return strText;
    }
};

}

TEST_F(TooltipInfoTest, SaysWhatAnItemIs) {
    const std::pair<std::string_view, std::string_view> cases[] = {
        {"WeapA0002", "Duellist's Sabre|Attack 340 ~ 460|Runes left to chance|"},
        {"SoulF0001", "Smooth Ember Stone|Set it into a soul scroll.|"},
    };
    for (auto [strCode, strText] : cases) {
        TooltipInfo::Show(true, Show<CpUI_ItemSlot>("InfoItem", ItemTbl::GetData(strCode)));
        EXPECT_EQ(Text(), strText);
    }
    // A slot without an item gets no bubble, and the one from the last round must be gone as well.
    TooltipInfo::Show(true, Show<CpUI_ItemSlot>("InfoItem", Row<CItemData>()));
    EXPECT_FALSE(Bubble());
}

TEST_F(TooltipInfoTest, StrongMonstersOfAStageKeepTheirSecret) {
    // A copy is changed so that the table keeps its values. The row in the icon points to this
    // copy, which therefore has to outlive its use there.
    CUnitData giant = *UnitTbl::GetData("Keld00000");
    giant.fHealth = 1'000'000;
    Ref<Object> icon = Show<CpUI_UnitIcon>("InfoUnit", Row<CUnitData>(&giant));
    TooltipInfo::Show(true, icon);
    EXPECT_FALSE(Text().find("?") != std::string::npos);
    // The icon is the same as before; only on the world screen is the health hidden behind
    // question marks.
    UIMgr::Show(eUI::World);
    TooltipInfo::Show(true, icon);
    EXPECT_TRUE(Text().find("Health : ??????") != std::string::npos) << Text();
}

TEST_F(TooltipInfoTest, StandsBesideTheThingWithinTheScreen) {
    // Near each of the four edges, with the middle of the screen at 0: it reaches from -640 to 640
    // across and from -360 to 360 upwards.
    for (Vec3 at : {Vec3(-600, 0, 0), Vec3(600, 0, 0), Vec3(0, -340, 0), Vec3(0, 350, 0)}) {
        Ref<Object> slot = Show<CpUI_ItemSlot>("InfoItem", ItemTbl::GetData("WeapA0002"), at);
        TooltipInfo::Show(true, slot);
        Rect area = AreaOfWidgetsBelow(*Bubble());
        // The area is measured from the bubble's own position, so the two are added to get its
        // edges on the screen.
        Vec3 corner = Bubble()->Position();
        EXPECT_GE(corner.x + area.x, -640) << at.x;
        EXPECT_LE(corner.x + area.x + area.width, 640) << at.x;
        EXPECT_GE(corner.y + area.y, -360) << at.y;
        // The position itself must stay 80 below the upper edge.
        EXPECT_LE(corner.y, 280) << at.y;
    }
}

TEST_F(TooltipInfoTest, GoesByATouchOrByItself) {
    Ref<Object> slot = Show<CpUI_ItemSlot>("InfoItem", ItemTbl::GetData("WeapA0002"));
    auto isOpen = [] { return Bubble() && Bubble()->Get<Fadeable>(); };
    TooltipInfo::Show(true, slot);
    // The bubble is still there after 1.8 seconds and has gone by itself after 2.8.
    AdvanceFor(1.8f);
    EXPECT_TRUE(isOpen());
    AdvanceFor(1);
    EXPECT_FALSE(Bubble());

    TooltipInfo::Show(true, slot);
    AdvanceFor(0.2f);
    // The touch is away from the icon and comes after 0.2 seconds. At 0.7 the bubble is gone, long
    // before its time would be up.
    Input::FingerDown(0, {5, 5});
    AdvanceFor(0.5f);
    EXPECT_FALSE(Bubble());
}
