#pragma once

#include "engine/base/vector.h"
#include "game/board/effects/card_effect.h"

namespace voyage {

/// Paper ribbons behind a joker or special card, the longer the faster it flies. Nothing shows while the card lies
/// still.
class FXJokerTrail : public CardEffect {
public:
    void Describe(Members& members) override;

protected:
    void Enabled() override;
    void LateStep() override;

private:
    Ref<SceneObject> m_Ribbons;
    Vector3 m_LastPlace{0, 0, 0};
    bool m_HasPlace = false;
    float m_Length = 0;  ///< 0 to 1
};

}  // namespace voyage
