/*
 * Names the place a reward or purchase came from as fixed text, by using the ID's number as an
 * index into a table. It keeps no state, and the table and the enumeration must stay in step.
 */
#include "game/economy/game_location.h"

#include <array>

namespace voyage {

// The namespace is named in front, so this defines the function that the header declares.
std::string GameLocation::ConvertToString(ID i_Id) {
    // Entries follow the order of ID: DailyReward is 10 and finds "DailyReward". A new ID needs
    // its text at the same position and a larger array size.
    static constexpr std::array<const char*, 20> TEXTS{"",
                                                       "Level",
                                                       "AirportRow",
                                                       "Passport",
                                                       "Announcement",
                                                       "CollectQuest",
                                                       "PromoCode",
                                                       "StorePurchase",
                                                       "ExtraPickACard",
                                                       "PickACard",
                                                       "DailyReward",
                                                       "CalendarSpin",
                                                       "VideoBoost",
                                                       "AirportReward",
                                                       "SpecialDeck",
                                                       "SpecialFrame",
                                                       "DailyVideo",
                                                       "GiftBox",
                                                       "DynamicMeter",
                                                       "IAM Reward"};
    // A number outside 0 to 19 makes at() throw std::out_of_range.
    return TEXTS.at(static_cast<std::size_t>(i_Id));
}

}  // namespace voyage
