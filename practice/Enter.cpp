/*
 * Puts a player into the game by asking the practice server directly for what a login brings and
 * handing the replies to the game's own handler. An account must be open or begun first, because
 * its name becomes the player's.
 */
#include "practice/Enter.h"

#include "net/Handler.h"
#include "net/protocol/Card.h"
#include "net/protocol/Item.h"
#include "net/protocol/Unit.h"
#include "player/Replies.h"
#include "practice/Answers.h"

// Sends a request with default values. Its replies are handled before the next request is made.
template <class Request> static void Ask() {
    for (const PACKET& reply : Answers::To(PACKET(Request()))) Net::Handle(LINE::GAME, reply);
}

void EnterAsSamplePlayer() {
    Account::Begin("Mira");
    EnterAsPlayer();
}

void EnterAsPlayer() {
    User::Init();
    User::GameID = Account::Name();
    Ask<USERINFO_REQ_C_TO_S>();
    Ask<PARTYINFO_REQ_C_TO_S>();
    Ask<UNITINVEN_REQ_C_TO_S>();
    Ask<PETINVEN_REQ_C_TO_S>();
    Ask<ITEMINVEN_REQ_C_TO_S>();
    Ask<CARDINVEN_REQ_C_TO_S>();
    Ask<PIECEINVEN_REQ_C_TO_S>();
    Ask<SOULSTONEINVEN_REQ_C_TO_S>();
    Ask<FRIENDINFO_REQ_C_TO_S>();
    Ask<GIFTINFO_REQ_C_TO_S>();
    // The last reply would open the lobby.
    for (const PACKET& reply : Answers::To(PACKET(NOTEINFO_REQ_C_TO_S())))
        User::RecvNoteInfo(reply.As<NOTEINFO_RES_S_TO_C>());
    User::m_NetState = eNetState::UserInfoRecvComplete;
}
