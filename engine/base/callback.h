#pragma once

#include <array>
#include <cstring>
#include <functional>
#include <memory>
#include <utility>
#include <vector>

#include "engine/base/linked.h"

namespace voyage {

/// Tells callbacks apart, so that they can be taken out of an event again.
struct CallbackKey {
    std::array<std::uint64_t, 2> m_Method{};

    static CallbackKey Unique();
    template <class Method>
    static CallbackKey Of(Method method) {
        static_assert(sizeof(method) <= sizeof(m_Method));
        CallbackKey key;
        std::memcpy(key.m_Method.data(), &method, sizeof(method));
        return key;
    }
    friend bool operator==(const CallbackKey&, const CallbackKey&) = default;
};

/// A call with an owner. Once the owner is gone it does nothing. Callbacks made from the same owner and method are
/// equal; one made from a function equals only its own copies.
template <class... Arguments>
class Callback {
public:
    Callback() = default;
    template <class Owner, class Base>
    Callback(Owner* owner, void (Base::*method)(Arguments...))
        : m_Owner(owner->Link()),
          m_Key(CallbackKey::Of(method)),
          m_Call(std::make_shared<const Call>(
              [owner, method](Arguments... arguments) { (owner->*method)(std::forward<Arguments>(arguments)...); })) {}
    Callback(Linked* owner, std::function<void(Arguments...)> call)
        : m_Owner(owner->Link()), m_Key(CallbackKey::Unique()) {
        if (call)
            m_Call = std::make_shared<const Call>(std::move(call));
    }

    /// Whether a call would reach anybody.
    explicit operator bool() const { return m_Call && FindLinked(m_Owner); }
    void operator()(Arguments... arguments) const {
        if (!*this)
            return;
        const auto call = m_Call;  // the callback itself may be replaced by what it calls
        (*call)(std::forward<Arguments>(arguments)...);
    }
    friend bool operator==(const Callback& a, const Callback& b) {
        return a.m_Owner == b.m_Owner && a.m_Key == b.m_Key;
    }

private:
    using Call = std::function<void(Arguments...)>;

    LinkId m_Owner;
    CallbackKey m_Key;
    std::shared_ptr<const Call> m_Call;
};

/// An ordered list of callbacks. While it is raised, callbacks may come and go: a new one waits for the next time, one
/// taken out is not called any more.
template <class... Arguments>
class Event {
public:
    void Add(Callback<Arguments...> callback) {
        std::erase_if(m_Callbacks, [](const auto& old) { return !old; });  // their owners are gone
        m_Callbacks.push_back(std::move(callback));
    }
    void Remove(const Callback<Arguments...>& callback) {
        for (auto i = m_Callbacks.end(); i != m_Callbacks.begin();)
            if (*--i == callback) {
                m_Callbacks.erase(i);
                return;
            }
    }
    void Clear() { m_Callbacks.clear(); }
    bool IsEmpty() const { return m_Callbacks.empty(); }
    void Raise(Arguments... arguments) const {
        const auto callbacks = m_Callbacks;
        for (const auto& callback : callbacks)
            if (Has(callback))
                callback(arguments...);
    }

private:
    bool Has(const Callback<Arguments...>& callback) const {
        for (const auto& other : m_Callbacks)
            if (other == callback)
                return true;
        return false;
    }

    std::vector<Callback<Arguments...>> m_Callbacks;
};

}  // namespace voyage
