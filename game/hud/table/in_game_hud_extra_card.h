#pragma once

#include "game/hud/table/in_game_hud_offer.h"

namespace voyage {

class Text;

/// Sells five more house cards while the house pile is empty. Each purchase of a level costs more than the one before.
class InGameHUDExtraCard : public InGameHUDOffer {
public:
    void Show(bool i_Show) override;
    /// For a new level.
    void ResetExtraPrice();
    int GetExtraPrice() const { return m_ExtraPrice; }
    void OnClickMoreCards();

    void Describe(Members& members) override;

private:
    void UpdateExtraCardPrice();
    void Pay();

    Ref<Text> m_5ExtraCardPrice;
    bool m_CanBuy = false;  ///< once for each time it is shown
    int m_ExtraCount = 0;   ///< purchases in this level
    int m_ExtraPrice = 0;
    int m_ExtraBasePrice = 0;
    int m_ExtraIncrement = 0;
    int m_ExtraCap = 0;  ///< purchases after which the price rises for the last time; 0 for none
};

}  // namespace voyage
