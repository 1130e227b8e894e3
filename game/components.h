#pragma once

namespace voyage {

class ComponentTypes;

/// All component classes of the game, group by group.
void RegisterGameComponents(ComponentTypes& types);

}  // namespace voyage
