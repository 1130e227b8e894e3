#pragma once

#include "game/board/effects/card_effect.h"

namespace voyage {

class Card;

// Effects that change the game when they end. The board waits for them, so their clips must reach the end.

/// A card that somebody brings lies down on the house pile.
class FXAddCard : public CardEffect {
public:
    void Describe(Members& members) override;

private:
    void AnimationEnd();
};

/// The bomb of a clock card goes off, and the level is lost.
class FXClockCardGameOver : public CardEffect {
public:
    void Describe(Members& members) override;

private:
    void PlayExplosionSound();
    void AnimEnd();
};

/// The table shakes, and after a moment the house pile has lost a card.
class FXShellyStealCard : public CardEffect {
public:
    void Describe(Members& members) override;

protected:
    void FrameStep() override;

private:
    void PoolOnStart();

    float m_DelayStealCard = 1;  ///< in seconds
    float m_Counter = 0;
    bool m_CheckStealCard = false;
};

/// A red flash on a house card that is being stolen.
class FXStealRedCardFlash : public CardEffect {
public:
    void Init(Card& i_RefCard);
    void CallbackFinish();

    void Describe(Members& members) override;

private:
    Ref<Card> m_RefCard;
};

}  // namespace voyage
