#pragma once

#include <cstdint>

namespace voyage {

/// Counts changes of anything that is drawn. The loop draws a frame only when the count has moved.
namespace Changes {
void Mark();
std::uint64_t Count();

/// Sets a drawn value, and marks a change only when there is one.
template <class T>
bool Set(T& member, const T& value) {
    if (member == value)
        return false;
    member = value;
    Mark();
    return true;
}
}  // namespace Changes

}  // namespace voyage
