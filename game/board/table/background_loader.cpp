/*
 * Chooses the day or night sprite for a background from the selected level, and switches two lists
 * of scene objects to match. It runs when the component is enabled, and is also registered by name
 * in Describe.
 */
#include "game/board/table/background_loader.h"

#include "engine/draw/world/sprite_renderer.h"
#include "engine/scene/scene_object.h"
#include "game/player/level_manager.h"

namespace voyage {

void BackgroundLoader::Describe(Members& members) {
    members.Field("m_DayAsset", m_DayAsset);
    members.Field("m_NightAsset", m_NightAsset);
    members.Optional("m_DayAssets", m_DayAssets);
    members.Optional("m_NightAssets", m_NightAssets);
    members.Method("RefreshBackgrounds", &BackgroundLoader::RefreshBackgrounds);
}

void BackgroundLoader::RefreshBackgrounds() {
    const LevelInfos* level = LevelManager::Instance()->GetSelectedLevel();
    // With no level selected this is false, so the day look is the fallback.
    const bool isNight = level && level->IsNightLevel();
    Object().Get<SpriteRenderer>()->SetSprite(isNight ? m_NightAsset : m_DayAsset);
    for (const auto& object : m_DayAssets)
        object->SetActive(!isNight);
    for (const auto& object : m_NightAssets)
        object->SetActive(isNight);
}

}  // namespace voyage
