#pragma once

#include "player/Possessions.h"

// Takes all empty places of a list, of which so many are paid for now.
template <class T> void FillPlaces(List<Shared<T>>& owned, U8& places, int count) {
    places = static_cast<std::uint8_t>(count);
    const List<Shared<T>> samples = [&] {
        List<Shared<T>> there;
        std::ranges::copy_if(owned, std::back_inserter(there), &T::IsValid, &Shared<T>::operator*);
        return there;
    }();
    for (int i = 0; i < count; ++i) {
        if (owned[i]->IsValid()) continue;
        *owned[i] = *samples[i % samples.size()];
        if constexpr (requires { owned[i]->data; })
            owned[i]->data.Serial = 1'000'000 + i;
        else
            owned[i]->m_Data.Serial = 1'000'000 + i;
    }
}
