/*
 * Declares the one call that adds the developer components to a `ComponentTypes`.
 */
#pragma once

namespace voyage {

class ComponentTypes;

void RegisterDeveloperComponents(ComponentTypes& types);

}  // namespace voyage
