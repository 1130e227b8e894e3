/*
 * Reports purchases to the analytics services. ReportChoice covers the moment of choosing and
 * ReportPurchase the payment; both go through LogEventOnPurchase, which works out price, quantity
 * and tracking UID in one place. A purchase passed to it marks the confirmation, and only then can
 * the extra event for a listed price follow.
 */
#include <algorithm>
#include <cmath>
#include <cstdio>

#include "game/analytics/kochava_manager.h"
#include "game/analytics/metrics_manager.h"
#include "game/analytics/purchase_records.h"
#include "game/analytics/reporting.h"
#include "game/analytics/smartlook_control.h"
#include "game/core/windows/window_manager.h"
#include "game/economy/store/shop_manager.h"
#include "game/social/facebook_manager.h"

namespace voyage {
namespace {

/// These prices have an event and a daily counter of their own.
constexpr int REPORTED_CENTS[] = {99, 199, 299, 499, 999, 1499, 1999, 2499, 2999, 3999, 4999, 9999};

std::string WithTwoDecimals(float price) {
    // Large enough for any finite float: at most 39 digits before the point, plus sign, point, two
    // decimals and the closing zero.
    char text[64];
    std::snprintf(text, sizeof text, "%.2f", price);
    return text;
}

/// ".99", "4.5", "10"
std::string WithoutZeros(float price) {
    std::string text = WithTwoDecimals(price);
    // The point stops the search, so zeros of the whole part survive: 10 goes from "10.00" to
    // "10." and then "10". For 0.99 only the leading zero goes, and 0 ends as an empty text.
    text.erase(text.find_last_not_of('0') + 1);
    if (text.ends_with('.'))
        text.pop_back();
    return text.starts_with('0') ? text.substr(1) : text;
}

ProductRecord RecordOf(const ProductInformation& product) {
    return {product.m_ID, product.m_Description, product.m_Price, product.m_CurrencyCode};
}

}  // namespace

void ShopManager::ReportChoice(const Goods& goods) const {
    // A product the store does not know is replaced by an empty one, so the checkout event is
    // still sent, whereas LogEventOnPurchase then sends nothing.
    const ProductInformation product = GetProductInfo(goods.m_ProductID).value_or(ProductInformation());
    FacebookManager::Instance()->LogInitiatedCheckoutEvent(product.m_Name, "COIN", goods.m_Pack.GetCoinsAmount(),
                                                           RecordOf(product));
    LogEventOnPurchase("Purchase: Coins Click", goods, nullptr);
}

void ShopManager::ReportPurchase(const Goods& goods, const PurchaseInformation& purchase, int coins) const {
    const auto metrics = MetricsManager::Instance();
    // Events that need a name or a price are skipped when the purchase carries no product; the
    // coin event below is sent either way.
    if (const auto& product = purchase.m_AssociatedProduct) {
        KochavaManager::Instance()->FireStandardPurchaseEvents(RecordOf(*product), purchase.m_Receipt);
        FacebookManager::Instance()->LogPurchasedEvent(product->m_Name, coins, RecordOf(*product));
        LogEventOnPurchase("Purchase: Coins Confirmation", goods, &purchase);
        SmartlookControl::RecordPurchase(product->m_Name);
        metrics->LogGameAnalyticsPurchaseEvent(RecordOf(*product), goods.m_Entry);
    }
    metrics->LogGameAnalyticsCoinEvent(true, coins, "IAP", goods.m_ProductID);
    metrics->SetUserAttribute();
}

void ShopManager::LogEventOnPurchase(const std::string& event, const Goods& goods,
                                     const PurchaseInformation* purchase) const {
    const auto product = GetProductInfo(goods.m_ProductID);
    if (!product)
        return;
    std::string uid = goods.m_Deal ? goods.m_Deal->m_TrackingUID : goods.m_Pack.m_TrackingUID;
    // A turn of the wheel has neither pack nor deal to take a UID from, so the one set by the
    // wheel is used while its window is open.
    if (product->m_ID.find(".qv.spin.") != std::string::npos &&
        WindowManager::Instance()->GetWindow(WindowID::DailyRewardWheelPopup))
        uid = m_SpinTrackingUID;
    const int quantity = goods.m_PackID == LP_PackID::None ? 1 : goods.m_Pack.GetCoinsAmount();
    const std::string cost = WithoutZeros(product->m_Price);
    const float dollars = product->GetUSDPrice();
    const auto metrics = MetricsManager::Instance();
    PurchaseRecord record;
    if (purchase)
        record = {purchase->m_Receipt, purchase->m_Quantity, purchase->m_ProductID, purchase->m_TransactionID};
    metrics->TrackPurchase(event, purchase != nullptr, dollars, 0, quantity, goods.m_Entry, cost, product->m_Name,
                           product->m_ID, product->m_ID, uid, purchase ? &record : nullptr);

    // Rounding matters here: 4.99 as a float times 100 lies just below 499, and a plain cast would
    // cut it to 498, which is not in the list.
    const int cents = static_cast<int>(std::lround(dollars * 100));
    if (!purchase || std::ranges::count(REPORTED_CENTS, cents) == 0)
        return;
    // Reached only for confirmed purchases at a listed price. A payment of 4.99 counts under
    // "DailyCountPurchase499" and is sent as "Purchase: 4.99".
    const int count = Reporting::Count("DailyCountPurchase" + std::to_string(cents));
    metrics->TrackPurchaseEvents("Purchase: " + WithTwoDecimals(dollars), true, static_cast<float>(count), 0, quantity,
                                 goods.m_Entry, cost, product->m_Name, product->m_ID, product->m_ID, uid, count);
}

}  // namespace voyage
