#pragma once

#include "net/protocol/Packet.h"

// The practice server's connections. One port serves all four lines, as each message tells what it is about.

namespace Server {

// From now on whoever connects is answered, on threads of its own, and plays the account of this machine's
// player; see Account.h. 0 takes any free port; an error is raised when somebody else has the one asked for.
void Open(int port, bool isForBeginner = false);
int Port();
// Hangs up on everybody.
void Close();

// What the server says without being asked, in an answer's code, after its replies, or at a moment of its
// own:
//
//     Server::Later(2s, [] { Server::Tell(ADD_GIFT_RES_S_TO_C{…}); });
//
// It goes out on the line that such records take; while that doesn't stand, nobody hears it.
void Tell(PACKET packet);
template <class Record> void Tell(const Record& record) { Tell(PACKET(record)); }
void Later(std::chrono::milliseconds time, std::function<void()> event);
// For a program that asks for answers without a game, and doesn't wait: the clock on the wall goes on by so
// much, and what was to happen later happens.
void Pass(std::int64_t seconds);
// For the same: what was told since it last asked.
List<PACKET> TakeTold();
// What goes on by itself, such as a battle: a step after each pause, which gets the seconds since the last
// one, until one gives false.
void Repeat(std::chrono::milliseconds pause, std::function<bool(float seconds)> step);
// All this passes faster for whoever is in a hurry, as tests are.
inline float pace = 1;
// What becomes of a request and its replies on a bad day. With the last two the lines go as well, before or
// after the server has done what it was asked for. Tests choose.
enum class Trouble { None, Refused, Late, Twice, Lost, CutBefore, CutAfter };
inline std::function<Trouble(Message request)> trouble = [](Message) { return Trouble::None; };
inline std::chrono::milliseconds delay{500}; // of what comes late
// Whether the game is there to hear what is told on this line.
bool IsHeard(LINE line);

}
