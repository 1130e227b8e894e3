#pragma once

#include <concepts>
#include <exception>
#include <functional>
#include <memory>
#include <optional>
#include <type_traits>
#include <utility>
#include <vector>

#include "engine/base/linked.h"

namespace voyage {

/// What the copies of one promise share: whether it has settled, why it failed, and who waits for it.
class PromiseState : public std::enable_shared_from_this<PromiseState> {
public:
    PromiseState() = default;
    PromiseState(const PromiseState&) = delete;
    /// Reports an error that a handler raised and nobody heard of.
    ~PromiseState();

    bool IsPending() const { return m_Settled == Settled::NOT; }
    bool IsRejected() const { return m_Settled == Settled::REJECTED; }
    void Resolve();
    void Reject(std::exception_ptr failure);
    void RejectLike(const PromiseState& other);
    /// An error in the call rejects this promise.
    void Try(const std::function<void()>& call);
    void Attach(std::function<void()> handler);
    /// The handler sees the failure, after which it is no longer unheard of.
    void Tell(const std::function<void(const std::exception&)>& handler);

private:
    enum class Settled { NOT, RESOLVED, REJECTED };
    void Settle(Settled how);
    void CallHandlers();

    Settled m_Settled = Settled::NOT;
    bool m_IsCalling = false;
    bool m_IsUnheard = false;  ///< the failure is an error that a handler raised, and it goes on to nobody
    std::exception_ptr m_Failure;
    std::vector<std::function<void()>> m_Handlers;
};

template <class T = void>
class Promise;

/// Where a handler leads to: a promise of its result, or the one that it returns.
template <class Result>
struct PromiseOf {
    using Type = Promise<Result>;
};
template <class T>
struct PromiseOf<Promise<T>> {
    using Type = Promise<T>;
};

/// A result that comes later. Copies stand for the same promise. Handlers run inside `Resolve` or `Reject`, in the
/// order in which they were attached, or at once when the promise has settled already. Like every callback, a handler
/// has an owner and is skipped when that owner is gone.
template <class T>
class Promise {
    struct Nothing {};
    using Value = std::conditional_t<std::is_void_v<T>, Nothing, T>;

public:
    Promise() : m_State(std::make_shared<State>()) {}

    /// One that has settled already.
    static Promise Resolved() requires std::is_void_v<T> { return Resolved(Nothing()); }
    static Promise Resolved(Value value) {
        const Promise promise;
        promise.Resolve(std::move(value));
        return promise;
    }
    template <std::derived_from<std::exception> Error>
    static Promise Rejected(const Error& error) {
        const Promise promise;
        promise.Reject(error);
        return promise;
    }

    bool IsPending() const { return m_State->IsPending(); }

    /// To settle a promise twice is an error.
    void Resolve() const requires std::is_void_v<T> { Resolve(Nothing()); }
    void Resolve(Value value) const {
        if (IsPending())
            m_State->m_Value = std::move(value);
        m_State->Resolve();
    }
    template <std::derived_from<std::exception> Error>
    void Reject(const Error& error) const {
        m_State->Reject(std::make_exception_ptr(error));
    }

    /// Calls the handler with the value and leads to what it returns; where that is a promise, to that one's value. A
    /// failure skips the handler and goes on, and so does an error that the handler raises.
    template <class Handler>
    auto Then(Linked* owner, Handler handler) const {
        using Result = decltype(m_State->Call(handler));
        typename PromiseOf<Result>::Type next;
        m_State->Attach([state = m_State.get(), next, link = owner->Link(), handler = std::move(handler)]() mutable {
            if (state->IsRejected())
                next.m_State->RejectLike(*state);
            else if (FindLinked(link))
                next.m_State->Try([&] {
                    if constexpr (std::is_void_v<Result>) {
                        state->Call(handler);
                        next.Resolve();
                    } else
                        next.Follow(state->Call(handler));
                });
        });
        return next;
    }

    /// Calls the handler with a failure, which then goes on.
    Promise Catch(Linked* owner, std::function<void(const std::exception&)> handler) const {
        return Watch([state = m_State.get(), link = owner->Link(), handler = std::move(handler)] {
            if (state->IsRejected() && FindLinked(link))
                state->Tell(handler);
        });
    }

    /// Lets the handler put another promise in place of a failure. It answers nothing to let the failure go on.
    Promise Recover(Linked* owner, std::function<std::optional<Promise>(const std::exception&)> handler) const {
        Promise next;
        m_State->Attach([state = m_State.get(), next, link = owner->Link(), handler = std::move(handler)] {
            next.m_State->Try([&] {
                std::optional<Promise> instead;
                if (state->IsRejected() && FindLinked(link))
                    state->Tell([&](const std::exception& failure) { instead = handler(failure); });
                if (instead)
                    next.Follow(*instead);
                else
                    next.SettleLike(*state);
            });
        });
        return next;
    }

    /// Calls the handler either way; the value or the failure then goes on.
    Promise Finally(Linked* owner, std::function<void()> handler) const {
        return Watch([link = owner->Link(), handler = std::move(handler)] {
            if (FindLinked(link))
                handler();
        });
    }

private:
    template <class>
    friend class Promise;

    struct State : PromiseState {
        std::optional<Value> m_Value;

        template <class Handler>
        decltype(auto) Call(Handler& handler) {
            if constexpr (std::is_void_v<T>)
                return handler();
            else
                return handler(std::as_const(*m_Value));
        }
    };

    Promise Watch(std::function<void()> handler) const {
        Promise next;
        m_State->Attach([state = m_State.get(), next, handler = std::move(handler)] {
            next.m_State->Try([&] {
                handler();
                next.SettleLike(*state);
            });
        });
        return next;
    }
    void Follow(Value value) const { Resolve(std::move(value)); }
    void Follow(const Promise& other) const {
        other.m_State->Attach([state = other.m_State.get(), next = *this] { next.SettleLike(*state); });
    }
    void SettleLike(const State& other) const {
        if (other.IsRejected())
            m_State->RejectLike(other);
        else
            Resolve(*other.m_Value);
    }

    std::shared_ptr<State> m_State;
};

}  // namespace voyage
