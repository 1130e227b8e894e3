#pragma once

#include <string_view>

#include "engine/animation/puppet_plan.h"

namespace voyage {

/// Reads a puppet.json, and from the actions.json of all puppets what this one does for each action. Throws an
/// exception that says what is wrong there.
PuppetPlan ReadPuppetPlan(std::string_view name, std::string_view puppetJson, std::string_view actionsJson);

}  // namespace voyage
