/*
 * Command line entry that hands two folders to WritePackage and turns the outcome into an exit
 * code: 0 for success, 1 for a failed run, 2 for wrong use.
 */
#include <exception>
#include <iostream>
#include <string_view>

#include "engine/base/fatal_error.h"
#include "tools/package.h"

int main(int count, char** arguments) {
    if (count != 3) {
        // Help that was asked for is a result and goes to the output; otherwise the same line is
        // an error.
        const bool isAsked = count == 2 && std::string_view(arguments[1]) == "--help";
        (isAsked ? std::cout : std::cerr) << "voyage_pack CONTENT PACKAGE: writes a package from the folder content/\n";
        return isAsked ? 0 : 2;
    }
    try {
        voyage::WritePackage(arguments[1], arguments[2]);
    } catch (const voyage::FatalError& error) {
        std::cerr << "voyage_pack: " << error.m_Reason << '\n';
        return 1;
    } catch (const std::exception& error) {
        std::cerr << "voyage_pack: " << error.what() << '\n';
        return 1;
    }
    return 0;
}
