#include "game/board/rules/useful_cards.h"

#include <algorithm>
#include <vector>

#include "game/board/rules/obstacles/rank_rules.h"
#include "game/board/rules/player_view.h"

namespace voyage {
namespace {

int StepsWanted(const PlayerView& level, int card) {
    const ObstacleRule* obstacle = level.ObstacleOf(card);
    return obstacle ? obstacle->StepsWanted() : 0;
}

/// What a card can add to a run, with its obstacle, until it is gone.
int StepsGiven(const PlayerView& level, int card) {
    const ObstacleRule* obstacle = level.ObstacleOf(card);
    if (!obstacle)
        return 1;
    const bool staysBehind = obstacle->GetRemoveType() == ObstacleRule::REMOVE_TYPE::ClearObstacle;
    const int clouds = obstacle->Kind() == CardInfos::Obstacle::Storm ? StormRule::MaxAmountOfCardToAddCloud : 0;
    return obstacle->Scores() + staysBehind + clouds;
}

/// The card, and all that can't be reached before it is gone.
void Bury(const PlayerView& level, int card, std::vector<bool>& isBuried) {
    if (isBuried[card])
        return;
    isBuried[card] = true;
    for (const int under : level.CardsUnder(card))
        Bury(level, under, isBuried);
}

/// The longest run that may come about while none of this baggage goes.
int LongestRun(const PlayerView& level, const std::vector<int>& baggage) {
    std::vector<bool> isBuried(level.CardCount());
    for (const int card : baggage)
        Bury(level, card, isBuried);
    int steps = 0;
    for (int card = 0; card < level.CardCount(); ++card)
        if (!isBuried[card] && !level.IsGone(card))
            steps += StepsGiven(level, card);
    return steps;
}

}  // namespace

bool CanHouseCardsHelp(const PlayerView& level) {
    std::vector<int> baggage;
    for (int card = 0; card < level.CardCount(); ++card)
        if (!level.IsGone(card) && StepsWanted(level, card) > 0)
            baggage.push_back(card);
    // Each piece that goes lengthens the run for the others.
    for (bool hasGone = true; hasGone;) {
        const int steps = LongestRun(level, baggage);
        hasGone = std::erase_if(baggage, [&](int card) { return StepsWanted(level, card) <= steps; }) > 0;
    }
    return std::ranges::none_of(baggage, [&](int card) { return level.IsInTheWay(card); });
}

}  // namespace voyage
