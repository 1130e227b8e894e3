// Draws a picture with the reader that the game uses: svg2png IN.svg OUT.png WIDTH HEIGHT
// g++ svg2png.cpp -o svg2png $(pkg-config --cflags --libs sdl2 SDL2_image)
#include <cstdio>
#include <cstdlib>

#include <SDL.h>
#include <SDL_image.h>

int main(int count, char** arguments) {
    if (count != 5)
        return 2;
    SDL_RWops* file = SDL_RWFromFile(arguments[1], "rb");
    SDL_Surface* picture = file ? IMG_LoadSizedSVG_RW(file, std::atoi(arguments[3]), std::atoi(arguments[4])) : nullptr;
    if (picture && IMG_SavePNG(picture, arguments[2]) == 0)
        return 0;
    std::fprintf(stderr, "%s\n", SDL_GetError());
    return 1;
}
