/*
 * Hands over what has been paid for and writes it into the player's records. `PurchaseItem` leads:
 * it marks the receipt, delivers a pack, a deal or a turn of the wheel, and then records and
 * reports the purchase. The number of coins that `Deliver` returns feeds the later steps. The mark
 * lives in the player's game, where `IsDelivered` looks for it before the store is told to finish
 * the transaction.
 */
#include "engine/base/log.h"
#include "game/core/run/server_time.h"
#include "game/core/values/long_date.h"
#include "game/core/values/utility.h"
#include "game/core/windows/window_manager.h"
#include "game/economy/rewards/reward_manager.h"
#include "game/economy/store/annuity_manager.h"
#include "game/economy/store/shop_manager.h"
#include "game/economy/store/shop_popup.h"
#include "game/economy/store/store_goods.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/clamped_sum.h"
#include "game/player/game_data_manager.h"

namespace voyage {
namespace {

constexpr int REMEMBERED_PRODUCTS = 100;
/// The ledger's entry for a deal or a turn of the wheel.
constexpr int NOMINAL_COINS = 100;

void Give(const std::vector<Reward>& rewards) {
    for (const Reward& reward : rewards)
        Reward::GiveReward(reward, GameLocation::ID::StorePurchase, {}, {}, true, true);
    RewardManager::Instance()->GiveRewards(rewards);
}

// True only for a turn bought from the wheel's own window while that is still open. If the window
// has gone or is closing, the turn has to be kept for the player in another way.
bool IsWheelWaiting(const std::string& entry) {
    const Window* wheel = WindowManager::Instance()->GetWindow(WindowID::DailyRewardWheelPopup);
    return entry == "PrizeWheel" && wheel && !wheel->IsClosing();
}

}  // namespace

// Answers for the game that is loaded now. After a login that has loaded another save, the mark is
// missing and the purchase counts as undelivered.
bool ShopManager::IsDelivered(const PurchaseInformation& purchase) {
    return Player().IsPromoRewardReceived(purchase.m_Receipt);
}

void ShopManager::PurchaseItem(const Goods& goods, const PurchaseInformation& purchase) {
    // The server may store the goods and the store never hear of it. Then the next run finds this mark.
    Player().PromoRewardReceived(purchase.m_Receipt);
    if (auto* shop = WindowManager::Instance()->GetWindow<ShopPopup>())
        shop->HandlePurchaseDone();
    const int coins = Deliver(goods);
    // A product that has left the shelf is replaced by an empty one, and the record then shows the
    // product id in place of the name.
    RecordPurchase(goods, purchase.m_AssociatedProduct.value_or(ProductInformation()), coins);
    OnPurchaseSuccess.Raise();
    ReportPurchase(goods, purchase, coins);
    LeanplumManager::Instance()->AttemptToUpdateVar(false);
}

// The pack is tested first, then the deal, then the wheel. An id that matches none of them gives
// nothing but a warning, though the receipt stays marked and the purchase is still recorded. Only
// packs return coins; the rest return 0, even a deal that contains some.
int ShopManager::Deliver(const Goods& goods) {
    if (goods.m_PackID != LP_PackID::None)
        return ReceiveBoughtPack(goods.m_PackID, goods.m_Pack);
    if (goods.m_Deal)
        Give(StoreGoods::ContentOf(*goods.m_Deal));
    else if (goods.m_ProductID != StoreGoods::SpinProductID())
        Log::Warning("store: " + goods.m_ProductID + " has been paid for, but nothing is sold as that any more");
    else if (!IsWheelWaiting(goods.m_Entry))
        Give({{Reward::REWARD_TYPE::freespin, 0, 1}});
    return 0;
}

int ShopManager::ReceiveBoughtPack(LP_PackID id, const LP_PackData& pack) {
    // Comes before the split below, so that starter packs get their daily rewards as well.
    if (pack.HasAnnuity())
        AnnuityManager::Instance()->AddAnnuity(id, pack);
    if (id != LP_PackID::PKG_STARTER && id != LP_PackID::PKG_STARTER_CUSTOM) {
        const int coins = pack.GetCoinsAmount();
        Player().RefreshCoinsValue(coins, "store_purchase", "Purchase");
        // Calls the manager directly instead of `Give`, which would also pass the same coins to
        // `Reward::GiveReward` after they have been added above.
        RewardManager::Instance()->GiveRewards({{Reward::REWARD_TYPE::coin, 0, coins}});
        return coins;
    }

    // The custom starter pack does not set the flag, and thanks to the "or" it does not reset it
    // either.
    Player().m_StarterPackBought |= id == LP_PackID::PKG_STARTER;
    const std::vector<Reward> rewards = StoreGoods::ContentOf(pack);
    Give(rewards);
    WindowManager::Instance()->RemoveWindow(WindowID::OfferPackPopup);
    // The offer's own window goes in either case, the whole shop only when the pack can be bought
    // just once.
    if (Remote<bool>("Store.Offer Pack.One-Time"))
        WindowManager::Instance()->RemoveWindow(WindowID::ShopPopup);
    // Several coin rewards add up: 500 coins, a free spin and 200 coins return 700. `ClampedSum`
    // stands in for a plain addition, which could overflow.
    int coins = 0;
    for (const Reward& reward : rewards)
        if (reward.m_RewardType == Reward::REWARD_TYPE::coin)
            coins = ClampedSum(coins, reward.m_Ammount);
    return coins;
}

// For a deal or a turn of the wheel `coins` is 0, so the ticket total stays as it is while the
// ledger gets the nominal 100. A starter pack without coins has a pack id and is entered with 0.
void ShopManager::RecordPurchase(const Goods& goods, const ProductInformation& product, int coins) {
    UserAttributesData& attributes = SavedGame().m_UserAttributesData;
    attributes.m_CoinsPurchasedDaysSinceLast = LongDateText(ServerTime::UtcNow());
    attributes.IncrementValue("TicketPackagesPurchasedTotal", 1);
    attributes.IncrementValue("TicketsPurchasedTotal", coins);
    attributes.m_CoinsPurchasedTrackingUIDList =
        Utility::AddToCommaList(goods.m_ProductID, attributes.m_CoinsPurchasedTrackingUIDList, REMEMBERED_PRODUCTS);
    Player().AddTransaction(product.m_Name.empty() ? goods.m_ProductID : product.m_Name, product.GetUSDPrice(),
                            goods.m_PackID == LP_PackID::None ? NOMINAL_COINS : coins);
}

}  // namespace voyage
