#pragma once

namespace voyage {

/// Popups that open during a level stop its clock.
namespace BoardPause {
void Begin();
/// Unless the store is still open.
void End();
}  // namespace BoardPause

}  // namespace voyage
