#pragma once

#include <cstdint>
#include <vector>

namespace voyage {

class Canvas;

/// Something that covers the screen: a camera, the root of the windows. All running ones are drawn in order of depth. A
/// component is one by having this as a second base class.
class ScreenLayer {
public:
    ScreenLayer();
    virtual ~ScreenLayer();
    ScreenLayer(const ScreenLayer&) = delete;

    virtual float Depth() const = 0;
    virtual void Draw(Canvas& canvas) = 0;
    /// The count of `Changes` when it last began to look otherwise.
    virtual std::uint64_t ChangedAt() const;

    /// Those that are to be drawn, the rearmost first.
    static std::vector<ScreenLayer*> Running();
};

}  // namespace voyage
