/*
 * Compares what the screen shows with what the game's managers hold, and names each contradiction.
 * FindUntruthsOnScreen goes through a table of truths and calls the check of each; an empty answer
 * means that it holds or doesn't apply now. The checks read the current moment and remember
 * nothing, so a passing state is reported like a lasting one. Several of them wait until no popup
 * is open, as a popup may rightly stop time or hide what lies below.
 */
#include "app/script/truths.h"

#include <algorithm>
#include <cmath>
#include <cstdlib>
#include <regex>

#include "app/script/on_screen.h"
#include "engine/draw/world/sprite_renderer.h"
#include "engine/scene/scene_object.h"
#include "engine/scene/scenes.h"
#include "engine/scene/time.h"
#include "engine/ui/event_system.h"
#include "engine/ui/image.h"
#include "engine/ui/interface_objects.h"
#include "engine/ui/text.h"
#include "game/analytics/metrics_manager.h"
#include "game/analytics/reported_names.h"
#include "game/board/scoring/time_manager.h"
#include "game/board/table/game_board_manager.h"
#include "game/board/table/touch_manager.h"
#include "game/core/managers/scene_id.h"
#include "game/core/values/enum_utils.h"
#include "game/core/values/utility.h"
#include "game/core/windows/window_manager.h"
#include "game/economy/rewards/reward_manager.h"
#include "game/hud/tutorials/tutorial_manager.h"
#include "game/map/city/level_node.h"
#include "game/map/city/level_selector.h"
#include "game/map/city/level_selector_city.h"
#include "game/map/city/player_avatar.h"
#include "game/map/landmark/airport_node.h"
#include "game/map/landmark/airport_row.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"

