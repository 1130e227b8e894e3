#pragma once

#include <optional>
#include <random>
#include <string>

#include "engine/base/vector.h"

namespace voyage {

/// Something on the screen that a tap would use at this moment: a button or field that nothing covers, a level on the
/// map, a card, the step of a lesson.
struct Touchable {
    std::string m_Name;
    Vector2 m_Place;
};

/// One of them, or nothing when a player could only wait. At the table mostly a sensible move.
std::optional<Touchable> FindTouchable(std::mt19937& dice);
/// A card or the pile, when the table takes one and nothing covers it.
std::optional<Touchable> FindSensibleMove();

}  // namespace voyage
