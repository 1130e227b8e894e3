#pragma once

#include <optional>
#include <string>
#include <string_view>

namespace voyage {

/// A font that is installed on this computer.
struct FontFile {
    std::string m_Path;
    int m_Index = 0;  ///< a file may hold several
    double m_Weight = 0;
    bool m_IsThickened = false;  ///< it is lighter than asked for, and drawn bolder

    /// By its own name, "Cabin-SemiBold".
    static std::optional<FontFile> Find(std::string_view name);
    /// The system's choice for a letter, in a plain face of that weight.
    static std::optional<FontFile> FindWith(char32_t letter, double weight);
};

}  // namespace voyage
