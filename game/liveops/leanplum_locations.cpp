/*
 * Takes the player to a place by its name, be it a popup, a level or a city. DoGameLocationAction
 * tries the Facebook names, the PLACES table, the store, the levels and last the cities, and
 * IsGameLocation recognises names with the same helpers without going anywhere. Journeys to a city
 * or landmark and the restart first ask through GameQuitConfirmationPopup and then wait in
 * LeaveWhenSaved until nothing is left to save. A name that is handled outside PLACES has to be
 * entered in both functions.
 */
#include <algorithm>

#include "engine/base/log.h"
#include "engine/scene/scene_object.h"
#include "engine/scene/scenes.h"
#include "game/core/application/application_manager.h"
#include "game/core/application/transition_window.h"
#include "game/core/values/enum_utils.h"
#include "game/core/values/string_extension.h"
#include "game/core/windows/window_manager.h"
#include "game/economy/daily/prize_game_manager.h"
#include "game/economy/store/offer_pack_popup.h"
#include "game/economy/store/shop_popup.h"
#include "game/hud/level_end/game_quit_confirmation_popup.h"
#include "game/journal/travel_bonus/travel_bonus.h"
#include "game/journal/travel_journal_popup.h"
#include "game/liveops/game_locations.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/quests/quest_manager.h"
#include "game/server/server_controller.h"
#include "game/server/server_manager.h"
#include "game/settings/notification_manager.h"
#include "game/settings/option_popup.h"
#include "game/social/facebook_manager.h"
#include "game/social/login_manager.h"
#include "game/social/prompts/social_prompts.h"

