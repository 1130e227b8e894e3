/*
 * Leads the map of a landmark from its first frame to the point where the player may pick the next
 * level. At the start it dresses the stage for day or night and may ask for a downloaded picture,
 * while the rows arrive through AddRow. After a level, OnPostLevelFinishedUnlocksDone starts at
 * most one follow-up per pass, such as a lesson, a row's reward or the voyage popup, and then
 * ends; the callback of that follow-up starts the next pass. A pass that finds nothing left to do
 * settles the map and sets m_DoneAnimating. Leave breaks this off and drops the rows.
 */
#include "game/map/landmark/level_selector_airport.h"

#include <algorithm>

#include "engine/draw/world/sprite_renderer.h"
#include "engine/scene/scene_object.h"
#include "game/core/run/server_time.h"
#include "game/core/values/string_extension.h"
#include "game/core/windows/window_manager.h"
#include "game/hud/tutorials/tutorial_id.h"
#include "game/hud/tutorials/tutorial_manager.h"
#include "game/journal/travel_bonus_manager.h"
#include "game/liveops/leanplum_manager.h"
#include "game/map/city/completed_voyage_popup.h"
#include "game/map/city/level_selector.h"
#include "game/map/landmark/airport_node.h"
#include "game/map/landmark/airport_row.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/social/thank_friend_manager.h"

