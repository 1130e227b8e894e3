/*
 * Passes a tap to its owner as the number given in Setup, and restyles the label and background
 * when told whether it is selected. A tap changes nothing in the tab itself, so the owner has to
 * call SetSelected on the old and the new tab.
 */
#include "game/core/widgets/tab.h"

#include "engine/scene/scene_object.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"

namespace voyage {
namespace {

constexpr float IMAGE_SELECTED_POS = -5.2f;
constexpr float IMAGE_UNSELECTED_POS = -11;
constexpr float TEXT_SELECTED_POS = -15;
constexpr float TEXT_UNSELECTED_POS = -23;

// Reads the whole layout and writes it back, so that only the height changes.
void SetHeight(SceneObject& object, float height) {
    LayoutRect layout = object.Layout();
    layout.m_Place.y = height;
    object.SetLayout(layout);
}

}  // namespace

void Tab::Describe(Members& members) {
    members.Field("m_TabLabel", m_TabLabel);
    members.Field("m_Notification", m_Notification);
    members.Field("m_TabOpenSprite", m_TabOpenSprite);
    members.Field("m_TabClosedSprite", m_TabClosedSprite);
    members.Field("m_Background", m_Background);
    members.Field("m_SelectedTextColor", m_SelectedTextColor);
    members.Field("m_UnselectedTextColor", m_UnselectedTextColor);
    // Registered by name, so that a layout can name it as what a button calls on a click.
    members.Method("OnClickTab", &Tab::OnClickTab);
}

// Has to come before the first tap, which needs the callback stored here.
void Tab::Setup(int i_Tab, LocID i_LabelLocId, const Callback<int>& i_ClickCallback) {
    m_Tab = i_Tab;
    m_ClickCallback = i_ClickCallback;
    m_TabLabel->SetText(TextOf(i_LabelLocId));
}

void Tab::SetSelected(bool i_IsSelected) {
    m_TabLabel->SetColor(i_IsSelected ? m_SelectedTextColor : m_UnselectedTextColor);
    m_Background->SetSprite(i_IsSelected ? m_TabOpenSprite : m_TabClosedSprite);
    SetHeight(m_Background->Object(), i_IsSelected ? IMAGE_SELECTED_POS : IMAGE_UNSELECTED_POS);
    SetHeight(m_TabLabel->Object(), i_IsSelected ? TEXT_SELECTED_POS : TEXT_UNSELECTED_POS);
}

void Tab::UpdateNotif(bool i_IsShown) {
    m_Notification->SetActive(i_IsShown);
}

}  // namespace voyage
