#include "platform/liveops/live_operations.h"

#include <utility>

#include "engine/base/log.h"
#include "engine/content/text_file.h"
#include "engine/data/preferences.h"
#include "platform/liveops/seasons.h"

namespace voyage {
namespace {

constexpr const char* FIRST_START = "LiveOperationsFirstStart";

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
    : m_Content(content), m_Files(content / "liveops/files") {
    ReadValues();
}

void LiveOperations::ReadValues() {
    m_Values.clear();
    for (const TextLine& line : ReadTextFile(m_Content.Read("texts/live_en.txt").value_or("")))
        m_Values[line.m_Key] = line.m_Text;
    const auto variables = ReadJson("liveops/variables.json");
    m_Seasons = ReadJson("liveops/seasons.json").value_or(Json());
    const Json season = GetSeasonValues(m_Seasons, FirstDay(), DeviceClock::UtcNow());
    for (const Json& layer : {variables.value_or(Json()), season, m_Changes})
        for (const JsonMember& member : layer.Members())
            m_Values[member.m_Name] = member.m_Value;
    m_IsConnected = variables.has_value();
    m_Campaigns.SetMessages(ReadJson("liveops/messages.json").value_or(Json()));
}

DateTime LiveOperations::FirstDay() const {
    return m_FirstDay ? *m_FirstDay : FirstStart();
}

void LiveOperations::ForgetFirstStart() {
    Preferences::Get().Remove(FIRST_START);
}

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

std::optional<Json> LiveOperations::ReadJson(const std::string& path) const {
    const auto text = m_Content.Read(path);
    if (!text)
        return std::nullopt;
    JsonError error;
    auto json = Json::Parse(*text, &error);
    if (!json)
        Errors::Report(path + ": " + error.Text());
    return json;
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

void LiveOperations::Change(const std::string& key, Json value) {
    m_Changes.Set(key, value);
    m_Values[key] = std::move(value);
    m_HasNews = true;
}

void LiveOperations::Step() {
    if (!std::exchange(m_HasStarted, true))
        m_Started.Raise(m_IsConnected);
    if (std::exchange(m_IsDelivering, false))
        m_VariablesChangedAndNoDownloadsPending.Raise();
    if (std::exchange(m_HasNews, false)) {
        m_IsDelivering = true;
        m_VariablesChanged.Raise();
    }
}

}  // namespace voyage
