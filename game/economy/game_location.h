#pragma once

#include <string>

namespace voyage::GameLocation {

/// Where a reward or purchase came from.
enum class ID {
    None,
    Level,
    AirportRow,
    Passport,
    Announcement,
    CollectQuest,
    PromoCode,
    StorePurchase,
    ExtraPickACard,
    PickACard,
    DailyReward,
    CalendarSpin,
    VideoBoost,
    AirportReward,
    SpecialDeck,
    SpecialFrame,
    DailyVideo,
    GiftBox,
    DynamicMeter,
    IAMReward
};

/// As reports and the coin ledger name it. Empty for `None`, which is not reported.
std::string ConvertToString(ID i_Id);

}  // namespace voyage::GameLocation
