/*
 * Writes coin flows, level progress and purchases as records for the analytics SDK. The methods
 * append directly to that sink, under the categories resource, progression and business, and don't
 * pass through Send or Track. For purchases, two helpers first translate the product id and the
 * entry point into a fixed vocabulary, with "unknown" for whatever they don't recognise.
 */
#include <cmath>
#include <utility>

#include "game/analytics/metrics_manager.h"
#include "game/analytics/purchase_records.h"
#include "platform/analytics/event_files.h"

namespace voyage {
namespace {

/// By a part of the product's id; the first that fits counts.
constexpr std::pair<const char*, const char*> ITEM_TYPES[] = {
    {"qv.tickets", "CoinPackages"}, {"qv.coins", "CoinPackages"}, {"qv.sale", "CoinPackagesSale"},
    {"qv.pack", "OfferPacks"},      {"qv.flash", "FlashOffer"},   {"qv.spin", "PrizeWheel"}};

bool Contains(const std::string& text, const char* part) {
    return text.find(part) != text.npos;
}

// The part may stand anywhere in the id: "x.qv.pack.3" gives "OfferPacks". A new row whose part
// contains an earlier one has to go above it, or it is never reached.
const char* ItemTypeOf(const std::string& productID) {
    for (const auto& [part, type] : ITEM_TYPES)
        if (Contains(productID, part))
            return type;
    return "unknown";
}

// The names of places must match exactly, including case, so "Shop" gives "unknown". Only the
// wheel is found by a part of the text, which lets "qv.spin.2" through as "PrizeWheel".
const char* CartTypeOf(const std::string& entryPoint) {
    if (entryPoint == "shop")
        return "Store";
    if (entryPoint == "offer" || entryPoint == "OfferPack")
        return "Hud";
    if (entryPoint == "IAM Offer Pack" || entryPoint == "Promo")
        return "IAMOfferPack";
    return Contains(entryPoint, "qv.spin") || Contains(entryPoint, "PrizeWheel") ? "PrizeWheel" : "unknown";
}

}  // namespace

void MetricsManager::LogGameAnalyticsCoinEvent(bool i_IsEarning, int i_Amount, const std::string& i_Resource,
                                               const std::string& i_ItemId) {
    // The direction is told by the flow alone; the amount is passed on unchanged, whatever its
    // sign.
    EventFiles::Append(Sink::ANALYTICS_SDK, "resource",
                       Json::Object({{"flow", i_IsEarning ? "source" : "sink"},
                                     {"currency", "Coins"},
                                     {"amount", i_Amount},
                                     {"item_type", i_Resource},
                                     {"item_id", i_ItemId}}));
}

void MetricsManager::LogGameAnalyticsLevelProgress(const std::string& i_GameStatus, const std::string& i_CityName,
                                                   const std::string& i_LevelType, const std::string& i_LevelNumber,
                                                   int i_TotalCoins) {
    // A status outside these three is still recorded, as "undefined". The comparison heeds case,
    // so "Start" is not known.
    const bool isKnown = i_GameStatus == "start" || i_GameStatus == "complete" || i_GameStatus == "fail";
    EventFiles::Append(Sink::ANALYTICS_SDK, "progression",
                       Json::Object({{"status", isKnown ? i_GameStatus : "undefined"},
                                     {"city", i_CityName},
                                     {"level_type", i_LevelType},
                                     {"level", i_LevelNumber},
                                     {"score", i_TotalCoins}}));
}

// Despite its name, i_CartType takes an entry point such as "shop", which CartTypeOf turns into
// the cart type "Store".
void MetricsManager::LogGameAnalyticsPurchaseEvent(const ProductRecord& i_Info, const std::string& i_CartType) {
    // Rounds instead of cutting off, because many prices have no exact binary form: 19.99 times
    // 100 lies just below 1999, and a plain cast would give 1998.
    const int cents = static_cast<int>(std::lround(i_Info.m_Price * 100.0));
    EventFiles::Append(Sink::ANALYTICS_SDK, "business",
                       Json::Object({{"currency", i_Info.m_CurrencyCode},
                                     {"amount", cents},
                                     {"item_type", ItemTypeOf(i_Info.m_ID)},
                                     {"item_id", i_Info.m_ID},
                                     {"cart_type", CartTypeOf(i_CartType)}}));
}

}  // namespace voyage
