#pragma once

#include <memory>
#include <string>
#include <vector>

#include "game/board/rules/card_sets.h"

namespace voyage {

struct AirportChallenge;
class ObstacleRule;

/// A card of the board at the moment in which it counts as played.
struct PlayedCard {
    /// `obstacle` is what lies on it, or null.
    static PlayedCard Of(const CardFace& face, const ObstacleRule* obstacle);

    CardFace m_Face;
    ObstacleKind m_Obstacle = ObstacleKind::None;
    SuitSet m_LastUnlocked = 0;  ///< of a lock
};

/// The objective of a landmark level: so many steps, which plays take and a draw takes back. Once it has been complete
/// it stays so. It lives as long as its level, in the scene or without one.
class LevelChallengeBase {
public:
    /// Null for a record that asks for nothing, and without one.
    static std::unique_ptr<LevelChallengeBase> Create(const AirportChallenge* record);

    virtual ~LevelChallengeBase() = default;

    /// True when this play completes it.
    bool PlayCard(const PlayedCard& card);
    void DrawCard();
    /// Of the last play or draw.
    void Undo();
    void ChallengeCompleted() { m_HasBeenCompleted = true; }

    bool IsComplete() const { return m_HasBeenCompleted; }
    int Progress() const { return m_Progress; }

    virtual int Steps() const = 0;
    /// Where that card would lead from a progress below `Steps`.
    virtual int ProgressAfter(int progress, const PlayedCard& card) const = 0;
    /// What the dealer can lay on the board to help.
    virtual std::vector<CardFace> GetPossibleTargets() const { return {}; }
    virtual std::string GetDescription() const = 0;

private:
    int m_Progress = 0;
    std::vector<int> m_StoredProgression;  ///< before each play and draw
    bool m_HasBeenCompleted = false;
};

}  // namespace voyage
