/*
 * Settles a promise once and runs its handlers in the order of their attachment. Resolve and
 * Reject both end in Settle, and a handler attached later takes the same way through CallHandlers.
 */
#include "engine/data/promise.h"

#include <stdexcept>
#include <string>

#include "engine/base/log.h"

namespace voyage {

PromiseState::~PromiseState() {
    if (m_IsUnheard)
        Tell([](const std::exception& error) {
            Errors::Report(std::string("a promise's handler failed, and nobody heard of it: ") + error.what());
        });
}

void PromiseState::Resolve() {
    Settle(Settled::RESOLVED);
}

void PromiseState::Reject(std::exception_ptr failure) {
    // The failure must be in place before Settle, which runs the handlers that read it. A second
    // call leaves the first failure alone.
    if (IsPending())
        m_Failure = std::move(failure);
    Settle(Settled::REJECTED);
}

void PromiseState::RejectLike(const PromiseState& other) {
    // Set before Reject: handlers that run there take the failure over, and CallHandlers then
    // clears the mark.
    m_IsUnheard = other.m_IsUnheard;
    Reject(other.m_Failure);
}

void PromiseState::Try(const std::function<void()>& call) {
    try {
        call();
    } catch (const std::exception&) {
        m_IsUnheard = true;
        Reject(std::current_exception());
    }
}

void PromiseState::Attach(std::function<void()> handler) {
    m_Handlers.push_back(std::move(handler));
    if (!IsPending())
        CallHandlers();
}

void PromiseState::Tell(const std::function<void(const std::exception&)>& handler) {
    m_IsUnheard = false;
    try {
        std::rethrow_exception(m_Failure);
    } catch (const std::exception& error) {
        handler(error);
    }
}

void PromiseState::Settle(Settled how) {
    if (!IsPending())
        throw std::logic_error("a promise was settled twice");
    m_Settled = how;
    // With nobody waiting, CallHandlers would clear m_IsUnheard, and the destructor would report
    // nothing.
    if (!m_Handlers.empty())
        CallHandlers();
}

void PromiseState::CallHandlers() {
    if (m_IsCalling)  // a handler attached another one, whose turn comes
        return;
    m_IsCalling = true;
    const auto self = shared_from_this();  // a handler may drop the last copy
    // Goes by index, as a handler may attach another and make the vector move its elements.
    for (std::size_t i = 0; i < m_Handlers.size(); ++i) {
        const auto handler = std::move(m_Handlers[i]);
        handler();
    }
    m_Handlers.clear();
    m_IsCalling = false;
    m_IsUnheard = false;
}

}  // namespace voyage
