/*
 * Turns a name or the bytes of a file into a shared, unchanging picture and answers questions
 * about its measures. Names go through a catalog that the first lookup makes; bytes are only
 * measured and wrapped, with the anchor in the middle. An empty sprite is a normal value here: its
 * name is empty and its measures are zero. The asset type at the end lets a sprite be read,
 * written and copied by its name.
 */
#include "engine/draw/sprite.h"

#include "engine/base/per_run.h"
#include "engine/data/picture_file.h"
#include "engine/draw/picture.h"
#include "engine/draw/picture_catalog.h"

namespace voyage {
namespace {

PerRun<std::shared_ptr<PictureCatalog>> ms_Catalog;

}  // namespace

Sprite Sprite::Named(std::string_view name) {
    if (!*ms_Catalog)
        ms_Catalog = std::make_shared<PictureCatalog>();
    return Sprite((*ms_Catalog)->Find(name));
}

Sprite Sprite::FromBytes(std::string_view bytes) {
    const Vector2 size = PictureFile::Measure(bytes);
    if (size.x <= 0)
        return {};
    auto picture = std::make_shared<Picture>();
    picture->m_Size = size;
    picture->m_Anchor = size / 2.0f;
    picture->m_Bytes = bytes;
    picture->m_IsSvg = PictureFile::KindOf(bytes) == PictureFile::Kind::SVG;
    return Sprite(std::move(picture));
}

const std::string& Sprite::Name() const {
    static const std::string none;
    return m_Picture ? m_Picture->m_Name : none;
}

Vector2 Sprite::Size() const {
    if (!m_Picture)
        return {0, 0};
    const Borders& pad = m_Picture->m_Pad;
    return m_Picture->m_Size - Vector2(pad.m_Left + pad.m_Right, pad.m_Top + pad.m_Bottom);
}

Vector2 Sprite::Anchor() const {
    if (!m_Picture)
        return {0, 0};
    const Vector2 anchor = m_Picture->m_Anchor;
    // The stored anchor counts from the upper left corner with padding, the result from the lower
    // left corner without it: height 100, lower padding 10 and anchor.y 30 give 60.
    return {anchor.x - m_Picture->m_Pad.m_Left, m_Picture->m_Size.y - m_Picture->m_Pad.m_Bottom - anchor.y};
}

Sprite::Borders Sprite::Pad() const {
    return m_Picture ? m_Picture->m_Pad : Borders{};
}
Sprite::Borders Sprite::Slice() const {
    return m_Picture ? m_Picture->m_Slice : Borders{};
}
bool Sprite::IsSliced() const {
    return Slice().m_Left + Slice().m_Right + Slice().m_Top + Slice().m_Bottom > 0;
}

const ValueType& TypeOf(const Sprite*) {
    static const AssetType type{
        {Shape::ASSET, "sprite"},
        [](void* value, const std::string& name) {
            auto& sprite = *static_cast<Sprite*>(value);
            sprite = name.empty() ? Sprite() : Sprite::Named(name);
            // An empty name succeeds and clears the sprite; a name without a picture clears it
            // too, but fails.
            return name.empty() || sprite;
        },
        [](const void* value) { return static_cast<const Sprite*>(value)->Name(); },
        [](void* to, const void* from) { *static_cast<Sprite*>(to) = *static_cast<const Sprite*>(from); }};
    return type;
}

}  // namespace voyage
