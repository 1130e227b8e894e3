/*
 * Cuts rows of growing length from the end backwards, then puts the longest first. The rows point
 * into the given levels, which must outlive them.
 */
#include "game/player/landmark_rows.h"

#include <algorithm>

namespace voyage {

std::vector<LandmarkRow> GetLandmarkRows(const std::vector<LevelInfos>& levels) {
    std::vector<LandmarkRow> rows;
    std::size_t end = levels.size();
    // Seven levels give rows of 3, 2 and 1; the first level is left over.
    for (std::size_t length = 1; length <= end; ++length) {
        end -= length;
        rows.push_back(LandmarkRow(levels).subspan(end, length));
    }
    std::reverse(rows.begin(), rows.end());
    return rows;
}

}  // namespace voyage
