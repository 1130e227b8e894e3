#pragma once

#include <vector>

#include "game/board/effects/card_effect.h"

namespace voyage {

/// Counts down on a card: whoever plays the card in time earns more. A paper sheet sinks over the card, and a small
/// watch fills up. It stands still with the clock of the level.
class TimedMarker : public CardEffect {
public:
    void Init();
    bool m_Ended = false;  ///< the card then takes it off

    void Describe(Members& members) override;

protected:
    void FrameStep() override;

private:
    void ShowTime();

    Ref<SceneObject> m_Cover;
    std::vector<Ref<SceneObject>> m_Steps;  ///< of the watch
    float m_InitialTime = 0;                ///< in seconds
    float m_Counter = 0;                    ///< those that are left
};

/// Tells the player that this card can be played now, or points at it in a tutorial.
class ForeTellingMarker : public CardEffect {};

}  // namespace voyage
