/*
 * Loads the next scene by a literal name, not through `SceneID`.
 */
#include "game/core/managers/simple_scene_manager.h"

#include "engine/scene/scenes.h"

namespace voyage {

void SimpleSceneManager::GotoNextAfterGDPR() {
    Scenes::Load("ApplicationLauncher");
}

}  // namespace voyage
