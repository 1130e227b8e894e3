/*
 * Turns one slot of a sale message into an ItemSale and works out its two prices. The sale price
 * is derived from the original one, so both follow the same quantity.
 */
#include "game/liveops/messages/item_sale.h"

#include <algorithm>

#include "engine/data/json.h"
#include "game/player/clamped_sum.h"

namespace voyage {

std::optional<ItemSale> ItemSale::Read(const Json& message, int slot) {
    const std::string prefix = "Slot " + std::to_string(slot) + ".";
    const std::vector<Reward> rewards = Reward::ParseReward(message[prefix + "Reward"].AsText(), false);
    const Json& price = message[prefix + "Coin Base Cost"];
    // Only the first reward is sold, so only that one is checked.
    if (rewards.empty() || rewards.front().m_Ammount < 1 || price.IsNone())
        return std::nullopt;
    return ItemSale{rewards.front(), std::max(price.AsInt(), 0), message[prefix + "Coin Discount Percent"].AsInt(),
                    message[prefix + "Tag Text"].AsText(), message["Message UID"].AsText()};
}

int ItemSale::GetOriginalPrice() const {
    return ClampedToInt(static_cast<double>(m_BasePrice) * GetQuantity());
}

// 50 coins, 2 pieces and 25 percent give 100 * 0.75 = 75; above 100 percent the share turns
// negative and the price stays 0.
int ItemSale::GetSalePrice() const {
    const float share = static_cast<float>(m_Discount) / -100 + 1;
    return std::max(ClampedToInt(static_cast<float>(GetOriginalPrice()) * share), 0);
}

}  // namespace voyage
