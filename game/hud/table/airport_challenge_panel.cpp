/*
 * Fills one line of the HUD when the component starts: text and tick both come from
 * LevelChallengeManager, as they stand at that moment.
 */
#include "game/hud/table/airport_challenge_panel.h"

#include "engine/scene/scene_object.h"
#include "game/board/challenges/level_challenge_manager.h"

namespace voyage {

void AirportChallengePanel::Started() {
    // Exists has to be asked first, as Instance is used right after it. Without a challenge the
    // whole object goes off, and text and tick stay unwritten.
    if (!LevelChallengeManager::Exists() || !LevelChallengeManager::Instance()->HasChallenge())
        return Object().SetActive(false);
    m_Challenge.SetText(LevelChallengeManager::Instance()->GetCurrentChallengeDescription());
    m_Challenge.ActivateCheckbox(LevelChallengeManager::Instance()->HasCompletedChallenge());
}

}  // namespace voyage
