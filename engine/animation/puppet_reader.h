#pragma once

#include <string_view>

#include "engine/animation/puppet_plan.h"

namespace voyage {

/// Reads a puppet.json, and what this puppet does for each action from the actions.json of all puppets. Throws
/// std::runtime_error when something is wrong there.
class PuppetReader {
public:
    static PuppetPlan Read(std::string_view name, std::string_view puppetJson, std::string_view actionsJson);
};

}  // namespace voyage
