/*
 * Shows the selected world's name and star count, and steers two buttons that point towards the
 * selected level. Started fills in the texts and asks for the player's picture; from then on each
 * idle update asks the city where the node lies and shows or dismisses the buttons to match.
 * m_IsFadingOut links those updates to the fades: FadeOut raises it, and the two Disable methods
 * lower it.
 */
#include "game/map/city/voyage_window.h"

#include "engine/animation/animator.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "game/core/values/enum_utils.h"
#include "game/map/city/level_selector.h"
#include "game/player/level_manager.h"
#include "game/social/facebook_achievement_manager.h"
#include "game/social/facebook_manager.h"
#include "game/social/login_manager.h"

namespace voyage {
namespace {

constexpr float MOVE_TO_NODE_SPEED = 2;
constexpr const char* TRIGGER_OUT = "OUT";

}  // namespace

void VoyageWindow::Describe(Members& members) {
    Window::Describe(members);
    members.Field("m_CityName", m_CityName);
    members.Field("m_StarCount", m_StarCount);
    members.Field("m_BottomBtnAnimator", m_BottomBtnAnimator);
    members.Field("m_TopBtnAnimator", m_TopBtnAnimator);
    members.Field("m_BottomBtnImg", m_BottomBtnImg);
    members.Field("m_TopBtnImg", m_TopBtnImg);
    members.Method("OnClick_MoveToCurrentNode", &VoyageWindow::OnClick_MoveToCurrentNode);
    members.ClipMethod("DisableTopBtn", &VoyageWindow::DisableTopBtn);
    members.ClipMethod("DisableBottomBtn", &VoyageWindow::DisableBottomBtn);
}

void VoyageWindow::Started() {
    LevelSelectorWindow::Started();
    if (LoginManager::Instance()->IsLoggedInWithFacebook())
        FacebookAchievementManager::Instance()->UnlockAchievement(
            "ArrivedAtVoyage" + EnumUtils::GetName(LevelManager::Instance()->SelectedCity()));
    // Without a connected user, nothing here changes the picture on the buttons.
    if (FacebookUser* user = FacebookManager::Instance()->GetConnectedUser())
        FacebookManager::Instance()->DownloadPic(*user,
                                                 {this, [this](Sprite picture) { RefreshAvatarTexture(picture); }});
    RefreshCityInfos();
}

void VoyageWindow::RefreshCityInfos() {
    const auto levels = LevelManager::Instance();
    const WorldInfos* world = levels->GetSelectedWorld();
    // With no selected world the texts stay as they were.
    if (!world)
        return;
    // The same flag picks the name and both star counts, so the three belong to the same mode.
    const bool isAirport = levels->IsAirportMode();
    m_CityName->SetText(world->GetName(isAirport));
    m_StarCount->SetText(std::to_string(world->GetCurrentStarAmount(isAirport)) + "/" +
                         std::to_string(world->GetMaxStarAmount(isAirport)));
}

void VoyageWindow::RefreshAvatarTexture(const Sprite& i_Texture) {
    m_BottomBtnImg->SetSprite(i_Texture);
    m_TopBtnImg->SetSprite(i_Texture);
}

void VoyageWindow::StateIdle_Update() {
    LevelSelectorCity* city = LevelSelector::City();
    // With no city, or with -1 as the selected level, there is nowhere to point; screen makes both
    // buttons leave.
    EnableDirectionBtn(city && LevelManager::Instance()->SelectedLevel() != -1
                           ? city->GetNodeDirection()
                           : LevelSelectorCity::NodeDirection::screen);
}

// Runs on every idle update, so it must bear repetition. If both buttons are up and the direction
// is screen, the top one fades first and raises the flag; the bottom one gets its turn once
// DisableTopBtn has lowered it. A change to bottom dismisses the top button even while the flag is
// up.
void VoyageWindow::EnableDirectionBtn(LevelSelectorCity::NodeDirection i_Direction) {
    using enum LevelSelectorCity::NodeDirection;
    if (i_Direction == top)
        m_TopBtnAnimator->Object().SetActive(true);
    else if (i_Direction == bottom || !m_IsFadingOut)
        FadeOut(*m_TopBtnAnimator);
    if (i_Direction == bottom)
        m_BottomBtnAnimator->Object().SetActive(true);
    else if (!m_IsFadingOut)
        FadeOut(*m_BottomBtnAnimator);
}

void VoyageWindow::FadeOut(Animator& button) {
    // A hidden button must not raise the flag, since it has no fade to finish and the other button
    // would be kept waiting.
    if (!button.Object().IsActiveSelf())
        return;
    m_IsFadingOut = true;
    button.SetTrigger(TRIGGER_OUT);
}

// Registered as a clip method, like its twin below. Switching the object off is what makes FadeOut
// skip this button afterwards, and lowering the flag lets the other one fade.
void VoyageWindow::DisableTopBtn() {
    m_TopBtnAnimator->Object().SetActive(false);
    m_IsFadingOut = false;
}

void VoyageWindow::DisableBottomBtn() {
    m_BottomBtnAnimator->Object().SetActive(false);
    m_IsFadingOut = false;
}

void VoyageWindow::OnClick_MoveToCurrentNode() {
    if (LevelSelectorCity* city = LevelSelector::City())
        city->MoveToNodeIndex(LevelManager::Instance()->SelectedLevel(), 0, MOVE_TO_NODE_SPEED);
}

}  // namespace voyage
