#pragma once

#include <coroutine>
#include <exception>
#include <functional>
#include <memory>
#include <utility>

#include "engine/base/linked.h"

namespace voyage {

class Component;
struct RoutineState;
struct Wait;

/// A started routine, to stop it or to ask whether it still runs. An empty handle reads as finished.
class RoutineHandle {
public:
    RoutineHandle() = default;
    explicit RoutineHandle(std::shared_ptr<RoutineState> state) : m_State(std::move(state)) {}

    bool IsRunning() const;
    /// Ends it at its next wait when it is running at this moment, else at once; what waits for it ends too.
    void Stop();

private:
    friend Wait Finished(const RoutineHandle& routine);
    std::shared_ptr<RoutineState> m_State;
};

/// The return type of a resumable function. Start it with `Component::StartRoutine`; a component owns it and ends it.
/// It takes its first step inside the starting call. Take parameters by value, and ask each `Ref` again after a wait.
/// Never write a capturing lambda inside a `co_await` expression: the compiler destroys it twice. Name it first.
class [[nodiscard]] Routine {
public:
    struct promise_type {
        RoutineState* m_State = nullptr;
        std::exception_ptr m_Error;

        Routine get_return_object() { return Routine(std::coroutine_handle<promise_type>::from_promise(*this)); }
        std::suspend_always initial_suspend() noexcept { return {}; }
        std::suspend_always final_suspend() noexcept { return {}; }
        void return_void() {}
        void unhandled_exception() { m_Error = std::current_exception(); }
    };

    Routine(Routine&& other) noexcept : m_Handle(std::exchange(other.m_Handle, {})) {}
    ~Routine() {
        if (m_Handle)
            m_Handle.destroy();
    }

private:
    friend class Routines;
    explicit Routine(std::coroutine_handle<promise_type> handle) : m_Handle(handle) {}
    std::coroutine_handle<promise_type> m_Handle;
};

/// What a routine can wait for. Routines resume in the order in which they began to wait.
struct Wait {
    enum class Kind { FRAME, END_OF_FRAME, SECONDS, CONDITION, ROUTINE };
    Kind m_Kind;
    float m_Seconds = 0;
    std::function<bool()> m_Condition = {};
    std::shared_ptr<RoutineState> m_Routine = {};

    bool await_ready() const noexcept { return false; }
    bool await_suspend(std::coroutine_handle<Routine::promise_type> waiting);
    void await_resume() const noexcept {}
};

Wait NextFrame();
Wait EndOfFrame();
/// Seconds of game time; 0 still costs a frame.
Wait Seconds(float seconds);
/// Asked once a frame, from the next one on.
Wait Until(std::function<bool()> condition);
/// Goes on at once when that routine has ended already.
Wait Finished(const RoutineHandle& routine);

}  // namespace voyage
