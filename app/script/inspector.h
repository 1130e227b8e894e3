#pragma once

#include <stdexcept>
#include <string>

namespace voyage {

struct InspectError : std::runtime_error {
    using std::runtime_error::runtime_error;
};

/// The text form of a described member, found by its path: "LevelManager.m_SelectedLevel". The first word is a
/// component class, of which the first active one counts; dots reach into records and through references, [2] into
/// lists.
std::string ReadMember(const std::string& path);

}  // namespace voyage
