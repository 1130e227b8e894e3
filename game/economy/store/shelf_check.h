#pragma once

#include <string>
#include <vector>

namespace voyage {

class ContentFolder;

/// The products that remote values and messages want to sell, and that the store's shelf lacks.
std::vector<std::string> CheckShelf(const ContentFolder& content);

}  // namespace voyage
