#include "engine/draw/window_place.h"

#include <algorithm>
#include <cstdint>
#include <cstdlib>
#include <cstring>
#include <memory>
#include <string>
#include <string_view>

#include <SDL_video.h>
#include <X11/Xatom.h>
#include <X11/Xlib.h>

namespace voyage {
namespace {

constexpr float USUAL_DPI = 96;
constexpr float TITLE_BAR = 40;  // of an unscaled window

/// What the desktop's settings program has on its window for all others, in the format of XSETTINGS.
std::string ReadSettings(Display* display) {
    XGrabServer(display);  // or its window could vanish in between; closing the display ends this
    const Window owner = XGetSelectionOwner(display, XInternAtom(display, "_XSETTINGS_S0", False));
    const Atom name = XInternAtom(display, "_XSETTINGS_SETTINGS", False);
    constexpr long MOST_WORDS = 65536;
    Atom type = None;
    int format = 0;
    unsigned long count = 0, left = 0;
    unsigned char* bytes = nullptr;
    if (owner != None)
        XGetWindowProperty(display, owner, name, 0, MOST_WORDS, False, name, &type, &format, &count, &left, &bytes);
    const std::unique_ptr<unsigned char, decltype(&XFree)> end(bytes, XFree);
    return bytes ? std::string(reinterpret_cast<char*>(bytes), count) : "";
}

/// Xfce, for one, says only there that it doubles all windows.
float ReadWindowScale(Display* display) {
    constexpr std::string_view NAME = "Gdk/WindowScalingFactor";
    constexpr std::size_t TO_VALUE = NAME.size() + 1 + 4;  // the name ends at a whole word, and a serial number follows
    const std::string settings = ReadSettings(display);
    const std::size_t place = settings.find(NAME);
    std::int32_t scale = 1;
    if (place != settings.npos && place + TO_VALUE + sizeof(scale) <= settings.size())
        std::memcpy(&scale, settings.data() + place + TO_VALUE, sizeof(scale));
    return static_cast<float>(scale);
}

/// 2 for 200 %.
float ReadScale() {
    if (std::string_view(SDL_GetCurrentVideoDriver()) != "x11")
        return 1;  // Wayland counts in points that are scaled already
    const std::unique_ptr<Display, decltype(&XCloseDisplay)> display(XOpenDisplay(nullptr), XCloseDisplay);
    if (!display)
        return 1;
    const char* dpi = XGetDefault(display.get(), "Xft", "dpi");
    return std::max({1.0f, ReadWindowScale(display.get()), dpi ? std::strtof(dpi, nullptr) / USUAL_DPI : 1});
}

}  // namespace

SDL_Rect FindWindowPlace(int width, int height) {
    SDL_Rect room;
    if (SDL_GetDisplayUsableBounds(0, &room) != 0)
        return {SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, width, height};
    const float desktopScale = ReadScale();
    const int titleBar = static_cast<int>(TITLE_BAR * desktopScale);
    const float scale = std::min({desktopScale, static_cast<float>(room.w) / static_cast<float>(width),
                                  static_cast<float>(room.h - titleBar) / static_cast<float>(height)});
    const SDL_Point size{static_cast<int>(static_cast<float>(width) * scale),
                         static_cast<int>(static_cast<float>(height) * scale)};
    return {room.x + (room.w - size.x) / 2, room.y + (room.h - titleBar - size.y) / 2, size.x, size.y};
}

}  // namespace voyage
