/*
 * Fills a freshly opened message box and lays it out. FillMsgBox looks up the type's row in Kinds;
 * its content then decides in the other functions what is shown and how it is measured. Buttons
 * come first, then texts, then the slot with an item or icon. The layout goes by the heights of
 * these: LimitMessage caps the text, SizeFrame makes the frame fit, and the message, the slot and
 * the buttons take their places from the frame or the message. SizeFrame also leaves
 * m_fInputBox_Correction in the box for PlaceButtons.
 */
#include "ui/MsgBoxContent.h"

#include "core/Def.h"
#include "core/KV_Font.h"
#include "core/Language.h"
#include "core/Utility.h"
#include "core/debug/CpDebug.h"
#include "data/tables/BArenaTbl.h"
#include "platform/scene/Collider.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "player/model/CItem.h"
#include "ui/Asks.h"
#include "ui/CpTweenCmd.h"

namespace {

using enum eMsgBoxType;

enum class eContent { Text, Shortage, Field, Goods, Gem, Item, Arena };

// What sets one type of box apart. CNT as cmd leaves the left or only button to the caller.
struct Kind {
    eMsgBoxType eType;
    eContent content;
    float fHeight; // of the box above or below the middle
    bool bOneButton;
    std::string_view strBtnKey = "STR_OK";
    eCmd cmd = eCmd::CNT; // of the left button, instead of the caller's
};

constexpr float Low = -50, High = 0;
constexpr std::string_view BuyNow = "SRT_INSTANTBUY", Use = "STR_USE", ToStore = "STR_GOBUY";

constexpr Kind Kinds[] = {
    {OneButton, eContent::Text, Low, true},
    {TwoButton, eContent::Text, Low, false},
    {OneButtonWithImg, eContent::Text, High, true},
    {TwoButtonWithImg, eContent::Text, High, false},
    {UseSp, eContent::Shortage, High, false, Use, eCmd::UseSpPotion},
    {BuySp, eContent::Shortage, High, false, ToStore, eCmd::OpenForceItemTab_SP},
    {UseAp, eContent::Shortage, High, false, Use, eCmd::UseApPotion},
    {BuyAp, eContent::Shortage, High, false, ToStore, eCmd::OpenForceItemTab_AP},
    {Input, eContent::Field, Low, false},
    {Price, eContent::Goods, Low, false, BuyNow},
    {UseGem, eContent::Gem, High, false, BuyNow},
    {BuyGem, eContent::Gem, High, false, ToStore, eCmd::OpenForceGemTab},
    {ConfirmItem, eContent::Item, Low, true},
    {ConfirmItem_TwoBtn, eContent::Item, Low, false},
    {BattleArenaFirstReward, eContent::Arena, High, true},
    {BattleArenaCalssUpReward, eContent::Arena, High, true},
    {BattleArenaSeasonReward, eContent::Arena, High, true},
    {GiftItem, eContent::Item, Low, true},
    {GuildStore, eContent::Goods, Low, false, BuyNow},
    {GuildStoreConfirmItem, eContent::Goods, Low, true},
};
// Dev is the first type without a row, so its value is the number of rows there must be: 20. A new
// type before it needs a row here.
static_assert(std::size(Kinds) == static_cast<std::size_t>(Dev));

// An empty text counts as given: as a title it hides the title, where "default" may bring the
// usual one.
bool IsGiven(std::string_view strText) { return strText != "default"; }

// Buttons

void SetButton(MsgBox& box, MsgBox::eButton type, eCmd cmd, std::string_view strText) {
    MsgBox::BUTTON& button = box.m_aBtn[type];
    button.cmd = cmd;
    Utility::SetTextWithFont(button.gameObject->GetBelow<Label>(), strText);
    button.gameObject->SetActive(true);
}

void SetButtons(MsgBox& box, const Kind& kind, const MsgBoxWish& wish) {
    using enum MsgBox::eButton;
    // Where the row has a command of its own, the button's text comes from the row too, so that it
    // fits what a press does; the caller's LbtnCmd and LbtnText are then ignored.
    bool bOwnCmd = kind.cmd != eCmd::CNT;
    SetButton(box, kind.bOneButton ? Middle : Left, bOwnCmd ? kind.cmd : wish.LbtnCmd,
              IsGiven(wish.LbtnText) && !bOwnCmd ? wish.LbtnText : KW::Get(kind.strBtnKey));
    if (kind.bOneButton) return;

    // Who has nothing left to fight with stops replaying by declining.
    bool bDeclines = !IsGiven(wish.RbtnText);
    // Holds for BuySp, UseAp and BuyAp. A caller who gives the right button a text also keeps his
    // own command for it.
    bool bStops =
        bDeclines && kind.content == eContent::Shortage && kind.eType != UseSp && Asks::IsReplaying();
    SetButton(box, Right, bStops ? eCmd::AP_SetAutoReplayFalse : wish.RbtnCmd,
              bDeclines ? KW::Get("STR_CANCLE") : wish.RbtnText);
}

// Texts

// The caller's, or the one that boxes of its kind have.
void ShowTitle(MsgBox& box, std::string_view strTitle, std::string_view strUsual = "") {
    if (!IsGiven(strTitle)) strTitle = strUsual;
    // SizeFrame asks later whether the title is on, and makes the decoration higher for it.
    box.m_goTitle->SetActive(!strTitle.empty());
    Utility::SetTextWithFont(box.m_Title, strTitle);
}

void ShowShortage(MsgBox& box, bool bSp, std::string_view strTitle) {
    constexpr int Minutes = 5, Points = 1;
    const USER_DATA& user = User::data;
    // With 12 of 30 points, 18 are missing; at 5 minutes for a point the text names 90 minutes.
    int nMissing = bSp ? user.nSpMax - user.nSp : user.nApMax - user.nAp;
    ShowTitle(box, strTitle,
              fmt::format("{} {}", KW::Get(bSp ? "STR_MESSAGE_71" : "STR_MESSAGE_72"),
                          KW::Get("STR_MSG_SHORTAGE")));
    Utility::SetTextWithFont(box.m_Msg, Format(KW::Get(bSp ? "STR_MSG_SPMSG" : "STR_MSG_APMSG"), Minutes,
                                               Points, nMissing * Minutes));
}

void ShowField(MsgBox& box, const MsgBoxWish& wish) {
    InputField& input = *box.m_Input;
    input.SetActive(true);
    input.OwnLabel()->SetFont(KV_Font::m_aFont[CurLanguage]);
    if (IsGiven(wish.strItemCode)) input.SetPlaceholder(wish.strItemCode);
    input.SetKeyboard(wish.LbtnCmd == eCmd::SendChangeChanel ? Keyboard::Numbers : Keyboard::Standard);
}

void ShowArenaReward(MsgBox& box, const MsgBoxWish& wish) {
    // ShowTexts has put strMsg there, which for two of these types is the code of a class and not
    // a text.
    box.m_Msg->SetActive(false);
    box.m_BattlrArenaReward->SetActive(true);
    Utility::SetTextWithFont(box.label_reward_text0, KW::Get("STR_MESSAGE_27_21"));
    Utility::SetTextWithFont(box.label_reward_text1, KW::Get("STR_MESSAGE_84"));
    auto show = [&](int nCount, std::string_view strClass) {
        Utility::SetTextWithFont(box.label_reward_value, fmt::format(" x {}", nCount));
        Utility::SetTextWithFont(box.label_arena_grade, strClass);
    };
    if (wish.eType == BattleArenaSeasonReward) {
        ShowTitle(box, wish.strTitle, KW::Get("STR_SEASON_00"));
        int nRank = User::BattleArenaData.nSeasonOldRanking;
        if (Row<CBArenaGiftData> gift = BArenaGiftTbl::GetDataByRank(nRank))
            show(gift->nSeasonValue, Asks::ArenaClassAt(nRank));
        return;
    }
    bool bFirst = wish.eType == BattleArenaFirstReward;
    ShowTitle(box, wish.strTitle, KW::Get(bFirst ? "STR_GRADE_GIFT_00" : "STR_GRADE_GIFT_02"));
    // aReward holds the first-time reward at 0 and the one for moving up at 1; ShowArenaItem takes
    // the latter's item from the same index.
    if (Row<CBArenaData> reached = BArenaTbl::GetData(wish.strMsg))
        show(reached->aReward[bFirst ? 0 : 1].nValue, reached->Name[CurLanguage]);
}

void ShowTexts(MsgBox& box, const Kind& kind, const MsgBoxWish& wish) {
    // Hides the title unless the caller gave one; shortages and arena rewards bring their usual
    // one back below.
    ShowTitle(box, wish.strTitle);
    bool bUsual = kind.eType == BuyGem && !IsGiven(wish.strMsg);
    Utility::SetTextWithFont(box.m_Msg, bUsual ? KW::Get("STR_MESSAGE_27_13") : wish.strMsg);
    if (kind.content == eContent::Shortage)
        ShowShortage(box, kind.eType == UseSp || kind.eType == BuySp, wish.strTitle);
    if (kind.content == eContent::Field) ShowField(box, wish);
    if (kind.content == eContent::Arena) ShowArenaReward(box, wish);
}

// The slot with an item. These give false when there is nothing to show.

template <class... Counts> bool ShowItem(MsgBox& box, Row<CItemData> tbl, Counts... counts) {
    // Without a row the slot stays untouched, and false makes FillMsgBox skip PlaceSlot.
    if (!tbl) return false;
    box.m_SlotItem->UpdateMsgData(tbl, counts...);
    box.m_SlotItem->SetActive(true);
    return true;
}

bool ShowPotion(MsgBox& box, eMsgBoxType eType) {
    // To buy, a fixed potion is shown, owned or not; to use, the one that GetWeakestPotion finds,
    // and no slot when it finds none.
    if (eType == BuySp || eType == BuyAp) {
        int wIdx = eType == BuySp ? Def::SP_POTION_CODE_INDEX : Def::AP_POTION_CODE_INDEX;
        return ShowItem(box, ItemTbl::GetData(static_cast<std::uint16_t>(wIdx)), User::GetItemCount(wIdx));
    }
    Shared<CItem> potion = User::GetWeakestPotion(eType == UseSp ? eItemType::SpPotion : eItemType::ApPotion);
    return potion && ShowItem(box, potion->m_Tbl, User::GetItemCount(potion->m_Tbl->wIdx));
}

void ShowIcon(MsgBox& box, const MsgBoxWish& wish) {
    if (!IsGiven(wish.strIconCode)) return;
    box.m_SlotItem->UpdateMsgData(wish.strIconCode, wish.eItemGrade);
    // The icon's height goes into the frame and the places below, so it must have its final size
    // before the layout.
    box.m_SlotItem->m_Icon->SetNaturalSize();
}

void ShrinkLargeIcon(MsgBox& box) {
    Picture& icon = *box.m_SlotItem->m_Icon;
    // An icon of 256 by 256 becomes 192 by 192; one 200 wide stays.
    if (icon.Width() < 250) return;
    icon.SetWidth(static_cast<float>(icon.Width()) * 0.75f);
    icon.SetHeight(static_cast<float>(icon.Height()) * 0.75f);
}

// In Korea, the law wants to be mentioned when something is bought for money.
void ShowStoreNote(MsgBox& box) {
    Row<CStoreData> goods = Asks::GoodsToBuy();
    if (!goods || CurLanguage != eLanguage::KR) return;
    if (goods->emoney != eMoneyType::Cash && goods->estore != eStore::Subscrible) return;
    Utility::SetTextWithFont(box.m_StoreMsg, KW::Get("STR_MESSAGE_27_38"));
    box.m_StoreMsg->SetActive(true);
}

bool ShowGoods(MsgBox& box, const MsgBoxWish& wish) {
    ShowIcon(box, wish);
    // The scale doesn't change the icon's own height: PlaceSlot reckons with it, IconHeight
    // doesn't.
    box.m_SlotItem->Owner().SetScale({0.75f, 0.75f, 1});
    box.m_SlotItem->SetActive(true);
    if (wish.eType != Price) {
        box.m_SlotItem->m_Count->SetText(ToText(wish.nItemCnt));
        box.m_SlotItem->m_Count->SetActive(true);
    }
    ShowStoreNote(box);
    return true;
}

// The item, or the icon when there is no item to it. A gift may also be a hero.
bool ShowItemOrIcon(MsgBox& box, const MsgBoxWish& wish) {
    ShowIcon(box, wish);
    ShrinkLargeIcon(box);
    box.m_SlotItem->SetActive(true);
    if (wish.strItemCode.empty() || !IsGiven(wish.strItemCode)) return true;
    // A gift's code is looked up among the units first; only if it is none of them does it count
    // as an item.
    if (wish.eType == GiftItem && UnitTbl::GetData(wish.strItemCode))
        CpTweenCmd::Texture(box.m_SlotItem->m_Icon, "UITexture_Icon_Unit", wish.strIconCode);
    else if (!ShowItem(box, ItemTbl::GetData(wish.strItemCode), wish.nItemCnt) && wish.eType == GiftItem)
        CpDebug::Log("MsgBox[GiftItem] - Failed Get Item data - Call by DC");
    // True even when no item was found, since the slot still shows the icon and needs its place.
    return true;
}

bool ShowArenaItem(MsgBox& box, eMsgBoxType eType) {
    // Stands for a first reward; the other two types replace it.
    std::string_view strCode = "IGem00000";
    if (eType == BattleArenaCalssUpReward) {
        Row<CBArenaData> own = BArenaTbl::GetData(User::data.byBattleArena_Class);
        strCode = own ? own->aReward[1].Code : NoCode;
    }
    if (eType == BattleArenaSeasonReward) {
        Row<CBArenaGiftData> gift = BArenaGiftTbl::GetDataByRank(User::BattleArenaData.nSeasonOldRanking);
        strCode = gift ? gift->strSeasonRewardCode : NoCode;
    }
    constexpr int NoCount = -1; // it stands beside the slot
    return IsCode(strCode) && ShowItem(box, ItemTbl::GetData(strCode), NoCount);
}

bool FillSlot(MsgBox& box, const Kind& kind, const MsgBoxWish& wish) {
    switch (kind.content) {
    case eContent::Shortage: return ShowPotion(box, kind.eType);
    case eContent::Gem: return ShowItem(box, ItemTbl::GetData("IGem00000"), wish.nPrice, wish.nItemCnt);
    case eContent::Goods: return ShowGoods(box, wish);
    case eContent::Item: return ShowItemOrIcon(box, wish);
    case eContent::Arena: return ShowArenaItem(box, kind.eType);
    default: return false;
    }
}

// Where everything stands. The frame hangs down from its place and is as high as what it holds; the buttons
// hang below it.

float MessageHeight(const MsgBox& box, const Kind& kind) {
    // The message is hidden and its height says nothing, so a fixed one stands in.
    if (kind.content == eContent::Arena) return 120;
    if (kind.content == eContent::Field) return static_cast<float>(box.m_Input->OwnLabel()->Height()) + 50;
    return static_cast<float>(box.m_Msg->Height());
}

float IconHeight(const MsgBox& box) { return static_cast<float>(box.m_SlotItem->m_Icon->Height()); }

// What the frame holds beside the message.
float RoomAroundMessage(const MsgBox& box, const Kind& kind) {
    switch (kind.content) {
    case eContent::Text: return 160;
    case eContent::Field: return 150;
    case eContent::Gem: return IconHeight(box) + 120;
    default: return IconHeight(box) + 80;
    }
}

// A text gets smaller before the box grows out of the screen.
void LimitMessage(MsgBox& box, const Kind& kind) {
    // A plain text at Low gets 428 + 50 - 160 = 318, one at High 268: the lower box has 50 more
    // above it.
    constexpr float TallestFrame = 428, MostAboveField = 110;
    box.m_Msg->SetHeight(kind.content == eContent::Field
                             ? MostAboveField
                             : TallestFrame - kind.fHeight - RoomAroundMessage(box, kind));
}

void SizeFrame(MsgBox& box, const Kind& kind) {
    using enum eContent;
    constexpr float Tall = 350;
    Sprite &frame = *box.m_Frame, &decoration = *box.m_FrameDeco;
    float fHeight = MessageHeight(box, kind) + RoomAroundMessage(box, kind);
    frame.SetHeight(fHeight);
    if (kind.content == Shortage || kind.content == Arena)
        frame.SetWidth(static_cast<float>(frame.Width() + 40));
    // A frame of 478 is 128 taller than Tall, so at Low the box moves from -50 up to 78. Beyond
    // 350 the frame thus grows upwards, and its lower edge stays put.
    box.m_Box->SetPosition({0, kind.fHeight + std::max(fHeight - Tall, 0.0f), -1});
    box.m_StoreMsg->Owner().SetY(frame.Owner().Position().y - fHeight + 24);

    // PlaceButtons moves the buttons down by half of this; the decoration grows by all of it.
    if (kind.content == Field) box.m_fInputBox_Correction = box.m_Msg->LineCount() >= 2 ? 80 : 50;
    bool bTitle = box.m_goTitle->IsActiveSelf();
    decoration.SetWidth(static_cast<float>(frame.Width()) + 40);
    decoration.SetHeight(fHeight + box.m_fInputBox_Correction + (bTitle ? 160 : 120));
    // Of the 160 above, 40 are for the title, and the decoration moves up by as much.
    if (bTitle) decoration.Owner().SetY(decoration.Owner().Position().y + 40);
}

void PlaceMessage(MsgBox& box, const Kind& kind) {
    Object& message = box.m_Msg->Owner();
    float fTop = box.m_Frame->Owner().Position().y;
    switch (kind.content) {
    // Half of the 160 that RoomAroundMessage gives a text, so that as much is left below.
    case eContent::Text: return message.SetY(fTop - 80);
    // PlaceSlot puts the icon 30 below the top; this leaves 20 between the icon and the text.
    case eContent::Item: return message.SetY(fTop - IconHeight(box) - 50);
    case eContent::Field: break;
    default: return message.SetY(fTop - 40);
    }
    // With the field below it in the middle of the frame
    constexpr float Gap = 26;
    Object& field = box.m_Input->Owner();
    auto fMessage = static_cast<float>(box.m_Msg->Height());
    auto fField = static_cast<float>(field.Get<Widget>()->Height());
    // With a frame of 300, a message of 100 and a field of 60, 114 are left over and 57 go above:
    // the message starts 57 below the top, and the field's middle lies at 213.
    fTop -= (static_cast<float>(box.m_Frame->Height()) - fMessage - Gap - fField) / 2;
    message.SetY(fTop);
    field.SetY(fTop - fMessage - Gap - fField / 2);
}

// Needs the message in its place, since all slots but those of items hang below it; the arena's
// slot isn't moved.
void PlaceSlot(MsgBox& box, const Kind& kind) {
    Object& slot = box.m_SlotItem->Owner();
    // Goods are scaled to 0.75: an icon 200 high then reaches 75 up and down from its middle.
    float fHalf = IconHeight(box) / 2 * slot.Scale().y;
    if (kind.content == eContent::Item)
        slot.SetPosition(box.m_Frame->Owner().Position() - Vec3(0, 30 + fHalf, 0));
    else if (kind.content != eContent::Arena)
        slot.SetPosition(box.m_Msg->Owner().Position() - Vec3(0, MessageHeight(box, kind) + 20 + fHalf, 0));
}

void PlaceButtons(MsgBox& box, const Kind& kind) {
    // The frame's lower edge, then 40 further down by default. For a field with a message of two
    // lines, half of 80 is added: a frame of 300 that hangs from 0 gives -380.
    float fY = box.m_Frame->Owner().Position().y - static_cast<float>(box.m_Frame->Height()) +
               box.m_fButton_Correction - box.m_fInputBox_Correction / 2;
    for (MsgBox::BUTTON& button : box.m_aBtn) button.gameObject->SetY(fY);

    // A touch anywhere answers these, but never a download, which can cost money.
    MsgBox::BUTTON& only = box.m_aBtn[MsgBox::eButton::Middle];
    bool bAnywhere = kind.bOneButton && (kind.content == eContent::Text || kind.content == eContent::Arena);
    if (bAnywhere && only.cmd != eCmd::PatchStart) only.gameObject->Get<Collider>()->SetSize({4000, 4000, 0});
}

}

void FillMsgBox(MsgBox& box, const MsgBoxWish& wish) {
    auto found = std::ranges::find(Kinds, wish.eType, &Kind::eType);
    // A type without a row is shown like OneButton.
    const Kind& kind = found != std::end(Kinds) ? *found : Kinds[0];
    SetButtons(box, kind, wish); // first: whatever goes wrong later, the player gets out
    ShowTexts(box, kind, wish);
    bool bSlot = FillSlot(box, kind, wish);

    LimitMessage(box, kind);
    SizeFrame(box, kind);
    PlaceMessage(box, kind);
    if (bSlot) PlaceSlot(box, kind);
    PlaceButtons(box, kind);
}
