#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/animation/clip.h"

namespace voyage {

/// Something that has to hold before a state may begin.
struct StateCondition {
    enum class Kind { IS, NOT, ABOVE, BELOW };
    std::string m_Parameter;
    Kind m_Kind;
    double m_Value;  ///< true is 1
};

struct AnimatorState {
    std::string m_Name;
    int m_Hash = 0;
    /// One after the other. The first one measures the state's normalized time, the last one may loop.
    std::vector<Clip> m_Clips;
    std::vector<std::string> m_Triggers;  ///< each starts this state; none: the conditions alone do
    std::vector<StateCondition> m_Conditions;
    std::string m_Then;  ///< the state that follows the end; empty: it rests on its last values
};

/// The states of an animator and what leads from one to another: a file in content/animations. It never changes once it
/// is read; all animators of a kind share it.
class AnimatorGraph {
public:
    /// The file of that name; null when there is none. A file that cannot be read is an error.
    static std::shared_ptr<const AnimatorGraph> Named(std::string_view name);

    AnimatorGraph(std::string name, std::vector<AnimatorState> states)
        : m_Name(std::move(name)), m_States(std::move(states)) {}

    const std::string& Name() const { return m_Name; }
    const std::vector<AnimatorState>& States() const { return m_States; }
    /// Null when there is none.
    const AnimatorState* Find(std::string_view name) const;
    const AnimatorState* Find(int hash) const;

    /// The number by which a state is known: of "Base Layer.Name".
    static int Hash(std::string_view fullPath);

private:
    std::string m_Name;
    std::vector<AnimatorState> m_States;
};

using AnimatorGraphPointer = std::shared_ptr<const AnimatorGraph>;
const ValueType& TypeOf(const AnimatorGraphPointer*);

}  // namespace voyage
