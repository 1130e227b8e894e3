#pragma once

#include <cstdint>
#include <unordered_map>
#include <vector>

#include "engine/base/ref.h"
#include "engine/base/service.h"
#include "engine/scene/layout_rect.h"

namespace voyage {

class ClipComponent;
class SceneObject;

/// Steps everything that plays clips, and only what is awake: thousands of buttons at rest cost nothing. Adds up what
/// several of them do to the same object.
class Animators : public Service<Animators> {
public:
    /// Idle movements take so many steps a second, all at the same time, so that a screen on which nothing else moves
    /// is drawn no more often.
    static constexpr int IDLE_STEPS = 15;

    /// Once a frame, after routines and delayed calls.
    void Step();

    /// Whether their last step changed anything: most of them rest now and then.
    bool HasIdleMovements() const { return m_IsIdling; }
    /// How many of all `Changes` came from idle movements. Nobody has to wait for them, so the game may rest.
    std::uint64_t IdleChanges() const { return m_IdleChanges; }

    void Wake(ClipComponent& sleeper);
    /// What one source does to an object; a motion at rest takes the source off it.
    void SetMotion(const Ref<SceneObject>& object, const ClipComponent& source, const Motion& motion);

private:
    struct Share {
        const ClipComponent* m_Source;
        Motion m_Motion;
    };
    std::vector<Ref<ClipComponent>> m_Awake;
    float m_SinceIdleStep = 0;
    bool m_IsIdling = false;
    std::uint64_t m_IdleChanges = 0;
    std::unordered_map<std::uint64_t, std::vector<Share>> m_Shares;  ///< by the object's link
};

}  // namespace voyage
