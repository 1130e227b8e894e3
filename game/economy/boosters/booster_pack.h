#pragma once

#include <optional>

#include "engine/base/callback.h"
#include "engine/content/each_of.h"
#include "game/economy/boosters/booster_data.h"
#include "game/economy/boosters/consumable_pack.h"

namespace voyage {

/// One booster for coins. At its usual price the pack sells and arms it; a sale is left to whoever has set it up.
class BoosterPack : public ConsumablePack {
public:
    void SetPack(BoosterData::BoosterType i_Type, const Callback<BoosterPack*>& i_PurchaseCallback,
                 std::optional<int> i_SalePrice);
    BoosterData::BoosterType BoosterType() const { return m_BoosterType; }

    int GetBasePrice() const override;
    std::string GetDataType() const override;
    Sprite GetSprite() const override;

    /// Takes the coins and gives the booster. With too few it opens the store, and answers false.
    bool Sell(const std::string& source, const std::string& storeEntry, const std::string& ledgerEntry);
    void OnClick_Purchase();

    void Describe(Members& members) override;

private:
    bool SellAndArm();

    EachOf<BoosterData::BoosterType, Sprite> m_Icons;
    BoosterData::BoosterType m_BoosterType = BoosterData::BoosterType::None;
    Callback<BoosterPack*> m_PurchaseCallback;
    std::optional<int> m_SalePrice;
};

}  // namespace voyage
