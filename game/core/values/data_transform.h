#pragma once

#include <string>
#include <string_view>

namespace voyage {

/// Hides what the game keeps on disk, with the key of this build. Nothing stays nothing.
namespace DataTransform {
std::string Encrypt(std::string_view bytes);
/// Throws when the bytes are damaged or were encrypted with another key.
std::string Decrypt(std::string_view bytes);
std::string DecryptWith(std::string_view secret, std::string_view bytes);
}  // namespace DataTransform

}  // namespace voyage
