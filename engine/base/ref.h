#pragma once

#include <concepts>
#include <cstddef>
#include <stdexcept>

#include "engine/base/linked.h"

namespace voyage {

/// Thrown where an empty `Ref` is used as if it pointed at something.
struct EmptyReference : std::logic_error {
    EmptyReference() : std::logic_error("an empty reference was used") {}
};

/// A link to an object that somebody else owns: empty as soon as that object is gone. Works in headers that only
/// declare T.
template <class T>
class Ref {
public:
    Ref() = default;
    Ref(std::nullptr_t) {}
    Ref(T* target) {
        if (target)
            m_Link = target->Link();
    }
    template <class U>
    requires std::convertible_to<U*, T*> Ref(const Ref<U>& other) : m_Link(other.Link()) {}

    /// The object, or null.
    T* Get() const { return static_cast<T*>(FindLinked(m_Link)); }
    T* operator->() const { return &**this; }
    T& operator*() const {
        if (T* target = Get())
            return *target;
        throw EmptyReference();
    }
    explicit operator bool() const { return FindLinked(m_Link) != nullptr; }
    LinkId Link() const { return m_Link; }

    /// Two empty references are equal, whatever they once pointed at.
    friend bool operator==(const Ref& a, const Ref& b) { return FindLinked(a.m_Link) == FindLinked(b.m_Link); }
    friend bool operator==(const Ref& a, std::nullptr_t) { return !a; }

private:
    LinkId m_Link;
};

}  // namespace voyage
