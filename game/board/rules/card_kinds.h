#pragma once

namespace voyage {

/// What a card is dealt to be.
enum class CardType {
    RandomCard,
    ForceMatch,  ///< fits something on the table
    AvoidMatch,  ///< fits nothing
    Special,
    ForceObjective,  ///< one that the objective of a landmark level asks for
    count
};

/// Where a card is dealt to: `HouseCardExtra` is one that the player has bought.
enum class CardGroup { LevelCard, HouseCardStd, HouseCardExtra, count };

enum class SpecialType { ColorClear, LightningBolt, FlyBy, Joker, count };

}  // namespace voyage
