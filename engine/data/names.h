#pragma once

#include <string>
#include <string_view>

namespace voyage {

/// People's names that come out alike look alike to those who read them: they differ in capitals and blanks only.
std::string NameAsRead(std::string_view name);

}  // namespace voyage
