#pragma once

#include <cstdint>
#include <list>
#include <memory>
#include <set>
#include <unordered_map>
#include <vector>

#include "engine/draw/driver.h"

namespace voyage {

/// A texture that holds many small drawings, or one large one.
struct TexturePage {
    struct Shelf {
        int m_Top, m_Height, m_Used;
    };

    ~TexturePage();

    SDL_Texture* m_Texture = nullptr;
    int m_Width = 0, m_Height = 0;
    bool m_IsShared = false;
    std::vector<Shelf> m_Shelves;
    int m_LastUse = 0;                 ///< the last frame that showed something of it
    std::vector<PicturePart> m_Parts;  ///< of a large drawing
};

/// The place of a drawing in a texture, with one transparent pixel around it.
struct Patch {
    TexturePage* m_Page = nullptr;
    int m_Left = 0, m_Top = 0, m_Width = 0, m_Height = 0;
};

/// Names a drawing: whose it is, and in which form.
struct PatchKey {
    const void* m_Owner = nullptr;
    std::uint64_t m_Form = 0;

    friend bool operator==(const PatchKey&, const PatchKey&) = default;
};
struct PatchKeyHash {
    std::size_t operator()(const PatchKey& key) const {
        return std::hash<const void*>()(key.m_Owner) ^ key.m_Form * 0x9E3779B97F4A7C15u;
    }
};

/// Keeps drawn pictures and letters in a few textures, so that a frame takes few calls: a map 33 in place of 418, which
/// serves graphics cards most. When they are too many, those that were shown longest ago are dropped, and drawn again
/// when they are needed. Lives as long as the screen.
class TextureStore {
public:
    explicit TextureStore(Driver& driver);

    /// Null when it has to be added.
    const Patch* Find(const PatchKey& key);
    /// Among the owner's drawings whose form is the same in these bits. Null when there is none.
    const Patch* FindLargest(const PatchKey& key, std::uint64_t sameBits);
    /// Room for a drawing, to be filled before the frame is shown. The store keeps the owner, so that no other can come
    /// to stand at its address.
    const Patch& Add(const PatchKey& key, int width, int height, std::shared_ptr<const void> owner);
    void Fill(const Patch& patch, Pixels pixels);

    /// What was kept of an earlier frame shows these textures again.
    void Use(const std::set<SDL_Texture*>& textures);

    /// What is asked for from now on belongs to a new frame.
    void BeginFrame() { ++m_Frame; }
    /// Drops what the last frame didn't show until the rest takes no more than `mostPixels`. Answers whether there was
    /// anything to drop.
    bool DropUnused(std::size_t mostPixels);
    /// The textures of many small drawings fill up with what is no longer shown beside what is.
    bool IsCrowded() const;
    /// These textures, whatever they show.
    bool DropShared();

    /// Whether colours are multiplied with the opacity, in textures and in what is drawn with them.
    bool IsMultiplied() const { return m_IsMultiplied; }

private:
    struct Entry {
        Patch m_Patch;
        std::shared_ptr<const void> m_Owner;
    };

    TexturePage& AddPage(int width, int height, bool isShared);
    Patch Place(int width, int height);
    void Upload(const TexturePage& page, const SDL_Rect& place, const std::vector<std::uint32_t>& pixels);
    template <class Condition>
    bool Drop(Condition isDropped);

    Driver& m_Driver;
    bool m_IsMultiplied = true;
    std::list<TexturePage> m_Pages;
    std::unordered_map<PatchKey, Entry, PatchKeyHash> m_Entries;
    int m_Frame = 0;
    int m_ClearedAt = 0;  ///< the frame after which no shared texture was left
};

}  // namespace voyage
