#pragma once

#include <vector>

namespace voyage {

struct EnumerationWord;

/// What can lie on a card of the board.
enum class ObstacleKind {
    None,
    Cloud,
    Box,
    Color,
    Windy,
    Stamp,
    Passport,
    Baggage,
    Suit,
    Calendar,
    Clock,
    Vine,
    Flower,
    Flipping,
    Oil,
    Cycling,
    Storm,
    Spotlight,
    ChangingSuit,
    Count
};
const std::vector<EnumerationWord>& WordsOf(const ObstacleKind*);

}  // namespace voyage
