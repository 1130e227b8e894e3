/*
 * Finds animator graphs by name, reading each file at its first use and keeping the result for all
 * who ask later. States are looked up one by one, by name or by hash, and the first match wins.
 * TypeOf lets a component's member hold a graph that is written as its name.
 */
#include "engine/animation/animator_graph.h"

#include <map>

#include "engine/animation/graph_reader.h"
#include "engine/base/log.h"
#include "engine/base/per_run.h"
#include "engine/content/content.h"

namespace voyage {
namespace {

PerRun<std::map<std::string, AnimatorGraphPointer, std::less<>>> ms_Graphs;

}  // namespace

AnimatorGraphPointer AnimatorGraph::Named(std::string_view name) {
    if (const auto known = ms_Graphs->find(name); known != ms_Graphs->end())
        return known->second;
    AnimatorGraphPointer graph;
    const std::string path = "animations/" + std::string(name) + ".xml";
    if (const auto xml = Content::Read(path))
        Guarded(path, [&] { graph = std::make_shared<AnimatorGraph>(ReadAnimatorGraph(name, *xml)); });
    // A null graph is kept too, so a missing file is looked for only once and later calls get null
    // at once.
    ms_Graphs->emplace(name, graph);
    return graph;
}

const AnimatorState* AnimatorGraph::Find(std::string_view name) const {
    for (const AnimatorState& state : m_States)
        if (state.m_Name == name)
            return &state;
    return nullptr;
}

const AnimatorState* AnimatorGraph::Find(int hash) const {
    for (const AnimatorState& state : m_States)
        if (state.m_Hash == hash)
            return &state;
    return nullptr;
}

// This is 32-bit FNV-1a, and the multiplication is meant to wrap around. The cast to unsigned char
// keeps letters above 127 from becoming negative and changing the upper bits. The result may be
// negative as an int.
int AnimatorGraph::Hash(std::string_view fullPath) {
    std::uint32_t hash = 2166136261u;
    for (const char letter : fullPath)
        hash = (hash ^ static_cast<unsigned char>(letter)) * 16777619u;
    return static_cast<int>(hash);
}

const ValueType& TypeOf(const AnimatorGraphPointer*) {
    static const AssetType type{{Shape::ASSET, "animation"},
                                [](void* value, const std::string& text) {
                                    auto& graph = *static_cast<AnimatorGraphPointer*>(value);
                                    graph = AnimatorGraph::Named(text);
                                    // An unknown name leaves the member null and is reported to
                                    // the caller as false.
                                    return graph != nullptr;
                                },
                                [](const void* value) {
                                    const auto& graph = *static_cast<const AnimatorGraphPointer*>(value);
                                    return graph ? graph->Name() : std::string();
                                },
                                [](void* to, const void* from) {
                                    *static_cast<AnimatorGraphPointer*>(to) =
                                        *static_cast<const AnimatorGraphPointer*>(from);
                                }};
    return type;
}

}  // namespace voyage
