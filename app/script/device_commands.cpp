/*
 * Script commands for what happens to the game from outside: quitting, being killed, a second
 * start, another computer, a moved clock, and losing or regaining focus. Those that concern the
 * session go through the stage, while focus and pause are set directly on the engine.
 */
#include "app/folder_lock.h"
#include "app/script/command.h"
#include "app/script/stage.h"

namespace voyage {
namespace {

void Restart(Stage& stage, const Arguments& arguments) {
    // The word that may follow is handed to Quit; without one it gets an empty text.
    stage.Quit(arguments.Count() > 0 ? arguments.Text(0) : "");
}

void StartAgain(Stage& stage, const Arguments& arguments) {
    // Plays a second start while the game runs. Here it is right that the lock can't be had, since
    // the running game should hold the folder; only then is the link left for it. The lock object
    // is temporary and gone before that.
    if (FolderLock(stage.DataFolder()).IsHeld())
        throw ScriptError("a second game has got the data folder");
    Device::LeaveLink(stage.DataFolder(), arguments.Text(0));
}

void SitDownAt(Stage& stage, const Arguments& arguments) {
    stage.SitDownAt(arguments.Count() > 0 ? arguments.Text(0) : "");
}

void Kill(Stage& stage, const Arguments&) {
    stage.Kill();
}

void MoveClock(Stage& stage, const Arguments& arguments) {
    const std::string& way = arguments.Text(0);
    // stod reads the sign and the number and stops at the unit, so "+25h" gives 25 and "-10m"
    // gives -10. The last letter then chooses the unit.
    const double number = std::stod(way);
    stage.MoveClock(way.ends_with("h")   ? TimeSpan::FromHours(number)
                    : way.ends_with("m") ? TimeSpan::FromMinutes(number)
                    : way.ends_with("d") ? TimeSpan::FromDays(number)
                                         : throw ScriptError("write +25h, +10m or +2d"));
}

void LoseFocus(Stage&, const Arguments&) {
    Engine::Get().SetFocused(false);
}

void RegainFocus(Stage&, const Arguments&) {
    Engine::Get().SetFocused(true);
}

void Minimise(Stage&, const Arguments&) {
    // Focus goes before the pause begins, and Restore undoes the two in reverse order, so the game
    // never has focus while paused through these commands.
    Engine::Get().SetFocused(false);
    Engine::Get().SetPaused(true);
}

void Restore(Stage&, const Arguments&) {
    Engine::Get().SetPaused(false);
    Engine::Get().SetFocused(true);
}

void ExpectPage(Stage& stage, const Arguments& arguments) {
    // With no page opened the found value is "none", so a script can also check that nothing was
    // opened.
    arguments.Compare(0, "the last page", stage.OpenedPages().empty() ? "none" : stage.OpenedPages().back());
}

constexpr Command COMMANDS[] = {
    {"restart", Restart},        {"kill", Kill},          {"clock", MoveClock}, {"focus off", LoseFocus},
    {"focus on", RegainFocus},   {"minimise", Minimise},  {"restore", Restore}, {"expect page", ExpectPage},
    {"start again", StartAgain}, {"computer", SitDownAt},
};

}  // namespace

std::span<const Command> DeviceCommands() {
    return COMMANDS;
}

}  // namespace voyage
