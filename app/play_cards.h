#pragma once

namespace voyage {

/// What play scripts know of the game of cards.
namespace PlayCards {
/// Leaves whatever is on the screen for a level, counted from 1.
void StartLevel(int world, int level);
}  // namespace PlayCards

}  // namespace voyage
