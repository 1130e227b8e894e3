#pragma once

#include <string>
#include <vector>

#include "engine/content/content_folder.h"

namespace voyage {

class ComponentTypes;

struct ContentReport {
    std::vector<std::string> m_Problems;
    std::vector<std::string> m_StillToCome;  ///< layouts whose class does not exist yet
};

/// Loads every layout as the game does and reports everything that is wrong, all at once: what the loader finds,
/// references left empty, clips that nobody hears, methods that no clip calls, missing texts and pictures, and what the
/// picture reader cannot draw. An engine has to run on the same folder.
ContentReport CheckContent(const ContentFolder& content, const ComponentTypes& types);

}  // namespace voyage
