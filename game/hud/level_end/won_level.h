#pragma once

#include <array>
#include <vector>

#include "game/player/level_infos.h"

namespace voyage {

/// What the player reached in the level that he has just won.
class WonLevel {
public:
    WonLevel() = default;
    /// Enters score, time and stars of the selected level into the player's progress and has them saved, in the same step
    /// as the coins for the win. Whatever fails afterwards, the win is his.
    static void Write();
    /// Then comes what it brings besides, here and among friends.
    static void Settle();
    static const WonLevel& Latest();
    /// Gives the selected level the stars that it lacks, and the player what they bring: a souvenir, the next city.
    static void AddStars(LevelInfos& level, const std::vector<LevelInfos::StarFlag>& stars);

    /// The player may have had the star before.
    bool HasStar(LevelInfos::StarFlag star) const { return m_HasStar[static_cast<std::size_t>(star)]; }
    /// The score is better than the player's or a friend's best.
    bool IsBestScore() const { return m_IsBestScore; }

private:
    std::array<bool, 4> m_HasStar{};
    int m_OldScore = 0;
    bool m_IsBestScore = false;
};

}  // namespace voyage
