#pragma once

#include "player/Possessions.h"
#include "player/model/CItem.h"

// What the player has put in so that something comes of it: heroes to feed, medals, cards to mix. The first
// slots hold what was chosen, and taking something back closes the gap. What he doesn't own any more, because
// it was sold or used up meanwhile, isn't chosen any more either:
//
//     ChosenSlots<5> m_aMedal{Owned::Medals};
//     if (!m_aMedal.Add(medal->m_Data.Serial, nCount)) return MsgBox::Notice(…); // no slot is free
//     int nFree = medal->m_Data.nCount - m_aMedal.CountOf(medal->m_Data.Serial);
//
// The answer about whoever they are meant for clears them, also when it comes late: the next touch, by a
// player who thinks that nothing has happened, would use up the rest of a stack.

// How many of them the player has, by serial
namespace Owned {

inline int Heroes(std::int64_t Serial) { return User::GetUnit(Serial) ? 1 : 0; }
inline int Cards(std::int64_t Serial) { return User::GetCard(Serial) ? 1 : 0; }
inline int CountOf(const Shared<CItem>& item) { return item ? int(item->m_Data.nCount) : 0; }
inline int Items(std::int64_t Serial) { return CountOf(User::GetItem(Serial)); }
inline int Medals(std::int64_t Serial) { return CountOf(User::GetMedal(Serial)); }
inline int SoulStones(std::int64_t Serial) { return CountOf(User::GetSoulStone(Serial)); }

}

struct ChosenSlot {
    std::int64_t Serial = 0;
    int nCnt = 0;
};

template <int N> class ChosenSlots {
public:
    explicit ChosenSlots(int (*owned)(std::int64_t Serial)) : m_Owned(owned) {}

    // In a slot of its own. False when none is free.
    bool Put(std::int64_t Serial, int nCnt = 1) {
        if (IsFull()) return false;
        m_aSlot.push_back({Serial, nCnt});
        return true;
    }
    // To the rest of its stack, if that is there.
    bool Add(std::int64_t Serial, int nCnt) {
        auto slot = std::ranges::find(Slots(), Serial, &ChosenSlot::Serial);
        if (slot == m_aSlot.end()) return Put(Serial, nCnt);
        slot->nCnt += nCnt;
        return true;
    }
    // All that lies in a slot; Serial 0 for an empty one.
    ChosenSlot TakeBack(int nSlot) {
        ChosenSlot chosen = (*this)[nSlot];
        if (chosen.Serial != 0) m_aSlot.erase(m_aSlot.begin() + nSlot);
        return chosen;
    }
    void Clear() { m_aSlot.clear(); }

    bool Has(std::int64_t Serial) const { return CountOf(Serial) > 0; }
    int CountOf(std::int64_t Serial) const {
        int nCnt = 0;
        for (const ChosenSlot& slot : m_aSlot)
            if (slot.Serial == Serial) nCnt += slot.nCnt;
        return nCnt > 0 ? std::min(nCnt, m_Owned(Serial)) : 0;
    }
    bool IsFull() const { return std::ssize(Slots()) >= N; }
    bool IsEmpty() const { return Slots().empty(); }

    // Any of the N slots; Serial 0 for an empty one.
    ChosenSlot operator[](int nSlot) const {
        return nSlot >= 0 && nSlot < std::ssize(Slots()) ? m_aSlot[nSlot] : ChosenSlot{};
    }
    // Those that hold something
    auto begin() const { return Slots().begin(); }
    auto end() const { return Slots().end(); }

private:
    // Without what has gone since.
    List<ChosenSlot>& Slots() const {
        std::map<std::int64_t, int> left;
        for (ChosenSlot& slot : m_aSlot) {
            int& nLeft = left.try_emplace(slot.Serial, m_Owned(slot.Serial)).first->second;
            slot.nCnt = std::min(slot.nCnt, nLeft);
            nLeft -= slot.nCnt;
        }
        std::erase_if(m_aSlot, [](const ChosenSlot& slot) { return slot.nCnt < 1; });
        return m_aSlot;
    }

    int (*m_Owned)(std::int64_t Serial);
    mutable List<ChosenSlot> m_aSlot;
};
