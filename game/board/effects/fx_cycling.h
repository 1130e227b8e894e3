#pragma once

#include "engine/scene/component.h"
#include "game/board/cards/card_infos.h"

namespace voyage {

class SpriteRenderer;

/// Shows the rank of a card that counts up or down with every draw, and an arrow for the direction. It stands in for
/// the card's own rank as long as the obstacle lies there.
class FXCycling : public Component {
public:
    void SetCyclingType(bool i_IsAscending);
    /// What it shows from the next `RefreshVisual` on.
    void SetNewInfos(CardInfos::Type i_Type, CardInfos::Symbol i_Symbol);
    void RefreshVisual();
    /// Rolls on to the new rank; the clip says when it changes.
    void Cycling();

    void Describe(Members& members) override;

private:
    Ref<SceneObject> m_Ascending;
    Ref<SceneObject> m_Descending;
    Ref<SpriteRenderer> m_Type;
    Ref<SpriteRenderer> m_Symbol1;
    bool m_IsAscending = false;
    CardInfos::Type m_CardType = CardInfos::Type::None;
    CardInfos::Symbol m_CardSymbol = CardInfos::Symbol::Random;
};

}  // namespace voyage
