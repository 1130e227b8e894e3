#pragma once

#include <vector>

#include "engine/scene/component.h"

namespace voyage {

class Card;

/// Lets designers lay out levels. So far it only remembers which cards are selected.
class LevelEditorManager : public Component {
public:
    float m_SnapSize = 0.25f;  ///< a step of the grid, in units of the world
    Ref<Card> m_SelectedCard;
    std::vector<Ref<Card>> m_MultiSelectGroup;

    void SelectNewCard(const Ref<Card>& i_Card) { m_SelectedCard = i_Card; }
    void UnSelect() { m_SelectedCard = nullptr; }
};

}  // namespace voyage
