/*
 * Declares the registration of the window and widget components; a forward declaration suffices.
 */
#pragma once

namespace voyage {

class ComponentTypes;

void RegisterWindowComponents(ComponentTypes& types);

}  // namespace voyage
