#pragma once

#include "platform/base/Errors.h"

// A record that several places keep at once: an item is in the player's list, in a window and on a hero. It
// lives as long as anybody keeps it. Using none raises an error, as with every reference.

template <class T> class Shared {
public:
    Shared() = default;
    Shared(std::nullptr_t) {}
    Shared(std::shared_ptr<T> target) : m_target(std::move(target)) {}
    template <class... Values> static Shared Make(const Values&... values) {
        return std::make_shared<T>(values...);
    }

    T* Get() const { return m_target.get(); }
    T* operator->() const {
        if (!m_target) [[unlikely]]
            RaiseMissing(TypeName<T>());
        return m_target.get();
    }
    T& operator*() const { return *operator->(); }
    explicit operator bool() const { return m_target != nullptr; }
    // The same record, not an equal one.
    bool operator==(const Shared&) const = default;

private:
    std::shared_ptr<T> m_target;
};

// A record that is always there, inside another one: the weapon of a hero, a card in that weapon. Anybody may
// keep it, too. A copy of the outer record fills its own from the original's.
template <class T> class Own : public Shared<T> {
public:
    Own() : Shared<T>(Shared<T>::Make()) {}
    Own(const Own& other) : Own() { **this = *other; }
    Own& operator=(const Own& other) {
        **this = *other;
        return *this;
    }
};
