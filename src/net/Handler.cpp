/*
 * Takes a server's packet to the function that receives it. Rows are kept by line, type and id;
 * Handle looks one up, drops a reply that was only said twice, notes for whom the reply is, and
 * calls the row's Receive. That in turn asks IsReceived whether the result goes to the feature or
 * is told to the player as a refusal. What Handle notes about the current reply is shared through
 * the statics below, so questions such as IsAwaited and IsHandled belong inside a receiver, not
 * after it.
 */
#include "net/Handler.h"

#include "core/debug/CpDebug.h"
#include "data/KW.h"
#include "net/Ask.h"
#include "platform/tasks/Clock.h"
#include "player/Forgets.h"
#include "player/User.h"
#include "ui/MsgBox.h"
#include "ui/News.h"

namespace Net {

// Built on first use. Handlers objects are statics of other files, and the order in which files
// set up their statics isn't fixed, so a plain global might not exist yet when the first rows
// arrive.
static Map<int, Handler>& All() {
    static Map<int, Handler> handlers;
    return handlers;
}

static int PlaceOf(LINE line, int nType, int nId) { return (static_cast<int>(line) << 8 | nType) << 8 | nId; }
static int PlaceOf(const Handler& handler) {
    return PlaceOf(handler.line, static_cast<int>(handler.message.type), handler.message.id);
}

// A second row for the same message is a mistake in the tables, so it throws and names both rows.
// In a static object nothing can catch this, and the program ends at its start instead of losing a
// message silently.
Handlers::Handlers(std::initializer_list<Handler> rows) {
    for (const Handler& row : rows)
        if (auto [other, isNew] = All().emplace(PlaceOf(row), row); !isNew)
            throw std::logic_error(
                fmt::format("{} and {} take the same message", row.strName, other->second.strName));
}

// Unlike Handlers it replaces an earlier row without complaint, so of two rows for one message the
// later one stays.
void AddHandler(Handler handler) {
    int place = PlaceOf(handler);
    All().insert_or_assign(place, std::move(handler));
}

// Of the reply that is being handled
static std::optional<Message> m_Reply;
// Whether the player still waits for this reply. Handle fills it before the receiver runs and
// clears it afterwards.
static bool m_bAwaited = false;
// Whether the reply answers a request that EndWait knew of, as opposed to news that the server
// sends by itself.
static bool m_bAnswer = false;
// Undoes the change that was shown before this reply came. It is empty for replies without such a
// change.
static std::function<void()> m_TakeBack;

bool IsAwaited() { return m_bAwaited; }
bool IsHandled(Message reply) { return m_Reply == reply; }
bool IsAnswer() { return m_bAnswer; }
// Does nothing when there is nothing to undo, so it can serve as the release of a row in either
// case.
void TakeBack() {
    if (m_TakeBack) m_TakeBack();
}

// What has answered the player last, by its place, as long as nothing else of its kind has come. Some servers
// say it twice, and what he has paid or got must not count again: the second time, nobody awaits it, and it
// is the same to the last byte.
struct Answered {
    // The whole packet, since only a copy that is equal to the last byte counts as said twice.
    std::vector<std::uint8_t> byData;
    float fTime;
};
static Map<int, Answered> m_aAnswered;
static const Forgets forgets{[] { m_aAnswered.clear(); }};

// Say an asked reply A is stored. If A comes again unasked within 60 seconds, it is dropped, and
// the entry stays, so a third copy is dropped too. If an unasked B of the same kind comes, the
// entry goes and B is handled; an A after that counts as new. An asked reply is handled even if it
// equals the last one, as the player may buy the same thing twice.
static bool IsRepeated(int place, const PACKET& packet, bool bAsked) {
    constexpr float Soon = 60;
    const Answered* last = m_aAnswered.Find(place);
    bool bSame = last && Clock::RealTime() - last->fTime < Soon && last->byData == packet.byData;
    if (!bAsked && bSame) return true;
    // Whatever is handled makes the stored answer out of date. Only asked replies are stored
    // again, so two equal pieces of unasked news in a row both count.
    m_aAnswered.erase(place);
    if (bAsked) m_aAnswered.emplace(place, Answered{packet.byData, Clock::RealTime()});
    return false;
}

// The order is strict: end the wait, find the row, drop repetitions, note the state, receive, and
// clear the state. A message without a row or a repeated one returns before the state is touched.
void Handle(LINE line, const PACKET& packet) {
    const Message reply = packet.What();
    bool bSentOnce = EndWait(line, reply);
    int nType = static_cast<int>(reply.type), nId = reply.id, place = PlaceOf(line, nType, nId);
    const Handler* handler = All().Find(place);
    if (!handler) return CpDebug::Log(fmt::format("UnRegist Msg [{},{}] ", nType, nId));
    // Friendships come and go with the same words each time, and hearing them twice does no harm.
    if (reply.type != MSGT::FRIEND && IsRepeated(place, packet, bSentOnce || CpUI_Connecting::IsFor(reply)))
        return CpDebug::Log(fmt::format("{} again", handler->strName));
    m_Reply = reply;
    // Read before the indicator is hidden below, so that a receiver whose row says eHide::Before
    // still learns that the player has waited.
    m_bAwaited = CpUI_Connecting::IsAwaited(reply);
    m_bAnswer = bSentOnce;
    m_TakeBack = EndKept(reply);
    // What nobody waits for counts as news while its receiver runs.
    News::m_bComing = !m_bAwaited;
    if (bSentOnce) CpUI_Connecting::Answer(reply);
    if (handler->hide == eHide::Before) CpUI_Connecting::HideFor(reply);
    Guard(handler->strName, [&] { handler->Receive(packet); });
    if (handler->hide == eHide::After) CpUI_Connecting::HideFor(reply);
    CpUI_Connecting::EndAnswered();
    // The state ends with the reply. Otherwise code that runs later, outside of a reply, would
    // believe that the player still waits, or could take back a change of long ago.
    m_bAwaited = News::m_bComing = false;
    m_TakeBack = nullptr;
    m_Reply = {};
}

// Refusals often leave it empty.
void SetClock(std::int64_t tServer) {
    // Replies without a time give 0 here, from ServerTimeOf, and must not set the clock back to
    // the beginning.
    if (tServer > 0) User::SetServerTime(tServer);
}

using Texts = std::span<const std::pair<NET_RESULT, std::string_view>>;

// What the player lacks, whatever it was for.
static constexpr std::pair<NET_RESULT, std::string_view> Shortages[] = {
    {NET_RESULT::RES_NEED_MORE_MONEY, "HT_FRIEND_7_24"},
    {NET_RESULT::RES_WANT_FOR_GOLD, "HT_FRIEND_7_24"},
    {NET_RESULT::RES_NEED_MORE_HEROCOIN, "STR_MESSAGE_27_5"},
    {NET_RESULT::RES_WANT_FOR_HEROCOIN, "STR_MESSAGE_27_5"},
    {NET_RESULT::RES_NEED_MORE_GEM, "STR_MESSAGE_27_6"},
    {NET_RESULT::RES_WANT_FOR_GEM, "STR_MESSAGE_27_6"},
    {NET_RESULT::RES_WANT_FOR_GP, "STR_MESSAGE_27_7"},
    {NET_RESULT::RES_UNIT_INVEN_NEED_EMPTY_SLOT, "STR_MSG_ERRUNUIT"},
    {NET_RESULT::RES_PET_INVEN_NEED_EMPTY_SLOT, "STR_MSG_ERPET"},
    {NET_RESULT::RES_ITEM_INVEN_NEED_EMPTY_SLOT, "STR_MSG_ERRUNEQUIP"},
    {NET_RESULT::RES_CARD_INVEN_NEED_EMPTY_SLOT, "STR_MSG_ERRUCARD"},
    {NET_RESULT::RES_PIECE_INVEN_NEED_EMPTY_SLOT, "STR_PIECE_03"},
    {NET_RESULT::RES_SOULSTONE_INVEN_NEED_EMPTY_SLOT, "STR_SOUL15"},
};

// Empty when there is none for this result.
static std::string_view TextFor(int nResult, Texts texts) {
    // Takes the first pair with this result. It serves both the texts of a row and the common
    // Shortages.
    auto text = std::ranges::find(texts, static_cast<NET_RESULT>(nResult), &Texts::value_type::first);
    return text == texts.end() ? "" : text->second;
}

// Decides whether the receiver runs. With neither only nor release set, all results are expected;
// otherwise just the one in only, or success if none is named, and those in besides. Take a row
// with a release and the result RES_NEED_MORE_GEM: it isn't expected, the release runs, the row
// has no text, Shortages gives STR_MESSAGE_27_6, the player is told, and the receiver stays out.
bool IsReceived(const ReplyOptions& options, int nResult) {
    if (!options.strLog.empty()) CpDebug::Log(options.strLog);
    std::string_view strKey = TextFor(nResult, options.texts);
    auto result = static_cast<NET_RESULT>(nResult);
    bool bExpected = (!options.only && !options.release) ||
                     result == options.only.value_or(NET_RESULT::RES_SUCCESS) ||
                     options.besides.Contains(result);
    // A text in the row outweighs an expected result: if success itself has one, the player reads
    // it and the receiver isn't called.
    if (bExpected && strKey.empty()) return true;
    if (m_Reply) TakeAsRefused(*m_Reply);
    if (options.release) {
        // What has waited is freed before the notice opens. A row with a release tells the player
        // something in any case: its own text, else the shortage, else STR_REFUSED. Rows without
        // one may refuse silently or just write to the log.
        options.release();
        if (strKey.empty()) strKey = TextFor(nResult, Shortages);
        if (strKey.empty()) strKey = "STR_REFUSED";
    }
    if (!strKey.empty())
        MsgBox::Notice(KW::Get(strKey));
    else if (!options.strFailure.empty())
        CpDebug::Log(options.strFailure);
    // Tells the lambda made by On to leave out the receiver.
    return false;
}

}
