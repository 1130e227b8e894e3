#pragma once

#include "engine/scene/component.h"

namespace voyage {

class Text;

/// The line of a profile that says how much the travel bonus holds when it is full.
class PlayerTravelBonusPanel : public Component {
public:
    void Setup(int i_CurrentBonus);

    void Describe(Members& members) override;

private:
    Ref<Text> m_CurrentBonusValue;
};

}  // namespace voyage
