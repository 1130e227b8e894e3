/*
 * Redraws only the places of a frame that differ from the last one. Two pictures are kept: the
 * frame as last drawn, and a still layer with the first triangles of the list, which seldom
 * change. Each frame is compared with the marks of the last, then the still layer is mended or
 * chosen anew, and the changed places are built from it with the remaining triangles on top. The
 * finished places are copied to the window or the texture that is drawn into.
 */
#include "engine/draw/software/software_driver.h"

#include <algorithm>

#include <malloc.h>

#include "engine/draw/heap.h"
#include "engine/draw/software/mesa.h"
#include "engine/draw/software/picture_parts.h"

namespace voyage {
namespace {

constexpr float MOST_MENDED = 0.1f;        // of the screen: what is larger may move on
constexpr int FRAMES_WATCHED = 8;          // until it is decided anew what stands still
constexpr int MOST_MENDINGS = 2;           // in these frames: what changes more often doesn't
constexpr std::size_t WORTH_KEEPING = 20;  // triangles

// Counts from the start up to the first difference, because only an unbroken beginning can lie
// beneath all the rest. If triangle 40 of 100 is the first with another look, counted from 0, the
// answer is 40.
std::size_t CountSame(std::span<const TriangleMark> a, std::span<const TriangleMark> b) {
    const auto looksSame = [](const TriangleMark& one, const TriangleMark& other) {
        return one.m_Look == other.m_Look;
    };
    return std::ranges::mismatch(a, b, looksSame).in1 - a.begin();
}

}  // namespace

bool SoftwareDriver::Suits(SDL_Renderer& renderer) {
    SDL_RendererInfo info;
    return Mesa::IsDrawing(renderer) ||
           (SDL_GetRendererInfo(&renderer, &info) == 0 && info.flags & SDL_RENDERER_SOFTWARE);
}

SoftwareDriver::SoftwareDriver(SDL_Renderer& renderer) : Driver(renderer), m_IsMesa(Mesa::IsDrawing(renderer)) {}

// The renderer must still exist here, because SDL destroys a renderer's textures along with it.
SoftwareDriver::~SoftwareDriver() {
    SDL_DestroyTexture(m_Frame.m_Picture);
    SDL_DestroyTexture(m_Still.m_Picture);
}

SDL_Texture* SoftwareDriver::MakeTexture(SDL_TextureAccess access, int width, int height) {
    Heap::KeepLargeBlocks();  // the room is made twice
    SDL_Texture* texture = Driver::MakeTexture(access, width, height);
    // SDL's own software renderer has no OpenGL to be asked.
    if (m_IsMesa)
        Mesa::UseOrderOfScreen(texture, width, height);
    Heap::ReturnLargeBlocks();
    return texture;
}

void SoftwareDriver::ReturnMemory() {
    malloc_trim(0);  // textures lie on the heap, where their gaps would stay for good
}

std::vector<PicturePart> SoftwareDriver::PartsOf(const Pixels& pixels) const {
    return FindParts(pixels);
}

std::vector<SDL_Rect> SoftwareDriver::Show(const TriangleList& frame) {
    Resize();
    std::vector<TriangleMark> marks = frame.Marks();
    const std::size_t same = CountSame(marks, m_Marks);
    // An empty beginning never counts as unchanged, so the first frame and the one after Forget
    // are drawn in any case.
    if (same > 0 && same == marks.size() && same == m_Marks.size())
        return {};
    // Has to come before KeepStill, which reads the new marks.
    m_Marks = std::move(marks);
    KeepStill(frame, same);

    ScreenTiles tiles(m_Width, m_Height);
    tiles.Add(m_Marks);
    // The sums belong to what the picture holds now, so they are replaced only after the drawing.
    std::vector<SDL_Rect> changed = tiles.FindChanged(m_Frame.m_Tiles);
    Draw(m_Frame.m_Picture, changed, frame, m_StillCount, m_Marks.size());
    m_Frame.m_Tiles = std::move(tiles);
    if (!SDL_GetRenderTarget(&Renderer())) {  // a window may show anything by now
        Copy(m_Frame.m_Picture, {0, 0, m_Width, m_Height});
        return changed;
    }
    // The texture still has the last frame everywhere else.
    for (const SDL_Rect& place : changed)
        Copy(m_Frame.m_Picture, place);
    if (m_IsMesa)
        Mesa::Finish(Renderer());
    return changed;
}

void SoftwareDriver::Resize() {
    int width = 0, height = 0;
    SDL_GetRendererOutputSize(&Renderer(), &width, &height);
    if (width == m_Width && height == m_Height)
        return;
    m_Width = width;
    m_Height = height;
    for (Layer* layer : {&m_Frame, &m_Still}) {
        SDL_DestroyTexture(layer->m_Picture);
        layer->m_Picture = MakeTexture(SDL_TEXTUREACCESS_TARGET, width, height);
        // Copies have to replace what is there, pixel for pixel, without blending or smoothing.
        SDL_SetTextureBlendMode(layer->m_Picture, SDL_BLENDMODE_NONE);
        SDL_SetTextureScaleMode(layer->m_Picture, SDL_ScaleModeNearest);
    }
    // The new textures hold nothing yet, so no comparison with the old sums may spare them a
    // drawing.
    Forget();
}

void SoftwareDriver::KeepStill(const TriangleList& frame, std::size_t same) {
    // Something in the still layer has changed. It is mended at once if that takes no more than a
    // tenth of the screen, and otherwise given up until the next decision.
    if (same < m_StillCount) {
        ++m_Mended;
        DrawStill(frame, std::min(m_StillCount, m_Marks.size()), MOST_MENDED);
    }
    m_LeastSame = std::min(m_LeastSame, same);
    if (++m_Frames < FRAMES_WATCHED)
        return;
    // The layer grows only when it gains more than 20 triangles: with 100 in it, 121 are enough
    // and 120 are not. After more than two mendings it is cut back to what stayed the same in all
    // the watched frames.
    if (m_LeastSame > m_StillCount + WORTH_KEEPING || m_Mended > MOST_MENDINGS)
        DrawStill(frame, m_LeastSame, 1);
    m_LeastSame = m_Marks.size();
    m_Frames = m_Mended = 0;
}

void SoftwareDriver::DrawStill(const TriangleList& frame, std::size_t count, float mostDrawn) {
    ScreenTiles tiles(m_Width, m_Height);
    tiles.Add(std::span(m_Marks).first(count));
    const std::vector<SDL_Rect> places = tiles.FindChanged(m_Still.m_Tiles);
    int pixels = 0;
    for (const SDL_Rect& place : places)
        pixels += place.w * place.h;
    // With a limit of 1 this never happens, since the places don't overlap and so cover at most
    // the screen.
    if (static_cast<float>(pixels) > mostDrawn * static_cast<float>(m_Width * m_Height))
        count = 0;
    // A growing layer keeps its picture: from 100 to 150, only triangles 100 to 149 are drawn. If
    // it shrinks or is mended, its changed places start from black.
    const std::size_t known = m_StillCount < count ? m_StillCount : 0;  // more of them go on top
    m_StillCount = count;
    // Without triangles the picture is out of date. Empty sums make the next use redraw all of it.
    m_Still.m_Tiles = count > 0 ? std::move(tiles) : ScreenTiles();
    if (count > 0)
        Draw(m_Still.m_Picture, places, frame, known, count);
}

void SoftwareDriver::Draw(SDL_Texture* picture, std::span<const SDL_Rect> places, const TriangleList& frame,
                          std::size_t from, std::size_t to) {
    SDL_Texture* screen = SDL_GetRenderTarget(&Renderer());
    SDL_SetRenderTarget(&Renderer(), picture);
    SDL_SetRenderDrawColor(&Renderer(), 0, 0, 0, 255);
    // Places start from black, or from the still layer when the frame is drawn over it. The still
    // layer itself needs neither when it grows, because its earlier triangles are already there.
    for (const SDL_Rect& place : places)  // first all copies, because each waits until what was drawn is there
        if (from == 0)
            SDL_RenderFillRect(&Renderer(), &place);
        else if (picture != m_Still.m_Picture)
            Copy(m_Still.m_Picture, place);
    for (const SDL_Rect& place : places)
        frame.ShowInside(Renderer(), place, 3 * from, 3 * to);
    // Callers go on with the target they had set, and Show copies to it.
    SDL_SetRenderTarget(&Renderer(), screen);
}

void SoftwareDriver::Copy(SDL_Texture* picture, const SDL_Rect& part) {
    if (m_IsMesa)
        Mesa::Copy(Renderer(), picture, part);
    else
        SDL_RenderCopy(&Renderer(), picture, &part, &part);
}

// Without marks nothing is the same, and without sums the whole screen counts as changed. The
// count of 0 keeps the old still picture from being copied into the next frame.
void SoftwareDriver::Forget() {
    m_Marks.clear();
    m_Frame.m_Tiles = m_Still.m_Tiles = {};
    m_StillCount = 0;
}

}  // namespace voyage
