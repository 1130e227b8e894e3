/*
 * Declares the call that adds the live operations components to a registry.
 */
#pragma once

namespace voyage {

class ComponentTypes;

void RegisterLiveOperationsComponents(ComponentTypes& types);

}  // namespace voyage
