#pragma once

#include <string>
#include <vector>

#include "game/board/cards/card_infos.h"
#include "game/core/managers/singleton.h"

namespace voyage {

struct AirportChallenge;
class InGameChallengeElement;

/// The objective of a landmark level. There are no objectives yet, so nothing is left to do for one.
class LevelChallengeManager : public Singleton<LevelChallengeManager> {
public:
    /// Null for a level without an objective.
    void StartNewLevel(const AirportChallenge* /*i_Challenge*/) {}
    bool HasChallenge() const { return false; }
    bool HasActiveChallenge() const { return false; }
    bool HasCompletedChallenge() const { return true; }
    std::vector<CardInfos> GetCurrentChallengePossibleTargets() const { return {}; }
    std::string GetCurrentChallengeDescription() const { return {}; }
    std::vector<Ref<InGameChallengeElement>> CreateChallengeElements() { return {}; }
    /// True when that card completes the objective.
    bool PlayCard(const CardInfos& /*i_CardInfos*/) { return false; }
    void DrawCard() {}
    void CompleteChallenge() {}
};

}  // namespace voyage
