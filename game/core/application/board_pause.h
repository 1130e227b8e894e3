#pragma once

namespace voyage {

/// Popups that open during a level stop its clock. Whoever stands before the windows, there or on a map, steps behind
/// them.
namespace BoardPause {
void Begin();
/// Unless another window is open behind which the level stands still.
void End();
}  // namespace BoardPause

}  // namespace voyage
