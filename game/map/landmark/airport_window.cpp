/*
 * Lays out the landmark of the selected world as a pyramid of rows and handles travel to the
 * neighbouring landmarks. Started fills in the title and the stars, sets the two arrows, then has
 * CreateRows cut the levels into rows, give them their rewards and open those the player has
 * reached. Each finished row is also handed to the LevelSelectorAirport, which must therefore
 * exist by then. m_Rows runs from the longest row to the single last level, and row numbers
 * elsewhere count in that order.
 */
#include "game/map/landmark/airport_window.h"

#include <algorithm>
#include <span>

#include "engine/animation/animator.h"
#include "engine/base/log.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/text.h"
#include "game/core/values/enum_utils.h"
#include "game/core/widgets/event_button.h"
#include "game/liveops/leanplum_manager.h"
#include "game/liveops/tuning/tuning_airport_rewards.h"
#include "game/map/city/level_selector.h"
#include "game/map/landmark/airport_row.h"
#include "game/map/landmark/level_selector_airport.h"
#include "game/map/landmark/stars_panel.h"
#include "game/player/level_manager.h"
#include "game/social/facebook_achievement_manager.h"
#include "game/social/login_manager.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"

namespace voyage {

void AirportWindow::Describe(Members& members) {
    Window::Describe(members);
    members.Field("m_PreviousBtn", m_PreviousBtn);
    members.Field("m_NextBtn", m_NextBtn);
    members.Field("m_NextBtnMoreLevelsNotification", m_NextBtnMoreLevelsNotification);
    members.Field("m_RowPrefab", m_RowPrefab);
    members.Field("m_RowParent", m_RowParent);
    members.Field("m_Title", m_Title);
    members.Field("m_StarsPanel", m_StarsPanel);
    members.Field("m_TravelBonusFX", m_TravelBonusFX);
    members.Field("m_TravelBonusIncreaseObj", m_TravelBonusIncreaseObj);
    members.Method("OnClickPrevious", &AirportWindow::OnClickPrevious);
    members.Method("OnClickNext", &AirportWindow::OnClickNext);
    members.Method("StartTravelBonusAnim", &AirportWindow::StartTravelBonusAnim);
    members.Method("OnHideTravelBonusAnim", &AirportWindow::OnHideTravelBonusAnim);
}

void AirportWindow::Started() {
    LevelSelectorWindow::Started();
    const WorldInfos& world = LevelSelector::World();
    if (LoginManager::Instance()->IsLoggedInWithFacebook())
        FacebookAchievementManager::Instance()->UnlockAchievement(
            "ArrivedAtAirport" + EnumUtils::GetName(AssetBundleUtility::GetAssetBundleCity(world.m_Index, false)));
    m_Title->SetText(TextOf(LocID::id_LevelChallenge_TitleShort, {world.GetName(false)}));
    m_StarsPanel->Init(world);
    UpdateSelectorBtn();
    CreateRows();
    // The travel bonus hint shows only while this landmark is still incomplete.
    m_TravelBonusIncreaseObj->SetActive(!world.IsAirportCompleted());
}

void AirportWindow::UpdateSelectorBtn() {
    const auto levels = LevelManager::Instance();
    // A world number that doesn't exist counts as closed, so the next arrow is disabled at the
    // last world too.
    const auto isOpen = [&](int number) {
        const WorldInfos* world = levels->GetWorld(number);
        return world && world->IsAirportUnlocked();
    };
    const int selected = levels->SelectedWorld();
    m_PreviousBtn->SetDisabled(selected <= 1);
    m_NextBtn->SetDisabled(!isOpen(selected + 1));
    bool hasNews = false;
    // Looks past the next landmark, up to the first closed one. With 3 selected, 4 and 5 open and
    // only 5 unvisited, the next arrow still carries the notification.
    for (int number = selected + 1; isOpen(number); ++number)
        hasNews |= !levels->GetWorld(number)->HasVisitedWorld(true);
    m_NextBtnMoreLevelsNotification->SetActive(hasNews);
}

void AirportWindow::CreateRows() {
    const auto levels = LevelManager::Instance();
    WorldInfos& world = LevelSelector::World();
    std::span<LevelInfos> rest = world.GetLevelInfos(true);
    // Cuts rows of 1, 2, 3 and so on from the end of the list and puts each in front of the
    // earlier ones. Six levels give 6, then 4 and 5, then 1 to 3, so m_Rows starts with levels 1
    // to 3.
    for (std::size_t length = 1; !rest.empty(); ++length) {
        if (length > rest.size())
            Errors::Report("the landmark levels of " + world.m_Name + " make no pyramid");
        // If the count doesn't fit, the remainder still becomes the first row after the report:
        // seven levels leave a row with level 1 alone.
        const std::span<LevelInfos> cut = rest.last(std::min(length, rest.size()));
        m_Rows.insert(m_Rows.begin(), Instantiate(*m_RowPrefab, m_RowParent.Get()).Get<AirportRow>());
        m_Rows.front()->AddLevels(cut);
        rest = rest.first(rest.size() - cut.size());
    }

    const LevelInfos* reached = levels->GetProgressionLevelForSelectedWorld(true);
    // Without a reached level the rewards are looked up with an empty tier.
    const auto rewards = LeanplumManager::Instance()->GetTuningAirportRewards(reached ? reached->m_Tier : "");
    // Carried from row to row: the first row opens in any case, and a later one if the row before
    // it lets it through or one of its own levels is already won.
    bool isReached = true;
    for (int position = 0; position < std::ssize(m_Rows); ++position) {
        AirportRow& row = *m_Rows[position];
        // The index names the last paid row: at 1, rows 0 and 1 are paid and row 2 is still due.
        // This must precede Unlock and the HasReward check below.
        row.SetRewards(rewards.GetRowRewards(position), position <= world.m_AirportRewardsRowIndex);
        if (isReached || row.DoesRowHaveACompletedLevel())
            row.Unlock(false);
        // A row that was finished just now opens the next one itself, after its reward.
        isReached = row.IsRowCompleted() && !(row.ShouldDisplayUnlockAnim() && row.HasReward());
        // Handed over only after its levels, rewards and open state are set.
        LevelSelector::Airport()->AddRow(row);
    }
}

void AirportWindow::GoToNextAirport(int step) {
    const auto levels = LevelManager::Instance();
    // Cleared before leaving, so that stars won here no longer count as just won when these rows
    // are built again.
    LevelSelector::World().ResetJustUnlockedStar();
    const int count = static_cast<int>(levels->m_LevelData.m_WorldInfos.size());
    // The target is held between 1 and the number of worlds, so a step beyond either end stays on
    // the world at that end.
    levels->TravelTo({std::clamp(levels->SelectedWorld() + step, 1, count), 1, true});
}

void AirportWindow::EnableTutoFx(bool i_Enable, int i_Row) {
    // Throws if the row doesn't exist, so call it only after CreateRows and with a position in
    // m_Rows.
    m_Rows.at(i_Row)->EnableTutoFx(i_Enable);
}

void AirportWindow::StartTravelBonusAnim() {
    m_TravelBonusFX->SetTrigger("IN");
}

void AirportWindow::OnHideTravelBonusAnim() {
    m_TravelBonusFX->SetTrigger("Collect");
}

}  // namespace voyage
