#pragma once

#include <functional>
#include <string>
#include <string_view>
#include <vector>

namespace voyage {

/// One line to the log: the `LogFile`, or without one standard error.
/// Never pass keys, tokens or other secrets.
namespace Log {
void Info(std::string_view text);
void Warning(std::string_view text);
/// From here on the terminal gets no warnings and errors: somebody else prints them.
void LeaveTerminal();
}  // namespace Log

/// Errors that were caught at a guard or reported by the game's content. Each is logged; a test or play script that did
/// not expect it fails.
namespace Errors {
void Report(std::string_view text);
/// The next reported error that contains this text counts as expected.
void Expect(std::string_view part);
/// All unexpected errors, and expectations that no error met, since the last call.
std::vector<std::string> Take();
}  // namespace Errors

/// Calls into game code from the engine stand inside a guard: an error there ends that call, not the game.
/// Answers whether the call came back without one.
bool Guarded(std::string_view what, const std::function<void()>& call);

}  // namespace voyage
