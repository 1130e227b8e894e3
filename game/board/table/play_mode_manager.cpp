/*
 * Listens for touches while its object is active, drops those that the game should not react to
 * now, and sends the rest to whatever lies under the finger on the card layer.
 */
#include "game/board/table/play_mode_manager.h"

#include "engine/draw/world/camera.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/event_system.h"
#include "engine/world/picker.h"
#include "game/board/characters/characters_manager.h"
#include "game/board/scoring/time_manager.h"
#include "game/board/table/game_board_manager.h"
#include "game/board/table/touch_manager.h"
#include "game/hud/tutorials/tutorial_manager.h"

namespace voyage {
namespace {

SceneObject* GetCollider2DAtPos(std::string_view i_Layer, Vector2 i_Pos) {
    return Picker::At(i_Layer, Vector2(Camera::Main()->ViewToWorld({i_Pos, 0})));
}

}  // namespace

void PlayModeManager::Enabled() {
    if (const auto touches = TouchManager::Instance())
        touches->m_TouchBegin.Add({this, &PlayModeManager::TouchBegin});
}

// Must remove the same handler that Enabled added. The manager may already be gone when the scene
// closes, hence the check first.
void PlayModeManager::Disabled() {
    if (TouchManager::Exists())
        TouchManager::Instance()->m_TouchBegin.Remove({this, &PlayModeManager::TouchBegin});
}

void PlayModeManager::TouchBegin(Vector2 i_TouchPos, bool i_Force) {
    const auto board = GameBoardManager::Instance();
    if (!i_Force) {
        // A tap on the user interface must not also play the card beneath it.
        if (TimeManager::Instance()->IsPaused() || TutorialManager::Instance()->m_IsInTuto ||
            EventSystem::Get().IsPointerOver())
            return;
        // The characters react to a tap anywhere on the table, even if no card is hit; forced taps
        // leave them alone.
        if (board->IsPlaying())
            CharactersManager::Instance()->TriggerClick();
    }
    if (SceneObject* touched = GetCollider2DAtPos("Card", i_TouchPos)) {
        // Counted before the touched object decides what to do with the tap.
        ++board->CardMove;
        touched->Send("OnClickCard", false);
    }
}

}  // namespace voyage
