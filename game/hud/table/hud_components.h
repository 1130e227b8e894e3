/*
 * Declares the function that enters the HUD's component classes in a registry.
 */
#pragma once

namespace voyage {

class ComponentTypes;

void RegisterHudComponents(ComponentTypes& types);

}  // namespace voyage
