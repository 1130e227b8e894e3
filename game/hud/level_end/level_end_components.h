/*
 * Declares the one call that registers the level-end components.
 */
#pragma once

namespace voyage {

class ComponentTypes;

void RegisterLevelEndComponents(ComponentTypes& types);

}  // namespace voyage
