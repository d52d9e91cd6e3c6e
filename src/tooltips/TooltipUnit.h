#pragma once

#include "heroes/CpUI_TooltipUnitEvolution.h"
#include "player/model/CItem.h"
#include "ui/CpUIList.h"
#include "ui/Window.h"
#include "ui/slots/CpUI_ItemSlot.h"

// The hero's panel: one hero or pet in person, with what he wears, the buttons that let him grow, and a list
// to look at the next one. It lies beside the inventory, the profiles and the collection book, and whoever is
// shown here is the one whom equipment is chosen for:
//
//     TooltipUnit::Show(true, hero, TooltipUnit::eState::Inventory);

class CpUI_UnitSlot;

class TooltipUnit : public Window<TooltipUnit> {
public:
    static constexpr WindowPlan Plan{
        .strTemplate = "pf_Tooltip_Unit", .vPos{0, 0, -30}, .bFadeIn = false, .bStays = true};

    enum class eState { Default, Inventory, UnitInven, UnitProfile, UserProfile, Book, Chatting, CNT };
    static inline eState m_eState = eState::Default; // where it was opened from
    static inline Shared<CUnitInfo> m_UnitInfo;      // who is shown; none while the panel is closed
    static inline Ref<Object> m_UnitCam;             // shows his body; none while the panel is closed

    static void Show(bool bShow, const Shared<CUnitInfo>& unitInfo, eState state);

    // These do nothing while the panel is closed.
    static void UpdateUI(const Shared<CUnitInfo>& unitInfo);        // shows him, with whatever has changed
    static void UpdateUI_Status(const Shared<CUnitInfo>& unitInfo); // only his power
    static void UpdateUI_Lv(const Shared<CUnitInfo>& unitInfo);     // and the profile beside him
    static void Update_EquipUnequipItem();                          // the list, after somebody was dressed
    // Other panels take the hero's place for a while.
    static void ShowActorAndTopLayer(bool bShow);

    // Goes on with the lesson about equipment.
    static void TutorialCheck();

    // What another piece of equipment changes rises from the hero or sinks. The hero wears it already; before
    // the call, whoever dresses him says what was there:
    //
    //     m_TempEquip, m_TempUnequip          the piece put on and the one taken off, for one place
    //     m_TempEquipUnit, m_TempUnequipUnit  the hero after and before, for AllSlots
    static constexpr std::uint8_t AllSlots = 255;
    static void ProcEquipChangeTextEffect(const Shared<CUnitInfo>& equipUnit, std::uint8_t byEquipSlot);
    static inline Own<CItem> m_TempEquip, m_TempUnequip;
    static inline Own<CUnitInfo> m_TempEquipUnit, m_TempUnequipUnit;

    // Whether the best equipment for the hero lies beside it.
    static bool IsShowRecommend();

    void OnCreated() override;
    void OnUpdate() override;

    Ref<Object> m_goPosRoot, m_BG;
    Ref<Sprite> m_usFrame;
    Ref<CpUI_TooltipUnitEvolution> m_Hero;
    Ref<Object> m_goExp; // how far he is to the next level
    Ref<Object> m_upTop; // what lies over him
    // What he wears
    Ref<Object> m_goEquip;
    Array<Ref<CpUI_ItemSlot>, 4> m_aEquip;
    Array<Ref<Sprite>, 4> m_aEquipEnable;
    Ref<Object> m_goMedal;
    Ref<Picture> m_utMedal;
    // What another piece changes
    Array<Ref<Label>, 9> m_ulAbilEffect;
    Array<Ref<Object>, 2> m_goEquipEffect; // for better, for worse
    // The other heroes
    Ref<Object> m_goList;
    Ref<CpUIList> m_CpUIList_Unit;
    // How he grows
    Ref<Object> m_goMenu, m_goAutoEquip;
    Ref<Object> m_goUpgradeBtn_Hero, m_goUpgradeBtn_Pet, m_goPromotionButton, m_goFusionButton,
        m_goTranscendenceButton;
    // In the collection book
    Ref<Object> m_goBook, m_goCharBoardButton, m_goUnitBuy;
    Ref<Label> m_ulHCoin;
    FIELDS(m_goPosRoot, m_BG, m_usFrame, m_Hero, m_goExp, m_upTop, m_goEquip, m_aEquip, m_aEquipEnable,
           m_goMedal, m_utMedal, m_ulAbilEffect, m_goEquipEffect, m_goList, m_CpUIList_Unit, m_goMenu,
           m_goAutoEquip, m_goUpgradeBtn_Hero, m_goUpgradeBtn_Pet, m_goPromotionButton, m_goFusionButton,
           m_goTranscendenceButton, m_goBook, m_goCharBoardButton, m_goUnitBuy, m_ulHCoin)

private:
    void UpdateUI_Layout(const CUnitInfo& info);
    void UpdateUI_UnitButton(const CUnitInfo& info);
    void UpdateUI_Equip(const CUnitInfo& info);
    void UpdateUI_MedalGrade(const CUnitInfo& info);
    void UpdateUI_Book(const CUnitInfo& info);
    void UpdateUI_Level(const CUnitInfo& info);
    void UpdateUI_Power(const CUnitInfo& info);
    void UpdateUI_Changes();
    void UpdateUI_Slot_Unit(int nListIdx, int nDataIdx);

    Array<Ref<CpUI_UnitSlot>, 8> m_aUnit;
    std::int64_t m_lShown = 0; // who was shown last, and how strong he was
    int m_nPower = 0;
    float m_fChangeTime = 0; // when the lines began to rise
    Array<bool, 9> m_aBetter{};
};
