/*
 * Declares the one call that enters the core components in a registry.
 */
#pragma once

namespace voyage {

class ComponentTypes;

void RegisterCoreComponents(ComponentTypes& types);

}  // namespace voyage
