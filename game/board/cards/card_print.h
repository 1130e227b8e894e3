#pragma once

#include "engine/scene/component.h"

namespace voyage {

/// Something on a card that has a top and a bottom, such as its rank. Where the card lies on its side, it stands
/// upright all the same, and moves to where the card is wide or high enough for it.
class CardPrint : public Component {
public:
    /// Everything below that object, on a card that is turned by so many degrees.
    static void StandOn(const SceneObject& object, float turn);

    void Describe(Members& members) override;

protected:
    void Created() override;

private:
    Vector3 m_MoveOnItsSide{0, 0, 0};  ///< right and up, as the player sees it
    float m_ScaleOnItsSide = 1;
    bool m_IsPaper = false;  ///< it lies with the card, and only keeps its ornaments out of the rank's corner
    Vector3 m_Place{0, 0, 0};
};

}  // namespace voyage
