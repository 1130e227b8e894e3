#include "engine/draw/sdl_screen.h"

#include <algorithm>
#include <cstdlib>
#include <memory>
#include <stdexcept>
#include <string>
#include <thread>
#include <utility>

#include <SDL_image.h>
#include <glm/common.hpp>

#include "engine/base/log.h"
#include "engine/content/content.h"
#include "engine/draw/compared_driver.h"
#include "engine/draw/heap.h"
#include "engine/draw/picture.h"
#include "engine/draw/screen_layer.h"
#include "engine/draw/window_place.h"
#include "engine/draw/x11_window.h"
#include "engine/input/input.h"
#include "engine/scene/changes.h"
#include "engine/scene/scenes.h"

namespace voyage {
namespace {

constexpr int LEAST_WIDTH = 512, LEAST_HEIGHT = 288;
constexpr int ICON_SIZE = 128;
constexpr Uint64 RESIZE_PAUSE = 250;  // ms without a change until pictures are drawn for the new size

[[noreturn]] void Fail(const std::string& what) {
    throw std::runtime_error(what + ": " + SDL_GetError());
}

/// Letters that are not Latin lie on keys that also have a Latin name, by which shortcuts know them.
std::string KeyName(const SDL_Keysym& key) {
    // A character beyond ASCII whose code isn't derived from the key's position: a Cyrillic letter
    // on the A key is reported as "A", while F1 keeps its own name.
    const bool isForeign = key.sym >= 0x80 && !(key.sym & SDLK_SCANCODE_MASK);
    return isForeign ? SDL_GetScancodeName(key.scancode) : SDL_GetKeyName(key.sym);
}

/// Drawings depend on the content alone, so all games of a user share them.
std::filesystem::path DrawingsFolder(const Engine::Options& options) {
    // A variable that is set but empty counts as missing.
    if (const char* cache = std::getenv("XDG_CACHE_HOME"); cache && *cache)
        return std::filesystem::path(cache) / "voyage/drawings";
    if (const char* home = std::getenv("HOME"); home && *home)
        return std::filesystem::path(home) / ".cache/voyage/drawings";
    return options.m_Data / "drawings";
}

/// Else it lies on a curtain, which hides what is behind it.
bool IsInView(Vector2 place, Vector2 viewSize) {
    constexpr float ROUNDING = 0.1f;
    // Positive where the place lies outside: in a view 1024 wide, x = 512.05 is 0.05 beyond and
    // still counts as inside.
    const Vector2 beyond = glm::abs(place) - viewSize / 2.0f;
    return std::max(beyond.x, beyond.y) < ROUNDING;
}

}  // namespace

SdlScreen::SdlScreen(const Engine::Options& options)
    : m_IsWindow(options.m_Display == Engine::Display::WINDOW),
      m_DrawsFrames(options.m_Display != Engine::Display::PICTURES),
      m_IsCompared(options.m_Display == Engine::Display::COMPARED) {
    Heap::ReturnLargeBlocks();
    try {
        Open(options);
    } catch (...) {
        // The destructor doesn't run for an object whose constructor throws, so SDL has to be shut
        // down here.
        SDL_QuitSubSystem(SDL_INIT_VIDEO);
        throw;
    }
    StartDrawing();
    if (!options.m_Surround.empty())
        m_Surround = Sprite::Named(options.m_Surround);
    if (m_IsWindow && !options.m_Icon.empty())
        SetIcon(Sprite::Named(options.m_Icon));
}

// Runs at the start and again when DrawIfChanged replaces a makeshift easel, so it relies on
// nothing but the easel and the options. The size is set before the sharpness, which follows from
// it.
void SdlScreen::StartDrawing() {
    const Engine::Options& options = Engine::Get().GetOptions();
    m_Driver = m_Easel->MakeDriver();
    if (m_IsCompared)
        m_Driver = std::make_unique<ComparedDriver>(std::move(m_Driver));
    m_Canvas.emplace(*m_Driver, DrawingsFolder(options));
    if (m_IsWindow)
        Resize();
    else
        SetSize(options.m_Width, options.m_Height);
    MakePicturesSharp();
}

void SdlScreen::Open(const Engine::Options& options) {
    SDL_SetHint(SDL_HINT_POLL_SENTINEL, "0");  // or events behind the mark of a wait would be taken a frame too late
    SDL_SetHint(SDL_HINT_VIDEO_X11_NET_WM_BYPASS_COMPOSITOR, "0");
    SDL_SetHint(SDL_HINT_IME_SUPPORT_EXTENDED_TEXT, "1");
    SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");  // or the click that brings the focus might be lost
    SDL_SetHint(SDL_HINT_VIDEODRIVER, m_IsWindow ? "x11,wayland" : "offscreen");
    if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0)
        Fail("no display");
    // SDL holds the screen saver back unless told otherwise.
    SDL_EnableScreenSaver();
    // The window stays hidden until ShowWindow has its first pictures ready.
    const Uint32 flags = SDL_WINDOW_HIDDEN | (m_IsWindow ? SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI : 0);
    SDL_Rect place{SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, options.m_Width, options.m_Height};
    if (m_IsWindow && !options.m_IsSizeExact)
        place = FindWindowPlace(place.w, place.h);
    m_Window = SDL_CreateWindow(options.m_Title.c_str(), place.x, place.y, place.w, place.h, flags);
    if (!m_Window)
        Fail("no window");
    m_Easel.emplace(*m_Window, m_IsWindow);
    if (m_IsWindow) {
        SDL_SetWindowMinimumSize(m_Window, LEAST_WIDTH, LEAST_HEIGHT);
        SDL_StartTextInput();
    }
}

