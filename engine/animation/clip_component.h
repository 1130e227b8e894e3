#pragma once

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
/// the nearest object, its own included and going up, that has it. Sleeps as long as nothing moves and nothing was
/// asked for.
class ClipComponent : public Component {
public:
    void Describe(Members& members) override;

    const AnimatorGraphPointer& Graph() const { return m_Graph; }
    /// Begins anew with these clips.
    void SetGraph(AnimatorGraphPointer graph);
    void AddMark(AddedMark mark);

    float Speed() const { return m_Speed; }
    void SetSpeed(float speed);

protected:
    void Enabled() override;
    void Disabled() override;

    /// Shows a moment of a clip. This one moves the objects that the clip names.
    virtual void Show(const Clip& clip, float time);
    /// The state that follows the end of this one; null: it rests.
    virtual const AnimatorState* Following(const AnimatorState& ended) = 0;
    /// The state that shall begin now, whatever is playing; null: none.
    virtual const AnimatorState* Asked() { return nullptr; }

    AnimationClock m_Clock = AnimationClock::AUTOMATIC;

private:
    friend class Animators;

    AnimatorGraphPointer m_Graph;
    std::vector<AddedMark> m_Marks;
    float m_Speed = 1;
};

}  // namespace voyage
