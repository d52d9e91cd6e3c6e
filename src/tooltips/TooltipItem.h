#pragma once

#include "heroes/CpUI_UnitIcon.h"
#include "net/protocol/Card.h"
#include "net/protocol/Item.h"
#include "player/model/CItem.h"
#include "ui/slots/CpUI_CardSlot.h"
#include "ui/slots/CpUI_ItemSlot.h"

// The panels that show an item, a card or a soul stone, one on each side of the screen: what it is, whether
// it is better than what the hero wears, and what can be done with it. Some forty windows open them:
//
//     TooltipItem::Show(User::Item[i], TooltipItem::eUIState::Default, eTTSide::Right);

enum class eTTSide { Left, Right };
enum class eTTType { Item, Card, CNT };

class CpUI_ItemLines;

class TooltipItem : public Component {
public:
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
    // Opens the panel of a side, or shows something else in it. None for none and for an empty place.
    static Ref<TooltipItem> Show(const Shared<CItem>& item, eUIState state, eTTSide side);
    static Ref<TooltipItem> Show(const Shared<CCard>& card, eUIState state, eTTSide side);
    // What each side shows, by eTTSide: a copy of the player's, which stays when the panel closes.
    static inline Array<eTTType, 2> aTTType{};
    static inline Array<Own<CItem>, 2> aItem;
    static inline Array<Own<CCard>, 2> aCard;
    static inline Array<Row<CItemData>, 2> aItemTbl;

    static void Close(eTTSide side);
    static void Close(); // both
    static bool IsShow(eTTSide side);
    static bool IsShow(eTTSide side, eTTType type);
    static Ref<TooltipItem> GetThis(eTTSide side); // none while it is closed
    // Whether the side is open and shows this very item.
    static bool IsShow(eTTSide side, std::int64_t Serial);
    // The player's own item that a panel shows; none for what isn't such a panel. When he has been asked
    // about one, it is that one, whatever the panel shows by now:
    //
    //     MsgBox::SetSubject(std::int64_t(item->m_Data.Serial));
    static Shared<CItem> GetOwnItem(const Ref<Component>& panel);
    // Shows anew what the side has copied.
    static void UpdateUI(eTTSide side);
    // The item has changed: whoever wears it is as strong as it makes him now, and each side that shows it
    // takes over what has become of it.
    static void UpdateItem(const Shared<CItem>& item);
    // After the hero's panel shows another hero: whether he can wear what lies on the right.
    static void UpdateUI_EquipType_Value();
    static void CheckTutorial();

    // Puts a stone into the open soul scroll.
    static void SendEquipSoulStone(const Ref<Component>& component);
    // Takes the shown piece of equipment off its hero, or all of them off the hero in his panel.
    static void SendUnequipItem(const Ref<Component>& component, bool bUnequipAll);
    // After a hero has put on something in a place, or in TooltipUnit::AllSlots.
    static void ShowPutOn(const Shared<CUnitInfo>& hero, int nSlot);

    // The sockets of a piece of equipment. A press opens a closed one, offers cards for an empty one and
    // takes the card out of a full one; what costs something asks first.
    static void ProcClickCardSlot(const Ref<Component>& component, int nIdx);
    // Puts the card on the right into the equipment on the left.
    static void SendEquipCardToItem(const Ref<Component>& component);
    static void SendTu_EquipCardToItem(const Ref<Component>& component); // the same in the tutorial
    static void SendUnequipItemCard(const Ref<Component>& component, int nCardSlot);

    // Words about items, for everybody. The mark of a kind is in the atlas Heroes.
    static std::string_view GetItemTypeSprite(eItemType type);
    static std::string_view GetOptionFromItemType(eItemType type); // what equipment does above all
    static std::string_view GetOptionString(eContEff effect);
    static std::string_view GetOptionString(eAbility ability);
    static std::string_view GetEquipTypeString(eClassType EquipType);
    static std::string GetValueString(const CONT_EFFECT& effect);
    static void _UpdateUI_Tooltip_Name(const Ref<Label>& label, const Shared<CItem>& item);
    static void _UpdateUI_Tooltip_Name(const Ref<Label>& label, Row<CItemData> tbl, int nUpgrade);

    // The server's replies
    static void RecvEquipItemCard(const EQUIP_CARD_RES_S_TO_C& recv);
    static void RecvUnequipItemCard(const UNEQUIP_CARD_RES_S_TO_C& recv);
    static void RecvAddItemCardSlot(const ADD_ITEM_CARDSLOT_RES_S_TO_C& recv);
    static void RecvUseRandomBoxRes(const ITEM_USE_RANDOMBOX_RES_S_TO_C& recv);
    static void RecvUseVipExpRes(const ITEM_USE_VIPEXP_RES_S_TO_C& recv);
    static void RecvMakePiece(const MAKE_PIECE_RES_S_TO_C& recv);

    void OnCreated() override;
    // What has been sold, used up or taken apart isn't shown any longer, whoever has done it.
    void OnUpdate() override;

    eTTSide m_eSide = eTTSide::Right;
    eUIState m_eMenu = eUIState::Default;

    Ref<Label> m_ulName;
    Ref<Sprite> m_usItemType;
    Ref<CpUI_ItemSlot> m_Item;
    Ref<CpUI_CardSlot> m_Card;
    Ref<CpUI_ItemLines> m_Lines;
    // The book's panel has nothing of what follows, but for the last.
    Ref<Object> m_goSockets;
    Array<Ref<CpUI_CardSlot>, 2> m_aSocketCard;
    Array<Ref<Sprite>, 2> m_usCardInfo; // of a socket without a card
    Ref<Object> m_goPieces;
    Ref<Sprite> m_usPieceGauge;
    Ref<Label> m_ulPieceCnt;
    Ref<Object> m_goMakeInfo;
    Ref<CpUI_ItemSlot> m_cpMakeSlot;
    Ref<CpUI_UnitIcon> m_cpMakeUnit;
    enum class eBtn { Sell, ResetOption, Upgrade, Equip, Unequip, Explore, Store, Use, MakePiece, CNT };
    Ref<Object> m_goDefaultMenu;
    Array<Ref<Object>, 9> m_goMenu; // by eBtn
    Ref<Label> m_ulUse;
    Ref<Object> m_goExtract;
    Ref<Object> m_goNextCard;
    FIELDS(m_ulName, m_usItemType, m_Item, m_Card, m_Lines, m_goSockets, m_aSocketCard, m_usCardInfo,
           m_goPieces, m_usPieceGauge, m_ulPieceCnt, m_goMakeInfo, m_cpMakeSlot, m_cpMakeUnit,
           m_goDefaultMenu, m_goMenu, m_ulUse, m_goExtract, m_goNextCard)

private:
    static Ref<TooltipItem> Show(eTTType type, eUIState state, eTTSide side);
    bool IsOwned() const;
    void ForgetNew() const;
    void UpdateUI(bool bOther);
    void UpdateSockets();
    void UpdateGauge();
    void UpdateMade();
    void UpdateMenu();
    void UpdateLines(bool bFromTop);

    bool m_bWasOwned = false; // when it was shown
};