namespace voyage {
namespace {

constexpr float BEFORE_MOVING_ON = 0.5f;

using LevelSelector::World;

bool IsInTutorial() {
    return TutorialManager::Instance()->m_IsInTuto;
}

}  // namespace

void LevelSelectorAirport::Describe(Members& members) {
    LevelSelectorBase::Describe(members);
    members.Field("m_Sky", m_Sky);
    members.Field("m_Stage", m_Stage);
    members.Field("m_Drape", m_Drape);
    members.Field("m_DrapeColors", m_DrapeColors);
    members.Field("m_NightOnStage", m_NightOnStage);
    members.Field("m_AirportImage", m_AirportImage);
    members.State("m_Rows", m_Rows);
    members.State("m_DoneAnimating", m_DoneAnimating);
}

void LevelSelectorAirport::Started() {
    LevelSelectorBase::Started();
    ThankFriendManager::Instance()->m_FriendCardHasBeenGiven = false;
    World().m_HasVisitedAirportLevels = true;
    SetStage();
    RefreshBackgroundImage();
}

void LevelSelectorAirport::SetStage() {
    // The lower-case name of the city is the prefix of its sprites: a world named Paris gets
    // paris/sky_night at night and paris/sky by day.
    const std::string city = StringExtension::ToLower(World().m_Name) + "/";
    const bool isNight = ServerTime::IsLocalTimeNight();
    m_Sky->SetSprite(Sprite::Named(city + (isNight ? "sky_night" : "sky")));
    m_Stage->SetSprite(Sprite::Named(city + "stage"));
    m_Stage->SetColor(isNight ? m_NightOnStage : Color());
    // Worlds count from 1 and colours from 0, so world 3 takes colour 2. A world past the end of
    // the list leaves the drape as it is.
    if (const int place = World().m_Index - 1; place < std::ssize(m_DrapeColors))
        m_Drape->SetColor(m_DrapeColors.at(place));
}

void LevelSelectorAirport::RefreshBackgroundImage() {
    const std::string time = ServerTime::IsLocalTimeNight() ? "_BackgroundNight" : "_BackgroundDay";
    std::string link = Remote<std::string>("Landmarks." + World().GetSelectorName() + "." + World().m_Name + time);
    // The city's own picture goes first, then the one shared by the landmarks. With neither, no
    // download starts and the stage stays in view.
    if (link.empty())
        link = Remote<std::string>("Landmarks.Master" + time);
    if (!link.empty())
        LeanplumManager::Instance()->DownloadImage(link, {this, &LevelSelectorAirport::OnAirportBackgroundDownloaded});
}

void LevelSelectorAirport::OnAirportBackgroundDownloaded(Sprite i_Texture) {
    m_AirportImage->SetSprite(i_Texture);
}

void LevelSelectorAirport::AddRow(AirportRow& i_Row) {
    // The order of the calls counts: StartRowCompletedProcess and OnRewardGivenCallback take the
    // position in m_Rows for the height of the row.
    m_Rows.emplace_back(&i_Row);
    for (const Ref<AirportNode>& node : i_Row.GetLevelNodes()) {
        m_AllLevelNodes.emplace_back(node.Get());
        m_LevelNodesTransforms.emplace_back(&node->Object());
    }
}

void LevelSelectorAirport::PreviewLevel(LevelInfos* i_Level) {
    const auto windows = WindowManager::Instance();
    if (!i_Level || windows->GetWindow(WindowID::TransitionWindow))
        return;
    // The selection has to be stored before the popup is added, because LevelPreviewPopup copies
    // it when it is created.
    LevelManager::Instance()->SetSelectedLevel(i_Level->m_Index);
    if (!windows->GetWindow(WindowID::LevelPreviewPopup))
        windows->AddWindow(WindowID::LevelPreviewPopup);
}

// After a level.

void LevelSelectorAirport::FrameStep() {
    // Leave empties m_Rows, so this condition holds once per departure and not in each frame after
    // it.
    if (m_MapCheckMove && !m_Rows.empty() && IsLeaving())
        Leave();
}

/// The rows go with their window, and another city may be selected already. What is not paid waits for the next visit.
void LevelSelectorAirport::Leave() {
    // Routines stop before the rows are cleared, since CompleteRow would otherwise go on with a
    // position that no longer exists.
    StopAllRoutines();
    m_Rows.clear();
    m_AllLevelNodes.clear();
    // CompleteRow may have been stopped while it held the input off, and nobody else would turn it
    // on again.
    WindowManager::Instance()->EnableEventSyst(true);
}

void LevelSelectorAirport::StarUnlocked() {
    TellOfQuestsAndGoOn(BEFORE_MOVING_ON);
}

Routine LevelSelectorAirport::OnPostLevelFinishedUnlocksDone(float i_Delay) {
    // Stays false on each early return below, so HasSettled tells others to wait until a pass
    // reaches the end.
    m_DoneAnimating = false;
    co_await Seconds(i_Delay);
    if (m_Rows.empty())
        co_return;
    if (m_TravelToNextVoyage) {
        TransitionToNextVoyageLevel();
        co_return;
    }
    RefreshNodes();
    WindowManager::Instance()->EnableEventSyst(true);
    if (IsInTutorial())
        co_await Until([] { return !IsInTutorial(); });
    // The end of each of these leads here again.
    if (DoTutoUpdateEconomy() || StartRowCompletedProcess())
        co_return;
    if (CompletedVoyagePopup::CanShow()) {
        CompletedVoyagePopup::LoadPopup({this, &LevelSelectorBase::CompletedVoyageLoadedCallback});
        co_return;
    }
    Settle();
    m_DoneAnimating = true;
    // The flag is taken and cleared in one step, so a retry opens the preview once.
    if (std::exchange(m_Retry, false))
        QueuePreview(0);
}

/// The lesson of the travel bonus is left to the city's map: this one doesn't show its tag.
bool LevelSelectorAirport::DoTutoUpdateEconomy() {
    return TutorialManager::Instance()->ShowTutorial(TutorialId::AIRPORT_FIRSTTIMER, 0,
                                                     {this, &LevelSelectorBase::TutorialEnded}, false, false);
}

/// In their order: a row that is paid counts all below it as paid.
bool LevelSelectorAirport::StartRowCompletedProcess() {
    // Only the lowest row with an unpaid reward is looked at. If row 1 is unfinished, a finished
    // row 2 has to wait until row 1 is paid.
    const auto row = std::ranges::find_if(m_Rows, [](const auto& each) { return each->HasReward(); });
    if (row == m_Rows.end() || !(*row)->IsRowCompleted())
        return false;
    StartRoutine(CompleteRow(static_cast<int>(row - m_Rows.begin())));
    return true;
}

Routine LevelSelectorAirport::CompleteRow(int position) {
    WindowManager::Instance()->EnableEventSyst(false);
    co_await Finished(StartRoutine(m_Rows[position]->OnRowCompleted()));
    WindowManager::Instance()->EnableEventSyst(true);
    // Stored before the reward is given, because OnRewardGivenCallback reads it to find the row to
    // open.
    World().m_AirportRewardsRowIndex = position;
    if (m_Rows.back()->IsRowCompleted())
        TravelBonusManager::Instance()->ForceTimeLeft(0);
    m_Rows[position]->GiveReward({this, &LevelSelectorAirport::OnRewardGivenCallback});
    GameDataManager::Instance()->PromiseSaveGame();
}

void LevelSelectorAirport::OnRewardGivenCallback() {
    // With five rows, paying row 3 opens row 4; paying row 4 gives 5, which is out of range, so
    // nothing opens. The new pass then looks for a further row to pay.
    if (const int next = World().m_AirportRewardsRowIndex + 1; next < std::ssize(m_Rows))
        m_Rows[next]->Unlock(true);
    StartRoutine(OnPostLevelFinishedUnlocksDone(0));
}

}  // namespace voyage
