/*
 * Declares the call that makes the level managers known as component types.
 */
#pragma once

namespace voyage {

class ComponentTypes;

void RegisterLevelComponents(ComponentTypes& types);

}  // namespace voyage
