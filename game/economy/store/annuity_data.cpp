/*
 * Words the inbox message of an annuity, and converts an annuity to JSON and back. The rewards
 * travel as the text that `Reward` writes and parses, and the numbers are brought into range after
 * reading.
 */
#include "game/economy/store/annuity_data.h"

#include <algorithm>

#include "game/player/saved_section.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"

namespace voyage {
namespace {

/// A saved game that claims more would fill the inbox without end.
constexpr int MOST_DAYS = 10000;

}  // namespace

std::string AnnuityData::GetInboxMessage() const {
    // A waiting day is still counted in its own remaining days: with 7 in total and 6 remaining, 7
    // - 6 + 1 makes it day 2.
    return TextOf(LocID::id_Inbox_Annuity_Description,
                  {std::to_string(m_TotalDays - m_RemainingDays + 1), std::to_string(m_TotalDays)});
}

Json AnnuityData::Serialize() const {
    return Json::Object({{"ID", m_ID},
                         {"PackID", static_cast<int>(m_PackID)},
                         {"RemainingDays", m_RemainingDays},
                         {"Rewards", Reward::SerializeRewards(m_DailyRewards)},
                         {"TotalDays", m_TotalDays}});
}

AnnuityData AnnuityData::Deserialize(const Json& i_Data) {
    const SavedSection saved(i_Data);
    AnnuityData data;
    int pack = static_cast<int>(LP_PackID::None);
    std::string rewards;
    saved.Read("ID", data.m_ID);
    saved.Read("PackID", pack);
    saved.Read("RemainingDays", data.m_RemainingDays);
    saved.Read("Rewards", rewards);
    saved.Read("TotalDays", data.m_TotalDays);
    // The number is checked before it becomes an enum value; one outside the range leaves the pack
    // at `None`.
    if (pack >= 0 && pack < static_cast<int>(LP_PackID::Count))
        data.m_PackID = static_cast<LP_PackID>(pack);
    // A negative count becomes 0, and 20000 becomes 10000.
    data.m_RemainingDays = std::clamp(data.m_RemainingDays, 0, MOST_DAYS);
    data.m_TotalDays = std::clamp(data.m_TotalDays, 0, MOST_DAYS);
    data.m_DailyRewards = Reward::ParseReward(rewards, false);
    return data;
}

}  // namespace voyage
