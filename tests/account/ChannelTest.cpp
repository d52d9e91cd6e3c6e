/*
 * Opens the window for choosing a server, presses its buttons by command and checks which servers
 * it offers and what the title shows afterwards. ControlTbl::nChannelCnt says how many servers
 * exist, so the tests set it before the window opens.
 */
#include "account/Channel.h"
#include "core/Language.h"
#include "data/ControlTbl.h"
#include "patch/CpUI_Patch.h"
#include "platform/settings/Settings.h"
#include "player/User.h"
#include "support/WindowTest.h"
#include "ui/commands/CpCmd.h"

namespace {

class ChannelTest : public WindowTest {
protected:
    // The server's name is compared in English below.
    ChannelTest() { CurLanguage = eLanguage::EN; }

    static Ref<Object> Window() { return UIMgr::UIClipping()->Find("Channel(Clone)"); }
    // Whether the player can choose it.
    static bool Offers(int nChannel) {
        // Buttons in a hidden part of the window don't count, so the answer depends on the menu
        // that is open.
        return std::ranges::any_of(Window()->GetAllBelow<CpCmd>(Inactive::Skip), [=](const auto& button) {
            return button->Cmd() == eCmd::LI_SelectChannel && button->Value[0] == nChannel;
        });
    }
};

}

TEST_F(ChannelTest, PlayerChoosesAServerForTheNextLogin) {
    ControlTbl::nChannelCnt = 4;
    Settings::Set("SERVER_CHANNEL", 1);
    Ref<CpUI_Patch> title = CpUI_Patch::Show(true, CpUI_Patch::eUIState::PatchComplete);
    Press(eCmd::LI_OpenChannel);
    ASSERT_TRUE(Window());
    EXPECT_FALSE(title->m_upTouchScreen->Owner().IsActive());

    Press(eCmd::LI_SelectMenu, 1);
    Press(eCmd::LI_SelectChannel, 2);
    EXPECT_FALSE(Window());
    EXPECT_TRUE(title->m_upTouchScreen->Owner().IsActive());
    EXPECT_EQ(title->m_ulChannel->Text(), "Global - Ash");
    EXPECT_EQ(User::m_nRecentChannel, 2);
    // The choice moves m_nRecentChannel to 2, but the stored setting keeps its 1.
    EXPECT_EQ(Settings::Int("SERVER_CHANNEL"), 1);
}

TEST_F(ChannelTest, OffersOnlyServersThatExist) {
    ControlTbl::nChannelCnt = 2;
    Channel::Show(true);
    EXPECT_TRUE(Offers(1));
    EXPECT_FALSE(Offers(2));
    Press(eCmd::LI_SelectMenu, 1);
    for (int nChannel = 0; nChannel < 4; ++nChannel) EXPECT_EQ(Offers(nChannel), nChannel < 2) << nChannel;
}

TEST_F(ChannelTest, ServersWithoutANameShowNone) {
    // The numbers just outside 0 to 3.
    for (int nChannel : {-1, 4}) {
        User::m_nRecentChannel = nChannel;
        EXPECT_EQ(Channel::GetServerString(), "");
    }
}
