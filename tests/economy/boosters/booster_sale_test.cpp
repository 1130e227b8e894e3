/*
 * Sets up the booster popup from a sale message and buys through the booster's own button,
 * checking coins, stock and activation.
 */
#include "game/economy/boosters/booster_pack.h"
#include "game/economy/boosters/booster_purchase_popup.h"
#include "tests/economy/store/store_fixture.h"

namespace voyage {
namespace {

using BoosterSaleTest = StoreTest;

TEST_F(BoosterSaleTest, AMessageSellsOneBoosterAtItsOwnPriceWithoutArmingIt) {
    const Json sale = Json::Object({{"Item", "time boosters"}, {"Coin Base Cost", 70}});
    BoosterPurchasePopup::LoadPopup(
        {m_Shop.Get(), [&](BoosterPurchasePopup* popup) { popup->SetupIAMItemsSale(sale); }});
    BoosterPack* pack = Open(WindowID::BoosterPurchasePopup)->Object().GetBelow<BoosterPack>();
    // One coin less than the price of 70, so the click leads to the shop.
    m_Player.SetCoinsValue(69);
    pack->OnClick_Purchase();
    EXPECT_TRUE(Open(WindowID::ShopPopup));

    // Enough for two, so the second click could be paid for. It must still sell nothing: 70 coins
    // and one booster remain.
    m_Player.SetCoinsValue(140);
    pack->OnClick_Purchase();
    pack->OnClick_Purchase();
    const BoosterData& boosters = SavedGame().m_BoosterData;
    EXPECT_EQ(m_Player.Coins(), 70);
    EXPECT_EQ(boosters.GetBoosterNumber(BoosterData::BoosterType::ExtraTime), 1);
    EXPECT_FALSE(boosters.IsActive(BoosterData::BoosterType::ExtraTime));
}

}  // namespace
}  // namespace voyage
