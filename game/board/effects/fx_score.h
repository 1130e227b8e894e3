#pragma once

#include <string>

#include "engine/scene/component.h"

namespace voyage {

class TextRenderer;

/// Coins that a card earns rise from it and fade.
class FXScore : public Component {
public:
    /// Shows "+3", or "-3", at a place of the world.
    void SetValue(int i_Value, const Vector3& i_Position);

    void Describe(Members& members) override;

private:
    Ref<TextRenderer> m_Score;
};

}  // namespace voyage
