#pragma once

#include "practice/SavedFields.h"

// What the practice server keeps of its one player, as the real servers would. Each feature has a part of it,
// beside its answers:
//
//     struct Notes {
//         List<NOTE_DATA_S> received;
//         void Lend(); // what the lent account has
//         FIELDS(received)
//     };
//     inline Kept<Notes> notes;
//
//     notes->received.clear();
//
// The lent account belongs to somebody who has played for some weeks and has a bit of everything. A beginner
// has what the part's Begin gives him, if there is one, and so has the lent account where there is no Lend.
// Both may ask other parts for what they hold. A change is on the disk before the game gets its reply.

namespace Account {

std::string Name(); // empty until somebody has registered
// For whoever registers. What was played before is kept beside it.
void Begin(std::string_view name);
// Somebody speaks whom the server should know: he gets the lent account.
void Meet(std::string_view name);
// Everything that a player owns has a number of its own.
std::int64_t NextSerial();

// For the server: goes on where the player was, or waits for a beginner to register.
void Open(bool bBeginner = false);
void Save();

}

class KeptPart {
public:
    KeptPart(const KeptPart&) = delete;
    KeptPart& operator=(const KeptPart&) = delete;

    static List<KeptPart*>& All();
    virtual void Forget() = 0;
    virtual void Read(const SavedFields& fields) = 0;
    virtual void Write(SavedFields& fields) = 0;
    void BeginOnce();

protected:
    KeptPart() { All().push_back(this); }
    ~KeptPart() = default;
    virtual void Begin(bool isLent) = 0;

    bool m_hasBegun = false;
};

template <class Part> class Kept final : public KeptPart {
public:
    Part* operator->() {
        BeginOnce();
        return &m_part;
    }

private:
    void Begin(bool isLent) override {
        if constexpr (requires { m_part.Lend(); })
            if (isLent) return m_part.Lend();
        if constexpr (requires { m_part.Begin(); }) m_part.Begin();
    }
    void Forget() override {
        m_part = {};
        m_hasBegun = false;
    }
    void Read(const SavedFields& fields) override { m_hasBegun = Recall(m_part, fields); }
    void Write(SavedFields& fields) override { Save(m_part, fields); }

    Part m_part;
};
