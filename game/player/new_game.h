#pragma once

namespace voyage {

/// Begins the game of somebody who has never had tickets, so that nothing is changed into coins for him.
void StartNewGame();

}  // namespace voyage
