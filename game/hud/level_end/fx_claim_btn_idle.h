#pragma once

#include <string>

#include "engine/scene/component.h"

namespace voyage {

class Text;

/// The word on a button that gives something.
class FXClaimBtnIdle : public Component {
public:
    void SetText(std::string i_Text);

    void Describe(Members& members) override;

private:
    Ref<Text> m_Text;
};

}  // namespace voyage
