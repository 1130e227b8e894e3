/*
 * Keeps requested calls sorted by time and makes the due ones in `Step`, each removed from the
 * list before it runs. Receivers are plain pointers, so `Cancel` must be called before a component
 * is freed, as `Lifecycle::Silence` does.
 */
#include "engine/scene/delayed_calls.h"

#include <algorithm>

#include "engine/scene/clock.h"
#include "engine/scene/guarded_call.h"

namespace voyage {

void DelayedCalls::Add(Component& receiver, const Method& method, float seconds, const Argument& argument) {
    const double time = Clock::Get().m_Now + seconds;
    // Equal times keep the order of asking: with 1, 2, 2, 3 waiting, a new 2 goes just before the
    // 3.
    const auto place = std::upper_bound(m_Calls.begin(), m_Calls.end(), time,
                                        [](double t, const Call& call) { return t < call.m_Time; });
    m_Calls.insert(place, {&receiver, &method, argument, time, Clock::Get().m_FrameCount});
}

void DelayedCalls::Cancel(const Component& receiver, std::string_view method) {
    std::erase_if(m_Calls, [&](const Call& call) { return call.IsFor(receiver, method); });
}

bool DelayedCalls::IsPending(const Component& receiver, std::string_view method) const {
    return std::any_of(m_Calls.begin(), m_Calls.end(), [&](const Call& call) { return call.IsFor(receiver, method); });
}

void DelayedCalls::Step() {
    const Clock& clock = Clock::Get();
    // The frame check keeps a method that asks for itself again with no delay from running
    // endlessly within one `Step`.
    const auto isDue = [&](const Call& call) {
        return call.m_Time <= clock.m_Now && call.m_Frame != clock.m_FrameCount;
    };
    while (true) {  // one call may take back others, so the next is looked for anew
        const auto next = std::find_if(m_Calls.begin(), m_Calls.end(), isDue);
        if (next == m_Calls.end())
            return;
        // The call may add or cancel others, which would invalidate `next`.
        const Call call = std::move(*next);
        m_Calls.erase(next);
        GuardedCall(*call.m_Receiver, call.m_Method->m_Name,
                    [&] { call.m_Method->m_Call(*call.m_Receiver, *call.m_Method, call.m_Argument); });
    }
}

}  // namespace voyage
