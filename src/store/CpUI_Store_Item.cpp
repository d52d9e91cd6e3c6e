/*
 * Turns a row of the store's table into a slot on the shelf, with its texts, its icon and one or
 * two buttons. UpdateUI keeps the row in m_Goods, from which the other methods work, and has
 * ShowButtons set both buttons. While Wait finds a free draw or an advert still ahead, CoUpdate
 * sets them again every second, so a countdown turns into a button by itself. Times, prices and
 * pictures come from Goods.
 */
#include "store/CpUI_Store_Item.h"

#include "core/Utility.h"
#include "data/KW.h"
#include "platform/base/Date.h"
#include "platform/scene/Collider.h"
#include "platform/services/RewardedVideo.h"
#include "player/User.h"
#include "store/Goods.h"
#include "store/Store.h"
#include "ui/CpTweenCmd.h"

REGISTER(CpUI_Store_Item)

namespace {

using PriceButton = CpUI_Store_Item::PriceButton;

// A gray one is pressed to hear why.
void ShowButton(const PriceButton& button, std::string_view strText, std::string_view strIcon,
                bool bGray = false) {
    button.m_usBtn->SetPicture(bGray ? "ButtonGray" : "Button");
    Utility::SetTextWithFont(button.m_ulCost, strText);
    button.m_usIcon->SetActive(!strIcon.empty());
    button.m_usIcon->SetPicture(strIcon);
    // An icon costs the text 54 of its width and moves it 22 to the side; without one it goes back
    // to 0, as slots are filled again with other articles.
    button.m_ulCost->SetWidth(strIcon.empty() ? 176 : 122);
    button.m_ulCost->Owner().SetX(strIcon.empty() ? 0 : 22);
}

std::string SubscribeCost(float fCost) {
    // The table's costs are in won, and 33000 reads "$ 29.99" abroad. A cost that isn't listed,
    // such as 22000, falls back to the figure in won, so a new subscription price needs an entry
    // here.
    constexpr std::pair<int, std::string_view> Abroad[] = {
        {11000, "$ 9.99"}, {33000, "$ 29.99"}, {55000, "$ 49.99"}, {110000, "$ 99.99"}};
    if (CurLanguage == eLanguage::KR) return "₩ " + ToText(fCost, "n0");
    auto price = std::ranges::find(Abroad, static_cast<int>(fCost), &std::pair<int, std::string_view>::first);
    return price != std::end(Abroad) ? std::string(price->second) : "₩" + ToText(fCost, "n0");
}

void ShowPrice(const PriceButton& button, Row<CStoreData> goods) {
    if (goods->estore == eStore::Subscrible)
        return ShowButton(button, SubscribeCost(goods->fCost), "", Goods::IsSubscribed(goods));
    ShowButton(button, Goods::PriceTag(goods), Goods::MoneyPicture(goods->emoney), !Goods::IsForSale(goods));
}

// Until the next free draw, or the next advert.
std::string Countdown(std::int64_t nSeconds, bool bAdvert) {
    Duration left(static_cast<double>(nSeconds));
    auto say = [bAdvert](std::string_view strDraw, std::string_view strAdvert, auto... values) {
        return Format(KW::Get(bAdvert ? strAdvert : strDraw), values...);
    };
    // One day and five minutes has no hours to name, so it is told as 1 and 5 instead of 1 and 0.
    // From three days on the hours are named even when they are 0.
    bool bFullDays = left.hours == 0 && (left.days == 1 || left.days == 2);
    if (bFullDays) return say("STR_FREE DRAW_03", "STR_VIDEOAD_TIME_1", left.days, left.minutes);
    if (left.days > 0) return say("STR_FREE DRAW_02", "STR_VIDEOAD_TIME_0", left.days, left.hours);
    if (left.hours > 0) return say("STR_FREE DRAW_04", "STR_VIDEOAD_TIME_2", left.hours, left.minutes);
    if (left.minutes > 0) return say("STR_FREE DRAW_05", "STR_VIDEOAD_TIME_4", left.minutes, left.seconds);
    return say("STR_FREE DRAW_06", "STR_VIDEOAD_TIME_4", bAdvert ? 1 : left.seconds);
}

// Until it can be bought again, and in the last minute what it costs then.
std::string TimeOrPrice(Row<CStoreData> goods) {
    // Only the largest unit is told: 1 day and 23 hours gives 1. With 59 seconds left all three
    // are 0, and the price is shown.
    Duration left(static_cast<double>(Goods::UntilAgain(goods)));
    if (left.days > 0) return Format(KW::Get("STR_PACKAGE02"), left.days);
    if (left.hours > 0) return Format(KW::Get("STR_PACKAGE03"), left.hours);
    return left.minutes > 0 ? Format(KW::Get("STR_PACKAGE04"), left.minutes) : Goods::PriceTag(goods);
}

}

