#pragma once

// What the player has put in so that something comes of it: heroes to feed, medals, cards to mix. The first
// slots hold what was chosen, and taking something back closes the gap:
//
//     ChosenSlots<5> m_aMedal;
//     if (!m_aMedal.Add(medal->m_Data.Serial, nCount)) return MsgBox::Notice(…); // no slot is free
//     int nFree = medal->m_Data.nCount - m_aMedal.CountOf(medal->m_Data.Serial);

struct ChosenSlot {
    std::int64_t Serial = 0;
    int nCnt = 0;
};

template <int N> class ChosenSlots {
public:
    // In a slot of its own. False when none is free.
    bool Put(std::int64_t Serial, int nCnt = 1) {
        if (IsFull()) return false;
        m_aSlot.push_back({Serial, nCnt});
        return true;
    }
    // To the rest of its stack, if that is there.
    bool Add(std::int64_t Serial, int nCnt) {
        auto slot = std::ranges::find(m_aSlot, Serial, &ChosenSlot::Serial);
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
        return nCnt;
    }
    bool IsFull() const { return std::ssize(m_aSlot) >= N; }
    bool IsEmpty() const { return m_aSlot.empty(); }

    // Any of the N slots; Serial 0 for an empty one.
    ChosenSlot operator[](int nSlot) const {
        return nSlot >= 0 && nSlot < std::ssize(m_aSlot) ? m_aSlot[nSlot] : ChosenSlot{};
    }
    // Those that hold something
    auto begin() const { return m_aSlot.begin(); }
    auto end() const { return m_aSlot.end(); }

private:
    List<ChosenSlot> m_aSlot;
};
