/*
 * Keeps drawings in textures and finds them again by key. Small ones share pages, filled shelf by
 * shelf; a large one has a page to itself. Add only reserves a place, and Fill then uploads the
 * pixels. Pages note the frame of their last use, which decides what DropUnused gives up. Room is
 * never freed singly: whole pages go, together with their entries, and patches that callers still
 * hold for them become invalid.
 */
#include "engine/draw/texture_store.h"

#include <algorithm>

#include "engine/draw/picture_drawing.h"

namespace voyage {
namespace {

constexpr int PAGE_SIZE = 1024;
constexpr int MOST_SHARED = 512;   // larger drawings have a texture of their own
constexpr int BORDER = 1;          // transparent, so that turned edges come out smooth
constexpr float MOST_ROOM = 1.3f;  // how much higher than a drawing its shelf may be while there is room for another
constexpr int FRAMES_UNTIL_CROWDED = 300;
constexpr int MOST_SHARED_PAGES = 10;

SDL_BlendMode MultipliedBlending() {
    // For colours already multiplied by their opacity: the source is added as it is, and the
    // background is weakened by the source's opacity.
    return SDL_ComposeCustomBlendMode(SDL_BLENDFACTOR_ONE, SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA, SDL_BLENDOPERATION_ADD,
                                      SDL_BLENDFACTOR_ONE, SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA, SDL_BLENDOPERATION_ADD);
}

// Takes the opacity back out of the colours, for ordinary blending. With alpha 128 a channel of 64
// becomes (64 * 255 + 64) / 128 = 128. Adding half of alpha rounds; alpha 0 must not reach the
// division.
std::uint32_t Divide(std::uint32_t pixel) {
    const std::uint32_t alpha = pixel >> 24;
    if (alpha == 0 || alpha == 255)
        return pixel;
    std::uint32_t result = alpha << 24;
    for (int i = 0; i < 3; ++i)
        result |= std::min(255u, ((pixel >> 8 * i & 255) * 255 + alpha / 2) / alpha) << 8 * i;
    return result;
}

/// Null when the page has no room left.
TexturePage::Shelf* FindShelf(TexturePage& page, int width, int height) {
    // The lowest shelf that still takes the drawing wastes the least height.
    TexturePage::Shelf* lowest = nullptr;
    for (TexturePage::Shelf& shelf : page.m_Shelves)
        if (shelf.m_Used + width <= page.m_Width && height <= shelf.m_Height &&
            (!lowest || shelf.m_Height < lowest->m_Height))
            lowest = &shelf;
    const int top = page.m_Shelves.empty() ? 0 : page.m_Shelves.back().m_Top + page.m_Shelves.back().m_Height;
    const bool isFull = top + height > page.m_Height;
    // A drawing 20 high accepts a shelf of up to 26. A higher one is used only when the page has
    // no room for a new shelf, and if none fits either, the result is null.
    if (isFull || (lowest && lowest->m_Height <= height * MOST_ROOM))
        return lowest;
    return &page.m_Shelves.emplace_back(TexturePage::Shelf{top, height, 0});
}

Patch Put(TexturePage& page, TexturePage::Shelf& shelf, int width, int height) {
    // The patch describes the drawing without its border, while the shelf advances by the width
    // with both borders.
    const Patch patch{&page, shelf.m_Used + BORDER, shelf.m_Top + BORDER, width, height};
    shelf.m_Used += width + 2 * BORDER;
    return patch;
}

}  // namespace

TexturePage::~TexturePage() {
    SDL_DestroyTexture(m_Texture);
}

TextureStore::TextureStore(Driver& driver) : m_Driver(driver) {
    // Not every renderer takes a composed blend mode, so one pixel is tried first. The answer must
    // be known before any page is made, as AddPage and Fill depend on it.
    SDL_Texture* trial = driver.MakeTexture(SDL_TEXTUREACCESS_STATIC, 1, 1);
    m_IsMultiplied = SDL_SetTextureBlendMode(trial, MultipliedBlending()) == 0;
    SDL_DestroyTexture(trial);
    SDL_SetRenderDrawBlendMode(&driver.Renderer(), m_IsMultiplied ? MultipliedBlending() : SDL_BLENDMODE_BLEND);
}

const Patch* TextureStore::Find(const PatchKey& key) {
    const auto found = m_Entries.find(key);
    if (found == m_Entries.end())
        return nullptr;
    // Looking a patch up counts as use and protects its page from DropUnused in this frame.
    found->second.m_Patch.m_Page->m_LastUse = m_Frame;
    return &found->second.m_Patch;
}

const Patch* TextureStore::FindLargest(const PatchKey& key, std::uint64_t sameBits) {
    PatchKey largest;
    int width = 0;
    // Forms may differ outside `sameBits`: 1101 and 1001 match under the mask 0011, as their only
    // difference lies beyond it. This goes through all entries, unlike Find.
    for (const auto& [other, entry] : m_Entries)
        if (other.m_Owner == key.m_Owner && ((other.m_Form ^ key.m_Form) & sameBits) == 0 &&
            entry.m_Patch.m_Width > width) {
            largest = other;
            width = entry.m_Patch.m_Width;
        }
    return Find(largest);
}

const Patch& TextureStore::Add(const PatchKey& key, int width, int height, std::shared_ptr<const void> owner) {
    Entry& entry = m_Entries[key];
    // The entry holds the owner until its page is dropped. Adding a key again takes a new place;
    // the old one stays occupied.
    entry = {Place(width, height), std::move(owner)};
    entry.m_Patch.m_Page->m_LastUse = m_Frame;
    return entry.m_Patch;
}

void TextureStore::Fill(const Patch& patch, Pixels pixels) {
    // Must come before the division below, so that the driver judges the pixels as they were
    // drawn.
    if (!patch.m_Page->m_IsShared)
        patch.m_Page->m_Parts = m_Driver.PartsOf(pixels);
    if (!m_IsMultiplied)
        std::ranges::transform(pixels.m_Data, pixels.m_Data.begin(), Divide);
    const int width = patch.m_Width + 2 * BORDER, height = patch.m_Height + 2 * BORDER;
    const int left = patch.m_Left - BORDER, top = patch.m_Top - BORDER;
    const bool isFitting = pixels.m_Width == patch.m_Width && pixels.m_Height == patch.m_Height;
    if (isFitting && !patch.m_Page->m_IsShared) {  // to copy a large one takes as long as to draw it
        // One strip of zeros, long enough for the longest side, serves all four edges. They must
        // be written because a new texture's contents are undefined.
        const std::vector<std::uint32_t> line(static_cast<std::size_t>(std::max(width, height)) * BORDER);
        Upload(*patch.m_Page, {left, top, width, BORDER}, line);
        Upload(*patch.m_Page, {left, top + height - BORDER, width, BORDER}, line);
        Upload(*patch.m_Page, {left, top, BORDER, height}, line);
        Upload(*patch.m_Page, {left + width - BORDER, top, BORDER, height}, line);
        return Upload(*patch.m_Page, {patch.m_Left, patch.m_Top, patch.m_Width, patch.m_Height}, pixels.m_Data);
    }
    // Starts out transparent. A drawing smaller than its patch leaves the rest so, and a larger
    // one is cut off. The first pixel lands at index width + 1, inside the border.
    std::vector<std::uint32_t> bordered(static_cast<std::size_t>(width) * height);
    for (int y = 0; y < std::min(patch.m_Height, pixels.m_Height); ++y)
        std::copy_n(pixels.m_Data.begin() + static_cast<std::ptrdiff_t>(y) * pixels.m_Width,
                    std::min(patch.m_Width, pixels.m_Width),
                    bordered.begin() + static_cast<std::ptrdiff_t>(y + BORDER) * width + BORDER);
    Upload(*patch.m_Page, {left, top, width, height}, bordered);
}

void TextureStore::Upload(const TexturePage& page, const SDL_Rect& place, const std::vector<std::uint32_t>& pixels) {
    // The pitch is that of the source rows, which are packed without gaps.
    SDL_UpdateTexture(page.m_Texture, &place, pixels.data(), place.w * static_cast<int>(sizeof(std::uint32_t)));
}

void TextureStore::Use(const std::set<SDL_Texture*>& textures) {
    for (TexturePage& page : m_Pages)
        if (textures.contains(page.m_Texture))
            page.m_LastUse = m_Frame;
}

bool TextureStore::DropUnused(std::size_t mostPixels) {
    std::vector<const TexturePage*> pages;
    for (const TexturePage& page : m_Pages)
        pages.push_back(&page);
    // Newest first, so that the sum below spends the allowance on the pages used last.
    std::ranges::stable_sort(pages, std::ranges::greater(), &TexturePage::m_LastUse);
    std::size_t pixels = 0;
    for (const TexturePage* page : pages) {
        pixels += static_cast<std::size_t>(page->m_Width) * page->m_Height;
        // With 3000000 pixels allowed, the third page of 1024 by 1024 exceeds it and goes, with
        // all pages used no later than it. Pages of the current frame stay even beyond the limit.
        // `last` is a copy because the page it comes from is erased during Drop.
        if (pixels > mostPixels && page->m_LastUse != m_Frame)
            return Drop([last = page->m_LastUse](const TexturePage& other) { return other.m_LastUse <= last; });
    }
    return false;
}

// True from the eleventh shared page on, but not within 300 frames of the last clearing, so that a
// scene which needs that many isn't cleared again and again.
bool TextureStore::IsCrowded() const {
    // Beginning anew costs a few milliseconds.
    return m_Frame - m_ClearedAt > FRAMES_UNTIL_CROWDED &&
           std::ranges::count(m_Pages, true, &TexturePage::m_IsShared) > MOST_SHARED_PAGES;
}

bool TextureStore::DropShared() {
    m_ClearedAt = m_Frame;
    return Drop([](const TexturePage& page) { return page.m_IsShared; });
}

template <class Condition>
bool TextureStore::Drop(Condition isDropped) {
    if (std::ranges::none_of(m_Pages, isDropped))
        return false;
    // Entries go first: the condition reads their pages, which must still exist.
    std::erase_if(m_Entries, [&](const auto& entry) { return isDropped(*entry.second.m_Patch.m_Page); });
    m_Pages.remove_if(isDropped);
    return true;
}

TexturePage& TextureStore::AddPage(int width, int height, bool isShared) {
    SDL_Texture* texture = m_Driver.MakeTexture(SDL_TEXTUREACCESS_STATIC, width, height);
    SDL_SetTextureBlendMode(texture, m_IsMultiplied ? MultipliedBlending() : SDL_BLENDMODE_BLEND);
    SDL_SetTextureScaleMode(texture, SDL_ScaleModeLinear);
    TexturePage& page = m_Pages.emplace_back();
    page.m_Texture = texture;
    page.m_Width = width;
    page.m_Height = height;
    page.m_IsShared = isShared;
    return page;
}

Patch TextureStore::Place(int width, int height) {
    const int wide = width + 2 * BORDER, high = height + 2 * BORDER;
    // Judged without the border: 512 is still shared, 513 gets its own page.
    if (width > MOST_SHARED || height > MOST_SHARED) {
        TexturePage& page = AddPage(wide, high, false);
        // Counts as one whole part until Fill lets the driver divide it.
        page.m_Parts = {{0, 0, width, height, false}};
        return {&page, BORDER, BORDER, width, height};
    }
    for (TexturePage& page : m_Pages)
        if (auto* shelf = page.m_IsShared ? FindShelf(page, wide, high) : nullptr)
            return Put(page, *shelf, width, height);
    TexturePage& page = AddPage(PAGE_SIZE, PAGE_SIZE, true);
    // Can't be null: a drawing with its border is at most 514 either way, and the new page is
    // empty.
    return Put(page, *FindShelf(page, wide, high), width, height);
}

}  // namespace voyage
