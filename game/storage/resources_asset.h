#pragma once

#include <string>

namespace voyage {

class SceneObject;
struct ValueType;

/// A template that content names by its path: folders, then the name.
class ResourcesAsset {
public:
    ResourcesAsset() = default;
    explicit ResourcesAsset(std::string path) : m_Path(std::move(path)) {}

    const std::string& GetPath() const { return m_Path; }
    std::string GetPoolPath() const;  ///< the folders alone
    std::string GetName() const;

    /// Null when there is none.
    SceneObject* Load() const;
    SceneObject& Instantiate(SceneObject* parent = nullptr) const;
    /// Makes that many copies ready in the pool of its name.
    void Pool(int quantity) const;

private:
    std::string m_Path;
};
const ValueType& TypeOf(const ResourcesAsset*);

}  // namespace voyage
