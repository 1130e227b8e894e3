#pragma once

#include "game/board/cards/card_flight.h"
#include "game/board/effects/card_effect.h"

namespace voyage {

/// Flies from a snowman to the card that he freezes, and goes back to its pool there.
class FXSnowball : public CardEffect {
public:
    static constexpr float FLIGHT_TIME = 1;  ///< in seconds

    void Throw(const Vector3& from, const Vector3& to);

protected:
    void FrameStep() override;

private:
    CardFlight m_Flight;
};

}  // namespace voyage
