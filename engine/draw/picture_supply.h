#pragma once

#include <future>
#include <memory>
#include <unordered_map>
#include <utility>
#include <vector>

#include "engine/draw/picture_workshop.h"
#include "engine/draw/texture_store.h"

namespace voyage {

struct Picture;

/// Gives every picture as sharp as it is shown. Missing ones are drawn side by side while the rest of the frame is put
/// together. Lives as long as the screen.
class PictureSupply {
public:
    PictureSupply(TextureStore& textures, std::filesystem::path folder)
        : m_Textures(textures), m_Workshop(std::move(folder)) {}

    /// `sharpness` is the number of pixels for each unit of the picture; `grey` is how much of the colour goes.
    const Patch& Get(const std::shared_ptr<const Picture>& picture, float sharpness, float grey);
    /// Begins to draw it now, for a later frame.
    void Prepare(const std::shared_ptr<const Picture>& picture, float sharpness);
    /// Whether this frame has shown each picture as the next one will.
    bool IsComplete() const { return m_Awaited.empty() && !m_HasMadeDo; }
    /// Waits until all drawings of this frame are there.
    void Finish();

    /// The pixels a unit at which most pictures are shown: the size of the window. They are drawn for exactly that.
    void SetUsualSharpness(float sharpness);
    /// For when the window changes its size: no frame waits for a picture of which another size is at hand.
    void SetMakingDo(bool isMakingDo) { m_IsMakingDo = isMakingDo; }
    /// Whether that has happened since the last call.
    bool TakeHasMadeDo() { return std::exchange(m_HasMadeDo, false); }

    /// With every step of the game: drops what was prepared long ago and never shown.
    void Tidy();

private:
    struct Form {
        int m_Width, m_Height;
        PatchKey m_Key;
    };
    struct Order {
        std::shared_ptr<const Picture> m_Picture;
        std::future<Pixels> m_Pixels;
        int m_Age = 0;  ///< steps of the game
    };
    Form FormFor(const Picture& picture, float sharpness, float grey) const;
    Order& Prepare(const std::shared_ptr<const Picture>& picture, const Form& form, float grey);

    TextureStore& m_Textures;
    PictureWorkshop m_Workshop;
    float m_UsualSharpness = 1;
    bool m_IsMakingDo = false;
    bool m_HasMadeDo = false;
    std::vector<std::pair<Patch, Order>> m_Awaited;
    std::unordered_map<PatchKey, Order, PatchKeyHash> m_Prepared;
};

}  // namespace voyage
