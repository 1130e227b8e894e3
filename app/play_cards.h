#pragma once

#include <optional>

#include "engine/base/vector.h"

namespace voyage {

/// What play scripts know of the game of cards.
namespace PlayCards {
/// Leaves whatever is on the screen for a level, counted from 1.
void StartLevel(int world, int level);
/// Where a sensible player taps next: on a card or on the house pile. Nothing while he has to wait.
std::optional<Vector2> FindNextMove();
/// The same for one who only draws.
std::optional<Vector2> FindNextDraw();
}  // namespace PlayCards

}  // namespace voyage
