#pragma once

#include <memory>
#include <string>
#include <vector>

#include "game/board/rules/obstacles/obstacle_kind.h"

namespace voyage {

class ComponentTypes;
class Obstacle;

/// What the game has for each kind of obstacle.
namespace ObstacleKinds {
/// Null for a kind without a class.
std::unique_ptr<Obstacle> Create(ObstacleKind kind);
/// The templates that a level needs in its pools when the kind lies there.
std::vector<std::string> EffectsOf(ObstacleKind kind);
/// The classes of which those are made.
void RegisterComponents(ComponentTypes& types);
}  // namespace ObstacleKinds

}  // namespace voyage
