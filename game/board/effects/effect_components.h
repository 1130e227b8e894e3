/*
 * Declares the function that registers the effect components with a ComponentTypes.
 */
#pragma once

namespace voyage {

class ComponentTypes;

void RegisterEffectComponents(ComponentTypes& types);

}  // namespace voyage
