#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

namespace voyage {

class Json;

/// Turns loosely typed values, as they arrive in messages and remote settings, into what the game wants. Nothing is
/// ever raised. An unreadable text is 0 or false; a value that is absent or of a kind that does not count gives the
/// smallest int, a float or double that is no number, else 0, false or nothing.
namespace ReturnExtensions {
std::int32_t ResultToInt(const Json& ao_Object);
/// Whole numbers count only with 64 bits.
float ResultToFloat(const Json& ao_Object);
/// Whole numbers do not count.
double ResultToDouble(const Json& ao_Object);
std::int64_t ResultToLong(const Json& ao_Object);
std::uint32_t ResultToUint(const Json& ao_Object);
std::uint64_t ResultToULong(const Json& ao_Object);
bool ResultToBool(const Json& ao_Object);
std::optional<std::string> ResultToString(const Json& ao_Object);
/// The items of a list, or the pieces of a text between commas.
std::optional<std::vector<std::string>> ResultToStringArray(const Json& ao_Object);

/// The one of the above that gives a T.
template <class T>
T Result(const Json& ao_Object);
}  // namespace ReturnExtensions

}  // namespace voyage
