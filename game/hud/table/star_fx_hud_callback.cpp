/*
 * Lets an animation clip call RefreshStar by name; the flag set on this component then goes
 * through the HUD window to its progression view.
 */
#include "game/hud/table/star_fx_hud_callback.h"

#include "game/hud/table/in_game_hud_progression_view.h"
#include "game/hud/table/in_game_hud_window.h"

namespace voyage {

void StarFxHUDCallback::Describe(Members& members) {
    members.Field("m_HudWindow", m_HudWindow);
    members.Field("m_StarFlag", m_StarFlag);
    members.ClipMethod("RefreshStar", &StarFxHUDCallback::RefreshStar);
}

void StarFxHUDCallback::RefreshStar() {
    m_HudWindow->GetProgressionView()->SetUnlockedStar(m_StarFlag);
}

}  // namespace voyage
