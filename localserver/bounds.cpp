/*
 * Measures a parsed JSON value against a limit of size and depth. Holds gives Fits the whole room,
 * from which the value and all that is nested in it take their share, and Check turns a failure
 * into a refusal with status 413.
 */
#include "localserver/bounds.h"

#include <string>

#include "localserver/message.h"

namespace voyage {
namespace {

constexpr std::size_t BYTES_A_VALUE = 16;

/// Takes from the room what the value needs. False as soon as there is none left.
bool Fits(const Json& value, std::size_t& room, int depth) {
    const auto take = [&](std::size_t bytes) {
        // Comparing first keeps the unsigned room from wrapping around below zero.
        const bool fits = bytes <= room;
        room -= fits ? bytes : 0;
        return fits;
    };
    if (!take(BYTES_A_VALUE + (value.IsText() ? value.AsText().size() : 0)))
        return false;
    if (!value.IsList() && !value.IsObject())
        return true;
    // At depth 0 even an empty list is refused.
    if (depth == 0)
        return false;
    for (const Json& item : value.Items())
        if (!Fits(item, room, depth - 1))
            return false;
    for (const auto& [name, member] : value.Members())
        if (!take(name.size()) || !Fits(member, room, depth - 1))
            return false;
    return true;
}

}  // namespace

bool Bound::Holds(const Json& value) const {
    std::size_t room = m_MostBytes;
    return Fits(value, room, m_MostDepth);
}

void Bound::Check(const Json& value) const {
    if (!Holds(value))
        throw Refusal(413, std::string(m_What) + " is too large");
}

}  // namespace voyage
