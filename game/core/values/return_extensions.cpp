/*
 * Converts JSON values of uncertain type by asking for the type first and only then for the value.
 * Each converter has its own choice of types that count, so one may accept a value for which
 * another gives its fallback. ToWhole does the range checks for int and the unsigned types, and
 * the Result specialisations pick a converter by the type wanted.
 */
#include "game/core/values/return_extensions.h"

#include <limits>
#include <utility>

#include "engine/data/json.h"
#include "game/core/values/string_extension.h"

namespace voyage {
namespace {

// Callers have to test for it with std::isnan, since NaN doesn't even equal itself.
constexpr float NO_NUMBER = std::numeric_limits<float>::quiet_NaN();

bool IsFraction(const Json& value) {
    return value.GetType() == Json::Type::FLOAT || value.GetType() == Json::Type::DOUBLE;
}

/// Whole numbers beyond the limits of T are unreadable in a text, but cut off in a fraction.
template <class T>
T ToWhole(const Json& value) {
    using Limits = std::numeric_limits<T>;
    if (value.IsText()) {
        // For a 32-bit int, the text "3000000000" is read as a long, doesn't fit, and gives 0.
        const auto number = value.AsLong();
        return std::in_range<T>(number) ? static_cast<T>(number) : T{0};
    }
    const double number = value.AsDouble();
    // Negated so that NaN, for which the comparison is false, comes in here too. NaN gives 0 and
    // the others the lower limit, which is 0 for unsigned types, so -3.5 becomes 0 there.
    if (!(number > static_cast<double>(Limits::min())))
        return number != number ? T{0} : Limits::min();
    // Tested before the cast, because casting a double beyond the range of T is undefined. For a
    // 32-bit int, 3e9 gives 2147483647 and 2.9 gives 2.
    return number >= static_cast<double>(Limits::max()) ? Limits::max() : static_cast<T>(number);
}

}  // namespace

std::int32_t ReturnExtensions::ResultToInt(const Json& ao_Object) {
    switch (ao_Object.GetType()) {
        case Json::Type::TEXT:
        case Json::Type::FLOAT:
        case Json::Type::DOUBLE:
            return ToWhole<std::int32_t>(ao_Object);
        // Nothing is held at the limits here, unlike in ToWhole: 4294967301 is 2^32 + 5 and comes
        // out as 5.
        case Json::Type::INT:
        case Json::Type::LONG:
            return static_cast<std::int32_t>(ao_Object.AsLong());  // the low 32 bits
        default:
            return std::numeric_limits<std::int32_t>::min();
    }
}

float ReturnExtensions::ResultToFloat(const Json& ao_Object) {
    const bool counts = ao_Object.IsText() || IsFraction(ao_Object) || ao_Object.GetType() == Json::Type::LONG;
    return counts ? ao_Object.AsFloat() : NO_NUMBER;
}

double ReturnExtensions::ResultToDouble(const Json& ao_Object) {
    return ao_Object.IsText() || IsFraction(ao_Object) ? ao_Object.AsDouble() : NO_NUMBER;
}

// A whole number typed INT gives 0; only LONG counts, as in ResultToFloat.
std::int64_t ReturnExtensions::ResultToLong(const Json& ao_Object) {
    const bool counts = ao_Object.IsText() || IsFraction(ao_Object) || ao_Object.GetType() == Json::Type::LONG;
    return counts ? ao_Object.AsLong() : 0;
}

std::uint32_t ReturnExtensions::ResultToUint(const Json& ao_Object) {
    return ao_Object.IsText() || IsFraction(ao_Object) ? ToWhole<std::uint32_t>(ao_Object) : 0;
}

std::uint64_t ReturnExtensions::ResultToULong(const Json& ao_Object) {
    return ao_Object.IsText() || IsFraction(ao_Object) ? ToWhole<std::uint64_t>(ao_Object) : 0;
}

bool ReturnExtensions::ResultToBool(const Json& ao_Object) {
    // Numbers typed INT or LONG don't count, so they are false whatever their value.
    const bool counts = ao_Object.IsText() || IsFraction(ao_Object) || ao_Object.GetType() == Json::Type::BOOL;
    return counts && ao_Object.AsBool();
}

std::optional<std::string> ReturnExtensions::ResultToString(const Json& ao_Object) {
    if (ao_Object.IsText() || IsFraction(ao_Object))
        return ao_Object.AsText();
    return {};
}

std::optional<std::vector<std::string>> ReturnExtensions::ResultToStringArray(const Json& ao_Object) {
    // A text without a comma gives a list of one, and an empty text a list with one empty piece.
    if (ao_Object.IsText())
        return StringExtension::Split(ao_Object.AsText(), ',');
    if (!ao_Object.IsList())
        return {};
    std::vector<std::string> texts;
    for (const Json& item : ao_Object.Items())
        texts.push_back(item.AsText());
    return texts;
}

// Result has no general body, so a T without a specialisation here compiles but doesn't link.
template <>
std::string ReturnExtensions::Result(const Json& ao_Object) {
    // Nothing and an empty text look the same here; call ResultToString to tell them apart.
    return ResultToString(ao_Object).value_or("");
}
template <>
std::int32_t ReturnExtensions::Result(const Json& ao_Object) {
    return ResultToInt(ao_Object);
}
template <>
float ReturnExtensions::Result(const Json& ao_Object) {
    return ResultToFloat(ao_Object);
}
template <>
bool ReturnExtensions::Result(const Json& ao_Object) {
    return ResultToBool(ao_Object);
}
template <>
double ReturnExtensions::Result(const Json& ao_Object) {
    return ResultToDouble(ao_Object);
}
template <>
std::int64_t ReturnExtensions::Result(const Json& ao_Object) {
    return ResultToLong(ao_Object);
}

}  // namespace voyage
