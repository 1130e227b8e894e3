/*
 * Describes a bound call as a record and carries it out. Describe offers the receiver, the
 * method's name and the parts of the argument as separate members, and the call operator sends
 * name and argument to the receiver.
 */
#include "engine/content/method_call.h"

#include <stdexcept>

#include "engine/scene/scene_object.h"

namespace voyage {

// The unnamed pointer only selects this overload by its type; its value is never read.
const std::vector<EnumerationWord>& WordsOf(const ArgumentKind*) {
    static const std::vector<EnumerationWord> words{{"None", ArgumentKind::NONE},   {"Int", ArgumentKind::INT},
                                                    {"Float", ArgumentKind::FLOAT}, {"Text", ArgumentKind::TEXT},
                                                    {"Bool", ArgumentKind::BOOL},   {"Object", ArgumentKind::OBJECT}};
    return words;
}

MethodCall::MethodCall(SceneObject& receiver, std::string method, Argument argument)
    : m_Receiver(&receiver), m_MethodName(std::move(method)), m_Argument(std::move(argument)) {}

void MethodCall::Describe(Members& members) {
    members.Field("m_Receiver", m_Receiver);
    members.Field("m_MethodName", m_MethodName);
    members.Field("m_ArgumentType", m_Argument.m_Kind);
    // These are described whatever the kind is, so the set of members stays the same for every
    // call.
    members.Field("m_ArgInt", m_Argument.m_Int);
    members.Field("m_ArgFloat", m_Argument.m_Float);
    members.Field("m_ArgString", m_Argument.m_Text);
    members.Optional("m_ArgObject", m_Argument.m_Object);
}

void MethodCall::operator()() const {
    if (!m_Receiver->Send(m_MethodName, m_Argument))
        throw std::runtime_error("no method \"" + m_MethodName + "\" on " + m_Receiver->Name());
}

}  // namespace voyage
