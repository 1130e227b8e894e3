/*
 * Lets a script go through a lesson: one command waits until the popup takes taps, the other does
 * that and taps, as often as its argument says.
 */
#include "app/script/command.h"
#include "app/script/stage.h"
#include "game/core/windows/window_manager.h"
#include "game/hud/tutorials/tutorial_popup.h"

namespace voyage {
namespace {

constexpr float SECONDS_FOR_A_STEP = 15;

const TutorialPopup* Lesson() {
    return WindowManager::Instance()->GetWindow<TutorialPopup>();
}

void AwaitStep(Stage& stage, const Arguments&) {
    stage.Wait("no step of a lesson came", SECONDS_FOR_A_STEP, [] { return Lesson() && Lesson()->TakesTaps(); });
}

void Follow(Stage& stage, const Arguments& arguments) {
    for (int steps = arguments.Whole(0); steps > 0; --steps) {
        AwaitStep(stage, arguments);
        // The wait before this is what lets Lesson() be used without a test. A step without a
        // place is tapped at (0, 0).
        stage.Tap(Lesson()->TapPlace().value_or(Vector2(0, 0)));
    }
}

constexpr Command COMMANDS[] = {{"await step", AwaitStep}, {"follow", Follow}};

}  // namespace

std::span<const Command> LessonCommands() {
    return COMMANDS;
}

}  // namespace voyage
