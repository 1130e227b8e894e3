/*
 * Declares the one call that registers the world's components.
 */
#pragma once

namespace voyage {

class ComponentTypes;

void RegisterWorldComponents(ComponentTypes& types);

}  // namespace voyage
