#pragma once

#include "engine/scene/component.h"

namespace voyage {

class Card;

// Effects that make a card vanish. Their clips say when the card takes the next step of that; until the last one the
// card stays in play, hidden.

/// The lightning of a thunderbolt.
class Defuse : public Component {
public:
    void RegisterCard(Card& i_Card);
    void Describe(Members& members) override;

private:
    void HideCardVisual();
    void ShowCardsUnderDefuse();
    void PoolCard();

    Ref<Card> m_Card;
};

/// What clears cards one after the other for a fly-by or a colour: first the mark on each, then the cloud in which it
/// goes.
class FlyBy : public Component {
public:
    void RegisterCard(Card& i_Card);
    void Describe(Members& members) override;

private:
    void ClearAfterFlyBy();

    Ref<Card> m_Card;
};

}  // namespace voyage
