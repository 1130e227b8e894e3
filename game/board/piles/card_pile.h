#pragma once

#include <vector>

#include "engine/base/callback.h"
#include "engine/scene/component.h"
#include "game/board/cards/card.h"

namespace voyage {

class Animator;
class TextRenderer;

/// The house pile, from which the player draws when nothing fits. Its cards are dealt only when they are drawn. It
/// belongs to the gameplay scene and is filled anew for each level.
class CardPile : public Component {
public:
    // In this order at each draw of the player; the card is dealt between the last two.
    Event<> m_PreCardCallback;
    Event<> m_NewCardCallback;
    Event<> m_PostCardCallback;

    void Initialize(const std::vector<CardInfos>& i_SavedCards);
    /// Takes the card objects, which still wait out of sight.
    void AddAllStartPileCard();
    /// The next of them comes in, from the lowest to the top one.
    void InitializeStartPileCard();
    void Clear();

    void OnClickCard();
    void PickNextCard(bool i_IsFirstCard);
    /// Out of the queue, which must not be empty.
    Card& TakeFrontCard();
    void AddPileCard(int i_NumCards, Card::PILECARD_FEEDING_STATE i_FeedingState);
    void ReturnPileCard(Card& i_Card);
    void AddMovingCard(Card& i_Card) { m_CardMovingToPile.emplace_back(&i_Card); }
    void RemoveMovingcard(Card& i_Card);
    bool CanBeStolenFrom() const;
    void StealCard();
    void CreateShellyStealFX();
    void SpawnRezuFeedCard();
    void RePositionCards();
    void UpdateShowExtraCardAndEndOfGame();
    /// Once it is empty, as long as they can help. Whoever changes the table asks again.
    void OfferExtraCards();
    void StartHouseCountIn();
    void StartHouseCountOut();

    // for the level editor
    void AddCard();
    void RemoveCard(int i_Index);

    void Describe(Members& members) override;

    std::vector<CardInfos> m_CardList;          ///< records that have no card object yet
    std::vector<Ref<Card>> m_CardQueue;         ///< the next one to be drawn comes first
    std::vector<Ref<Card>> m_CardMovingToPile;  ///< on their way back from the stack

protected:
    void FrameStep() override;

private:
    static constexpr float DistanceBetweenHouseCard = 0.025f;

    Card& TakeCard();
    void OnQueueChanged();
    void RefreshNumCardLeft();
    void HouseCountEnded() { m_IsHouseCountInTransition = false; }

    Ref<Animator> m_HouseCountAnimator;
    Ref<TextRenderer> m_HouseCardCount;
    Ref<SceneObject> m_EditorCardContainer;
    Ref<TextRenderer> m_NumCardLeft;
    int m_LastCardCount = 0;  ///< on the badge
    bool m_IsHouseCountInTransition = false;
};

}  // namespace voyage
