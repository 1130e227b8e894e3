#pragma once

#include "engine/scene/component.h"

namespace voyage {

/// The pages of help. They don't exist yet.
class HelpPopup : public Component {};

}  // namespace voyage
