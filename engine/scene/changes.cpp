/*
 * Keeps one rising count of visible changes and notes its value for each root object that changed,
 * so that readers can compare it with the count they saw last.
 */
#include "engine/scene/changes.h"

#include <algorithm>
#include <unordered_map>

#include "engine/base/per_run.h"
#include "engine/scene/scene_object.h"

namespace voyage {
namespace {
PerRun<std::uint64_t> count;
PerRun<std::uint64_t> lastAnywhere;
PerRun<std::unordered_map<const SceneObject*, std::uint64_t>> lastBelow;  ///< by root, since `lastAnywhere`
}  // namespace

void Changes::Mark() {
    lastAnywhere = ++*count;
    // The new count is higher than all entries, so none of them matters any longer.
    lastBelow->clear();
}

void Changes::Mark(const SceneObject& object) {
    const SceneObject* root = &object;
    while (root->Parent())
        root = root->Parent();
    (*lastBelow)[root] = ++*count;
}

std::uint64_t Changes::Count() {
    return count;
}

std::uint64_t Changes::LastBelow(const std::set<const SceneObject*>& roots) {
    std::uint64_t last = lastAnywhere;
    for (const auto& [root, change] : *lastBelow)
        if (roots.contains(root))
            last = std::max(last, change);
    return last;
}

}  // namespace voyage
