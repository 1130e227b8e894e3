/*
 * Declares the one call that registers the social components.
 */
#pragma once

namespace voyage {

class ComponentTypes;

void RegisterSocialComponents(ComponentTypes& types);

}  // namespace voyage
