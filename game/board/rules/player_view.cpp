#include "game/board/rules/player_view.h"

#include <algorithm>
#include <vector>

#include "engine/data/random.h"
#include "game/board/rules/objectives/level_challenge_base.h"
#include "game/board/rules/obstacles/obstacle_rule.h"

namespace voyage {
namespace {

constexpr std::size_t MOVES_AHEAD = 5;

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

bool GoesToStack(const ObstacleRule* obstacle) {
    return !obstacle || obstacle->GetRemoveType() == ObstacleRule::REMOVE_TYPE::CardMoveToStack;
}

/// The furthest that the objective can get in a run over the open cards, which so far is `run`.
int Reach(const PlayerView& level, std::vector<int>& run, int progress) {
    const LevelChallengeBase& objective = *level.Objective();
    const int last = run.back();
    progress = objective.ProgressAfter(progress, PlayedCard::Of(level.FaceOf(last), level.ObstacleOf(last)));
    int reach = progress;
    for (int next = 0; next < level.CardCount() && reach < objective.Steps() && run.size() < MOVES_AHEAD; ++next)
        if (level.IsOpen(next) && CardInfos::IsAboveOrUnderCard(level.RankOf(last), level.RankOf(next)) &&
            GoesToStack(level.ObstacleOf(next)) && std::ranges::find(run, next) == run.end()) {
            run.push_back(next);
            reach = std::max(reach, Reach(level, run, progress));
            run.pop_back();
        }
    return reach;
}

int WorthForObjective(const PlayerView& level, int card) {
    const LevelChallengeBase* objective = level.Objective();
    if (!objective || objective->IsComplete())
        return 0;
    std::vector<int> run{card};
    const int reach = Reach(level, run, objective->Progress());
    return reach >= objective->Steps() ? 15000 : 200 * reach;
}

/// A clock before all others, then a run that completes the objective, a marked card, a snowman, and the one that opens
/// most. A box comes last: it can be opened at any time.
int Worth(const PlayerView& level, int card) {
    const ObstacleRule* obstacle = level.ObstacleOf(card);
    const ObstacleKind kind = obstacle ? obstacle->Kind() : ObstacleKind::None;
    if (kind == ObstacleKind::Box)
        return level.IsInTheWay(card);
    int worth = 10 + (level.IsInTheWay(card) ? 150 : 0);
    if (!GoesToStack(obstacle))
        return worth + 50;  // it costs the top card, and gives no new one
    worth += kind == ObstacleKind::Clock ? 20000 : level.IsMarked(card) ? 10000 : kind == ObstacleKind::Oil ? 1000 : 0;
    const int freed = level.CountFreed(card);
    return worth + 100 * (freed + GoesOn(level, card)) + freed + WorthForObjective(level, card);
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
