#pragma once

#include "game/board/cards/card_infos.h"

namespace voyage {

/// What a player sees of a level, in the scene or without one. Cards go by their place in a list.
class PlayerView {
public:
    virtual ~PlayerView() = default;

    virtual int CardCount() const = 0;
    virtual CardInfos::Type RankOf(int card) const = 0;
    virtual bool IsOpen(int card) const = 0;
    virtual bool IsMarked(int card) const = 0;  ///< brings house cards
    virtual bool CanPlay(int card) const = 0;
    /// How many cards it would uncover.
    virtual int CountFreed(int card) const = 0;
    virtual int HouseCards() const = 0;
};

/// The card that a sensible person plays next, or `DRAW` when none fits. `slips` is how often he overlooks the best
/// one, from 0 to 1.
int ChooseNextCard(const PlayerView& level, float slips = 0);
constexpr int DRAW = -1;

}  // namespace voyage
