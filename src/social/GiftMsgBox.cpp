/*
 * Adds up the gifts that were taken by kind and shows a row for each. The counts stand in a static
 * list, so they can gather while no window exists. Show draws them and then empties the list,
 * which lets the next round begin at nothing.
 */
#include "social/GiftMsgBox.h"

#include "core/Utility.h"
#include "data/KW.h"
#include "data/tables/ItemTbl.h"
#include "ui/commands/Commands.h"

REGISTER(GiftMsgBox)
REGISTER(GiftSendMsg)

namespace {

using enum eRewardType;

// What is counted, and how it is shown.
struct Line {
    eRewardType type;
    std::string_view strIcon, strText;
};
// A kind without a line here is not counted at all, so a new one needs its icon and text in this
// table.
constexpr Line lines[] = {
    {Unit, "Img_S_Hero", "STR_MSG_GIFT_04"},         {Item, "Img_S_Item", "STR_MSG_GIFT_06"},
    {Card, "Img_S_Card", "STR_MSG_GIFT_05"},         {Gold, "Img_S_Gold", "STR_MSG_GIFT_03"},
    {HeroCoin, "Img_S_HeroCoin", "STR_MSG_GIFT_09"}, {Gem, "Img_S_Gem", "STR_MSG_GIFT_02"},
    {GCoin, "Img_S_GuildCoin", "STR_MSG_GIFT_10"},
};
const Line* LineOf(eRewardType type) {
    auto line = std::ranges::find(lines, type, &Line::type);
    return line == std::end(lines) ? nullptr : line;
}

// Money is an item of type Etc and known only by its code: "IGem00000" gives Gem. CNT stands for
// an Etc item with another code, and the caller then falls back on the gift's own type.
eRewardType KindOf(const CItemData& item) {
    constexpr std::pair<std::string_view, eRewardType> money[] = {
        {"IGold0000", Gold}, {"IGem00000", Gem}, {"IHCoin000", HeroCoin}};
    if (item.itemType == eItemType::Card) return Card;
    if (item.itemType != eItemType::Etc) return Item;
    auto found = std::ranges::find(money, item.code, &std::pair<std::string_view, eRewardType>::first);
    return found == std::end(money) ? CNT : found->second;
}

// These kinds of gifts say "item" whatever they hold.
eRewardType KindOf(const CGift& gift) {
    constexpr eGiftType vague[] = {eGiftType::GMTool, eGiftType::Period, eGiftType::PremiumPeriod};
    bool bVague = std::ranges::find(vague, gift.giftType) != std::end(vague);
    // A unit's index does not belong to the item table, so units are never looked up there.
    Row<CItemData> item = bVague && gift.rewardtype != Unit ? ItemTbl::GetData(gift.wIndex) : nullptr;
    eRewardType type = item ? KindOf(*item) : CNT;
    return type == CNT ? gift.rewardtype : type;
}

}

void GiftMsgBox::Set_GiftMsg(const CGift& gift) {
    eRewardType type = KindOf(gift);
    // Keeps kinds without a line out of the list; UpdateUI relies on this when it uses LineOf's
    // result unchecked.
    if (!LineOf(type)) return;
    auto same = std::ranges::find(m_ListGiftMsg, type, &CGiftMsg::nType);
    // A new kind starts at 0 and is then raised like an old one: 3 gems and later 5 make a single
    // row of 8.
    if (same == m_ListGiftMsg.end()) same = m_ListGiftMsg.insert(same, {type, 0});
    same->nCount = SumOf(same->nCount, gift.nCount);
}

void GiftMsgBox::Show(bool bShow) {
    if (!bShow) return Close();
    // While the box is open, or if it can't be opened, the counts are kept for the next call.
    if (IsShow() || m_ListGiftMsg.empty() || !Open()) return;
    WindowSteps::GrowBox(m_This->m_goBox);
    m_This->UpdateUI();
    // Only after drawing, since UpdateUI and FitHeight read the list.
    m_ListGiftMsg.clear();
}

void GiftMsgBox::UpdateUI() {
    for (std::size_t i = 0; i < m_GiftMsg.size(); ++i) {
        m_GiftMsg[i]->SetActive(i < m_ListGiftMsg.size());
        if (i >= m_ListGiftMsg.size()) continue;
        const Line& line = *LineOf(m_ListGiftMsg[i].nType);
        m_GiftMsg[i]->m_usIcon->SetPicture(line.strIcon);
        Utility::SetTextWithFont(m_GiftMsg[i]->m_ultext,
                                 Format(KW::Get(line.strText), ToText(m_ListGiftMsg[i].nCount, "n0")));
    }
    FitHeight();
}

void GiftMsgBox::FitHeight() {
    constexpr float Around = 208, Row = 64, ButtonAbove = 62;
    // Three kinds give 208 + 3 * 64 = 400. The inset is then 216 high, the box moves to 200, and
    // the button to 62 - 400 = -338.
    float fHeight = Around + Row * static_cast<float>(m_ListGiftMsg.size());
    m_usFrame->SetHeight(fHeight);
    m_usInset->SetHeight(fHeight - Around + 24);
    m_goBox->SetY(fHeight / 2);
    m_goButton->SetY(ButtonAbove - fHeight);
}

void Cmd_GI_GiftMsgBoxOpen() { GiftMsgBox::Show(true); }
void Cmd_GI_GiftMsgBoxClose() { GiftMsgBox::Show(false); }
