#pragma once

#include <vector>

#include "engine/base/callback.h"
#include "engine/scene/component.h"
#include "game/board/card.h"

namespace voyage {

/// The house pile, from which the player draws when nothing fits. It is always empty yet.
class CardPile : public Component {
public:
    // in this order at each draw of the player; the card is dealt between the last two
    Event<> m_PreCardCallback;
    Event<> m_NewCardCallback;
    Event<> m_PostCardCallback;

    void Initialize(const std::vector<CardInfos>& /*i_SavedCards*/) {}
    void AddAllStartPileCard() {}
    void InitializeStartPileCard() {}
    void Clear() {}

    void OnClickCard() {}
    void PickNextCard(bool /*i_IsFirstCard*/) {}
    void AddPileCard(int /*i_NumCards*/, Card::PILECARD_FEEDING_STATE /*i_FeedingState*/) {}
    void ReturnPileCard(Card& /*i_Card*/) {}
    void AddMovingCard(Card& /*i_Card*/) {}
    void RemoveMovingcard(Card& /*i_Card*/) {}
    void StealCard() {}
    void CreateShellyStealFX() {}
    void SpawnRezuFeedCard() {}
    void RePositionCards() {}
    void UpdateShowExtraCardAndEndOfGame() {}
    void StartHouseCountIn() {}
    void StartHouseCountOut() {}

    std::vector<CardInfos> m_CardList;          ///< not yet dealt into the pile
    std::vector<Ref<Card>> m_CardQueue;         ///< the next one to be drawn comes first
    std::vector<Ref<Card>> m_CardMovingToPile;  ///< on their way back from the stack
};

}  // namespace voyage
