#pragma once

#include <string>
#include <string_view>

#include "engine/animation/animator_graph.h"

namespace voyage {

/// Reads a file of content/animations. Throws std::runtime_error with the line and what is wrong there.
AnimatorGraph ReadAnimatorGraph(std::string_view name, std::string_view xml);

/// A call as content writes it: `OnClickBuy`, `OnClickBuy(2)`.
ClipMark ReadMark(float time, std::string_view call);

}  // namespace voyage
