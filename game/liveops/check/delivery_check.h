#pragma once

#include <string>
#include <vector>

namespace voyage {

class ContentFolder;

/// What can't work among the remote values, the seasons and the messages, each with its file and line. That a file
/// can't be read at all is told by the service itself. The game's services must be there.
std::vector<std::string> CheckDeliveries(const ContentFolder& content);

}  // namespace voyage
