/*
 * Checks the bar at the top of the screens: its title, the balances it shows and how it writes
 * them, the days left of a package and the shortcuts, and also the labels over heads in the town.
 * Tray::Show() leaves the bar in Tray::m_This, or nothing there for a screen without one. Balances
 * reach their labels with the next Advance(), while the package is brought up to date by
 * UpdateUI_UserInfo().
 */
#include "core/Language.h"
#include "lobby/CpUI_HeadInfo_Lobby.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "party/CpUI_Party.h"
#include "party/Party.h"
#include "player/User.h"
#include "player/model/CFriend.h"
#include "support/PlayerWindowTest.h"

namespace {

using Tray = CpUI_TrayUserInfo;

class TopBarTest : public PlayerWindowTest {
protected:
    TopBarTest() {
        CurLanguage = eLanguage::EN;
        User::SetMoney(eMoneyType::Gold, 1000);
    }

    // Only for screens that have a bar, as it follows m_This without asking.
    static Tray& ShowOn(eUI screen) {
        Tray::Show(true, screen, true);
        return *Tray::m_This;
    }
    static bool IsSeen(const Ref<Object>& part) { return part->IsActive(); }
    // From left to right.
    static std::string Balances() {
        Tray& bar = *Tray::m_This;
        Map<std::string, Ref<Object>> panels{
            {"stamina", bar.m_goInfo_SP}, {"valour", bar.m_goInfo_AP},     {"gold", bar.m_goInfo_Gold},
            {"gems", bar.m_goInfo_Gem},   {"hero coins", bar.m_goInfo_HC}, {"guild coins", bar.m_goInfo_GP}};
        // Keyed by the place on the screen, which puts the names in order from left to right. Two
        // panels at one place would give a single name, so panels that cover each other fail the
        // comparison too.
        std::map<float, std::string> seen;
        for (const auto& [name, panel] : panels)
            if (IsSeen(panel)) seen.emplace(panel->Position().x, name);
        std::string all;
        for (const auto& [x, name] : seen) all += (all.empty() ? "" : ", ") + name;
        return all;
    }
};

}

TEST_F(TopBarTest, EveryScreenHasItsTitleAndTheBalancesThatCountThere) {
    // The title of the party screen depends on what it is opened for; this state makes it "Sell".
    CpUI_Party::UIState = CpUI_Party::eState::SellHero;
    constexpr std::string_view usual = "stamina, valour, gold, gems";
    struct {
        eUI screen;
        std::string_view title, balances;
    } cases[] = {
        {eUI::Lobby, "Back", usual},
        {eUI::Party, "Sell", usual},
        {eUI::Friend, "Friends", ""},
        {eUI::Store, "Store", "gold, gems, hero coins"},
        {eUI::GuildWar, "Guild war", "guild coins, gold, gems"},
        {eUI::RefreshStore, "Changing store", "guild coins, gold, gems, hero coins"},
        {eUI::Wanted, "Bounties", usual},
    };
    for (const auto& [screen, title, balances] : cases) {
        Tray& bar = ShowOn(screen);
        EXPECT_EQ(bar.m_ulUIName->Text(), title);
        EXPECT_EQ(Balances(), balances) << title;
        // The lobby shows the player himself where the other screens show m_goInfo, so just one of
        // the two is seen.
        EXPECT_EQ(IsSeen(bar.m_UserInfoRoot), screen == eUI::Lobby);
        EXPECT_NE(IsSeen(bar.m_goInfo), screen == eUI::Lobby);
    }
    // No bar lies over a battle.
    Tray::Show(true, eUI::Battle, true);
    EXPECT_FALSE(Tray::m_This);
}

TEST_F(TopBarTest, BalancesAreThoseOfNowAndFitHoweverMuchThePlayerHas) {
    Tray& bar = ShowOn(eUI::World);
    // Up to seven digits are written in full. From ten million on thousands are written, and the
    // rest is cut off, not rounded: 123,456,789 gives 123,456K.
    for (auto [money, text] :
         {std::pair(9'999'999, "9,999,999"), {10'000'000, "10,000K"}, {123'456'789, "123,456K"}}) {
        User::SetMoney(eMoneyType::Gold, money);
        Advance();
        EXPECT_EQ(bar.m_ulMoney->Text(), text);
    }
    // Potions bring more than the most that comes by itself.
    User::data.nSpMax = 100;
    // Having just the most is written plainly; only what goes beyond it gets a colour.
    for (auto [sp, text] : {std::pair(100, "100/100"), {120, "[62EAFA]120/100"}}) {
        User::data.nSp = sp;
        Advance();
        EXPECT_EQ(bar.m_ulSp->Text(), text);
    }
}

