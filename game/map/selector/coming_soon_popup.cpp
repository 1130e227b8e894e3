/*
 * Shows the end of the journey with the landmarks and stars won so far, and remembers that the
 * player has read it. LoadOnce compares the number of open cities with the one stored by
 * OnClickResume, while LoadPopup opens the popup regardless. The board pause begins when the intro
 * ends and is ended by the resume click, which the back button shares.
 */
#include "game/map/selector/coming_soon_popup.h"

#include "engine/scene/scene_object.h"
#include "engine/ui/text.h"
#include "game/core/values/utility.h"
#include "game/core/windows/board_pause.h"
#include "game/core/windows/window_manager.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"

namespace voyage {
namespace {

/// The city behind which he has read it. It is told again when more cities have been opened and finished.
constexpr const char* TOLD_BEHIND_CITY = "JourneyEndedBehindCity";

// Joins the label and both amounts, as in "Stars 12/40".
std::string Won(LocID what, int number, int ofAll) {
    return TextOf(what) + " " + Utility::GetAmountAsString(number) + "/" + Utility::GetAmountAsString(ofAll);
}

}  // namespace

void ComingSoonPopup::Describe(Members& members) {
    Window::Describe(members);
    members.Field("m_TitleLabel", m_TitleLabel);
    members.Field("m_MessageLabel", m_MessageLabel);
    members.Field("m_MessageBottomLabel", m_MessageBottomLabel);
    members.Field("m_Landmarks", m_Landmarks);
    members.Field("m_Stars", m_Stars);
    members.Field("m_ResumeBtnLabel", m_ResumeBtnLabel);
    members.Method("OnClickResume", &ComingSoonPopup::OnClickResume);
}

// True means that the popup was requested; false, that there is no window manager left to show it.
bool ComingSoonPopup::LoadPopup() {
    if (WindowManager::IsDestroyed())
        return false;
    WindowManager::Instance()->AddWindow(WindowID::ComingSoonPopup);
    return true;
}

void ComingSoonPopup::LoadOnce() {
    const auto levels = LevelManager::Instance();
    // If 8 open cities were stored, 8 < 8 keeps the popup away; once 9 are open and the game is
    // complete again, 8 < 9 brings it back.
    if (levels->IsGameComplete() &&
        SavedGame().m_UserAttributesData.GetValue(TOLD_BEHIND_CITY) < levels->m_LevelData.CountOpenWorlds())
        LoadPopup();
}

void ComingSoonPopup::Started() {
    const LevelData& levels = LevelManager::Instance()->m_LevelData;
    m_Landmarks->Object().SetActive(LevelManager::HasLandmarks());
    m_Landmarks->SetText(Won(LocID::id_HUD_LandmarkLevelDescription, levels.GetCurrentAmountOfAirportLevel(),
                             levels.GetTotalAmountOfAirportLevel()));
    m_Stars->SetText(Won(LocID::id_FriendsStats_Star, levels.GetTotalStarAmount(-1), LevelData::GetMaxStarAmount()));
    m_TitleLabel->SetText(TextOf(LocID::id_ContentCompleted_Title));
    m_MessageLabel->SetText(TextOf(LocID::id_ContentCompleted_Text));
    m_MessageBottomLabel->SetText(TextOf(LocID::id_ContentCompleted_TextBottom));
    m_ResumeBtnLabel->SetText(TextOf(LocID::id_Tutorial_NoLives_Accept));
}

void ComingSoonPopup::StateIntro_Exit() {
    // A popup that is already closing must not begin a pause, because OnClickResume then returns
    // early and could not end it.
    if (!IsClosing())
        BoardPause::Begin();
}

void ComingSoonPopup::OnClickResume() {
    // A second tap during closing would otherwise end the pause twice.
    if (IsClosing())
        return;
    // Stored on the click rather than on opening, so a popup that was never answered can come
    // again. It is set before the save is requested.
    SavedGame().m_UserAttributesData.SetValue(TOLD_BEHIND_CITY,
                                              LevelManager::Instance()->m_LevelData.CountOpenWorlds());
    GameDataManager::Instance()->PromiseSaveGame();
    Close();
    BoardPause::End();
}

bool ComingSoonPopup::OnBackButton() {
    // Takes the same way as the button, so the city count is stored and the pause ended here too.
    OnClickResume();
    return true;
}

}  // namespace voyage
