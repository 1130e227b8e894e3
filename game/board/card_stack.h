#pragma once

#include <vector>

#include "engine/base/callback.h"
#include "engine/scene/component.h"
#include "game/board/card_infos.h"

namespace voyage {

/// The discard stack, whose top card decides what can be played. It is always empty yet.
class CardStack : public Component {
public:
    Event<const CardInfos&> m_CardInfosChanged;  ///< another card is to be matched

    void Init() {}
    void Clear() {}
    /// A card sets out for the stack, and is the one to match from now on.
    void CardMoveToStack(Card& /*i_Card*/) {}
    void AddMovingCard(Card& /*i_Card*/) {}
    void RemoveMovingCard(Card& /*i_Card*/) {}
    void CardArrivedToStack(Card& /*i_Card*/) {}

    /// The card to match, or null.
    const CardInfos* GetTopCard() const { return nullptr; }
    bool IsInStack(const Card& /*i_Card*/) const { return false; }
    bool HasSpecialCardOnTop() const { return false; }
    bool HasDefuse() const { return false; }
    bool IsStackCardSymbolRed() const { return false; }
    bool IsStackCardSymbolBlack() const { return false; }

    // the thunderbolt on top has struck a card
    void UseStackCard() {}
    bool Used() const { return false; }
    void ResetCardInfos() {}

    /// Knocks a joker off the top; false when none lies there.
    bool CheckRemoveJoker() { return false; }
    void RemoveJoker() {}
    void RemoveTopCard() {}
    void ReturnTopCard() {}  ///< flies back to the house pile
    void DestroyTopCard() {}
    void BankCard() {}  ///< flies to the bank slot
    void SelectNewTopCard() {}
    void CheckClearCards() {}
    void RefreshVisual() {}

    Ref<Card> m_TopCard;  ///< these two show what lies on top
    Ref<Card> m_BotCard;
    std::vector<CardInfos> m_CardsInStack;       ///< the cards that have landed, the top one last
    std::vector<Ref<Card>> m_CardMovingToStack;  ///< those on their way, in the order of their start
};

}  // namespace voyage
