#pragma once

namespace voyage {

/// Leaves whatever is on the screen for a level, counted from 1.
void StartLevel(int world, int level, bool isLandmark = false);

}  // namespace voyage
