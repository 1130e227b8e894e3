/*
 * Script commands that act as the player's hand: tapping, dragging, scrolling, typing and pressing
 * keys. Apart from Tap, which leaves it to the stage, the input commands feed Input and then run a
 * frame so that the game can take it in before the next line. OpenWindow skips the hand and adds a
 * window directly.
 */
#include <algorithm>
#include <cmath>

#include "app/script/command.h"
#include "app/script/on_screen.h"
#include "app/script/stage.h"
#include "engine/draw/screen.h"
#include "engine/input/input.h"
#include "engine/scene/time.h"
#include "game/core/values/enum_utils.h"
#include "game/core/windows/window_manager.h"

namespace voyage {
namespace {

/// Places in scripts count from the lower left corner.
Vector2 ReadPlace(const Arguments& arguments, std::size_t first) {
    // The view has its origin in the middle, so half its size is taken off: in a view of 1000 by
    // 600, "0 0" becomes -500, -300 and "500 300" becomes 0, 0.
    return Vector2(arguments.Number(first), arguments.Number(first + 1)) - Screen::Get().ViewSize() * 0.5f;
}

void Tap(Stage& stage, const Arguments& arguments) {
    // Two words are a place, a single one is the name of something on the screen.
    stage.Tap(arguments.Count() > 1 ? ReadPlace(arguments, 0) : OnScreen::PlaceOf(arguments.Text(0)));
}

void Drag(Stage& stage, const Arguments& arguments) {
    const Vector2 from = ReadPlace(arguments, 0);
    const Vector2 to = ReadPlace(arguments, 2);
    // At least one frame, even for "0s": the loop must run once to reach the target, and the count
    // is divided by below.
    const int frames = std::max(1, static_cast<int>(std::lround(arguments.Seconds(4) / Time::FIXED_STEP)));
    Input::Get().Press(from);
    for (int i = 1; i <= frames; ++i) {
        // With 4 frames the pointer stands at 25, 50, 75 and 100 percent of the way, so it has
        // reached the target before the release.
        Input::Get().Move(from + (to - from) * (static_cast<float>(i) / static_cast<float>(frames)));
        stage.Frame();
    }
    Input::Get().Release(to);
    stage.Frame();
}

void Scroll(Stage& stage, const Arguments& arguments) {
    // The pointer is moved first, so that the scrolling happens over the named thing.
    Input::Get().Move(OnScreen::PlaceOf(arguments.Text(0)));
    Input::Get().Scroll(arguments.Number(1));
    stage.Frame();
}

void Back(Stage& stage, const Arguments&) {
    // While a call to the server is under way the game ignores the key, and a player presses it again.
    for (int frame = 0; frame < 30 && WindowManager::Exists() && !WindowManager::Instance()->m_CanUseBackButton(); ++frame)
        stage.Frame();
    // The key is pressed after at most 30 frames of waiting, even if the window manager still does
    // not allow it.
    Input::Get().Back();
    stage.Frame();
}

void Type(Stage& stage, const Arguments& arguments) {
    Input::Get().Type(arguments.Text(0));
    // A second word names a key that is struck after the text, within the same frame.
    if (arguments.Count() > 1) {
        Input::Get().PressKey(arguments.Text(1));
        Input::Get().ReleaseKey(arguments.Text(1));
    }
    stage.Frame();
}

// The key stays down over the following lines until "key up" names it.
void HoldKey(Stage& stage, const Arguments& arguments) {
    Input::Get().PressKey(arguments.Text(0));
    stage.Frame();
}

void ReleaseKey(Stage& stage, const Arguments& arguments) {
    Input::Get().ReleaseKey(arguments.Text(0));
    stage.Frame();
}

void StrikeKey(Stage& stage, const Arguments& arguments) {
    // Press and release each get a frame, so the game sees the key held for one frame.
    HoldKey(stage, arguments);
    ReleaseKey(stage, arguments);
}

void OpenWindow(Stage& stage, const Arguments& arguments) {
    // None stands for a name that was not found, so asking for "None" itself is refused as well.
    const WindowID id = EnumUtils::GetValueOrDefault(arguments.Text(0), WindowID::None);
    if (id == WindowID::None)
        throw ScriptError("there is no window " + arguments.Text(0));
    WindowManager::Instance()->AddWindow(id);
    stage.Frame();
}

constexpr Command COMMANDS[] = {
    {"tap", Tap},       {"drag", Drag},        {"scroll", Scroll},     {"back", Back},       {"type", Type},
    {"key", StrikeKey}, {"key down", HoldKey}, {"key up", ReleaseKey}, {"open", OpenWindow},
};

}  // namespace

std::span<const Command> HandCommands() {
    return COMMANDS;
}

}  // namespace voyage
