/*
 * Leads the player from a finished login into the game: it pays for a first connection, chooses
 * the first screen and informs the analytics. Much depends on whether the account is new, which
 * `m_NewAccounts` holds until `OnLoginSuccessLogic` takes the entry out. The reward therefore has
 * to be given before that. A new account without stars starts in the first level, and other
 * players get the map or the cities.
 */
#include "game/analytics/kochava_manager.h"
#include "game/analytics/metrics_manager.h"
#include "game/core/application/application_manager.h"
#include "game/core/application/transition_manager.h"
#include "game/core/managers/scene_id.h"
#include "game/hud/tutorials/tutorial_id.h"
#include "game/hud/tutorials/tutorial_manager.h"
#include "game/journal/items_manager.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/server/server_controller.h"
#include "game/settings/privacy/erasure.h"
#include "game/social/facebook_manager.h"
#include "game/social/login_manager.h"
#include "game/social/network/requests.h"
#include "game/social/prompts/social_prompts.h"
#include "platform/liveops/live_operations.h"

namespace voyage {

void LoginManager::OnLoginSuccessLogic() {
    Erasure::CallOff();  // if one is left over, nobody could be asked to end it
    Erasure::NotePlayer(GetUserID());
    // Asks and clears in one step, so a later login to the same account in this run no longer
    // counts as new.
    const bool isNew = m_NewAccounts.erase(AccountID()) > 0;
    if (isNew && IsLoggedInWithFacebook()) {
        Facebook::FetchAppLink::Request();
        Facebook::FetchDeferredAppLink::Request();
    }
    ItemsManager::Instance()->CheckMissingItems();
    TransitionManager::Instance()->RemoveWindowsOfPlayer();
    if (isNew && LevelManager::Instance()->m_LevelData.GetTotalStarAmount(-1) == 0)  // else a guest brought his game
        StartFirstLevel();
    else
        ShowMap();
    const auto metrics = MetricsManager::Instance();
    metrics->Send("App Load Complete");
    metrics->SetUserAttribute();
    if (m_EntryPoint != LoginEntryPoint::None && FacebookManager::Instance()->IsUserLoggedIn()) {
        metrics->TrackFacebookSync("Success");
        LiveOperations::Get().SetUserId(FacebookManager::Instance()->GetMyUser()->m_FacebookID);
    }
    KochavaManager::Instance()->FireEvents();
    RefreshFriendProgression();
}

/// It is part of the first save under the profile: so it is paid once, however often the login had to be tried.
void LoginManager::GiveFirstConnectReward() {
    // Only looks the account up. The entry has to stay for `OnLoginSuccessLogic`.
    if (!IsLoggedInWithFacebook() || !m_NewAccounts.contains(AccountID()))
        return;
    const int coins = SocialPrompts::FirstConnectReward();
    PlayerData& player = Player();
    player.RefreshCoinsValue(coins, "FBConnect", "FirstConnectReward");
    player.AddCoinsChangeInfo("CONNECT FACEBOOK", coins);
    // Comes after the coins are added, so that the save holds them.
    GameDataManager::Instance()->PromiseSaveGame();
    MetricsManager::Instance()->LogGameAnalyticsCoinEvent(true, coins, "FBConnect", "Facebook");
}

void LoginManager::StartFirstLevel() {
    // A new game begins with coins. With these marks set, a later `ShowMap` has nothing to convert
    // and nothing to tell him.
    SavedGame().m_MigratedFromTicketToCoins = true;
    m_IsFirstSession = true;
    m_IsFistTimeConnectAfterEconomyUpdate = false;
    TutorialManager::Instance()->SetTutorialDone(TutorialId::CONVERT_COINS, true);

    const auto levels = LevelManager::Instance();
    levels->SetShowFirstWorld(true);
    levels->SelectToPlay({1, 1});
    ApplicationManager::Instance()->m_CurrentGameMode = ApplicationManager::GAME_MODE::Play;
    TransitionManager::Instance()->ShowTransition(SceneID::Gameplay, WindowID::None, {WindowID::LoginWindow});
    // Saved last, so the marks above are part of it.
    GameDataManager::Instance()->PromiseSaveGame();
}

void LoginManager::ShowMap() {
    if (!SavedGame().m_MigratedFromTicketToCoins) {
        m_IsFistTimeConnectAfterEconomyUpdate = true;
        MigrateFromTicketsToCoins();
    }
    const auto levels = LevelManager::Instance();
    // A player who left in the middle of a level goes on in its city, unless there is something to tell him first.
    const bool resumes = levels->IsInLevel() && !m_IsFistTimeConnectAfterEconomyUpdate;
    // `resumes` was worked out before, because after this call `IsInLevel()` no longer tells that
    // he left in a level.
    if (resumes)
        levels->SetIsInLevel(false);
    // The world he left may not be open in the game just loaded. With 3 open worlds, world 3 still
    // gets its map, while world 4 leads to the cities.
    if (resumes && levels->SelectedWorld() <= levels->m_LevelData.CountOpenWorlds())
        levels->ShowMap();
    else
        levels->ShowCities();
}

Promise<> LoginManager::RefreshFriendProgression() {
    // The empty step drops the list, so callers get a promise that only tells when the request has
    // ended.
    return ServerController::Instance()->PromiseGetFriendsInfos().Then(this, [](const std::vector<PublicSaveGame>&) {});
}

}  // namespace voyage
