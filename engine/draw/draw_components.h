#pragma once

namespace voyage {

class ComponentTypes;

/// What draws in the world. Interface objects draw themselves.
void RegisterDrawComponents(ComponentTypes& types);

}  // namespace voyage
