/*
 * Chooses between two sprites each time the component is enabled.
 */
#include "game/board/background_loader.h"

#include "engine/draw/world/sprite_renderer.h"
#include "engine/scene/scene_object.h"
#include "game/player/level_manager.h"

namespace voyage {

void BackgroundLoader::Describe(Members& members) {
    members.Field("m_DayAsset", m_DayAsset);
    members.Field("m_NightAsset", m_NightAsset);
}

void BackgroundLoader::Enabled() {
    const LevelInfos* level = LevelManager::Instance()->GetSelectedLevel();
    // Without a selected level the day picture is shown. The object must carry a SpriteRenderer,
    // as the result is used unchecked.
    Object().Get<SpriteRenderer>()->SetSprite(level && level->IsNightLevel() ? m_NightAsset : m_DayAsset);
}

}  // namespace voyage