namespace voyage {
namespace {

constexpr const char* LOCATION_LANDMARK = "landmark";

/// The worlds as locations call them, by their numbers.
enum class Voyage {
    None,
    Paris,
    Rio,
    London,
    Sydney,
    HongKong,
    NewYork,
    Honolulu,
    Cairo,
    Athens,
    Agra,
    Moscow,
    Berlin,
    Barcelona,
    Bangkok,
    Nassau,
    Quebec,
    Tokyo,
    SanFrancisco
};

const std::vector<EnumerationWord>& WordsOf(const Voyage*) {
    using enum Voyage;
    static const std::vector<EnumerationWord> words{{"None", None},
                                                    {"Paris", Paris},
                                                    {"Rio", Rio},
                                                    {"London", London},
                                                    {"Sydney", Sydney},
                                                    {"HongKong", HongKong},
                                                    {"NewYork", NewYork},
                                                    {"Honolulu", Honolulu},
                                                    {"Cairo", Cairo},
                                                    {"Athens", Athens},
                                                    {"Agra", Agra},
                                                    {"Moscow", Moscow},
                                                    {"Berlin", Berlin},
                                                    {"Barcelona", Barcelona},
                                                    {"Bangkok", Bangkok},
                                                    {"Nassau", Nassau},
                                                    {"Quebec", Quebec},
                                                    {"Tokyo", Tokyo},
                                                    {"SanFrancisco", SanFrancisco}};
    return words;
}

/// Going back to the login, or to a map with all windows closed, drops the calls that wait for the server.
Routine LeaveWhenSaved(std::function<void()> goOn) {
    // Bound before the first wait, so that it belongs to the login turn in which the player asked
    // to leave.
    const Callback<> leave(&LoginManager::Instance()->Turn(), std::move(goOn));
    co_await EndOfFrame();
    const auto data = GameDataManager::Instance();
    // True as long as something still waits to be saved. The loading sign appears only then, and
    // each AddLoading needs its RemoveLoading.
    if (data->SaveWhatWaits()) {
        ServerController::Instance()->AddLoading();
        while (data->SaveWhatWaits())
            co_await NextFrame();
        ServerController::Instance()->RemoveLoading();
    }
    leave();
}

// Runs in three steps: the question whether to quit, then go, then leave once all is saved. Each
// step may run long after this function has returned, so the lambdas hold copies. The routine
// belongs to LeanplumManager, which lives as long as the game and so outlasts the windows that are
// closed on the way.
void TravelWhenSaved(std::function<void()> travel) {
    const auto manager = LeanplumManager::Instance();
    const auto leave = [travel] {
        // Requested right before the journey and not before the wait.
        TransitionWindow::Request().m_DestroyAllWindow = true;
        travel();
    };
    const auto go = [manager, leave] {
        WindowManager::Instance()->RemoveWindow(WindowID::LevelPreviewPopup);
        manager->StartRoutine(LeaveWhenSaved(leave));
    };
    GameQuitConfirmationPopup::AskBefore({manager.Get(), go});
}

void GoToCity(int world, bool opensPreview) {
    const auto levels = LevelManager::Instance();
    // A city that is not reached yet becomes the furthest one that is: with a progression of 3,
    // "tokyo" (17) leads to world 3. The clamp needs a progression of at least 1.
    levels->TravelTo({std::clamp(world, 1, levels->m_LevelData.m_WorldProgression), 1}, opensPreview);
}

/// Of "rio", "riolandmark", or the same with its number. Nothing when there is no such city.
std::optional<int> FindWorld(const std::string& location) {
    // "riolandmark" becomes "rio", which gives 2. The name "none" gives 0, so callers who want a
    // real city have to check for more than 0.
    const std::string name = StringExtension::Replace(location, LOCATION_LANDMARK, "");
    const auto number = EnumUtils::ParseLoosely(WordsOf(static_cast<Voyage*>(nullptr)), name);
    return number ? std::optional(static_cast<int>(*number)) : std::nullopt;
}

void GoToWorld(const std::string& location, bool opensPreview) {
    const auto found = FindWorld(location);
    if (!found)
        return;
    const int world = *found;
    // The word was cut off only in FindWorld's copy, so it can still be looked for here. A bare
    // "landmark" doesn't come this far, as PLACES has it.
    if (location.find(LOCATION_LANDMARK) == location.npos)
        TravelWhenSaved([=] { GoToCity(world, opensPreview); });
    else
        TravelWhenSaved([=] { LevelManager::Instance()->GoToLandmark(world); });
}

bool IsLevel(const std::string& location) {
    return location.find("level_") != location.npos;
}

/// Counted through all cities.
std::optional<int> LevelOf(const std::string& location) {
    // For "level_12" the last underscore is at 5, so the number is read from 6 on: 12. Gives
    // nothing when no number follows.
    return StringExtension::ToInt(location.substr(location.rfind('_') + 1));
}

void GoToLevel(const std::string& location) {
    if (const auto ordinal = LevelOf(location))
        LevelManager::Instance()->StartLevelFromIndex(*ordinal);
}

void GoToMap() {
    GameQuitConfirmationPopup::AskBefore({LevelManager::Instance().Get(), &LevelManager::GoToLatestLevel});
}

void GoToLandmark() {
    TravelWhenSaved([] { LevelManager::Instance()->GoToLandmark(); });
}

void Restart() {
    const auto manager = LeanplumManager::Instance();
    // The same path as in TravelWhenSaved, but it ends in the login instead of a map.
    const auto leave = [manager] { manager->StartRoutine(LeaveWhenSaved([manager] { manager->ForceRestart(); })); };
    GameQuitConfirmationPopup::AskBefore({manager.Get(), leave});
}

void OpenPrizeWheel() {
    PrizeGameManager::Instance()->ShowPrizeWheel();
}

void CollectTravelBonus() {
    // The tag is looked up by name in the scene; where it is missing, nothing happens.
    if (const SceneObject* tag = Scenes::Find("TravelBonus"))
        if (auto* bonus = tag->Get<TravelBonus>())
            bonus->OnClickCollect();
}

void OpenOfferPack() {
    const auto live = LeanplumManager::Instance();
    if (live->OfferPackAvailable() && !ServerManager::Instance()->BypassServer())
        OfferPackPopup::LoadPopup({live.Get(), &LeanplumManager::OfferPackPopupLodead}, {});
}

void OpenQuests() {
    const auto quests = QuestManager::Instance();
    if (LoginManager::Instance()->IsLoggedIn() && quests->QuestModeEnabled() && quests->IsUnlocked())
        TravelJournalPopup::Open(TravelJournalPopup::Tabs::Quests, {});
}

// A name and what it opens. The function is a plain pointer, so lambdas in the table can't capture
// anything.
struct Place {
    std::string_view m_Keyword;
    void (*m_Open)();
};

/// Those that need to know nothing but their name.
constexpr Place PLACES[] = {
    {"map", GoToMap},
    {"worldmap", GoToMap},
    {LOCATION_LANDMARK, GoToLandmark},
    {"os_settings", [] { LeanplumManager::Instance()->OpenSettingMenu(); }},
    {"passport", [] { TravelJournalPopup::Open(TravelJournalPopup::Tabs::Passport, {}); }},
    {"settings", [] { OptionPopup::LoadPopup(OptionPopup::TabEnum::Settings); }},
    {"inbox", [] { OptionPopup::LoadPopup(OptionPopup::TabEnum::Inbox); }},
    {"prize_wheel", OpenPrizeWheel},
    {"travel_bonus", CollectTravelBonus},
    {"offerpack", OpenOfferPack},
    {"offer_pack", OpenOfferPack},
    {"restart", Restart},
    {"quests", OpenQuests},
    {"quest", OpenQuests},
    {"native_share", [] { ApplicationManager::Instance()->Share(ApplicationManager::ShareEntryPoint::Leanplum); }},
};

}  // namespace

void LeanplumManager::DoGameLocationAction(const std::string& i_Location, const std::string& i_Source,
                                           const Callback<std::string>& i_Callback, bool i_AutoOpen) {
    Log::Info("DoGameLocationAction: " + i_Location);
    const std::string location = StringExtension::ToLower(i_Location);
    // Holds copies of the callback and the name, since an invitation or a login may answer long
    // after this call.
    const Callback<> answer(this, [=] { i_Callback(location); });
    const auto login = LoginManager::Instance();
    // These two return early and leave the answer to the one who finishes the request. With
    // "fbconnect" there is nothing to wait for when the player is already connected, so it runs on
    // to the answer at the end.
    if (location == "fbinvite" && login->IsLoggedInWithFacebook()) {
        FacebookManager::Instance()->SendAppInvite(i_Source).Then(this, [answer] { answer(); });
        return;
    }
    if (location == "fbconnect" && !login->IsLoggedInWithFacebook()) {
        SocialPrompts::AskToConnect(LoginManager::LoginEntryPoint::IAM, answer);
        return;
    }
    // Compared as a whole and in small letters, so keywords in PLACES have to be written in small
    // letters.
    if (const Place* place = std::ranges::find(PLACES, location, &Place::m_Keyword); place != std::end(PLACES))
        place->m_Open();
    else if (location == "store")
        ShopPopup::LoadPopup(i_Source);
    else if (IsLevel(location))
        GoToLevel(location);
    else
        GoToWorld(location, i_AutoOpen);
    // Says that the action has been started, not that it is over: a journey may still be waiting
    // for the player's consent or for the save.
    answer();
}

bool IsGameLocation(const std::string& name) {
    const std::string location = StringExtension::ToLower(name);
    // "level_0" and "level_x" are no places, though both look like levels. Likewise the check for
    // more than 0 below turns away "none".
    if (IsLevel(location))
        return LevelOf(location).value_or(0) > 0;
    return std::ranges::count(PLACES, location, &Place::m_Keyword) > 0 || FindWorld(location).value_or(0) > 0 ||
           location == "store" || location == "fbconnect" || location == "fbinvite";
}

void LeanplumManager::OpenSettingMenu() {
    NotificationManager::Instance()->OpenAppSettings();
}

AssetBundleUtility::City LeanplumManager::GetCityFromLeanplumCodeValue(std::string_view i_Key) {
    return AssetBundleUtility::FindCity(GetLeanplumCodeValue<std::string>(i_Key));
}

}  // namespace voyage
