#pragma once

#include "engine/base/callback.h"
#include "engine/scene/component.h"

namespace voyage {

/// Tells the two objectives of a landmark level, before and while it is played, and how it ended. There are no
/// objectives yet, so it is hidden.
class ChallengeView : public Component {
public:
    void StartChallengeIntro() {}
    void OnFirstChallengeCompleted() {}
    void UpdateChallengeProgression(int /*i_Index*/) {}
    /// Calls back once the player has seen it.
    void SetResult(bool /*i_Win*/, const Callback<>& i_Callback) { i_Callback(); }
};

}  // namespace voyage
