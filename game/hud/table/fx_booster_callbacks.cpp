/*
 * Passes two moments of a booster's effect on to the HUD window. Describe makes both methods known
 * by name.
 */
#include "game/hud/table/fx_booster_callbacks.h"

#include "game/board/table/game_mode_manager.h"
#include "game/hud/table/in_game_hud_window.h"

namespace voyage {
namespace {

// Null when there is no GameModeManager; both callers test for it, so the effect can also play
// where there is no HUD.
Ref<InGameHUDWindow> FindHud() {
    return GameModeManager::Exists() ? GameModeManager::Instance()->HudWindow : nullptr;
}

}  // namespace

void FXBoosterCallbacks::Describe(Members& members) {
    members.Method("ShowScoreFX", &FXBoosterCallbacks::ShowScoreFX);
    members.Method("ShowTimeFX", &FXBoosterCallbacks::ShowTimeFX);
}

void FXBoosterCallbacks::ShowScoreFX() {
    if (const auto hud = FindHud())
        hud->ShowBoosterScoreFX(true);
}

void FXBoosterCallbacks::ShowTimeFX() {
    if (const auto hud = FindHud())
        hud->ShowBoosterTimeFX(true);
}

}  // namespace voyage
