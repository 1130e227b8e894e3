/*
 * Builds a row of city cards with a curtain at its end, places the row at the card that matters
 * now, and runs what the visit has to show. Started() settles the selected city, InitScroll()
 * makes the cards and picks one of three openings, and the popup queue gives routines and lessons
 * their turn. Card indices count from 0 while worlds count from 1, so world n is card n - 1. While
 * a routine moves the cards the scroll is locked, and whatever ends that movement has to unlock
 * it.
 */
#include "game/map/selector/world_selector_window.h"

#include <algorithm>

#include "engine/animation/animator.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/scroll_view.h"
#include "engine/ui/text.h"
#include "game/audio/audio_manager.h"
#include "game/core/application/popup_queue.h"
#include "game/core/values/enum_utils.h"
#include "game/core/widgets/scroll_rect_helper.h"
#include "game/core/windows/confirmation_popup.h"
#include "game/core/windows/window_manager.h"
#include "game/hud/tutorials/tutorial_id.h"
#include "game/hud/tutorials/tutorial_manager.h"
#include "game/liveops/leanplum_manager.h"
#include "game/liveops/offer_trigger.h"
#include "game/map/selector/coming_soon_popup.h"
#include "game/map/selector/voyage_panel.h"
#include "game/map/selector/world_map.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/quests/quest_manager.h"
#include "game/social/facebook_achievement_manager.h"
#include "game/social/facebook_manager.h"
#include "game/social/login_manager.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"
#include "game/storage/save_game_manager.h"

