/*
 * Plays as many steps as its argument says, and turns what a step throws into a ScriptError with
 * the seed, the step and the last lines, which is what somebody needs to play it again.
 */
#include <iostream>

#include "app/script/command.h"
#include "app/script/monkey.h"
#include "app/script/stage.h"

namespace voyage {
namespace {

void LetTheMonkeyPlay(Stage& stage, const Arguments& arguments) {
    const std::uint64_t seed = Engine::Get().GetOptions().m_Seed;
    // Zero stands for no seed given, so it can't be played.
    if (seed == 0)
        throw ScriptError("start this script with a --seed, so that it can be played again");
    Monkey monkey(stage, seed);
    for (int step = 1; step <= arguments.Whole(0); ++step) {
        try {
            monkey.Step();
        } catch (const std::exception& fault) {
            throw ScriptError("seed " + std::to_string(seed) + ", step " + std::to_string(step) + ": " + fault.what() +
                              "\nThe last lines:\n" + monkey.LastLines());
        }
    }
}

constexpr Command COMMANDS[] = {{"monkey", LetTheMonkeyPlay}};

}  // namespace

std::span<const Command> MonkeyCommands() {
    return COMMANDS;
}

}  // namespace voyage
