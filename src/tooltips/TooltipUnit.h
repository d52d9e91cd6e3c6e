#pragma once

#include "player/model/CItem.h"
#include "player/model/CUnitInfo.h"
#include "ui/Window.h"

// The hero's panel: one hero or pet in person, with what he wears, the buttons that let him grow, and a list
// to look at the next one. It lies beside the inventory, the profiles and the collection book, and whoever is
// shown here is the one whom equipment is chosen for:
//
//     TooltipUnit::Show(true, hero, TooltipUnit::eState::Inventory);

class TooltipUnit : public Window<TooltipUnit> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_Tooltip_Unit", .vPos{0, 0, -30}, .bFadeIn = false};

    enum class eState { Default, Inventory, UnitInven, UnitProfile, UserProfile, Book, Chatting, CNT };
    static inline eState m_eState = eState::Default; // where it was opened from
    static inline Shared<CUnitInfo> m_UnitInfo;      // who is shown; none while the panel is closed
    static inline Ref<Object> m_UnitCam;             // shows his body; none while the panel is closed

    static void Show(bool bShow, const Shared<CUnitInfo>& unitInfo, eState state);
    static bool IsShow();

    // These do nothing while the panel isn't there.
    static void UpdateUI(const Shared<CUnitInfo>& unitInfo);        // shows him, with whatever has changed
    static void UpdateUI_Status(const Shared<CUnitInfo>& unitInfo); // only his power
    static void UpdateUI_Lv(const Shared<CUnitInfo>& unitInfo);     // after another level in the book
    static void UpdateUI_State_Reset();                             // as it is for a hero of the player's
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
};
