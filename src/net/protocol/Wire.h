#pragma once

#include <bit>

// What the records are made of that the client exchanges with its servers. A record is its bytes: numbers,
// texts, arrays and other records in the order of their declaration, with nothing between them. So it is sent
// and received by copying it, and Messages.cpp holds each record to its size.
//
//     SELL_UNIT_REQ_C_TO_S req;
//     req.wCount = 1;
//     req.aSerial[0] = unit.data.Serial;
//
// Fields bear the servers' names. Those that begin with t are times in seconds since 1970; a serial of 0
// means none; an index is that of a table row. A series that the servers number, aParty_0 to aParty_4, is one
// array, aParty.

static_assert(std::endian::native == std::endian::little, "records hold numbers as the servers send them");

template <class E>
concept Enumeration = std::is_enum_v<E>;

// A number that may stand at any address. It reads and is set like a plain one.
template <class T> class [[gnu::packed]] Le {
public:
    constexpr Le() = default;
    constexpr explicit Le(T value) : m_value(value) {}
    constexpr explicit Le(Enumeration auto value) : m_value(static_cast<T>(value)) {}

    constexpr operator T() const { return m_value; }
    template <Enumeration E> constexpr explicit operator E() const { return static_cast<E>(m_value); }

    constexpr Le& operator=(T value) { return *this = Le(value); }
    constexpr Le& operator=(Enumeration auto value) { return *this = Le(value); }
    constexpr Le& operator+=(auto value) { return *this = static_cast<T>(m_value + value); }
    constexpr Le& operator-=(auto value) { return *this = static_cast<T>(m_value - value); }

    friend constexpr bool operator==(Le number, Enumeration auto value) {
        return static_cast<std::int64_t>(number.m_value) == static_cast<std::int64_t>(value);
    }

private:
    T m_value{};
};

template <class T> struct std::hash<Le<T>> : std::hash<T> {};
template <class T> struct fmt::formatter<Le<T>> : fmt::formatter<T> {};
template <class T> std::string ToText(Le<T> number, const NumberForm& form = {}) {
    return ToText(static_cast<T>(number), form);
}

using U8 = Le<std::uint8_t>;
using U16 = Le<std::uint16_t>;
using U64 = Le<std::uint64_t>;
using I32 = Le<std::int32_t>;
using I64 = Le<std::int64_t>;
using F32 = Le<float>;

std::string ReadText(std::span<const std::byte> units);
void WriteText(std::string_view text, std::span<std::byte> units);

// Up to N - 1 units of UTF-16; a longer text is cut. Reads as UTF-8, by ToText where a std::string_view is
// taken, and so that labels show it as typed; see platform/ui/Typed.h.
template <std::size_t N> class [[gnu::packed]] Text {
public:
    constexpr Text() = default;
    explicit Text(std::string_view text) { *this = text; }

    operator std::string() const { return ReadText(std::as_bytes(std::span(this, 1))); }
    bool Empty() const { return m_units[0] == 0; }
    Text& operator=(std::string_view text) {
        WriteText(text, std::as_writable_bytes(std::span(this, 1)));
        return *this;
    }
    friend bool operator==(const Text& a, std::string_view b) { return std::string(a) == b; }
    friend bool operator==(const Text& a, const Text& b) { return a == std::string(b); }

private:
    char16_t m_units[N]{};
};

template <std::size_t N> std::string ToText(const Text<N>& text) { return text; }

// The entries of an array that hold something, by the count that came with it, whatever that count is.
template <class T, std::size_t N> std::span<const T> Valid(const Array<T, N>& entries, std::int64_t count) {
    return {entries.data(), static_cast<std::size_t>(std::clamp<std::int64_t>(count, 0, N))};
}

// The same for a message that came: what its bytes don't reach isn't there. Replies that list things say so
// behind their fields:
//
//     COUNTED(wCount, aGift)
//
// A second list follows as a second pair.
#define COUNTED(...)                                                                                         \
    void CountWhatCame(std::size_t nSize) { KeepWhatCame(this, nSize, __VA_ARGS__); }

template <class C, class T, std::size_t N, class... More>
void KeepWhatCame(const void* record, std::size_t nSize, Le<C>& count, const Array<T, N>& entries,
                  More&... more) {
    auto nBefore =
        static_cast<std::size_t>(reinterpret_cast<const char*>(&entries) - static_cast<const char*>(record));
    std::size_t nCame = nSize > nBefore ? std::min((nSize - nBefore) / sizeof(T), N) : 0;
    count = static_cast<C>(std::clamp<std::int64_t>(count, 0, static_cast<std::int64_t>(nCame)));
    if constexpr (sizeof...(more) > 0) KeepWhatCame(record, nSize, more...);
}

// The first value of every entry of an array.
struct Each {
    int value;
    template <class T, std::size_t N> constexpr operator Array<T, N>() const {
        Array<T, N> all;
        all.fill(T(value));
        return all;
    }
};

// A record without its defaults: every byte is 0.
template <class Record> Record Blank() {
    return std::bit_cast<Record>(std::array<std::byte, sizeof(Record)>());
}

// The head of most replies.
struct Reply {
    I32 nResult; // NET_RESULT
};

struct CLIENT_PACKET {
    Text<14> szName;
    U64 nSessionKey;
};

// The heads of requests. They name the player by themselves, and so do fields marked as "the player's".
struct ClientRequest {
    ClientRequest();
    CLIENT_PACKET c;
};
struct PlayerRequest : ClientRequest {
    PlayerRequest();
    U8 byDID;
};