namespace voyage {
namespace {

using Turn = PopupQueue::Turn;

// Neighbours lean opposite ways: cards 0, 2, 4 get 4, and cards 1, 3, 5 get -4.
constexpr float VOYAGE_PANEL_ANGLE = 4;
// Cards kept visible on either side of the current one. At card 5 these are cards 3 to 7.
constexpr int VISIBILITY_OFFSET = 2;
constexpr int BEFORE_FIRST_WORLD = 2;  // the card from which a new player is led back to the first
constexpr float DASH_ANIM_SPEED = 1;

// in seconds
constexpr float DELAY_BEFORE_INDICATION = 3;
constexpr float DELAY_BEFORE_SCROLLING_TO_FIRST_WORLD = 3;
constexpr float DELAY_AFTER_SCROLLING_TO_FIRST_WORLD = 2;
// These three follow one another when a city opens: a wait, the scroll along the drawn way, then
// the lock. The player has the cards back after 3 seconds.
constexpr float DELAY_BEFORE_SCROLLING = 1;
constexpr float DELAY_TO_BEFORE_UNLOCKING = 1;
constexpr float DELAY_TO_UNLOCK = 1;

// Unlocks one achievement at most, for the highest threshold reached. It needs both the login by
// Facebook and a live Facebook session.
void HonourFriends() {
    if (!LoginManager::Instance()->IsLoggedInWithFacebook() || !FacebookManager::Instance()->IsUserLoggedIn())
        return;
    using enum FacebookAchievementManager::Feeds;
    // The order has to descend, as the first match returns: 30 friends pass over 100 and 50 and
    // unlock the one for 25.
    for (const auto& [least, achievement] : {std::pair(100u, SocialButterfly100),
                                             {50, SocialButterfly50},
                                             {25, SocialButterfly25},
                                             {10, SocialButterfly10},
                                             {5, SocialButterfly5}})
        if (FacebookManager::Instance()->GetFriendList().size() >= least)
            return FacebookAchievementManager::Instance()->UnlockAchievement(achievement);
}

// Starts one tutorial at most and tells whether it did. The || and && stop at the first that
// shows, so the order is the priority.
bool ShowsQuestTutorial() {
    const auto quests = QuestManager::Instance();
    const auto shows = [](TutorialId id) { return TutorialManager::Instance()->ShowTutorial(id, 0, {}, true, false); };
    if (quests->m_ShowQuestModeTutorial && shows(TutorialId::UNLOCK_QUEST))
        return true;
    // The lesson on a new special quest gets its chance only if the one that unlocks special
    // quests isn't shown.
    return quests->m_ShowSpecialQuestModeTutorial &&
           (shows(TutorialId::UNLOCK_SPECIAL_QUEST) ||
            (quests->IsCurrentSpecialQuestNew() && shows(TutorialId::SPECIAL_QUEST_NEW)));
}

/// From the second city on. The first landmark has told of itself.
bool ShowsLandmarkTutorial() {
    return LevelManager::Instance()->m_LevelData.m_WorldProgression > 1 && LevelManager::HasLandmarks() &&
           TutorialManager::Instance()->ShowTutorial(TutorialId::AIRPORT_UNLOCK, 0, {}, false, false);
}

}  // namespace

WorldSelectorWindow::WorldSelectorWindow()
    : ArrivalWindow({HUDManager::TopMenuState::WorldSelection, MetricsManager::State::Null, "TokenWorldsSelector",
                     OfferTrigger::WORLD_SELECTOR, "Voyages Map Screen"}) {}

void WorldSelectorWindow::Describe(Members& members) {
    Window::Describe(members);
    members.Field("m_Content", m_Content);
    members.Field("m_ScrollRect", m_ScrollRect);
    members.Field("m_ScrollRectHelper", m_ScrollRectHelper);
    members.Field("m_Panel", m_Panel);
    members.Field("m_IndicationTxt", m_IndicationTxt);
    members.Field("m_AnimatorIndicator", m_AnimatorIndicator);
    members.Field("m_IndicatorObj", m_IndicatorObj);
    members.State("m_Panels", m_Panels);
}

void WorldSelectorWindow::Started() {
    const auto levels = LevelManager::Instance();
    levels->SetIsAirportMode(false);
    ArrivalWindow::Started();
    WindowManager::Instance()->EnableEventSyst(true);
    m_IndicatorObj->SetActive(false);
    m_IndicationTxt->SetText(TextOf(LocID::id_WorldSelector_Tap));
    // Has to come before InitScroll(), which places the cards by the selected world. Without a
    // valid choice the furthest city is taken.
    if (levels->SelectedWorld() < 1)
        levels->SetSelectedWorld(levels->m_LevelData.m_WorldProgression);
    InitScroll();
    HonourFriends();
    levels->SetSelectedLevel(-1);
    StartRoutine(ShowIndicator());
    // The lessons wait for their turn in the queue, so they don't cover the opening of a city.
    PopupQueue::Instance()->Add(Turn::CityLesson, {this, &WorldSelectorWindow::PopupFlow});
    SaveGameManager::Instance()->SaveAllData();
}

void WorldSelectorWindow::InitScroll() {
    const auto levels = LevelManager::Instance();
    for (int number = 1; number <= levels->m_LevelData.CountOpenWorlds(); ++number)
        CreatePanel(*levels->GetWorld(number));
    // The curtain gets the number after the last open city: with 12 cities its index is 13, and
    // its place in m_Panels is 12.
    m_ComingSoon.m_Index = static_cast<int>(m_Panels.size()) + 1;
    m_ComingSoon.m_IsComingSoon = true;
    CreatePanel(m_ComingSoon);
    // Runs once all the cards are there, and before the first SetPanel().
    m_ScrollRectHelper->Setup();

    const auto queue = PopupQueue::Instance();
    if (NotesForMap().ShowUnlockVoyage()) {
        // Starts one card early, so that the player sees the way to the new city. With a
        // progression of 5 the reached card is 3 + 1, and the row opens at card 3. For the first
        // city max() keeps it at 0.
        m_ScrollRectHelper->SetPanel(std::max(ReachedPanel() - 1, 0), true);
        SetScrollLocked(true);
        queue->Add(Turn::NewCity, {this, [=, this] { queue->WaitFor(StartRoutine(ScrollToNextWorld())); }});
    } else if (levels->ShowFirstWorld()) {
        m_ScrollRectHelper->SetPanel(BEFORE_FIRST_WORLD, true);
        SetScrollLocked(true);
        queue->WaitFor(StartRoutine(ScrollToFirstWorld()));
    } else {
        // The selected world may lie beyond the open ones. It is then cut to the last city, not to
        // the curtain: with 12 cities, world 14 gives card 11.
        m_ScrollRectHelper->SetPanel(std::min(levels->SelectedWorld(), levels->m_LevelData.CountOpenWorlds()) - 1,
                                     true);
    }
    // Cleared in all three cases, so the way back to the first city isn't shown on a later visit
    // by the same request.
    levels->SetShowFirstWorld(false);
}

void WorldSelectorWindow::CreatePanel(const WorldInfos& i_World) {
    auto& panel = *Instantiate(*m_Panel, m_Content.Get()).Get<VoyagePanel>();
    // The new card isn't in the list yet, so back() is still the one before it, and the size used
    // for the tilt is the new card's index.
    panel.InitPanel(i_World, m_Panels.empty() ? nullptr : m_Panels.back().Get());
    panel.SetRotation(m_Panels.size() % 2 == 0 ? VOYAGE_PANEL_ANGLE : -VOYAGE_PANEL_ANGLE);
    m_Panels.emplace_back(&panel);
}

void WorldSelectorWindow::FrameStep() {
    ArrivalWindow::FrameStep();
    if (IsScrollRectLock() && WorldMap::Exists())
        WorldMap::Instance()->ScrollChange(m_ScrollRect->NormalizedPosition().x);
    for (int i = 0; i < static_cast<int>(m_Panels.size()); ++i)
        m_Panels[i]->UpdateVisibility(std::abs(m_ScrollRectHelper->CurrentPanel() - i) <= VISIBILITY_OFFSET);
}

// Both have to change together: the helper's flag is what IsScrollRectLock() reads, and the scroll
// view is what takes the player's drag.
void WorldSelectorWindow::SetScrollLocked(bool locked) {
    m_ScrollRectHelper->Lock = locked;
    m_ScrollRect->SetEnabled(!locked);
}

bool WorldSelectorWindow::IsScrollRectLock() const {
    return m_ScrollRectHelper->Lock;
}

void WorldSelectorWindow::GoToIndex(int i_Index) {
    // Ends a scroll that would otherwise move the cards away again. The stopped routine can no
    // longer unlock them, so that is done here. The indicator's routine ends too, if it is still
    // waiting.
    StopAllRoutines();
    // Only the upper end is cut, so callers must not pass a negative index.
    m_ScrollRectHelper->SetPanel(std::min(i_Index, static_cast<int>(m_Panels.size()) - 1), true);
    SetScrollLocked(false);
}

void WorldSelectorWindow::BringToMiddle(int i_Index) {
    if (!IsScrollRectLock())
        m_ScrollRectHelper->SetPanel(i_Index, false);
}

Routine WorldSelectorWindow::ShowIndicator() {
    co_await Seconds(DELAY_BEFORE_INDICATION);
    m_IndicatorObj->SetActive(true);
    m_AnimatorIndicator->SetTrigger("IN");
}

/// A lesson is enough for one visit.
void WorldSelectorWindow::PopupFlow() {
    // With a lesson on coins TutorialEnded() runs when it closes. The landmark lesson is tried
    // only if that one isn't shown, and either of them leaves the news for another visit.
    if (TutorialManager::Instance()->ShowTutorial(TutorialId::CONVERT_COINS, 0,
                                                  {this, &WorldSelectorWindow::TutorialEnded}, true, false) ||
        ShowsLandmarkTutorial())
        return;
    // No lesson was needed, so its ending is carried out by hand.
    TutorialEnded(TutorialId::CONVERT_COINS);
    PopupQueue::Instance()->Add(Turn::NewCity, {this, &ComingSoonPopup::LoadOnce});  // where there is none left
    QueueNews();
    QueueFirstLandmark();
}

/// From now on the player knows of coins.
void WorldSelectorWindow::TutorialEnded(TutorialId) {
    LoginManager::Instance()->m_IsFistTimeConnectAfterEconomyUpdate = false;
}

int WorldSelectorWindow::ReachedPanel() const {
    const int last = static_cast<int>(m_Panels.size()) - 1;
    // A progression of 3 gives card 2. One past the last city gives the curtain, and anything
    // higher is cut to it as well.
    return std::min(LevelManager::Instance()->m_LevelData.m_WorldProgression - 1, last);
}

// Shows the way to the reached city, opens it, and enters it if the player came on from its
// predecessor's last level. The city counts as shown only after the transition check, so a visit
// cut short before that plays the scene again.
Routine WorldSelectorWindow::ScrollToNextWorld() {
    MapNotes& notes = NotesForMap();
    const int reached = ReachedPanel();
    const Ref<VoyagePanel> panel = m_Panels[reached];
    co_await Seconds(DELAY_BEFORE_SCROLLING);

    panel->TriggerDashAnim(DASH_ANIM_SPEED, true);
    m_ScrollRectHelper->SetPanel(reached, false);
    co_await Seconds(DELAY_TO_BEFORE_UNLOCKING);

    if (WindowManager::Instance()->GetWindow(WindowID::TransitionWindow))  // he is leaving, and sees it another time
        co_return;
    notes.OnCityShown();
    // The curtain has no lock to open and must not become the selected world.
    if (!panel->IsComingSoon())
        OpenCity(*panel, reached + 1);
    co_await Seconds(DELAY_TO_UNLOCK);

    SetScrollLocked(false);
    // Has to be read before the next line forgets the next stop.
    const bool entersCity = notes.NextFromLastLevel();
    notes.ForgetNextStop();
    if (!entersCity)
        co_return;
    const auto hasClosedAll = [] {
        return WindowManager::Instance()->GetTopPopup() == WindowID::None && !TutorialManager::Instance()->m_IsInTuto;
    };
    co_await Until(hasClosedAll);  // the player may have opened the store meanwhile
    // The lesson is itself a tutorial, so the same condition is awaited a second time before the
    // city is entered.
    if (ShowsLandmarkTutorial())   // whoever always travels on comes here only to leave
        co_await Until(hasClosedAll);
    QueueOffer();
    panel->OnClickPanel();
}

// `world` counts from 1, one more than the index of its card. The selection is set before the
// lock's animation starts.
void WorldSelectorWindow::OpenCity(VoyagePanel& panel, int world) {
    const auto levels = LevelManager::Instance();
    levels->SetSelectedWorld(world);
    levels->SetIsAirportMode(false);
    AudioManager::Instance()->Play(AudioID_Global::ui_city_unlocked);
    panel.TriggerLockAnim();
    const auto city = AssetBundleUtility::GetAssetBundleCity(world, false);
    FacebookManager::Instance()->LogUnlockedAchievementEvent(EnumUtils::GetName(city) + "_Unlocked");
}

Routine WorldSelectorWindow::ScrollToFirstWorld() {
    co_await Seconds(DELAY_BEFORE_SCROLLING_TO_FIRST_WORLD);
    m_ScrollRectHelper->SetPanel(0, false);
    co_await Seconds(DELAY_AFTER_SCROLLING_TO_FIRST_WORLD);
    // Only after the scroll has had its 2 seconds, else a drag could break into it.
    SetScrollLocked(false);
}

void WorldSelectorWindow::OnUnlockQuestTutorialCompleted() {
    // A progression of 0 would become a huge unsigned number here, so the one comparison below
    // refuses values on both sides. Unlike ReachedPanel() this doesn't fall back on the curtain:
    // beyond the last card nothing happens.
    const auto reached = static_cast<std::size_t>(LevelManager::Instance()->m_LevelData.m_WorldProgression - 1);
    if (ShowsQuestTutorial())
        WindowManager::Instance()->EnableEventSyst(true);
    else if (reached < m_Panels.size())
        m_Panels[reached]->OnClickPanel();
}

bool WorldSelectorWindow::OnBackButton() {
    ConfirmationPopup::AskToQuit();
    return true;
}

}  // namespace voyage
