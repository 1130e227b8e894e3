#pragma once

#include <optional>
#include <string>

#include "engine/ui/interface_objects.h"

namespace voyage {

/// Finds what a play script names: "PausePopup/GreenButton". "Card[3]" is the third visible match in hierarchy order,
/// "Row[2]/GreenButton" stands below such a one; without a number the topmost counts.
namespace OnScreen {
std::optional<VisibleObject> Find(const std::string& name);
/// Fails the script when it is not there.
VisibleObject Get(const std::string& name);
/// Whether the player could use it: it is there, and no window keeps its hands still.
bool IsReady(const std::string& name);
/// Where to tap it. Finds things of the world too.
Vector2 PlaceOf(const std::string& name);
Vector2 PlaceOf(const SceneObject& thingOfWorld);
/// The texts that are larger than their places, by name and words; empty when all fit.
std::string TextsWithoutRoom();
}  // namespace OnScreen

}  // namespace voyage
