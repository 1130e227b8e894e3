/*
 * Starts the listening, into a file if one is named, and compares the loudest sample heard with
 * what the script expects.
 */
#include <string>

#include "app/script/command.h"
#include "app/script/sound_recorder.h"
#include "app/script/stage.h"

namespace voyage {
namespace {

void Listen(Stage& stage, const Arguments& arguments) {
    stage.Listen(arguments.Count() > 0 ? arguments.Text(0) : "");
}

// TakePeak also resets the peak, so each expectation covers only the sound since the one before.
void ExpectPeak(Stage& stage, const Arguments& arguments) {
    arguments.Compare(0, "the peak", std::to_string(stage.Recorder().TakePeak()));
}

constexpr Command COMMANDS[] = {
    {"listen", Listen},
    {"expect peak", ExpectPeak},
};

}  // namespace

std::span<const Command> SoundCommands() {
    return COMMANDS;
}

}  // namespace voyage
