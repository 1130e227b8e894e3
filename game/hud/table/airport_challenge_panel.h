#pragma once

#include "engine/scene/component.h"
#include "game/core/widgets/tmpro_checkbox.h"

namespace voyage {

/// A line that recalls the objective of the running landmark level, ticked once it is met. In other levels it hides.
class AirportChallengePanel : public Component {
public:
    void Describe(Members& members) override { members.Field("m_Challenge", m_Challenge); }

protected:
    void Started() override;

private:
    TMProCheckbox m_Challenge;
};

}  // namespace voyage
