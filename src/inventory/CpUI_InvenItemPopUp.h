#pragma once

#include "player/model/CItem.h"
#include "tooltips/TooltipItem.h"
#include "ui/CpUIList.h"
#include "ui/Window.h"
#include "ui/slots/CpUI_ItemSlot.h"

// Lets the player choose an item, a medal or a soul stone for something else: to be worn, enhanced, fed or
// mixed. The window stands beside the one that needs the item, which takes what the player touches:
//
//     using Picker = CpUI_InvenItemPopUp;
//     Picker::Show(Picker::eUIState::ItemUpgrade, Picker::eTab::Weapon, eTTSide::Right);

// Windows that stand beside others are drawn for the right half of the screen.
constexpr Vec3 PlaceOnSide(eTTSide side) { return side == eTTSide::Left ? Vec3{-630, 0, 0} : Vec3{0, 0, 0}; }

class CpUI_InvenItemPopUp : public Window<CpUI_InvenItemPopUp> {
public:
    static constexpr WindowPlan Plan{
        .strTemplate = "pf_Inven_Item_PopUp", .vPos{0, 0, -40}, .bFadeIn = false, .bStays = true};

    enum class eUIState { Default, ItemUpgrade, MedalUpgrade, SoulStoneMix, CNT };
    // Equipment by its kind, soul stones by their element. In SoulStoneMix, Weapon shows all stones.
    enum class eTab { Weapon, Armor, Necklace, Ring, FireSS, WaterSS, TreeSS, IronSS, EarthSS, CNT };
    static inline eUIState m_eUIState = eUIState::Default;
    static inline eTab m_eTab = eTab::Weapon;

    // An open window stays on its side. Without a tab, such as 255, the player stays on his.
    static Ref<CpUI_InvenItemPopUp> Show(eUIState state, eTab tab, eTTSide side);
    static void ChangePos(eTTSide side);
    static void Close();

    // Nothing happens while the window is closed.
    static void UpdateUI(eUIState state, eTab tab);
    // After something was chosen or has gone. The player stays where he is in the list, or begins anew.
    static void UpdateUI_ItemList(bool bResetPos);

    static void ProcClickItemSlot(int nListIdx);
    // The item in a row; none when there is none.
    static Shared<CItem> GetItemByUIIdx(int nListIdx);

    void OnCreated() override;

    eTTSide m_eSide = eTTSide::Right; // where it was opened
    Ref<Object> m_goMoveRoot;
    Ref<CpUIList> m_CpUIList_Item;
    Ref<Object> m_goTab; // for equipment alone
    Array<Ref<Sprite>, 4> m_aTabBg;
    Ref<Sprite> m_usTitleBG; // for all else
    Ref<Label> m_ulTitle;
    Ref<Label> m_ulEmpty; // when there is nothing to choose
    FIELDS(m_goMoveRoot, m_CpUIList_Item, m_goTab, m_aTabBg, m_usTitleBG, m_ulTitle, m_ulEmpty)

private:
    void UpdateUI_Slot_Item(int nListIdx, int nDataIdx);
    bool IsCovered(const CItem& item) const;

    Array<Ref<CpUI_ItemSlot>, 45> m_aItem;
    // Where everything lay when the player began to choose. Whatever puts it in another order meanwhile,
    // nothing moves under his finger.
    List<Shared<CItem>> m_aPlaces;
    List<Shared<CItem>> m_aInvenItem;
    int m_nInvenSlotCnt = 0;
};
