/*
 * Works out where a card is and how far it has turned on a timed flight, straight or in an arc.
 * Straight or Arc sets the ends, TurnTo or Spin adds a turn, and Advance moves the time on which
 * the other methods depend. The duration must be above zero, as it is divided by.
 */
#include "game/board/cards/card_flight.h"

#include <algorithm>
#include <cmath>

namespace voyage {
namespace {

constexpr float GRAVITY = -75;
constexpr float WAY_OF_A_TURN = 2;  // in world units, sideways

float WithinATurn(float degrees) {
    // fmod keeps the sign, so -90 stays -90 and becomes 270 here.
    const float rest = std::fmod(degrees, 360.0f);
    return rest < 0 ? rest + 360 : rest;
}

}  // namespace

CardFlight CardFlight::Straight(const Vector3& from, const Vector3& to, float seconds) {
    CardFlight flight;
    flight.m_MoveFromPos = from;
    flight.m_MoveToPos = to;
    flight.m_TotalTime = seconds;
    return flight;
}

CardFlight CardFlight::Arc(const Vector3& from, const Vector3& to, float seconds) {
    CardFlight flight = Straight(from, to, seconds);
    flight.m_Accel = GRAVITY;
    // Solved so that the height at the end is to.y: level ends and one second give 37.5, which
    // peaks at 9.375 halfway.
    flight.m_V0 = (to.y - from.y - GRAVITY / 2 * seconds * seconds) / seconds;
    return flight;
}

void CardFlight::TurnTo(float fromTurn, float toTurn) {
    m_RotationInitial = fromTurn;
    // Takes the shorter way round: from 350 to 10 gives 20, not -340.
    m_ToRotate = WithinATurn(toTurn - fromTurn + 180) - 180;
}

void CardFlight::Spin(float fromTurn, float toTurn) {
    const float way = m_MoveToPos.x - m_MoveFromPos.x;
    // Needs the ends of the flight; 5 units sideways make 2 full turns, and a short way still
    // makes one.
    const float turns = std::max(1.0f, std::floor(std::abs(way) / WAY_OF_A_TURN));
    m_RotationInitial = fromTurn;
    m_ToRotate = way < 0 ? turns * 360 + WithinATurn(toTurn - fromTurn) : turns * -360 - WithinATurn(fromTurn - toTurn);
}

bool CardFlight::Advance(float seconds) {
    m_MoveTime = std::min(m_MoveTime + seconds, m_TotalTime);
    return m_MoveTime < m_TotalTime;
}

Vector3 CardFlight::Position() const {
    Vector3 place = m_MoveFromPos + (m_MoveToPos - m_MoveFromPos) * (m_MoveTime / m_TotalTime);
    if (m_Accel != 0)
        place.y = m_MoveFromPos.y + m_V0 * m_MoveTime + m_Accel / 2 * m_MoveTime * m_MoveTime;
    return place;
}

float CardFlight::Turn() const {
    return m_RotationInitial + m_ToRotate * (m_MoveTime / m_TotalTime);
}

float CardFlight::NearerTurn() const {
    return m_RotationInitial + (m_MoveTime * 2 < m_TotalTime ? 0 : m_ToRotate);
}

}  // namespace voyage
