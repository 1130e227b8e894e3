/*
 * Builds the table of values in force from layers and announces its changes. ReadValues fetches
 * the files, then TakeAll lays words, variables, the current season's values and the operator's
 * changes over each other, so that the later layer wins. Values of the first three pass
 * m_FindFault once it is set, and a faulty one falls back to the table before. Changes only set
 * flags; Step turns these into events.
 */
#include "platform/liveops/live_operations.h"

#include <utility>

#include "engine/base/log.h"
#include "engine/data/preferences.h"
#include "engine/engine.h"
#include "platform/liveops/seasons.h"

namespace voyage {
namespace {

constexpr const char* FIRST_START = "LiveOperationsFirstStart";
constexpr const char* IN_FORCE = "liveops/in_force.json";

/// Of this installation. One that lies ahead was noted by a clock that ran fast.
DateTime FirstStart() {
    const DateTime now = DeviceClock::UtcNow();
    if (const auto stored = DateTime::ParseIso(Preferences::Get().GetText(FIRST_START)); stored && *stored <= now)
        return *stored;
    Preferences::Get().Set(FIRST_START, now.IsoText());
    return now;
}

}  // namespace

LiveOperations::LiveOperations(const std::filesystem::path& content)
    : m_Delivered(content, Engine::Get().GetOptions().m_Data), m_Files(content / "liveops/files") {
    ReadValues();
}

void LiveOperations::ReadValues() {
    m_Variables = m_Delivered.Read("liveops/variables.json");
    m_Seasons = m_Delivered.Read("liveops/seasons.json");
    m_Words = m_Delivered.Read("texts/live_en.txt");
    m_IsConnected = m_Variables.IsObject();
    m_Campaigns.SetMessages(m_Delivered.Read("liveops/messages.json"));
    TakeAll(std::exchange(m_Values, {}));
}

// `before` serves as the fallback for faulty values and as the measure of whether anything is new.
// A key that no layer names any more drops out. Before the first step nothing is written, because
// unjudged values would overwrite those that the last run left as its fallback.
void LiveOperations::TakeAll(const Values& before) {
    m_Values.clear();
    Take(m_Words, before);
    Take(m_Variables, before);
    const DateTime now = DeviceClock::UtcNow();
    Take(GetSeasonValues(m_Seasons, FirstDay(), now), before);
    const Json season = GetSeasonFacts(m_Seasons, FirstDay(), now);
    // Without a season there is no end to parse, and the largest date keeps IsSeasonOver false.
    m_SeasonEnd = DateTime::Parse(season["end"].AsText()).value_or(DateTime::Largest());
    for (const auto& [key, value] : m_Changes.Members())
        m_Values[key] = value;
    if (m_HasStarted && m_Values != before)
        KeepValues();
}

LiveOperations::Values LiveOperations::KeptValues() const {
    Values values;
    const Json kept = m_Delivered.ReadKept(IN_FORCE);
    for (const auto& [key, value] : kept.Members())
        values[key] = value;
    return values;
}

void LiveOperations::KeepValues() const {
    Json values = Json::Object();
    for (const auto& [key, value] : m_Values)
        values.Set(key, value);
    m_Delivered.Keep(IN_FORCE, values.Write());
}

// A value equal to the earlier one is not judged again. A faulty one brings back the earlier value
// even over a lower layer: if the variables say 3, the season says "many" and `before` holds 5,
// the result is 5. Had `before` no such key, the 3 would stand.
void LiveOperations::Take(const Json& layer, const Values& before) {
    for (const auto& [key, value] : layer.Members()) {
        const auto earlier = before.find(key);
        const bool isKnown = earlier != before.end() && earlier->second == value;
        const std::string fault = m_FindFault && !isKnown ? m_FindFault(key, value) : "";
        if (fault.empty())
            m_Values[key] = value;
        else if (earlier != before.end())
            m_Values[key] = earlier->second;
        if (!fault.empty())
            Log::Warning("live operations: " + key + " stays as it was: " + fault);
    }
}

DateTime LiveOperations::FirstDay() const {
    return m_FirstDay ? *m_FirstDay : FirstStart();
}

void LiveOperations::ForgetFirstStart() {
    Preferences::Get().Remove(FIRST_START);
}

// Compares the days that result, not the optionals: a saved day equal to this device's first start
// causes no new reading.
void LiveOperations::CountWeeksFrom(std::optional<DateTime> firstDay) {
    const DateTime before = FirstDay();
    m_FirstDay = firstDay;
    if (FirstDay() != before)
        ForceContentUpdate();
}

Json LiveOperations::GetFacts() const {
    Json facts = GetSeasonFacts(m_Seasons, FirstDay(), DeviceClock::UtcNow());
    for (const auto& [name, value] : m_UserAttributes.Members())
        facts.Set(name, value);
    return facts;
}

void LiveOperations::ForceContentUpdate() {
    ReadValues();
    m_HasNews = true;
}

const Json& LiveOperations::Value(std::string_view key) const {
    static const Json none;
    const auto value = m_Values.find(key);
    return value == m_Values.end() ? none : value->second;
}

// The value takes effect at once and without m_FindFault. Its place in m_Changes lets it survive
// the next TakeAll, which builds the table anew.
void LiveOperations::Change(const std::string& key, Json value) {
    m_Changes.Set(key, value);
    m_Values[key] = std::move(value);
    m_HasNews = true;
}

// The pending delivery is looked at before the news, so the two events for one change come a step
// apart: news in step 4 raises m_VariablesChanged there and the other in step 5. Each flag is
// cleared before its event is raised, so a listener that calls Change sets it again for a later
// round.
void LiveOperations::Step() {
    if (!std::exchange(m_HasStarted, true)) {
        TakeAll(KeptValues());  // nobody could judge them until now
        m_Started.Raise(m_IsConnected);
    }
    if (std::exchange(m_IsDelivering, false))
        m_VariablesChangedAndNoDownloadsPending.Raise();
    if (std::exchange(m_HasNews, false)) {
        m_IsDelivering = true;
        m_VariablesChanged.Raise();
    }
}

}  // namespace voyage
