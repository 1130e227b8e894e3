/*
 * Declares the one call that enters the helper components into a table of component types.
 */
#pragma once

namespace voyage {

class ComponentTypes;

void RegisterHelperComponents(ComponentTypes& types);

}  // namespace voyage
