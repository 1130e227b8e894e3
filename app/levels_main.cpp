#include <exception>
#include <iostream>
#include <string>
#include <vector>

#include <CLI/CLI.hpp>

#include "app/level_lab.h"

int main(int count, char** arguments) {
    std::vector<std::string> layouts;
    CLI::App program("Plays each layout 4000 times and prints how often it was cleared");
    program.add_option("layouts", layouts, "files named like World_1_Level_5.json")->required();
    CLI11_PARSE(program, count, arguments);
    try {
        const voyage::LevelLab lab;
        for (const std::string& layout : layouts)
            std::cout << layout << ' ' << lab.Open(layout).GetClearRate(4000) << std::endl;
    } catch (const std::exception& error) {
        std::cerr << "voyage_levels: " << error.what() << '\n';
        return 1;
    }
    return 0;
}
