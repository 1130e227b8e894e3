#pragma once

#include "game/board/cards/card_infos.h"

namespace voyage {

/// How a card lies on the board, in the scene or without one, and what may therefore happen to it.
struct PlainCard {
    using Kind = CardInfos::Obstacle;

    Kind m_Obstacle = Kind::None;
    bool m_IsFaceUp = false;
    bool m_IsFree = false;  ///< no card lies on it
    bool m_IsFrozen = false;
    bool m_IsGold = false;
    bool m_IsMarked = false;  ///< for a time, to bring house cards

    bool IsOpen() const { return m_IsFree && m_IsFaceUp; }
    bool IsInTheDark(bool isSpotlightOn) const { return isSpotlightOn && m_Obstacle != Kind::Spotlight; }
    bool IsPlayable(bool isSpotlightOn) const { return IsOpen() && !IsInTheDark(isSpotlightOn); }

    bool CanTakeMarker() const { return m_IsFree && m_Obstacle == Kind::None && !m_IsGold && !m_IsMarked; }
    bool CanTakeCloud() const { return IsOpen() && m_Obstacle == Kind::None; }
    bool CanTakeWind(bool isSpotlightOn) const { return IsPlayable(isSpotlightOn) && m_Obstacle == Kind::None; }
    bool CanTakeIce() const {
        return IsOpen() && !m_IsFrozen &&
               (m_Obstacle == Kind::None || m_Obstacle == Kind::Flower || m_Obstacle == Kind::Stamp);
    }
    /// From a sister.
    bool CanTakeObstacle(bool isSpotlightOn) const { return CanTakeWind(isSpotlightOn) && !m_IsGold && !m_IsMarked; }
};

}  // namespace voyage
