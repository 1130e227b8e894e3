#pragma once

#include "engine/base/vector.h"

namespace voyage {

/// The way of a card from place to place, as a value: thrown in a flat curve, or drawn straight over the table.
struct CardFlight {
    Vector3 m_MoveFromPos{0, 0, 0};
    Vector3 m_MoveToPos{0, 0, 0};
    float m_TotalTime = 0;  ///< in seconds
    float m_MoveTime = 0;   ///< of which have passed
    float m_V0 = 0;         ///< units a second, upwards
    float m_Accel = 0;
    float m_RotationInitial = 0;  ///< in degrees, like all turns here
    float m_ToRotate = 0;

    static CardFlight Straight(const Vector3& from, const Vector3& to, float seconds);
    /// Thrown so that it rises first and comes down right at the end.
    static CardFlight Arc(const Vector3& from, const Vector3& to, float seconds);
    /// The short way round.
    void TurnTo(float fromTurn, float toTurn);
    /// Forwards, at least once round, and the farther it flies the more often.
    void Spin(float fromTurn, float toTurn);

    /// False once it is over.
    bool Advance(float seconds);
    Vector3 Position() const;
    float Turn() const;
    /// That of the start in the first half, that of the end in the second.
    float NearerTurn() const;
};

}  // namespace voyage
