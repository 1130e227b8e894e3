#pragma once

#include <string>

namespace voyage {

/// Whether `LeanplumManager::DoGameLocationAction` knows a place of that name.
bool IsGameLocation(const std::string& name);

}  // namespace voyage
