#pragma once

#include <atomic>
#include <filesystem>
#include <future>

#include "engine/draw/picture_drawing.h"
#include "engine/draw/workers.h"

namespace voyage {

struct Picture;

/// Draws pictures in worker threads. Drawings of the content are slow to make, so they are kept in a folder, where the
/// next start finds them. Lives as long as the screen.
class PictureWorkshop {
public:
    explicit PictureWorkshop(std::filesystem::path folder);
    ~PictureWorkshop();

    /// `grey` is how much of the colour goes, from 0 to 1.
    std::future<Pixels> Order(const Picture& picture, int width, int height, float grey);

private:
    std::filesystem::path m_Folder;
    std::atomic<bool> m_HasKept = false;  ///< something new, so that the folder has grown
    Workers m_Workers;
};

}  // namespace voyage
