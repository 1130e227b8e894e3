#pragma once

namespace voyage {

class ComponentTypes;

/// Classes of parts of the game that are still to come. They answer plainly, and layouts hide what leads to them.
void RegisterPlaceholders(ComponentTypes& types);

}  // namespace voyage
