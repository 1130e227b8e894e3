#pragma once

#include <optional>
#include <string>

#include "game/economy/rewards/reward.h"

namespace voyage {

class Json;

/// What one slot of a sale offers, and for how many coins.
struct ItemSale {
    Reward m_Reward;
    int m_BasePrice = 0;  ///< of one piece
    int m_Discount = 0;   ///< percent
    std::string m_TagText, m_MessageUID;

    /// Slots count from 1. Nothing when the message gives that one no goods or no price.
    static std::optional<ItemSale> Read(const Json& message, int slot);

    int GetQuantity() const { return m_Reward.IsIndexReward() ? 1 : m_Reward.m_Ammount; }
    int GetOriginalPrice() const;
    int GetSalePrice() const;
};

}  // namespace voyage
