/*
 * Keeps no count of its own: from a progress and a card it works out the next progress, which may
 * equal the old.
 */
#include "game/board/rules/objectives/streak_challenge.h"

#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"

namespace voyage {

int StreakChallenge::ProgressAfter(int progress, const PlayedCard& card) const {
    using enum ObstacleKind;
    const ObstacleKind kind = card.m_Obstacle;
    // From a progress of 4, a box leaves 4 and a bare card gives 5.
    return kind == Cloud || kind == Box || kind == Color || kind == Windy ? progress : progress + 1;
}

std::string StreakChallenge::GetDescription() const {
    return TextOf(LocID::id_StreakChallenge_Description, {std::to_string(m_TargetStreakAmount)});
}

}  // namespace voyage
