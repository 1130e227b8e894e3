#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/data/date.h"
#include "engine/scene/members.h"

namespace voyage {

class Json;

/// Counters of what the player does, by name: for limits a day, for offers and for analytics. Those of a day begin
/// again when the server's date changes; the streak counts the days in a row on which the player came, by the device's
/// date. Part of the save document.
class UserAttributesData : public Record {
public:
    UserAttributesData();
    void Describe(Members& members) override;

    /// A name that there is no counter for changes nothing and counts 0.
    void IncrementValue(std::string_view i_Name, int i_Amount);
    int GetValue(std::string_view i_Name);
    void SetValue(std::string_view i_Name, int i_Value);
    void CheckForNewDay();
    /// The counters of a day begin again with the next one that is asked for.
    void ResetDailyCount();

    void Reset();
    Json Serialize() const;
    void DeserializeV1(const std::string& i_Json);
    void DeserializeV2(const Json& i_Json);

    std::string m_CoinsPurchasedDaysSinceLast;
    std::string m_CoinsPurchasedTrackingUIDList;
    std::string m_OfferPacksPurchasedList;
    std::string m_TrackingUIDList;
    std::string m_TrackingUIDListCustomQuest;
    std::string m_RedeemedPromoCodeList;

private:
    int* Find(std::string_view name);  ///< null when there is no such counter
    void ReadSection(const Json& json);

    std::vector<int> m_UserAttributesInt;  ///< in the order of their names
    DateTime m_LastDailyCountReset;
    DateTime m_LastLifeSent;
    DateTime m_LastVideoCoinTime;
    DateTime m_DailyChallengeLastActiveDate;  ///< by the device's clock
};

}  // namespace voyage
