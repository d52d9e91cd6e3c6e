#pragma once

#include "net/protocol/Card.h"
#include "net/protocol/Item.h"
#include "platform/ui/Label.h"
#include "player/model/CItem.h"

// The panels that show an item, a card or a soul stone, one on each side of the screen.

enum class eTTSide { Left, Right };
enum class eTTType { Item, Card, CNT };

class TooltipItem : public Component {
public:
    static void Init();

    enum class eUIState {
        Default,
        Equip,
        UnitEquip,
        UnitEvolution_Material,
        Store,
        UserProfile,
        Book,
        SoulScroll,
        CNT
    };
    static Ref<TooltipItem> Show(const Shared<CItem>& item, eUIState state, eTTSide side);
    static Ref<TooltipItem> Show(const Shared<CCard>& card, eUIState state, eTTSide side);
    // What each side shows, by eTTSide: a copy of the player's.
    static inline Array<eTTType, 2> aTTType{};
    static inline Array<Own<CItem>, 2> aItem;

    static void Close(eTTSide side);
    static bool IsShow(eTTSide side);
    // Takes the shown piece of equipment off its hero, or all of them.
    static void SendUnequipItem(const Ref<Component>& component, bool bUnequipAll);

    // Words about items, for everybody. The mark of a kind is in the atlas Heroes.
    static std::string_view GetItemTypeSprite(eItemType type);
    static std::string_view GetOptionFromItemType(eItemType type); // what equipment does above all
    static std::string_view GetOptionString(eContEff effect);
    static std::string GetValueString(const CONT_EFFECT& effect);
    static void _UpdateUI_Tooltip_Name(const Ref<Label>& label, const Shared<CItem>& item);

    // The sockets of a piece of equipment. A press opens a closed one, offers cards for an empty one and
    // takes the card out of a full one; what costs something asks first.
    static void ProcClickCardSlot(const Ref<Component>& component, int nIdx);
    static void SendUnequipItemCard(const Ref<Component>& component, int nCardSlot);
    // Puts the card on the right into the equipment on the left.
    static void SendEquipCardToItem(const Ref<Component>& component);
    static void SendTu_EquipCardToItem(const Ref<Component>& component); // the same in the tutorial

    // The server's replies
    static void RecvEquipItemCard(const EQUIP_CARD_RES_S_TO_C& recv);
    static void RecvUnequipItemCard(const UNEQUIP_CARD_RES_S_TO_C& recv);
    static void RecvAddItemCardSlot(const ADD_ITEM_CARDSLOT_RES_S_TO_C& recv);
    static void RecvUseRandomBoxRes(const ITEM_USE_RANDOMBOX_RES_S_TO_C& recv);
    static void RecvUseVipExpRes(const ITEM_USE_VIPEXP_RES_S_TO_C& recv);
    static void RecvMakePiece(const MAKE_PIECE_RES_S_TO_C& recv);
};
