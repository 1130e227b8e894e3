/*
 * Passes its object to `Scenes::Keep` as soon as it is created.
 */
#include "game/core/managers/persistent_root.h"

#include "engine/scene/scenes.h"

namespace voyage {

void PersistentRoot::Created() {
    Scenes::Keep(Object());
}

}  // namespace voyage
