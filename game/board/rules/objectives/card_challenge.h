#pragma once

#include <optional>

#include "game/board/rules/objectives/level_challenge_base.h"

namespace voyage {

struct AirportChallengeCardData;

/// Certain cards, one straight after the other. A card that is not the next one starts the run anew, and may itself be
/// its first.
class CardChallenge : public LevelChallengeBase {
public:
    explicit CardChallenge(const std::vector<AirportChallengeCardData>& targets);

    int Steps() const override { return static_cast<int>(m_Targets.size()); }
    int ProgressAfter(int progress, const PlayedCard& card) const override;
    std::vector<CardFace> GetPossibleTargets() const override;
    std::string GetDescription() const override;

private:
    /// What is not named may be any. What is misspelt is named, and met by no card.
    struct Target {
        std::optional<CardInfos::Symbol> m_Symbol;
        std::optional<CardInfos::Type> m_Type;
        std::optional<SuitSet> m_Color;

        bool IsMetBy(const PlayedCard& card) const;
        bool CompareCards(const CardFace& card) const;
        std::string GetCardInfo() const;
    };

    std::vector<Target> m_Targets;
};

}  // namespace voyage
