/*
 * Lets others register the application's components without including their headers.
 */
#pragma once

namespace voyage {

class ComponentTypes;

void RegisterApplicationComponents(ComponentTypes& types);

}  // namespace voyage
