/*
 * Keeps a reference to each kind of map controller, set when a map is created and cleared when it
 * is destroyed, so that other code can reach the map without holding on to it.
 */
#include "game/map/city/level_selector.h"

#include <stdexcept>

#include "engine/base/per_run.h"
#include "engine/scene/scene_object.h"
#include "game/map/city/level_selector_city.h"
#include "game/map/landmark/level_selector_airport.h"
#include "game/player/level_manager.h"

namespace voyage {
namespace {

PerRun<Ref<LevelSelectorCity>> m_CityLevelSelector;
PerRun<Ref<LevelSelectorAirport>> m_AirportLevelSelector;

}  // namespace

// Asks one object for both kinds; the kind that it lacks becomes null, which is how CityExist and
// AirportExist tell the maps apart.
void LevelSelector::Enable(SceneObject& i_Object) {
    m_CityLevelSelector = i_Object.Get<LevelSelectorCity>();
    m_AirportLevelSelector = i_Object.Get<LevelSelectorAirport>();
}

void LevelSelector::Disable() {
    *m_CityLevelSelector = nullptr;
    *m_AirportLevelSelector = nullptr;
}

LevelSelectorCity* LevelSelector::City() {
    return m_CityLevelSelector->Get();
}
LevelSelectorAirport* LevelSelector::Airport() {
    return m_AirportLevelSelector->Get();
}

WorldInfos& LevelSelector::World() {
    WorldInfos* world = LevelManager::Instance()->GetSelectedWorld();
    if (!world)
        throw std::runtime_error("no world is selected");
    return *world;
}

// Goes by the selected mode and not by what is loaded: in airport mode on a city's map the answer
// is null.
LevelSelectorBase* LevelSelector::Manager() {
    if (LevelManager::Instance()->IsAirportMode())
        return Airport();
    return City();
}

}  // namespace voyage
