#include "game/board/rules/player_view.h"

#include <vector>

#include "engine/data/random.h"

namespace voyage {
namespace {

/// Whether another open card could follow.
bool GoesOn(const PlayerView& level, int card) {
    for (int next = 0; next < level.CardCount(); ++next)
        if (next != card && level.IsOpen(next) && CardInfos::IsAboveOrUnderCard(level.RankOf(card), level.RankOf(next)))
            return true;
    return false;
}

/// A marked card before all others, then the one that opens most.
int Worth(const PlayerView& level, int card) {
    const int freed = level.CountFreed(card);
    return (level.IsMarked(card) ? 10000 : 0) + 100 * (freed + GoesOn(level, card)) + freed;
}

}  // namespace

int ChooseNextCard(const PlayerView& level, float slips) {
    std::vector<int> fitting;
    for (int card = 0; card < level.CardCount(); ++card)
        if (level.CanPlay(card))
            fitting.push_back(card);
    if (fitting.empty())
        return DRAW;
    Random& random = Random::Looks();
    if (random.Float() < slips)
        return level.HouseCards() > 0 && random.Float() < 0.5f ? DRAW : fitting[random.Int(0, std::ssize(fitting))];
    int best = fitting.front();
    for (const int card : fitting)
        if (Worth(level, card) > Worth(level, best))
            best = card;
    return best;
}

}  // namespace voyage
