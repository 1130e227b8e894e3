/*
 * Declares the function that adds the audio components to a registry.
 */
#pragma once

namespace voyage {

class ComponentTypes;

void RegisterAudioComponents(ComponentTypes& types);

}  // namespace voyage
