/*
 * Brings a play script into a level and tells it where to tap. The finders pick a place on the
 * table and turn the position of the component there into view coordinates. They give nothing
 * while the table isn't ready or no component is there, so a caller can ask again a frame later.
 */
#include "app/play_cards.h"

#include "engine/draw/world/camera.h"
#include "engine/scene/scene_object.h"
#include "game/board/table/table_view.h"
#include "game/core/application/application_manager.h"
#include "game/core/application/transition_manager.h"
#include "game/core/application/transition_window.h"
#include "game/core/windows/window_manager.h"
#include "game/player/level_manager.h"

namespace voyage {
namespace {

std::optional<Vector2> PlaceOnScreen(const Ref<Component>& component) {
    if (!component)
        return std::nullopt;
    return Camera::Main()->WorldToView(component->Object().WorldPosition());
}

}  // namespace

void PlayCards::StartLevel(int world, int level) {
    const auto levels = LevelManager::Instance();
    // Switched off explicitly, because a script may come from a game in airport mode, and its
    // numbers mean the ordinary levels.
    levels->SetIsAirportMode(false);
    levels->SetSelectedWorld(world);
    levels->SetSelectedLevel(level);
    ApplicationManager::Instance()->m_CurrentGameMode = ApplicationManager::GAME_MODE::Play;
    WindowManager::Instance()->RemoveAllWindows();
    TransitionWindow::Request().m_ForceGameplay = true;
    TransitionManager::Instance()->ShowTransition(SceneID::Gameplay, WindowID::None, {});
}

std::optional<Vector2> PlayCards::FindNextMove() {
    if (!TableView::IsReady())
        return std::nullopt;
    const TableView table;
    return PlaceOnScreen(table.PlaceOf(ChooseNextCard(table)));
}

std::optional<Vector2> PlayCards::FindNextDraw() {
    return TableView::IsReady() ? PlaceOnScreen(TableView().PlaceOf(DRAW)) : std::nullopt;
}

}  // namespace voyage