namespace voyage {
namespace {

constexpr WindowID SCREENS[] = {WindowID::LoginWindow, WindowID::WorldSelectorWindow, WindowID::VoyageWindow,
                                WindowID::AirportWindow, WindowID::InGameHUDWindow};

/// The one that belongs to the scene.
WindowID ScreenOfScene() {
    // A scene that isn't named here counts as the map of a city.
    const std::string& scene = Scenes::ActiveName();
    return scene == "Menu"                    ? WindowID::LoginWindow
           : scene == "VoyagesSelector"       ? WindowID::WorldSelectorWindow
           : scene == "Gameplay"              ? WindowID::InGameHUDWindow
           : scene == "LevelSelector_Airport" ? WindowID::AirportWindow
                                              : WindowID::VoyageWindow;
}

// A lesson counts as a popup too, so the screen isn't bare while one is shown.
bool IsBare() {
    return WindowManager::Instance()->GetTopPopup() == WindowID::None;
}

// Each answers what contradicts its truth, or nothing.

std::string WrongScreens() {
    for (const WindowID id : SCREENS)
        if (const auto count = WindowManager::Instance()->GetWindows(id).size(); count != (id == ScreenOfScene()))
            return std::to_string(count) + " " + EnumUtils::GetName(id);
    return {};
}

std::string OtherMap() {
    // Without a map there is no scene to compare, as in the menu or at the table.
    if (!LevelSelector::CityExist() && !LevelSelector::AirportExist())
        return {};
    const int selected = LevelManager::Instance()->SelectedWorld();
    const std::string scene = EnumUtils::GetName(AssetBundleUtility::GetSceneIDForWorld(selected));
    return scene != Scenes::ActiveName() ? Scenes::ActiveName() + " is open instead of " + scene : "";
}

std::string OddTexts() {
    // A minus counts only if no digit, letter, point or percent sign stands before it: "-5" is
    // odd, "3-5" is a range. A placeholder such as {0} that was never filled is odd too.
    static const std::regex oddity(R"((^|[^0-9A-Za-z.%])-[0-9]|id_[A-Za-z]+_|\{[0-9]\}|\bnan\b|\binf\b|%[sd])");
    // The whole text must be a share. "1,200 / 1,000" is wrong, as 1200 is more than 1000; "3/5"
    // is right, and "Level 5/3" isn't compared.
    static const std::regex share("([0-9,]+) ?/ ?([0-9,]+)");
    const auto number = [](std::string digits) {
        // The conversion would stop at the first comma and read 1,200 as 1.
        std::erase(digits, ',');
        return std::atoll(digits.c_str());
    };
    for (const VisibleObject& visible : VisibleObjects()) {
        const Text* text = visible.m_Object->Get<Text>();
        if (!text)
            continue;
        const std::string words = text->GetText();
        std::smatch parts;
        if (std::regex_search(words, oddity) ||
            (std::regex_match(words, parts, share) && number(parts[1]) > number(parts[2])))
            return visible.m_Object->Name() + " says \"" + words + "\"";
    }
    return {};
}

std::string DeafScreen() {
    return EventSystem::Get().IsEnabled() ? "" : "no window feels the pointer";
}

std::string StandingTime() {
    // Any pace but exactly 1 is reported, a faster one as well.
    return IsBare() && Time::Scale() != 1 ? "its pace is " + std::to_string(Time::Scale()) : "";
}

std::string LostLesson() {
    // The lesson's own window is a popup, so a lesson that is on while the screen is bare has lost
    // its window.
    return IsBare() && TutorialManager::Instance()->m_IsInTuto ? "nothing shows it" : "";
}

std::string LockedTable() {
    if (!IsBare() || !GameBoardManager::Exists())
        return {};
    const auto board = GameBoardManager::Instance();
    // Before and after the play the table may be locked for good reason.
    if (board->CurrentState() != GameBoardManager::BOARD_STATE::Play || !board->IsPlaying())
        return {};
    // Without a move the end must be on offer, and that alone decides; locks and the clock no
    // longer matter then.
    if (board->IsNoMorePossibleMoves())
        return OnScreen::Find("m_EndGameView") ? "" : "no move is left, and no end is offered";
    return TouchManager::Instance()->Locked()    ? "touches are locked"
           : TimeManager::Instance()->IsPaused() ? "its clock is held"
                                                 : "";
}

std::string LockedMap() {
    const LevelSelectorBase* map = LevelSelector::Manager();
    // Only the present moment is seen: a map that is still moving is reported as well.
    return map && IsBare() && !map->HasSettled() ? "it shows something for ever" : "";
}

std::string UnshownRewards() {
    return IsBare() && RewardManager::Instance()->IsShowing() ? "some wait" : "";
}

std::string OtherCoins() {
    const auto shown = OnScreen::Find("HUDWindow/m_Currency");
    if (!shown || !LevelSelector::Any() || !IsBare())
        return {};
    // Formatted by the game's own function, so that separators or short forms don't count as a
    // difference.
    const std::string held = Utility::GetAmountAsString(Player().Coins());
    const std::string words = shown->m_Object->GetBelow<Text>()->GetText();
    return words != held ? words + " are shown, and " + held + " held" : "";
}

std::string WrongLevelMarks() {
    if (!LevelSelector::CityExist() || !IsBare())
        return {};
    const int reached = LevelManager::Instance()->GetSelectedWorld()->GetLevelProgression(false);
    // The level reached is open itself: at 7, the nodes 1 to 7 must look open and 8 must not.
    for (const LevelNode* node : LevelSelector::City()->Object().GetAllBelow<LevelNode>())
        if (LooksOpen(*node) != (node->LevelIndex() <= reached))
            return std::to_string(node->LevelIndex()) + ", and the player has reached " + std::to_string(reached);
    return {};
}

/// City and landmark draw them in different ways.
std::ptrdiff_t CountLitStars(const LevelNode& node) {
    // Each node must have this group, as it is used without a check. Stars are sprites of the
    // world on one map and images of the interface on the other, so both kinds are counted and
    // added.
    const SceneObject& group = *node.Object().Find("m_StarGroup");
    const auto isLit = [](const auto* star) { return star->GetSprite().Name().ends_with("star_on"); };
    return std::ranges::count_if(group.GetAllBelow<SpriteRenderer>(true), isLit) +
           std::ranges::count_if(group.GetAllBelow<Image>(true), isLit);
}

std::string WrongStars() {
    if (!LevelSelector::Any() || !IsBare())
        return {};
    // Goes through the whole scene and not through the map's object, so the nodes of city and
    // landmark are both found.
    for (const SceneObject* root : Scenes::Roots())
        for (const LevelNode* node : root->GetAllBelow<LevelNode>())
            if (const int held = node->GetLevelInfos()->GetCurrentStarAmount(); CountLitStars(*node) != held)
                return std::to_string(node->LevelIndex()) + ", where he holds " + std::to_string(held);
    return {};
}

std::string LostFigure() {
    const LevelSelectorCity* map = LevelSelector::City();
    // Until the map has settled, the figure's place says nothing.
    if (!map || !IsBare() || !map->HasSettled())
        return {};
    const int selected = LevelManager::Instance()->SelectedLevel();
    const auto* figure = map->Object().GetBelow<PlayerAvatar>(true);
    // Levels count from 1 and the map's nodes from 0, hence the step back.
    const Vector3 away = figure->Object().WorldPosition() - map->GetAvatarPosAtNode(selected - 1);
    // The height is left out. The distances along x and z are added: 0.4 and 0.5 are near enough,
    // 0.7 and 0.6 are not.
    return std::abs(away.x) + std::abs(away.z) > 1 ? "it isn't at " + std::to_string(selected) : "";
}

/// Rows are paid from the lowest up, so one that is finished too early waits for those below it.
std::string UnpaidRows() {
    if (!IsBare())
        return {};
    const AirportRow* next = nullptr;
    const auto start = [](const AirportRow& row) { return row.GetLevelNodes().front()->LevelIndex(); };
    for (const SceneObject* root : Scenes::Roots())
        for (const AirportRow* row : root->GetAllBelow<AirportRow>())
            if (row->HasReward() && (!next || start(*row) < start(*next)))
                next = row;
    return next && next->IsRowCompleted() ? "that of level " + std::to_string(start(*next)) : "";
}

std::string EventsWithoutName() {
    for (const std::string& event : MetricsManager::Instance()->GetEventHistoric())
        if (!event.empty() && !ReportedNames::HasEvent(event))
            return event;
    return {};
}

struct Truth {
    // Also the key under which a contradiction is stored, so no two truths may share their words.
    const char* m_Text;
    // Returns the contradiction in words; an empty string is a truth that holds.
    std::string (*m_Contradict)();
};
constexpr Truth TRUTHS[] = {
    {"a screen has its own window once, and no other", WrongScreens},
    {"the map of the selected city or landmark is open", OtherMap},
    {"no text has a raw id, a number below 0, or more than all", OddTexts},
    {"the pointer is felt", DeafScreen},
    {"time runs unless something lies over the screen", StandingTime},
    {"a lesson lasts as long as it is shown", LostLesson},
    {"the table takes cards, or offers the end", LockedTable},
    {"a map comes to rest", LockedMap},
    {"all rewards are shown", UnshownRewards},
    {"the coins shown are those held", OtherCoins},
    {"a level looks open when it is", WrongLevelMarks},
    {"a level shows the stars that the player holds", WrongStars},
    {"the player's figure stands at the selected level", LostFigure},
    {"a finished row is paid", UnpaidRows},
    {"the content check knows each event that is reported", EventsWithoutName},
};

}  // namespace

bool IsAtRest() {
    // Before the windows have a manager, the game is still starting.
    if (!WindowManager::Exists())
        return false;
    const auto windows = WindowManager::Instance();
    for (const WindowID id : windows->GetActiveWindowIDs())
        if (id == WindowID::TransitionWindow || id == WindowID::SplashWindow ||
            windows->GetWindow(id)->CurrentState() != Window::WindowState::Idle)
            return false;
    return true;
}

bool LooksOpen(const LevelNode& node) {
    // The star group has to exist, but the meter may be missing. Either of them switched on makes
    // a level look open; only their own switches are read, not those of their parents.
    const SceneObject* meter = node.Object().Find("m_DifficultyMeter");
    return node.Object().Find("m_StarGroup")->IsActiveSelf() || (meter && meter->IsActiveSelf());
}

Untruths FindUntruthsOnScreen() {
    Untruths found;
    // Each truth is asked, even after one has failed, so a single call gathers all the
    // contradictions.
    for (const Truth& truth : TRUTHS)
        if (const std::string contradiction = truth.m_Contradict(); !contradiction.empty())
            found[truth.m_Text] = contradiction;
    return found;
}

}  // namespace voyage
