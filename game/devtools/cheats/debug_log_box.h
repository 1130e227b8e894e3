#pragma once

#include <string>

namespace voyage {

/// A box in the corner of the screen with the last lines that board and preview have written. They are kept whether it
/// is shown or not.
namespace DebugLogBox {
void ShowBox();
void HideBox();
bool IsShown();
/// Stands in the log too.
void AddLog(const std::string& line);
void ClearLogs();
}  // namespace DebugLogBox

}  // namespace voyage
