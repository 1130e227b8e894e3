/*
 * Lets a script send a traveller through the game until something is reached. Each command makes a
 * new traveller, and Travel drives him through GoOn until the condition holds or the time is
 * spent, then takes a last picture. Pictures need an album that was opened before.
 */
#include <functional>

#include "app/script/command.h"
#include "app/script/on_screen.h"
#include "app/script/stage.h"
#include "app/script/traveller.h"
#include "engine/scene/time.h"
#include "game/core/windows/window_manager.h"
#include "game/map/preview/level_preview_popup.h"

namespace voyage {
namespace {

constexpr float SECONDS_FOR_A_JOURNEY = 3 * 60 * 60;

void Travel(Stage& stage, Traveller traveller, const std::string& goal, float seconds,
            const std::function<bool()>& hasArrived) {
    // One step is counted for each GoOn; the further frames of a tap are not. An arrival is
    // noticed before the time is checked.
    for (float left = seconds; !hasArrived(); left -= Time::FIXED_STEP) {
        if (left <= 0)
            throw ScriptError(goal + " did not come");
        traveller.GoOn();
    }
    stage.Photograph();
}

void TravelUntil(Stage& stage, const Arguments& arguments) {
    const std::string& name = arguments.Text(0);
    Travel(stage, Traveller(stage), name, arguments.Seconds(1), [&] { return OnScreen::IsReady(name); });
}

/// Until the preview of the level is open.
void TravelTo(Stage& stage, const Arguments& arguments) {
    // Without a third word, or with one other than "landmark", the level is in the city.
    const LevelPlace place{arguments.Whole(0), arguments.Whole(1),
                           arguments.Count() > 2 && arguments.Text(2) == "landmark"};
    Travel(stage, Traveller(stage, place), "the level", SECONDS_FOR_A_JOURNEY, [&] {
        // The preview must be ready before it is asked for its place. A lesson over it would still
        // have to be answered.
        return OnScreen::IsReady("LevelPreviewPopup") &&
               WindowManager::Instance()->GetWindow<LevelPreviewPopup>()->GetPlace() == place &&
               !WindowManager::Instance()->GetWindow(WindowID::TutorialPopup);
    });
}

void OpenAlbum(Stage& stage, const Arguments& arguments) {
    stage.SetAlbum(arguments.Text(0));
}

constexpr Command COMMANDS[] = {{"travel until", TravelUntil}, {"travel to", TravelTo}, {"album", OpenAlbum}};

}  // namespace

std::span<const Command> TravelCommands() {
    return COMMANDS;
}

}  // namespace voyage
