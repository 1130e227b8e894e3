/*
 * Runs one card of the world selector, which stands for a city or for what lies behind the last
 * one. InitPanel must come first, as the other methods read the world it stores; it hides what is
 * not ready, and pictures appear as their loads call back. A city just reached keeps its closed
 * look until its opening has been shown, yet can already be entered. Clicks end in a journey to
 * the map, the popup for finished players, or a refusal with a toast.
 */
#include "game/map/selector/voyage_panel.h"

#include "engine/animation/animator.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/image.h"
#include "engine/ui/layout_element.h"
#include "engine/ui/text.h"
#include "game/analytics/metrics_manager.h"
#include "game/audio/audio_manager.h"
#include "game/core/values/enum_utils.h"
#include "game/core/windows/window_manager.h"
#include "game/economy/gifts/gift_manager.h"
#include "game/journal/travel_bonus_manager.h"
#include "game/map/selector/coming_soon_popup.h"
#include "game/map/selector/world_selector_window.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/social/facebook_manager.h"
#include "game/social/friends/friend_avatars.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"

namespace voyage {
namespace {

// Cards are narrow and wide by turns; two neighbours together always have the same width.
constexpr float MIN_WIDTH = 400;
constexpr float PANEL_WIDTH = 1200;
constexpr float TOASTBUBBLE_DISABLE_DELAY = 3;
// An animation speed, high enough that a card being set up seems to stand in its final state from
// the start.
constexpr float AT_ONCE = 100;
constexpr std::size_t MAX_FRIENDS_AVATAR = 5;

}  // namespace

void VoyagePanel::Describe(Members& members) {
    members.Field("m_Visibility", m_Visibility);
    members.Field("m_VoyageGroup", m_VoyageGroup);
    members.Field("m_PanelImage", m_PanelImage);
    members.Field("m_ComingSoon", m_ComingSoon);
    members.Field("m_ComingSoonLabel", m_ComingSoonLabel);
    members.Field("m_CityName", m_CityName);
    members.Field("m_Slip", m_Slip);
    members.Field("m_StarCollectedText", m_StarCollectedText);
    members.Field("m_LandmarkButton", m_LandmarkButton);
    members.Field("m_CityImage", m_CityImage);
    members.Field("m_fxOverlayImage", m_fxOverlayImage);
    members.Field("m_UIPhotoMat", m_UIPhotoMat);
    members.Field("m_Items", m_Items);
    members.Field("m_OpaqueMat", m_OpaqueMat);
    members.Field("m_GiftBox", m_GiftBox);
    members.Field("m_FacebookView", m_FacebookView);
    members.Field("m_FriendAvatarRef", m_FriendAvatarRef);
    members.Field("m_LockAnimator", m_LockAnimator);
    members.Field("m_LockToastBubble", m_LockToastBubble);
    members.Field("m_LockToastBubbleLabel", m_LockToastBubbleLabel);
    members.Field("m_DashLineAnimator", m_DashLineAnimator);
    members.Method("OnClickPanel", &VoyagePanel::OnClickPanel);
    members.Method("GoToAirport", &VoyagePanel::GoToAirport);
    members.ClipMethod("UnlockAfterAnim", &VoyagePanel::UnlockAfterAnim);
}

// Keeps pointers to the world and the previous card, so both must outlive their use here. The
// previous card must have been set up already, because its width is read.
void VoyagePanel::InitPanel(const WorldInfos& i_WorldInfos, VoyagePanel* i_Prev) {
    m_WorldInfos = &i_WorldInfos;
    m_PrevPanel = i_Prev;
    // The first card gets 400, the second 1200 - 400 = 800, the third 1200 - 800 = 400, and so on.
    m_Width = i_Prev ? PANEL_WIDTH - i_Prev->m_Width : MIN_WIDTH;
    Object().Get<LayoutElement>()->SetLeastSize({m_Width, 0});

    m_ComingSoonLabel->Object().SetActive(!IsCity());
    m_CityName->Object().SetActive(IsCity());
    m_Slip->SetActive(IsCity());
    // The city picture and the items stay hidden until their sprites arrive, so no card shows an
    // empty or outdated image.
    m_CityImage->Object().SetActive(false);
    m_GiftBox->SetActive(false);
    m_LockToastBubble->SetActive(false);
    for (const auto& item : m_Items)
        item->Object().SetActive(false);
    if (IsCity())
        ShowCity();
    else
        ShowComingSoon();
    RefreshLock();
    // Without force, the line to a city still waiting for its opening starts as locked, and can be
    // played as unlocked later.
    TriggerDashAnim(AT_ONCE, false);
}

void VoyagePanel::ShowComingSoon() {
    m_PanelImage->SetSprite(m_ComingSoon);
    m_ComingSoonLabel->SetText(TextOf(LocID::id_WorldSelector_ComingSoon));
}

void VoyagePanel::ShowCity() {
    const auto gifts = GiftManager::Instance();
    const auto city = AssetBundleUtility::GetAssetBundleCity(m_WorldInfos->m_Index, false);
    m_GiftBox->SetActive(gifts->IsEnabled() && !gifts->GetGiftBoxForCity(city, false).empty());

    m_CityName->SetText(m_WorldInfos->GetName(false));
    m_LandmarkButton->SetActive(LevelManager::HasLandmarks());
    m_StarCollectedText->SetText(std::to_string(m_WorldInfos->GetCurrentStarAmount(false)) + "/" +
                                 std::to_string(m_WorldInfos->GetMaxStarAmount(false)));

    using enum CollectionItem::LOADED_SPRITE;
    const CollectionItem& collection = m_WorldInfos->m_CollectionItem;
    collection.Load(CityPicture, {this, &VoyagePanel::CityPictureLoaded});
    // The index travels with the request and tells CollectionItemLoaded which item the picture is
    // for. Each entry of m_Items needs its counterpart in m_ItemsInfo.
    for (int i = 0; i < static_cast<int>(m_Items.size()); ++i)
        collection.Load(ColelctionItemWorldSelector, {this, &VoyagePanel::CollectionItemLoaded}, i);
    CreateFBFriendsInfo();
    // The friends are drawn once now and again whenever their data is refreshed.
    FacebookManager::Instance()->m_FriendInfosRefreshed.Add({this, &VoyagePanel::CreateFBFriendsInfo});
}

void VoyagePanel::CreateFBFriendsInfo() {
    // Old avatars go first, since this also runs on each refresh and would otherwise add the same
    // friends again.
    for (FriendAvatarUI* avatar : m_FacebookView->GetAllBelow<FriendAvatarUI>(true))
        Destroy(avatar->Object());
    const FacebookUsers users = FriendsInWorld(m_WorldInfos->m_Index);
    // With 8 friends in this world 5 avatars are made, with 2 friends only 2.
    for (std::size_t i = 0; i < std::min(users.size(), MAX_FRIENDS_AVATAR); ++i)
        Instantiate(*m_FriendAvatarRef, m_FacebookView.Get()).Get<FriendAvatarUI>()->SetFBUser(users[i]);
}

void VoyagePanel::CityPictureLoaded(Sprite i_Picture, int) {
    m_CityImage->Object().SetActive(true);
    m_CityImage->SetSprite(i_Picture);
    m_fxOverlayImage->SetSprite(i_Picture);
}

void VoyagePanel::CollectionItemLoaded(Sprite i_Picture, int i_Index) {
    Image& item = *m_Items[i_Index];
    item.Object().SetActive(true);
    item.SetSprite(i_Picture);
    // Unlocked items are drawn without a special material; the others get m_OpaqueMat.
    item.SetMaterial(m_WorldInfos->m_CollectionItem.m_ItemsInfo[i_Index].m_IsUnlocked ? nullptr : m_OpaqueMat);
}

void VoyagePanel::SetRotation(float i_Angle) {
    m_VoyageGroup->SetTurn({0, 0, i_Angle});
}

void VoyagePanel::UpdateVisibility(bool i_Visible) {
    m_Visibility->SetActive(i_Visible);
}

bool VoyagePanel::IsCity() const {
    // A world without a name counts as no city; it gets the coming soon picture and never a lock.
    return !m_WorldInfos->m_Name.empty();
}

bool VoyagePanel::IsComingSoon() const {
    return m_WorldInfos->m_IsComingSoon;
}

/// The city that was just reached looks closed until the player has seen it open. The force leaves that out.
bool VoyagePanel::IsUnlocked(bool i_Force) const {
    // If the progression is at world 3 and its opening is still to be shown, the card of world 3
    // is locked without force and unlocked with it. Other cards give the same answer either way.
    const bool isToOpen = NotesForMap().ShowUnlockVoyage() &&
                          m_WorldInfos->m_Index == LevelManager::Instance()->m_LevelData.m_WorldProgression;
    return !IsComingSoon() && m_WorldInfos->IsWorldUnlocked() && (i_Force || !isToOpen);
}

void VoyagePanel::RefreshLock() {
    const bool isLocked = IsCity() && !IsUnlocked(false);
    m_LockAnimator->Object().SetActive(isLocked);
    m_CityImage->SetMaterial(isLocked ? m_UIPhotoMat : nullptr);
}

void VoyagePanel::TriggerDashAnim(float i_Speed, bool i_Force) {
    if (!m_PrevPanel)
        return;
    // The trigger depends on the index: an unlocked world 4 gets "Unlock_Top", a locked world 3
    // gets "Locked".
    const bool isAbove = m_WorldInfos->m_Index % 2 == 0;
    m_DashLineAnimator->SetSpeed(i_Speed);
    m_DashLineAnimator->SetTrigger(std::string(IsUnlocked(i_Force) ? "Unlock" : "Locked") + (isAbove ? "_Top" : ""));
}

// Only plays the lock's exit; the lock object and the picture's material are changed by
// RefreshLock.
void VoyagePanel::TriggerLockAnim() {
    m_LockAnimator->SetTrigger("OUT");
}

void VoyagePanel::UnlockAfterAnim() {
    int souvenirs = 0;
    std::string before;
    if (m_PrevPanel) {
        const WorldInfos& city = *m_PrevPanel->m_WorldInfos;
        for (const ItemInfo& item : city.m_CollectionItem.m_ItemsInfo) {
            // Counts the unlocked items from the front, up to m_NewSouvenir. With unlocked,
            // unlocked, locked, unlocked the count is 2 for a limit of 4, and 1 for a limit of 1.
            if (souvenirs == city.m_NewSouvenir || !item.m_IsUnlocked)
                break;
            ++souvenirs;
        }
        before = EnumUtils::GetName(AssetBundleUtility::GetAssetBundleCity(city.m_Index, false));
    }
    MetricsManager::Instance()->TrackUnlockVoyage(m_WorldInfos->GetName(false), souvenirs, before);
    TravelBonusManager::Instance()->ForceTimeLeft(0);
    // For the city just reached, the lock goes only if ShowUnlockVoyage() no longer holds by now.
    RefreshLock();
}

// Without an open selector there is no scroll lock to respect, and the click counts. A card that
// is coming soon and has no name does nothing until the game is complete.
void VoyagePanel::OnClickPanel() {
    const auto* selector = WindowManager::Instance()->GetWindow<WorldSelectorWindow>();
    if (selector && selector->IsScrollRectLock())
        return;
    // Forced, so that the city just reached can be entered even while its card still looks closed.
    if (IsUnlocked(true)) {
        EnterMap(false);
        m_LockAnimator->SetTrigger("OFF");
        AudioManager::Instance()->Play(AudioID_Global::ui_clic);
    } else if (IsComingSoon() && LevelManager::Instance()->IsGameComplete()) {
        ComingSoonPopup::LoadPopup();
    } else if (IsCity()) {
        Refuse(LocID::id_WorldSelector_LockedWorldToaster);
    }
}

void VoyagePanel::Refuse(LocID why) {
    AudioManager::Instance()->Play(AudioID_Global::ui_locked);
    if (auto* selector = WindowManager::Instance()->GetWindow<WorldSelectorWindow>())
        selector->BringToMiddle(m_WorldInfos->m_Index - 1);  // else the reason may lie outside the window
    // A bubble that is up keeps its text and its time. A second routine would be cut short when
    // the first one hides the bubble.
    if (m_LockToastBubble->IsActiveSelf())
        return;
    m_LockToastBubbleLabel->SetText(TextOf(why));
    StartRoutine(ShowLockToast());
}

Routine VoyagePanel::ShowLockToast() {
    m_LockToastBubble->SetActive(true);
    co_await Seconds(TOASTBUBBLE_DISABLE_DELAY);
    m_LockToastBubble->SetActive(false);
}

void VoyagePanel::GoToAirport() {
    if (m_WorldInfos->IsAirportUnlocked()) {
        AudioManager::Instance()->Play(AudioID_Global::ui_clic);
        EnterMap(true);
    } else if (IsComingSoon()) {
        // A card that is coming soon has no landmarks to refuse, so the rules of the normal click
        // decide.
        OnClickPanel();
    } else {
        Refuse(LocID::id_LockedLandmarkPage);
    }
}

// The level comes from the progress on the chosen map, so the city and its airport each continue
// where the player stands there.
void VoyagePanel::EnterMap(bool i_IsAirport) {
    LevelManager::Instance()->TravelTo(
        {m_WorldInfos->m_Index, m_WorldInfos->GetLevelProgression(i_IsAirport), i_IsAirport});
}

}  // namespace voyage
