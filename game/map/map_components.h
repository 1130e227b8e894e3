/*
 * Declares the function that adds the map's component types to a registry.
 */
#pragma once

namespace voyage {

class ComponentTypes;

void RegisterMapComponents(ComponentTypes& types);

}  // namespace voyage
