#pragma once

#include <filesystem>
#include <string>

#include "engine/engine.h"

namespace voyage {

class Stage;

/// Drives the whole game as a player does, one command a line. The first line that does not come true ends it and is
/// printed with the reason. Answers whether there was none.
bool RunPlayScript(const std::filesystem::path& file, Engine::Options options, bool isDeveloper);

/// One line of a script. Throws when it does not come true.
void RunPlayLine(Stage& stage, const std::string& line);

}  // namespace voyage
