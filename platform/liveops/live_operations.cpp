#include "platform/liveops/live_operations.h"

#include <utility>

#include "engine/base/log.h"
#include "engine/content/text_file.h"

namespace voyage {

LiveOperations::LiveOperations(const std::filesystem::path& content) : m_Files(content / "liveops/files") {
    const ContentFolder folder(content);
    for (const TextLine& line : ReadTextFile(folder.Read("texts/live_en.txt").value_or("")))
        m_Values[line.m_Key] = line.m_Text;
    const auto text = folder.Read("liveops/variables.json");
    JsonError error;
    const auto values = text ? Json::Parse(*text, &error) : std::nullopt;
    if (text && !values)
        Errors::Report("liveops/variables.json: " + error.Text());
    if (values)
        for (const JsonMember& member : values->Members())
            m_Values[member.m_Name] = member.m_Value;
    m_IsConnected = values.has_value();
}

const Json& LiveOperations::Value(std::string_view key) const {
    static const Json none;
    const auto value = m_Values.find(key);
    return value == m_Values.end() ? none : value->second;
}

void LiveOperations::Change(const std::string& key, Json value) {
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
