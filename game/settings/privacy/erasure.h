#pragma once

#include <optional>
#include <string>

namespace voyage {

/// What this device does for the erasure of a player's data. From his last word on a note stands in the preferences, so
/// that the next start can end what a power cut left half done; the server doesn't mind being asked twice.
namespace Erasure {
/// All that the game keeps here, or only his part of it, because others play here too.
enum class Extent { ALL, PROFILE, GUEST };

/// Whoever has played here once may come back.
void NotePlayer(const std::string& id);
bool HasPlayed(const std::string& id);
/// The server had lost his account, and he goes on with another: what is kept here under his id follows.
void RenamePlayer(const std::string& id, const std::string& newId);

/// Before the server is asked. From here on nothing of the player is sent there, until it is called off.
void Begin();
/// The server has refused, or the player goes on with his game.
void CallOff();
/// Whether the last run ended in between. Then the server can be asked once more.
bool IsLeftOver();

/// Nothing without a note that tells: then no more than what bears his id goes from here.
std::optional<Extent> GetExtent();
void ErasePreferences();
void ErasePreferencesOf(const std::string& player);
/// Before the managers stand: they would still know the player.
void EraseDevice();
/// If `EraseDevice` has left the player in the login file, with others: what is to go from there. Answered once.
std::optional<Extent> TakeLoginLeft();
}  // namespace Erasure

}  // namespace voyage
