#pragma once

#include "net/Network.h"
#include "net/protocol/CostsNothing.h"
#include "net/protocol/Login.h"

// The game's lines to its four servers. Features send requests and forget about them:
//
//     DELETE_NOTE_REQ_C_TO_S req;
//     req.tTime = note->date;
//     Net::SendOnce(req);
//
// The reply comes to whom the row of its message names, in the frame after it has arrived; see Handler.h.

namespace Net {

void Send(LINE line, PACKET packet);
// The record goes to the server that takes its message, as soon as the line stands. Only a record that
// travels as several messages needs one named.
template <class Record> void Send(const Record& record, Message message = MessageOf<Record>()) {
    CostsNothing<Record>(); // or else it goes by SendOnce
    Send(message.Line(), PACKET(record, message));
}

Message ReplyTo(Message request);

// Seconds. By then a reply has come, or its line is known as lost.
inline constexpr float LongestWait = 30;
// For what uses something up or changes it. Until the reply has come, the player can touch nothing else, and
// so neither do it twice nor change what it is about. After the longest wait, or when the line is lost, he is
// free; who then tries it again waits on, or may load everything anew. False when nothing is sent, for such a
// reply is still to come, or went with the game's line and he hasn't been asked about it yet, or has come
// while he was asked whether to do the same again. That he is told.
bool SendOnce(PACKET packet, Message reply);
template <class Record> bool SendOnce(const Record& record, Message reply = ReplyTo(MessageOf<Record>())) {
    return SendOnce(PACKET(record), reply);
}
// The same for what the game does by itself: the player goes on.
bool SendAside(PACKET packet, Message reply);
template <class Record> bool SendAside(const Record& record) {
    return SendAside(PACKET(record), ReplyTo(MessageOf<Record>()));
}
// The same for what may be on its way several times, such as the battles of a run.
void SendEach(PACKET packet, Message reply);
template <class Record> void SendEach(const Record& record, Message reply = ReplyTo(MessageOf<Record>())) {
    SendEach(PACKET(record), reply);
}
// How many such replies are still to come.
int CountAwaited(LINE line, Message reply);
// For what the game asks by itself.
inline bool IsOnItsWay(LINE line, Message reply) { return CountAwaited(line, reply) > 0; }
// The player tries it again, or what would lead there: he waits on for this reply, or, which is false, may
// load everything anew.
bool WaitOn(Message reply);
// The reply has come. False when nobody awaits it.
bool EndWait(LINE line, Message reply);
// It was a refusal: whoever is being asked about the same again may still agree.
void TakeAsRefused(Message reply);
// The line stands again. When such replies went with it, the player can load everything anew, rather than pay
// for the same thing twice.
void TellOfLostReplies(LINE line);
// The question itself, for what was open without a request.
void OfferToReload();

// For what a fight goes on by, such as the report of its last wave: until its reply has come, it goes out
// once more with each new line; see Greet. The server then says the same again.
void SendKept(PACKET packet, Message reply);
// The player doesn't want it any more.
void DropKept(Message reply);
// Nor what he has sent by SendOnce, unless it has gone out.
void Withdraw(Message reply);
// Whether the request for it is on its way, or goes out again by itself.
bool IsToCome(Message reply);

// For what the player sees done at once, such as a sword in his hero's hand, and what he or the game has
// chosen. It is kept, too. Should the server refuse, its reply's row tells him, and takeBack shows again what
// the server has.
void SendShown(PACKET packet, Message reply, std::function<void()> takeBack);
template <class Record> void SendShown(const Record& record, std::function<void()> takeBack = {}) {
    CostsNothing<Record>();
    SendShown(PACKET(record), ReplyTo(MessageOf<Record>()), std::move(takeBack));
}
// The reply to the oldest of these has come. What takes the change back; nothing when nobody awaits it.
std::function<void()> EndKept(Message reply);

// From now on the line stands, or tries to; false while it does already, or without a server. Host names go
// before addresses.
bool Connect(LINE line, const std::string& strDomain, const std::string& strAddr, int nPort,
             Network::ConnectCallback callback);
// The line stands. The server first hears what the first function sends, by which it knows the player, then
// all that he has done, in his order: what was on its way when the last line was lost, how things stand now,
// which the second one tells, and what has waited for this line.
void Greet(
    LINE line, const std::function<void()>& introduce, const std::function<void()>& catchUp = [] {});
void Disconnect(LINE line);
// Forgets what waits to be sent or handled.
void Clear(LINE line);
CONNECT_STATE eConnectState(LINE line);

// The line that has last stood of those for logging in and playing; MAX before the first.
inline LINE m_eLastLine = LINE::MAX;

// Of the login server that was started with this game, on this machine; 0 without one.
inline int m_nLogInPort = 0;
// Picked from the login server's list.
inline SERVER_DATA m_GameServer, m_ChatServer, m_BattleServer;

// For the object that drives the game: first in every frame, and at the end.
void Update();
void Release();

}
