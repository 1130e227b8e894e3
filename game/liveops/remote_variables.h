#pragma once

#include <map>
#include <set>
#include <string>
#include <string_view>

#include "engine/data/date.h"
#include "engine/data/json.h"

namespace voyage {

class LiveOperations;

/// Every variable that the live-operations service may set, with the value that it has as long as the service has none.
/// A key that doesn't exist, or is of another kind, reads as false, 0 or nothing.
class RemoteVariables {
public:
    /// The worlds bring some of their own, so they have to be there. Reads from the service as long as it lives.
    explicit RemoteVariables(const LiveOperations& service);

    bool GetBool(std::string_view key) const;
    float GetNumber(std::string_view key) const;  ///< never negative
    std::string GetText(std::string_view key) const;
    /// As it was written, month first. One that cannot be read counts as not sent.
    DateTime GetDate(std::string_view key) const;
    /// Of a duration such as "7d,0h,0m", likewise.
    int GetSeconds(std::string_view key) const;

    /// Why the game couldn't use this value for that variable; empty when it could.
    std::string FindFault(const std::string& key, const Json& value) const;

private:
    void AddWorlds();
    void AddFile(const std::string& key);
    bool HasValuesOf(const std::string& prefix) const;
    /// The built-in value, or a none.
    const Json& GetDefault(std::string_view key, Json::Type kind) const;
    /// The value in force, or a none.
    const Json& Get(std::string_view key, Json::Type kind) const;

    const LiveOperations& m_Service;
    std::map<std::string, Json, std::less<>> m_Defaults;
    std::set<std::string, std::less<>> m_Files;  ///< those that stand for a delivered file
};

}  // namespace voyage
