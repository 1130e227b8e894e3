#pragma once

namespace voyage {

/// What this device does for the erasure of a player's data. From his last word on a note stands in the preferences, so
/// that the next start can end what a power cut left half done; the server doesn't mind being asked twice.
namespace Erasure {
/// Before the server is asked.
void Begin();
/// The server has refused, or the player goes on with his game.
void CallOff();
/// Whether the last run ended in between. Then the server can be asked once more.
bool IsLeftOver();
/// Before the managers stand: they would still know the player.
void EraseDevice();
/// Whether `EraseDevice` has left the key of another guest in the login file. Answered once.
bool TakeGuestLeft();

void DeletePreferences();
}  // namespace Erasure

}  // namespace voyage
