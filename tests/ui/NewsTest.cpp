/*
 * Checks that a refusal arriving from the server takes the box over from an open question, and
 * that the question then returns with the text typed so far, unless the player has changed screens
 * meanwhile.
 */
#include "ui/News.h"

#include "data/KW.h"
#include "net/protocol/Item.h"
#include "support/Packets.h"
#include "support/WindowTest.h"
#include "ui/MsgBox.h"

TEST_F(WindowTest, QuestionWaitsBehindNewsWithWhatHasBeenTyped) {
    MsgBox::AskForText("Your name?", eCmd::CloseMsgBox, 20);
    MsgBox::Input()->SetText("Anse");
    ADD_ITEMSLOT_RES_S_TO_C refused;
    refused.nResult = 28;
    Come(refused);
    EXPECT_EQ(MsgBox::m_This->m_Msg->Text(), KW::Get("STR_MESSAGE_27_6"));
    EXPECT_TRUE(News::WouldDisturb());
    AdvanceFor(0.5f);
    Tap(MsgBox::Getbutton(MsgBox::eButton::Middle));
    AdvanceFor(0.5f);
    ASSERT_TRUE(MsgBox::Input());
    EXPECT_EQ(MsgBox::GetStringLabel(), "Anse");

    Come(refused);
    UIMgr::Show(eUI::Friend); // he has gone elsewhere
    // Closing the refusal must not bring the question back this time, because the screen changed
    // while it waited.
    MsgBox::Close(true);
    Advance();
    EXPECT_FALSE(MsgBox::bShow());
    EXPECT_FALSE(News::WouldDisturb());
}
