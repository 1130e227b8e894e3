#pragma once

#include <chrono>
#include <filesystem>
#include <memory>

#include "engine/base/service.h"
#include "engine/base/vector.h"

namespace voyage {

class Sprite;

/// The window, or a picture of the same size without one. The view is 1024 units wide and 576 (16:9) to 768 (4:3) high;
/// around it hangs the options' `m_Surround`.
class Screen : public Service<Screen> {
public:
    virtual ~Screen() = default;

    virtual Vector2 ViewSize() const = 0;
    /// From window points (y down) to view units (0, 0 in the middle, y up), and back.
    virtual Vector2 ToView(Vector2 windowPoint) const = 0;
    virtual Vector2 ToWindow(Vector2 viewPoint) const = 0;
    virtual void SetSize(int width, int height) = 0;
    /// The window before all others, as far as the desktop lets it.
    virtual void ComeForward() = 0;
    /// Where in the view the player types, so that an input method shows its choices there.
    virtual void SetTypingPlace(const Rect& place) = 0;
    /// Begins to draw a picture in the background, so that it is there when it is first shown at that scale.
    virtual void Prepare(const Sprite& sprite, float scale = 1) = 0;
    /// Draws now, whatever has changed, and writes a PNG.
    virtual void Save(const std::filesystem::path& file) = 0;

    /// Engine only: hands the window's events on to `Input`; draws when something has changed.
    virtual void TakeEvents() = 0;
    /// Returns as soon as there is one to take.
    virtual void AwaitEvents(std::chrono::milliseconds longest) = 0;
    virtual void DrawIfChanged() = 0;
    /// Engine only: most of what was drawn so far belonged to a scene that is gone.
    virtual void ForgetPictures() = 0;
};

/// Engine only: the screen that the engine's options ask for. Without a display it measures, but draws nothing.
std::unique_ptr<Screen> OpenScreen();

}  // namespace voyage