void SdlScreen::SetIcon(const Sprite& icon) {
    Pixels pixels =
        icon ? DrawSource(Content::Read(icon.GetPicture()->m_File).value_or(""), ICON_SIZE, ICON_SIZE) : Pixels{};
    if (pixels.m_Data.empty())
        return;
    // The surface only borrows the pixels, which therefore have to outlive it; a row takes four
    // bytes for each pixel. SDL keeps a copy of its own for the icon, so both may go afterwards.
    SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormatFrom(pixels.m_Data.data(), pixels.m_Width, pixels.m_Height, 32,
                                                              pixels.m_Width * 4, SDL_PIXELFORMAT_ARGB8888);
    SDL_SetWindowIcon(m_Window, surface);
    SDL_FreeSurface(surface);
}

SdlScreen::~SdlScreen() {
    // The canvas holds a reference to the driver, which came from the easel, which in turn draws
    // into the window.
    m_Canvas.reset();
    m_Driver.reset();
    m_Easel.reset();
    SDL_DestroyWindow(m_Window);
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
}

// Points and pixels differ on dense displays: with 2 pixels a point, the window point (100, 50) is
// the pixel (200, 100).
Vector2 SdlScreen::ToView(Vector2 windowPoint) const {
    return m_Viewport.ToView()(windowPoint * m_PixelsPerPoint);
}
Vector2 SdlScreen::ToWindow(Vector2 viewPoint) const {
    return m_Viewport.ToPixels()(viewPoint) / m_PixelsPerPoint;
}

void SdlScreen::SetSize(int width, int height) {
    if (m_IsWindow)
        SDL_SetWindowSize(m_Window, width, height);
    else
        m_Easel->SetSize(*m_Driver, width, height);
    Resize();
}

void SdlScreen::ComeForward() {
    if (!m_IsWindow)
        return;
    X11Window::Fetch(*m_Window);
    SDL_RaiseWindow(m_Window);
}

void SdlScreen::SetTypingPlace(const Rect& place) {
    // The upper left corner in the window is the one with the larger y in the view, because y runs
    // the other way there. Taken like this, width and height come out positive.
    const Vector2 corner = ToWindow({place.x, place.y + place.height});
    const Vector2 size = ToWindow({place.x + place.width, place.y}) - corner;
    const SDL_Rect rect{static_cast<int>(corner.x), static_cast<int>(corner.y), static_cast<int>(size.x),
                        static_cast<int>(size.y)};
    SDL_SetTextInputRect(&rect);
}

// Reads the size that the window really has, whoever changed it, and derives the viewport from it.
// Pictures aren't drawn for the new scale yet, since while someone drags the edge that would be
// for nothing.
void SdlScreen::Resize() {
    int width = 0, height = 0;
    SDL_Point points;
    SDL_GetWindowSize(m_Window, &points.x, &points.y);
    if (m_IsWindow)
        m_Easel->SetSize(*m_Driver, points.x, points.y);
    SDL_GetRendererOutputSize(&m_Easel->Renderer(), &width, &height);
    // An output 2000 pixels wide for 1000 points gives 2; the lower limit of 1 prevents a division
    // by zero.
    m_PixelsPerPoint = m_IsWindow ? static_cast<float>(width) / static_cast<float>(std::max(points.x, 1)) : 1;
    m_Viewport = Viewport(static_cast<float>(width), static_cast<float>(height));
    // DrawIfChanged counts its pause from here, so a further change of size begins it anew.
    m_LastResize = SDL_GetTicks64();
    m_Driver->Forget();
    m_Canvas->Pictures().SetMakingDo(m_IsWindow);
    Scenes::SetViewSize(m_Viewport.ViewSize());
    Changes::Mark();
}

