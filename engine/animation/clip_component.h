#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/animation/animator_graph.h"
#include "engine/scene/component.h"

namespace voyage {

/// Which time a movement follows.
enum class AnimationClock {
    AUTOMATIC,  ///< interface objects go on while the game is paused, others stand still with it
    SCALED,     ///< game time
    UNSCALED
};
const std::vector<EnumerationWord>& WordsOf(const AnimationClock*);

/// A call that one object adds to a clip which it shares with others: `<mark clip="PopupIN" at="0.6"
/// call="ShowCoins"/>`.
struct AddedMark : Record {
    std::string m_Clip;
    float m_At = 0;
    std::string m_Call;

    void Describe(Members& members) override;
};

/// Base of what plays clips: it keeps their time, calls their marks and moves the objects. A mark calls the method on
/// the nearest object, its own included and going up, that has it. It sleeps while nothing moves and nothing is asked
/// for.
class ClipComponent : public Component {
public:
    void Describe(Members& members) override;

    const AnimatorGraphPointer& Graph() const { return m_Graph; }
    /// What is played: the graph with the marks that were added. Null without a graph.
    const AnimatorGraph* Playing();
    /// Begins anew with these clips.
    void SetGraph(AnimatorGraphPointer graph);
    /// For content, before the object runs.
    void AddMark(std::string clip, float at, std::string call);

    float Speed() const { return m_Speed; }
    void SetSpeed(float speed) { m_Speed = speed; }

protected:
    explicit ClipComponent(AnimationClock clock = AnimationClock::AUTOMATIC) : m_Clock(clock) {}

    void Enabled() override;
    void Disabled() override;

    /// The state in which it begins; null: it does nothing until it is asked.
    virtual const AnimatorState* Entry();
    /// The state that follows the end of this one; null: it rests.
    virtual const AnimatorState* Following(const AnimatorState& ended) = 0;
    /// The state that shall begin now, whatever is playing; null: none.
    virtual const AnimatorState* Asked() { return nullptr; }
    virtual void Leaving(const AnimatorState& /*next*/) {}
    virtual void Entered() {}

    /// Shows a moment of a clip, here by moving the objects that the clip names.
    virtual void Show(const Clip& clip, float time);
    virtual void ShowNothing();

    /// Goes there with the next step; marks before that moment are not called.
    void GoTo(const AnimatorState& state, float seconds);
    void Wake();

    const AnimatorState* State() const { return m_State; }
    /// Seconds since the state began; a loop counts on.
    double StateTime() const { return m_Passed + m_Time; }
    bool IsResting() const { return m_IsResting; }

private:
    friend class Animators;

    struct Jump {
        const AnimatorState* m_State;
        float m_Seconds;
    };

    void Begin();
    void Step(float seconds);
    bool IsIdling() const { return m_State && m_State->m_Clips[m_Clip].m_IsIdle; }
    // Each answers false when the call reached game code that stopped this component or made it begin anew.
    bool Advance(float seconds);
    bool CallMarks(const Clip& clip, float until);
    bool Switch(const AnimatorState& state);
    void SetPlace(const AnimatorState& state, float seconds);
    void Call(const ClipMark& mark) const;

    AnimatorGraphPointer m_Graph;
    std::vector<AddedMark> m_Marks;
    AnimationClock m_Clock;
    float m_Speed = 1;

    AnimatorGraphPointer m_Playing;  ///< made when it is first needed
    const AnimatorState* m_State = nullptr;
    std::size_t m_Clip = 0;  ///< of the state's clips
    float m_Time = 0;        ///< in that clip
    float m_Held = 0;        ///< of an idle movement: the time since its last step
    double m_Passed = 0;     ///< in the clips and rounds before
    std::size_t m_NextMark = 0;
    std::optional<Jump> m_Jump;
    int m_Beginnings = 0;
    bool m_IsOn = false;     ///< between `Enabled` and `Disabled`
    bool m_IsFresh = false;  ///< no time has passed since it began
    bool m_IsResting = false;
    bool m_IsAwake = false;

    const Clip* m_Shown = nullptr;
    std::vector<Ref<SceneObject>> m_Moved;  ///< one for each part of the clip that is shown
};

}  // namespace voyage
