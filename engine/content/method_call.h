#pragma once

#include <string>

#include "engine/base/ref.h"
#include "engine/scene/members.h"

namespace voyage {

class SceneObject;

const std::vector<EnumerationWord>& WordsOf(const ArgumentKind*);

/// A call that content binds to a button: `click="OnClickBuy(2)"` becomes one on the nearest object that has the
/// method. A component offers a list of them as a member; copies of the component call the copied receiver.
struct MethodCall : Record {
    Ref<SceneObject> m_Receiver;
    std::string m_MethodName;
    Argument m_Argument;

    MethodCall() = default;
    MethodCall(SceneObject& receiver, std::string method, Argument argument = {});

    void Describe(Members& members) override;
    /// Calls every component of the receiver that has the method. A missing receiver or method is an error.
    void operator()() const;
};

}  // namespace voyage
