/*
 * Presents a newly earned deck or frame and applies the player's choice. The static loaders pass
 * an index and an end callback through `Open` to `Setup`, which stores both before `ShowItem`
 * draws the picture. The buttons then work from the same `m_Index`: using the item now puts it
 * into the player data, while leaving it for later only records it as last unlocked. Both ways
 * close the window, and sharing leaves it open.
 */
#include "game/economy/rewards/new_item_popups.h"

#include "engine/ui/image.h"
#include "game/audio/audio_manager.h"
#include "game/core/application/application_manager.h"
#include "game/core/windows/window_manager.h"
#include "game/economy/rewards/reward.h"
#include "game/map/city/level_selector.h"
#include "game/map/city/level_selector_city.h"
#include "game/player/game_data_manager.h"
#include "game/social/facebook_achievement_manager.h"
#include "game/social/facebook_manager.h"
#include "game/social/login_manager.h"

namespace voyage {
namespace {

// The lambda copies the index and the callback, so neither depends on the caller's references when
// the setup runs.
void Open(WindowID id, int index, const Callback<>& callback) {
    WindowManager::Instance()->AddWindow<NewItemPopup>(id, [=](auto& popup) { popup.Setup(index, callback); });
}

}  // namespace

void NewItemPopup::Describe(Members& members) {
    Window::Describe(members);
    // These are pointers to virtual methods, so a click reaches the override of the popup that is
    // open.
    members.Method("OnClickSetNow", &NewItemPopup::OnClickSetNow);
    members.Method("OnClickShare", &NewItemPopup::OnClickShare);
}

void NewItemPopup::Setup(int i_Index, const Callback<>& i_Callback) {
    AudioManager::Instance()->Play(AudioID_Global::ui_quest_points_and_complete);
    m_Index = i_Index;
    m_EndCallback = i_Callback;
    // Must come last, because the overrides of `ShowItem` read `m_Index`.
    ShowItem();
}

void NewDeckEarnedPopup::Describe(Members& members) {
    NewItemPopup::Describe(members);
    members.Field("m_CardsBack", m_CardsBack);
}

void NewDeckEarnedPopup::LoadPopup(int i_DeckIndex, const Callback<>& i_Callback) {
    Open(WindowID::NewDeckEarnedPopup, i_DeckIndex, i_Callback);
}

void NewDeckEarnedPopup::ShowItem() {
    for (const auto& card : m_CardsBack)
        card->SetSprite(Reward::GetRewardIco(Reward::REWARD_TYPE::deck, m_Index, true));
    // Showing the deck is enough to unlock the achievement, whichever button is pressed
    // afterwards.
    if (LoginManager::Instance()->IsLoggedInWithFacebook())
        FacebookAchievementManager::Instance()->UnlockAchievement(FacebookAchievementManager::Feeds::EarnedCardBack);
}

void NewDeckEarnedPopup::OnClickSetNow() {
    PlayerData& player = Player();
    player.m_LastUnlockedDeckIndex = -1;
    // `std::exchange` returns the deck used before. With deck 3 in use and 7 earned it gives 3, so
    // the count of deck notifications drops by one; if 7 was in use already, the count stays.
    if (std::exchange(player.m_DeckIndex, m_Index) != m_Index)
        SavedGame().SetNbNotifDeck(SavedGame().NbNotifDeck() - 1);
    Close();
}

// Closing the window ends here too, through `OnClickClose`. The deck in use and the notification
// count stay as they are.
void NewDeckEarnedPopup::OnClickMaybeLater() {
    Player().m_LastUnlockedDeckIndex = m_Index;
    Close();
}

void NewDeckEarnedPopup::OnClickShare() {
    ApplicationManager::Instance()->Share(ApplicationManager::ShareEntryPoint::NewDeck);
}

void NewFrameEarnedPopup::Describe(Members& members) {
    NewItemPopup::Describe(members);
    members.Field("m_Frame", m_Frame);
    members.Field("m_PlayerIcon", m_PlayerIcon);
}

void NewFrameEarnedPopup::LoadPopup(int i_FrameIndex, const Callback<>& i_Callback) {
    Open(WindowID::NewFrameEarnedPopup, i_FrameIndex, i_Callback);
}

void NewFrameEarnedPopup::ShowItem() {
    m_Frame->SetSprite(Reward::GetRewardIco(Reward::REWARD_TYPE::frame, m_Index, true));
    if (!LoginManager::Instance()->IsLoggedInWithFacebook())
        return;
    // Without a user the icon keeps its present sprite, but the achievement below is still
    // unlocked.
    if (FacebookUser* me = FacebookManager::Instance()->GetMyUser())
        FacebookManager::Instance()->DownloadPic(*me, {this, &NewFrameEarnedPopup::ProfilePictureLoaded});
    FacebookAchievementManager::Instance()->UnlockAchievement(FacebookAchievementManager::Feeds::EarnedProfile);
}

void NewFrameEarnedPopup::ProfilePictureLoaded(Sprite i_Picture) {
    m_PlayerIcon->SetSprite(i_Picture);
}

void NewFrameEarnedPopup::OnClickSetNow() {
    PlayerData& player = Player();
    player.m_LastUnlockedFrameIndex = -1;
    if (std::exchange(player.m_FrameIndex, m_Index) != m_Index)
        SavedGame().SetNbNotifFrame(SavedGame().NbNotifFrame() - 1);
    // Comes after the new index is stored, and is skipped when there is no city to refresh.
    if (LevelSelectorCity* city = LevelSelector::City())
        city->RefreshFrameTexture();
    Close();
}

void NewFrameEarnedPopup::OnClickMaybeLater() {
    Player().m_LastUnlockedFrameIndex = m_Index;
    Close();
}

void NewFrameEarnedPopup::OnClickShare() {
    ApplicationManager::Instance()->Share(ApplicationManager::ShareEntryPoint::NewFrame);
}

}  // namespace voyage
