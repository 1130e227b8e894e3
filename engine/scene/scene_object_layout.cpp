/*
 * Works out the size and place of an object from its layout, the rectangle around it and the parts
 * its own and its parent's components offer. LayoutSize and LayoutPlace measure against
 * RectAround, and LocalRect turns the size into a rectangle with the pivot at 0, 0. A stretched
 * size needs the parent's size first, so a question can climb the hierarchy. Sizes are remembered
 * in m_World under the count of changes.
 */
#include <glm/common.hpp>

#include "engine/scene/changes.h"
#include "engine/scene/scenes.h"
#include "engine/scene/world_place.h"

namespace voyage {
namespace {

/// The first answer of the object's components, or nothing.
template <class Ask>
auto AskParts(const SceneObject& object, const Ask& ask) -> decltype(ask(std::declval<LayoutPart&>())) {
    for (const auto& component : object.Components())
        if (const auto asPart = component->Type().m_AsLayoutPart; asPart && component->IsEnabled())
            if (auto answer = ask(*asPart(*component)))
                return answer;
    return {};
}

}  // namespace

const LayoutRect& SceneObject::Layout() const {
    return m_Layout.value();
}

void SceneObject::SetLayout(const LayoutRect& layout) {
    if (Changes::Set(m_Layout, std::optional(layout)))
        Displace();
}

Rect SceneObject::LocalRect() const {
    if (!m_Layout)
        return {};
    const Vector2 size = LayoutSize();
    return {-m_Layout->m_Pivot.x * size.x, -m_Layout->m_Pivot.y * size.y, size.x, size.y};
}

Vector2 SceneObject::LayoutSize() const {
    if (!m_World)
        m_World = std::make_unique<WorldPlace>();
    if (m_World->m_SizedAt == Changes::Count())
        return m_World->m_Size;

    // A part of the parent that places this object overrules the anchors, so nothing stretches.
    // Otherwise anchors 0 and 1 in a parent 200 wide with a size of -20 give -20 + 1 * 200 = 180.
    const Vector2 stretch = PlacingPart() ? Vector2(0) : m_Layout->m_AnchorMax - m_Layout->m_AnchorMin;
    Vector2 size = m_Layout->m_Size;
    if (m_Layout->m_FitsContent)
        if (const auto needed = AskParts(*this, [](LayoutPart& part) { return part.ContentSize(); }))
            size = {stretch.x == 0 ? needed->x : size.x, stretch.y == 0 ? needed->y : size.y};
    if (stretch != Vector2(0)) {
        const Rect around = RectAround();
        size += stretch * Vector2(around.width, around.height);
    }
    // Comes last, so that neither content nor stretching can push the size below it.
    if (const auto least = AskParts(*this, [](LayoutPart& part) { return part.LeastSize(); }))
        size = glm::max(size, *least);

    m_World->m_Size = size;
    m_World->m_SizedAt = Changes::Count();
    return size;
}

Vector2 SceneObject::LayoutPlace() const {
    const Rect around = RectAround();
    const Vector2 corner(around.x, around.y);
    const LayoutRect& layout = *m_Layout;
    if (const LayoutPart* part = PlacingPart())
        return corner + part->CornerOf(*this) + layout.m_Pivot * LayoutSize();
    // The pivot chooses the point between the anchors: 0 and 1 with a pivot of 0.5 give the
    // middle.
    const Vector2 anchor = glm::mix(layout.m_AnchorMin, layout.m_AnchorMax, layout.m_Pivot);
    return corner + anchor * Vector2(around.width, around.height) + layout.m_Place;
}

Rect SceneObject::RectAround() const {
    if (m_Parent && m_Parent->m_Layout)
        return m_Parent->LocalRect();
    const Vector2 view = Scenes::ViewSize();
    return {-view.x / 2, -view.y / 2, view.x, view.y};
}

LayoutPart* SceneObject::PlacingPart() const {
    if (!m_Parent)
        return nullptr;
    return AskParts(*m_Parent, [this](LayoutPart& part) { return part.Places(*this) ? &part : nullptr; });
}

}  // namespace voyage
