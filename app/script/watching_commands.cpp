/*
 * Script commands that watch the game: they let it run, wait for things to appear or go, compare
 * what is there, or put it out for a person to see. The table ties each command's words to a
 * function that gets the stage and the arguments. The waiting ones hand a condition and a failure
 * text to the stage; the comparing ones throw a ScriptError or leave the verdict to Compare and
 * Errors.
 */
#include <iostream>

#include "app/script/command.h"
#include "app/script/inspector.h"
#include "app/script/on_screen.h"
#include "app/script/stage.h"
#include "engine/base/log.h"
#include "engine/base/log_file.h"
#include "engine/data/files.h"
#include "engine/draw/screen.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/text.h"

namespace voyage {
namespace {

void Run(Stage& stage, const Arguments& arguments) {
    stage.Run(arguments.Seconds(0));
}

void Await(Stage& stage, const Arguments& arguments) {
    const std::string& name = arguments.Text(0);
    stage.Wait(name + " did not come", arguments.Seconds(1), [&] { return OnScreen::IsReady(name); });
}

void Gone(Stage& stage, const Arguments& arguments) {
    const std::string& name = arguments.Text(0);
    stage.Wait(name + " is still there", arguments.Seconds(1), [&] { return !OnScreen::Find(name); });
}

void ExpectMember(Stage&, const Arguments& arguments) {
    arguments.Compare(1, arguments.Text(0), ReadMember(arguments.Text(0)));
}

void ExpectText(Stage&, const Arguments& arguments) {
    const Text* text = OnScreen::Get(arguments.Text(0)).m_Object->GetBelow<Text>();
    if (!text)
        throw ScriptError(arguments.Text(0) + " has no text");
    // Two arguments ask for exactly that text. Any more make it a comparison, which Compare reads
    // from argument 1 on.
    if (arguments.Count() > 2)
        arguments.Compare(1, arguments.Text(0), text->GetText());
    else if (text->GetText() != arguments.Text(1))
        throw ScriptError(arguments.Text(0) + " is \"" + text->GetText() + "\"");
}

void ExpectLog(Stage& stage, const Arguments& arguments) {
    // A log that cannot be read counts as empty, so the command fails with an empty log in its
    // message instead of stopping here.
    const std::string log = Files::Read(stage.DataFolder() / LogFile::NAME).value_or("");
    if (log.find(arguments.Text(0)) == log.npos)
        throw ScriptError("the log is \"" + log + "\"");
}

void ExpectError(Stage&, const Arguments& arguments) {
    Errors::Expect(arguments.Text(0));
}

void Show(Stage&, const Arguments& arguments) {
    std::cout << arguments.Text(0) << ": " << ReadMember(arguments.Text(0)) << std::endl;
}

void Shot(Stage&, const Arguments& arguments) {
    Screen::Get().Save(arguments.Text(0));
}

constexpr Command COMMANDS[] = {
    {"run", Run},
    {"await", Await},
    {"gone", Gone},
    {"expect", ExpectMember},
    {"expect text", ExpectText},
    {"expect log", ExpectLog},
    {"expect error", ExpectError},
    {"show", Show},
    {"shot", Shot},
};

}  // namespace

std::span<const Command> WatchingCommands() {
    // The span only points at the table, which lives as long as the program.
    return COMMANDS;
}

}  // namespace voyage
