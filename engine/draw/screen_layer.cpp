/*
 * Keeps a list of the layers that exist, which they enter and leave by themselves, and picks from
 * it the running ones in drawing order.
 */
#include "engine/draw/screen_layer.h"

#include <algorithm>

#include "engine/base/per_run.h"
#include "engine/scene/changes.h"
#include "engine/scene/component.h"

namespace voyage {
namespace {

PerRun<std::vector<ScreenLayer*>> ms_Layers;

}  // namespace

ScreenLayer::ScreenLayer() {
    ms_Layers->push_back(this);
}

ScreenLayer::~ScreenLayer() {
    std::erase(*ms_Layers, this);
}

// Unless overridden, a layer counts as changed whenever anything was marked.
std::uint64_t ScreenLayer::ChangedAt() const {
    return Changes::Count();
}

std::vector<ScreenLayer*> ScreenLayer::Running() {
    std::vector<ScreenLayer*> layers;
    std::ranges::copy_if(*ms_Layers, std::back_inserter(layers),
                         [](ScreenLayer* layer) { return dynamic_cast<Component&>(*layer).IsRunning(); });
    std::ranges::stable_sort(layers, {}, &ScreenLayer::Depth);
    return layers;
}

}  // namespace voyage
