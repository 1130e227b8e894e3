/*
 * Declares the function that registers the economy's component types.
 */
#pragma once

namespace voyage {

class ComponentTypes;

void RegisterEconomyComponents(ComponentTypes& types);

}  // namespace voyage
