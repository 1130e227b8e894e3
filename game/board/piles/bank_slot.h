#pragma once

#include <vector>

#include "engine/draw/sprite.h"
#include "engine/scene/component.h"
#include "game/economy/boosters/power_up_data.h"

namespace voyage {

class Card;
class MessagePopup;
class OverlapBox;
class SpriteRenderer;
class TextRenderer;

/// The place where the player can put one card aside. The journey unlocks it; for each level it has to be opened, with
/// a power-up from the player's stock or for coins. It belongs to the gameplay scene.
class BankSlot : public Component {
public:
    static constexpr PowerUpData::PowerUpType POWER_UP_TYPE = PowerUpData::PowerUpType::BankSlot;

    void Init();
    void Clear();
    /// `i_Force` opens it for nothing.
    void OnClickCard(bool i_Force);
    void BankSlotPurchased(bool i_ShowFX);
    void StackToBank();
    void BankToStack();
    void CardArrivedToBank(Card& i_Card);
    void AddMovingCard(Card& i_Card);
    void RemoveMovingCard(Card& i_Card);
    bool IsInBank(const Card& i_Card) const;
    void RefreshBankSlotVisual();

    int Price() const { return m_Price; }
    bool HasDisplayedPrice() const { return m_IsUnlocked && !m_IsActive && m_Price > 0; }
    bool UsedBankSlot() const { return m_StackToBankCount > 0; }

    void Describe(Members& members) override;

    Ref<Card> m_BankCard;
    std::vector<Ref<Card>> m_CardsMovingToBank;

protected:
    void Created() override;
    void Enabled() override;
    void Disabled() override;

private:
    void Open(bool isFree);
    void BuyBankSlot();
    void BankSlotFailed();
    void BankslotLockedMessageLoaded(MessagePopup* i_Popup);
    void BankslotLockedMessageEnded();
    void UseSlot();

    Ref<SceneObject> m_Unlocked_GO;
    Ref<SceneObject> m_Locked_GO;
    Ref<SceneObject> m_PlusGO;
    Ref<SceneObject> m_QuantityGO;
    Ref<SceneObject> m_Front;  ///< of the open slot, over the lower end of the card
    Ref<TextRenderer> m_BankSlot_Ammount;
    Ref<SpriteRenderer> m_BankSlotUnlockVisual;
    Sprite m_InactiveBankSlot;
    Sprite m_ActiveBankSlot;
    Ref<OverlapBox> m_BoxCollider;

    bool m_IsActive = false;  ///< open in this level
    bool m_IsUnlocked = false;
    int m_Price = 0;
    int m_StackToBankCount = 0;
};

}  // namespace voyage
