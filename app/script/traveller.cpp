/*
 * Plays the game by looking at the screen and tapping what a willing player would. GoOn passes a
 * frame and counts down; when the count ends it tries a card first, then whatever the open windows
 * or the map ask for. The choices hold no state: they read the screen afresh, and only the
 * countdown is kept between calls. Places come from OnScreen, from a lesson or from the middles of
 * visible buttons.
 */
#include "app/script/traveller.h"

#include <algorithm>
#include <array>
#include <optional>
#include <span>
#include <string>

#include "app/script/command.h"
#include "app/script/on_screen.h"
#include "app/script/stage.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/canvas_group.h"
#include "engine/ui/event_system.h"
#include "engine/ui/image.h"
#include "game/board/cards/card.h"
#include "game/board/table/table_view.h"
#include "game/core/values/enum_utils.h"
#include "game/core/widgets/event_button.h"
#include "game/core/windows/window_manager.h"
#include "game/hud/tutorials/tutorial_popup.h"
#include "game/map/city/level_selector.h"
#include "game/player/level_manager.h"

namespace voyage {
namespace {

// The longer wait gives windows time to open and settle, the shorter one keeps the play of cards
// brisk.
constexpr int FRAMES_TO_READ = 150, FRAMES_BETWEEN_CARDS = 20;
constexpr const char* DOOR = "LandmarkDoor/LandmarkButton";

/// All buttons keep to the same colours: green goes on, blue goes back, and whoever wants neither takes the cross. What
/// a message brings along has no name.
constexpr std::array WAYS_ON{"_green", "_blue", "button_close", ""};
constexpr std::array WAYS_OUT{"button_close"};
/// Windows that he only looks at. What they would have him press costs something, or leads elsewhere.
constexpr std::array ASIDES{
    WindowID::ShopPopup,          WindowID::OfferPackPopup,       WindowID::IAMItemSalePopup,
    WindowID::StoreSheet,         WindowID::BoosterPurchasePopup, WindowID::DailyRewardWheelPopup,
    WindowID::TravelJournalPopup, WindowID::OptionPopup,          WindowID::HelpPopup};

// The finger may meet a picture or label inside the button, so the parents are searched for it.
bool IsTouchable(const SceneObject& button, Vector2 place) {
    for (const SceneObject* object = EventSystem::Get().ObjectAt(place); object; object = object->Parent())
        if (object == &button)
            return IsInteractable(button);
    return false;
}

// The order of the looks counts more than the order on the screen: a green button anywhere is
// taken before a blue one. Among equal looks the last visible object wins.
std::optional<Vector2> PlaceOfButton(std::span<const char* const> looks) {
    auto visible = VisibleObjects();
    std::ranges::reverse(visible);
    for (const std::string_view look : looks)
        for (const auto& [object, rect] : visible) {
            const auto* button = object->Get<EventButton>();
            const auto* image = object->Get<Image>();
            const Vector2 middle(rect.x + rect.width / 2, rect.y + rect.height / 2);
            // The look may stand anywhere in the sprite's name. The empty one at the end of
            // WAYS_ON is found in every name, so it takes any button that is left.
            if (button && image && !button->IsDisabled() && image->GetSprite().Name().find(look) != std::string::npos &&
                IsTouchable(*object, middle))
                return middle;
        }
    return {};
}

/// The door between city and landmark, if he wants to go there; else the first level that he has not won; when there is
/// none, the way out.
Vector2 PlaceOnMap(const std::optional<LevelPlace>& goal) {
    const auto levels = LevelManager::Instance();
    // The door is needed only when the wrong one of the two maps is open: with a landmark as goal
    // and the city open, true differs from false. Once he is through they are equal, and he goes
    // on with the levels.
    if (goal && goal->m_World == levels->SelectedWorld() && goal->m_IsLandmark != LevelSelector::AirportExist() &&
        levels->IsAnyAirportUnlocked())
        return OnScreen::PlaceOf(DOOR);
    for (const LevelInfos& level : levels->GetSelectedWorld()->GetLevelInfos())
        if (!level.IsStarUnlocked(LevelInfos::StarFlag::CompletionStar))
            return OnScreen::PlaceOf((level.IsChallengeLevel() ? "Challenge_" : "LevelNode_") +
                                     std::to_string(level.m_Index));
    // All levels here are won: from a landmark he returns to the city, from a city he goes to the
    // choice of cities.
    return OnScreen::PlaceOf(LevelSelector::AirportExist() ? DOOR : "HUDWindow/Cities");
}

/// What he would tap beside the cards.
std::optional<Vector2> ChoosePlace(const std::optional<LevelPlace>& goal) {
    const auto windows = WindowManager::Instance();
    if (!EventSystem::Get().IsEnabled())
        return {};
    const WindowID popup = windows->GetTopPopup();
    // The cases run from what lies on top to what lies below, as a lesson or popup has to be
    // answered before the screen beneath it.
    if (const auto* lesson = windows->GetWindow<TutorialPopup>()) {
        if (!lesson->TakesTaps())
            return {};
        // His tap would meet the other popup and the lesson would never go on, so the script fails
        // at once.
        if (popup != WindowID::TutorialPopup)
            throw ScriptError(EnumUtils::GetName(popup) + " lies over a lesson");
        return lesson->TapPlace().value_or(Vector2());
    }
    if (popup != WindowID::None)
        return PlaceOfButton(std::ranges::count(ASIDES, popup) ? std::span<const char* const>(WAYS_OUT) : WAYS_ON);
    // At the table only green will do, since blue would lead back.
    if (windows->GetWindow(WindowID::InGameHUDWindow))
        return PlaceOfButton(std::array{"_green"});
    if (LevelSelector::Any())
        return PlaceOnMap(goal);
    if (windows->GetWindow(WindowID::WorldSelectorWindow))
        return Vector2();  // the card of his city
    return PlaceOfButton(WAYS_ON);
}

// Only the windows of ASIDES keep him from the cards; a lesson doesn't. With no card to play he
// looks for a red button, and without one GoOn turns to ChoosePlace.
std::optional<Vector2> ChooseCard() {
    if (!TableView::IsReady() || std::ranges::count(ASIDES, WindowManager::Instance()->GetTopPopup()))
        return {};
    const TableView table;
    const Ref<Component> target = table.PlaceOf(ChooseNextCard(table));
    return target ? std::optional(OnScreen::PlaceOf(target->Object())) : PlaceOfButton(std::array{"_red"});
}

}  // namespace

Traveller::Traveller(Stage& stage, const std::optional<LevelPlace>& goal)
    : m_Stage(stage), m_Goal(goal), m_FramesToWait(FRAMES_TO_READ) {}

void Traveller::GoOn() {
    m_Stage.Frame();
    // With 150 to wait, 149 calls only pass a frame and the 150th acts.
    if (--m_FramesToWait > 0)
        return;
    if (const auto card = ChooseCard()) {
        m_Stage.Tap(*card);
        m_FramesToWait = FRAMES_BETWEEN_CARDS;
        return;
    }
    // Set even if there is nothing to tap, so he looks again after the full wait and not in each
    // frame.
    m_FramesToWait = FRAMES_TO_READ;
    if (const auto place = ChoosePlace(m_Goal)) {
        // The picture is taken before the tap, while the window that he answers is still there.
        m_Stage.Photograph();
        m_Stage.Tap(*place);
    }
}

}  // namespace voyage
