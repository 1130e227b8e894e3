#pragma once

#include <string>
#include <vector>

#include "game/board/rules/card_kinds.h"
#include "game/liveops/tuning/tuning_game.h"
#include "game/liveops/tuning/tuning_level.h"

namespace voyage {

class Random;

/// How house cards are dealt while the board lags so far behind the pile: its cards less the pile's, less the offset of
/// the level.
struct TuningZone : Record {
    std::string m_Name;
    int m_MinDelta = 0;
    int m_MaxDelta = 0;
    int m_ForceWeight = 0;
    int m_AvoidWeight = 0;
    int m_SpecialWeight = 0;

    void Describe(Members& members) override;
};

/// The cards that are left.
struct LevelProgress {
    int m_BoardCards = 0;
    int m_BoardCardsAtStart = 0;
    int m_HouseCards = 0;
};

/// Decides card by card how kindly a level is dealt: by its tuning record, by how often the player has tried, and by
/// how far the board is behind the pile. It is made anew for each level.
class LevelTuning {
public:
    /// How often the player has tried this level.
    struct Attempts {
        int m_Count = 1;
        int m_SinceWin = 1;
        bool m_HasWon = false;
    };

    LevelTuning() = default;
    LevelTuning(const TuningLevel& level, const TuningGame& game, const Attempts& attempts);

    /// Once, when the board is dealt: who has tried often gets help, others a little chance. True for the latter.
    bool InitLevelCardOffset(Random& random);
    CardType ChooseForBoard(const LevelProgress& progress, bool isPlaying, Random& random) const;
    /// A card that cannot be special is one that fits instead.
    CardType ChooseForHouse(const LevelProgress& progress, const std::vector<TuningZone>& zones, bool canBeSpecial,
                            Random& random) const;
    /// How often, in 100, a card that shall fit is one that the objective asks for.
    float GetForceObjectivePercent() const;

    const TuningLevel& Level() const { return m_Level; }
    int LevelCardOffset() const { return m_LevelCardOffset; }

private:
    /// Of the kinds of cards, in the order of `CardType`.
    struct Weights {
        float m_Random = 0, m_Force = 0, m_Avoid = 0, m_Special = 0;

        /// With a sum of 1, unless all are 0.
        Weights NormalizeMatchRates() const;
    };
    static CardType Choose(const Weights& weights, Random& random);

    int GetTargetATW() const;
    float BoardShare(const LevelProgress& progress) const;
    float HouseShare(const LevelProgress& progress) const;
    /// The rates of the level, kinder by as much as the board is behind the pile.
    Weights UpdateMatchRate(const LevelProgress& progress) const;
    /// Towards the end those who have not tried often get fewer cards that fit.
    float GetAvoidMatchATWEnhancement(const LevelProgress& progress) const;
    Weights WeightsOfAdjuster(const LevelProgress& progress) const;
    Weights WeightsOfZone(const LevelProgress& progress, const std::vector<TuningZone>& zones) const;

    TuningLevel m_Level;
    TuningGame m_GameTuning;
    Attempts m_Attempts;
    Weights m_MatchRates;  ///< of the level, for cards of the board
    int m_LevelCardOffset = 0;
};

}  // namespace voyage
