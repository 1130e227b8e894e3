#pragma once

#include <vector>

#include "engine/scene/component.h"

namespace voyage {

class Card;

/// The place where the player can put one card aside. It is locked yet.
class BankSlot : public Component {
public:
    void Init() {}
    void Clear() {}
    /// `i_Force` activates it for nothing.
    void OnClickCard(bool /*i_Force*/) {}
    void BankSlotPurchased(bool /*i_ShowFX*/) {}
    void StackToBank() {}
    void BankToStack() {}
    void CardArrivedToBank(Card& /*i_Card*/) {}
    void AddMovingCard(Card& /*i_Card*/) {}
    void RemoveMovingCard(Card& /*i_Card*/) {}
    bool IsInBank(const Card& /*i_Card*/) const { return false; }
    void RefreshBankSlotVisual() {}

    int Price() const { return 0; }
    bool HasDisplayedPrice() const { return false; }
    bool UsedBankSlot() const { return false; }

    Ref<Card> m_BankCard;
    std::vector<Ref<Card>> m_CardsMovingToBank;
};

}  // namespace voyage
