/*
 * Makes pixels from a picture's source in worker threads, with a folder of packed drawings to save
 * work. Order reads the source on the caller's thread and gives the rest to a worker, which takes
 * a kept drawing or makes and keeps one, then applies grey and blur. Only SVG drawings are kept.
 * Errors with the folder cost time but no picture, and the destructor trims it if something was
 * added.
 */
#include "engine/draw/picture_workshop.h"

#include <algorithm>
#include <cmath>
#include <fstream>
#include <sstream>

#include <unistd.h>
#include <zlib.h>

#include "engine/content/content.h"
#include "engine/data/files.h"
#include "engine/draw/picture.h"

namespace voyage {
namespace {

namespace fs = std::filesystem;

constexpr std::uintmax_t MOST_BYTES = 256 << 20;  // several maps in 4K
constexpr int VERSION = 2;                        // to be raised when pictures come out differently than before

// The name holds all that the drawing depends on, so a changed source, size or VERSION leads to
// another file, and old ones are left to Tidy.
std::string KeptName(const std::string& source, int width, int height) {
    std::ostringstream name;
    name << std::hex << std::hash<std::string>()(source) << std::dec << '_' << width << 'x' << height << '_' << VERSION;
    return std::move(name).str();
}

/// Empty when the file is missing or damaged.
Pixels ReadKept(const fs::path& file, int width, int height) {
    const auto packed = Files::TryRead(file);
    if (!packed)
        return {};
    Pixels pixels{width, height, std::vector<std::uint32_t>(static_cast<std::size_t>(width) * height)};
    uLongf size = pixels.m_Data.size() * sizeof(std::uint32_t);
    const uLongf expected = size;
    // The file holds bare pixels without measures, so it must unpack to exactly the size that its
    // name promises.
    if (uncompress(reinterpret_cast<Bytef*>(pixels.m_Data.data()), &size,
                   reinterpret_cast<const Bytef*>(packed->data()), packed->size()) != Z_OK ||
        size != expected)
        return {};
    std::error_code error;
    // Marks the file as just used, since Tidy goes by this time.
    fs::last_write_time(file, fs::file_time_type::clock::now(), error);
    return pixels;
}

/// A game without room on its disk draws all the same, so errors don't matter here.
void Keep(const fs::path& file, const Pixels& pixels) {
    const uLong size = pixels.m_Data.size() * sizeof(std::uint32_t);
    // Room for the worst case; compress2 then sets the true size, and just that much is written.
    uLongf packedSize = compressBound(size);
    std::string packed(packedSize, '\0');
    compress2(reinterpret_cast<Bytef*>(packed.data()), &packedSize,
              reinterpret_cast<const Bytef*>(pixels.m_Data.data()), size, Z_BEST_SPEED);
    // Written beside and then renamed: another game may read the same folder.
    const fs::path unfinished = file.string() + '.' + std::to_string(getpid());
    std::ofstream stream(unfinished, std::ios::binary);
    stream.write(packed.data(), static_cast<std::streamsize>(packedSize));
    // Closed before the check, because a full disk may show itself only when the last bytes are
    // flushed.
    stream.close();
    std::error_code error;
    if (stream)
        fs::rename(unfinished, file, error);
    else
        fs::remove(unfinished, error);
}

/// Drawings for window sizes and pictures of the past go, those first that were used longest ago.
void Tidy(const fs::path& folder) {
    struct File {
        fs::file_time_type m_Time;
        std::uintmax_t m_Size;
        fs::path m_Path;
    };
    std::vector<File> files;
    std::uintmax_t sum = 0;
    std::error_code error;
    for (const auto& entry : fs::directory_iterator(folder, error)) {
        const File file{entry.last_write_time(error), entry.file_size(error), entry.path()};
        if (error)
            continue;
        sum += file.m_Size;
        files.push_back(file);
    }
    if (sum <= MOST_BYTES)
        return;
    std::ranges::sort(files, {}, &File::m_Time);
    // Goes down to half the limit, so that the next few drawings don't call for tidying again: of
    // 300 MiB, the oldest go until at most 128 are left. Files that could not be removed still
    // count.
    for (const File& file : files)
        if (sum > MOST_BYTES / 2 && fs::remove(file.m_Path, error))
            sum -= file.m_Size;
}

}  // namespace

PictureWorkshop::PictureWorkshop(fs::path folder) : m_Folder(std::move(folder)) {
    std::error_code error;
    // If this fails, nothing is found or kept, and each picture is drawn afresh.
    fs::create_directories(m_Folder, error);
}

PictureWorkshop::~PictureWorkshop() {
    if (m_HasKept)
        Tidy(m_Folder);
}

std::future<Pixels> PictureWorkshop::Order(const Picture& picture, int width, int height, float grey) {
    // From the picture's units to pixels: a blur of 8 in a picture 400 wide, drawn 100 wide, is 2.
    const int blur = static_cast<int>(std::lround(picture.m_Blur * static_cast<float>(width) / picture.m_Size.x));
    // Source and numbers are copied, since the picture may be gone when a worker gets to it.
    // `this` is not, so the job must not outlive the workshop.
    const auto draw = [this,
                       source = picture.m_File.empty() ? picture.m_Bytes : Content::Read(picture.m_File).value_or(""),
                       isKept = picture.m_IsSvg, width, height, grey, blur] {
        const fs::path file = m_Folder / KeptName(source, width, height);
        Pixels pixels;
        if (isKept)
            pixels = ReadKept(file, width, height);
        if (pixels.m_Data.empty()) {
            pixels = DrawSource(source, width, height);
            if (isKept && !pixels.m_Data.empty()) {
                Keep(file, pixels);
                m_HasKept = true;
            }
        }
        // Grey and blur come after keeping, so one file serves all shades of a drawing.
        if (grey > 0)
            MakeGrey(pixels, grey);
        if (blur > 0)
            Blur(pixels, blur);
        return pixels;
    };
    // A packaged_task cannot be copied; sharing it gives a job that can, and keeps it alive here
    // until the future is taken.
    const auto job = std::make_shared<std::packaged_task<Pixels()>>(draw);
    m_Workers.Give([job] { (*job)(); });
    return job->get_future();
}

}  // namespace voyage
