/*
 * Turns events of the game into records for the app events sink. Each method picks an event name,
 * a value to sum and parameters, and LogAppEvent appends them through EventFiles. The methods hold
 * no state and need no order among themselves. Names and keys beginning with "fb_" are Facebook's
 * own, so they have to stay exactly as they are spelled.
 */
#include <cmath>

#include "game/analytics/purchase_records.h"
#include "game/social/facebook_manager.h"
#include "platform/analytics/event_files.h"

namespace voyage {
namespace {

// No value and a value of 0 are different things here: nullopt says that the event has nothing to
// sum, while 0 is handed on as a number.
void LogAppEvent(const std::string& event, std::optional<double> valueToSum, const Json& parameters = {}) {
    EventFiles::Append(Sink::APP_EVENTS, event, parameters, valueToSum);
}

// The three parameters shared by checkouts and spent credits.
Json Content(const std::string& id, const std::string& type, int count) {
    return Json::Object({{"fb_content_id", id}, {"fb_content_type", type}, {"fb_num_items", count}});
}

}  // namespace

void FacebookManager::LogPurchaseCoinConfirmation(const Json& i_Params) {
    LogAppEvent("Purchase: Coins Confirmation", std::nullopt, i_Params);
}

void FacebookManager::LogFirstDay() {
    LogAppEvent("FirstDay", std::nullopt);
}

void FacebookManager::LogSeventhDay() {
    LogAppEvent("SeventhDay", std::nullopt);
}

// Success is written as the number 1 or 0, not as a JSON boolean.
void FacebookManager::LogCompletedTutorialEvent(const std::string& i_ContentId, bool i_Success) {
    LogAppEvent("fb_mobile_tutorial_completion", 0,
                Json::Object({{"fb_content_id", i_ContentId}, {"fb_success", i_Success ? 1 : 0}}));
}

void FacebookManager::LogCompletedRegistrationEvent() {
    LogAppEvent("fb_mobile_complete_registration", 0, Json::Object({{"fb_registration_method", "Facebook"}}));
}

void FacebookManager::LogAchievedLevelEvent(const std::string& i_LevelName) {
    LogAppEvent("fb_mobile_level_achieved", 0, Json::Object({{"fb_level", i_LevelName}}));
}

// An event without a name is dropped silently; any other goes out with a sum of 0.
void FacebookManager::LogCustomFBEvent(const std::string& i_Event, const Json& i_Params) {
    if (!i_Event.empty())
        LogAppEvent(i_Event, 0, i_Params);
}

void FacebookManager::LogUnlockedAchievementEvent(const std::string& i_Description) {
    LogAppEvent("fb_mobile_achievement_unlocked", 0, Json::Object({{"fb_description", i_Description}}));
}

// The value to sum is the product's recorded price. The count travels as a parameter and does not
// multiply it.
void FacebookManager::LogInitiatedCheckoutEvent(const std::string& i_ContentId, const std::string& i_ContentType,
                                                int i_Count, const ProductRecord& i_Product) {
    Json parameters = Content(i_ContentId, i_ContentType, i_Count);
    // Set to 1 for every checkout, whatever the product.
    parameters.Set("fb_payment_info_available", 1);
    parameters.Set("fb_currency", i_Product.m_CurrencyCode);
    LogAppEvent("fb_mobile_initiated_checkout", i_Product.m_Price, parameters);
}

// As with a checkout, the sum is the price as recorded, and it has a meaning only together with
// the currency in the parameters.
void FacebookManager::LogPurchasedEvent(const std::string& i_ContentId, int i_Count, const ProductRecord& i_Product) {
    LogAppEvent("Purchase", i_Product.m_Price,
                Json::Object({{"fb_description", i_Product.m_Description},
                              {"Product Title", i_Product.m_Description},
                              {"Transaction Identifier", i_Product.m_ID},
                              {"fb_content_id", i_ContentId},
                              {"fb_currency", i_Product.m_CurrencyCode},
                              {"fb_num_items", i_Count}}));
}

void FacebookManager::LogSpentCreditsEvent(const std::string& i_ContentId, const std::string& i_ContentType,
                                           int i_Count, float i_TotalValue) {
    // The sign is dropped, so spending given as -250 or as 250 is summed as 250 either way.
    LogAppEvent("fb_mobile_spent_credits", std::abs(i_TotalValue), Content(i_ContentId, i_ContentType, i_Count));
}

}  // namespace voyage
