#include "net/Net.h"

namespace Net {

// By LINE. Never destroyed: their threads use them until the program is gone.
static std::array<Network, 4>& m_Net = *new std::array<Network, 4>{
    Network(LINE::LOGIN), Network(LINE::GAME), Network(LINE::CHAT), Network(LINE::BATTLE)};

static Network& Line(LINE line) { return m_Net.at(static_cast<std::size_t>(line)); }

void Update() {
    for (Network& line : m_Net) line.Update();
}

void Release() {
    for (Network& line : m_Net)
        if (line.eConnectState() == CONNECT_STATE::CONNECT) line.Disconnect();
}

void Send(LINE line, PACKET packet) { Line(line).Send(std::move(packet)); }
bool SendOnce(PACKET packet, Message reply) {
    return Line(packet.What().Line()).SendOnce(std::move(packet), reply);
}
void EndWait(LINE line, Message reply) { Line(line).EndWait(reply); }
bool Connect(LINE line, const std::string& strDomain, const std::string& strAddr, int nPort,
             Network::ConnectCallback callback) {
    return Line(line).Connect(strDomain, strAddr, nPort, callback);
}
void Disconnect(LINE line) { Line(line).Disconnect(); }
void Clear(LINE line) { Line(line).Clear(); }
CONNECT_STATE eConnectState(LINE line) { return Line(line).eConnectState(); }

}
