#pragma once

#include <string_view>
#include <vector>

#include "engine/base/service.h"
#include "engine/scene/component.h"

namespace voyage {

/// The calls by method name that components have asked for. They come in the order of their times, at the earliest in
/// the next frame.
class DelayedCalls : public Service<DelayedCalls> {
public:
    void Add(Component& receiver, const Method& method, float seconds, const Argument& argument);
    /// Takes back all calls of a component, or those of one method.
    void Cancel(const Component& receiver, std::string_view method);
    bool IsPending(const Component& receiver, std::string_view method) const;
    void Step();

private:
    struct Call {
        Component* m_Receiver;
        const Method* m_Method;
        Argument m_Argument;
        double m_Time;
        int m_Frame;  ///< in which it was asked for

        bool IsFor(const Component& receiver, std::string_view method) const {
            return m_Receiver == &receiver && (method.empty() || method == m_Method->m_Name);
        }
    };
    std::vector<Call> m_Calls;  ///< by time
};

}  // namespace voyage
