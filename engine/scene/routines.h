#pragma once

#include <optional>
#include <vector>

#include "engine/base/service.h"
#include "engine/scene/component.h"

namespace voyage {

/// A started routine. It lives as long as somebody holds a handle; the suspended function inside goes when it ends.
struct RoutineState {
    enum class Doing {
        WAITING,
        STEPPING,  ///< on the call stack at this moment
        STOPPING,  ///< the same, and ends at its next wait
        ENDED
    };
    const Component& m_Owner;
    std::optional<Routine> m_Body;
    Doing m_Doing = Doing::STEPPING;
    const Wait* m_Wait = nullptr;  ///< lies in the suspended function
    int m_WaitFrame = 0;           ///< in which the wait began
    double m_WaitEnd = 0;          ///< of a wait for seconds, in game time
};

/// Resumes the routines of all components, in the order in which they began to wait.
class Routines : public Service<Routines> {
public:
    std::shared_ptr<RoutineState> Start(const Component& owner, Routine routine);
    void Stop(const std::shared_ptr<RoutineState>& routine);
    void StopAll(const Component& owner);

    void Step() { ResumeDue(false); }
    /// The same for one component's, which has something to finish when there are no frames any more.
    void StepWithoutFrame(const Component& owner);
    void EndFrame() { ResumeDue(true); }

private:
    using State = std::shared_ptr<RoutineState>;

    void ResumeDue(bool isEndOfFrame);
    void Resume(State routine);
    void End(const State& routine, bool isComplete);

    std::vector<State> m_Waiting;   ///< with gaps where one has gone on
    std::vector<State> m_Stepping;  ///< the innermost last
};

}  // namespace voyage
