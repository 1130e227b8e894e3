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
    /// Adds to what it shows, if a new tag at that place would still lie on this one.
    bool TakeIn(int i_Value, const Vector3& i_Position);

    void Describe(Members& members) override;

private:
    void Show(int value);

    Ref<TextRenderer> m_Score;
    int m_Value = 0;
    double m_ShownAt = 0;
};

}  // namespace voyage
