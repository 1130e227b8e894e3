/*
 * Talks to the X server past SDL, for window matters that need Xlib itself. Each function builds a
 * `Place`, which asks SDL for the display and window handles, and gives up when the display is
 * null. `Fetch` and `LetGoOfMouse` send events made by hand and then flush, because Xlib buffers
 * what it sends; `IsAway` asks the server and uses the answer.
 */
#include "engine/draw/x11_window.h"

#include <memory>

#include <SDL_syswm.h>
#include <X11/Xatom.h>
#include <X11/Xlib.h>

namespace voyage {
namespace {

constexpr long BY_PLAYER = 2;  // else the desktop might only let the window blink

struct Place {
    Display* m_Display = nullptr;  ///< null under Wayland
    Window m_Window = None;

    explicit Place(SDL_Window& window) {
        SDL_SysWMinfo info;
        // SDL reads the version before it fills in the rest, so it must be set before the call.
        SDL_VERSION(&info.version);
        if (!SDL_GetWindowWMInfo(&window, &info) || info.subsystem != SDL_SYSWM_X11)
            return;
        m_Display = info.info.x11.display;
        m_Window = info.info.x11.window;
    }

    Atom Name(const char* name) const { return XInternAtom(m_Display, name, False); }

    /// As any program may ask the window manager.
    void Ask(const char* request, long first, long second) const {
        XEvent event{};
        event.xclient.type = ClientMessage;
        event.xclient.window = m_Window;
        event.xclient.message_type = Name(request);
        event.xclient.format = 32;
        event.xclient.data.l[0] = first;
        event.xclient.data.l[1] = second;
        XSendEvent(m_Display, DefaultRootWindow(m_Display), False, SubstructureNotifyMask | SubstructureRedirectMask,
                   &event);
    }
};

}  // namespace

void X11Window::Fetch(SDL_Window& window) {
    const Place place(window);
    if (!place.m_Display)
        return;
    Atom type = None;
    int format = 0;
    unsigned long count = 0, left = 0;
    unsigned char* bytes = nullptr;
    // Reads one 32-bit item. Where the root window lacks the property, `count` stays 0 and the
    // move to another desktop is left out.
    XGetWindowProperty(place.m_Display, DefaultRootWindow(place.m_Display), place.Name("_NET_CURRENT_DESKTOP"), 0, 1,
                       False, XA_CARDINAL, &type, &format, &count, &left, &bytes);
    const std::unique_ptr<unsigned char, decltype(&XFree)> desktop(bytes, XFree);
    // Xlib hands out items of format 32 as `long`, even where that has 64 bits, hence the cast.
    if (count == 1)
        place.Ask("_NET_WM_DESKTOP", *reinterpret_cast<const long*>(bytes), BY_PLAYER);
    place.Ask("_NET_ACTIVE_WINDOW", BY_PLAYER, CurrentTime);
    XFlush(place.m_Display);
}

void X11Window::LetGoOfMouse(SDL_Window& window) {
    const Place place(window);
    if (!place.m_Display)
        return;
    XEvent event{};
    event.xbutton.type = ButtonRelease;
    event.xbutton.window = place.m_Window;
    event.xbutton.button = Button1;
    // With an empty mask the server delivers the event to the client that made the window, which
    // is this program.
    XSendEvent(place.m_Display, place.m_Window, False, NoEventMask, &event);
    XFlush(place.m_Display);
}

bool X11Window::IsAway(SDL_Window& window) {
    const Place place(window);
    XWindowAttributes facts;
    // A mapped window whose frame is unmapped counts as unviewable, so a hidden frame shows here,
    // too.
    return place.m_Display && XGetWindowAttributes(place.m_Display, place.m_Window, &facts) &&
           facts.map_state != IsViewable;
}

}  // namespace voyage
