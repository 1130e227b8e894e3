/*
 * Prints how often each named layout is cleared, or answers questions from its input line by line.
 * One lab serves the whole run, and the first exception ends it with status 1.
 */
#include <exception>
#include <iostream>
#include <string>
#include <vector>

#include <CLI/CLI.hpp>

#include "app/level_lab.h"
#include "engine/base/fatal_error.h"

int main(int count, char** arguments) {
    std::vector<std::string> layouts;
    bool isAsked = false;
    CLI::App program("Plays levels by the game's own rules, without a screen");
    program.add_option("layouts", layouts, "files named like World_1_Level_5.json: prints how often each is cleared");
    program.add_flag("--ask", isAsked, "answers each line of its input, as content/tuning/source/trials.py asks them");
    // Exactly one of the two: neither files nor --ask is refused, and so are both together.
    program.require_option(1);
    CLI11_PARSE(program, count, arguments);
    try {
        voyage::LevelLab lab;
        for (const std::string& layout : layouts)
            std::cout << layout << ' ' << lab.Open(layout).GetClearRate(4000) << std::endl;
        // Without --ask the input is not touched. Each answer is flushed, as an asker at a pipe
        // may wait for it before the next question.
        for (std::string question; isAsked && std::getline(std::cin, question);)
            std::cout << lab.Answer(question) << std::endl;
    } catch (const voyage::FatalError& error) {
        std::cerr << "voyage_levels: " << error.m_Reason << '\n';
        return 1;
    } catch (const std::exception& error) {
        std::cerr << "voyage_levels: " << error.what() << '\n';
        return 1;
    }
    return 0;
}
