/*
 * Shows the stars earned in a world against its maximum, as text and as the width of a bar, once
 * Init has named the world.
 */
#include "game/map/landmark/stars_panel.h"

#include <algorithm>

#include "engine/scene/scene_object.h"
#include "engine/ui/text.h"
#include "game/player/world_infos.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"

namespace voyage {
namespace {

constexpr float m_LoadingBarMinSize = 75;

}  // namespace

void StarsPanel::Describe(Members& members) {
    members.Field("m_StarsEarned", m_StarsEarned);
    members.Field("m_Bar", m_Bar);
    members.Field("m_Fill", m_Fill);
}

void StarsPanel::Created() {
    // The width set in the scene is the full bar, measured here before Started needs it.
    m_LoadingBarMaxSize = m_Bar->LocalRect().width;
}

void StarsPanel::Started() {
    if (!m_WorldInfos)
        return;
    const int earned = m_WorldInfos->GetCurrentStarAmount(true), all = m_WorldInfos->GetMaxStarAmount(true);
    m_StarsEarned->SetText(TextOf(LocID::id_StarsPanel_StarsTotal, {std::to_string(earned), std::to_string(all)}));
    // A world without stars divides by 1 and shows an empty bar.
    UpdateFill(static_cast<float>(earned) / static_cast<float>(std::max(all, 1)));
}

void StarsPanel::UpdateFill(float i_Part) {
    LayoutRect layout = m_Fill->Layout();
    // With a full width of 275, half the stars give 75 + 200 * 0.5 = 175.
    layout.m_Size.x =
        m_LoadingBarMinSize + (m_LoadingBarMaxSize - m_LoadingBarMinSize) * std::clamp(i_Part, 0.0f, 1.0f);
    m_Fill->SetLayout(layout);
}

}  // namespace voyage
