#pragma once

#include <string>

#include "engine/scene/component.h"

namespace voyage {

class Text;

/// Shows the words of a remote variable, as they are each time its object appears. A key that no variable has shows
/// nothing.
class LeanplumLocalizer : public Component {
public:
    void Describe(Members& members) override;

protected:
    void Enabled() override;

private:
    Ref<Text> m_Text;
    std::string m_LeanplumKey;
};

}  // namespace voyage
