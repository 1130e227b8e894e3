/*
 * Opens a city's ranking window and fills it from the friends' loaded level data. LoadPopup
 * decides whether the window opens and for which city, Setup gathers and sorts the scores, and
 * FillList creates the lines over several frames through AddLine. A user's place in the sorted
 * vector gives his rank and his rank sprite, so the vector must be complete and sorted before the
 * first line is made.
 */
#include "game/social/friends/voyage_leaderboard_popup.h"

#include <algorithm>

#include "engine/scene/scene_object.h"
#include "engine/ui/text.h"
#include "game/core/values/string_extension.h"
#include "game/core/windows/window_manager.h"
#include "game/journal/travel_journal_popup.h"
#include "game/player/level_manager.h"
#include "game/social/facebook_manager.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"

namespace voyage {

void VoyageLeaderboardPopup::Describe(Members& members) {
    Window::Describe(members);
    members.Field("m_Title", m_Title);
    members.Field("m_FriendStatsPrefab", m_FriendStatsPrefab);
    members.Field("m_FriendsStatsParent", m_FriendsStatsParent);
    members.Field("m_UserStatsParent", m_UserStatsParent);
    members.Field("m_NoFriends", m_NoFriends);
    members.Field("m_RankSprites", m_RankSprites);
    members.Method("OnClickStats", &VoyageLeaderboardPopup::OnClickStats);
}

void VoyageLeaderboardPopup::LoadPopup(const FacebookUser& i_User, bool i_LockToCurrentWorld) {
    const FacebookUser* me = FacebookManager::Instance()->GetConnectedUser();
    const auto windows = WindowManager::Instance();
    // With nobody connected, no level data or this window already on top, nothing opens. The test
    // for level data also protects the read of m_WorldProgression below.
    if (!me || !i_User.m_LevelData || windows->GetTopPopup() == WindowID::VoyageLeaderboardPopup)
        return;
    windows->RemoveWindow(WindowID::VoyageLeaderboardPopup);  // below the journal lies that of another city
    // The player is recognised by address, so i_User has to be the very object that
    // GetConnectedUser returned. A friend whose progression is 4 opens city 4, but with the lock
    // he opens the selected city.
    const int world = i_LockToCurrentWorld || &i_User == me ? LevelManager::Instance()->SelectedWorld()
                                                            : i_User.m_LevelData->m_WorldProgression;
    // The capture is by value, as the setup must not depend on locals of this call.
    windows->AddWindow<VoyageLeaderboardPopup>(WindowID::VoyageLeaderboardPopup,
                                               [=](auto& popup) { popup.Setup(world, i_LockToCurrentWorld); });
}

void VoyageLeaderboardPopup::Setup(int world, bool listsAll) {
    const auto network = FacebookManager::Instance();
    const WorldInfos* city = LevelManager::Instance()->GetWorld(world);
    // An unknown world leaves the title without a city name.
    m_Title->SetText(TextOf(LocID::id_FriendsStats_Title) + (city ? " - " + city->GetName(false) : ""));
    // The player goes in first and unconditionally, so the ranking is never empty and FillList can
    // count on finding him.
    const UserStats own(network->GetMyUser()->shared_from_this(), world);
    std::vector<UserStats> ranking{own};
    for (const FacebookUserPtr& user : network->GetFriendList())
        if (user->m_LevelData && (listsAll || user->m_LevelData->m_WorldProgression == world))
            ranking.emplace_back(user, world);
    // Ascending order on negated points puts the highest total first, and equal totals go by name
    // regardless of case: 300 "Anna", 300 "bob", 120 "Al" become (-300, "anna"), (-300, "bob"),
    // (-120, "al").
    std::ranges::sort(ranking, {}, [](const UserStats& stats) {
        return std::pair(-stats.GetTotalPoints(), StringExtension::ToLower(stats.m_User->GetFullName()));
    });
    // A size of 1 means that the player is alone in the ranking.
    m_NoFriends->SetActive(ranking.size() == 1);
    StartRoutine(FillList(std::move(ranking), own));
}

// Both parameters are taken by value because the routine goes on after Setup has returned and its
// locals are gone.
Routine VoyageLeaderboardPopup::FillList(std::vector<UserStats> ranking, UserStats own) {
    const auto ownPlace =
        static_cast<std::size_t>(std::ranges::find(ranking, own.m_User, &UserStats::m_User) - ranking.begin());
    // The player's line is made before the first wait and hangs under its own parent, yet it shows
    // his rank among all.
    AddLine(*m_UserStatsParent, ranking, ownPlace, own).SetMainUserColor();
    // Counts friends' lines only, so the panel colours run on without a gap. With the player at
    // place 2, the friends have ranks 1, 2 and 4 but colour numbers 0, 1 and 2.
    int lines = 0;
    for (std::size_t place = 0; place < ranking.size(); ++place) {
        if (place != ownPlace)
            AddLine(*m_FriendsStatsParent, ranking, place, own).SetPanelColor(lines++);
        co_await NextFrame();
    }
}

FriendStatsPanel& VoyageLeaderboardPopup::AddLine(SceneObject& parent, const std::vector<UserStats>& ranking,
                                                  std::size_t place, const UserStats& own) {
    // The place counts from zero and the shown rank from one. Places beyond the rank sprites get
    // an empty sprite: with three sprites, place 3 shows rank 4 without one.
    FriendStatsPanel& line = Instantiate(m_FriendStatsPrefab, &parent);
    line.SetData(ranking[place], own);
    line.SetRank(static_cast<int>(place) + 1, place < m_RankSprites.size() ? m_RankSprites[place] : Sprite());
    return line;
}

void VoyageLeaderboardPopup::OnClickStats() {
    TravelJournalPopup::Open(TravelJournalPopup::Tabs::PlayerProfile, {});
}

}  // namespace voyage
