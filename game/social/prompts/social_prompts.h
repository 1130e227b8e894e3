#pragma once

#include "game/social/login_manager.h"

namespace voyage {

enum class LocID;
class Text;

/// What the buttons that connect or share have in common, wherever they stand.
namespace SocialPrompts {

int FirstConnectReward();
/// Writes what the first connection brings on the tag, and hides the tag once that has been had.
void ShowFirstConnectReward(SceneObject& tag, Text& amount);
/// Asks whether the player wants to go on in what may be another game, and tells him if that ends a level.
void AskToChangeGame(LocID question, const Callback<>& change, const Callback<>& stay = {});
/// The way to connect from within a game. Warns that the account may hold another one, and connects if the player still
/// wants to. If he doesn't, it counts as a failure.
void AskToConnect(LoginManager::LoginEntryPoint entryPoint, const Callback<>& onSuccess = {},
                  const Callback<>& onFailure = {});
void ShareTheGame();

}  // namespace SocialPrompts

}  // namespace voyage
