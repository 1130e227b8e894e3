#pragma once

#include "game/board/rules/card_face.h"
#include "game/board/rules/card_wish.h"

namespace voyage {

class ObstacleRule;

/// How a card lies on the board, in the scene or without one, and what may therefore happen to it.
struct PlainCard {
    ObstacleKind m_Obstacle = ObstacleKind::None;
    bool m_IsFaceUp = false;
    bool m_IsFree = false;  ///< no card lies on it
    bool m_IsFrozen = false;
    bool m_IsGold = false;
    bool m_IsMarked = false;  ///< for a time, to bring house cards
    CardFace m_Face{};
    const ObstacleRule* m_Rule = nullptr;  ///< of the obstacle, once it has been seen

    bool IsOpen() const { return m_IsFree && m_IsFaceUp; }
    bool IsInTheDark(bool isSpotlightOn) const { return isSpotlightOn && m_Obstacle != ObstacleKind::Spotlight; }
    bool IsPlayable(bool isSpotlightOn) const { return IsOpen() && !IsInTheDark(isSpotlightOn); }

    /// Whether a tap does anything while `top` lies on the discard stack, provided that the card lies open.
    bool Takes(const CardFace& top) const;
    /// What a house card must be for that.
    CardWish Wish(bool isSpotlightOn) const;
    bool HasColour(SuitSet colour) const;
    /// Whether a colour clear or a fly-by takes it, or works on its obstacle.
    bool IsClearedBy(CardInfos::Special special, bool isSpotlightOn) const;

    bool CanTakeMarker() const { return m_IsFree && m_Obstacle == ObstacleKind::None && !m_IsGold && !m_IsMarked; }
    bool CanTakeCloud() const { return IsOpen() && m_Obstacle == ObstacleKind::None; }
    bool CanTakeWind(bool isSpotlightOn) const { return IsPlayable(isSpotlightOn) && m_Obstacle == ObstacleKind::None; }
    bool CanTakeIce() const {
        return IsOpen() && !m_IsFrozen &&
               (m_Obstacle == ObstacleKind::None || m_Obstacle == ObstacleKind::Flower ||
                m_Obstacle == ObstacleKind::Stamp);
    }
    /// From a sister.
    bool CanTakeObstacle(bool isSpotlightOn) const { return CanTakeWind(isSpotlightOn) && !m_IsGold && !m_IsMarked; }
};

}  // namespace voyage
