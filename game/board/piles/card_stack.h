#pragma once

#include <optional>
#include <vector>

#include "engine/base/callback.h"
#include "engine/scene/component.h"
#include "game/board/cards/card_infos.h"

namespace voyage {

/// The discard stack, whose top card decides what can be played. A card becomes the one to match when it sets out, not
/// when it lands. Two card objects show the stack; of the others only the records remain. It belongs to the gameplay
/// scene and begins anew with each level.
class CardStack : public Component {
public:
    Event<const CardInfos&> m_CardInfosChanged;  ///< another card is to be matched

    void Init();
    void Clear();
    /// A card sets out for the stack, and is the one to match from now on.
    void CardMoveToStack(Card& i_Card);
    void RemoveMovingCard(Card& i_Card);
    void CardArrivedToStack(Card& i_Card);
    /// Cards lie here a little askew, no two neighbours alike. This is how the next one shall.
    float NextTurn() const;

    /// The card to match, or null.
    const CardInfos* GetTopCard() const;
    bool IsInStack(const Card& i_Card) const;
    bool HasSpecialCardOnTop() const;
    bool HasDefuse() const;
    /// A colour clear or a fly-by, which acts by itself.
    bool HasClearingCard() const;

    // the thunderbolt on top has struck a card
    void UseStackCard() { m_Used = true; }
    bool Used() const { return m_Used; }
    /// Nothing is left to match.
    void ResetCardInfos();

    /// When nothing is left to match, the next house card follows.
    void RemoveTopCard();
    // These may leave it empty, for what their callers put there.
    /// Knocks a joker off the top; false when none lies there.
    bool CheckRemoveJoker();
    void ReturnTopCard();  ///< flies back to the house pile
    void DestroyTopCard();
    void BankCard();  ///< flies to the bank slot
    /// All cards leave the table.
    void Fall();
    /// Starts what the special card on top does, once for each.
    void CheckClearCards();

    void Describe(Members& members) override;

    Ref<Card> m_TopCard;  ///< these two show what lies on top
    Ref<Card> m_BotCard;
    /// The cards that have landed, the top one last. Their rotation is the one in which they lie here.
    std::vector<CardInfos> m_CardsInStack;
    std::vector<Ref<Card>> m_CardMovingToStack;  ///< those on their way, in the order of their start

private:
    Ref<Card> TakeDisplayCard(const char* name, int layer);
    /// Takes the top card away. Its copy, which is to leave, lies in its place.
    Card& TakeLeavingCard();
    void RemoveJoker();
    void SetCurrentCardInfos(const CardInfos& i_CardInfos);
    void MatchCardBelow();
    void RefreshVisual();

    Ref<SceneObject> m_LowerCards;  ///< the edges of those below these two
    std::optional<CardInfos> m_CardInfosToCheck;
    bool m_ClearChecked = false;  ///< what the top card does has begun
    bool m_Used = false;
};

}  // namespace voyage
