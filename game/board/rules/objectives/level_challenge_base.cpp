/*
 * Keeps the progress of a level's challenge and a stack of its earlier values. PlayCard and
 * DrawCard push the old value before changing it, and Undo pops it, so each has to be matched by
 * at most one Undo.
 */
#include "game/board/rules/objectives/level_challenge_base.h"

#include <algorithm>
#include <utility>

#include "game/board/rules/objectives/card_challenge.h"
#include "game/board/rules/objectives/streak_challenge.h"
#include "game/board/rules/obstacles/lock_rules.h"
#include "game/liveops/tuning/airport_challenge.h"

namespace voyage {

PlayedCard PlayedCard::Of(const CardFace& face, const ObstacleRule* obstacle) {
    if (!obstacle)
        return {face};
    // The cast gives null for an obstacle that is not a lock, and the card then carries no
    // unlocked suits.
    const auto* lock = dynamic_cast<const LockRule*>(obstacle);
    return {face, obstacle->Kind(), lock ? lock->LastUnlocked() : SuitSet{0}};
}

// A streak takes precedence over targets. The result is null when the record is missing or asks
// for neither.
std::unique_ptr<LevelChallengeBase> LevelChallengeBase::Create(const AirportChallenge* record) {
    if (record && record->m_Streak > 0)
        return std::make_unique<StreakChallenge>(record->m_Streak);
    if (record && !record->m_Targets.empty())
        return std::make_unique<CardChallenge>(record->m_Targets);
    return nullptr;
}

// True only for the card that completes the challenge; later cards change nothing and store
// nothing.
bool LevelChallengeBase::PlayCard(const PlayedCard& card) {
    if (m_HasBeenCompleted)
        return false;
    m_StoredProgression.push_back(m_Progress);
    m_Progress = ProgressAfter(m_Progress, card);
    m_HasBeenCompleted = m_Progress >= Steps();
    return m_HasBeenCompleted;
}

// Drawing breaks the run: a progress of 2 is stored and becomes 0, and Undo brings back the 2.
void LevelChallengeBase::DrawCard() {
    if (!m_HasBeenCompleted)
        m_StoredProgression.push_back(std::exchange(m_Progress, 0));
}

void LevelChallengeBase::Undo() {
    // With nothing stored it goes back one step, but not below 0.
    if (m_StoredProgression.empty()) {
        m_Progress = std::max(0, m_Progress - 1);
        return;
    }
    m_Progress = m_StoredProgression.back();
    m_StoredProgression.pop_back();
}

}  // namespace voyage
