#pragma once

#include <cstdint>
#include <filesystem>
#include <string>
#include <string_view>
#include <system_error>
#include <vector>

#include "engine/base/callback.h"
#include "engine/base/service.h"
#include "engine/data/json.h"

namespace voyage {

/// Small values that outlive the run, by key, in one file of the data folder. Changes are written by `Flush`, which the
/// engine calls at the end of a frame and when it stops.
class Preferences : public Service<Preferences> {
public:
    explicit Preferences(std::filesystem::path file);
    ~Preferences();

    bool Has(std::string_view key) const { return m_Values.Has(key); }
    std::vector<std::string> Keys() const;
    std::string GetText(std::string_view key, std::string_view otherwise = {}) const;
    std::int32_t GetInt(std::string_view key, std::int32_t otherwise = 0) const;
    /// A text or an int.
    void Set(std::string_view key, Json value);
    void Rename(std::string_view key, std::string_view newKey);
    void Remove(std::string_view key);
    void RemoveAll();
    /// When the disk refuses, the next one tries again.
    void Flush();

    /// Told of each refusal. Without anybody to tell, it is an error of `Flush`.
    Callback<std::error_code> m_Refused;

private:
    std::filesystem::path m_File;
    Json m_Values = Json::Object();
    bool m_HasChanged = false;
};

}  // namespace voyage
