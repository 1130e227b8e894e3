#pragma once

#include <vector>

#include "game/board/rules/card_face.h"

namespace voyage {

class LevelChallengeBase;
class ObstacleRule;

/// What a player sees of a level, in the scene or without one. Cards go by their place in a list.
class PlayerView {
public:
    virtual ~PlayerView() = default;

    virtual int CardCount() const = 0;
    virtual bool IsGone(int card) const = 0;
    virtual CardFace FaceOf(int card) const = 0;
    CardInfos::Type RankOf(int card) const { return FaceOf(card).m_Type; }
    virtual bool IsOpen(int card) const = 0;
    virtual bool IsMarked(int card) const = 0;  ///< brings house cards
    /// It has to go before the level is won.
    virtual bool IsInTheWay(int card) const = 0;
    /// Also on a card that is face down, as for a player who has tried the level before. Null for none.
    virtual const ObstacleRule* ObstacleOf(int card) const = 0;
    virtual bool CanPlay(int card) const = 0;
    /// Those that it covers, also when they are gone.
    virtual const std::vector<int>& CardsUnder(int card) const = 0;
    /// How many cards it would uncover.
    virtual int CountFreed(int card) const = 0;
    virtual int HouseCards() const = 0;
    /// That of a landmark level, else null.
    virtual const LevelChallengeBase* Objective() const = 0;
};

/// The card that a sensible person plays next, or `DRAW` when none fits. `slips` is how often he overlooks the best
/// one, from 0 to 1.
int ChooseNextCard(const PlayerView& level, float slips = 0);
constexpr int DRAW = -1;

}  // namespace voyage
