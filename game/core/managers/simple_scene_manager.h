#pragma once

namespace voyage {

/// The step from the consent scene into the game.
namespace SimpleSceneManager {
void GotoNextAfterGDPR();
}

}  // namespace voyage
