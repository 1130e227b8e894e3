/*
 * Keeps the list of enabled interface roots and draws the tree below each. A root enters the list
 * when enabled and leaves it when disabled; All hands out a sorted copy. Draw sends a DrawingWalk
 * through the root's object, which passes every enabled Graphic its place, opacity and fill.
 */
#include "engine/ui/interface_root.h"

#include <algorithm>

#include "engine/base/per_run.h"
#include "engine/draw/canvas.h"
#include "engine/scene/changes.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/graphic.h"
#include "engine/ui/interface_walk.h"

namespace voyage {
namespace {

PerRun<std::vector<InterfaceRoot*>> ms_Roots;

class DrawingWalk : public InterfaceWalk {
public:
    explicit DrawingWalk(Canvas& canvas) : m_Canvas(canvas) {}

private:
    void Meet(const Seen& seen) override {
        // Graphic is unrelated to Component, so only a dynamic cast can find it. Several on one
        // object are drawn in component order.
        for (const auto& component : seen.m_Object.Components())
            if (auto* graphic = component->IsEnabled() ? dynamic_cast<const Graphic*>(component.get()) : nullptr)
                graphic->Draw(m_Canvas, seen.m_Place, seen.m_At, seen.m_Opacity, seen.m_Object.GetMotion().m_Fill);
    }
    bool BeginClip(const Seen& seen) override {
        m_Canvas.PushClip(seen.m_Place, seen.m_At);
        // True makes the walk call EndClip after the children, so each push gets its pop.
        return true;
    }
    void EndClip() override { m_Canvas.PopClip(); }

    Canvas& m_Canvas;
};

}  // namespace

std::vector<InterfaceRoot*> InterfaceRoot::All() {
    auto roots = *ms_Roots;
    // Being stable, the sort leaves roots of equal depth in the order in which they were enabled.
    std::stable_sort(roots.begin(), roots.end(), [](auto* a, auto* b) { return a->m_Depth < b->m_Depth; });
    return roots;
}

void InterfaceRoot::SetDepth(float depth) {
    Changes::Set(m_Depth, depth);
}

void InterfaceRoot::Describe(Members& members) {
    members.Field("depth", m_Depth);
}

void InterfaceRoot::Draw(Canvas& canvas) {
    DrawingWalk(canvas).Visit(Object());
}

void InterfaceRoot::Created() {
    LayoutRect layout;
    layout.m_AnchorMin = {0, 0};
    layout.m_AnchorMax = {1, 1};
    Object().SetLayout(layout);
}

void InterfaceRoot::Enabled() {
    ms_Roots->push_back(this);
}

void InterfaceRoot::Disabled() {
    std::erase(*ms_Roots, this);
}

}  // namespace voyage
