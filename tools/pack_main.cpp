#include <exception>
#include <iostream>

#include "tools/package.h"

int main(int count, char** arguments) {
    if (count != 3) {
        std::cerr << "voyage_pack CONTENT PACKAGE: writes a package from the folder content/\n";
        return 2;
    }
    try {
        voyage::WritePackage(arguments[1], arguments[2]);
    } catch (const std::exception& error) {
        std::cerr << "voyage_pack: " << error.what() << '\n';
        return 1;
    }
    return 0;
}
