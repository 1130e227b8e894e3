#include <exception>
#include <iostream>

#include "app/level_lab.h"

int main(int count, char** arguments) {
    if (count < 2) {
        std::cerr << "voyage_levels LAYOUT...: plays each layout 4000 times and prints how often it was cleared\n";
        return 2;
    }
    try {
        const voyage::LevelLab lab;
        for (int i = 1; i < count; ++i)
            std::cout << arguments[i] << ' ' << lab.Open(arguments[i]).GetClearRate(4000) << std::endl;
    } catch (const std::exception& error) {
        std::cerr << "voyage_levels: " << error.what() << '\n';
        return 1;
    }
    return 0;
}
