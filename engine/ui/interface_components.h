/*
 * Declares the one call that registers the interface's component types.
 */
#pragma once

namespace voyage {

class ComponentTypes;

void RegisterInterfaceComponents(ComponentTypes& types);

}  // namespace voyage
