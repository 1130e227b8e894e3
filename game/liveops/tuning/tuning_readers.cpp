/*
 * Turns parsed content into the tables that go by tier, and into the list of challenges. Each
 * reader fills a local record first and touches the tables last, so an exception from ReadRecord
 * leaves the old values in force.
 */
#include "game/liveops/tuning/tuning_readers.h"

#include "engine/content/record_json.h"
#include "game/liveops/tuning/tuning_tables.h"

namespace voyage {
namespace {

/// The record is taken over only when all of it could be read.
template <class T>
void ReadInto(T& record, const Json& content) {
    T fresh;
    ReadRecord(content, fresh);
    record = std::move(fresh);
}

// Stands for the outermost object of the challenges file, whose list lies under m_Challenges; only
// that list is kept.
struct ChallengeTable : Record {
    std::vector<AirportChallenge> m_Challenges;

    void Describe(Members& members) override { members.Field("m_Challenges", m_Challenges); }
};

}  // namespace

void TuningReaders::ReadCosts(const Json& content, TuningTables& tables) {
    TierTable<TuningCost> costs;
    ReadRecord(content, costs);
    // Costs go through SetCosts because GetCost relies on their order.
    tables.SetCosts(costs);
}

void TuningReaders::ReadGains(const Json& content, TuningTables& tables) {
    ReadInto(tables.m_Gains, content);
}
void TuningReaders::ReadDailyRewards(const Json& content, TuningTables& tables) {
    ReadInto(tables.m_DailyRewards, content);
}
void TuningReaders::ReadAirportRewards(const Json& content, TuningTables& tables) {
    ReadInto(tables.m_AirportRewards, content);
}
void TuningReaders::ReadTravelBonuses(const Json& content, TuningTables& tables) {
    ReadInto(tables.m_TravelBonuses, content);
}

void TuningReaders::ReadAirportChallenges(const Json& content, TuningTables& tables) {
    ChallengeTable table;
    ReadRecord(content, table);
    // Replaces the whole list, so pointers handed out earlier by GetAirportChallenge end here.
    tables.m_AirportChallenges = std::move(table.m_Challenges);
}

}  // namespace voyage
