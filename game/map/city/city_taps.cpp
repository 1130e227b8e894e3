/*
 * Turns a press and a release on the city map into a click on a level's mark, the player's avatar
 * or a friend's. The press stores its target in m_LevelNodeClicked, and the release compares that
 * with what lies under the pointer by then.
 */
#include "engine/draw/world/camera.h"
#include "engine/input/input.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/event_system.h"
#include "game/core/windows/window_manager.h"
#include "game/map/city/level_node.h"
#include "game/map/city/level_selector_city.h"
#include "game/map/city/player_avatar.h"
#include "game/player/game_data_manager.h"
#include "game/social/friends/friend_avatars.h"

namespace voyage {
namespace {

constexpr int MOST_WINDOWS = 2;  // with more of them open the map belongs to a popup

}  // namespace

void LevelSelectorCity::TakeTaps() {
    const auto windows = WindowManager::Instance();
    // After a level, taps wait until CheckInitMoveCameraOnMap has set m_MapCheckMove; before that
    // the level played and the one noted as next have not been compared.
    const bool isResultToCome = NotesForMap().ShowNextLevel() != MapNotes::NONE && !m_MapCheckMove;
    if (!EventSystem::Get().IsEnabled() || isResultToCome || m_Next || !m_LevelSelectorCam->CanScroll() ||
        m_LevelSelectorCam->m_Locked || windows->GetWindowCount() > MOST_WINDOWS ||
        windows->GetWindow(WindowID::LevelPreviewPopup))
        return;
    if (Input::Get().WasPressed() && !EventSystem::Get().IsPointerOver())
        m_LevelNodeClicked = FindTapped();
    if (!Input::Get().WasReleased() || !m_LevelNodeClicked)
        return;
    SceneObject* tapped = FindTapped();
    // A finger that slid off to empty ground or to an object of another name clicks nothing.
    if (!tapped || tapped->Name() != m_LevelNodeClicked->Name())
        return;
    if (auto* node = tapped->Get<LevelNode>())
        node->OnClick();
    else if (auto* avatar = tapped->Get<PlayerAvatar>())
        avatar->OnClick();
    else if (auto* other = tapped->Get<FBFriendAvatar>())
        other->OnClick();
}

SceneObject* LevelSelectorCity::FindTapped() const {
    return Camera::Main()->Pick("MapLevel", Input::Get().Pointer());
}

}  // namespace voyage
