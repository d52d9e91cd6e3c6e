#pragma once

// What a server tells while the player does something else mustn't disturb him.

namespace News {

// While a message is handled that he doesn't wait for.
inline bool m_bComing = false;

// What an answer has to say: in a box to who waits for it, and in passing to who has gone on.
void Tell(std::string_view strMsg);

// Whether a question is open. It may wait behind news.
bool IsAsked();

// Whether he touches something, is asked something or has begun to type. Then his page stays as it is.
bool WouldDisturb();

// For the message box. When news opens another one, an open question waits behind it, with whatever he has
// typed, and comes back after it. False without one.
bool PutQuestionAside();
void BringQuestionBack();

}
