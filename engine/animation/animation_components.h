/*
 * Offers one call that adds the animation components to a registry.
 */
#pragma once

namespace voyage {

class ComponentTypes;

void RegisterAnimationComponents(ComponentTypes& types);

}  // namespace voyage
