/*
 * Declares the one call that registers the board's components.
 */
#pragma once

namespace voyage {

// A reference needs no full type, so includers are spared its header.
class ComponentTypes;

void RegisterBoardComponents(ComponentTypes& types);

}  // namespace voyage
