/*
 * Forwards steps of the clearing animations to the card that was registered. The animation sets
 * the pace, and the card does the work.
 */
#include "game/board/effects/card_clearing.h"

#include "game/board/cards/card.h"

namespace voyage {

// Must come before the clip plays, since the steps use m_Card without checking it.
void Defuse::RegisterCard(Card& i_Card) {
    m_Card = &i_Card;
}
void Defuse::HideCardVisual() {
    m_Card->HideCardVisual();
}
void Defuse::ShowCardsUnderDefuse() {
    m_Card->ShowCardsUnderDefuse();
}
void Defuse::PoolCard() {
    m_Card->PoolCard();
}

void Defuse::Describe(Members& members) {
    members.ClipMethod("HideCardVisual", &Defuse::HideCardVisual);
    members.ClipMethod("ShowCardsUnderDefuse", &Defuse::ShowCardsUnderDefuse);
    members.ClipMethod("PoolCard", &Defuse::PoolCard);
}

void FlyBy::RegisterCard(Card& i_Card) {
    m_Card = &i_Card;
}
void FlyBy::ClearAfterFlyBy() {
    m_Card->ClearAfterFlyBy();
}

void FlyBy::Describe(Members& members) {
    members.Method("ClearAfterFlyBy", &FlyBy::ClearAfterFlyBy);
}

}  // namespace voyage
