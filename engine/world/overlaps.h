#pragma once

#include <array>
#include <vector>

#include "engine/base/ref.h"
#include "engine/base/service.h"
#include "engine/base/vector.h"

namespace voyage {

class OverlapBox;
class SceneObject;

/// Finds the boxes that begin and cease to overlap. A box that is switched off, or goes back to a pool, loses its overlaps
/// at the next step, even if it is back by then. Of an object that is destroyed nobody hears any more: links to it are
/// empty.
class Overlaps : public Service<Overlaps> {
public:
    /// With every fixed step.
    void Step();

    void Add(OverlapBox& box);
    void Remove(OverlapBox& box);
    /// All that are switched on, the latest last.
    const std::vector<OverlapBox*>& Boxes() const { return m_Boxes; }

private:
    struct Pair {
        Ref<OverlapBox> m_A, m_B;
        Ref<SceneObject> m_ObjectA, m_ObjectB;
        bool m_IsOver = false;  ///< one of them has been switched off since
    };
    using Corners = std::array<Vector2, 4>;

    bool HaveMoved();
    std::vector<Pair> FindPairs() const;

    std::vector<OverlapBox*> m_Boxes;
    std::vector<Corners> m_Places;  ///< of the boxes at the last step
    std::vector<Pair> m_Pairs;      ///< those that overlap, in order of their beginning
};

}  // namespace voyage
