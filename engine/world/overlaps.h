#pragma once

#include <vector>

#include "engine/base/service.h"

namespace voyage {

class OverlapBox;

/// Finds the boxes that begin and cease to overlap. A box that is switched off, or goes back to a pool, loses its
/// overlaps at the next step, even if it is back by then.
class Overlaps : public Service<Overlaps> {
public:
    /// With every fixed step.
    void Step();

    void Add(OverlapBox& box);
    void Remove(OverlapBox& box);
    const std::vector<OverlapBox*>& Boxes() const { return m_Boxes; }

private:
    std::vector<OverlapBox*> m_Boxes;  ///< all that are switched on
};

}  // namespace voyage
