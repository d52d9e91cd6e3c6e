#pragma once

#include "net/protocol/NetResult.h"
#include "net/protocol/Packet.h"

// What becomes of a server's message. Each feature has a file Replies.cpp with a row for each of its
// messages, which names the record and who receives it:
//
//     static const Handlers lobby{
//         On<VISIT_USER_RES_S_TO_C>("Net_VisitUserRes", UserProfile::RecvVisitUserRes,
//                                   {.hide = eHide::Before, .only = RES_SUCCESS, .release = NothingWaits}),
//         …
//     };
//
// The receiver lets the player's record take over the news, then refreshes the feature's windows.

namespace Net {

enum class eHide { Never, Before, After };

struct ReplyOptions {
    LINE line = LINE::MAX;     // where the message comes from, if not on its usual line
    eHide hide = eHide::Never; // when to take down the waiting indicator
    // The one result that is received, and what the developer log says of any other.
    std::optional<NET_RESULT> only = {};
    List<NET_RESULT> besides = {}; // further ones that are received
    std::string_view strFailure = {};
    // Results that the player is only told of, by the key of their text.
    List<std::pair<NET_RESULT, std::string_view>> texts = {};
    // For a reply that changes what the player owns or has chosen: any result but the one above, or else
    // success, is a refusal. The player is only told of it, and this frees what has waited for the reply.
    void (*release)() = nullptr;
    std::string_view strLog = {}; // a line of the developer log for every reply
};

inline constexpr auto NothingWaits = [] {};
// For what the player has asked for and only a success brings.
inline const ReplyOptions OrReason{.release = NothingWaits};

// Of the change that awaits the reply which is being handled; see SendShown.
void TakeBack();
// For what the player sees done already. A refusal is told, and all is shown as the server has it.
inline const ReplyOptions OrTakenBack{.only = NET_RESULT::RES_SUCCESS, .release = TakeBack};

// For messages that need no answer.
inline constexpr auto Nothing = [](const auto&) {};

struct Handler {
    std::string_view strName;
    LINE line;
    Message message;
    std::function<void(const PACKET& packet)> Receive;
    eHide hide = eHide::Never;
};

// Tells the player and the developer what the options say of this result. False when that is all.
bool IsReceived(const ReplyOptions& options, int nResult);

template <class Record> int ResultOf(const Record& recv) {
    if constexpr (requires { recv.nResult; }) return recv.nResult;
    if constexpr (requires { recv.byResult; }) return recv.byResult; // of the chat server
    return 0;
}

// What the server's clock shows, in replies that say so; 0 in others.
template <class Record> std::int64_t ServerTimeOf(const Record& recv) {
    if constexpr (requires { recv.tCurServerTime; }) return recv.tCurServerTime;
    if constexpr (requires { recv.lCurrServerTime; }) return recv.lCurrServerTime;
    return 0;
}
void SetClock(std::int64_t tServer);

template <class Record>
Handler On(std::string_view strName, void (*receiver)(const Record& recv), ReplyOptions options = {}) {
    Message message = MessageOf<Record>();
    LINE line = options.line == LINE::MAX ? message.Line() : options.line;
    eHide hide = options.hide;
    auto receive = [receiver, options = std::move(options)](const PACKET& packet) {
        Record recv = packet.As<Record>();
        SetClock(ServerTimeOf(recv));
        if (IsReceived(options, ResultOf(recv))) receiver(recv);
    };
    return {strName, line, message, std::move(receive), hide};
}

// A list of rows, which are found by themselves. No message can have two rows on the same line.
class Handlers {
public:
    Handlers(std::initializer_list<Handler> rows);
};

// In place of the one that the message had on this line.
void AddHandler(Handler handler);

void Handle(LINE line, const PACKET& packet);

}