TEST_F(TopBarTest, PackageSaysHowManyDaysAreLeft) {
    constexpr int Day = 24 * 60 * 60;
    User::SetServerTime(100 * Day);
    Tray& bar = ShowOn(eUI::Lobby);
    struct {
        std::int64_t plain, premium; // days left
        // With one day left the button already offers the next package. If both run, the premium
        // one gives the days and the picture, 9 rather than 2.
        std::string_view text, picture;
    } cases[] = {
        {0, 0, "Buy", "Btn_Lobby_package"},
        {1, 0, "Buy", "Btn_Lobby_package"},
        {2, 0, "2 days", "Btn_Lobby_package"},
        {2, 9, "9 days", "Btn_Lobby_premiumpackage"},
    };
    for (const auto& [plain, premium, text, picture] : cases) {
        // The times are ends, not lengths: with the clock at day 100, an end at day 102 leaves two
        // days.
        User::m_aPeriodTime[eStorePeriod::Period] = (100 + plain) * Day;
        User::m_aPeriodTime[eStorePeriod::PremiumPeriod] = (100 + premium) * Day;
        Tray::UpdateUI_UserInfo();
        EXPECT_EQ(bar.m_ulPeriodDay->Text(), text);
        EXPECT_EQ(bar.m_usPeriod->PictureName(), picture);
    }
}

TEST_F(TopBarTest, ShortcutsOpenOverTheScreenAndATouchBesideClosesThem) {
    User::FriendAcceptList = {Shared<CFriend>::Make()};
    Tray& bar = ShowOn(eUI::Friend);
    // While the shortcuts are closed one dot speaks for all of them. Once they are open it gives
    // way to the dot on the shortcut itself.
    EXPECT_TRUE(IsSeen(bar.m_goNew_All));
    Press(eCmd::TUI_ToggleQuickMenu);
    AdvanceFor(0.5f);
    // This screen shows no balances of its own; the open shortcuts bring the usual ones.
    EXPECT_EQ(Balances(), "stamina, valour, gold, gems");
    EXPECT_FALSE(IsSeen(bar.m_goNew_All));
    EXPECT_TRUE(IsSeen(bar.m_goNew_Friend));

    // Beside the shortcuts, where m_goBGCollider catches the touch while they are open. It has to
    // go with them, or the screen below would stay out of reach.
    Playing::Tap({300, 400});
    AdvanceFor(0.5f);
    EXPECT_FALSE(Tray::m_bShowQuickBtn);
    EXPECT_FALSE(IsSeen(bar.m_goBGCollider));
    EXPECT_EQ(Balances(), "");

    // Beside the town they stand open, and leave it to the player.
    ShowOn(eUI::Lobby);
    Advance();
    EXPECT_TRUE(Tray::m_bShowQuickBtn);
    // No collider lies over the lobby, although the shortcuts are open there.
    EXPECT_FALSE(Touch::At({500, 360}));
}

TEST_F(TopBarTest, HeadLabelsSayWhoHasReachedTheHighestLevel) {
    auto highest = CpUI_HeadInfo_Lobby::Create(CUnitInfo::GetMaxLevel(eGrade::Rare, 0), "Keld", eGrade::Rare);
    auto lower = CpUI_HeadInfo_Lobby::Create(7, "Keld", eGrade::Rare);
    EXPECT_EQ(highest->m_Label->Text(), "[febb2b]Lv.MAX [ffffff]Keld");
    EXPECT_EQ(lower->m_Label->Text(), "[febb2b]Lv.7 [ffffff]Keld");
    // A rare hero has three marks lit. The projection goes from each reference to its object,
    // which is then asked.
    EXPECT_EQ(std::ranges::count_if(lower->m_Grade, &Object::IsActiveSelf, &Ref<Object>::operator*), 3);
}
