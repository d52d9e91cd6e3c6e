#pragma once

#include "net/protocol/Messages.h"
#include "net/protocol/Wire.h"
#include "platform/net/Socket.h"

// How a record travels, in both directions: behind a header that names the message and the length, and
// scrambled.

struct _MSG_HEADER {
    U16 m_wSize; // of header and record
    U8 m_byType; // MSGT
    U8 m_byMsg;  // among the messages of the type
};
// Sent as 0, and nobody reads it.
struct _ENCRYPT_INFO {
    Le<std::uint32_t> dwSequenceNum;
    I64 llSyncTime;
};
struct _MSG_HEADER_EX {
    _MSG_HEADER H;
    _ENCRYPT_INFO EncryptInfo;
};
static_assert(sizeof(_MSG_HEADER_EX) == 16);

class PACKET {
public:
    PACKET() = default;
    template <class Record>
    explicit PACKET(const Record& record, Message message = MessageOf<Record>())
        : PACKET(message, std::as_bytes(std::span(&record, 1))) {
        static_assert(sizeof(Record) <= 0xFFFF - sizeof(_MSG_HEADER_EX), "its length fits into the header");
    }

    Message What() const { return {static_cast<MSGT>(head.H.m_byType), head.H.m_byMsg}; }
    // What the sender left out is 0, what it added is ignored.
    template <class Record> Record As() const {
        Record record = Blank<Record>();
        std::copy_n(byData.begin(), std::min(byData.size(), sizeof record),
                    reinterpret_cast<std::uint8_t*>(&record));
        if constexpr (requires { record.CountWhatCame(byData.size()); }) record.CountWhatCame(byData.size());
        return record;
    }

    _MSG_HEADER_EX head;
    std::vector<std::uint8_t> byData; // the record
    int nKept = 0;                    // numbers what goes out again with a new line; stays here

private:
    PACKET(Message message, std::span<const std::byte> record);
};

// Both wait as long as it takes, and end with this when the connection is lost. Its text says why.
struct ConnectionLost : std::runtime_error {
    using runtime_error::runtime_error;
};
void SendPacket(const Socket& socket, PACKET packet);
// None only when the socket has a time-out and nothing has come.
std::optional<PACKET> ReceivePacket(const Socket& socket);
