/*
 * Declares the one call that registers the settings components.
 */
#pragma once

namespace voyage {

class ComponentTypes;

void RegisterSettingsComponents(ComponentTypes& types);

}  // namespace voyage
