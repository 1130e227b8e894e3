#pragma once

#include "engine/draw/driver.h"

namespace voyage {

/// Shows frames by another driver, and reports an error when the screen then shows something else than the same frame
/// drawn the plain way, or something new although no change was marked. For play scripts.
class ComparedDriver final : public Driver {
public:
    explicit ComparedDriver(std::unique_ptr<Driver> driver) : Driver(driver->Renderer()), m_Driver(std::move(driver)) {}

    SDL_Texture* MakeTexture(SDL_TextureAccess access, int width, int height) override {
        return m_Driver->MakeTexture(access, width, height);
    }
    void ReturnMemory() override { m_Driver->ReturnMemory(); }
    std::vector<PicturePart> PartsOf(const Pixels& pixels) const override { return m_Driver->PartsOf(pixels); }
    std::vector<SDL_Rect> Show(const TriangleList& frame) override;
    void Forget() override { m_Driver->Forget(); }

private:
    std::vector<Uint32> Look() const;
    std::vector<Uint32> LookWhole(const TriangleList& frame);

    std::unique_ptr<Driver> m_Driver;
    std::vector<Uint32> m_Shown;
    std::uint64_t m_Changes = 0;
};

}  // namespace voyage
