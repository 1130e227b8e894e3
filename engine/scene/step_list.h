#pragma once

#include <cstdint>
#include <vector>

namespace voyage {

class Component;

/// The components that run and have steps of their own, in the order in which they were switched on.
class StepList {
public:
    /// In or out; answers at once when nothing changes.
    void Set(Component& component, bool isIn);

    /// Calls back for each component with that step. Those that come in meanwhile wait for the next time.
    template <class Call>
    void ForEach(std::uint8_t step, const Call& call) {
        const std::size_t count = m_Entries.size();
        for (std::size_t i = 0; i < count; ++i)
            if (m_Entries[i].m_Steps & step)
                call(*m_Entries[i].m_Component);
        CloseGaps();
    }

private:
    struct Entry {
        Component* m_Component;
        std::uint8_t m_Steps;  ///< none in a gap
    };
    void CloseGaps();

    std::vector<Entry> m_Entries;
    bool m_HasGaps = false;
};

}  // namespace voyage
