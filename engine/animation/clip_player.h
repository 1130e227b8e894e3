#pragma once

#include <deque>
#include <string>
#include <string_view>
#include <vector>

#include "engine/animation/clip_component.h"

namespace voyage {

/// Plays clips by name, without triggers or values. It begins with the first one whenever its object becomes active.
class ClipPlayer : public ClipComponent {
public:
    void Play(std::string_view clip);
    /// When what is playing and queued has ended.
    void PlayQueued(std::string_view clip);
    /// A cut: clips of paper do not blend.
    void CrossFade(std::string_view clip, float seconds);

    std::vector<std::string> ClipNames() const;
    /// In seconds; 0 when there is no such clip.
    float Length(std::string_view clip) const;
    float Time() const;
    void SetTime(float seconds);

protected:
    void Disabled() override;
    const AnimatorState* Following(const AnimatorState& ended) override;

private:
    std::deque<std::string> m_Queue;
};

}  // namespace voyage
