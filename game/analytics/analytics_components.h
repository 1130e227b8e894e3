/*
 * Declares the one call that registers the analytics components.
 */
#pragma once

namespace voyage {

class ComponentTypes;

void RegisterAnalyticsComponents(ComponentTypes& types);

}  // namespace voyage
