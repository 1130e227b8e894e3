/*
 * Turns a path into a template, a copy of it or a filled pool, and tells the content system how to
 * read and write such a path. Templates are found by the last part alone; the folders only choose
 * the pool.
 */
#include "game/storage/resources_asset.h"

#include <stdexcept>

#include "engine/content/content.h"
#include "engine/scene/scene_object.h"
#include "game/core/pools/pool_manager.h"

namespace voyage {

std::string ResourcesAsset::GetPoolPath() const {
    // "a/b/c" gives "a/b"; a path without a slash has no folders and gives an empty text.
    const auto end = m_Path.rfind('/');
    return end == m_Path.npos ? "" : m_Path.substr(0, end);
}

std::string ResourcesAsset::GetName() const {
    // Without a slash rfind gives npos, and adding one wraps round to 0, so the whole path is the
    // name.
    return m_Path.substr(m_Path.rfind('/') + 1);
}

SceneObject* ResourcesAsset::Load() const {
    return Content::Template(GetName());
}

SceneObject& ResourcesAsset::Instantiate(SceneObject* parent) const {
    if (const SceneObject* original = Load())
        return voyage::Instantiate(*original, parent);
    throw std::runtime_error("there is no template \"" + m_Path + "\"");
}

void ResourcesAsset::Pool(int quantity) const {
    PoolManager::Instance()->AddPrefabToPool(GetPoolPath(), GetName(), quantity);
}

const ValueType& TypeOf(const ResourcesAsset*) {
    using Asset = ResourcesAsset;
    static const AssetType type{
        {Shape::ASSET, "template"},
        [](void* value, const std::string& text) {
            *static_cast<Asset*>(value) = Asset(text);
            // The path is stored even when no template has that name; the result only tells the
            // reader that it leads nowhere.
            return static_cast<Asset*>(value)->Load() != nullptr;
        },
        [](const void* value) { return static_cast<const Asset*>(value)->GetPath(); },
        [](void* to, const void* from) { *static_cast<Asset*>(to) = *static_cast<const Asset*>(from); }};
    return type;
}

}  // namespace voyage
