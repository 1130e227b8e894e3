#pragma once

#include <string>

#include "engine/base/callback.h"
#include "engine/data/json.h"

namespace voyage {

struct ServerResponse;

/// What the player is writing to support. It stays on this computer until the server has it, each player's by itself:
/// so it outlasts the sheet, a server that fails, and the game.
namespace SupportLetter {
/// With "id", "text" and, once it was sent, "isSent"; a none without one.
Json Kept();
/// An empty text leaves nothing to keep.
void Keep(const std::string& id, const std::string& text);
/// The server takes a letter once, however often it comes.
void Send(const std::string& id, const std::string& text, const Callback<Json>& onArrived,
          const Callback<ServerResponse>& onFailed);
/// If one was sent and hasn't arrived.
void SendAgain();
/// The whole conversation, as the server has it. Its answers count as read then.
void ReadAll(const Callback<Json>& onLetters, const Callback<ServerResponse>& onFailed);
}  // namespace SupportLetter

}  // namespace voyage
