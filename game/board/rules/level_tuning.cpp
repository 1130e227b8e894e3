/*
 * Turns the state of a level into weights for the kinds of cards and draws a kind from them. Board
 * cards start from the level's normalized rates, house cards from a tuning zone or from the
 * percent adjuster. Nearly all of it rests on how the share of board cards left compares with that
 * of the pile. The level card offset is taken off the board's cards, so InitLevelCardOffset has to
 * run before the first choice if it is to affect all of them.
 */
#include "game/board/rules/level_tuning.h"

#include <algorithm>
#include <cstdlib>
#include <utility>

#include "engine/data/random.h"
#include "game/board/rules/weighted_choice.h"

namespace voyage {
namespace {

float Share(float value) {
    return std::clamp(value, 0.0f, 1.0f);
}

/// "1,5": from 1 to 5.
std::pair<int, int> ReadRange(const std::string& text) {
    // Without a comma the upper end is 5, so "3" gives 3 to 5.
    const std::size_t comma = text.find(',');
    return {std::atoi(text.c_str()), comma == std::string::npos ? 5 : std::atoi(text.c_str() + comma + 1)};
}

}  // namespace

void TuningZone::Describe(Members& members) {
    members.Field("m_Name", m_Name);
    members.Field("m_MinDelta", m_MinDelta);
    members.Field("m_MaxDelta", m_MaxDelta);
    members.Field("m_ForceWeight", m_ForceWeight);
    members.Field("m_AvoidWeight", m_AvoidWeight);
    members.Field("m_SpecialWeight", m_SpecialWeight);
}

// The rates may be given on any scale: 20, 60 and 20 become 0.2, 0.6 and 0.2. The special weight
// stays 0, so a board card is never drawn as special.
LevelTuning::LevelTuning(const TuningLevel& level, const TuningGame& game, const Attempts& attempts)
    : m_Level(level),
      m_GameTuning(game),
      m_Attempts(attempts),
      m_MatchRates(Weights{level.m_RandomMatch, level.m_ForceMatch, level.m_AvoidMatch}.NormalizeMatchRates()),
      m_LevelCardOffset(level.m_LevelCardOffset) {}

LevelTuning::Weights LevelTuning::Weights::NormalizeMatchRates() const {
    const float sum = m_Random + m_Force + m_Avoid + m_Special;
    return sum > 0 ? Weights{m_Random / sum, m_Force / sum, m_Avoid / sum, m_Special / sum} : *this;
}

// Once the level has been won, the target is at least 2.
int LevelTuning::GetTargetATW() const {
    return m_Attempts.m_HasWon ? std::max(2, m_Level.m_TargetATW) : m_Level.m_TargetATW;
}

bool LevelTuning::InitLevelCardOffset(Random& random) {
    // Reaching the target already counts as one too many: 5 attempts with a target of 3 give 3.
    const int tooMany = m_Attempts.m_Count - GetTargetATW() + 1;
    if (tooMany > 0) {
        // A lower offset raises BoardShare, and with it the weight of cards that fit.
        m_LevelCardOffset = m_GameTuning.m_ATWTargetCardOffsetReduction
                                ? 0
                                : m_LevelCardOffset - m_GameTuning.m_ATWLevelCardInflation * tooMany;
        return false;
    }
    const int chance = std::clamp(
        m_GameTuning.m_StartingRandomOffsetTrigger + m_Attempts.m_SinceWin * m_GameTuning.m_IncreaseRandomOffsetTrigger,
        0, 100);
    // The roll runs from 0 to 100, so a chance of 100 always passes and a chance of 0 still passes
    // on a roll of 0.
    if (random.Int(0, 101) > chance)
        return false;
    const auto [low, high] = ReadRange(m_GameTuning.m_RandomOffsetTriggerAmount);
    // The upper bound of Int is exclusive, and the 1 makes high itself possible.
    m_LevelCardOffset += random.Int(low, high + 1);
    return true;
}

// With 10 cards left of 20 and an offset of 2 this is 0.4. It can fall below 0 or, with a negative
// offset, rise above 1, so the callers clamp what they derive from it.
float LevelTuning::BoardShare(const LevelProgress& progress) const {
    return static_cast<float>(progress.m_BoardCards - m_LevelCardOffset) /
           static_cast<float>(std::max(1, progress.m_BoardCardsAtStart));
}

float LevelTuning::HouseShare(const LevelProgress& progress) const {
    return static_cast<float>(progress.m_HouseCards) / static_cast<float>(std::max(1, m_Level.m_HouseCard));
}

// The drawn index is cast straight to CardType, so the order of this list must follow the enum.
CardType LevelTuning::Choose(const Weights& weights, Random& random) {
    return CardType(ChooseByWeight({weights.m_Random, weights.m_Force, weights.m_Avoid, weights.m_Special}, random));
}

// Before play starts the plain rates count. The enhancement moves weight from fitting to avoiding
// cards: with 0.1, force 0.6 and avoid 0.2 become 0.5 and 0.3.
CardType LevelTuning::ChooseForBoard(const LevelProgress& progress, bool isPlaying, Random& random) const {
    Weights weights = isPlaying ? UpdateMatchRate(progress) : m_MatchRates;
    const float enhancement = GetAvoidMatchATWEnhancement(progress);
    weights.m_Avoid = Share(weights.m_Avoid + enhancement);
    weights.m_Force = Share(weights.m_Force - enhancement);
    return Choose(weights, random);
}

// Shares of 0.4 for the board and 0.25 for the pile move 0.15 from random to force; a negative
// difference moves it back. Clamping can change the sum, hence the normalizing at the end.
LevelTuning::Weights LevelTuning::UpdateMatchRate(const LevelProgress& progress) const {
    const float behind = BoardShare(progress) - HouseShare(progress);
    Weights weights = m_MatchRates;
    weights.m_Force = Share(weights.m_Force + behind);
    weights.m_Random = Share(weights.m_Random - behind);
    return weights.NormalizeMatchRates();
}

// Acts only below the target number of attempts and once no more board cards are left than the
// offset. At 10 percent, 3 cards left give 0.3, and the value shrinks with each card that goes.
float LevelTuning::GetAvoidMatchATWEnhancement(const LevelProgress& progress) const {
    if (m_Attempts.m_Count >= GetTargetATW() || progress.m_BoardCards > m_LevelCardOffset)
        return 0;
    return static_cast<float>(m_GameTuning.m_AvoidMatchLevelEnhancementPerc * progress.m_BoardCards) / 100;
}

CardType LevelTuning::ChooseForHouse(const LevelProgress& progress, const std::vector<TuningZone>& zones,
                                     bool canBeSpecial, Random& random) const {
    const bool byZone = m_Level.m_LevelPercentAdjusterEnabled < 1;
    const CardType kind = Choose(byZone ? WeightsOfZone(progress, zones) : WeightsOfAdjuster(progress), random);
    return kind == CardType::Special && !canBeSpecial ? CardType::ForceMatch : kind;
}

LevelTuning::Weights LevelTuning::WeightsOfZone(const LevelProgress& progress,
                                                const std::vector<TuningZone>& zones) const {
    // 12 board cards, an offset of 2 and 15 house cards give -5. Both ends of a zone belong to it,
    // and where zones overlap the first in the list wins.
    const int delta = progress.m_BoardCards - m_LevelCardOffset - progress.m_HouseCards;
    const auto zone = std::ranges::find_if(
        zones, [&](const TuningZone& z) { return z.m_MinDelta <= delta && delta <= z.m_MaxDelta; });
    // Outside all zones, fitting and avoiding are equally likely, and about 1 card in 101 is
    // special.
    if (zone == zones.end())
        return {0, 50, 50, 1};
    return {0, static_cast<float>(zone->m_ForceWeight), static_cast<float>(zone->m_AvoidWeight),
            static_cast<float>(zone->m_SpecialWeight)};
}

// Shares of 0.5 and 0.4 with a strength of 2 give a help of 20, so force weighs 70 and avoid 30.
// From 50 on, avoid is 0. A strength of 0 or less counts as 1.
LevelTuning::Weights LevelTuning::WeightsOfAdjuster(const LevelProgress& progress) const {
    const float strength = m_Level.m_LevelPercentAdjuster > 0 ? m_Level.m_LevelPercentAdjuster : 1;
    const float help = (BoardShare(progress) - HouseShare(progress)) * strength * 100;
    return {0, std::clamp(50 + help, 0.0f, 100.0f), std::clamp(50 - help, 0.0f, 100.0f), 1};
}

// It stays 0 until the attempts reach the level's threshold.
float LevelTuning::GetForceObjectivePercent() const {
    return m_Attempts.m_Count >= m_Level.m_ObjectiveATW ? m_Level.m_ObjectiveMatch : 0;
}

}  // namespace voyage
