#pragma once

#include <span>
#include <vector>

#include "game/player/level_infos.h"

namespace voyage {

using LandmarkRow = std::span<const LevelInfos>;

/// Cuts landmark levels into the rows of a pyramid, the base first: the last level alone is the top, and each row below
/// holds one more. First levels that are too few for a row are in none.
std::vector<LandmarkRow> GetLandmarkRows(const std::vector<LevelInfos>& levels);

}  // namespace voyage
