/*
 * Declares the call that registers the quest components with the engine.
 */
#pragma once

namespace voyage {

class ComponentTypes;

void RegisterQuestComponents(ComponentTypes& types);

}  // namespace voyage
