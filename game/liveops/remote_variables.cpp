/*
 * Builds a table of built-in values from an included list and from the worlds, then answers typed
 * reads from it. The table decides which keys exist and of what kind they are; the service's value
 * is taken only when its kind fits. Dates and durations are texts parsed at each read, with the
 * built-in text as a second try. FindFault holds a proposed value against the same table, which is
 * filled in the constructor and stays unchanged afterwards.
 */
#include "game/liveops/remote_variables.h"

#include <algorithm>

#include "engine/base/log.h"
#include "engine/content/element.h"
#include "game/core/values/string_extension.h"
#include "game/core/values/utility.h"
#include "game/liveops/check/value_form.h"
#include "game/player/level_manager.h"
#include "platform/liveops/live_operations.h"

namespace voyage {
namespace {

// Numbers of each kind share one float. The braces of the table refuse a whole number that a float
// can't hold exactly, such as 16777217.
struct Variable {
    const char* m_Key;
    Json::Type m_Kind;
    float m_Number;  ///< 1 for true
    const char* m_Text;
    bool m_IsFile = false;
};

constexpr Variable VARIABLES[] = {
#define BOOL(key, value) {key, Json::Type::BOOL, value, ""},
#define INTEGER(key, value) {key, Json::Type::INT, value, ""},
#define FLOAT(key, value) {key, Json::Type::FLOAT, value, ""},
#define STRING(key, value) {key, Json::Type::TEXT, 0, value},
#define FILE(key) {key, Json::Type::TEXT, 0, "", true},
#include "game/liveops/remote_variables.inc"
#undef BOOL
#undef INTEGER
#undef FLOAT
#undef STRING
#undef FILE
};

// The type of the returned expression picks the kind of the Json, so INT needs its cast to stay a
// whole number.
Json ValueOf(const Variable& variable) {
    switch (variable.m_Kind) {
        case Json::Type::BOOL:
            return variable.m_Number != 0;
        case Json::Type::TEXT:
            return variable.m_Text;
        case Json::Type::INT:
            return static_cast<int>(variable.m_Number);
        default:
            return variable.m_Number;
    }
}

/// All numbers are of one kind.
bool IsOf(Json::Type kind, const Json& value) {
    return value.GetType() == kind || (kind == Json::Type::FLOAT && value.IsNumber());
}

/// What lists others by names, and where the values of those begin.
constexpr std::pair<const char*, const char*> LISTS[] = {
    {"Engagement.Announcements.Layout", "Engagement.Announcements."},
    {"Store.Layout.Standard", "Store.Package Config."}};

// Lookups return references, so their answer for a missing key has to outlive the call.
const Json NONE;

}  // namespace

RemoteVariables::RemoteVariables(const LiveOperations& service) : m_Service(service) {
    for (const Variable& variable : VARIABLES)
        if (variable.m_IsFile)
            AddFile(variable.m_Key);
        else
            m_Defaults[variable.m_Key] = ValueOf(variable);
    AddWorlds();
}

void RemoteVariables::AddWorlds() {
    for (const WorldInfos& world : LevelManager::Instance()->m_LevelData.m_WorldInfos) {
        // A world "Rome" with selector name "Italy" gives "Landmarks.Italy.Rome_BackgroundDay" and
        // "Tuning.Levels.Rome.Normal Levels".
        const std::string landmark = "Landmarks." + world.GetSelectorName() + "." + world.m_Name;
        const std::string levels = "Tuning.Levels." + world.m_Name;
        m_Defaults["Worlds." + world.GetSelectorName() + " Is Active"] = world.m_Index == 1;
        for (const std::string& file : {landmark + "_BackgroundDay", landmark + "_BackgroundNight",
                                        levels + ".Normal Levels", levels + ".Landmark Levels"})
            AddFile(file);
    }
    // These worlds get a file of normal levels only, with no landmark files and no "Is Active".
    for (const WorldInfos& world : LevelManager::Instance()->m_LevelData.m_DesignersWorldInfos)
        AddFile("Tuning.Levels." + world.m_Name + ".Normal Levels");
}

void RemoteVariables::AddFile(const std::string& key) {
    // Empty text stands for no delivered file, which is why FindFault lets it pass.
    m_Defaults[key] = "";
    m_Files.insert(key);
}

bool RemoteVariables::GetBool(std::string_view key) const {
    return Get(key, Json::Type::BOOL).AsBool();
}
float RemoteVariables::GetNumber(std::string_view key) const {
    return std::max(Get(key, Json::Type::FLOAT).AsFloat(), 0.0f);
}
std::string RemoteVariables::GetText(std::string_view key) const {
    return Get(key, Json::Type::TEXT).AsText();
}
DateTime RemoteVariables::GetDate(std::string_view key) const {
    if (const auto date = DateTime::Parse(GetText(key)))
        return *date;
    return DateTime::Parse(GetDefault(key, Json::Type::TEXT).AsText()).value_or(DateTime());
}

int RemoteVariables::GetSeconds(std::string_view key) const {
    // Falls back in the same order as GetDate: the text in force, the built-in text, then 0.
    if (const auto seconds = Utility::GetTimeInSeconds(GetText(key)))
        return *seconds;
    return Utility::GetTimeInSeconds(GetDefault(key, Json::Type::TEXT).AsText()).value_or(0);
}

std::string RemoteVariables::FindFault(const std::string& key, const Json& value) const {
    using namespace StringExtension;
    const auto builtIn = m_Defaults.find(key);
    if (builtIn == m_Defaults.end()) {
        std::vector<std::string> keys;
        for (const auto& [known, unused] : m_Defaults)
            keys.push_back(known);
        // All known keys are handed over so that the message can propose one for a mistyped key.
        return "the game has no such variable" + Suggest(key, keys);
    }
    if (const std::string file = value.AsText(); m_Files.contains(key) && !file.empty() && !m_Service.ReadFile(file))
        return "liveops/files has no \"" + file + "\"";
    // Each listed name must have variables of its own. In the store's list " abc, " becomes "ABC",
    // needs a key starting with "Store.Package Config.ABC.", and the empty piece after the comma
    // is skipped.
    for (const auto& [list, prefix] : LISTS)
        if (key == list)
            for (const std::string& name : Split(Replace(value.AsText(), " ", ""), ','))
                if (!name.empty() && !HasValuesOf(prefix + ToUpper(name) + "."))
                    return "there is no \"" + name + "\"";
    return ValueForm::FindFault(key, value, builtIn->second);
}

bool RemoteVariables::HasValuesOf(const std::string& prefix) const {
    // The map is sorted, so the first key not below the prefix has it if any key does. The closing
    // dot keeps "ABC." from matching "ABCD.".
    const auto first = m_Defaults.lower_bound(prefix);
    return first != m_Defaults.end() && first->first.starts_with(prefix);
}

const Json& RemoteVariables::GetDefault(std::string_view key, Json::Type kind) const {
    const auto variable = m_Defaults.find(key);
    return variable != m_Defaults.end() && IsOf(kind, variable->second) ? variable->second : NONE;
}

const Json& RemoteVariables::Get(std::string_view key, Json::Type kind) const {
    const Json& builtIn = GetDefault(key, kind);
    if (builtIn.IsNone()) {
        if (!key.empty())
            Log::Warning("Leanplum Code Var: " + std::string(key) + " doesn't exist.");
        return NONE;
    }
    const Json& sent = m_Service.Value(key);
    // A value of the wrong kind counts as not sent.
    return IsOf(kind, sent) ? sent : builtIn;
}

}  // namespace voyage