void SdlScreen::MakePicturesSharp() {
    // Remembers the scale that the pictures are made for; as long as it differs from the
    // viewport's, sharper ones are still due.
    m_Sharpness = m_Viewport.Scale();
    m_Canvas->Pictures().SetUsualSharpness(m_Sharpness);
    Changes::Mark();
}

// The scale is relative to the view, so the window's own comes on top.
void SdlScreen::Prepare(const Sprite& sprite, float scale) {
    if (sprite)
        m_Canvas->Pictures().Prepare(sprite.GetPicture(), scale * m_Viewport.Scale());
}

void SdlScreen::DrawIfChanged() {
    m_Canvas->Pictures().Tidy();
    if (m_Sharpness != m_Viewport.Scale() && SDL_GetTicks64() - m_LastResize > RESIZE_PAUSE)
        MakePicturesSharp();
    if (m_IsCompared) {
        // Draws once with the kept layers and, further down, once without them, so that the driver
        // gets the same frame put together in both ways.
        Draw();
        m_Canvas->ForgetLayers();  // put together anew, nothing may look otherwise
    } else if (!m_DrawsFrames || m_IsHidden || Changes::Count() == m_DrawnChanges) {
        return;
    }
    if (m_IsWindow && !m_IsShown)
        ShowWindow();
    m_Easel->Show(Draw());
    if (m_Easel->IsMakeshift()) {
        // What was built on the easel has to go before it settles. StartDrawing marks a change, so
        // the next call draws the frame again.
        m_Canvas.reset();
        m_Driver.reset();
        m_Easel->Settle();
        return StartDrawing();
    }
    if (m_Canvas->Pictures().TakeHasMadeDo())
        Changes::Mark();  // to look for the sharp ones again
    else if (m_Sharpness == m_Viewport.Scale())
        m_Canvas->Pictures().SetMakingDo(false);
}

std::vector<SDL_Rect> SdlScreen::Draw() {
    // Noted before the layers draw, so that a change marked meanwhile leads to another frame.
    m_DrawnChanges = Changes::Count();
    PutTogether();
    return m_Canvas->Finish();
}

void SdlScreen::PutTogether() {
    m_Canvas->Begin(m_Viewport);
    m_Canvas->DrawAround(m_Surround);
    for (ScreenLayer* layer : ScreenLayer::Running())
        m_Canvas->Draw(*layer);
}

void SdlScreen::ShowWindow() {
    m_IsShown = true;
    // This frame is not shown; putting it together only makes the layers ask for their pictures.
    // The next one begins with an empty list again.
    PutTogether();
    m_Canvas->Pictures().Finish();  // an open window would stay black until they are drawn
    // In pixels, and computed anew with each call, so that the size before showing can be compared
    // with the one after.
    const auto size = [this] { return m_Viewport.WindowSize() * m_Viewport.Scale(); };
    const Vector2 planned = size();
    SDL_ShowWindow(m_Window);
    SDL_PumpEvents();
    Resize();  // the desktop may have given it another size: what is drawn will do until there is better
    MakePicturesSharp();
    if (size() != planned && !m_Easel->IsMakeshift())
        SDL_RenderPresent(&m_Easel->Renderer());  // or OpenGL would cut the first frame to the planned size
}

// Pictures of another sharpness aren't accepted here, and the whole frame is drawn even if nothing
// has changed.
void SdlScreen::Save(const std::filesystem::path& file) {
    MakePicturesSharp();
    m_Canvas->Pictures().SetMakingDo(false);
    if (m_IsWindow)
        m_Driver->Forget();  // its last frame may be gone
    // The pixels have to be read before the frame is shown, since what the renderer holds after
    // that is undefined. The changed places are therefore kept until then.
    const std::vector<SDL_Rect> changed = Draw();
    int width = 0, height = 0;
    SDL_GetRendererOutputSize(&m_Easel->Renderer(), &width, &height);
    SDL_Surface* picture = SDL_CreateRGBSurfaceWithFormat(0, width, height, 24, SDL_PIXELFORMAT_RGB24);
    // Stops at the first step that fails, so nothing is read into a missing surface; freeing one
    // that is null does no harm.
    const bool isSaved = picture &&
                         SDL_RenderReadPixels(&m_Easel->Renderer(), nullptr, SDL_PIXELFORMAT_RGB24, picture->pixels,
                                              picture->pitch) == 0 &&
                         IMG_SavePNG(picture, file.c_str()) == 0;
    SDL_FreeSurface(picture);
    if (m_IsWindow)
        m_Easel->Show(changed);  // the next frame only brings what changes after this one
    if (!isSaved)
        Fail("no picture " + file.string());
}

