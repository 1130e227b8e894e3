#include "game/board/rules/player_view.h"

#include <algorithm>
#include <vector>

#include "engine/data/random.h"
#include "game/board/rules/obstacles/obstacle_rule.h"

namespace voyage {
namespace {

using Kind = CardInfos::Obstacle;

/// Whether another open card could follow.
bool GoesOn(const PlayerView& level, int card) {
    const CardInfos::Type rank = level.RankOf(card);
    for (int next = 0; next < level.CardCount(); ++next)
        if (next != card && level.IsOpen(next) && CardInfos::IsAboveOrUnderCard(rank, level.RankOf(next)))
            return true;
    return false;
}

/// A stamp or flower that a passport or vine will miss, which is still covered.
bool IsNeededLater(const PlayerView& level, int card) {
    const ObstacleRule* own = level.ObstacleOf(card);
    if (!own || own->KeyHeld() == ObstacleKey::NONE)
        return false;
    int others = 0, needed = 0;
    for (int other = 0; other < level.CardCount(); ++other)
        if (const ObstacleRule* obstacle = level.ObstacleOf(other); obstacle && other != card) {
            others += obstacle->KeyHeld() == own->KeyHeld();
            if (obstacle->KeyWanted() == own->KeyHeld() && !level.IsOpen(other))
                needed = std::max(needed, obstacle->KeysMissing());
        }
    return others < needed;
}

/// A clock before all others, then a marked card, a snowman, and the one that opens most. A box comes last: it can be
/// opened at any time.
int Worth(const PlayerView& level, int card) {
    const ObstacleRule* obstacle = level.ObstacleOf(card);
    const Kind kind = obstacle ? obstacle->Kind() : Kind::None;
    if (kind == Kind::Box)
        return level.IsInTheWay(card);
    int worth = 10 + (level.IsInTheWay(card) ? 150 : 0);
    if (obstacle && obstacle->GetRemoveType() != ObstacleRule::REMOVE_TYPE::CardMoveToStack)
        return worth + 50;  // it costs the top card, and gives no new one
    worth += kind == Kind::Clock ? 20000 : level.IsMarked(card) ? 10000 : kind == Kind::Oil ? 1000 : 0;
    const int freed = level.CountFreed(card);
    return worth + 100 * (freed + GoesOn(level, card)) + freed;
}

}  // namespace

int ChooseNextCard(const PlayerView& level, float slips) {
    std::vector<int> fitting;
    for (int card = 0; card < level.CardCount(); ++card)
        if (level.CanPlay(card) && !(IsNeededLater(level, card) && level.HouseCards() > 0))
            fitting.push_back(card);
    if (fitting.empty())
        return DRAW;
    Random& random = Random::Looks();
    if (random.Float() < slips)
        return level.HouseCards() > 0 && random.Float() < 0.5f ? DRAW : fitting[random.Int(0, std::ssize(fitting))];
    if (fitting.size() == 1)
        return fitting.front();
    return *std::ranges::max_element(fitting, {}, [&](int card) { return Worth(level, card); });
}

}  // namespace voyage
