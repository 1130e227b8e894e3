#pragma once

namespace voyage {

/// Finds the map of the loaded scene. There are no maps yet.
namespace LevelSelector {
/// Whether a city or landmark map is open.
inline bool Any() {
    return false;
}
/// Whether it is a city's.
inline bool CityExist() {
    return false;
}
}  // namespace LevelSelector

}  // namespace voyage
