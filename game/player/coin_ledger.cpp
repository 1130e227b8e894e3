/*
 * Keeps a short list of coin changes and turns it into numbered JSON entries and back. Add() keeps
 * everything up to the limit. Repetitions within a second go when the list is stored or merged.
 */
#include "game/player/coin_ledger.h"

#include <set>
#include <utility>

#include "engine/content/record_json.h"
#include "game/player/saved_section.h"

namespace voyage {
namespace {

constexpr const char* CoinInfoCount = "CoinInfoCount";

std::string ChangeKey(int number) {
    return "CoinsChangeInfo" + std::to_string(number);
}

/// Leaves out those that happened in the same second as an earlier one.
std::vector<CoinsChangeInfo> OneASecond(const std::vector<CoinsChangeInfo>& changes) {
    std::vector<CoinsChangeInfo> result;
    // Date and hour together are the key. Origin and balance don't count, so two different changes
    // in one second are one here.
    std::set<std::pair<std::string, std::string>> seconds;
    for (const CoinsChangeInfo& change : changes)
        if (seconds.emplace(change.m_DateText, change.m_HourText).second)
            result.push_back(change);
    return result;
}

// Reads entries from number 0 up to the count or the first gap. A count of 0 or less gives an
// empty list.
std::vector<CoinsChangeInfo> ReadChanges(const Json& json) {
    const SavedSection section(json);
    int count = 0;
    section.Read(CoinInfoCount, count);
    std::vector<CoinsChangeInfo> changes;
    for (int i = 0; i < count; ++i) {
        const Json* saved = section.Find(ChangeKey(i));
        if (!saved)  // the count includes changes that were not worth an entry
            break;
        ReadRecord(*saved, changes.emplace_back());
    }
    return changes;
}

void WriteChanges(std::vector<CoinsChangeInfo> changes, Json& json) {
    for (std::size_t i = 0; i < changes.size(); ++i)
        json.Set(ChangeKey(static_cast<int>(i)), WriteRecord(changes[i]));
}

}  // namespace

void CoinsChangeInfo::Describe(Members& members) {
    members.Field("m_DateText", m_DateText);
    members.Field("m_HourText", m_HourText);
    members.Field("m_AccountType", m_AccountType);
    members.Field("m_Origin", m_Origin);
    members.Field("m_CoinBalance", m_CoinBalance);
}

void CoinLedger::Add(CoinsChangeInfo change) {
    m_Changes.push_back(std::move(change));
    ForgetOldOnes();
}

void CoinLedger::ForgetOldOnes() {
    // Of 103 changes the first 3 go. The check also keeps end() - 100 from reaching before the
    // beginning of a shorter list.
    if (m_Changes.size() > MAX_COINSINFO_COUNT)
        m_Changes.erase(m_Changes.begin(), m_Changes.end() - MAX_COINSINFO_COUNT);
}

Json CoinLedger::Serialize() const {
    // Counts before repetitions are left out: 5 changes, two of them in one second, store a count
    // of 5 but entries 0 to 3.
    Json json = Json::Object({{CoinInfoCount, static_cast<int>(m_Changes.size())}});
    WriteChanges(OneASecond(m_Changes), json);
    return json;
}

void CoinLedger::Merge(const Json& i_Json) {
    const std::vector<CoinsChangeInfo> saved = ReadChanges(i_Json);
    m_Changes.insert(m_Changes.end(), saved.begin(), saved.end());
    // The changes already here stand first, so they win over stored ones of the same second.
    m_Changes = OneASecond(m_Changes);
    ForgetOldOnes();
}

Json CoinLedger::WithoutRepetitions(const Json& i_Json) {
    const std::vector<CoinsChangeInfo> changes = OneASecond(ReadChanges(i_Json));
    Json json = Json::Object();
    WriteChanges(changes, json);
    // Here the count matches the entries that are written.
    json.Set(CoinInfoCount, static_cast<int>(changes.size()));
    return json;
}

}  // namespace voyage
