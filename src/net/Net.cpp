#include "net/Net.h"

#include "net/Overhear.h"
#include "platform/tasks/Clock.h"
#include "platform/tasks/MainThread.h"
#include "player/Forgets.h"
#include "ui/Connecting.h"
#include "ui/MsgBox.h"

namespace Net {

// By LINE. Never destroyed: their threads use them until the program is gone.
static std::array<Network, 4>& m_Net = *new std::array<Network, 4>{
    Network(LINE::LOGIN), Network(LINE::GAME), Network(LINE::CHAT), Network(LINE::BATTLE)};

// Most requests have their replies behind them in the lists of messages.
Message ReplyTo(Message request) {
    using enum MSGT_GUILD;
    static constexpr std::pair<Message, Message> others[] = {
        {_GUILD_CREATE_REQ_C_TO_S, MSGT_USER::_GUILD_INFO_RES_S_TO_C},
        {_GUILD_FIND_REQ_C_TO_S, MSGT_USER::_GUILD_INFO_RES_S_TO_C},
        {_GUILD_FIND_INFO_REQ_C_TO_S, MSGT_USER::_GUILD_INFO_RES_S_TO_C},
        {_GUILD_ASK_LIST_REQ_C_TO_S, MSGT_USER::_GUILD_INFO_RES_S_TO_C},
        {_GUILD_WAR_MYGUILD_DATA_REQ_C_TO_S, MSGT_USER::_GUILD_INFO_RES_S_TO_C},
        {_GUILD_WAR_WARGUILD_DATA_REQ_C_TO_S, MSGT_USER::_GUILD_INFO_RES_S_TO_C},
        {_GUILD_LOG_WAR_MEMBER_RESULT_REQ_C_TO_S, _GUILD_LOG_WAR_RESULT_RES_S_TO_C},
        {MSGT_BATTLE::_BR_INFO_REQ_C_TO_S, MSGT_BATTLE::_BR_INFO_RES_S_TO_C},
    };
    for (auto [other, reply] : others)
        if (other == request) return reply;
    return {request.type, static_cast<std::uint8_t>(request.id + 1)};
}

static Network& Line(LINE line) { return m_Net.at(static_cast<std::size_t>(line)); }

void Update() {
    for (int i = 0; i < std::ssize(m_Net); ++i) {
        bool bStood = m_Net[i].eConnectState() == CONNECT_STATE::CONNECT;
        m_Net[i].Update();
        if (bStood && m_Net[i].eConnectState() != CONNECT_STATE::CONNECT)
            CpUI_Connecting::GiveUp(static_cast<LINE>(i));
    }
}

void Release() {
    for (Network& line : m_Net)
        if (line.eConnectState() == CONNECT_STATE::CONNECT) line.Disconnect();
}

void Send(LINE line, PACKET packet) {
    if (m_Overhear) m_Overhear(packet);
    Line(line).Send(std::move(packet));
}

// Only the server knows whether a request whose reply is lost has been carried out, so it is asked for
// everything.
void OfferToReload() {
    MsgBox::Ask(KW::Get("STR_NOANSWER"), eCmd::Exp_AttrChange);
    MsgBox::SetCamDepth(MsgBox::OverWhoTalks);
}

// What was last sent once, by its reply, and when that came.
struct SentOnce {
    std::vector<std::uint8_t> byData;
    std::optional<float> fAnswered;
};
static std::map<Message, SentOnce> m_aSentOnce;
static const Forgets forgetsSent{[] { m_aSentOnce.clear(); }};

// What he agrees to was done while he was asked: he had asked for it before, and the answer has come late.
// Once more, it would be the next level, or cost more.
static bool IsDoneSinceAsked(const PACKET& packet, Message reply) {
    auto last = m_aSentOnce.find(reply);
    std::optional<float> asked = MsgBox::AskedAt();
    return asked && last != m_aSentOnce.end() && last->second.byData == packet.byData &&
           last->second.fAnswered > asked;
}

bool WaitOn(Message reply) {
    LINE line = reply.Line();
    bool bStands = eConnectState(line) == CONNECT_STATE::CONNECT;
    // The server has heard all that the player has done, and none of it goes with the reload.
    if (bStands && Line(line).SecondsSince(reply).value_or(0) >= LongestWait) return OfferToReload(), false;
    if (!CpUI_Connecting::IsFor(reply)) CpUI_Connecting::WaitFor(reply, LongestWait);
    return true;
}
bool SendOnce(PACKET packet, Message reply) {
    if (IsDoneSinceAsked(packet, reply)) return MsgBox::Notice(KW::Get("STR_LATEANSWER")), false;
    // Sent by the game itself, it may be on its way already. Now he waits for it, too.
    if (!WaitOn(reply)) return false;
    LINE line = packet.What().Line();
    // The last one may have been carried out. He is asked about it as soon as the game's line stands again;
    // of the others nobody tells him.
    if (line == LINE::GAME && Line(line).HasLost(reply)) return false;
    return SendAside(std::move(packet), reply);
}
bool SendAside(PACKET packet, Message reply) {
    const LINE line = packet.What().Line();
    if (m_Overhear && !IsOnItsWay(line, reply)) m_Overhear(packet);
    SentOnce sent{packet.byData};
    if (!Line(line).SendOnce(std::move(packet), reply)) return false;
    m_aSentOnce[reply] = std::move(sent);
    return true;
}
void SendEach(PACKET packet, Message reply) {
    if (m_Overhear) m_Overhear(packet);
    Line(packet.What().Line()).SendEach(std::move(packet), reply);
}
int CountAwaited(LINE line, Message reply) { return Line(line).CountAwaited(reply); }
bool EndWait(LINE line, Message reply) {
    if (!Line(line).EndWait(reply)) return false;
    auto sent = m_aSentOnce.find(reply);
    if (sent != m_aSentOnce.end() && !sent->second.fAnswered) sent->second.fAnswered = Clock::RealTime();
    return true;
}
void TakeAsRefused(Message reply) { m_aSentOnce.erase(reply); }
void TellOfLostReplies(LINE line) {
    const List<Message> lost = Line(line).TakeLost();
    for (Message reply : lost) CpUI_Connecting::EndHold(reply); // or else he couldn't answer
    if (!lost.empty()) OfferToReload();
}

struct Kept {
    PACKET packet;
    Message reply;
    std::function<void()> takeBack;
    bool bSentAgain = false;
    bool bDropped = false;
};
static List<Kept> m_aKept; // the oldest first
static const Forgets forgets{[] { m_aKept.clear(); }};

void SendShown(PACKET packet, Message reply, std::function<void()> takeBack) {
    constexpr std::size_t Most = 100; // a server may answer none of them
    static int nKept = 0;
    packet.nKept = ++nKept;
    if (m_aKept.size() == Most) m_aKept.erase(m_aKept.begin());
    m_aKept.push_back({packet, reply, std::move(takeBack)});
    Send(packet.What().Line(), std::move(packet));
}
void SendKept(PACKET packet, Message reply) { SendShown(std::move(packet), reply, {}); }
void DropKept(Message reply) {
    for (Kept& kept : m_aKept) kept.bDropped |= kept.reply == reply;
}
void Withdraw(Message reply) {
    DropKept(reply);
    Line(reply.Line()).Withdraw(reply);
}
bool IsToCome(Message reply) {
    auto isIt = [=](const Kept& kept) { return kept.reply == reply && !kept.bDropped; };
    return IsOnItsWay(reply.Line(), reply) || std::ranges::any_of(m_aKept, isIt);
}
static bool IsDropped(const PACKET& packet) {
    auto isIt = [&](const Kept& kept) { return kept.bDropped && kept.packet.nKept == packet.nKept; };
    return std::ranges::any_of(m_aKept, isIt);
}
void Greet(LINE line, const std::function<void()>& introduce, const std::function<void()>& catchUp) {
    const List<PACKET> aWaiting = Line(line).TakeWaiting();
    introduce();
    for (Kept& kept : m_aKept) {
        if (kept.packet.What().Line() != line || kept.bDropped) continue;
        if (std::ranges::count(aWaiting, kept.packet.nKept, &PACKET::nKept) > 0) continue;
        kept.bSentAgain = true;
        Line(line).Send(kept.packet);
    }
    catchUp();
    for (const PACKET& packet : aWaiting)
        if (!IsDropped(packet)) Line(line).Send(packet);
    std::erase_if(m_aKept,
                  [=](const Kept& kept) { return kept.bDropped && kept.packet.What().Line() == line; });
}
// Replies keep the order of their requests: whatever was sent before this one gets none any more.
std::function<void()> EndKept(Message reply) {
    auto kept = std::ranges::find(m_aKept, reply, &Kept::reply);
    if (kept == m_aKept.end()) return {};
    std::function<void()> takeBack = std::move(kept->takeBack);
    // Refused the second time, it may have worked the first time. That question takes the refusal's place.
    if (kept->bSentAgain) takeBack = [] { MainThread::Post(OfferToReload); };
    m_aKept.erase(m_aKept.begin(), kept + 1);
    return takeBack;
}

bool Connect(LINE line, const std::string& strDomain, const std::string& strAddr, int nPort,
             Network::ConnectCallback callback) {
    return Line(line).Connect(strDomain, strAddr, nPort, callback);
}
void Disconnect(LINE line) { Line(line).Disconnect(); }
void Clear(LINE line) { Line(line).Clear(); }
CONNECT_STATE eConnectState(LINE line) { return Line(line).eConnectState(); }

}
