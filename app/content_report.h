#pragma once

#include "engine/engine.h"

namespace voyage {

/// Prints what the check finds in the content folder; answers whether that is nothing.
bool PrintContentReport(Engine::Options options);

}  // namespace voyage
