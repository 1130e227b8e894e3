#pragma once

#include <string>
#include <vector>

#include "engine/scene/component.h"

namespace voyage {

class Animator;
struct AnimatorStateInfo;

/// Watches the animator of its object, and calls methods of any object when a state is entered, left, or passes a part
/// of its length. For calls that a clip's marks cannot make: those reach only the object and what is above it.
class AnimatorCallback : public Component {
public:
    struct AnimEvent : Record {
        enum class EventType { Percentage, EnterState, ExitState, StartAnim, EndAnim };

        Ref<SceneObject> m_Object;
        std::string m_Method;  ///< which nothing has to offer
        std::string m_Value;   ///< empty: no argument
        float m_Percentage = 0;
        std::string m_StateName;
        std::vector<std::string> m_StatePath;  ///< empty: the state of that name in the base layer
        EventType m_EventType = EventType::Percentage;
        int m_StateHash = 0;

        void Describe(Members& members) override;
    };

    void Describe(Members& members) override;

protected:
    void Created() override;
    void LateStep() override;

private:
    struct StateInfo {
        enum class State { Started, Playing, Ended, Stopped };

        int m_Hash = 0;
        bool m_Loop = false;
        float m_NormalizedTime = 0;
        float m_PrevNormalizedTime = 0;
        State m_State = State::Started;

        bool Crosses(float threshold) const;
    };

    /// What is known of the animator's state now, given what was known a frame ago.
    StateInfo Refreshed(const AnimatorStateInfo& state) const;
    /// May find that the state has ended.
    static bool IsDue(const AnimEvent& event, StateInfo& state);

    std::vector<AnimEvent> m_Events;
    Ref<Animator> m_Animator;
    std::vector<StateInfo> m_CurrentAnims;
};

const std::vector<EnumerationWord>& WordsOf(const AnimatorCallback::AnimEvent::EventType*);

}  // namespace voyage
