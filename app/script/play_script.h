#pragma once

#include <filesystem>
#include <string>

#include "engine/engine.h"

namespace voyage {

class Stage;

/// Drives the whole game as a player does, one command a line. The first line that does not come true ends it and is
/// printed with the reason. Answers whether there was none.
bool RunPlayScript(const std::filesystem::path& file, Engine::Options options, bool isDeveloper);

/// The same for some lines and a game that may already run. Throws at the first that does not come true: a
/// `ScriptError`, or another error if one happened in the game.
void RunPlayLines(Stage& stage, const std::string& lines);

}  // namespace voyage
