#pragma once

#include <string>

#include "engine/base/per_run.h"
#include "engine/scene/component.h"

namespace voyage {

/// The pages of help. They don't exist yet.
class HelpPopup : public Component {
public:
    /// The name of the section with which it opens next; empty for the list of all.
    static inline PerRun<std::string> m_StartWithSection;
};

}  // namespace voyage
