#include "game/board/rules/useful_cards.h"

#include <algorithm>
#include <vector>

#include "game/board/rules/objectives/level_challenge_base.h"
#include "game/board/rules/obstacles/draw_rules.h"
#include "game/board/rules/obstacles/rank_rules.h"
#include "game/board/rules/player_view.h"

namespace voyage {
namespace {

/// What a card can add to a run, with its obstacle, until it is gone.
int StepsGiven(const PlayerView& level, int card) {
    const ObstacleRule* obstacle = level.ObstacleOf(card);
    if (!obstacle)
        return 1;
    const bool staysBehind = obstacle->GetRemoveType() == ObstacleRule::REMOVE_TYPE::ClearObstacle;
    const int clouds = obstacle->Kind() == ObstacleKind::Storm ? StormRule::MaxAmountOfCardToAddCloud : 0;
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

/// Whether its obstacle may go while only these cards are out of reach, and all others make a run of so many steps.
bool MayGo(const PlayerView& level, int card, const std::vector<bool>& isBuried, int steps) {
    const ObstacleRule& obstacle = *level.ObstacleOf(card);
    int keys = 0;
    for (int other = 0; other < level.CardCount(); ++other)
        if (const ObstacleRule* key = isBuried[other] || level.IsGone(other) ? nullptr : level.ObstacleOf(other))
            keys += key->KeyHeld() == obstacle.KeyWanted();
    return obstacle.StepsWanted() <= steps && obstacle.KeysMissing() <= keys;
}

/// A clock goes off at the next draw, and no card fits that could be played before.
bool IsNextDrawTheLast(const PlayerView& level) {
    bool isLast = false;
    for (int card = 0; card < level.CardCount(); ++card) {
        if (level.IsGone(card) || !level.IsOpen(card))
            continue;
        if (level.CanPlay(card))
            return false;
        const auto* clock = dynamic_cast<const ClockRule*>(level.ObstacleOf(card));
        isLast |= clock && clock->NumTurnUntilGameOver() == 1;
    }
    return isLast;
}

}  // namespace

bool CanHouseCardsHelp(const PlayerView& level) {
    if (IsNextDrawTheLast(level))
        return false;
    std::vector<int> waiting;  // for other cards to be played
    for (int card = 0; card < level.CardCount(); ++card)
        if (const ObstacleRule* obstacle = level.IsGone(card) ? nullptr : level.ObstacleOf(card);
            obstacle && (obstacle->StepsWanted() > 0 || obstacle->KeysMissing() > 0))
            waiting.push_back(card);
    int steps = 0;
    // Each that goes may bring on the others.
    for (bool hasGone = true; hasGone;) {
        std::vector<bool> isBuried(level.CardCount());
        for (const int card : waiting)
            Bury(level, card, isBuried);
        steps = 0;
        for (int card = 0; card < level.CardCount(); ++card)
            if (!isBuried[card] && !level.IsGone(card))
                steps += StepsGiven(level, card);
        hasGone = std::erase_if(waiting, [&](int card) { return MayGo(level, card, isBuried, steps); }) > 0;
    }
    const LevelChallengeBase* task = level.Objective();
    if (task && !task->IsComplete() && task->Steps() - task->Progress() > steps)
        return false;
    return std::ranges::none_of(waiting, [&](int card) { return level.IsInTheWay(card); });
}

}  // namespace voyage
