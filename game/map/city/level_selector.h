#pragma once

namespace voyage {

class LevelSelectorAirport;
class LevelSelectorBase;
class LevelSelectorCity;
class SceneObject;
class WorldInfos;

/// Finds the controller of the map in the loaded scene, which registers itself. Each answer is null when there is none.
namespace LevelSelector {
void Enable(SceneObject& i_Object);
void Disable();

LevelSelectorCity* City();
LevelSelectorAirport* Airport();
/// The one for the levels that are selected now: the city's or its landmark's.
LevelSelectorBase* Manager();
/// The one whose map is shown. Throws when none is selected.
WorldInfos& World();
inline bool CityExist() {
    return City() != nullptr;
}
inline bool AirportExist() {
    return Airport() != nullptr;
}
inline bool Any() {
    return Manager() != nullptr;
}
}  // namespace LevelSelector

}  // namespace voyage
