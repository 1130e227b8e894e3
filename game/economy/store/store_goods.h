#pragma once

#include <string>
#include <vector>

#include "game/liveops/tuning/lp_pack_data.h"
#include "game/liveops/tuning/store_deal_data.h"

namespace voyage {

class Json;

/// What the remote variables, or a message, put on sale at this moment.
namespace StoreGoods {
enum class OfferPosition { Left, Right };

LP_PackData ReadCoinPack(LP_PackID pack);
LP_PackData ReadStarterPack();
LP_PackData ReadCustomPack(const Json& message);
StoreDealData ReadDeal(OfferPosition position);
/// The product that pays for a turn of the prize wheel.
std::string SpinProductID();

/// What the buyer gets, which is what he is shown: a multiplier above 1 raises the coins.
std::vector<Reward> ContentOf(const LP_PackData& offerPack);
/// A deal that shows a picture in place of its rewards shows no multiplier either.
std::vector<Reward> ContentOf(const StoreDealData& deal);
}  // namespace StoreGoods

}  // namespace voyage
