#pragma once

#include <string>

#include "game/core/windows/window.h"
#include "game/economy/boosters/booster_data.h"

namespace voyage {

class BoosterPack;
class Text;

/// Sells one booster for coins: for the level that is about to begin, or as the sale of a message. A level stands still
/// behind it.
class BoosterPurchasePopup : public Window {
public:
    enum class PopupType { None, Booster, IamItemSale };

    /// The callback calls one of the next two. False while the game is shutting down.
    static bool LoadPopup(const Callback<BoosterPurchasePopup*>& i_LoadedCallback);
    /// The callback runs when the booster has been bought.
    void SetBooster(BoosterData::BoosterType i_BoosterToPurchase, const Callback<>& i_PurchaseCallback);
    void SetupIAMItemsSale(const Json& i_Data);

    bool PausesBoard() const override { return true; }
    void Describe(Members& members) override;

protected:
    void Started() override;
    void StateIntro_Exit() override;
    void StateOutro_Exit() override;

private:
    void OnPurchaseMade(BoosterPack* i_Pack);
    bool SellItem(BoosterPack& pack) const;

    Ref<Text> m_TitleText, m_DescriptionText;
    Ref<BoosterPack> m_Pack;
    Ref<Text> m_CurrencyText;

    PopupType m_PopupType = PopupType::None;
    Callback<> m_PurchaseBoosterCallback;
    std::string m_TrackingUID;
};

}  // namespace voyage
