#pragma once

#include <string>

namespace voyage {

class Campaigns;
class Json;

/// The kinds of message that the game can show, and the actions that their buttons can have.
namespace MessageTemplates {
constexpr const char* PROMO = "IAMPromo";
constexpr const char* OFFER_PACK = "IAMOfferPack";
constexpr const char* ITEMS_SALE = "IAMItemsSale";
constexpr const char* RATE_APP = "Rate App";
constexpr int KIND_ACTION = 1, KIND_MESSAGE = 3;

/// A fact beside the player's attributes and the season: the game has a page in a store, and an address for complaints.
constexpr const char* CAN_BE_RATED = "Can Be Rated";

/// Tells the service of each, with its arguments and their defaults.
void Declare(Campaigns& service);
/// The arguments of an action with their defaults; a none when there is no such action.
const Json& DefaultsOf(const std::string& action);
}  // namespace MessageTemplates

}  // namespace voyage
