#include "net/Handler.h"

#include "core/debug/CpDebug.h"
#include "data/KW.h"
#include "ui/Connecting.h"
#include "ui/MsgBox.h"

namespace Net {

static Map<int, Handler> handlers;

static int PlaceOf(LINE line, int nType, int nId) { return (static_cast<int>(line) << 8 | nType) << 8 | nId; }

void AddHandler(Handler handler) {
    int place = PlaceOf(handler.line, static_cast<int>(handler.message.type), handler.message.id);
    handlers.insert_or_assign(place, std::move(handler));
}

void Handle(LINE line, const PACKET& packet) {
    int nType = packet.head.H.m_byType, nId = packet.head.H.m_byMsg;
    const Handler* handler = handlers.Find(PlaceOf(line, nType, nId));
    if (!handler) return CpDebug::Log(fmt::format("UnRegist Msg [{},{}] ", nType, nId));
    if (!handler->Receive) return CpDebug::Log(fmt::format("{} isn't built yet", handler->strName));
    if (handler->hide == eHide::Before) Connecting::Show(false);
    Guard(handler->strName, [&] { handler->Receive(packet); });
    if (handler->hide == eHide::After) Connecting::Show(false);
}

static std::string TextOfRefusal(int nResult) {
    switch (static_cast<NET_RESULT>(nResult)) {
    case NET_RESULT::RES_NEED_MORE_MONEY:
    case NET_RESULT::RES_WANT_FOR_GOLD: return std::string(KW::Get("HT_FRIEND_7_24"));
    case NET_RESULT::RES_NEED_MORE_HEROCOIN:
    case NET_RESULT::RES_WANT_FOR_HEROCOIN: return std::string(KW::Get("STR_MESSAGE_27_5"));
    case NET_RESULT::RES_NEED_MORE_GEM:
    case NET_RESULT::RES_WANT_FOR_GEM: return std::string(KW::Get("STR_MESSAGE_27_6"));
    case NET_RESULT::RES_WANT_FOR_GP: return std::string(KW::Get("STR_MESSAGE_27_7"));
    default: return fmt::format("{}\n( Code : {} )", KW::Get("STR_CONNECTIONFAIL00"), nResult);
    }
}

bool IsReceived(const ReplyOptions& options, int nResult) {
    bool bRefused = options.release && Refused(nResult);
    if (bRefused) options.release();
    for (const auto& [result, strKey] : options.texts)
        if (nResult == static_cast<int>(result)) {
            MsgBox::Notice(KW::Get(strKey));
            return false;
        }
    if (bRefused) MsgBox::Notice(TextOfRefusal(nResult));
    return !bRefused && (!options.only || nResult == static_cast<int>(*options.only));
}

}
