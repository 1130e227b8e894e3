#pragma once

namespace voyage {

/// Another account has logged in: forgets what this run remembers of the one before and no saved game holds. What a
/// manager remembers of a player for as long as the game runs gets a line here.
void ForgetPlayer();

}  // namespace voyage
