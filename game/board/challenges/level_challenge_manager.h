#pragma once

#include <memory>
#include <string>
#include <vector>

#include "game/board/rules/objectives/level_challenge_base.h"
#include "game/core/managers/singleton.h"
#include "game/liveops/tuning/airport_challenge.h"

namespace voyage {

class InGameChallengeElement;

/// Holds the objective of a landmark level, tells it every play, draw and undo, and the HUD what comes of them. Without
/// an objective nothing is left to do. It lives as long as the table.
class LevelChallengeManager : public Singleton<LevelChallengeManager> {
public:
    /// Null for a level without an objective.
    void StartNewLevel(const AirportChallenge* i_Challenge);

    bool HasChallenge() const { return m_CurrentChallenge != nullptr; }
    bool HasActiveChallenge() const { return HasChallenge() && !m_CurrentChallenge->IsComplete(); }
    bool HasCompletedChallenge() const { return !HasActiveChallenge(); }
    /// Null without one.
    const LevelChallengeBase* CurrentChallenge() const { return m_CurrentChallenge.get(); }
    std::vector<CardFace> GetCurrentChallengePossibleTargets() const;
    std::string GetCurrentChallengeDescription() const;
    /// A tag for each step.
    std::vector<Ref<InGameChallengeElement>> CreateChallengeElements(SceneObject& i_Parent) const;

    /// True when that card completes the objective.
    bool PlayCard(const PlayedCard& i_Card);
    void DrawCard();
    void CompleteChallenge();

    void Describe(Members& members) override;

protected:
    void Started() override;

private:
    void OnUndo();
    void UpdateProgression() const;

    Ref<SceneObject> m_ChallengeElementPrefab;
    AirportChallenge m_Record;  ///< the tables may be read anew during the level
    std::unique_ptr<LevelChallengeBase> m_CurrentChallenge;
};

}  // namespace voyage
