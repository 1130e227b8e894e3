/*
 * Runs coroutines as cooperative routines. Start gives a body its state and takes the first step;
 * after a step, Resume either ends the routine or appends it to m_Waiting. Step and EndFrame go
 * through ResumeDue, which resumes what IsDue lets through, while End destroys a body and then
 * resumes or ends those that wait for it. A routine that has gone on or ended leaves a null or
 * ENDED entry in m_Waiting until ResumeDue sweeps it, so indexes hold while routines start and
 * stop others.
 */
#include "engine/scene/routines.h"

#include "engine/scene/clock.h"
#include "engine/scene/guarded_call.h"

namespace voyage {
namespace {

using Doing = RoutineState::Doing;

bool IsDue(const RoutineState& routine, bool isEndOfFrame) {
    // A wait begun in frame 7 is not due in a Step of frame 7, but can be from frame 8 on. The
    // frame's end never counts as later, so conditions are not asked then.
    const bool isLaterFrame = !isEndOfFrame && routine.m_WaitFrame != Clock::Get().m_FrameCount;
    switch (routine.m_Wait->m_Kind) {
        case Wait::Kind::FRAME:
            return isLaterFrame;
        case Wait::Kind::END_OF_FRAME:
            return isEndOfFrame;
        case Wait::Kind::SECONDS:
            return isLaterFrame && Clock::Get().m_Now >= routine.m_WaitEnd;
        case Wait::Kind::CONDITION:
            return isLaterFrame && routine.m_Wait->m_Condition();
        case Wait::Kind::ROUTINE:
            return false;  // the end of that routine resumes it
    }
    return false;
}

}  // namespace

std::shared_ptr<RoutineState> Routines::Start(const Component& owner, Routine routine) {
    const auto state = std::make_shared<RoutineState>(RoutineState{owner, std::move(routine)});
    // await_suspend finds the state through the promise, so this link must stand before the first
    // step.
    state->m_Body->m_Handle.promise().m_State = state.get();
    Resume(state);
    return state;
}

void Routines::Stop(const std::shared_ptr<RoutineState>& routine) {
    // A body on the call stack cannot be destroyed. The mark makes Resume end it once it suspends
    // or returns.
    if (routine->m_Doing == Doing::STEPPING)
        routine->m_Doing = Doing::STOPPING;
    else if (routine->m_Doing == Doing::WAITING)
        End(routine, false);
}

void Routines::StopAll(const Component& owner) {
    for (const auto* routines : {&m_Waiting, &m_Stepping})
        for (std::size_t i = 0; i < routines->size(); ++i)
            if (const State routine = (*routines)[i]; routine && &routine->m_Owner == &owner)
                Stop(routine);
}

void Routines::ResumeDue(bool isEndOfFrame) {
    const std::size_t count = m_Waiting.size();  // those that begin to wait now come next time
    for (std::size_t i = 0; i < count; ++i) {
        const State routine = m_Waiting[i];
        // m_Wait points into the body, which End destroys, so the state is tested before IsDue
        // reads the wait.
        if (!routine || routine->m_Doing != Doing::WAITING)
            continue;
        bool isDue = false;
        if (!GuardedCall(routine->m_Owner, "Until", [&] { isDue = IsDue(*routine, isEndOfFrame); }))
            End(routine, false);
        else if (isDue)
            Resume(std::exchange(m_Waiting[i], nullptr));
    }
    std::erase_if(m_Waiting, [](const State& routine) { return !routine || routine->m_Doing == Doing::ENDED; });
}

// Leaves out IsDue, so the frame count need not move. The size is taken first, so a routine that
// waits for the next frame again takes one step per call.
void Routines::StepWithoutFrame(const Component& owner) {
    const std::size_t count = m_Waiting.size();
    for (std::size_t i = 0; i < count; ++i) {
        const State routine = m_Waiting[i];
        if (routine && &routine->m_Owner == &owner && routine->m_Doing == Doing::WAITING &&
            routine->m_Wait->m_Kind == Wait::Kind::FRAME)
            Resume(std::exchange(m_Waiting[i], nullptr));
    }
}

void Routines::Resume(State routine) {
    routine->m_Doing = Doing::STEPPING;
    m_Stepping.push_back(routine);
    const auto body = routine->m_Body->m_Handle;
    body.resume();
    m_Stepping.pop_back();

    if (const auto error = body.promise().m_Error) {
        GuardedCall(routine->m_Owner, "routine", [&] { std::rethrow_exception(error); });
        End(routine, false);
    } else if (body.done() || routine->m_Doing == Doing::STOPPING) {
        // A routine told to stop counts as incomplete even if it ran to its last line, so its
        // waiters end instead of going on.
        End(routine, routine->m_Doing != Doing::STOPPING);
    } else {
        routine->m_Doing = Doing::WAITING;
        m_Waiting.push_back(std::move(routine));
    }
}

void Routines::End(const State& routine, bool isComplete) {
    // ENDED is set before the body goes, so destructors run by the reset already see the routine
    // as finished.
    routine->m_Doing = Doing::ENDED;
    routine->m_Body.reset();
    // Chains unwind by recursion: if A waits for B and B for C, stopping C ends B and then A.
    for (std::size_t i = 0; i < m_Waiting.size(); ++i) {
        const State other = m_Waiting[i];
        if (!other || other->m_Doing != Doing::WAITING || other->m_Wait->m_Routine != routine)
            continue;
        if (isComplete)
            Resume(std::exchange(m_Waiting[i], nullptr));
        else
            End(other, false);
    }
}

bool RoutineHandle::IsRunning() const {
    return m_State && m_State->m_Doing != Doing::ENDED;
}

void RoutineHandle::Stop() {
    if (IsRunning())
        Routines::Get().Stop(m_State);
}

bool Wait::await_suspend(std::coroutine_handle<Routine::promise_type> waiting) {
    RoutineState& routine = *waiting.promise().m_State;
    const bool isOver = m_Kind == Kind::ROUTINE && (!m_Routine || m_Routine->m_Doing == Doing::ENDED);
    // False lets the routine run on without suspending. One that is STOPPING suspends even so,
    // because Resume can end it only after getting control back.
    if (isOver && routine.m_Doing != Doing::STOPPING)
        return false;
    routine.m_Wait = this;
    routine.m_WaitFrame = Clock::Get().m_FrameCount;
    routine.m_WaitEnd = Clock::Get().m_Now + m_Seconds;
    return true;
}

Wait NextFrame() {
    return {Wait::Kind::FRAME};
}
Wait EndOfFrame() {
    return {Wait::Kind::END_OF_FRAME};
}
Wait Seconds(float seconds) {
    return {Wait::Kind::SECONDS, seconds};
}
Wait Until(std::function<bool()> condition) {
    return {Wait::Kind::CONDITION, 0, std::move(condition)};
}
Wait Finished(const RoutineHandle& routine) {
    return {Wait::Kind::ROUTINE, 0, {}, routine.m_State};
}

}  // namespace voyage
