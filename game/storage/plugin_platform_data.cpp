/*
 * Loads a list of named values once and answers lookups in it. Instance calls Load at first use,
 * which takes the encrypted file if there is one and the plain JSON otherwise; both end up as the
 * same entries, which Find searches for GetData and HasData. Failures are reported and leave a
 * list that is empty or cut short, so callers get no exception from damaged data.
 */
#include "game/storage/plugin_platform_data.h"

#include <algorithm>
#include <optional>

#include "engine/base/log.h"
#include "engine/base/per_run.h"
#include "engine/content/content.h"
#include "engine/data/binary.h"
#include "engine/data/bytes.h"
#include "engine/data/json.h"
#include "game/core/values/data_transform.h"

namespace voyage {
namespace {

constexpr const char* ENCRYPTED_FILE = "settings/PluginExportedPlatformData";
constexpr const char* PLAIN_FILE = "settings/plugin_data.json";

PerRun<std::optional<PluginPlatformData>> instance;

void ReportFailure(const std::string& reason) {
    Errors::Report("PluginPlatformData: failed to load plugin data: " + reason);
}

}  // namespace

const PluginPlatformData& PluginPlatformData::Instance() {
    // An empty list from a failed load fills the optional too, so loading is not tried again in
    // the same run.
    if (!*instance)
        instance = Load();
    return **instance;
}

PluginPlatformData PluginPlatformData::Load() {
    // The encrypted file wins by being there: if it turns out damaged, the plain one is not tried.
    if (const auto encrypted = Content::Read(ENCRYPTED_FILE))
        return FromEncrypted(*encrypted);
    const auto plain = Content::Read(PLAIN_FILE);
    if (!plain) {
        Log::Warning("No plugin platform data found!");
        return {};
    }
    const auto table = Json::Parse(*plain);
    if (!table) {
        ReportFailure(std::string(PLAIN_FILE) + " is no JSON");  // the parser's words might quote a key
        return {};
    }
    PluginPlatformData data;
    // A value that is not text is kept as its JSON, so the number 42 becomes "42".
    for (const JsonMember& member : table->Members())
        data.m_Entries.push_back(
            {member.m_Name, member.m_Value.IsText() ? member.m_Value.AsText() : member.m_Value.Write()});
    return data;
}

PluginPlatformData PluginPlatformData::FromEncrypted(std::string_view i_EncryptedString) {
    PluginPlatformData data;
    if (i_EncryptedString.empty())
        return data;
    try {
        const std::string bytes = DataTransform::Decrypt(FromBase64(i_EncryptedString));
        BinaryReader reader(bytes);
        // The list begins with its count; zero or less gives no entries. An entry is added only
        // after both its texts are read, so a break in the middle leaves the whole ones before it.
        for (auto left = reader.Read<std::int32_t>(); left > 0; --left) {
            std::string name = reader.ReadText();
            data.m_Entries.push_back({std::move(name), reader.ReadText()});
        }
    } catch (const std::exception& error) {
        ReportFailure(error.what());
    }
    return data;
}

const PluginPlatformData::Entry* PluginPlatformData::Find(std::string_view space, std::string_view name) const {
    // Space "a" and name "b" look for "a:b"; the first of equal names wins.
    const auto entry = std::ranges::find(m_Entries, std::string(space) + ":" + std::string(name), &Entry::m_Name);
    return entry == m_Entries.end() ? nullptr : &*entry;
}

std::string PluginPlatformData::GetData(std::string_view i_Namespace, std::string_view i_Name) const {
    // An entry with an empty value looks the same here as a lacking one; HasData tells them apart.
    const Entry* entry = Find(i_Namespace, i_Name);
    return entry ? entry->m_Value : "";
}

bool PluginPlatformData::HasData(std::string_view i_Namespace, std::string_view i_Name) const {
    return Find(i_Namespace, i_Name) != nullptr;
}

void PluginPlatformData::PrintData() const {
    for (const Entry& entry : m_Entries)
        Log::Info("Name: " + entry.m_Name);
}

}  // namespace voyage
