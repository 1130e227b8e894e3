#pragma once

#include "game/board/rules/dealer.h"
#include "game/liveops/tuning/tuning_special.h"

namespace voyage {

/// Chooses which helper a special house card is, by the weights of the player's group.
struct SpecialCards {
    TuningSpecial m_Weights;
    // what the player has unlocked
    bool m_HasThunderbolt = false;
    bool m_HasFlyBy = false;
    bool m_HasJoker = false;

    SpecialType GetRandomSpecialVariable(Random& random) const;
    /// A colour clear is of a colour that lies open, if any does.
    void Make(CardFace& card, const Table& table, Random& random) const;
};

}  // namespace voyage
