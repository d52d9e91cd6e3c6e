#pragma once

#include "platform/base/Errors.h"

// A reference that knows when its target is gone. Everybody who keeps an object, a component or an asset
// keeps a Ref to it: from the moment its destruction is requested, the Ref reads as none.

class Referable;

// Shared by all references to one target and outlives it.
struct RefAnchor {
    Referable* target = nullptr;
    std::int32_t users = 0;
};

inline constinit RefAnchor nothing;

// A call of its own: otherwise the compiler believes that other references still use it.
[[gnu::noinline]] inline void Discard(RefAnchor* anchor) { delete anchor; }

class Referable {
public:
    Referable() = default;
    // A copy is another thing: the references to the original are not its own.
    Referable(const Referable&) {}
    Referable& operator=(const Referable&) { return *this; }

    bool IsGone() const { return m_anchor == &nothing; }
    // How many references are kept. An asset without any can be unloaded.
    int References() const { return m_anchor && !IsGone() ? m_anchor->users - 1 : 0; }

protected:
    ~Referable() { LetGo(); }
    // From here on every reference reads as none, new ones too; the memory stays as it is.
    void LetGo() {
        if (m_anchor == &nothing) return;
        if (m_anchor) {
            m_anchor->target = nullptr;
            if (--m_anchor->users == 0) delete m_anchor;
        }
        m_anchor = &nothing;
    }

private:
    template <class T> friend class Ref;

    RefAnchor* Held() {
        if (!m_anchor) m_anchor = new RefAnchor{this, 1};
        return m_anchor;
    }

    RefAnchor* m_anchor = nullptr;
};

template <class T> class Ref {
public:
    Ref() = default;
    Ref(std::nullptr_t) {}
    Ref(T* target) : Ref(target ? static_cast<Referable*>(target)->Held() : &nothing) {}
    template <class U>
    requires std::convertible_to<U*, T*> Ref(const Ref<U>& other) : Ref(other.m_anchor) {}
    Ref(const Ref& other) : Ref(other.m_anchor) {}
    Ref(Ref&& other) noexcept : m_anchor(std::exchange(other.m_anchor, &nothing)) {}
    Ref& operator=(Ref other) noexcept {
        std::swap(m_anchor, other.m_anchor);
        return *this;
    }
    ~Ref() {
        if (m_anchor != &nothing && --m_anchor->users == 0) Discard(m_anchor);
    }

    // The target, or null once it is gone.
    T* Get() const { return static_cast<T*>(m_anchor->target); }
    T* operator->() const {
        if (!m_anchor->target) [[unlikely]]
            RaiseMissing(TypeName<T>());
        return Get();
    }
    T& operator*() const { return *operator->(); }
    explicit operator bool() const { return m_anchor->target != nullptr; }

    friend bool operator==(const Ref& a, const Ref& b) { return a.m_anchor->target == b.m_anchor->target; }

private:
    template <class U> friend class Ref;

    explicit Ref(RefAnchor* anchor) : m_anchor(anchor) {
        if (m_anchor != &nothing) ++m_anchor->users;
    }

    RefAnchor* m_anchor = &nothing;
};

// The same target as another type, or none when it isn't one.
template <class T, class U> Ref<T> As(const Ref<U>& other) { return dynamic_cast<T*>(other.Get()); }
