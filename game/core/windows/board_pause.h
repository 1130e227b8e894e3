#pragma once

#include "engine/base/callback.h"

namespace voyage {

/// Popups that open during a level stop its clock. Whoever stands before the windows, there or on a map, steps behind
/// them.
namespace BoardPause {
void Begin();
/// Unless another window is open behind which the level stands still.
void End();
/// For popups that people speak in on a map, and that only a link opens during a level.
void BeginAtTable();
void EndAtTable();
/// Whether the player has to deal with a popup before he can play on.
bool IsTableCovered();

/// The table of a level says how to stop it, for as long as it is there.
void SetTable(Callback<bool> pause);
/// The same of the people on a map.
void SetPeople(Callback<bool> stepBehind);
}  // namespace BoardPause

}  // namespace voyage
