#pragma once

#include <optional>

#include "game/player/level_place.h"

namespace voyage {

class Stage;

/// Somebody who wants to see the world and takes the game as it comes: he follows the lessons, answers what opens,
/// plays the cards, and goes on to the next level. He buys nothing.
class Traveller {
public:
    /// With a goal he takes the shortest way between a city and its landmark.
    explicit Traveller(Stage& stage, const std::optional<LevelPlace>& goal = {});

    /// Lets a frame pass; then he taps what he would tap by now, if there is anything.
    void GoOn();

private:
    Stage& m_Stage;
    std::optional<LevelPlace> m_Goal;
    int m_FramesToWait;
};

}  // namespace voyage