void SdlScreen::TakeEvents() {
    for (SDL_Event event; SDL_PollEvent(&event);)
        Take(event);
    const Uint32 flags = SDL_GetWindowFlags(m_Window);
    // Losing the focus alone doesn't pause the game: the window also has to be away, and must have
    // been shown before.
    const bool isAway = m_IsShown && !(flags & SDL_WINDOW_INPUT_FOCUS) && X11Window::IsAway(*m_Window);
    const bool isHidden = isAway || flags & SDL_WINDOW_MINIMIZED;
    // The engine only hears of it when the state flips, not each time events are taken.
    if (std::exchange(m_IsHidden, isHidden) != isHidden)
        Engine::Get().SetPaused(isHidden);
}

void SdlScreen::AwaitEvents(std::chrono::milliseconds longest) {
    if (!m_IsWindow)
        return std::this_thread::sleep_for(longest);
    // Without a place to put it, the event stays in the queue, where TakeEvents finds it.
    SDL_WaitEventTimeout(nullptr, static_cast<int>(longest.count()));
}

void SdlScreen::Take(const SDL_Event& event) {
    Input& input = Input::Get();
    // Touches arrive as a mouse, too.
    const auto place = [this](Sint32 x, Sint32 y) { return ToView({static_cast<float>(x), static_cast<float>(y)}); };
    switch (event.type) {
        case SDL_QUIT:
            return Engine::Get().Quit();
        case SDL_WINDOWEVENT:
            return TakeWindowEvent(event.window.event);
        case SDL_RENDER_TARGETS_RESET:
        case SDL_RENDER_DEVICE_RESET:
            // The contents of textures or targets are lost, so the driver can't build on its last
            // frame.
            m_Driver->Forget();
            return Changes::Mark();
        case SDL_MOUSEMOTION:
            return input.Move(place(event.motion.x, event.motion.y));
        case SDL_MOUSEBUTTONDOWN:
            // Only presses are confined to the view. Moves and releases count everywhere, so that
            // a drag which ends on the curtain still comes to its end.
            if (const Vector2 pressed = place(event.button.x, event.button.y);
                event.button.button == SDL_BUTTON_LEFT && IsInView(pressed, ViewSize()))
                input.Press(pressed);
            return;
        case SDL_MOUSEBUTTONUP:
            if (event.button.button == SDL_BUTTON_LEFT)
                input.Release(place(event.button.x, event.button.y));
            return;
        case SDL_MOUSEWHEEL:
            return input.Scroll(event.wheel.preciseY);
        case SDL_TEXTINPUT:
            return input.Type(event.text.text);
        case SDL_TEXTEDITING:
            return input.Compose(event.edit.text);
        case SDL_TEXTEDITING_EXT:
            input.Compose(event.editExt.text);
            // Unlike the shorter event, this one carries text that SDL has allocated and leaves to
            // the receiver to free, so it has to be passed on first.
            return SDL_free(event.editExt.text);
        case SDL_KEYDOWN:
            return input.PressKey(KeyName(event.key.keysym));
        case SDL_KEYUP:
            return input.ReleaseKey(KeyName(event.key.keysym));
        default:
            return;
    }
}

void SdlScreen::TakeWindowEvent(Uint8 event) {
    switch (event) {
        case SDL_WINDOWEVENT_CLOSE:
            return Engine::Get().Quit();
        // Comes after changes by the program as well as by the user.
        case SDL_WINDOWEVENT_SIZE_CHANGED:
            return Resize();
        case SDL_WINDOWEVENT_EXPOSED:
            m_Driver->Forget();
            return Changes::Mark();
        case SDL_WINDOWEVENT_FOCUS_GAINED:
            return Engine::Get().SetFocused(true);
        case SDL_WINDOWEVENT_FOCUS_LOST:
            X11Window::LetGoOfMouse(*m_Window);
            // Whoever watches a play may turn to another window, and it goes on.
            return Engine::Get().SetFocused(Engine::Get().GetOptions().m_IsStepped);
        default:
            return;
    }
}

}  // namespace voyage

#ifdef __SANITIZE_ADDRESS__
/// What a graphics driver keeps would seem lost once its library is gone, so here none is ever unloaded.
extern "C" int dlclose(void*) {
    // Zero means success, so callers go on as if the library had been closed.
    return 0;
}
#endif