void CpUI_Store_Item::UpdateUI(Row<CStoreData> goods) {
    m_Goods = goods;
    Utility::SetTextWithFont(m_ulItemName, goods->Name[CurLanguage]);
    Utility::SetTextWithFont(m_Desc, goods->Desc[CurLanguage]);
    CpTweenCmd::Texture(m_utTexIocn, "UITexture_Icon_Store", goods->IconCode);
    m_goHelp->SetActive(IsCode(goods->strKWCode));
    m_goGift->SetActive(goods->bPresent);
    ShowButtons();
    // A slot can be filled again while it counts down. Without this a second loop could run beside
    // the first.
    m_CoUpdate.Stop();
    if (Wait() > 0) m_CoUpdate = Start(CoUpdate());
}

Task CpUI_Store_Item::CoUpdate() {
    while (Wait() > 0) {
        co_await Seconds(1);
        // Runs once more after the wait has ended, because the loop tests afterwards. That last
        // pass is what replaces the countdown.
        ShowButtons();
    }
}

std::int64_t CpUI_Store_Item::Wait() const {
    return User::SecondsBetween(User::ServerTime(), Goods::DueTime(m_Goods->nTimeType));
}

void CpUI_Store_Item::ShowButtons() {
    ShowUpperButton();
    ShowLowerButton();
}

static bool HasUpperButton(eStore store) {
    using enum eStore;
    return store == RandBox || store == GHero || store == GItem || store == GCard;
}

void CpUI_Store_Item::ShowUpperButton() {
    bool bUpper = HasUpperButton(m_Goods->estore);
    // The beginner's gift counts as free even while the ordinary free draw is still waiting.
    bool bFree = bUpper && (Goods::IsFreeDraw(m_Goods) || Store::IsGivenAway(m_Goods));
    m_goBtnFree->SetActive(bFree);
    m_Top.m_usBtn->SetActive(bUpper && !bFree);
    if (bUpper) ShowPrice(m_Top, m_Goods);
    m_ulTimeText->SetText(bUpper && !bFree && Wait() > 0 ? Countdown(Wait(), false) : "");
}

void CpUI_Store_Item::ShowLowerButton() {
    Row<CStoreData> goods = Goods::OfLowerButton(m_Goods);
    // GHero, GItem and GCard get another row here, the eleven draws, and show both buttons.
    // RandBox gets its own row back, which the upper button already sells, so the lower one is
    // hidden. Other articles have just this button.
    m_Bottom.m_usBtn->SetActive(goods && (goods != m_Goods || !HasUpperButton(m_Goods->estore)));
    m_usEleven->SetActive(goods && goods->itemType == eRewardType::Gacha_11);
    if (!goods) return;
    bool bAdvert = Goods::IsAdvert(goods->nTimeType), bWaits = bAdvert && Wait() > 0;
    // While an advert is waited for, the button can't be pressed at all. The other gray ones stay
    // enabled, because pressing them explains something.
    m_Bottom.m_usBtn->Owner().Get<Collider>()->SetEnabled(!bWaits);
    // A countdown goes before the missing video: whether one is ready matters only when the wait
    // is over.
    if (bAdvert && !bWaits && !RewardedVideo::IsReady())
        ShowButton(m_Bottom, KW::Get("STR_VIDEOADS_NONE"), "Img_ad", true);
    else if (bAdvert)
        ShowButton(m_Bottom, bWaits ? Countdown(Wait(), true) : KW::Get("STR_FREE DRAW_00"), "Img_ad",
                   bWaits);
    else if (Goods::UntilAgain(goods) > 0)
        ShowButton(m_Bottom, TimeOrPrice(goods), "", true);
    else
        ShowPrice(m_Bottom, goods);
}
