#pragma once

#include <array>
#include <cstdint>
#include <vector>

#include "engine/base/ref.h"
#include "engine/base/service.h"
#include "engine/base/vector.h"

namespace voyage {

class Component;
class OverlapBox;
class SceneObject;

/// Finds the boxes that begin and cease to overlap. A box that is switched off, or goes back to a pool, loses its
/// overlaps at the next step, even if it is back by then. Of an object that is destroyed nobody hears any more: links
/// to it are empty.
class Overlaps : public Service<Overlaps> {
public:
    using Corners = std::array<Vector2, 4>;

    struct Entry {
        std::uint32_t m_Number;  ///< a new one whenever the box is switched on
        OverlapBox* m_Box;
    };

    /// Whether two boxes share any ground. Those that only touch do not.
    static bool DoOverlap(const Corners& a, const Corners& b);

    /// With every fixed step.
    void Step();

    void Add(OverlapBox& box);
    void Remove(OverlapBox& box);
    /// All that are switched on, the latest last.
    const std::vector<Entry>& Boxes() const { return m_Boxes; }

private:
    struct Pair {
        std::uint32_t m_NumberA, m_NumberB;
        Ref<SceneObject> m_A, m_B;

        bool operator<(const Pair& other) const {
            return m_NumberA != other.m_NumberA ? m_NumberA < other.m_NumberA : m_NumberB < other.m_NumberB;
        }
    };

    std::vector<Pair> FindPairs() const;
    static void Tell(const Pair& pair, void (Component::*notice)(SceneObject&));

    std::vector<Entry> m_Boxes;
    std::uint32_t m_LastNumber = 0;
    bool m_HasOthers = false;       ///< boxes have come or gone since the last step
    std::vector<Corners> m_Places;  ///< of the boxes, at the last step
    std::vector<Pair> m_Pairs;      ///< those that overlap, in order
};

}  // namespace voyage
