/*
 * Keeps the boxes that are switched on and tells the components of both objects when two boxes
 * begin or cease to overlap. Each Step takes the corners of the boxes, finds the pairs among them
 * and compares these with the pairs of the step before. Nothing is searched when no box has moved,
 * come or gone.
 */
#include "engine/world/overlaps.h"

#include <algorithm>
#include <iterator>
#include <utility>

#include "engine/scene/guarded_call.h"
#include "engine/scene/scene_object.h"
#include "engine/world/overlap_box.h"

namespace voyage {
namespace {

float Cross(Vector2 a, Vector2 b) {
    return a.x * b.y - a.y * b.x;
}

/// Whether all of `b` lies outside one edge of `a`.
bool HasEdgeBetween(const Overlaps::Corners& a, const Overlaps::Corners& b) {
    // The inside of a box lies on the side of each edge to which its corners turn.
    const float turn = Cross(a[1] - a[0], a[2] - a[0]) < 0 ? -1.0f : 1.0f;  // a mirrored box runs the other way round
    for (int i = 0; i < 4; ++i) {
        const Vector2 edge = a[(i + 1) % 4] - a[i];
        // With <= a corner on the edge counts as outside, so boxes that touch do not overlap, nor
        // does a box with a side of length 0.
        if (std::all_of(b.begin(), b.end(), [&](Vector2 corner) { return Cross(edge, corner - a[i]) * turn <= 0; }))
            return true;
    }
    return false;
}

}  // namespace

bool Overlaps::DoOverlap(const Corners& a, const Corners& b) {
    // The edge that parts two boxes may belong to either of them.
    return !HasEdgeBetween(a, b) && !HasEdgeBetween(b, a);
}

void Overlaps::Tell(const Pair& pair, void (Component::*notice)(SceneObject&)) {
    for (const auto& [listener, other] : {std::pair(pair.m_A, pair.m_B), std::pair(pair.m_B, pair.m_A)}) {
        std::vector<Ref<Component>> components;  // each may end any of them
        if (listener)
            for (const auto& component : listener->Components())
                components.emplace_back(component.get());
        // A notice may destroy components or the other object, so both links are looked at again
        // before each call.
        for (const Ref<Component>& component : components)
            if (component && other)
                GuardedCall(*component, "an overlap", [&, &other = other] { ((*component).*notice)(*other); });
    }
}

void Overlaps::Add(OverlapBox& box) {
    // A fresh number makes a box that went and came back between two steps a different one: its
    // old pairs end and new ones begin.
    m_Boxes.push_back({++m_LastNumber, &box});
    m_HasOthers = true;
}

void Overlaps::Remove(OverlapBox& box) {
    std::erase_if(m_Boxes, [&](const Entry& entry) { return entry.m_Box == &box; });
    m_HasOthers = true;
}

void Overlaps::Step() {
    std::vector<Corners> places;
    places.reserve(m_Boxes.size());
    for (const Entry& entry : m_Boxes)
        places.push_back(entry.m_Box->Corners());
    // The exchange stands first so that the flag is cleared at each step, whatever the comparison
    // gives.
    if (!std::exchange(m_HasOthers, false) && places == m_Places)
        return;
    // FindPairs reads m_Places, by the same index as m_Boxes, so they are set first.
    m_Places = std::move(places);

    const std::vector<Pair> before = std::exchange(m_Pairs, FindPairs());
    std::vector<Pair> ended, begun;
    // Both lists must be sorted by their numbers for this. The results are lists of their own,
    // which notices that add or remove boxes leave alone.
    std::set_difference(before.begin(), before.end(), m_Pairs.begin(), m_Pairs.end(), std::back_inserter(ended));
    std::set_difference(m_Pairs.begin(), m_Pairs.end(), before.begin(), before.end(), std::back_inserter(begun));
    for (const Pair& pair : ended)
        Tell(pair, &Component::OverlapEnded);
    for (const Pair& pair : begun)
        Tell(pair, &Component::OverlapBegan);
}

std::vector<Overlaps::Pair> Overlaps::FindPairs() const {
    struct Extent {
        float m_Left, m_Right;
        std::size_t m_Box;
    };
    std::vector<Extent> extents;
    for (std::size_t i = 0; i < m_Places.size(); ++i) {
        const Corners& place = m_Places[i];
        const auto [left, right] = std::minmax({place[0].x, place[1].x, place[2].x, place[3].x});
        extents.push_back({left, right, i});
    }
    std::sort(extents.begin(), extents.end(), [](const Extent& a, const Extent& b) { return a.m_Left < b.m_Left; });

    std::vector<Pair> pairs;
    // Sorted by their left ends, the boxes after the first one that begins at or beyond the right
    // end of `one` can't reach it either. For a box from 0 to 2, one that begins at 1 is tested
    // and one at 2 ends the search.
    for (auto one = extents.begin(); one != extents.end(); ++one)
        for (auto other = one + 1; other != extents.end() && other->m_Left < one->m_Right; ++other) {
            // Numbers grow along m_Boxes, so the lower index first gives a pair the same key at
            // every step.
            const auto [a, b] = std::minmax(one->m_Box, other->m_Box);
            if (DoOverlap(m_Places[a], m_Places[b]))
                pairs.push_back({m_Boxes[a].m_Number, m_Boxes[b].m_Number, &m_Boxes[a].m_Box->Object(),
                                 &m_Boxes[b].m_Box->Object()});
        }
    std::sort(pairs.begin(), pairs.end());
    return pairs;
}

}  // namespace voyage
