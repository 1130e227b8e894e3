#pragma once

#include <vector>

#include "engine/base/ref.h"
#include "engine/base/vector.h"
#include "game/hud/tutorials/tutorial_target.h"

namespace voyage {

class SceneObject;

/// Where the things are that tutorials speak of, how they light up, and what a tap on them does. Whatever belongs to a
/// window or scene that isn't there is not found and does nothing.
namespace TutorialTargets {
/// What hands point at. Some kinds only light up.
std::vector<Ref<SceneObject>> GetTargets(TutorialTarget type);
/// Cards are marked and touched by the popup; `Light` and `Tap` are for all other kinds.
bool IsTargetCard(TutorialTarget type);
void Light(TutorialTarget type, bool isOn);
/// The level is the one that the tutorial belongs to.
void Tap(TutorialTarget type, int level);

/// The middle of a thing of the interface or of the world.
Vector2 PlaceInView(const SceneObject& target);
}  // namespace TutorialTargets

}  // namespace voyage
