/*
 * Keeps the running annuities by pack, and beside them a list of delivered days that wait to be
 * taken. A check counts the calendar days since the last one and, for each, copies every annuity
 * with days left into the list. Each copy gets an id of its own, by which it is later found and
 * removed. No timer drives this: new days are looked for when `GetAnnuityAmount` or `AddDayCheat`
 * is called.
 */
#include "game/economy/store/annuity_manager.h"

#include <algorithm>
#include <limits>

#include "engine/data/random.h"
#include "game/core/run/server_time.h"
#include "game/core/values/enum_utils.h"
#include "game/player/saved_section.h"

namespace voyage {
namespace {

int NewID() {
    return Random::Looks().Int(1, std::numeric_limits<int>::max());
}

}  // namespace

void AnnuityManager::AddAnnuity(LP_PackID i_PackID, const LP_PackData& i_PackData) {
    if (i_PackID == LP_PackID::None)
        return;
    // For a pack without an entry, `[]` makes one with 0 days, so a first purchase and one after
    // the last day take the same path.
    AnnuityData& annuity = m_CurrentAnnuities[i_PackID];
    if (annuity.m_RemainingDays == 0)
        annuity = {NewID(), {}, 0, 0, i_PackID};
    // A running annuity keeps its id and gets longer: 3 of 7 days left plus 7 new ones make 10 of
    // 14, and the next delivery reads as day 5 of 14. The new rewards hold for all days still to
    // come, while waiting days keep theirs.
    annuity.m_DailyRewards = i_PackData.m_AnnuityRewards;
    annuity.m_RemainingDays += i_PackData.m_AnnuityDays;
    annuity.m_TotalDays += i_PackData.m_AnnuityDays;
}

int AnnuityManager::GetAnnuityAmount() {
    CheckForNewDay();
    return static_cast<int>(m_GivenAnnuities.size());
}

void AnnuityManager::CheckForNewDay() {
    const DateTime now = ServerTime::UtcNow();
    // Midnights are compared, not hours: from 23:50 to 00:10 is one day.
    int days = (now.Midnight() - m_LastTimeChecked.Midnight()).Days();
    if (days == 0)
        return;
    // A day that gives nothing ends the loop, as the days after it couldn't give anything either.
    // This keeps a long absence from costing a pass for each day.
    while (days > 0 && GiveOneDay())
        --days;
    m_LastTimeChecked = now;
}

bool AnnuityManager::GiveOneDay() {
    const std::size_t before = m_GivenAnnuities.size();
    for (auto& [pack, annuity] : m_CurrentAnnuities)
        if (annuity.m_RemainingDays > 0) {
            // The copy is made before the count goes down, so that it includes its own day, as
            // `GetInboxMessage` expects.
            m_GivenAnnuities.emplace_back(annuity).m_ID = NewID();
            --annuity.m_RemainingDays;
        }
    return m_GivenAnnuities.size() > before;
}

bool AnnuityManager::OnAnnuityTaken(const AnnuityData& i_Data) {
    const auto day = std::ranges::find(m_GivenAnnuities, i_Data.m_ID, &AnnuityData::m_ID);
    if (day == m_GivenAnnuities.end())
        return false;
    m_GivenAnnuities.erase(day);
    return true;
}

int AnnuityManager::GetRemainingDaysForPackID(LP_PackID i_PackID) const {
    return m_CurrentAnnuities.contains(i_PackID) ? m_CurrentAnnuities.at(i_PackID).m_RemainingDays : 0;
}

void AnnuityManager::AddDayCheat(int i_Days) {
    m_LastTimeChecked = ServerTime::UtcNow() - TimeSpan::FromDays(i_Days);
    CheckForNewDay();
}

void AnnuityManager::ResetData() {
    m_LastTimeChecked = {};
    m_CurrentAnnuities.clear();
    m_GivenAnnuities.clear();
}

Json AnnuityManager::Serialize() const {
    Json section = Json::Object({{"LastTime", m_LastTimeChecked.Pack()}});
    Json running;
    for (const auto& [pack, annuity] : m_CurrentAnnuities)
        running.Set(EnumUtils::GetName(pack), annuity.Serialize());
    if (running.Count() > 0)
        section.Set("CurrentAnnuities", running);
    // "Count" and the keys "0", "1" and so on are what `DeserializeV2` reads the list back by, in
    // the same order.
    Json waiting = Json::Object({{"Count", static_cast<int>(m_GivenAnnuities.size())}});
    for (std::size_t i = 0; i < m_GivenAnnuities.size(); ++i)
        waiting.Set(std::to_string(i), m_GivenAnnuities[i].Serialize());
    section.Set("GivenAnnuities", waiting);
    return section;
}

void AnnuityManager::DeserializeV2(const Json& data) {
    const SavedSection section(data);
    section.Read("LastTime", m_LastTimeChecked);
    if (const Json* json = section.Find("CurrentAnnuities")) {
        const SavedSection running(*json);
        m_CurrentAnnuities.clear();
        // Goes through the known packs instead of the saved keys, so a saved name that matches no
        // pack is passed over.
        for (int i = 0; i < static_cast<int>(LP_PackID::Count); ++i)
            if (const Json* annuity = running.Find(EnumUtils::GetName(static_cast<LP_PackID>(i))))
                m_CurrentAnnuities[static_cast<LP_PackID>(i)] = AnnuityData::Deserialize(*annuity);
    }
    if (const Json* json = section.Find("GivenAnnuities")) {
        const SavedSection days(*json);
        m_GivenAnnuities.clear();
        for (const int place : days.Places("", "Count"))
            m_GivenAnnuities.push_back(AnnuityData::Deserialize(*days.Find(std::to_string(place))));
    }
}

}  // namespace voyage
