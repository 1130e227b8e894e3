/*
 * Plays a level with no help from outside by looking one move ahead. Each round picks one of the
 * cards that fit now, and draws a house card when none is picked. The loop ends with a win, or
 * with a loss once nothing is picked and no house cards are left.
 */
#include "game/board/rules/plain_player.h"

#include <vector>

#include "game/board/rules/plain_level.h"

namespace voyage {
namespace {

constexpr float SLIPS = 0.05f;  ///< how often the better card is overlooked
constexpr int NO_CARD = -1;

/// Whether another open card could follow.
bool GoesOn(const PlainLevel& level, int card) {
    for (int next = 0; next < level.CardCount(); ++next)
        if (next != card && level.IsOpen(next) && CardInfos::IsAboveOrUnderCard(level.RankOf(card), level.RankOf(next)))
            return true;
    return false;
}

/// A marked card before all others, then the one that opens most.
int Worth(const PlainLevel& level, int card) {
    const int freed = level.CountFreed(card);
    // The last term only breaks ties: a card that frees 3 with no follower gets 303 and beats one
    // that frees 2 with a follower, at 302.
    return (level.IsMarked(card) ? 10000 : 0) + 100 * (freed + GoesOn(level, card)) + freed;
}

int ChooseCard(const PlainLevel& level) {
    std::vector<int> fitting;
    for (int card = 0; card < level.CardCount(); ++card)
        if (level.CanPlay(card))
            fitting.push_back(card);
    if (fitting.empty())
        return NO_CARD;
    Random& random = Random::Looks();
    // Without the check for house cards, a slip could end the level as lost while a card still
    // fits.
    if (random.Float() < SLIPS)
        return level.HouseCards() > 0 && random.Float() < 0.5f ? NO_CARD : fitting[random.Int(0, std::ssize(fitting))];
    int best = fitting.front();
    for (const int card : fitting)
        if (Worth(level, card) > Worth(level, best))
            best = card;
    return best;
}

}  // namespace

bool PlayToTheEnd(PlainLevel& level) {
    while (!level.IsWon()) {
        const int card = ChooseCard(level);
        if (card != NO_CARD)
            level.Play(card);
        else if (level.HouseCards() > 0)
            level.Draw();
        else
            return false;
    }
    return true;
}

}  // namespace voyage
