#pragma once

#include "core/Def.h"
#include "practice/Answers.h"
#include "practice/answers/Player.h"
#include "support/Packets.h"
#include "support/Peer.h"
#include "support/SampleTest.h"
#include "ui/MsgBox.h"

// The sample player on a line to the game server. What he asks for is answered when the test says so, as the
// practice server would:
//
//     Press(eCmd::TI_UnlockCardSlot, 1);
//     auto req = Answer<ADD_ITEM_CARDSLOT_REQ_C_TO_S>();
class AnsweredTest : public SampleTest {
protected:
    AnsweredTest() {
        server.Connect(LINE::GAME);
        server.TakeRest();
    }
    template <class Request> Request Answer() {
        auto req = server.Expect<Request>();
        for (const PACKET& reply : Answers::To(PACKET(req))) Net::Handle(LINE::GAME, reply);
        return req;
    }
    // The text of the box, which closes; empty without one.
    static std::string Told() {
        std::string strText = MsgBox::bShow() ? MsgBox::m_This->m_Msg->Text() : "";
        MsgBox::Close(true);
        return strText;
    }
    // Nothing that he gets lacks one. The game hears of it by EnterAsPlayer.
    static void OpenAllPlaces() {
        USER_DATA_S& data = player->data;
        data.byUnitSlotCnt = Def::UNIT_SLOT_MAX;
        data.byItemSlotCnt = Def::ITEM_SLOT_MAX;
        data.byCardSlotCnt = Def::CARD_SLOT_MAX;
        data.bySoulStoneSlotCnt = Def::SOUL_STONE_SLOT_MAX;
    }
    static void SayYes() { MsgBox::ProcBtnCmd(MsgBox::eButton::Left, MsgBox::m_This); }

    Peer server;
};
