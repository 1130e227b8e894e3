#pragma once

#include <string>

namespace voyage {

class Json;

/// How a remote value, or an argument of a message, has to be written. That follows from the one built into the game:
/// where that is a date, another one has to be a date too, and so for numbers, switches, times, goods and levels.
/// Some tell themselves by the name: those go to whoever reads them, who knows which words they may be.
namespace ValueForm {
/// What is wrong with the value; empty when it can stand in the place of the built-in one.
std::string FindFault(const std::string& name, const Json& value, const Json& builtIn);
}  // namespace ValueForm

}  // namespace voyage
